/*
 * Runs the rules of the scheme store on plain values, without a store or a service. Server-like
 * records go through the readers first, and the results are then compared as shown text, saved
 * lists or order lines.
 */
import { expect, test } from 'vitest'
import { firstStackable } from '../../checkout/settlement/store/OrderCoupons'
import { ladderText, readLadder } from './ladder'
import { boughtLines, pricedLines } from './orderLines'
import { readSku } from './SchemeSkuUtil'
import { readLists, savedListOf, withCategories } from './schemeLists'
import type { ServerSku } from './schemeReplies'

/**
 * Given in fen and read as yuan: the first step becomes 1000 and 100.1.
 */
const ladder = readLadder([
  { number: 2, amountLimit: 100_000, amountDiscount: 10_010 },
  { number: 3, amountLimit: 300_000, amountDiscount: 30_000 }
])

// The limit is compared with the price before the ladder's discount. In the second row 1900 +
// 100.1 is below 3000, so money is missing too; in the fourth 2899.9 + 100.1 reaches it exactly,
// and only an item is missing. The gain is what the next step adds: 300 - 100.1 = 199.9.
test.each([
  [1, 800, 0, '再买1件凑单至1000元，即可减100.1元'],
  [2, 1900, 100.1, '再买1件凑单至3000元，即可再减199.9元'],
  [3, 1900, 100.1, '凑单至3000元，即可再减199.9元'],
  [2, 2899.9, 100.1, '再买1件，即可再减199.9元'],
  [3, 5000, 100.1, ''],
  [3, 5000, 300, '您已享受套购活动最高优惠，已减300元'],
  [0, 0, 0, '']
])('%i items for %d yuan with %d off: %j', (items, totalPrice, packageDiscount, text) => {
  expect(ladderText(ladder, { items, totalPrice, packageDiscount })).toBe(text)
  // An empty ladder has no next step either, so without its early return it would claim the
  // highest discount.
  expect(ladderText([], { items, totalPrice, packageDiscount })).toBe('')
})

/**
 * In a normal state and in stock, so each row below changes only the facts it names.
 */
const sku = (more: Partial<ServerSku> = {}): ServerSku => ({
  skuId: 7,
  skuName: '冰箱',
  mainImg: '',
  quantity: 1,
  retailUnitPrice: 100,
  skuState: 1,
  stock: 5,
  ...more
})
const regular = { isPlusMember: false, isNewbie: false }

// `toMatchObject` compares just the named fields. Lack of stock outranks a campaign, the flag for
// new users counts only for a newbie, and a member without a plus price gets the preferential one.
test.each([
  [{ stock: 0, isCampaignSku: true }, {}, { skuStatus: '已售罄', jump: true }],
  [{ skuState: 3 }, {}, { skuStatus: '已售罄', jump: true }],
  [{ skuState: 0 }, {}, { skuStatus: '已下架', jump: false }],
  [{ isCampaignSku: true }, {}, { skuStatus: '特殊活动中' }],
  [{ isNewUserSku: true }, { isNewbie: true }, { skuStatus: '特殊活动中' }],
  [{ isNewUserSku: true }, {}, { skuStatus: '', activityPrice: '' }],
  [{ preferentialUnitPrice: 90, plusPrice: 80 }, {}, { activityPrice: 90 }],
  [{ preferentialUnitPrice: 90, plusPrice: 80 }, { isPlusMember: true }, { activityPrice: 80 }],
  [{ preferentialUnitPrice: 90 }, { isPlusMember: true }, { activityPrice: 90 }],
  [{ skuSpecificationValue: ['白', '4升'] }, {}, { skuSpecification: '' }]
])('a SKU with %j for %j', (facts, identity, shown) => {
  expect(readSku(sku(facts), { ...regular, ...identity })).toMatchObject(shown)
})

test('spaces stand by rising id, count what can be bought, and are saved whole', () => {
  const fridges = { categoryId: 1, categoryName: '冰箱', skuList: [sku(), sku({ skuId: 8, stock: 0, quantity: 4 })] }
  const spaceCategorySkuList = [
    { spaceId: 12, spaceName: '客厅', totalSkuNum: 100, categorySkuList: [fridges] },
    { spaceId: 3, spaceName: '书房' },
    { spaceId: 0, spaceName: '无名' },
    { spaceId: 7, spaceName: '阳台', categorySkuList: [{ ...fridges, skuList: [] }] }
  ]
  const lists = readLists({ setsId: 1, bySpace: true, spaceCategorySkuList }, regular)
  expect(lists.spaceCategoryData.map(({ spaceId, totalSkuNum }) => [spaceId, totalSkuNum])).toEqual([
    [3, 0],
    [7, 0],
    [12, '99+']
  ])
  // Space 12 has 100 items by the service's count. Its SKU 7 counts for 1 and the sold-out SKU 8
  // for nothing, so emptying it gives 99, which is still shown as a number.
  expect(lists.spaceCategoryData.map((space) => withCategories(space, []).totalSkuNum)).toEqual([0, 0, 99])
  const skuList = [
    { skuId: 7, quantity: 1 },
    { skuId: 8, quantity: 4 }
  ]
  // Space 3 has no categories and keeps its id. Space 7 has one without SKUs, which is filtered
  // out, so nothing is saved of it.
  expect(savedListOf(lists)).toEqual([{ spaceId: 3 }, { spaceId: 12, categoryId: 1, skuList }])
})

// Coupon 1 is stackable but of another type, and coupon 2 isn't stackable. Coupon 3 comes before
// 4, which would fit as well.
test('the estimate takes the first coupon that fits, and the settlement finds its own', () => {
  const coupon = firstStackable([
    { id: 1, type: '1107', stackable: true },
    { id: 2, type: '1106', stackable: false },
    { id: 3, type: '1104', stackable: true },
    { id: 4, type: '1106', stackable: true }
  ])
  const line = { skuId: 7, quantity: 2 }
  const campaignInfoList = [
    { campaignId: 50, instanceId: -1 },
    { campaignId: -1, instanceId: 3 }
  ]
  expect(pricedLines([line], 50, coupon?.id)).toEqual([{ ...line, campaignInfoList }])
  // A campaign of -1 counts as none, so the line gets no `campaignInfoList` at all.
  expect(pricedLines([line], -1)).toEqual([line])
  expect(boughtLines([line])).toEqual([{ ...line, campaignId: -1, instanceId: -1 }])
})
