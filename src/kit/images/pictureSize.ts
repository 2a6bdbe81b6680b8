import { getPt, Theme } from '../../foundation/theme/Theme'
import { imageSizeFromUrl } from '../../foundation/util/UrlUtil'

export interface Size {
  width: number
  height: number
}

type Side = number | string | undefined

/** Side of a picture whose size nobody knows yet. */
const OPEN_SIDE = getPt(5)

const { designWidth } = Theme.devices

/** Design units, never wider than the design, to points. */
function toDrawnSize({ width, height }: Size): Size {
  const scale = Math.min(1, designWidth / width)
  return { width: getPt(width * scale), height: getPt(height * scale) }
}

/** Picture addresses may carry the picture's size in design units. */
export function sizeFromAddress(address?: string) {
  const size = imageSizeFromUrl(address)
  return size && toDrawnSize(size)
}

/** A loaded picture is drawn pixel for pixel. */
export function sizeFromPixels({ width, height }: Size) {
  const toDesignUnits = (pixels: number) => Math.round((pixels * designWidth) / Theme.getUIPx(Theme.devices.width))
  return toDrawnSize({ width: toDesignUnits(width), height: toDesignUnits(height) })
}

const isFixed = (side: Side) => (typeof side === 'string' ? Number.parseFloat(side) >= 0 : Number(side) >= 0)

/** Whether the caller settles both sides, in points or in percent. */
export const isFixedSize = (width: Side, height: Side) => isFixed(width) && isFixed(height)

/** The side that the caller leaves open follows the picture's shape: a square until that is known. */
export function fitToPicture(width: Side, height: Side, picture: Size = { width: OPEN_SIDE, height: OPEN_SIDE }) {
  const shape = picture.width / picture.height
  if (typeof height === 'number') return { width: height * shape, height }
  if (typeof width === 'number') return { width, height: width / shape }
  if (width ?? height) return { width, height, aspectRatio: shape }
  return picture
}
