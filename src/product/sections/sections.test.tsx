/*
 * Checks the product page's sections by what a shopper reads and presses. Most tests draw a
 * section and compare its text; those on the promotion sheet open it through its ref, and those on
 * welfare and articles start the simulated shop and replace navigation with spies.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { createRef, type ReactElement } from 'react'
import { expect, onTestFinished, test, vi } from 'vitest'
import { startShop } from '../../../simulator/renderScene'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { List } from '../../toolkit/List'
import { PlusUpgradeSection } from './PlusUpgradeSection'
import { ProductArticleBox } from './ProductArticleBox'
import { StraightDownPriceSection } from './prices/StraightDownPriceSection'
import { PromotionDialog, type PromotionDialogProps } from './promotions/PromotionDialog'
import { PromotionSection } from './promotions/PromotionSection'
import { WelfareSection } from './WelfareSection'

// Nothing has a height here, so a test tells the list's owner that its end is reached.
vi.mock('../../toolkit/List', { spy: true })

/**
 * Joins all text without separators, which is why the expected strings run together.
 */
const textOf = (section: ReactElement) => render(section).container.textContent

/**
 * The second term has a threshold and the first has none, so both forms of a label occur.
 */
const formulaList = [
  { desc: '原价', price: 100 },
  { desc: '优惠券', price: 12.5, addedPrice: 99 }
]
/**
 * Months count from 0, so these are 1 June 2030, 9:00, and the midnight that begins 3 June, in
 * local time.
 */
const startTime = new Date(2030, 5, 1, 9).getTime()
const endTime = new Date(2030, 5, 3).getTime()

// The yuan signs differ on purpose: the ordinary price and the member label print ¥, the other
// prices ￥. The case with an estimate of 0 guards against treating 0 as missing.
test.each([
  ['without an estimate, the ordinary price', {}, '¥100已售5'],
  ['an estimate of 0', { afterPrice: 0 }, '￥100已售5预估到手单价￥0'],
  [
    'the member price alone, and the formula',
    { afterPrice: 87.5, plusPrice: 95, formulaList },
    '¥95已售5预估到手单价￥87.5=原价￥100-优惠券￥12.5'
  ],
  [
    'a start that is still to come',
    { afterPrice: 90, startTime, endTime, serviceTime: startTime - 1 },
    '￥100已售506月01日09:00开始预估到手单价￥90'
  ]
])('reduced goods show %s', (_case, props, text) => {
  expect(textOf(<StraightDownPriceSection oriPrice={100} salesNum={5} {...props} />)).toBe(text)
})

// The first case has a coupon and a reduction at hand, yet neither may show, so the box must
// vanish.
test.each([
  [{ allowCoupon: false }, ''],
  [{ allowCoupon: true, showReceiveCouponIcon: true }, '券满99减10领券'],
  [{ allowCoupon: false, couponShow: true, deductionPrice: 5 }, '直降减20澜币抵5']
])('the offers with %o read "%s"', (props, text) => {
  const offers = { showCouponList: [{ key: 1, text: '满99减10' }], preferentialDesc: '直降', reductPrice: 20 }
  expect(textOf(<PromotionSection {...offers} {...props} />)).toBe(text)
})

// The card costs 199 in each case: a reduction of 199 promises to win that back in one order, 198
// no longer does, and 0 names no amount. The common text outweighs even 300.
test.each([
  [{ plusReduceAmount: 199 }, '首次开卡预计立减￥199，一单回本再享权益'],
  [{ plusReduceAmount: 198 }, '首次开卡预计立减￥198，再享以下权益'],
  [{ plusReduceAmount: 0 }, '首次开卡立享以下权益'],
  [{ plusReduceAmount: 300, showCommonText: true }, '开通PLUS会员，全年约省￥1944']
])('the membership with %o promises %s', (props, text) => {
  expect(textOf(<PlusUpgradeSection plusCardPrice={199} {...props} />)).toBe(`${text}低至5折起`)
})

test('benefits of the same name all show', () => {
  const benefitsImgs = ['a', 'b'].map((icon) => ({ icon, resourceMainName: '每月领券' }))
  render(<PlusUpgradeSection benefitsImgs={benefitsImgs} />)
  expect(screen.getAllByText('每月领券')).toHaveLength(2)
})

/**
 * The sheet opens by a method rather than a prop, hence the ref. It is returned so that a test can
 * close and reopen the sheet.
 */
function showPromotions(props: PromotionDialogProps) {
  const dialog = createRef<PromotionDialog>()
  render(<PromotionDialog ref={dialog} {...props} />)
  act(() => dialog.current?.show())
  return dialog
}

// Exactly one hour left still shows dates. The second case is half an hour plus 500 ms, and its
// pattern allows for the clock passing the half hour meanwhile.
test.each([
  [3_600_000, '2030.06.01 - 2030.06.03'],
  [1_800_500, /^剩 00:(29|30):/]
])('%i ms before its end a reduction shows %s', (left, validity) => {
  // Without fake timers this changes the date alone, and timers keep running.
  vi.setSystemTime(endTime - left)
  onTestFinished(() => void vi.useRealTimers())
  const times = { startTime, endTime }
  showPromotions({ estimatedPrice: 0, formulaList, couponShow: true, price: 100.9, reductPrice: 12.5, ...times })
  screen.getByText('每满100减12.5')
  // The label has line breaks here, which the query reads as single spaces.
  screen.getByText('优惠券 满99 减12.5')
  screen.getByText(validity)
})

// The last type has no page to open, yet its press must close the sheet as well.
test.each([
  ['1601', [['BargainByQuantityListPage', { campaignId: 4 }]]],
  ['1902', [['RebateByPriceListPage', { campaignId: 4 }]]],
  ['1801', []]
])('a campaign of type %s opens %j and closes the sheet', (campaignType, opened) => {
  const open = vi.spyOn(NavigationHelper, 'open').mockReturnValue()
  showPromotions({ promotionList: [{ tag: '优惠', desc: '多买多省', campaignId: 4, campaignType }] })
  fireEvent.click(screen.getByText('多买多省'))
  expect(open.mock.calls).toEqual(opened)
  expect(screen.queryByText('澜朵优惠')).toBeNull()
})

test('the end of the coupons asks for more only from a second after each opening', () => {
  // Must come before the sheet opens, or its wait would run on the real clock.
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const onLoadMore = vi.fn()
  const dialog = showPromotions({ onLoadMore })
  // Calls onEndReached from the list's latest drawing and returns the total number of loads so
  // far.
  const loadsAfter = (time: number) => {
    act(() => vi.advanceTimersByTime(time))
    vi.mocked(List).mock.lastCall?.[0].onEndReached?.()
    return onLoadMore.mock.calls.length
  }
  expect([loadsAfter(999), loadsAfter(1)]).toEqual([0, 1])
  act(() => dialog.current?.hide())
  act(() => dialog.current?.show())
  // Counts go on from the first opening: at 999 ms the total is still 1, and the last millisecond
  // makes it 2.
  expect([loadsAfter(999), loadsAfter(1)]).toEqual([1, 2])
})

// The first case reports its layoutId, 10825, as act_id, the others their campaignId, 4.
test.each([
  [0, { actionID: 102008, layoutId: 10825 }, categoryConf.PRODUCTDETAIL_GIFTPACK, 10825],
  [1006, { actionID: 105000, campaignId: 4 }, categoryConf.DETAIL_PRODUCT_WELFARE_SECKILL, 4],
  [1015, { actionID: 101002, campaignId: 4 }, categoryConf.DETAIL_PRODUCT_WELFARE_COLLAGE, 4],
  [100801, { actionID: 115001, campaignId: 4 }, categoryConf.DETAIL_PRODUCT_WELFARE_BARGAIN, 4]
])('a welfare of type %i opens %j and reports it', async (campaignType, jumpObj, category, act_id) => {
  const { press, reports } = await startShop()
  const jump = vi.spyOn(RouterMapper, 'jump').mockReturnValue()
  const entry = { tag: '活动', desc: '去看看', iconUrl: '', textColor: 'red', orderIndex: 1, campaignId: 4 }
  render(<WelfareSection skuId={8} spuId={7} welfareList={[{ ...entry, campaignType, jumpObj }]} />)
  await press('去看看')
  expect(jump.mock.calls).toEqual([[jumpObj]])
  expect(reports.at(-1)).toMatchObject({ category, value: { sku_id: 8, spu_id: 7, act_id } })
})

// Article 1 is the one given as contentId, although that is a string, and leads back. Article 2
// jumps; the third causes neither a jump nor a pop.
test('an article opens by its kind, and the one that the shopper came from leads back', async () => {
  const { press } = await startShop()
  const jump = vi.spyOn(RouterMapper, 'jump').mockReturnValue()
  const pop = vi.spyOn(NavigationHelper, 'pop').mockReturnValue()
  const articles = ['来处', '视频', '图片'].map((name, index) => ({ id: index + 1, type: index + 1, name, imgUrl: '' }))
  render(<ProductArticleBox articleInfo={articles} contentId="1" source={4} />)
  for (const { name } of articles) await press(name)
  expect(pop).toHaveBeenCalledOnce()
  expect(jump.mock.calls).toEqual([[{ actionID: 120002, articleId: 2, source: 4 }]])
})
