/*
 * Starts the shop inside a simulated host and drives it as the host would, by device events.
 * `start` gives a test fresh modules and hands back the emitter and the spies. Shop modules are
 * imported dynamically after that, since a static import would hold other instances than the
 * running shop. The last test needs no view and only tries the console.
 */
import 'fake-indexeddb/auto'
import { act, fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { connectServices } from '../../simulator/testServices'
import type { HostModule } from '../toolkit/hostModules'

// The button stands for all screens; a click on it reports that the router is ready.
vi.mock('./router/AppRouter', () => ({
  AppRouter: ({ onRouterInited }: { onRouterInited: () => void }) => (
    <button type="button" onClick={onRouterInited}>
      ready
    </button>
  )
}))

const FRIDGE = 9
const PHONE = 3

/** A freshly started shop with one view, "view-1", in a host on this channel. */
async function start(sourceChannel = PHONE) {
  // Forgets loaded modules, so that state from an earlier test doesn't reach this one. The host
  // has to be in `NativeModules` before the shop is imported, for code that reads it while
  // loading.
  vi.resetModules()
  connectServices()
  const { NativeModules } = await import('../toolkit/hostModules')
  const splashScreen = { show: vi.fn(), hide: vi.fn() }
  const host = { sourceChannel, triggerAction: 'triggerAction', viewWillAppear: 'appear' }
  Object.assign(NativeModules, { SplashScreen: splashScreen, DEZoduROR: host as Partial<HostModule> })
  const { AppRoot } = await import('../app/shop')
  const { RootFrame } = await import('../toolkit/roots')
  const { deviceEvents } = await import('../toolkit/events')
  const { container } = render(
    <RootFrame>
      <AppRoot identifier="view-1" />
    </RootFrame>
  )
  const { RouterMapper } = await import('./action/RouterMapper')
  // Records the action without opening a screen.
  const jump = vi.spyOn(RouterMapper, 'jump').mockReturnValue(undefined)
  // Bound, because the tests call `emit` apart from its object.
  return { emit: deviceEvents.emit.bind(deviceEvents), jump, splashScreen, container }
}

const product = { actionID: 102001, spuId: 5 }
const own = { identifier: 'view-1', info: product }

test('the shop runs what the host asks of its view, unless the screen shows already', async () => {
  const { emit, jump } = await start()
  const asked: [string, unknown, boolean][] = [
    ['a record', own, true],
    ['a text', JSON.stringify(own), true],
    ['for another view', { ...own, identifier: 'view-2' }, false],
    ['without an action', { identifier: 'view-1' }, false],
    ['what nobody can read', '{"info"', false]
  ]
  for (const [name, event, expected] of asked) {
    emit('triggerAction', event)
    // `splice(0)` takes the calls out, so each case sees only its own and the list is empty for
    // the checks below.
    expect(jump.mock.calls.splice(0), name).toEqual(expected ? [[product]] : [])
  }

  const { NavigationHelper } = await import('./router/NavigationHelper')
  const params = { __routeType: 'ACTION', __routeSource: JSON.stringify(product) }
  // Puts a screen on top that was opened by the same action, with its source kept as JSON text.
  // The same request is then ignored, while one with `spuId` 6 still runs.
  Object.assign(NavigationHelper, { router: { top: { params } } })
  emit('triggerAction', own)
  expect(jump).not.toHaveBeenCalled()
  emit('triggerAction', { ...own, info: { ...product, spuId: 6 } })
  expect(jump).toHaveBeenCalledOnce()
})

test('on the refrigerator a cover stands until the first screen, and the view of an action doesn’t matter', async () => {
  const { emit, jump, splashScreen, container } = await start(FRIDGE)
  // The native splash screen is already gone here; the picture in the view covers the wait until
  // the router is ready.
  expect(splashScreen.hide).toHaveBeenCalledOnce()
  expect(container.querySelector('img')).not.toBeNull()
  fireEvent.click(screen.getByText('ready'))
  expect(container.querySelector('img')).toBeNull()
  // On the phone's channel an event for another view is dropped; here it runs.
  emit('triggerAction', { ...own, identifier: 'another' })
  expect(jump).toHaveBeenCalledExactlyOnceWith(product)
})

test('a view that comes back asks who is signed in', async () => {
  const { emit } = await start()
  const { loginStore } = await import('./login/loginStore')
  // Spied on only after the start, so a check made while starting up doesn't count.
  const ask = vi.spyOn(loginStore, 'checkLogin').mockReturnValue(undefined)
  emit('appear', { identifier: 'view-2' })
  expect(ask).not.toHaveBeenCalled()
  emit('appear', { identifier: 'view-1' })
  expect(ask).toHaveBeenCalledOnce()
})

test('a message tells once how it was left, and may be followed by the next', async () => {
  await start()
  await import('./overlay/MessageAlert')
  const left: unknown[] = []
  const leave = (fromBackground: boolean) => {
    left.push(fromBackground)
    // Shows the next message from within the callback of the first, the moment when closing the
    // first could also take away the second.
    svAlert.show('第二条')
  }
  act(() => svAlert.show('第一条', '内容', undefined, [{ title: '好的' }], leave))
  fireEvent.click(screen.getByText('好的'))
  screen.getByText('第二条')
  // The second message has no callback. Hiding it must not call the first one's again, so `left`
  // keeps its single `false`.
  act(() => svAlert.hide())
  expect(left).toEqual([false])
  expect(screen.queryByText('第二条')).toBeNull()
})

test('a running shop logs nothing', async () => {
  const log = vi.fn()
  // Both methods share one spy, put in place before `rejectConsole` runs, so a call that still got
  // through either would be seen.
  vi.stubGlobal('console', { log, error: log })
  const { devConfig } = await import('./globalSetup')
  devConfig.rejectConsole()
  console.log('secret')
  console.error('secret')
  vi.unstubAllGlobals()
  expect(log).not.toHaveBeenCalled()
})
