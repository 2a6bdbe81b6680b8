/*
 * Checks how coupons are written onto purchase lines, as campaign entries and as bare instance
 * ids. Three sample lines run through both: one without a campaign, one in campaign 55, and one
 * that lacks both ids. The first test chains the functions, so its later checks build on the lines
 * chosen before.
 */
import { expect, test } from 'vitest'
import type { PurchaseItem } from '../../purchase'
import { withCoupons, withGiftCoupons, withInstanceIds, withOwnCampaigns } from './lines'

const plain: PurchaseItem = { skuId: 1, quantity: 1, campaignId: null, instanceId: -1 }
const inCampaign: PurchaseItem = { skuId: 2, quantity: 2, campaignId: '55', instanceId: 9 }
/**
 * With neither id present, withOwnCampaigns hands this line back without an entry list.
 */
const bare: PurchaseItem = { skuId: 3, quantity: 1 }

const entry = (campaignId: number, instanceId: number, instanceType = 'COUPON') => ({
  instanceType,
  campaignId,
  instanceId
})

test('a line keeps its own campaign through every change of coupons, and no coupon outlives the next choice', () => {
  const own = { campaignId: '55', instanceId: 9 }
  const lines = withOwnCampaigns([plain, inCampaign, bare])
  expect(lines.map((line) => line.campaignInfoList)).toEqual([[{ campaignId: -1, instanceId: -1 }], [own], undefined])

  // The coupon of type 1107 has no ids and adds no entry. The line in campaign 55 keeps its ids
  // because its own entry stays first; the other two take 70 and 7 from the coupon.
  const chosen = withGiftCoupons(withCoupons(lines, [{ type: '1107' }, { id: 7, cmpnId: 70 }]), [{ id: 8, cmpnId: 80 }])
  const coupons = [entry(70, 7), entry(80, 8, 'GIFTCOUPON')]
  expect(chosen).toEqual([
    { ...plain, campaignId: 70, instanceId: 7, campaignInfoList: coupons },
    { ...inCampaign, campaignInfoList: [own, ...coupons] },
    { ...bare, campaignId: 70, instanceId: 7, campaignInfoList: coupons }
  ])
  // The first line already has a list, so a second run changes nothing.
  expect(withOwnCampaigns(chosen)).toEqual(chosen)
  expect(withGiftCoupons(chosen, [{ type: '1112' }])[0]?.campaignInfoList).toEqual([entry(70, 7)])

  // A null campaign id means no coupon: the old coupon and the gift go, and the campaign's own
  // entry remains.
  expect(withCoupons(chosen, [{ id: -1, cmpnId: null }]).slice(0, 2)).toEqual([
    { ...plain, campaignId: -1, campaignInfoList: [] },
    { ...inCampaign, campaignInfoList: [own] }
  ])
  // A campaign id of -1 still counts as set, so this coupon does become an entry.
  expect(withCoupons(chosen, [{ id: 6, cmpnId: -1 }])[0]?.campaignInfoList).toEqual([entry(-1, 6)])
})

test.each<[string, Parameters<typeof withInstanceIds>[1], unknown[]]>([
  ['no coupon clears them', null, [-1, -1, -1]],
  ['coupons as entries leave them', [], [-1, 9, undefined]],
  [
    'a coupon for all spares campaigns and excluded goods',
    { id: 7, targetSkuId: [], excludeTargetId: [3] },
    [7, 9, -1]
  ],
  ['a coupon for some takes only those', { id: 7, targetSkuId: [2, 3], excludeTargetId: [] }, [-1, 9, 7]]
])('instance ids: %s', (_name, coupon, expected) => {
  // For the coupon for all, the first line takes 7, the second keeps 9 because it has a campaign,
  // and SKU 3 is excluded and gets -1.
  expect(withInstanceIds([plain, inCampaign, bare], coupon).map((line) => line.instanceId)).toEqual(expected)
})
