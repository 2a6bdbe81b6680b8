/*
 * Checks the supplier, freight and protection texts against a fixed clock. The table sends four
 * sets of terms through one handler and compares the card, the popup and the address sheet, which
 * must agree with each other.
 */
import { expect, test } from 'vitest'
import type { ServiceTerms } from '../records'
import { DetailsBusinessCardHandler, protectionTimeOf } from './DetailsBusinessCardHandler'

const handler = new DetailsBusinessCardHandler()
/**
 * Months count from zero, so this is 30 June 2021, 10:00 local time.
 */
const now = new Date(2021, 5, 30, 10, 0, 0).getTime()
const until = (time: string) => ({ protectStartTime: '2021-06-01 10:00:00', protectEndTime: `2021-06-30 ${time}` })

// The last two rows surround the end of protection: a window ending one second after `now` still
// protects, one ending at `now` doesn't.
test.each<[ServiceTerms, string, string, string[]]>([
  [{ goodsTitle: '1', deliveryFee: 15, protectDays: 30 }, '澜朵直营', '15元运费', ['价格保护', '送装无忧', '预约送装']],
  [{ goodsTitle: 1, deliveryFee: 0 }, '澜朵直营', '一件包邮', ['送装无忧', '预约送装']],
  [{ goodsTitle: 2, ...until('10:00:01') }, '品牌直供', '满59元包邮', ['价格保护']],
  [until('10:00:00'), '品牌直供', '满59元包邮', []]
])('%j', (terms, supplier, freight, notes) => {
  const { cardUiObj, dialogUiObj } = handler.getInitData(terms, now)
  expect(cardUiObj.titleLeftText).toBe(supplier)
  expect([cardUiObj.desList[1]?.title, dialogUiObj.desList[2]?.title]).toEqual([freight, freight])
  expect(cardUiObj.cardUiBottomDesList.map(({ iconText }) => iconText)).toEqual(notes)
  const [first, second] = handler.getSendToDialogDesList(terms, now)
  expect([first?.title, second?.title]).toEqual([supplier, notes[0] === '价格保护' ? '价格保护' : '正品保障'])
})

test('days of protection win over its window', () => {
  expect(protectionTimeOf(until('10:00:00'))).toBe('2021-06-01 10:00 - 2021-06-30 10:00')
  expect(protectionTimeOf({ ...until('10:00:00'), protectDays: 30 })).toBe('支付后30天内有效')
})
