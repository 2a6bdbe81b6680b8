/*
 * Checks which price, tags and statistics each kind of shopper gets for the same product. Every
 * row prices one record with a new handler, then reads back what that handler kept for the
 * statistics.
 */
import { expect, test } from 'vitest'
import { GuessLikeHandler } from './GuessLikeHandler'

/**
 * Has every price at once, so that a row shows which one wins. A row takes values away through its
 * change.
 */
const record = {
  skuId: 7,
  showPrice: 1999,
  exclusivePrice: 1599,
  preferentialPrice: 1799.5,
  preferentialDesc: '焕新立减',
  plusPrice: 1699,
  deductPrice: 50,
  campTag: '直降',
  salesNum: 123456,
  stock: 3
}

// The reduction is 1999 - 1799.5 = 199.5, told as 199 in whole yuan. With 1998.5 it is 0.5, so
// just the name is left as a tag. Without a name there is no reduction tag at all.
test.each([
  {
    who: 'a newcomer, even a member,',
    as: [true, true],
    item: { price: 1599, hasEstimatedPrice: false, tagList: ['新人专享', '直降'] },
    told: { new_price: 1599, plus_price: '', lancoin: '', reduction: '', estimated_price: '' }
  },
  {
    who: 'a member',
    as: [false, true],
    item: { price: 1999, hasEstimatedPrice: false, plusPrice: 1699, deductPrice: 50, tagList: ['直降'] },
    told: { new_price: '', plus_price: 1699, lancoin: 50, reduction: '', salesvolume: 123456 }
  },
  {
    who: 'anybody else',
    as: [false, false],
    item: { price: 1799.5, hasEstimatedPrice: true, plusPrice: 1699, tagList: ['满1999减199', '焕新立减', '直降'] },
    told: { reduction: '满1999减199', reduction_tag: '焕新立减', change_price: 1799.5, estimated_price: 1799.5 }
  },
  {
    who: 'anybody else, of a product reduced by less than a yuan,',
    as: [false, false],
    change: { preferentialPrice: 1998.5 },
    item: { price: 1998.5, tagList: ['焕新立减', '直降'] },
    told: { reduction: '', reduction_tag: '焕新立减' }
  },
  {
    who: 'a new member, of a sold-out product with only a nameless discount,',
    as: [true, true],
    change: { exclusivePrice: undefined, plusPrice: undefined, preferentialDesc: undefined, stock: 0 },
    item: { price: 1799.5, hasEstimatedPrice: true, tagList: ['直降'] },
    told: { salesvolume: '', reduction: '' }
  },
  {
    who: 'a customer, of a product without a discount,',
    as: [false, false],
    change: { preferentialPrice: undefined },
    item: { price: 1999, hasEstimatedPrice: false, salesVolume: { num: '12万+', hotIcon: true } },
    told: { new_price: 1599, change_price: '' }
  }
])('$who sees their own price', ({ as: [isNewbie, isPlusMember], change, item, told }) => {
  const handler = new GuessLikeHandler()
  // Fields that a row leaves out are not compared. This call has to come first, as it fills what
  // getBuryingPointObj reads.
  expect(handler.handleGuessLikeList([{ ...record, ...change }], isNewbie, isPlusMember)).toMatchObject([item])
  expect(handler.getBuryingPointObj(7)).toMatchObject(told)
})
