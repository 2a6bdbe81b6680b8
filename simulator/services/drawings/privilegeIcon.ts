/*
 * Draws a line sign on a filled disc, in dull greys when it is locked, and returns what
 * pictureAddress makes of the SVG text.
 */
import { pictureAddress } from '../route'
import type { Art } from './picture'

/**
 * Outlines on a grid of 24 by 24, centred on 12. They are stroked and not filled, so open lines
 * are fine.
 */
const shapes: Partial<Record<Art, string>> = {
  warranty: 'M12 3l7.5 2.7v5.8c0 4.8-3 7.8-7.5 9.5-4.5-1.7-7.5-4.7-7.5-9.5V5.7zM8.7 12l2.5 2.5 4.3-4.8',
  gift: 'M4 8h16v4H4zM5.5 12v8h13v-8M12 8v12M12 8C5 8 8 1 12 8c4-7 7 0 0 0',
  coins: 'M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18zM9 7.5l3 4 3-4M12 11.5V17M9 12h6M9 14.7h6',
  flash: 'M13.5 3 5.5 13.5h6L10.5 21l8-10.5h-6z',
  coupon: 'M3.5 6h17v4a2 2 0 0 0 0 4v4h-17v-4a2 2 0 0 0 0-4zM14.5 8.5v1M14.5 11.5v1M14.5 14.5v1',
  clean: 'M12 3c4 5 6.5 8 6.5 11.5a6.5 6.5 0 0 1-13 0C5.5 11 8 8 12 3zM9 14.5a3 3 0 0 0 3 3',
  install: 'M15.5 3.5a5 5 0 0 0-4.7 6.7L4 17l3 3 6.8-6.8a5 5 0 0 0 6.7-4.7L17 11l-3.5-3.5z',
  repair: 'M4 8h16v11H4zM9 8V5h6v3M12 11v5M9.5 13.5h5',
  advice: 'M5 13v-2a7 7 0 0 1 14 0v2M4 13h3v5H4zM17 13h3v5h-3zM18.5 18c0 2-2.5 3-5.5 3'
}

/** The round sign of a privilege, for a dark ground. */
export function privilegeIcon(art: Art, { isLocked = false } = {}) {
  const [ground, line] = isLocked ? ['#38383C', '#85858A'] : ['#F6CDB0', '#732D10']
  const stroke = `fill="none" stroke="${line}" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round"`
  // The disc reaches from 12 - 19 = -7 to 31, exactly the edges of the view box below; a larger
  // radius would be cut off.
  const body = `<circle cx="12" cy="12" r="19" fill="${ground}"/><path d="${shapes[art]}" ${stroke}/>`
  return pictureAddress(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="-7 -7 38 38">${body}</svg>`)
}
