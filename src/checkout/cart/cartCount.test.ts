/*
 * Runs the cart count store against a simulated shop whose GET_CART_AMOUNT answers can be replaced
 * or held back. Each test holds an answer, moves the store on by a sign-in or a fresh request, and
 * then releases it to see that the late answer changes nothing.
 */
import { expect, test, vi } from 'vitest'
import { startShop, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { shoppingCartCountStore as store } from './shoppingCartCountStore'

const asked = () => world.requests(api.GET_CART_AMOUNT).length

test('impatient pages ask once, and what was counted for a shopper is not shown to a visitor', async () => {
  const { host } = await startShop({ prepare: () => world.replace(serve(api.GET_CART_AMOUNT, () => succeed(120))) })
  await Promise.all([store.getCount(), store.getCount()])
  expect([store.count, asked()]).toEqual([120, 1])

  const release = world.hang(api.GET_CART_AMOUNT)
  const late = store.getCount()
  // getCount checks the login before it asks, so the sign-in has to wait until the request is
  // really out.
  await vi.waitFor(() => expect(asked()).toBe(2))
  host.signIn('')
  await store.getCount()
  release()
  await late
  expect(store.count).toBe(0)
})

test('a change is counted although an older answer is on its way, and the next user starts from nothing', async () => {
  const { host } = await startShop({ prepare: () => world.replace(serve(api.GET_CART_AMOUNT, () => succeed(1))) })
  const release = world.hang(api.GET_CART_AMOUNT)
  const late = store.getCount()
  await vi.waitFor(() => expect(asked()).toBe(1))
  world.replace(serve(api.GET_CART_AMOUNT, () => succeed(2)))
  await store.getCount({ afresh: true })
  release()
  await late
  expect(store.count).toBe(2)

  const answerNext = world.hang(api.GET_CART_AMOUNT)
  host.signIn('10002')
  const next = store.getCount()
  // The answer is still held here, so the 0 can only come from the change of shopper.
  await vi.waitFor(() => expect(store.count).toBe(0))
  answerNext()
  await next
})
