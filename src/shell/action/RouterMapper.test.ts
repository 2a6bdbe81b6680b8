/*
 * Drives RouterMapper with the real login store and route table, while the host and the navigation
 * are replaced by fakes. The variable `user` is what the fake host reports: a test changes it,
 * lets the store ask again or plays the view's return from the login page, then looks at which
 * fake was called. Jumps are served in microtasks after a login answer or the press, so the timers
 * have to be advanced before anything is checked. The cases cover public and login-only routes,
 * declined logins, failures, repeated presses and views opened by the host.
 */
import { act, render } from '@testing-library/react'
import { createElement } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { EventNames } from '../../foundation/bridge/EventNames'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { LoginInjector } from '../../foundation/inject/points'
import { SHARE_DOMAIN } from '../../foundation/net/hostAddresses'
import type { ActionInfo } from '../../foundation/types'
import { questionnaireAddress } from '../../settings'
import { deviceEvents } from '../../toolkit/events'
import { NativeModules } from '../../toolkit/hostModules'
import { loginStateManager } from '../login/loginStateManager'
import { loginStore } from '../login/loginStore'
import EntryPage from '../pages/EntryPage'
import { NavigationHelper } from '../router/NavigationHelper'
import { RouterMapper } from './RouterMapper'

const shopper = { userId: '7', userCode: 'c7', token: 't7' }
/**
 * An empty object stands for a visitor. The fake host reads this at each call, so a change counts
 * from the next question on.
 */
let user: object = {}
LoginInjector.inject(loginStateManager)

/**
 * Advancing asynchronously also lets pending promises and microtasks run, which is where the
 * router serves its jumps.
 */
const settle = () => vi.advanceTimersByTimeAsync(10)

async function signIn(who: object) {
  user = who
  // The start-up asks whenever the shop comes back to the front.
  loginStore.checkLogin()
  await settle()
}

/** Back from the host's login page. */
async function comeBack(who: object) {
  // Set before the events, because the view's return is what makes the store ask the host again.
  user = who
  deviceEvents.emit(EventNames.RN_VIEW_WILL_DISAPPEAR, { identifier: 'view-1' })
  deviceEvents.emit(EventNames.RN_VIEW_DID_APPEAR, { identifier: 'view-1' })
  await settle()
}

/**
 * `rest` holds the router's further arguments in their order: extra parameters, then the error
 * callback.
 */
async function jump(action: ActionInfo, ...rest: unknown[]) {
  RouterMapper.jump(action, ...(rest as [object?]))
  await settle()
}

// The fake timers come first since `signIn` already advances them, and the host's answers are in
// place before it asks. The login store is shared by the tests, so each one starts by making the
// user a visitor again.
beforeEach(async () => {
  vi.useFakeTimers()
  vi.spyOn(NavigationHelper, 'open').mockReturnValue(undefined)
  vi.spyOn(NativeInterface, 'goToLoginPage').mockReturnValue(undefined)
  vi.spyOn(NativeInterface, 'launchMiniProgram').mockReturnValue(undefined)
  vi.spyOn(NativeInterface, 'openPureRN').mockResolvedValue(undefined)
  NativeModules.DEZoduROR.getUserInfo = (_identifier, callback) => callback(JSON.stringify(user))
  NativeModules.DEZoduROR.openLoginPage = () => {}
  // Makes the router open screens through NavigationHelper. With false it would ask the host for a
  // further view.
  NativeInterface.setPureRN(true)
  NativeInterface.setIdentifier('view-1')
  await signIn({})
})
afterEach(() => vi.useRealTimers())

// Each row has a name, the action, the expected scene and some of its parameters. In the article
// row `needGoMore` arrives as 0 through the router's overrides, while `__routeSource` keeps the 1
// that was asked for, since it is written before the merge.
test.each<[string, ActionInfo, string, object]>([
  ['a product', { actionID: 102001, spuId: 5 }, 'DetailsPage', { spuId: 5 }],
  [
    'an article from inside the shop',
    { actionID: 120001, needGoMore: 1 },
    'ArticlePage',
    { needGoMore: 0, __routeSource: '{"actionID":120001,"needGoMore":1}' }
  ],
  [
    'an old product address',
    { actionID: 100005, url: '/detail.html?spuId=12&skuId=34' },
    'DetailsPage',
    { spuId: 12, skuId: 34 }
  ],
  [
    'an old category address',
    { actionID: 100005, url: '/subkinds.html?catalog=3&initCatalogId=31' },
    'SubCategoryPage',
    { catalog: 3, initCatalogId: 31, lv1CategoryId: 3, lv2CategoryId: 31 }
  ],
  [
    'an old column address',
    { actionID: 100005, url: '/indexColumn.html?layoutId=88&title=%E6%96%B0%E5%93%81' },
    'SpecialPage',
    { layoutId: 88, title: '新品' }
  ],
  [
    'the same path on a server',
    { actionID: 100005, url: 'https://shop.example/detail.html?spuId=12' },
    'WebViewPage',
    { sourceUrl: 'https://shop.example/detail.html?spuId=12' }
  ],
  [
    'a questionnaire',
    { actionID: 100009, sid: '12', hash: '../x' },
    'WebViewPage',
    { sourceUrl: `${questionnaireAddress}/s2/12/..%2Fx/` }
  ],
  [
    'the turntable',
    { actionID: 103002 },
    'WebViewPage',
    { title: '大转盘抽奖', sourceUrl: `${SHARE_DOMAIN}act/bigWheel/dist/index.html#/` }
  ]
])('%s opens for everybody', async (_name, action, scene, parameters) => {
  await jump(action)
  expect(NavigationHelper.open).toHaveBeenCalledExactlyOnceWith(scene, expect.objectContaining(parameters))
  expect(NativeInterface.goToLoginPage).not.toHaveBeenCalled()
})

// The second value is the path handed to the host. 126001 turns into action 102008 on the way and
// has no path without a `layoutId`, yet the launch is still called; 113004 replaces the given
// `from` with `app`.
test.each<[ActionInfo, string | undefined]>([
  [{ actionID: 102017, link: 'pages/a?b=1' }, '/pages/a?b=1'],
  [{ actionID: 115001, campaignId: 6 }, '/pages/entryPage/entryPage?actionID=115001&campaignId=6'],
  [{ actionID: 116008 }, '/pages/entryPage/entryPage?actionID=116008&index=0'],
  [{ actionID: 116011 }, '/pages/entryPage/entryPage?actionID=116011&index=2'],
  [{ actionID: 126001, layoutId: 9 }, '/pages/entryPage/entryPage?actionID=102008&layoutId=9'],
  [{ actionID: 126001 }, undefined],
  [
    { actionID: 113004, from: 'x', codeUrl: 'u', name: '小' },
    '/pages/entryPage/entryPage?actionID=113004&from=app&codeUrl=u&name=小'
  ]
])('%o launches the mini-program', async (action, path) => {
  // The rows mix public and login-only ids, so a visitor would be stopped at some of them.
  await signIn(shopper)
  await jump(action)
  expect(NativeInterface.launchMiniProgram).toHaveBeenCalledExactlyOnceWith(path)
})

test('a visitor comes back to a screen for shoppers after signing in, each time anew', async () => {
  // The second round repeats the very same jump, which works only if the first has been struck off
  // the list of those under way.
  for (const visit of [1, 2]) {
    await jump({ actionID: 102006, index: 1 }, { type: 'replace' })
    expect(NativeInterface.goToLoginPage).toHaveBeenCalledTimes(visit)
    // The shop asks for itself meanwhile.
    await signIn({})
    // Still the count of the earlier visits: a visitor's answer while the login page is open must
    // not settle the waiting jump.
    expect(NavigationHelper.open).toHaveBeenCalledTimes(visit - 1)
    await comeBack(shopper)
    expect(NavigationHelper.open).toHaveBeenCalledTimes(visit)
    // Signs out again, or the next round would open the screen without a login.
    await signIn({})
  }
  const source = '{"actionID":102006,"index":1}'
  const parameters = { index: 1, type: 'replace', __routeSource: source, __routeType: 'ACTION' }
  // The match is exact: `actionID` is taken out, and the extra `type` is among the parameters but
  // not in the source text.
  expect(NavigationHelper.open).toHaveBeenLastCalledWith('OrderListPage', parameters)
})

test('whoever comes back without signing in has declined, and only the jumps that waited hear it', async () => {
  // `declined` and `impatient` go with equal jumps. The callback isn't part of what makes jumps
  // equal, so the second is dropped and its callback stays silent.
  const [declined, impatient, other] = [vi.fn(), vi.fn(), vi.fn()]
  await jump({ actionID: 100004, needLogin: true }, undefined, declined)
  await jump({ actionID: 100004, needLogin: true }, undefined, impatient)
  expect(declined).not.toHaveBeenCalled()
  await comeBack({})
  // A public product, which opens although the login was declined.
  await jump({ actionID: 102001 }, undefined, other)
  expect(declined).toHaveBeenCalledExactlyOnceWith('')
  expect(impatient).not.toHaveBeenCalled()
  expect(other).not.toHaveBeenCalled()
  expect(NativeInterface.goToLoginPage).toHaveBeenCalledOnce()
})

// The expected text is the action's JSON where no route exists, and the thrown error's message
// where the route itself fails.
test.each<[string, ActionInfo, string]>([
  ['an unknown id', { actionID: 112000, index: 1 }, '{"actionID":112000,"index":1}'],
  ['a link without an address', { actionID: 100005 }, '没有url信息']
])('%s opens nothing and sends nobody to the login page', async (_name, action, text) => {
  const fail = vi.fn()
  await jump(action, undefined, fail)
  expect(fail).toHaveBeenCalledExactlyOnceWith(text)
  expect(NavigationHelper.open).not.toHaveBeenCalled()
  expect(NativeInterface.goToLoginPage).not.toHaveBeenCalled()
})

// The host's answer is held back in `answer`, so whatever opens before it is called can't have
// waited for it.
test('a product opens while the host still looks for the shopper, after its press has been reported', async () => {
  let answer = () => {}
  NativeModules.DEZoduROR.getUserInfo = (_identifier, callback) => {
    answer = () => callback('{}')
  }
  const steps: string[] = []
  vi.mocked(NavigationHelper.open).mockImplementation(() => void steps.push('open'))
  RouterMapper.jump({ actionID: 102001, spuId: 5 })
  // Runs in the same turn as the press. The order expected below holds because the router puts
  // even a public jump into a microtask.
  steps.push('report')
  await settle()
  expect(steps).toEqual(['report', 'open'])
  // The late answer must not open the product a second time.
  answer()
  await settle()
  expect(steps).toHaveLength(2)
})

test('where each screen is a view of the host, the host opens it, once for an impatient double press', async () => {
  NativeInterface.setPureRN(false)
  const action = { actionID: 102001, spuId: 5 }
  // Two separate copies, to show that equal jumps are recognised by their JSON text and not by
  // identity. The second comes before the first is served.
  RouterMapper.jump({ ...action })
  RouterMapper.jump({ ...action })
  await settle()
  // The host gets the whole action, `actionID` included, because the new view has to route it
  // again.
  expect(NativeInterface.openPureRN).toHaveBeenCalledExactlyOnceWith(action)
  expect(NavigationHelper.open).not.toHaveBeenCalled()
})

test('the first screen of a view that the shopper leaves at once opens nowhere else, but when they are back', async () => {
  await signIn(shopper)
  vi.spyOn(NativeInterface, 'getInitInfo').mockResolvedValue('{"actionID":102006,"index":1}')
  await act(async () => void render(createElement(EntryPage, { identifier: 'view-1' })))
  deviceEvents.emit(EventNames.RN_VIEW_WILL_DISAPPEAR, { identifier: 'view-1' })
  // With this off, a jump that went ahead after the view had gone would show up as a call of
  // `openPureRN`.
  NativeInterface.setPureRN(false)
  await settle()
  expect(NativeInterface.openPureRN).not.toHaveBeenCalled()

  NativeInterface.setPureRN(true)
  await comeBack(shopper)
  // Exactly once over the whole test, so the abandoned attempt has opened nothing here either.
  expect(NavigationHelper.open).toHaveBeenCalledExactlyOnceWith('OrderListPage', expect.objectContaining({ index: 1 }))
})
