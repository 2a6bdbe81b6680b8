/*
 * Renders the price, the product card and the guarantee strip with small sets of props, and
 * compares the text, pictures and presses that come out.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import newcomerTag from '../../sources/icons/newcomer-price.svg'
import plusTag from '../../sources/icons/plus-cart.svg'
import { Price } from './Price'
import { ProductItemCard } from './ProductItemCard'
import { ServiceGuaranteeStrip } from './ServiceGuaranteeStrip'

/**
 * Spread before the props of a case, so a case can override fields such as btnIcon.
 */
const product = { name: '冰箱', attrs: '灰色', price: '5999.00', activityPrice: '活动价', btnIcon: 'cart.svg' }
const pictures = (container: HTMLElement) =>
  [...container.querySelectorAll('img')].map((image) => image.getAttribute('src'))

test('a product that is sold out says so in place of all prices, tags and buttons', () => {
  const { container } = render(
    <ProductItemCard {...product} priceTag="新人价" disabled disabledTag="已售罄" disabledDesc="已下架" />
  )
  // The texts in document order: strip, name, attributes, description. Neither 5999.00 nor the
  // campaign text may appear.
  expect(container.textContent).toBe('已售罄冰箱灰色已下架')
  // The one picture is the product's own; a tag or the cart icon would add to it.
  expect(pictures(container)).toHaveLength(1)
})

test.each([
  [
    'a newcomer price hides the mark of members',
    { priceTag: '新人价', showPlusLabel: true },
    [newcomerTag, 'cart.svg']
  ],
  ['a member price', { showPlusLabel: true }, [plusTag, 'cart.svg']],
  ['no button without a handler', { onBtnPress: null }, []],
  ['no button without an icon', { btnIcon: '' }, []]
])('%s', (_name, props, shown) => {
  const { container } = render(<ProductItemCard {...product} {...props} />)
  // The first picture is the product's, drawn even though no image is given; the tag and the
  // button icon follow it.
  expect(pictures(container).slice(1)).toEqual(shown)
})

test('a card without a press of its own leaves it to what is around it', () => {
  const [card, around] = [vi.fn(), vi.fn()]
  const { rerender } = render(<ProductItemCard {...product} onItemPress={card} />)
  fireEvent.click(screen.getByText('冰箱'))
  expect(card).toHaveBeenCalledTimes(1)
  // Going from a handler to null swaps the touchable for a plain View, so the click bubbles up to
  // the div.
  rerender(
    // biome-ignore lint/a11y: stands for any touchable
    <div onClick={around}>
      <ProductItemCard {...product} onItemPress={null} />
    </div>
  )
  fireEvent.click(screen.getByText('冰箱'))
  expect(around).toHaveBeenCalledTimes(1)
})

test.each([
  [
    'own guarantees last',
    { list: [1, 3], customList: [{ icon: 'gift.svg', desc: '赠礼' }] },
    '百万忠实用户全程无忧服务赠礼'
  ],
  ['one list is null', { list: null, customList: [{ icon: 'gift.svg', desc: '赠礼' }] }, '赠礼'],
  ['nothing given: an empty line', {}, ''],
  ['both lists are null', { list: null, customList: null }, undefined]
])('guarantees: %s', (_name, props, text) => {
  const { container } = render(<ServiceGuaranteeStrip {...props} />)
  // An empty strip reads '', while without a strip there is no element and the result is
  // undefined.
  expect(container.firstElementChild?.textContent).toBe(text)
})

test.each([
  ['what is free', { value: 0 }, ['¥0', '0']],
  ['no amount', { value: null, label: '到手' }, []],
  ['smaller decimals', { value: '129.90', decimalSize: 20 }, ['¥129.90', '129.90', '.90']],
  ['a whole amount where decimals would be smaller', { value: 129, decimalSize: 20 }, ['¥129', '129']]
])('a price writes %s', (_name, props, texts) => {
  const { container } = render(<Price {...props} />)
  // Each element is listed with all the text inside it, outermost first: '¥129.90' for the whole,
  // '129.90' for the figure, '.90' for the smaller decimals.
  expect([...container.querySelectorAll('*')].map((part) => part.textContent)).toEqual(texts)
})

// NaN.toFixed(2) is the text 'NaN', so an object, a number and a text that make no amount are
// covered.
test.each([[{ a: 1 }], [Number.NaN], [Number.NaN.toFixed(2)]])('a price of %o is left open, and logged', (value) => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {})
  const { container } = render(<Price value={value as never} />)
  expect([container.textContent, logged.mock.calls.length]).toEqual(['¥--', 1])
})
