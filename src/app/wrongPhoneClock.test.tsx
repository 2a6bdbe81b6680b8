/*
 * Opens pages with the phone's clock 400 days ahead of the services and checks that offers, price
 * protection, chances and reminders still count as valid. Each test would fail if its page judged
 * time by the phone alone.
 */
import { fireEvent, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene } from '../../simulator/renderScene'
import { DAY } from '../../simulator/services/world'

/** Everything of the sample shop would be over. */
const phoneAhead = 400 * DAY

// Leaving the coupon list is all that is checked, not which page follows.
test('on a phone whose clock is wrong a valid coupon opens its goods', async () => {
  const { press, top } = await renderScene('NewCouponListPage', { user: '10002', phoneAhead })
  await press('使用')
  await vi.waitFor(() => expect(top().scene).not.toBe('NewCouponListPage'))
})

test('on a phone whose clock is wrong an order keeps its price protection', async () => {
  await renderScene('CommonOrderDetailPage', { params: { orderCode: 'LD8801000106' }, phoneAhead })
  await screen.findByText(/期间享价保/)
})

test('on a phone whose clock is wrong the wheel turns', async () => {
  await renderScene('SpecialPage', { params: { layoutId: 9290 }, phoneAhead })
  await screen.findByText('剩余抽奖机会3次')
})

// Only the name is typed. The reminder stays as proposed, so saving succeeds only if that proposal
// is accepted.
test('on a phone whose clock is wrong a new countdown day is saved with the reminder that the form proposes', async () => {
  const { pressAll } = await renderScene('CountdownDayFormPage', { phoneAhead })
  await screen.findByText(/^当天提醒/)
  fireEvent.change(screen.getByLabelText('事件'), { target: { value: '爷爷的生日' } })
  await pressAll('保存')
  await screen.findByText('保存成功')
})
