import { device } from '../../toolkit/device'
import { DESIGN_WIDTH, screen, toPixels, toPoints } from '../../toolkit/screen'

export { Colors } from './Colors'

/** Design units, of which the screen is 750 wide, to layout points. */
export const getUIPt = (designUnits: number) => toPoints(designUnits)

/** Layout points to device pixels. */
export const getUIPx = toPixels

export const devices = { width: screen.width, designWidth: DESIGN_WIDTH, isAndroid: device.os === 'android' }
