import { appConf } from '../../foundation/bridge/appConf'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { SourceChannel } from '../../foundation/bridge/SourceChannel'
import { NavigationHelper } from '../../shell/router/NavigationHelper'

function leaveShop() {
  if (appConf.sourceChannel === SourceChannel.ANDROID_FRIDGE_X) NativeInterface.backToShopHome()
  else NativeInterface.closeRN()
}

/** What every back button does: the screen before, or out of the shop where there is none. */
export const goBack = () => NavigationHelper.pop(undefined, leaveShop)
