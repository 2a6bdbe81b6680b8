/*
 * Maps the scene names of the promotions to their pages. Each page sits behind a function with a
 * dynamic import, so its module is loaded when the function is first called, and satisfies checks
 * the table while keeping its exact keys.
 */
import type { ScenePages } from '../shell/router/sceneTable'

export const scenes = {
  SecKillDetailPage: () => import('./seckill/details/SecKillDetailPage'),
  SeckillMiddlePage: () => import('./seckill/middle/SeckillMiddlePage'),
  SeckillVenuesPage: () => import('./seckill/venues/SeckillVenuesPage'),
  GroupPurchaseDetail: () => import('./group/detail/GroupPurchaseDetailPage'),
  GroupPurchaseOrderDetail: () => import('./group/orders/detail/GroupPurchaseOrderDetailPage'),
  MyGroupPurchaseOrder: () => import('./group/orders/list/MyGroupPurchaseOrderPage'),
  OrderDetail: () => import('./group/orders/payment/GroupOrderPaymentPage'),
  ProductDetail: () => import('./group/product/GroupPurchaseProductDetailPage'),
  Queue: () => import('./group/QueuePage')
} satisfies ScenePages
