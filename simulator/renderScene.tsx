import './testHost'
import '../src'
import { act, fireEvent, render, screen } from '@testing-library/react'
import { expect, onTestFinished, vi } from 'vitest'
import { EventNames } from '../src/foundation/bridge/EventNames'
import { storageUtil } from '../src/foundation/storage/storageUtil'
import { loginStateManager } from '../src/shell/login/loginStateManager'
import { loginStore } from '../src/shell/login/loginStore'
import { NavigationHelper } from '../src/shell/router/NavigationHelper'
import type { SceneParams } from '../src/shell/router/sceneParams'
import type { SceneKey } from '../src/shell/router/sceneTable'
import { keyValueStore } from '../src/toolkit/keyValueStore'
import type { Host } from './host/Host'
import { HostApp } from './host/HostApp'
import { hostEvents } from './host/hostEvents'
import { changeSettings } from './host/settings'
import { openScene } from './scenes/openScene'
import { findSample, type Opening } from './scenes/samples'
import { installHost } from './testHost'
import { connectServices, replaceNetwork } from './testServices'
import { world } from './testWorld'

export { world }

if (EventNames.RN_VIEW_DID_APPEAR !== hostEvents.didAppear)
  throw new Error('Import renderScene before anything of src/: the shop reads the host’s facts while it loads.')

/** The shop tells every statistic on the console. */
const hush = () => vi.spyOn(console, 'debug').mockReturnValue()

// It asks its first question while it loads.
hush()
replaceNetwork()
await import('../src/app/shop')

interface SceneOptions<Key extends SceneKey> extends Omit<Opening, 'scene'> {
  /** Added to those of the sample. */
  params?: Partial<SceneParams<Key>>
  /** The phone's clock is ahead of the services' by so much. */
  phoneAhead?: number
  /** Runs before the scene opens: the place to change the sample data, or to disturb an endpoint with `world`. */
  prepare?: () => void
}

/** The first test of a file compiles the scene's code meanwhile, which has taken a busy machine more than half a minute. */
const until = (isSo: () => unknown, what: string) =>
  vi.waitFor(
    () => {
      if (!isSo()) throw new Error(`waited in vain for ${what}`)
    },
    { interval: 5, timeout: 120_000 }
  )

/** The screen on top in the view in front, with the parameters that it was opened with. */
function top() {
  const route = NavigationHelper.router?.top
  return { scene: route?.routeName, params: route?.params }
}

const isDrawn = (scene: SceneKey) =>
  top().scene === scene && NavigationHelper.router?.state.navigation === NavigationHelper.router?.navigation

/** Presses the last thing with this text or label, as soon as it is there. */
async function press(name: string | RegExp) {
  const find = () => screen.queryAllByText(name).at(-1) ?? screen.queryAllByLabelText(name).at(-1)
  await vi.waitFor(() => find() ?? screen.getByText(name), { interval: 5 })
  // A button that has just been drawn enabled takes presses only once its effects have run.
  await act(async () => {})
  await act(async () => fireEvent.click(find() as HTMLElement))
}

/** One after the other. A button ignores a press that follows another at once, so the clock is moved on before each. */
async function pressAll(...names: string[]) {
  for (const name of names) {
    vi.setSystemTime(Date.now() + 1000)
    await press(name)
  }
}

/** Between a reply and the request that follows from it lie a few turns, in which the host is asked for the user. */
const QUIET_TURNS = 10

/** A login check whose timer is dropped would never end, in the following tests either. */
const nextTurn = () =>
  vi.isFakeTimers() ? vi.advanceTimersByTimeAsync(1) : new Promise((resolve) => setTimeout(resolve))

/** What a screen has begun would otherwise go on without its user, and be refused in the next test. */
async function letRequestsEnd(sent: ReturnType<typeof connectServices>) {
  for (let quiet = 0; quiet < QUIET_TURNS; ) {
    const before = sent.mock.calls.length
    await nextTurn()
    quiet = sent.mock.calls.length === before ? quiet + 1 : 0
  }
}

/** Stores outlive a test. Those that hold something of a user drop it at the sign-out. */
async function closeShop(host: Host, sent: ReturnType<typeof connectServices>) {
  await letRequestsEnd(sent)
  vi.useRealTimers()
  host.views.closeAll()
  // The views drew those last replies, and may have asked for the code of a widget.
  await vi.dynamicImportSettled()
  for (const toast of document.querySelectorAll('body > [role="status"]')) toast.remove()
  // Else the next test would take this one's screen for its own.
  NavigationHelper.router = undefined
  host.change({ userId: '' })
  await loginStore.checkLogin()
  // Through the shop's own storage, which also keeps in memory what it has read.
  await Promise.all((await keyValueStore.keys()).map((key) => storageUtil.remove(key)))
  expect(world.unanswered(), 'every request is answered').toEqual([])
}

/**
 * Opens a scene in the whole shop, inside the simulated host and on fresh sample data, and resolves once it is drawn;
 * its replies may still be on their way. What the options don't say comes from the scene's first sample.
 */
export async function renderScene<Key extends SceneKey>(
  scene: Key,
  { phoneAhead, prepare, ...given }: SceneOptions<Key> = {}
) {
  const sample: Partial<Opening> | undefined = findSample(scene)
  const { user = '10001', ...opening } = { ...sample, ...given, scene, params: { ...sample?.params, ...given.params } }
  // A check that a timer of the last test has begun would tell this shop that nobody is signed in.
  await until(() => !loginStateManager.isAsking, 'the last login check')
  changeSettings({ userId: user ?? '', renewals: 0 })
  const { host, reports } = installHost()
  const sent = connectServices()
  if (phoneAhead) {
    vi.setSystemTime(Date.now() + phoneAhead)
    world.clock.advance(-phoneAhead)
  }
  prepare?.()
  hush()
  vi.spyOn(Element.prototype, 'animate').mockImplementation(finishedAtOnce)
  onTestFinished(() => closeShop(host, sent))

  openScene(host, opening)
  render(<HostApp host={host} />)
  const opened = (key: SceneKey) => until(() => isDrawn(key), key)
  await opened(opening.leadsTo ?? scene)
  return { host, sent, reports, press, pressAll, top, opened }
}

/** The running shop around an empty screen: for the test of a store, a dialog or a widget. */
export const startShop = (options?: Pick<SceneOptions<SceneKey>, 'user' | 'prepare'>) =>
  renderScene('MiddlePage', { ...options, params: { __pageName: undefined }, leadsTo: undefined })

function finishedAtOnce() {
  const animation = { onfinish: null as (() => void) | null, cancel() {} }
  queueMicrotask(() => animation.onfinish?.())
  return animation as unknown as Animation
}
