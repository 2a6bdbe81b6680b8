/*
 * Runs the two price protection stores against the simulated shop and tells three kinds of outcome
 * apart: success, a refusal by the service, and no reply at all. Each test starts from a fresh
 * shop with an order that can still be protected. Submissions go through one store and are read
 * back through the other and through the status request, so the tests cover the services' shared
 * state as well as the callbacks.
 */
import { act } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { startShop, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { goods } from '../../../simulator/services/samples/goods'
import { shoppers } from '../../../simulator/services/shop/customers'
import { ordersOf } from '../../../simulator/services/shop/orders'
import { priceProtectStatus } from '../../foundation/enums/ProductEnums'
import type { PriceProtectApplyRequest } from './applications'
import { PriceProtectListStore } from './PriceProtectListStore'
import { PriceProtectStore } from './PriceProtectStore'

const { skuId } = goods.aircon

/** A store of a shopper whose air conditioner is still protected, and the application for it. */
async function start() {
  // Keeps warnings out of the test output, as some of these tests provoke failures on purpose.
  vi.spyOn(console, 'warn').mockReturnValue()
  await startShop()
  // Looks for the order by its first line. If none matches, the code is empty text, and the
  // request then names no order.
  const orderCode = ordersOf(shoppers.member).find(({ lines }) => lines[0]?.sku.skuId === skuId)?.orderCode ?? ''
  const request: PriceProtectApplyRequest = {
    ...{ orderCode, skuId, quantity: 1, actualCampaignPrice: 1999, applyAmount: 100, picIdList: [1], remark: '' },
    ...{ receiptType: 21, receiptAccount: '13800000001', receiptAccountName: '林晓雨', sourceChannel: 3 }
  }
  return { store: new PriceProtectStore(), request, bought: { orderCode, skuId } }
}

test('an application is taken once, and then stands in the list and in the status', async () => {
  const { store, request, bought } = await start()
  const list = new PriceProtectListStore()
  const [onStatus, onSuccess, onFailure] = [vi.fn(), vi.fn(), vi.fn()]
  // The sequence is the test: status, first application, the same one again, status, status of
  // another SKU, list. The second application must be refused because the first one stands.
  await act(async () => {
    await store.getPriceProtectApplyStatus(bought, onStatus)
    const submission = store.sumbitData(request, onSuccess, onFailure)
    // Checked before the await, since `sumbitData` raises the flag synchronously, ahead of its
    // first pause.
    expect(store.isLoading).toBe(true)
    await submission
    await store.sumbitData(request, onSuccess, onFailure)
    await store.getPriceProtectApplyStatus(bought, onStatus)
    await store.getPriceProtectApplyStatus({ ...bought, skuId: goods.lock.skuId }, onStatus)
    await list.refreshList()
  })
  expect(onSuccess).toHaveBeenCalledOnce()
  expect(onFailure).toHaveBeenCalledOnce()
  // One entry per status request: protected before applying, applied after it, and empty text for
  // the lock, whose request is refused.
  expect(onStatus.mock.calls.flat()).toEqual([priceProtectStatus.WORKING, priceProtectStatus.APPLIED, ''])
  expect(list.dataList[0]).toMatchObject({ product: { skuId }, estimateAmount: 100, statusText: '审核中' })
})

test('a refused list is an error until the next one arrives, and a refused price is no price', async () => {
  const { store } = await start()
  const list = new PriceProtectListStore()
  const [onPrice, onFailure] = [vi.fn(), vi.fn()]
  const ask = () =>
    act(async () => {
      await list.refreshList()
      await store.getSkuapplyAmount(skuId, onPrice, onFailure)
    })
  // `once` limits each refusal to the first `ask`; the second meets working services.
  world.refuse(api.ORDER_PRICE_PROTECT_APPLY_LIST, { once: true })
  world.refuse(api.QUERT_SKUPRICE, { once: true })
  await ask()
  expect(list.status).toBe('error')
  await ask()
  expect(list.status).toBe('ready')
  // One call with one number: the refused round must not reach `onPrice`, not even with undefined.
  expect(onPrice.mock.calls).toEqual([[expect.any(Number)]])
  expect(onFailure).toHaveBeenCalledOnce()
})

test('a call without a reply calls nobody back, and ends its loading', async () => {
  const { store, request, bought } = await start()
  // `fail` stands for no reply, where `refuse` above is an answer that says no. The same callback
  // serves as success and failure, so a single call of either kind breaks the test.
  world.fail(api.ORDER_PRICE_PROTECT_APPLY)
  world.fail(api.QUERT_SKUPRICE)
  world.fail(api.QUERT_APPLY_STATUS)
  const callback = vi.fn()
  await act(async () => {
    await store.sumbitData(request, callback, callback)
    await store.getSkuapplyAmount(skuId, callback, callback)
    await store.getPriceProtectApplyStatus(bought, callback)
  })
  expect(callback).not.toHaveBeenCalled()
  // The flag must fall although the submission failed, or the page would show its loading for
  // good.
  expect(store.isLoading).toBe(false)
  expect(store.errorMsg).toBeTruthy()
})
