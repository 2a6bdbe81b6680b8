import { appConf } from '../../foundation/bridge/appConf'
import type { Id } from '../../foundation/util/ids'

/** Whether online service may be opened with the card of this order or refund: older hosts take only short codes. */
export const hostTakesCard = (code?: Id | null) =>
  appConf.compareVersion(appConf.version, '4.10.0') >= 0 || (Boolean(code) && String(code).length < 12)
