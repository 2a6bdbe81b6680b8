import { device } from '../../toolkit/device'
import { DESIGN_WIDTH, screen, toPixels, toPoints } from '../../toolkit/screen'
import { Colors } from './Colors'

/** Design units, of which the screen is 750 wide, to layout points. */
export const getPt = (designUnits: number) => toPoints(designUnits)

export const Theme = {
  getUIPt: getPt,
  /** Layout points to device pixels. */
  getUIPx: toPixels,
  devices: { width: screen.width, designWidth: DESIGN_WIDTH, isAndroid: device.os === 'android' },
  Colors
}
