import type { ScenePages } from '../shell/router/sceneTable'

export const scenes = {
  GroupPurchaseOrderPreview: () => import('./settlement/SettlementPage'),
  PaymentResultPage: () => import('./payment/result/PaymentResultPage'),
  ShoppingCartPage: () => import('./cart/ShoppingCartPage')
} satisfies ScenePages
