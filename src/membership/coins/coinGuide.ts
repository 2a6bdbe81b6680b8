/*
 * Opens the coin guide in the web view, with a link id that depends on the environment.
 */
import { SHARE_DOMAIN } from '../../foundation/net/hostAddresses'
import { NavigationHelper } from '../../shell/router/NavigationHelper'

export function openCoinGuide() {
  const sourceUrl = `${SHARE_DOMAIN}act/campaign/dist/collectionPage?linkId=${isTestEnv() ? 6224 : 380873}`
  NavigationHelper.open('WebViewPage', { title: '澜币指南', sourceUrl })
}
