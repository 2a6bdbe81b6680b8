/*
 * Drives the host as the shop does: calls go through the module from `createHostModules`, presses
 * go to the rendered `HostApp`, and answers come back through callbacks, promises or device
 * events. Every test starts with a new host, empty local storage and fake timers, so delayed
 * answers and sliding views move on only when a test advances the clock. `ask` makes a call,
 * presses buttons and parses the answers, while `listen` collects events. The first tab is
 * `view-1`, and views opened later count up from there.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { deviceEvents } from '../../src/toolkit/events'
import type { HostModule } from '../../src/toolkit/hostModules'
import { registerRoot } from '../../src/toolkit/roots'
import { birthdayOf } from '../services/shop/birthdays'
import { shoppers } from '../services/shop/customers'
import { connectServices } from '../testServices'
import { Host } from './Host'
import { HostApp } from './HostApp'
import { hostEvents } from './hostEvents'
import { createHostModules } from './hostModule'

let host: Host
let shop: HostModule

beforeEach(() => {
  vi.useFakeTimers()
  // Has to come before `new Host()`, which would otherwise find the user that an earlier test
  // signed in.
  localStorage.clear()
  // The host's views need registered roots to render. These draw nothing, since the tests look at
  // the host's own pages.
  for (const name of ['RodizEdez_Home', 'RodizEdez']) registerRoot(name, () => null)
  host = new Host()
  shop = createHostModules(host, { sign: async () => null }).DEZoduROR
  render(<HostApp host={host} />)
})
afterEach(() => vi.useRealTimers())

/**
 * Returns the array that the listeners go on filling, so a test can read it again after further
 * steps.
 */
function listen(...names: string[]) {
  const heard: unknown[][] = []
  for (const name of names) deviceEvents.addListener(name, (payload) => heard.push([name, payload]))
  return heard
}

/** Runs a host call and answers what comes back through its callback. */
async function ask(call: (callback: (...answer: unknown[]) => void) => void, ...presses: string[]) {
  const answer = vi.fn()
  // `act` lets React draw the page that the call opens, so that the presses below find their
  // buttons.
  act(() => call(answer))
  // A label is matched as a pattern, so a part of the button's name is enough, such as the
  // nickname in a row that also shows a number.
  for (const label of presses) fireEvent.click(screen.getByRole('button', { name: new RegExp(label) }))
  // Moving the clock by 0 ms runs the timers behind the callbacks and lets pending promises
  // settle.
  await vi.advanceTimersByTimeAsync(0)
  // One entry for each time the callback ran, made from its first argument alone. A call that
  // never uses the callback gives an empty array.
  return answer.mock.calls.map(([first]) => JSON.parse(String(first)))
}

const askUser = async () => (await ask((callback) => shop.getUserInfo('view-1', callback)))[0]

test('a user signs in on the host’s page while the shop is covered, and stays signed in', async () => {
  // A new host starts with a user signed in, so the test signs out first.
  act(() => host.signIn(''))
  expect(await askUser()).toEqual({})
  await ask(() => shop.openLoginPage('view-1'), '陈家明')
  expect(await askUser()).toMatchObject({ userId: '10002', token: 'U10002.0' })
  // A second host can know the user only from what the first one stored.
  expect(new Host().user?.userId).toBe('10002')
})

test('a refresh gives the user another token, and fails without a user', async () => {
  const heard = listen(hostEvents.tokenRefreshed)
  await ask(() => shop.refreshToken('view-1'))
  // The number after the dot counts the renewals, so one refresh turns 0 into 1.
  expect(await askUser()).toMatchObject({ token: 'U10001.1' })
  act(() => host.signIn(''))
  await ask(() => shop.refreshToken('view-1'))
  expect(heard.map(([, payload]) => payload)).toEqual([{ errorCode: 0 }, { errorCode: -1 }])
})

test.each([
  // The wallet knows no such order. Payments that succeed are tested with the shop around them.
  ['支付成功', '-1'],
  ['支付失败', '-1'],
  ['取消支付', '-2'],
  ['返回', '-2']
])('a payment that ends with %s answers %s', async (press, errNo) => {
  connectServices()
  // The expected array has one entry, so a payment that answered twice would fail as well. 返回
  // leaves the sheet without choosing and counts as cancelled.
  expect(await ask((callback) => shop.aliPay('view-1', 'order', callback), press)).toMatchObject([{ errNo }])
})

test('the tab bar covers the bottom of a tab’s page only', async () => {
  act(() => shop.openPureRN('view-1', '{"actionID":102007}'))
  // `view-1` is a tab and `view-2` was opened with init info, which is what tells them apart.
  const paddings = await Promise.all(['view-1', 'view-2'].map((identifier) => shop.getNativePadding(identifier)))
  expect(paddings).toEqual(['{"bottom":50}', '{"bottom":0}'])
  expect(await shop.getInitInfo('view-2')).toBe('{"actionID":102007}')
})

test('the shop hears of a view when that has slid in, or right before something covers it', async () => {
  const heard: string[] = []
  for (const name of ['didAppear', 'willDisappear'] as const)
    deviceEvents.addListener<{ identifier: string }>(hostEvents[name], (view) =>
      heard.push(`${view.identifier} ${name}`)
    )
  act(() => shop.openPureRN('view-1', '{"actionID":102007}'))
  // The clock hasn't moved yet, so `view-2` is still sliding in and only the covered view has
  // reported. `splice(0)` empties the list for the next step.
  expect(heard.splice(0)).toEqual(['view-1 willDisappear'])
  // The login page covers `view-2` before its slide has ended. It is then reported as appeared
  // first, so that its two events still come as a pair.
  await ask(() => shop.openLoginPage('view-2'))
  expect(heard.splice(0)).toEqual(['view-2 didAppear', 'view-2 willDisappear'])
  // It comes below the login page.
  act(() => shop.openPureRN('view-2', '{"actionID":102007}'))
  await vi.runAllTimersAsync()
  // Even with all timers run, `view-3` stays silent, because the login page still covers it.
  expect(heard).toEqual([])
  // Signing in closes the login page, and only then does `view-3` appear.
  fireEvent.click(screen.getByRole('button', { name: /陈家明/ }))
  await vi.runAllTimersAsync()
  expect(heard).toEqual(['view-3 didAppear'])
})

test('a screen closes over its tab, and a tab closes the app', () => {
  act(() => shop.openPureRN('view-1', '{"actionID":102007}'))
  act(() => shop.popToNativeController('view-2', true))
  expect(host.views.showing?.identifier).toBe('view-1')
  expect(screen.queryByText('回到应用')).toBeNull()
  act(() => shop.popToNativeController('view-1', true))
  // `getByText` throws when the button is missing, so the press also proves that the app went to
  // the background.
  fireEvent.click(screen.getByText('回到应用'))
  expect(screen.queryByText('回到应用')).toBeNull()
})

test('the profile shows the birthday that the services know, and a change reaches them', async () => {
  connectServices()
  act(() => host.signIn(shoppers.regular.userId))
  // The page opens only after the services have answered, so `act` has to wait for the promise.
  await act(async () => shop.openUserProfilePageForModify('view-1', 0))
  const field = screen.getByDisplayValue('1988-03-09')
  fireEvent.change(field, { target: { value: '1990-07-15' } })
  await act(async () => fireEvent.click(screen.getByRole('button', { name: '保存' })))
  // Months count from 0 in `Date`, so 6 is July.
  expect(birthdayOf(shoppers.regular)).toEqual(new Date(1990, 6, 15))
  await act(async () => shop.openUserProfilePage('view-1'))
  // Needs no `expect`, as `getByText` throws if the new birthday isn't on the page.
  screen.getByText('1990-07-15')
})
