/*
 * Runs `DetailsHandler` and the choice of a SKU over small made-up products with a clock of plain
 * numbers. Builders at the top give a sound default, and each case changes just the facts it is
 * about. The first tests cover prices, tips, buttons, campaigns and coupon queries. The last group
 * moves one pre-sale through its phases and presses the buy button at different times, also with a
 * newer reply than the one the shopper saw.
 */
import { describe, expect, test } from 'vitest'
import type { PreSaleInfo, SkuCampaignInfo, SkuTradeInfo } from '../records'
import { errorTypeEnum, pageViewType } from '../tables'
import { DetailsHandler } from './DetailsHandler'
import { checkProduct, chooseSku, type Product, type SkuFacts } from './product'

const { ORDINARY_GOODS, PRE_SALE_GOODS, STRAIGHT_DOWN_GOODS, NEW_PRICE_GOODS } = pageViewType

const plainSku = { skuId: 1, name: '冰箱', specification: '白', specificationImg: '', price: 1000, salesNum: 5 }
/**
 * A stock of 500 is well above `LOW_STOCK`, so the tip counts pieces only where a case lowers it.
 */
const skuWith = (change?: Partial<SkuTradeInfo>): SkuTradeInfo => ({
  ...plainSku,
  stock: 500,
  status: 1,
  type: 1,
  ...change
})
/**
 * Both `minGiftPrice` and `minGiftSkuId` must be set, or the handler ignores newcomer campaigns.
 */
const product: Product = {
  spuTradeInfo: { spuId: 9, spuName: '冰箱', images: ['head'], marketingImgs: ['card'] },
  skuTradeInfos: [skuWith(), skuWith({ skuId: 2 })],
  timeStamp: 50,
  minGiftPrice: 799,
  minGiftSkuId: 1
}

const regular = { isPlus: false, isNew: false }
const member = { isPlus: true, isNew: false }
const newcomer = { isPlus: false, isNew: true }

/**
 * The facts are spread last, so an explicit `identity: undefined` replaces the regular shopper and
 * stands for one not known yet.
 */
const handlerOf = (sku?: Partial<SkuTradeInfo>, facts?: Partial<SkuFacts>) =>
  new DetailsHandler({ product, sku: skuWith(sku), now: 50, identity: regular, ...facts })
const uiOf = (...given: Parameters<typeof handlerOf>) => handlerOf(...given).getUiObj()

const campaigns = (...skuCampaignInfos: SkuCampaignInfo[]) => ({ skuCampaignInfos })
/**
 * Campaign prices are in hundredths: 79_990 is shown as 799.9.
 */
const forNewcomers = { campaignId: 13, campaignType: '1302', campaignDetails: [{ price: 79_990 }] }
/**
 * Takes pairs of a piece count and a factor. A pair without a factor makes a step that gives no
 * discount.
 */
const steps = (campaignId: number, ...all: [number | string, number?][]) => ({
  campaignId,
  campaignType: '1601',
  campaignDetails: all.map(([satisyCount, discount]) => ({ satisyCount, discount }))
})
/**
 * The special price runs from 10 to 90, so the default clock of 50 lies inside it.
 */
const reduced = { preferentialPrice: 900, preferentialStartTime: 10, preferentialEndTime: 90 }
/**
 * The end at 2 differs from the special price's 90, which lets `endTime` show which of the two the
 * countdown follows.
 */
const coupon = { couponAmount: 20, satisfyAmount: 300, compatibleCoupon: true, beginTime: 1, endTime: 2 }

// Columns are the name, changes to the SKU, changes to the facts, the expected view type and the
// part of the price object that matters. The member's row stays ordinary because a member's price
// sets the special one aside.
test.each<[string, Partial<SkuTradeInfo>, Partial<SkuFacts>, number, object]>([
  ['plain goods', { skuCampaignInfos: null }, {}, ORDINARY_GOODS, { oriPrice: 1000 }],
  ['a newcomer', campaigns(forNewcomers), { identity: newcomer }, NEW_PRICE_GOODS, { newPrice: 799.9 }],
  [
    'a newcomer without a newcomers’ price',
    campaigns({ ...forNewcomers, campaignDetails: [] }),
    { identity: newcomer },
    ORDINARY_GOODS,
    { oriPrice: 1000 }
  ],
  ['who has bought', campaigns(forNewcomers), {}, ORDINARY_GOODS, {}],
  [
    'nobody known yet',
    { ...campaigns(forNewcomers), plusPrice: 8 },
    { identity: undefined },
    ORDINARY_GOODS,
    { plusPrice: undefined }
  ],
  [
    'no gift price',
    campaigns(forNewcomers),
    { identity: newcomer, product: { ...product, minGiftPrice: 0 } },
    ORDINARY_GOODS,
    {}
  ],
  ['a special price', { ...reduced, plusPrice: 850 }, {}, STRAIGHT_DOWN_GOODS, { plusPrice: 850, endTime: 90 }],
  [
    'a member’s price over it',
    { ...reduced, plusPrice: 850 },
    { identity: member },
    ORDINARY_GOODS,
    { plusPrice: 850 }
  ],
  ['a coupon alone', {}, { coupon }, STRAIGHT_DOWN_GOODS, { endTime: 2 }],
  ['a coupon on top', reduced, { coupon }, STRAIGHT_DOWN_GOODS, { endTime: 90 }],
  ['a coupon instead', reduced, { coupon: { ...coupon, compatibleCoupon: false } }, STRAIGHT_DOWN_GOODS, { endTime: 2 }]
])('the price for %s', (_name, sku, facts, viewType, prices) => {
  expect(handlerOf(sku, facts).detailsViewType).toBe(viewType)
  expect(uiOf(sku, facts).priceUiObj).toMatchObject(prices)
})

const plusCard = { plusPrice: 199, reduceAmount: 30 }

// Stock 100 is the first count without a warning and 99 the last with one. Nothing is shown at 0,
// even with offers, nor to a newcomer who gets a fixed price.
test.each<[Partial<SkuTradeInfo>, Partial<SkuFacts>, string | false]>([
  [{ stock: 100 }, {}, false],
  [{ stock: 99 }, { coupon, plusCard }, '仅剩99件! 本商品可用满300减20券,会员预计立减'],
  [{ stock: 0 }, { coupon, plusCard }, false],
  [{}, { coupon: { ...coupon, satisfyAmount: 0 }, plusCard, identity: member }, '本商品可用20无门槛'],
  [{}, { plusCard }, '会员预计立减'],
  [campaigns(forNewcomers), { coupon, plusCard, identity: newcomer }, false]
])('the tip above the bar, case %#', (sku, facts, text) => {
  // Gives the text if the tip shows and false if not, so one column covers both.
  const { isShowTip, dec } = uiOf(sku, facts).bottomTipUiObj
  expect(isShowTip && dec).toBe(text)
})

// The `status: 2` row also has no stock, which proves that withdrawal is reported before being
// sold out. The last row can't be bought at all, because its `subType` is that of a member card.
test.each<[Partial<SkuTradeInfo>, object, object]>([
  [{ status: 2, stock: 0 }, { buttonText: '已下架', disabledBuy: true }, {}],
  [{ stock: 0 }, { buttonText: '已售罄', disabledAdd: true }, {}],
  [{ deductionPrice: 5 }, { buttonText: '立即购买', showPlusUI: true }, { isShowAdd: true }],
  [{ type: 2 }, { isShowAdd: false, showPlusUI: false }, { isShowAdd: false, buyEnable: true }],
  [{ type: 2, subType: 3 }, {}, { addCartEnable: false, buyEnable: false }]
])('a member’s buttons for %j', (sku, buttonConfig, sizeDialogUiObj) =>
  expect(uiOf(sku, { identity: member })).toMatchObject({ buttonConfig, sizeDialogUiObj })
)

test('campaigns and welfare are worded and sorted, and the best step is bought under', () => {
  const rebate = { campaignId: 3, campaignType: '1901', campaignName: '满额返' }
  // The steps are out of order, one count is a string and the step at 5 has no factor. The
  // expected text sorts them, drops that step and rounds 0.8888 to 8.89折.
  const sku = campaigns(rebate, forNewcomers, steps(1, ['10', 0.8888], [2, 0.9], [5]), steps(2, [3, 0.85]))
  const welfare = [1015, 7, 1006].map((campaignType) => ({
    campaignId: 4,
    campaignType,
    campaignTypeDes: `${campaignType}`
  }))
  // The newcomer campaign is in the SKU but must not be among these lines.
  expect(uiOf(sku).activityUiObj.cmps?.map(({ tag, desc }) => `${tag} ${desc}`)).toEqual([
    '多买优惠 满2件总价9折，满10件总价8.89折',
    '多买优惠 满3件总价8.5折',
    '满额返券 满额返'
  ])
  // The gift for newcomers isn't in the input. It appears because of the identity.
  const { welfareList } = uiOf({}, { welfare, identity: newcomer }).welfareUiObj
  expect(welfareList.map(({ tag, jumpObj }) => `${tag} ${jumpObj.actionID}`)).toEqual([
    '7 undefined',
    '新人礼 102008',
    '1006 105000',
    '1015 101002'
  ])
  // One piece earns nothing, two reach 0.9 in campaign 1 and three reach 0.85 in campaign 2.
  expect([1, 2, 3].map((count) => handlerOf(sku).getCampaignId(count))).toEqual([undefined, 1, 2])
  expect(handlerOf(sku, { identity: newcomer }).getCampaignId(3)).toBe(13)
  expect([0, 500, 501].map((count) => handlerOf().getPurchaseValidation(count))).toEqual([
    '数量未输入或输入错误！',
    '',
    '库存不足'
  ])
})

test('the coupon plan is asked about the special price only before that begins, and never about a coupon’s', () => {
  // The special price begins at 10, so 5 is before it and 50 within it.
  const optionsAt = (now: number) => handlerOf(reduced, { now }).getCheckQueryPlanOptions(2)
  expect(optionsAt(5)).toMatchObject({ price: 900, attendReduce: true, isReducePrice: true })
  expect(optionsAt(50)).toMatchObject({ price: 1000, attendReduce: true, isReducePrice: false })
  // A coupon alone also gives the view type of a reduced price. The query must nevertheless equal
  // the one without it.
  const withCoupon = handlerOf({}, { coupon }).getCheckQueryPlanOptions(2)
  expect(withCoupon).toEqual(handlerOf().getCheckQueryPlanOptions(2))
})

// The order of choice is the SKU on show, the one opened, the best one, then the first. A number
// that matches no SKU, such as 7, is passed over, but as the best or the opened SKU it makes the
// product unsound.
test.each<[bestSkuId: number | undefined, shown: number | undefined, opened: string | undefined, number, boolean]>([
  [undefined, undefined, undefined, 1, true],
  [2, undefined, undefined, 2, true],
  [2, undefined, '1', 1, true],
  [1, 2, '1', 2, true],
  [1, 7, '2', 2, true],
  [2, undefined, '7', 2, false],
  [7, undefined, '2', 2, false]
])('with best SKU %s, %s on show and %s opened, SKU %s shows', (bestSkuId, shown, opened, skuId, isSound) => {
  expect(chooseSku({ ...product, bestSkuId }, shown, opened).skuId).toBe(skuId)
  expect(checkProduct({ ...product, bestSkuId }, opened).errorType === errorTypeEnum.NORMAL).toBe(isSound)
})

describe('a pre-sale with deposits from 100 to 200 and balances from 300 to 400', () => {
  const windows = { prePayBeginTimeTs: 100, prePayEndTimeTs: 200, finalPayBeginTimeTs: 300, finalPayEndTimeTs: 400 }
  // Amounts in the campaign are in hundredths, those in the record below are not: 10_000 here is
  // the deposit of 100 there.
  const preSale = { campaignId: 20, campaignType: '2001', beginTimeTs: 1, deposit: 10_000, discount: 5050, ...windows }
  // Neither a later pre-sale nor a markdown or a newcomer's price may take its place.
  const sku = { ...reduced, ...campaigns({ ...preSale, campaignId: 21, beginTimeTs: 2 }, preSale, forNewcomers) }
  const info: PreSaleInfo = {
    ...{ skuId: 1, currentTimeStamp: 0, depositST: 100, depositET: 200, balanceST: 300, balanceET: 400 },
    ...{ deposit: 100, balance: 800, promotion: 100, campaignStock: 7, showImg: ['pre-sale'] }
  }
  const PAID = 3
  // Numbers the orders by position, paid ones included, and counts the unpaid ones as a string, so
  // `owing(PAID, 1)` gives a count of '1' and leaves LD2 to pay.
  const owing = (...statuses: number[]) => ({
    waitPayBalanceOrderCount: String(statuses.filter((status) => status !== PAID).length),
    participantPreSaleList: statuses.map((status, index) => ({ status, orderCode: `LD${index + 1}` }))
  })
  // `now` is the time the page was loaded. The time of the press goes to `getBuyNowBtn`
  // separately.
  const at = (now: number, change?: Partial<PreSaleInfo>, more?: Partial<SkuTradeInfo>) =>
    handlerOf({ ...sku, ...more }, { now, preSaleInfo: { ...info, ...change } })

  test('shows as one only while there is something to pay, with its own stock and pictures', () => {
    // At 100 the deposits don't count as begun yet, at 101 they do. 350 is missing because nobody
    // owes a balance there.
    const shown = [50, 100, 101, 250, 350, 450].filter((now) => at(now).detailsViewType === PRE_SALE_GOODS)
    expect(shown).toEqual([101])
    // Without the record the prices come from the campaign, 5050 becoming 50.5, and the button
    // stays hidden.
    expect(uiOf(sku, { now: 150 })).toMatchObject({
      priceUiObj: { deposit: 100, promotion: 50.5, balance: undefined, endTime: 200 },
      buttonConfig: { isShow: false }
    })
    // The record's 7 pieces replace the SKU's 500, hence the warning.
    expect(at(150).getUiObj()).toMatchObject({
      headImgUiObj: { topImgs: ['pre-sale'] },
      bottomTipUiObj: { dec: '仅剩7件! ' },
      promotionUiObj: { allowCoupon: false },
      buttonConfig: { isShow: true, buttonText: '立即预定', price: 100, isShowAdd: false }
    })
    expect(at(150, { campaignStock: 0 }).getUiObj().buttonConfig.disabledBuy).toBe(true)
    // Whoever owes a balance can pay it although the SKU has sold out.
    const { buttonConfig } = at(350, owing(1), { stock: 0 }).getUiObj()
    expect(buttonConfig).toMatchObject({ buttonText: '立即支付', price: 800, disabledBuy: false })
  })

  const settlement = { actionType: 1, actionID: 102002 }
  const ordersToPay = { actionType: 1, actionID: 102006, index: 1, campaignId: 20 }
  // Checks only the description of the message and leaves its other fields open.
  const refresh = (desc: string) => ({ actionType: 0, actionID: 102002, message: expect.objectContaining({ desc }) })

  // The first rows stay within one phase and lead to a settlement or the list of orders. One
  // unpaid order of status 1 is opened directly, while two, or a count without a list, lead to the
  // list. The `refresh` rows cross into another phase between loading and pressing.
  test.each<[loadedAt: number, pressedAt: number, Partial<PreSaleInfo>, object]>([
    [50, 60, {}, settlement],
    [150, 160, {}, { ...settlement, campaignId: 20 }],
    [350, 360, {}, settlement],
    [350, 360, owing(1), { ...settlement, campaignId: 20, orderCode: 'LD1' }],
    [350, 360, owing(2), ordersToPay],
    [350, 360, owing(1, 1), ordersToPay],
    [350, 360, owing(PAID, 1), { ...settlement, campaignId: 20, orderCode: 'LD2' }],
    [350, 360, { waitPayBalanceOrderCount: 1, participantPreSaleList: null }, ordersToPay],
    [50, 150, {}, refresh('该商品刚上新了预售活动，去看看吧~')],
    [150, 250, {}, refresh('很遗憾，已过定金付款时间')],
    [350, 450, owing(1), refresh('很遗憾，已过尾款付款时间')],
    [200, 200, {}, { actionType: 1 }]
  ])('loaded at %i and pressed at %i with %j', (loadedAt, pressedAt, change, decision) =>
    expect(at(loadedAt, change).getBuyNowBtn(pressedAt, 1)).toEqual(decision)
  )

  test('isn’t bought at the full price by who saw its deposit, though newer replies know that it is over', () => {
    // The two handlers take different branches: the first still has the pre-sale in a later phase,
    // the second has none left.
    for (const handler of [at(250), handlerOf()])
      expect(handler.getBuyNowBtn(260, 1, at(150))).toEqual(refresh('很遗憾，已过定金付款时间'))
  })

  test('isn’t bought with a deposit by who saw the product before it had a pre-sale', () => {
    const { message } = at(150).getBuyNowBtn(160, 1, handlerOf())
    expect(message?.desc).toBe('该商品刚上新了预售活动，去看看吧~')
    // Outside the deposit phase it makes no difference that the shopper saw no pre-sale.
    expect(at(250).getBuyNowBtn(260, 1, handlerOf())).toEqual(at(250).getBuyNowBtn(260, 1))
  })

  test('can’t be bought without its record or the time', () => {
    // `sku` holds the campaign, but no `preSaleInfo` is given.
    expect(handlerOf(sku).getBuyNowBtn(60, 1).message?.desc).toBe('活动异常，请联系客服')
    expect(at(50).getBuyNowBtn(undefined, 1).message?.desc).toBe('服务器异常，请联系客服')
  })
})
