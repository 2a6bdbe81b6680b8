/*
 * Answers the addresses of the guarantee icons with line drawings made on the spot.
 */
import { imageFolder } from '../../../src/settings'
import { type Route, serve } from '../route'

/** Icons of the shop's guarantees, in their order. */
const guarantees = [
  '<circle cx="11" cy="11" r="4.5"/><path d="M3.5 24c0-5 3-8 7.5-8s7.5 3 7.5 8M18.5 7a4 4 0 0 1 0 8M20.5 17.2c2.6.8 4 3.2 4 6.8"/>',
  '<path d="M14 3.5l3 6.3 7 1-5 4.8 1.2 6.9-6.2-3.3-6.2 3.3L9 15.6l-5-4.8 7-1z"/>',
  '<path d="M14 3.5 23.5 7v7c0 5.5-4 9-9.5 11-5.5-2-9.5-5.5-9.5-11V7z"/><path d="m9.5 13.8 3.3 3.3 5.8-6"/>',
  '<path d="M5 16v-2a9 9 0 0 1 18 0v2"/><path d="M5 15h3v6H6.5A1.5 1.5 0 0 1 5 19.5zM23 15h-3v6h1.5a1.5 1.5 0 0 0 1.5-1.5zM21.5 21c0 2.5-2 3.5-5 3.5"/>',
  '<path d="M4 5.5h20v14H14L8.5 24v-4.5H4z"/><path d="M9.5 12.5h.1M14 12.5h.1M18.5 12.5h.1"/>',
  '<path d="M3.5 14.5a10.5 10.5 0 0 1 21 0c-2.6-1.8-5-1.8-7 0-2.2-1.8-4.8-1.8-7 0-2-1.8-4.4-1.8-7 0ZM14 13.5v8.5a2.5 2.5 0 0 0 5 0"/>'
]

/**
 * A missing shape becomes an empty drawing, so an unknown number still gets a valid picture.
 */
const icon = (shape = '') =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 28 28" fill="none" stroke="#28BECA" stroke-width="2" stroke-linecap="round" stroke-linejoin="round">${shape}</svg>`

/**
 * Numbers in the address start at 1: "icon_service3.png" takes the entry at index 2. The address
 * ends in .png but the content is SVG, so browsers depend on the content type to show it. They may
 * keep it for an hour.
 */
export const routes: Route[] = [
  serve(
    (number) => `${imageFolder}icon_service${number}.png`,
    (_request, number) => ({
      status: 200,
      headers: { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=3600' },
      text: icon(guarantees[Number(number) - 1])
    })
  )
]
