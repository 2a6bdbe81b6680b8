import type { ApplianceName } from '../drawings/appliances'
import type { FinishName } from '../drawings/paint'
import type { Art } from '../drawings/picture'

const address = (art: string, width: number, height: number, more: string) =>
  `/services/pictures/drawing-${art}.svg?width=${width}&height=${height}${more}`

/**
 * Address of a picture that the services draw, with its size as the content server writes it: an appliance or a sign in
 * front of a ground, or a whole room. Words: "title|line|button".
 */
export function drawing(art: Art, width: number, height: number, words = '', tone = 0) {
  const text = words && `&text=${encodeURIComponent(words)}`
  return address(art, width, height, `&tone=${tone}${text}`)
}

/** A product alone, as its page and the lists show it. */
export const photo = (art: ApplianceName, finish: FinishName) => address(art, 400, 400, `&finish=${finish}`)
