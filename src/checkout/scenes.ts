import type { ScenePages } from '../shell/router/sceneTable'

export const scenes = {
  PaymentResultPage: () => import('./payment/result/PaymentResultPage'),
  ShoppingCartPage: () => import('./cart/ShoppingCartPage')
} satisfies ScenePages
