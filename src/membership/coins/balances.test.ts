/*
 * Asks for the coin total and the account balance together and checks what both show after
 * failures, a change of user and replies that come out of order. To get such an order, world.hang
 * holds requests back, something newer happens, and release lets the old replies in.
 */
import { expect, test, vi } from 'vitest'
import { startShop, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { loginStore } from '../../shell/login/loginStore'
import { accountStore } from './accountStore'
import { lanCoinStore } from './lanCoinStore'

/**
 * Both stores ask the same endpoint, so one call here makes two requests.
 */
const fetchBoth = () => Promise.all([lanCoinStore.fetchTotalLanCoin(), accountStore.getBalance()])
const balances = () => [lanCoinStore.totalCoin, accountStore.balance]

test('after a failure the coins stay, and the other balance is unknown', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  await startShop()
  await fetchBoth()
  const [coins] = balances()
  expect(coins).toBeGreaterThan(0)
  expect(accountStore.balance).toBe(258)
  world.refuse(api.MEMBER_GET_POINTS_BALANCE)
  await fetchBoth()
  expect(balances()).toEqual([coins, '--'])
  expect(lanCoinStore.isLoading).toBe(false)
})

test('the next user sees neither the balances of the last nor their late replies, and 0 as 0', async () => {
  const { host } = await startShop()
  await fetchBoth()
  const release = world.hang(api.MEMBER_GET_POINTS_BALANCE)
  const late = fetchBoth()
  // Four, because the first fetchBoth has already made two. The wait makes sure that the late pair
  // is under way before the user changes.
  await vi.waitFor(() => expect(world.requests(api.MEMBER_GET_POINTS_BALANCE)).toHaveLength(4))
  host.change({ userId: '10003' })
  await loginStore.checkLogin()
  expect(balances()).toEqual([0, '--'])
  release()
  await late
  expect(balances()).toEqual([0, '--'])
  await fetchBoth()
  // Here 0 is a real answer and has to replace '--'.
  expect(balances()).toEqual([0, 0])
})

test('a balance that was asked for before coins were spent does not come back', async () => {
  await startShop()
  const release = world.hang(api.MEMBER_GET_POINTS_BALANCE)
  const late = fetchBoth()
  await vi.waitFor(() => expect(world.requests(api.MEMBER_GET_POINTS_BALANCE)).toHaveLength(2))
  // New questions get 7 at once while the first two still hang, so the older amounts arrive last
  // and must lose.
  world.replace(serve(api.MEMBER_GET_POINTS_BALANCE, () => succeed(7)))
  await fetchBoth()
  release()
  await late
  expect(balances()).toEqual([7, 7])
})

test('a balance shows, though a later question for it has failed before', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  await startShop()
  const release = world.hang(api.MEMBER_GET_POINTS_BALANCE)
  const slow = fetchBoth()
  await vi.waitFor(() => expect(world.requests(api.MEMBER_GET_POINTS_BALANCE)).toHaveLength(2))
  // The later pair fails while the first still hangs. If a failure counted as the newest reply,
  // the good 258 would be thrown away on its release.
  world.refuse(api.MEMBER_GET_POINTS_BALANCE)
  await fetchBoth()
  release()
  await slow
  expect(balances()).toEqual([expect.any(Number), 258])
  expect(lanCoinStore.totalCoin).toBeGreaterThan(0)
})
