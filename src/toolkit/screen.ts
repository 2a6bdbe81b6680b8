import { Dimensions, PixelRatio } from 'react-native'
import { device } from './device'

const window = Dimensions.get('window')

/** The screen as it was when the shop loaded; layouts are made once for it. */
export const screen = {
  width: window.width,
  height: window.height,
  statusBarHeight: device.statusBarHeight,
  bottomInset: device.bottomInset
}

export const DESIGN_WIDTH = 750

/** Design units to layout units, on whole device pixels. */
export function toPoints(value: number, designWidth = DESIGN_WIDTH) {
  return PixelRatio.roundToNearestPixel((value * screen.width) / (designWidth || DESIGN_WIDTH))
}

export const toPixels = (points: number) => points * PixelRatio.get()
