import type { ScenePages } from '../shell/router/sceneTable'

export const scenes = {
  RefundTypeSelectPage: () => import('./aftersales/RefundTypeSelectPage'),
  RefundSubmitPage: () => import('./aftersales/RefundSubmitPage'),
  RefundDetailPage: () => import('./aftersales/RefundDetailPage'),
  RefundLogisticsPage: () => import('./aftersales/RefundLogisticsPage'),
  RefundListPage: () => import('./aftersales/RefundListPage'),
  AddressManagerPage: () => import('./address/AddressManagerPage'),
  AddOrEditAddressPage: () => import('./address/AddOrEditAddressPage')
} satisfies ScenePages
