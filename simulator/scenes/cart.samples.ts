/*
 * Openings of the cart for several users and for a visitor. The one with a tab goes through the
 * host's tab bar, except on the refrigerator, where an action opens it.
 */
import type { SceneSample } from './samples'

export const samples: SceneSample[] = [
  { scene: 'ShoppingCartPage', shows: '去结算' },
  { scene: 'ShoppingCartPage', name: 'tab', tab: 'RodizEdez_ShoppingCart', user: '10002', shows: '了解会员' },
  { scene: 'ShoppingCartPage', name: 'none', user: '10003', shows: '去逛逛', isEmpty: true },
  { scene: 'ShoppingCartPage', name: 'visitor', user: null, shows: '去登录', isEmpty: true }
]
