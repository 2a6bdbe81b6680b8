/*
 * Checks the functions that turn prices and toggled options into a filter and back. The second
 * test builds a choice, compares it with its filter in both directions and then undoes the
 * toggles.
 */
import { expect, test } from 'vitest'
import { choiceOf, filterOf, type PriceField, toggled, withOrderedPrices } from './filterChoice'

// A reversed pair is swapped, compared as numbers: '200' and '1000' stay, although '1000' sorts
// first as text. A 0 becomes an empty field, and a pair with one empty side is left alone.
test.each<[string, string, PriceField, string, string]>([
  ['500', '200', 'minPrice', '200', '500'],
  ['1000', '200', 'maxPrice', '200', '1000'],
  ['5', '0', 'maxPrice', '', '5'],
  ['200', '1000', 'maxPrice', '200', '1000'],
  ['500', '', 'minPrice', '500', ''],
  ['', '200', 'maxPrice', '', '200']
])('"%s" to "%s", after leaving %s, is "%s" to "%s"', (minPrice, maxPrice, left, lowest, highest) =>
  expect(withOrderedPrices({ ...choiceOf(), minPrice, maxPrice }, left)).toMatchObject({
    minPrice: lowest,
    maxPrice: highest
  })
)

test('values are sent in the order of their list, and an attribute goes with its last value', () => {
  const [white, grey] = [{ title: '白' }, { title: '灰' }]
  const colours = { attrName: '颜色', attrValue: [white, grey] }
  const inStock = { title: '仅看有货', fieldName: 'hasStock', value: 1 } as const
  const services = { attrName: '服务/折扣', attrValue: [inStock] }

  // 灰 is toggled before 白, yet the filter lists 白 first, as `attrValue` does.
  const chosen = toggled(
    toggled(toggled(choiceOf({ maxPrice: 900 }), colours, grey), colours, white),
    services,
    inStock
  )
  const filter = { maxPrice: 900, hasStock: 1, productAttrs: [{ attrName: '颜色', attrValue: ['白', '灰'] }] }
  expect(filterOf(chosen)).toEqual(filter)
  expect(choiceOf(filter)).toEqual(chosen)

  // The price stays, and `productAttrs` remains as an empty list.
  const undone = toggled(toggled(toggled(chosen, colours, grey), colours, white), services, inStock)
  expect(filterOf(undone)).toEqual({ maxPrice: 900, productAttrs: [] })
})
