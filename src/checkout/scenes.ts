/*
 * Maps each scene name to a dynamic import, so a page's module needn't load before its loader is
 * called.
 */
import type { ScenePages } from '../shell/router/sceneTable'

export const scenes = {
  GroupPurchaseOrderPreview: () => import('./settlement/SettlementPage'),
  PaymentResultPage: () => import('./payment/result/PaymentResultPage'),
  PlusOrderPreviewPage: () => import('./memberCard/PlusOrderPreviewPage'),
  ShoppingCartPage: () => import('./cart/ShoppingCartPage')
} satisfies ScenePages
