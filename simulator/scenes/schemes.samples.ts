/*
 * Samples of the purchase schemes: one scheme opened by its ids, and a customer's own list, each
 * also with its empty view.
 */
import type { SceneSample } from './samples'

export const samples: SceneSample[] = [
  { scene: 'PurchaseSchemePage', params: { sId: 12 }, shows: '即可再减500元' },
  { scene: 'PurchaseSchemePage', name: 'rooms', params: { sId: 13, pId: 34 }, shows: '客厅(4)' },
  { scene: 'PurchaseSchemePage', name: 'deleted', params: { sId: 12, pId: 36 }, shows: '方案已被删除', isEmpty: true },
  { scene: 'MyPurchaseSchemePage', shows: '滨江新家' },
  { scene: 'MyPurchaseSchemePage', name: 'none', user: '10002', shows: '暂无方案', isEmpty: true }
]
