/*
 * Ties the places in the refrigerator's tab bar to scenes of the shop, and fetches the code of
 * such a scene when it is wanted. An entry's index is what a tab's type in fridgeTabs refers to,
 * so the order here has to match that of the menu.
 */
import type { ComponentType, Ref } from 'react'
import type { PageProps } from '../../shell/page/BasePage'
import type { RoutedPage } from '../../shell/page/BaseRouteWrapper'
import { scenePages } from '../../shell/router/scenePages'
import type { SceneKey } from '../../shell/router/sceneTable'
import { loadOnce } from '../../toolkit/loadOnce'
import type { TabPageProps } from '../tabs/TabPage'

export type EmbeddedPage = ComponentType<PageProps & TabPageProps & { hideBackIcon?: boolean; ref?: Ref<RoutedPage> }>

/** By their place in the bar. */
export const embeddedPages: { scene: SceneKey; categoryNew: string; hideBackIcon?: boolean }[] = [
  { scene: 'HomePage', categoryNew: 'tab-index' },
  { scene: 'NewCategoryPage', categoryNew: 'tab-class', hideBackIcon: true },
  { scene: 'ShoppingCartPage', categoryNew: 'shoppingcart', hideBackIcon: true },
  { scene: 'NewCouponListPage', categoryNew: 'me-coupon', hideBackIcon: true },
  { scene: 'OrderListPage', categoryNew: 'me-order-all', hideBackIcon: true }
]

/** Nothing where the network broke. */
export async function loadEmbeddedPage(scene: SceneKey) {
  // console.warn returns nothing, so a failed load ends as undefined instead of a rejection.
  const code = await loadOnce(scenePages[scene]).catch(console.warn)
  return code ? (code.default as EmbeddedPage) : undefined
}
