import { device } from '../../toolkit/device'
import { screen } from '../../toolkit/screen'

const TALL_IPHONE_SIDES = [780, 812, 844, 852, 896, 926, 932]

const platformType = { MINI: 'MINI', RN: 'RN' } as const

const isIOS = device.os === 'ios'

/** Which build of the business logic runs. The mini-program shares the logic but is another build. */
export const platformDetector = {
  platformType,
  platform: platformType.RN as keyof typeof platformType,
  isIOS,
  isIphoneX:
    isIOS &&
    !device.isPad &&
    !device.isTV &&
    [screen.height, screen.width].some((side) => TALL_IPHONE_SIDES.includes(side)),
  WX: undefined
}
