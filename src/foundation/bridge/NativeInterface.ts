import { shopView } from './callHost'
import { reportEventNew } from './hostAnalytics'
import { hostPages } from './hostPages'
import { hostServices } from './hostServices'
import { goToLoginPage, runForUser } from './loginGate'

export { RUNTIME_ENV } from '../net/runtimeEnv'
export { WECHAT_ENV } from './hostServices'

/**
 * The only door to the host. An operation that the running host lacks never fails loudly: the user reads a short text,
 * or the caller gets a neutral answer.
 */
export const NativeInterface = {
  setIdentifier(identifier?: string) {
    shopView.identifier = identifier
  },
  getIdentifier: () => shopView.identifier,
  /** Whether the shop keeps a stack of its own. Else each screen is a view of the host. */
  setPureRN(isStandAlone: boolean) {
    shopView.isStandAlone = isStandAlone
  },
  getPureRN: () => shopView.isStandAlone,
  goToLoginPage,
  __loginAdapter: runForUser,
  reportEventNew,
  ...hostServices,
  ...hostPages
}
