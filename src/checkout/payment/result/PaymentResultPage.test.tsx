/*
 * Opens the result page with different answers of the pay service and checks the status, the
 * amount and what is reported. Each test sets its disturbance in `prepare`, so that it is in force
 * before the page asks for the first time. Later steps lift it, press retry or bring the app back
 * to the front, and the page has to recover without leaving a wrong status behind.
 */
import { act, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, world } from '../../../../simulator/renderScene'
import { api } from '../../../../simulator/services/catalog'
import { serve, succeed } from '../../../../simulator/services/route'
import { NativeInterface } from '../../../foundation/bridge/NativeInterface'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportAppState } from '../../../toolkit/appState'
import { RESULT_UNREACHABLE } from '../payService'

const SHOW = 'show-tovramall-settlement-payresult'

function openResult(disturb: () => void) {
  vi.spyOn(NativeInterface, 'getMessageCenterSettingParam').mockImplementation((answer) =>
    answer?.(JSON.stringify({ mainSwitch: true, itemSettings: '{"serviceMessage":false}' }))
  )
  return renderScene('PaymentResultPage', { prepare: disturb })
}

// Amounts arrive in fen and are shown in yuan: 990 becomes 9.9. Status 5 isn't in the table and
// reads as in progress, but any status other than 100 is reported as `fail`.
test.each([
  [100, 990, '支付成功', '9.9', 'success'],
  [0, 1, '待支付', '0.01', 'fail'],
  [-100, 500, '支付失败', '5', 'fail'],
  [-100, 0, '支付失败', '0', 'fail'],
  [5, 999, '处理中', '9.99', 'fail']
])('status %i is told as it is', async (payInfoStatus, respAmount, status, amount, result_type) => {
  const { reports } = await openResult(() =>
    world.replace(serve(api.GET_PAYRESULT, () => succeed({ payInfoStatus, respAmount })))
  )
  await screen.findByText(status)
  screen.getByText(`实付 ¥${amount}`)
  await vi.waitFor(() =>
    expect(reports.filter(({ category }) => category === SHOW)).toMatchObject([
      { value: { order_id: 'LD8801000101', result_type } }
    ])
  )
  if (result_type === 'success') await screen.findByText('你已完成支付')
  else expect(screen.queryByText(/你已完成支付|支付成功/)).toBeNull()
})

test('a payment of which the pay service hears late keeps its amount, and is told once it has come', async () => {
  // Replaced before the page is rendered, so that the timer for its next question is already a
  // fake one.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  let hear = () => {}
  await renderScene('PaymentResultPage', {
    params: { paymentPrice: 1619 },
    prepare: () => {
      // `hear` takes the replaced reply away again, after which the simulated service answers as
      // paid. The amount of 0 is no received sum, so the 1619 handed to the page stays.
      hear = world.replace(serve(api.GET_PAYRESULT, () => succeed({ payInfoStatus: 0, respAmount: 0 })))
    }
  })
  await screen.findByText('待支付')
  screen.getByText('实付 ¥1619')
  hear()
  await act(() => vi.advanceTimersByTimeAsync(3000))
  await screen.findByText('支付成功')
})

test('a refused result claims nothing and reports nothing; the ads still lead on', async () => {
  const { reports, press, opened } = await openResult(() => world.refuse(api.GET_PAYRESULT, { desc: '' }))
  await screen.findByText('获取支付结果失败，请联系客服')
  // No price was handed over and none could be read, so the amount remains unknown.
  screen.getByText('实付 ¥--')
  expect(screen.queryByText('你已完成支付')).toBeNull()
  await press('下单有礼')
  await opened('NewCouponListPage')
  // The pattern would also catch the page's own result report. That the click on the ad is the
  // only match proves that a refusal isn't reported as a result.
  expect(reports.filter(({ category }) => /payresult|pic_ad/.test(category))).toMatchObject([
    { category: categoryConf.CLICK_RODIZEDEZ_PIC_AD, value: { page_name: '支付页面' } }
  ])
})

test('without a reply the page stays, asks again and leads to the order', async () => {
  const { press, top, opened } = await openResult(() => world.fail(api.GET_PAYRESULT))
  await screen.findByText(RESULT_UNREACHABLE)
  await press('重试')
  // The first request came from opening the page, the second from the retry. Both fail, and the
  // way to the order must still work.
  await vi.waitFor(() => expect(world.requests(api.GET_PAYRESULT)).toHaveLength(2))
  expect(top().scene).toBe('PaymentResultPage')
  await press('查看订单')
  await opened('CommonOrderDetailPage')
})

test('who comes back to a result that can be read by then finds no word of the failure', async () => {
  // Only the first request fails. Going to the background and back makes the page ask again
  // without a press on retry, and the new result has to replace the failure notice.
  await openResult(() => world.fail(api.GET_PAYRESULT, { once: true }))
  await screen.findByText(RESULT_UNREACHABLE)
  act(() => reportAppState('background'))
  act(() => reportAppState('active'))
  await screen.findByText('支付成功')
  expect(screen.queryByText(RESULT_UNREACHABLE)).toBeNull()
})
