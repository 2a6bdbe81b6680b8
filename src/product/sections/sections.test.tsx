import { act, fireEvent, render, screen } from '@testing-library/react'
import { createRef, type ReactElement } from 'react'
import { expect, test, vi } from 'vitest'
import { startShop } from '../../../simulator/renderScene'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { DetailsShareDialog } from './DetailsShareDialog'
import { PlusUpgradeSection } from './PlusUpgradeSection'
import { ProductArticleBox } from './ProductArticleBox'
import { StraightDownPriceSection } from './prices/StraightDownPriceSection'
import { PromotionDialog, type PromotionDialogProps } from './promotions/PromotionDialog'
import { PromotionSection } from './promotions/PromotionSection'

const textOf = (section: ReactElement) => render(section).container.textContent

const formulaList = [
  { desc: '原价', price: 100 },
  { desc: '优惠券', price: 12.5, addedPrice: 99 }
]
const startTime = new Date(2030, 5, 1, 9).getTime()
const endTime = new Date(2030, 5, 3).getTime()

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

test.each([
  [{ allowCoupon: false }, ''],
  [{ allowCoupon: true, showReceiveCouponIcon: true }, '券满99减10领券'],
  [{ allowCoupon: false, couponShow: true, deductionPrice: 5 }, '直降减20澜币抵5']
])('the offers with %o read "%s"', (props, text) => {
  const offers = { showCouponList: [{ key: 1, text: '满99减10' }], preferentialDesc: '直降', reductPrice: 20 }
  expect(textOf(<PromotionSection {...offers} {...props} />)).toBe(text)
})

test.each([
  [{ plusReduceAmount: 199 }, '首次开卡预计立减￥199，一单回本再享权益'],
  [{ plusReduceAmount: 198 }, '首次开卡预计立减￥198，再享以下权益'],
  [{ plusReduceAmount: 0 }, '首次开卡立享以下权益'],
  [{ plusReduceAmount: 300, showCommonText: true }, '开通PLUS会员，全年约省￥1944']
])('the membership with %o promises %s', (props, text) => {
  expect(textOf(<PlusUpgradeSection plusCardPrice={199} {...props} />)).toBe(`${text}低至5折起`)
})

function showPromotions(props: PromotionDialogProps) {
  const dialog = createRef<PromotionDialog>()
  render(<PromotionDialog ref={dialog} {...props} />)
  act(() => dialog.current?.show())
}

test.each([
  [3_600_000, '2030.06.01 - 2030.06.03'],
  [1_800_500, /^剩 00:(29|30):/]
])('%i ms before its end a reduction shows %s', (left, validity) => {
  const times = { startTime, endTime, serviceTime: endTime - left, localTime: Date.now() }
  showPromotions({ estimatedPrice: 0, formulaList, couponShow: true, price: 100.9, reductPrice: 12.5, ...times })
  screen.getByText('每满100减12.5')
  screen.getByText('优惠券 满99 减12.5')
  screen.getByText(validity)
})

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

test('a poster strikes the regular price through, and is not saved without its code', async () => {
  const { press } = await startShop({ user: null })
  const dialog = createRef<DetailsShareDialog>()
  render(<DetailsShareDialog ref={dialog} shareObj={{ title: '冰箱' }} price={90} oriPrice={100} profit={12.5} />)
  act(() => dialog.current?.onShowShareDialog())
  expect(screen.getByText('冰箱').parentElement?.textContent).toBe('冰箱¥90¥100')
  screen.getByText('澜朵小T')
  screen.getByText('预估收益0～¥12.5，以购买者实付价格为准')
  await press('保存到手机')
  await screen.findByText('保存失败，无效参数')
})
