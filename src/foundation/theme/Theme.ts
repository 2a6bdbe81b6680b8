import { device } from '../../toolkit/device'
import { DESIGN_WIDTH, screen, toPixels, toPoints } from '../../toolkit/screen'
import { Colors } from './Colors'

export const Theme = {
  /** Design units to layout points. */
  getUIPt: (designUnits: number) => toPoints(designUnits),
  /** Layout points to device pixels. */
  getUIPx: toPixels,
  devices: { width: screen.width, designWidth: DESIGN_WIDTH, isAndroid: device.os === 'android' },
  Colors
}
