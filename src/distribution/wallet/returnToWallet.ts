import { NavigationHelper } from '../../shell/router/NavigationHelper'

/** Leaves every screen above the wallet. Where there is no wallet below, one takes the place of the top screen. */
export function returnToWallet() {
  NavigationHelper.popTo('MywalletPage', null, undefined, () =>
    NavigationHelper.open('MywalletPage', { type: 'replace' })
  )
}
