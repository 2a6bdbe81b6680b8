/*
 * Draws a round code as an SVG for a page and its scene, and answers with the picture's address.
 * The text seeds a number sequence that shapes the rays, so equal texts give equal pictures; it
 * can't be read back from them.
 */
import { api } from '../catalog'
import { pictureAddress, type Route, refuse, type ServiceRequest, serve, succeed } from '../route'

/**
 * The rays are spread evenly, 360 / 48 = 7.5 degrees apart.
 */
const RAYS = 48

const eyes = ['79 79', '239 79', '79 239']
  .map(
    (place) =>
      `<g transform="translate(${place})"><circle r="24" fill="#fff"/><circle r="14" fill="none" stroke="#222" stroke-width="5"/><circle r="5" fill="#222"/></g>`
  )
  .join('')

const mark =
  '<circle cx="159" cy="159" r="62" fill="#28BECA"/><path d="M124 174c12-32 27-32 37-15s22 15 32-7" fill="none" stroke="#fff" stroke-width="8" stroke-linecap="round"/><circle cx="194" cy="138" r="6" fill="#FFE08A"/>'

/** A round code whose rays follow from the text that it stands for. */
function draw(text: string) {
  let seed = 7
  // Folds the text into a number below 1,000,003. For "A", with code 65, the seed becomes 7 * 31 +
  // 65 = 282.
  for (const letter of text) seed = (seed * 31 + letter.charCodeAt(0)) % 1_000_003
  const rays = Array.from({ length: RAYS }, (_ray, index) => {
    // Each ray moves the seed on, so the order of the rays matters. The product stays far below
    // 2^53 and is therefore exact.
    seed = (seed * 48_271) % 2_147_483_647
    const dashes = [seed % 19, 9, (seed >> 5) % 13, 9 + ((seed >> 9) % 9)].join(' ')
    return `<path d="M159 84v-${58 + (seed % 12)}" stroke-dasharray="${dashes}" transform="rotate(${(index * 360) / RAYS} 159 159)"/>`
  })
  // Later shapes cover earlier ones, so the eyes and the mark must follow the rays.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 318 318"><rect width="318" height="318" fill="#fff"/><g stroke="#222" stroke-width="5" stroke-linecap="round">${rays.join('')}</g>${eyes}${mark}</svg>`
}

function makeCode({ body }: ServiceRequest) {
  if (!body?.page || !body.scene) return refuse(500, '小程序码生成失败')
  return succeed(pictureAddress(draw(`${body.page}?${body.scene}`)))
}

export const routes: Route[] = [serve(api.GET_MINI_CODE, makeCode)]
