/*
 * Checks how a search result becomes a card for different viewers, and how the two cards of a grid
 * line affect each other. Table rows send one item through searchCards and compare the listed
 * fields alone; the last test passes five items at once, because the placeholders depend on
 * position.
 */
import { expect, test } from 'vitest'
import { type SearchCardModel, type SearchViewer, searchCards } from './searchCards'
import type { RecommendedSku, SearchItem } from './searchRecords'

/**
 * The overrides are spread last, so a row can also take a default away: with showPrice undefined
 * the card falls back to spuMinPrice, 950.
 */
const item = (sku: RecommendedSku, plusPrice?: number): SearchItem => ({
  spuId: 1,
  spuMinPrice: 950,
  plusPrice,
  prodSkuRecommendResp: { skuId: 2, mainImg: 'sku.png', showPrice: 999, stock: 0, ...sku }
})

/**
 * 999 − 899 gives the tag 满999减100. At 998.5 the difference is half a yuan, and that tag alone
 * drops out.
 */
const reduced = { preferentialPrice: 899, preferentialDesc: '直降', campTag: '包邮', deductPrice: 20 }
const forNewcomers = { ...reduced, exclusivePrice: 799 }

test.each<[string, SearchItem, SearchViewer, Partial<SearchCardModel>]>([
  ['a plain SKU', item({}), {}, { spuMinPrice: 999, originPrice: undefined, tagList: [], stock: 0, skuId: 2 }],
  [
    'a reduction',
    item(forNewcomers, 849),
    {},
    { spuMinPrice: 899, originPrice: 999, plusPrice: 849, deductPrice: 20, tagList: ['满999减100', '直降', '包邮'] }
  ],
  [
    'a reduction of less than a yuan',
    item({ ...reduced, preferentialPrice: 998.5 }),
    {},
    { tagList: ['直降', '包邮'] }
  ],
  [
    'a newcomer',
    item(forNewcomers, 849),
    { isNewbie: true },
    { spuMinPrice: 799, originPrice: 999, plusPrice: undefined, deductPrice: undefined, tagList: ['新人专享', '包邮'] }
  ],
  ['a member with a price of their own', item(reduced, 849), { isPlusMember: true }, { tagList: ['包邮'] }],
  ['a member without one', item(reduced), { isPlusMember: true }, { tagList: ['满999减100', '直降', '包邮'] }],
  ['a SKU without prices', item({ showPrice: undefined }), {}, { spuMinPrice: 950, originPrice: undefined }],
  ['a SKU without a picture', item({ ...reduced, mainImg: '' }), {}, { spuMinPrice: 950, tagList: [] }],
  ['a search for what is in stock', item({}), { isStockOnly: true }, { stock: 1 }],
  ['a best seller', item({ salesNum: 100000 }), {}, { salesVolume: { num: '10万+', hotIcon: true } }]
])('the card of %s', (_name, found, viewer, expected) =>
  expect(searchCards([found], viewer)[0]).toMatchObject(expected)
)

test('a card leaves room for what the other card of its line has', () => {
  // The lines are 0 with 1, 2 with 3, and 4 alone. Card 0 has a member price but no tags and card
  // 1 the reverse, so each leaves room for the other. Card 4 has no neighbour, so nothing is held
  // free beside it.
  const cards = searchCards([item({}, 849), item(reduced), item({}), item({}), item(reduced, 849)], {})
  expect(cards.map(({ hasMember }) => hasMember)).toEqual([false, true, false, false, false])
  expect(cards.map(({ tagPlaceHolder }) => tagPlaceHolder)).toEqual([true, false, false, false, false])
})
