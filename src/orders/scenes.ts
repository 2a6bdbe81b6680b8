/*
 * Ties the page names of the order area to the modules that hold them, from lists and details
 * through logistics, after-sales, evaluations and invoices to addresses. Each entry is a function
 * around a dynamic import, so a module is loaded when its entry is called, not when this table is
 * read.
 */
import type { ScenePages } from '../shell/router/sceneTable'

/**
 * A static import of one of these pages elsewhere would pull it in early. `satisfies` checks the
 * table against `ScenePages` yet keeps its exact keys in the type.
 */
export const scenes = {
  OrderListPage: () => import('./list/OrderListPage'),
  CommonOrderDetailPage: () => import('./detail/CommonOrderDetailPage'),
  PackageListPage: () => import('./logistics/PackageListPage'),
  LogisticsDetail: () => import('./logistics/LogisticsDetail'),
  RefundTypeSelectPage: () => import('./aftersales/RefundTypeSelectPage'),
  RefundSubmitPage: () => import('./aftersales/RefundSubmitPage'),
  RefundDetailPage: () => import('./aftersales/RefundDetailPage'),
  RefundLogisticsPage: () => import('./aftersales/RefundLogisticsPage'),
  RefundListPage: () => import('./aftersales/RefundListPage'),
  CommentProductListPage: () => import('./evaluations/CommentProductListPage'),
  CommentFormPage: () => import('./evaluations/CommentFormPage'),
  CommentDetailPage: () => import('./evaluations/CommentDetailPage'),
  CommentListsPage: () => import('./evaluations/CommentListsPage'),
  InvoiceListPage: () => import('./invoices/InvoiceListPage'),
  InvoiceDetailPage: () => import('./invoices/InvoiceDetailPage'),
  InvoicePaperPage: () => import('./invoices/InvoicePaperPage'),
  AddressManagerPage: () => import('./address/AddressManagerPage'),
  AddOrEditAddressPage: () => import('./address/AddOrEditAddressPage')
} satisfies ScenePages
