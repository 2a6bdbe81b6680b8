/*
 * Lets a second message from the host arrive while the first one waits for a sign-in, then ends
 * that sign-in either way. The entry page is covered by then, so it must neither take the place of
 * the screen in front nor close the view too early.
 */
import { act, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene } from '../../../simulator/renderScene'
import { goods } from '../../../simulator/services/samples/goods'
import { loginStore } from '../login/loginStore'
import { NavigationHelper } from '../router/NavigationHelper'

const orders = JSON.stringify({ actionID: 102006, index: 1 })
const product = JSON.stringify({ actionID: 102001, skuId: goods.fridge.skuId })

const stack = () => NavigationHelper.router?.navigation.routes.map(({ routeName }) => routeName)

/** A visitor is asked to sign in for a first message when a second one arrives. */
async function interruptSignIn() {
  const shop = await renderScene('HomePage', { user: null })
  const { host, opened } = shop
  host.runAction(orders)
  await screen.findByText('陈家明')
  host.runAction(product)
  await opened('DetailsPage')
  return shop
}

test('a second message during a sign-in keeps its screen, and the way back leads to the first one’s', async () => {
  const { host, press, top } = await interruptSignIn()
  await press('陈家明')
  // The list has taken the entry page's place below the product, not the place on top.
  await vi.waitFor(() => expect(stack()).toEqual(['OrderListPage', 'DetailsPage']))
  act(host.pressBack)
  expect(top().scene).toBe('OrderListPage')
  await screen.findByText('全部')
})

test('a second message outlasts a sign-in that is declined; the view closes with the way back', async () => {
  const { host, top } = await interruptSignIn()
  await act(async () => {
    host.pressBack()
    // Whoever asks later is answered later.
    for (let check = 0; check < 2; check++) await loginStore.checkLogin()
  })
  // The entry page is still there: its `close` is put off by `whenShown` until it is in front
  // again, which the next press brings about.
  expect(stack()).toEqual(['EntryPage', 'DetailsPage'])
  act(host.pressBack)
  await vi.waitFor(() => expect(top().scene).toBe('HomePage'))
})
