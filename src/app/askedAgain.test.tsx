/*
 * Plays one course for each page of the table: an endpoint refuses its first request, the app goes
 * to the background and comes back, and the page asks a second time and draws what it lacked. A
 * row holds the scene, the endpoint and a text that must be absent after the refusal and present
 * after the second reply.
 */
import { act, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, world } from '../../simulator/renderScene'
import { api, portable } from '../../simulator/services/catalog'
import type { SceneKey } from '../shell/router/sceneTable'
import { reportAppState } from '../toolkit/appState'

type Endpoint = Parameters<typeof world.refuse>[0]

test.each<[SceneKey, Endpoint, string | RegExp]>([
  ['CountdownDayFormPage', api.GET_COUNT_DOWN_DEVICE, '已同步2台设备'],
  ['AddressManagerPage', portable.ADDRESS_LIST_MS, '林晓雨'],
  ['SearchHomePage', portable.SEARCH_HOT_SPOT, '热门推荐'],
  ['DetailsPage', api.PRODUCT_DETAIL, '领券'],
  ['PaymentResultPage', api.GET_PAYRESULT, '支付成功'],
  ['GroupPurchaseOrderPreview', api.GET_PAYTYPE, '微信支付'],
  ['LogisticsDetail', portable.GET_LOGISTICS_DETAIL, '已签收'],
  ['OrderDetail', api.ORDER_DETAIL, '待支付'],
  // These load at every show, and their error views would too.
  ['GroupPurchaseOrderDetail', api.GROUP_PURCHASE_ORDER_DETAIL_BY_USER, '拼团详情'],
  ['CountdownDayDetailsPage', api.GET_COUNT_DOWN_DETAIL, /^妈妈的生日/],
  ['SecKillDetailPage', api.SECKILL_INITDATA, '立即抢购']
])('%s asks once more, when it shows again, for what was refused', async (scene, endpoint, text) => {
  const hush = [vi.spyOn(console, 'warn'), vi.spyOn(console, 'error')]
  for (const spy of hush) spy.mockReturnValue()
  const { sent } = await renderScene(scene, { prepare: () => void world.refuse(endpoint, { once: true }) })
  await vi.waitFor(() => expect(world.requests(endpoint)).toHaveLength(1))
  // Lets the replies under way settle first. Without this the text could be missing just because
  // its reply was still to come.
  await act(() => Promise.all(sent.mock.results.map(({ value }) => value)))
  expect(screen.queryByText(text)).toBeNull()
  act(() => reportAppState('background'))
  act(() => reportAppState('active'))
  await screen.findAllByText(text)
  // One refused request and one repeat: a third would fail the test too.
  expect(world.requests(endpoint)).toHaveLength(2)
})
