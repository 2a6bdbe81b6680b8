/*
 * Checks that the distributor centre shows its content when all its figures have arrived, and that
 * it closes for a visitor who does not sign in. Request counts show which endpoints were asked,
 * and how often.
 */
import { screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'

/**
 * The order matters: the counts compared at the end of the next test follow it.
 */
const endpoints = [api.WALLET_QUERYACCOUNTINFO, api.GET_DISTRIBUTION_FANS, api.GET_DISTRIBUTION_ORDER]

// Each case spoils the order figures for one request, so the refresh can succeed. A successful
// reply without a result has to count as a failure too.
test.each([
  ['is refused', () => world.refuse(api.GET_DISTRIBUTION_ORDER, { once: true })],
  ['gets no reply', () => world.fail(api.GET_DISTRIBUTION_ORDER, { once: true })],
  [
    'has no result',
    () =>
      world.replace(
        serve(api.GET_DISTRIBUTION_ORDER, () => succeed(null)),
        { once: true }
      )
  ]
])('a figure that %s holds the content back, and it alone is asked for again', async (_name, prepare) => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { press } = await renderScene('DistributionCenterPage', { user: '10003', prepare })
  await screen.findByText('获取数据有误，请刷新重试…')
  expect(screen.queryByText('分销工具')).toBeNull()
  await press('刷新')
  await screen.findByText('分销工具')
  expect(screen.getAllByText('0')).toHaveLength(4)
  expect(screen.queryByText('获取数据有误，请刷新重试…')).toBeNull()
  // The account and the fans were asked for once. Only the orders, last in the list, needed a
  // second request.
  expect(endpoints.map((endpoint) => world.requests(endpoint).length)).toEqual([1, 1, 2])
})

test('a visitor who closes the login page leaves the centre', async () => {
  const close = vi.spyOn(NativeInterface, 'closeRN').mockReturnValue()
  const { host } = await renderScene('DistributionCenterPage', { user: null })
  await screen.findByText('林晓雨')
  host.pressBack()
  await vi.waitFor(() => expect(close).toHaveBeenCalled())
  // Signing in comes before loading, so no account request may have gone out.
  expect(world.requests(api.WALLET_QUERYACCOUNTINFO)).toEqual([])
})
