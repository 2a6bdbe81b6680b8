import { api } from '../catalog'
import { pictureAddress, type Route, refuse, type ServiceRequest, serve, succeed } from '../route'

const RAYS = 60

/** A round code whose rays follow from the text that it stands for. */
function draw(text: string) {
  let seed = 7
  for (const letter of text) seed = (seed * 31 + letter.charCodeAt(0)) % 1_000_003
  const rays = Array.from({ length: RAYS }, (_ray, index) => {
    seed = (seed * 48_271) % 2_147_483_647
    return `<path d="M159 62v-${12 + (seed % 40)}" transform="rotate(${(index * 360) / RAYS} 159 159)"/>`
  })
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 318 318"><rect width="318" height="318" fill="#fff"/><g stroke="#222" stroke-width="5" stroke-linecap="round">${rays.join('')}</g><circle cx="159" cy="159" r="70" fill="#28BECA"/></svg>`
}

function makeCode({ body }: ServiceRequest) {
  if (!body?.page || !body.scene) return refuse(500, '小程序码生成失败')
  return succeed(pictureAddress(draw(`${body.page}?${body.scene}`)))
}

export const routes: Route[] = [serve(api.GET_MINI_CODE, makeCode)]
