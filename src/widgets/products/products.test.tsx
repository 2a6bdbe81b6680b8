/*
 * Checks product cards and widgets by their visible text and by the calls their handlers receive.
 * The widget tests build their views from sample layout records, so the step from record to view
 * is covered as well. The identity store is shared by all tests here and is put back after each.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { runInAction } from 'mobx'
import { createRef } from 'react'
import { afterEach, expect, test, vi } from 'vitest'
import { viewOf } from '../../../simulator/gallery/sampleViews'
import { type Good, goods } from '../../../simulator/services/samples/goods'
import { group, item, product, widget } from '../../../simulator/services/samples/layoutRecords'
import { IdentityTypes } from '../../foundation/enums/IdentityEnums'
import { identityStore } from '../../shell/identity/identityStore'
import { ProductCard, type ProductCardProps } from './ProductCard'
import { ProductWidget } from './ProductWidget'
import { TabProductWidget } from './TabProductWidget'

const sales = { num: '12万+', hotIcon: true }
/**
 * `textContent` joins all pieces without separators, so each expected string fixes their order
 * too.
 */
const textOf = (props: ProductCardProps) => render(<ProductCard {...props} />).container.textContent

// In the sold-out case the first 已售罄 comes from the picture and the last from the button, while
// the sales are dropped. With unknown stock the sales are missing too, yet the button still sells.
// Sales stand beside the price for one or two in a row, below the pill for three, and nowhere for
// four.
test.each<[string, ProductCardProps, string]>([
  ['sold out', { type: 'horizontal', price: 9, stock: 0, sales, numberOfRow: 1 }, '已售罄¥9已售罄'],
  ['of unknown stock', { type: 'horizontal', price: 9, sales, numberOfRow: 1, confirmText: '' }, '¥9立即购买'],
  ['two in a row', { hasHandPriceLabel: true, price: 9, stock: 2, sales, numberOfRow: 2 }, '预估价¥9已售12万+'],
  ['three in a row', { price: 9, plusText: '可抵1元', stock: 2, sales, numberOfRow: 3 }, '¥9可抵1元已售12万+'],
  ['four in a row', { price: 9, stock: 2, sales, numberOfRow: 4 }, '¥9'],
  ['without a price', { price: 0, pricePlus: 8, stock: 2, sales: {}, numberOfRow: 2 }, '¥8'],
  ['with a description', { desc: '一行\r\n到底', points: ['轻'] }, '一行到底'],
  ['with selling points', { points: ['轻', 7, '静'], tags: ['', '满减'] }, '轻 静满减'],
  [
    'of members',
    { type: 'market', title: '锅', productType: 'member', priceRow1: 8, priceRow2: '零售价¥9' },
    '锅¥8零售价¥9'
  ],
  ['with coins', { type: 'focus', title: '锅', productType: 'deduction', priceRow1: 8, priceRow2: 2 }, '¥8澜币可抵2元'],
  ['with some coins', { type: 'market', productType: 'deduction', priceRow1: 8, priceRow2: '' }, '¥8']
])('a product %s', (_name, props, expected) => {
  expect(textOf(props)).toBe(expected)
})

/**
 * The texts below follow from these numbers: 499 − 429 gives 满499减70, and 112034 sold becomes
 * 11万+.
 */
const cooker: Good = {
  ...goods.kettle,
  skuId: 31,
  spuId: 21,
  name: '电饭煲',
  desc: '预约煮饭',
  img: 'cooker.png',
  price: 499,
  reduced: 429,
  reduction: '会场满减',
  newcomerPrice: 399,
  plusPrice: 419,
  coins: 20,
  sold: 112034,
  stock: 5
}
const lock: Good = { ...cooker, skuId: 32, name: '门锁' }

/**
 * One action changes both fields together, and `act` lets the observers redraw before the text is
 * read.
 */
const showIdentity = (newbieType: number, plusMemberType: number) =>
  act(() => runInAction(() => void Object.assign(identityStore, { newbieType, plusMemberType })))
const { VISITOR, NORMAL, ZODA } = IdentityTypes
// Otherwise a member's identity would leak into the next test.
afterEach(() => showIdentity(VISITOR, VISITOR))

test('each shopper sees and presses the product as it is for them', () => {
  const view = viewOf('productList', widget('PRODUCT', '', { picsnum: '2' }, [group(product(cooker))]))
  const onItemPress = vi.fn()
  const { container } = render(<ProductWidget {...view} onItemPress={onItemPress} />)
  // The visitor counts as a newcomer and sees 399.
  const seen = [container.textContent]
  // The press lands on the description, which shows that the whole card reacts. It must come
  // before the identity changes, as the handler is expected to get the newcomer's variant.
  fireEvent.click(screen.getByText('预约煮饭'))
  for (const plusMemberType of [VISITOR, ZODA]) {
    showIdentity(NORMAL, plusMemberType)
    seen.push(container.textContent)
  }
  expect(seen).toEqual([
    '电饭煲预约煮饭新人专享¥399已售11万+',
    '电饭煲预约煮饭满499减70会场满减预估价¥429已售11万+¥419澜币可抵20元',
    '电饭煲预约煮饭预估价¥429已售11万+¥419澜币可抵20元'
  ])
  expect(onItemPress.mock.calls).toEqual([[0, view.itemList[0]?.unconsumedProduct]])
})

test('a widget without products has no header either', () => {
  expect(render(<ProductWidget itemList={[]} headerImage="a.png" />).container.textContent).toBe('')
})

test('the tab bar and its owner both choose the products', () => {
  const tab = (parTitle: string, ...products: Good[]) =>
    item({ parTitle }, [group(...products.map((good) => product(good)))])
  // The third tab has no products on purpose: choosing it must leave only the bar's text.
  const tabs = widget('TAB_PRODUCT', '', {}, [tab('厨房', cooker), tab('安全', lock), tab('即将上新')])
  const view = viewOf('tabProduct', tabs)
  const ref = createRef<TabProductWidget>()
  const [onTabItemPress, productItemPress] = [vi.fn(), vi.fn()]
  const { container, rerender } = render(<TabProductWidget {...view} {...{ ref, onTabItemPress, productItemPress }} />)
  fireEvent.click(screen.getByText('安全'))
  fireEvent.click(screen.getByText('门锁'))
  act(() => ref.current?.tabPress(2))
  // Index 0 arrives without a press in this test, 1 from the click and 2 from `tabPress`.
  expect(onTabItemPress.mock.calls).toEqual([0, 1, 2].map((index) => [index, view.itemList[index]]))
  expect(productItemPress.mock.calls).toEqual([
    [0, view.productData[1]?.itemList?.[0]?.unconsumedProduct, view.itemList[1]?.key]
  ])
  expect(container.textContent).toBe('厨房安全即将上新')

  // The state still holds index 2 while one tab is left, so the widget has to fall back to the
  // first entry.
  const [itemList, productData] = [view.itemList.slice(0, 1), view.productData.slice(0, 1)]
  rerender(<TabProductWidget {...{ itemList, productData }} />)
  expect(container.textContent).toContain('电饭煲')
})
