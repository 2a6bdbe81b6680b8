/*
 * Renders the coupon card by itself and compares its whole text, so that one string shows both
 * which parts appear and in what order. A second test moves the clock to check the countdown
 * against the button.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { expect, onTestFinished, test, vi } from 'vitest'
import '../../../simulator/testHost'
import type { CouponViewItem } from '../records/couponRecords'
import { CouponCardItem, type CouponCardItemProps } from './CouponCardItem'

const usual: CouponViewItem = { styleType: 'unuseNormal', showUseBtn: true, btnDesc: '使用', limitTimeDesc: '期限' }

// 99 is the highest stock that earns a note. A countdown without an end time falls back to the
// validity text, and 77 hours, being 3 days and 5 hours, reads as 3 days.
test.each<[Partial<CouponViewItem>, Partial<CouponCardItemProps>, string]>([
  [{ stock: 99 }, { type: 2 }, '领取仅剩99张期限'],
  [{ stock: 100 }, {}, '使用期限'],
  [{ stock: 0 }, {}, '使用期限'],
  [{ stock: 5, robClear: true }, { type: 3 }, '抢光啦期限'],
  [{ stock: 5, showUseBtn: false }, {}, '期限'],
  [{ countDown: true }, {}, '使用期限'],
  [{ countDown: true, endTime: Date.now() + 77 * 3_600_000 }, {}, '使用剩 3 天'],
  [{ couponAmountObj: { integer: '5', decimals: '.5' }, amountRules: '门槛' }, {}, '¥5.5门槛使用期限'],
  [{ couponAmountObj: { integer: '0' }, amountRules: '门槛' }, { nowCouponType: '1112' }, '门槛使用期限']
])('%j with %j reads %s', (change, props, text) => {
  render(<CouponCardItem coupon={{ ...usual, ...change }} {...props} />)
  expect(screen.getByTestId('coupon').textContent).toBe(text)
})

test('the button tells whether the countdown is over, also when it ended while the phone slept', () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const handleCoupon = vi.fn()
  const coupon = { ...usual, countDown: true, endTime: Date.now() + 3000 }
  render(<CouponCardItem {...{ coupon, handleCoupon }} />)
  screen.getByText('剩 00:00:03')
  fireEvent.click(screen.getByText('使用'))
  // Moves the clock without running a tick, as a sleeping phone would. The next press must report
  // the end although the text has not caught up yet.
  vi.setSystemTime(Date.now() + 8 * 3_600_000)
  fireEvent.click(screen.getByText('使用'))
  act(() => vi.advanceTimersByTime(1000))
  screen.getByText('剩 00:00:00')
  expect(handleCoupon.mock.calls.map(([, isEnd]) => isEnd)).toEqual([false, true])
})
