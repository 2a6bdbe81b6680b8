/*
 * Checks the price protection sheet in two ways: a table for the rule that picks its foot, and a
 * rendered sheet on the order page against simulated services. The rendered tests share
 * `onOrderPage`, which answers the status request differently for SKU 1 and the others, so that a
 * reply landing on the wrong sheet would be seen.
 */
import { act, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { expect, test, vi } from 'vitest'
import { startShop, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { PriceProtectPopup } from './PriceProtectPopup'
import { PriceProtectStore } from './PriceProtectStore'
import { footOfSheet, type PriceProtectServiceInfo } from './sheetButton'

const AFTER_SALES = '商品发生售后，不可同享价保'

// The columns are place, info, button text, action, reported status and whether the records are
// offered. A row without an action stands for a button that does nothing. The reported status is
// no copy of `serviceStatus`: the second row has 0 and reports 2, the fifth has 1 and reports 4.
test.each<[number, PriceProtectServiceInfo, string, string | undefined, number, boolean]>([
  [1, { serviceStatus: -1 }, '知道了', 'close', 3, false],
  [2, { serviceStatus: 0, afterStatus: 4 }, '知道了', 'close', 2, false],
  [4, { serviceStatus: 1, orderStatus: 1 }, '知道了', 'close', 1, false],
  [3, { serviceStatus: -1, orderStatus: 1 }, '已失效', undefined, 3, false],
  [4, { serviceStatus: 1, afterStatus: 4 }, AFTER_SALES, undefined, 4, true],
  [4, { serviceStatus: 1, afterStatus: -1 }, '申请价保补偿', 'apply', 1, true],
  [4, { serviceStatus: 0 }, '待生效', undefined, 2, true]
])('at place %i %j offers %s', (place, info, text, action, reportedStatus, offersRecords) => {
  expect(footOfSheet(place, info)).toEqual({ button: { text, action }, reportedStatus, offersRecords })
})

async function onOrderPage() {
  const shop = await startShop({ user: '10002' })
  // The query holds text, hence the comparison with '1'. SKU 1 gets -4, any other gets 1.
  world.replace(serve(api.QUERT_APPLY_STATUS, ({ query }) => succeed(query.skuId === '1' ? -4 : 1)))
  const sheet = createRef<PriceProtectPopup>()
  const buttonPress = vi.fn()
  render(
    <PriceProtectPopup
      ref={sheet}
      placeKey={4}
      buttonPress={buttonPress}
      onDismiss={() => sheet.current?.hideBurying()}
    />
  )
  const show = (...skuIds: number[]) =>
    act(() => {
      for (const skuId of skuIds) sheet.current?.show({ serviceStatus: 1, orderCode: 'A' }, { skuId })
    })
  return { ...shop, show, buttonPress }
}

test('the status of a SKU that is no longer on show is dropped', async () => {
  const { press, show, buttonPress, reports } = await onOrderPage()
  const asking = vi.spyOn(PriceProtectStore.prototype, 'getPriceProtectApplyStatus')
  // Both in one step: the reply about the first comes while the second shows.
  show(1, 2)
  // Waits for both status calls, so the reply about SKU 1 has had its chance to change the button
  // before the press.
  await act(() => Promise.all(asking.mock.results.map(({ value }) => value)))
  await press('申请价保补偿')
  expect(buttonPress).toHaveBeenCalledOnce()
  const sku = { sku_id: 2, spu_id: '', source: 4 }
  // The last three reports leave out the `pop` of SKU 1. The click comes before the close, which
  // is sent from `onDismiss`.
  expect(reports.slice(-3)).toMatchObject([
    { action_type: 'pop', value: { ...sku, status: 1 } },
    { action_type: 'click', value: { ...sku, type: 1 } },
    { action_type: 'close', value: sku }
  ])

  // Shown alone, SKU 1 does get its -4: the button changes, and pressing it leaves the count of
  // `buttonPress` at one.
  show(1)
  await screen.findByText('已申请')
  await press('已申请')
  expect(buttonPress).toHaveBeenCalledOnce()
})

test('the banner leads a shopper who is no member to the member centre', async () => {
  const { press, show } = await onOrderPage()
  // Mocked so that the jump is recorded without leaving the sheet's screen.
  const jump = vi.spyOn(RouterMapper, 'jump').mockReturnValue()
  show(2)
  await press(/^开通会员再享/)
  await vi.waitFor(() => expect(jump).toHaveBeenCalledWith({ actionID: 113000 }))
  expect(screen.queryByText('价格保护服务')).toBeNull()
})
