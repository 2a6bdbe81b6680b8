/*
 * Checks the cart model through its public methods: small replies are built by the helpers, loaded
 * with `initData` and compared with the view, the settlement list, the events and the marks. All
 * tests work on the one shared `CartUtil`, so each loads its own cart, and the platform is set
 * back before each. The campaigns are the same for every provider, and their ids double as
 * creation times. Expected texts are what the shopper reads, so a change of wording fails here
 * too.
 */
import { beforeEach, describe, expect, test } from 'vitest'
import { allowWarning } from '../../../simulator/complaints'
import { CartUtil, GROUPED } from './CartUtil'
import type { CartCampaignInfo, CartItem, CartProviderInfo, CartSkuInfo } from './cartReply'
import type { CartEvent } from './model/cartEvents'

/**
 * Makes a selected line of one piece unless told otherwise. What is neither `quantity` nor
 * `selected` goes into the sku and wins over the defaults there. A smaller sku id gives a later
 * `updateTime`: 99 for sku 1, 94 for sku 6.
 */
function line(
  skuId: number,
  price: number,
  { quantity = 1, selected = 1, ...sku }: Partial<CartItem & CartSkuInfo> = {}
) {
  const skuInfoBean = { skuId, spuId: 1, name: '', mainImg: '', price, showPrice: price, ...sku }
  return { quantity, selected, updateTime: 100 - skuId, skuInfoBean }
}

/**
 * The campaign is both open to the sku and its current one.
 */
const under = (id: number) => ({ campaignIds: [id], currentCampaigns: [{ id }] })

/**
 * `createdTime` equals the id, so the campaign with the higher id is the newer one.
 */
const campaign = (campaignId: number, campaignType: string, more: Partial<CartCampaignInfo> = {}) => ({
  campaignId,
  campaignType,
  campaignName: `活动${campaignId}`,
  createdTime: campaignId,
  ...more
})

const steps = [
  { satisyCount: 2, discount: 0.9 },
  { satisyCount: 3, discount: 0.85 }
]
const [PIECES, REBATE, NEWCOMER, PRE_SALE, GIFT] = [1, 2, 3, 4, 5]
const chosenGift = { detailsBean: { name: '杯子', skuId: 90, spuId: 90, mainImg: '' }, skuNum: 2 }
const cartCampaignInfoBeans = [
  campaign(PIECES, '1601', { campaignPromotions: steps }),
  campaign(REBATE, '1901'),
  campaign(NEWCOMER, '1302'),
  campaign(PRE_SALE, '2001'),
  campaign(GIFT, '1802', { campaignPromotions: [{ satisfyAmount: 100 }], skuDetailBeans: [chosenGift] })
]

const provider = (...cartItems: CartItem[]): CartProviderInfo => ({ provider: '店', cartItems, cartCampaignInfoBeans })

/**
 * For carts of one provider; the first group of the grouped view is that provider's.
 */
function groupOf(...lines: CartItem[]) {
  CartUtil.initData({ cartInfos: [provider(...lines)] })
  return CartUtil.getData(GROUPED).groups[0]
}

// One test switches the model to the mini-program, which would otherwise leak into the tests after
// it.
beforeEach(() => {
  CartUtil.setPlatform(CartUtil.platform.APP)
  allowWarning(/^没有这个活动类型 => (1901|1802)$/)
})

describe('the view model', () => {
  // The limit is 59 and the gap is shown with one decimal: 58.85 lacks 0.15 and reads 0.2, 58.98
  // lacks 0.02 and reads 0. In the fourth case 0.3 × 3 + 58.1 must count as a full 59, though 0.3
  // * 3 gives 0.8999999999999999 in floating point. The fifth counts the discounted price: 60 ×
  // 0.9 = 54, so 5 are lacking.
  test.each([
    [[line(1, 20)], '还差39元免运费', '去凑单'],
    [[line(1, 58.98)], '还差0元免运费', '去凑单'],
    [[line(1, 58.85)], '还差0.2元免运费', '去凑单'],
    [[line(1, 0.3, { quantity: 3 }), line(2, 58.1)], '已免运费', ''],
    [[line(1, 30, { quantity: 2, ...under(PIECES) })], '还差5元免运费', '去凑单'],
    [[line(1, 80, under(PRE_SALE))], '已免运费', ''],
    [[line(1, 80, { selected: 0 })], '满59元免运费', '']
  ])('free delivery, case %#', (lines, tips, rightText) => expect(groupOf(...lines)).toMatchObject({ tips, rightText }))

  // Two pieces cost 39.80, and a tenth of that is 3.98. Three cost 59.70, of which 15% is 8.955,
  // expected as 8.95 and not 8.96. Unselected pieces earn no discount.
  test.each([
    [{ quantity: 1 }, '满2件总价9折', '去凑单', 0],
    [{ quantity: 3, selected: 0 }, '满3件总价8.5折', '去凑单', 0],
    [{ quantity: 2 }, '已满2件，已减3.98元', '再逛逛', 3.98],
    [{ quantity: 3 }, '已满3件，已减8.95元', '再逛逛', 8.95]
  ])('a piece discount on %o of 19.90', (held, name, rightText, groupDiscount) => {
    const group = groupOf(line(1, 19.9, { ...held, ...under(PIECES) }))
    expect(group?.items[0]).toMatchObject({ tag: '满折', name, rightText, groupDiscount })
  })

  test('the newcomers’ lines come first, those of campaigns without a tag last, pre-sale goods apart', () => {
    // Sku ids follow the places in this list: 1 is under REBATE, 2 PIECES, 3 GIFT, 4 NEWCOMER and
    // 5 PRE_SALE, while 6 has no campaign.
    const kinds = [REBATE, PIECES, GIFT, NEWCOMER, PRE_SALE]
    const group = groupOf(line(6, 10), ...kinds.map((id, place) => line(place + 1, 10, under(id))))
    expect(group?.items.map(({ items }) => items.map(({ skuId }) => skuId))).toEqual([[4], [2], [6, 3, 1]])
    expect(CartUtil.getData(GROUPED).preSaleList).toMatchObject([{ skuId: 5 }])
    // Without a mode the sub-groups are flattened into rows. Only the sub-group of sku 2 has a
    // title row here.
    const rows = CartUtil.getData().groups[0]?.items.map(({ type }) => type)
    expect(rows?.join(' ')).toBe('commodity line title commodity line commodity commodity commodity')
    // Sku 5 is selected as well, but pre-sale goods are not settled.
    expect(CartUtil.getSkuList().map(({ skuId }) => skuId)).toEqual([4, 2, 6, 3, 1])
  })

  test.each([
    [99, '去凑单', true],
    [100, '换赠品', false]
  ])('the mini-program has gifts: for %d yuan', (price, rightText, hide) => {
    // Without an argument the platform is the mini-program.
    CartUtil.setPlatform()
    const gifts = [{ name: '杯子', quantity: 2, hide }]
    expect(groupOf(line(1, price, under(GIFT)))?.items[0]).toMatchObject({ name: '满100元送赠品', rightText, gifts })
  })

  // The type may come as a number or as a text. The steps are handed over in reverse, and the
  // wording must still begin with the smaller count; they are copied first because `reverse` would
  // turn the shared array itself.
  test.each([
    ['1601', { tag: '满折', desc: '满2件总价9折，满3件总价8.5折' }],
    [1901, { tag: '满返', desc: '名' }],
    ['1801', { tag: undefined, desc: '' }]
  ])('a campaign of type %s in words', (campaignType, words) =>
    expect(CartUtil.cmpDesc({ campaignType, campaignName: '名', campaignDetails: [...steps].reverse() })).toMatchObject(
      words
    )
  )
})

test('campaigns that have run out are put right, but nobody is made a newcomer', () => {
  // No provider has a campaign 77, so every line with this one needs another.
  const outdated = { currentCampaigns: [{ id: 77, instanceId: 8 }] }
  groupOf(
    line(1, 10, { campaignIds: [PIECES, REBATE], ...outdated }),
    line(2, 10, { campaignIds: [PIECES, NEWCOMER], ...outdated }),
    line(3, 10, outdated),
    line(4, 10, { campaignIds: [PIECES], currentCampaigns: [{ id: PIECES, instanceId: 9 }] }),
    line(5, 10)
  )
  // Sku 1 gets the newer of its two campaigns. Sku 2 is left out because its newest is the
  // newcomers' one, and sku 3 has none to go to, hence the empty id. Sku 4 still has a campaign
  // that exists, and sku 5 never had any.
  expect(CartUtil.getFixCampaignArr()).toEqual([
    { skuId: 1, campaignId: REBATE },
    { skuId: 3, campaignId: '' }
  ])
  CartUtil.setCurrentCampaigns(3, '')
  // Only sku 3 was changed by a call, yet skus 1 and 2 are listed under their newest campaign
  // instead of 77. An instance id survives only for sku 4, whose campaign stayed.
  expect(CartUtil.getSkuList().map(({ skuId, campaignId, instanceId }) => [skuId, campaignId, instanceId])).toEqual([
    [2, NEWCOMER, -1],
    [4, PIECES, 9],
    [3, -1, -1],
    [5, -1, -1],
    [1, REBATE, -1]
  ])
  expect(CartUtil.checkNewCampaignSkuList()).toBe(true)
  // Sku 2 is the newcomers' line: one piece passes, two don't.
  CartUtil.setCount(2, 2)
  expect(CartUtil.checkNewCampaignSkuList()).toBe(false)
})

test('figures and ids that arrive as texts are read as what they are', () => {
  const held = { quantity: '2' as never, campaignIds: [String(PIECES)], currentCampaigns: [{ id: PIECES }] }
  expect(groupOf(line(1, 19.9, held))?.items[0]).toMatchObject({ tag: '满折', name: '已满2件，已减3.98元' })
  expect([CartUtil.getFixCampaignArr(), CartUtil.getSkuList()]).toMatchObject([[], [{ quantity: 2 }]])
  expect(CartUtil.getPromotions([String(REBATE)])).toHaveLength(1)
})

test('goods that the service does not know are left out, and cost the others nothing', () => {
  // The line stays in the reply, only its sku data is null.
  const unknown = { ...line(2, 10), skuInfoBean: null as never }
  expect(groupOf(line(1, 10), unknown)).toMatchObject({ checked: true, items: [{ items: [{ skuId: 1 }] }] })
  expect([CartUtil.getFixCampaignArr(), CartUtil.getAllValidSkus()]).toEqual([[], [1]])
})

test('a group goes with its last line, and listeners hear each change until they leave', () => {
  const invalid = { skuId: 9, spuId: 9, name: '', price: 1, mainImg: '', status: 7 }
  const cartInfos = [provider(line(1, 10)), provider(line(2, 10))]
  // Two providers and the invalid goods give three groups, the invalid ones at index 2.
  CartUtil.initData({ cartInfos, invalidProdInfo: { invalidSkuList: [invalid] } })
  expect(CartUtil.getData().groups[2]?.items).toMatchObject([{ picTips: '已失效' }])
  const heard: CartEvent[] = []
  const leave = CartUtil.subscribe((event) => heard.push(event))
  // Everything is selected, so the call without a value turns it all off.
  CartUtil.tapSelectAll()
  CartUtil.removeItem(1)
  leave()
  // Comes after `leave`, so it must be missing from what was heard.
  CartUtil.removeItem(9)
  expect(heard).toEqual([
    { type: 'selectItem', skuIds: [1, 2], selected: 0 },
    { type: 'removeItems', skuIds: [1] }
  ])
  expect(CartUtil.getData()).toMatchObject({ groups: [{ checked: false }], hasInvalid: false })
  // The model works on its own copy: the reply passed in still has its line selected.
  expect(cartInfos[0]?.cartItems).toMatchObject([{ selected: 1 }])
})

test('marks for deletion add up from line to cart, and stay with their lines when providers change places', () => {
  const cartInfos = [provider(line(1, 10), line(2, 10)), provider(line(3, 10))]
  const marks = () => {
    const { all, group } = CartUtil.getEditObj()
    return [all, group[0]?.all, group[1]?.all, CartUtil.getEditSKus()]
  }
  CartUtil.initData({ cartInfos })
  CartUtil.initEditObj()
  CartUtil.editGroup(1, true)
  CartUtil.editSku(0, 1, true)
  expect(marks()).toEqual([false, false, true, [1, 3]])
  CartUtil.editSku(0, 2, true)
  expect(marks()).toEqual([true, true, true, [1, 2, 3]])
  // Leaves skus 2 and 3 marked. After the providers swap places, sku 3 fills group 0 and sku 2 is
  // one of two in group 1, so the marks read false, true, false.
  CartUtil.editSku(0, 1, false)
  CartUtil.initData({ cartInfos: cartInfos.reverse() })
  CartUtil.realignEditObj()
  expect(marks()).toEqual([false, true, false, [3, 2]])
})
