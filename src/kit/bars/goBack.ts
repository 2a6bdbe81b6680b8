import { isFridge } from '../../foundation/bridge/callHost'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { NavigationHelper } from '../../shell/router/NavigationHelper'

/** What every back button does: the screen before, or out of the shop where there is none. */
export const goBack = () =>
  NavigationHelper.pop(undefined, () => (isFridge ? NativeInterface.backToShopHome() : NativeInterface.closeRN()))
