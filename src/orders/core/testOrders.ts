/*
 * Builds order records for tests from defaults, over which `change` is spread last and so wins.
 */
import type { OrderRecord, OrderSkuRecord } from '../orderRecords'

/**
 * Months count from zero, so this is 1 March, 10:00 local time.
 */
export const PAID_AT = new Date(2031, 2, 1, 10).getTime()

/**
 * The merge is shallow: a nested object in `change` replaces the default whole.
 */
export const lineWith = (change: Partial<OrderSkuRecord> = {}): OrderSkuRecord => ({
  ...{ skuId: 1, name: '冰箱', imgUrl: '', quantity: 1, type: 1, refundStatus: -1, expressStatus: 2 },
  ...{ paymentPrice: 90, originalPrice: 100, sumPrice: 100 },
  ...change
})

/** An ordinary order that has been paid, for tests. */
export const orderWith = (change: Partial<OrderRecord> = {}, lines = [lineWith()]): OrderRecord => ({
  ...{ orderId: 7, orderCode: 'LD7', orderType: 1, orderTypeEnum: 0, displayStatus: 9 },
  ...{ createdTime: PAID_AT - 1000, payTime: PAID_AT, paymentPrice: 90, prodPrice: 100 },
  ...{ skuInfoList: lines, orderSkuInfoList: lines },
  ...change
})
