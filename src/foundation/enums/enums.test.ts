/*
 * Checks that a table translates a numeric code into its text, that an unknown code or one given
 * as a string yields undefined, and that named entries are the listed objects themselves.
 */
import { expect, test } from 'vitest'
import { Enums } from '.'

const { RefundEnums } = Enums

test.each([
  [RefundEnums.statusTypeNew, -100, '退款待处理'],
  [RefundEnums.statusTypeNew, 9, undefined],
  [RefundEnums.statusType, 6, '退款待处理'],
  [RefundEnums.submitType, 3, '退货退款'],
  [Enums.OrderEnums, 22, '待收货'],
  [Enums.OrderEnums, '22', undefined]
])('the text of a code (%#)', (table, code, text) => expect(table.getValue(code)).toBe(text))

test('a choice from a table is the entry itself', () => {
  const { submitType } = RefundEnums
  expect(submitType.getList().indexOf(submitType.RETURN)).toBe(1)
})
