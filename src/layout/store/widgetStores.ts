import type { RefreshInfo, WidgetViewModel } from '../model/viewModels'

/** Loads the coupon of every product of the unlimited-coupon widgets. */
export interface CouponUnlimitedStore {
  readonly coupons: ReadonlyMap<number, unknown>
  /** Forgets the products it had. */
  setCouponSkuIds(ids: number[]): void
  concatCouponSkuIds(ids: number[]): void
  askAgain(): void
  remove(): void
}

/** The server's time when a record arrived or the app last came back to the front. */
export interface Stamped {
  stampedAt: number
}

export interface GroupPurchaseItemStatus extends Stamped {
  campaignId: number
  beginTime?: number
  /** Without one the campaign has no end. */
  endTime?: number | null
  /** Pieces bought so far. */
  joinedCounts?: number
  userTagTips?: string
}

/** Loads how far every group purchase of a page is. */
export interface GroupPurchaseItemStore {
  readonly groupPurchaseItems: ReadonlyMap<number, GroupPurchaseItemStatus>
  /** Forgets the campaigns it had. */
  setCampaignIds(ids: number[]): void
  concatCampaignIds(ids: number[]): void
  askAgain(): void
  remove(): void
}

/** Loads how many coupons are left to exchange coins for. */
export interface LanCoinExchangeListStore {
  readonly couponDefRemainCount: ReadonlyMap<string, { remains: number }>
  fetchCouponDefInfo(ids: (number | string)[]): unknown
}

/** One for the whole shop: what the equipment page and its device widget share. */
export interface DeviceWidgetStore {
  setDeviceWidgetConfig(views: WidgetViewModel[]): void
  /** The colours of the refresh header, for who has a device and who has none. */
  setRefreshInfo(hasDevice: boolean): RefreshInfo
  onAdHide(): void
}

/**
 * The stores of single kinds of widgets that a layout page feeds. `app/widgetStores.ts` hands down those that
 * subsystems deliver; the page does without the others. Each is a function that loads the store's code and answers the
 * store, and a page calls it when its layout first needs that store.
 */
export const widgetStores: {
  CouponUnlimitedStore?: () => Promise<CouponUnlimitedStore>
  GroupPurchaseItemStore?: () => Promise<GroupPurchaseItemStore>
  LanCoinExchangeListStore?: () => Promise<LanCoinExchangeListStore>
  deviceWidgetStore?: () => Promise<DeviceWidgetStore>
} = {}
