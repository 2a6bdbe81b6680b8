import type { widgetStores } from '../layout/store/widgetStores'

/** The stores of the shop's own widgets that their layout page has to feed. Each loads when a layout first needs it. */
export const stores = {
  GroupPurchaseItemStore: () =>
    import('./groupPurchase/GroupPurchaseItemStore').then((file) => new file.GroupPurchaseItemStore()),
  deviceWidgetStore: () => import('./device/deviceWidgetStore').then((file) => file.deviceWidgetStore),
  CouponUnlimitedStore: () => import('./coupons/CouponUnlimitedStore').then((file) => new file.CouponUnlimitedStore()),
  LanCoinExchangeListStore: () =>
    import('./coupons/LanCoinExchangeListStore').then((file) => new file.LanCoinExchangeListStore())
} satisfies typeof widgetStores
