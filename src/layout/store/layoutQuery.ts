import { appConf } from '../../foundation/bridge/appConf'
import { SourceChannel } from '../../foundation/bridge/SourceChannel'

/** What the layout service wants to know on every page of a layout. */
export const layoutQuery = (layoutId?: number | string) => ({
  navbarType: appConf.sourceChannel === SourceChannel.ANDROID_FRIDGE_X ? 6 : 5,
  layoutId,
  appVersion: appConf.isiOS ? appConf.version : undefined
})
