import { appConf } from '../../foundation/bridge/appConf'
import { isFridge } from '../../foundation/bridge/callHost'

/** What the layout service wants to know on every page of a layout. */
export const layoutQuery = (layoutId?: number | string) => ({
  navbarType: isFridge ? 6 : 5,
  layoutId,
  appVersion: appConf.isiOS ? appConf.version : undefined
})
