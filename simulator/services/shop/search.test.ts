/*
 * Guards the samples: a category without goods or a proposed word without hits fails here.
 */
import { expect, test } from 'vitest'
import { hotWords, shadeWords } from '../routes/search'
import { kindOf, kinds } from '../samples/categories'
import { listedSkus } from './goods'
import { findGoods } from './search'

test('every category holds goods, and every good stands in one', () =>
  expect(new Set(listedSkus().map(kindOf))).toEqual(new Set(kinds)))

// Comparing with an empty list makes a failure name the words.
test('every word that the shop proposes finds goods', () =>
  expect([...shadeWords, ...hotWords].filter((word) => findGoods(word).length === 0)).toEqual([]))
