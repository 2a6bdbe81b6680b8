/*
 * Checks what the shop asks of hosts of different kinds and versions. Each case starts the shop
 * afresh on a made-up host, runs one operation and compares a single log of host calls, toasts,
 * navigation, exits and answers to the caller. A fresh start is needed because the shop reads the
 * host's kind, version and constants while its modules load. The last test loads the bridge from
 * different starting files.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { HostConstants, HostMethods, HostModule } from '../../toolkit/hostModules'

/**
 * Only a type, so nothing is loaded here; a static import would fix the host before a case could
 * describe it.
 */
type Native = typeof import('./NativeInterface')['NativeInterface']
/**
 * Stands for the caller's callback; what it is given is logged as "answer".
 */
type Tell = (...answer: unknown[]) => void

interface Situation {
  /** Kind and version of the host; the shop reads both once, while it loads. */
  on: ['fridge' | 'android' | 'ios', string]
  /**
   * Constants of the host, laid over the source channel.
   */
  host?: HostConstants
  /**
   * A method that the host doesn't have, although its version would suggest it.
   */
  lacks?: keyof HostMethods
  isLogin?: boolean
  /**
   * The shop runs inside the host's tabs; otherwise it stands alone.
   */
  inTabs?: boolean
  refusesLogin?: boolean
}

/**
 * Has to agree with SourceChannel, as loading stops on a channel that isn't known.
 */
const channels = { fridge: 9, android: 3, ios: 2 }

// Lets the test run through the shop's delays at once instead of waiting for them.
beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

/** Runs one operation on a freshly started shop and answers what the host, the user and the caller got of it. */
async function observe(situation: Situation, operate: (native: Native, tell: Tell) => unknown) {
  // Unless a case says otherwise, the user is signed in, the shop stands alone and no login is
  // refused.
  const { on, host = {}, lacks, isLogin = true, inTabs = false, refusesLogin = false } = situation
  const [kind, version] = on
  // Forgets the modules of the case before; each import below then runs its module again and reads
  // the new host.
  vi.resetModules()
  const { describeDevice } = await import('../../toolkit/device')
  const { NativeModules } = await import('../../toolkit/hostModules')
  // Device and host must be described before NativeInterface is imported, because that import
  // fixes the ability table and the event names.
  describeDevice({ os: kind === 'ios' ? 'ios' : 'android', appVersion: version })
  const constants = { sourceChannel: channels[kind], ...host } as HostModule
  NativeModules.DEZoduROR = constants
  const { NativeInterface } = await import('./NativeInterface')

  const log: unknown[][] = []
  const note =
    (name: string) =>
    (...values: unknown[]) => {
      // Functions are left out, since a callback made inside the shop couldn't be compared with an
      // expected value.
      log.push([name, ...values.filter((value) => typeof value !== 'function')])
    }
  // Put in place only after loading. Known constants still come through, the lacking method is
  // undefined, and each other name becomes a method that logs its call. During loading this would
  // turn missing constants into functions, where the shop expects undefined and uses its fallback.
  NativeModules.DEZoduROR = new Proxy(constants, {
    get: (known, name: string) => (name === lacks ? undefined : (Reflect.get(known, name) ?? note(name)))
  })
  // Imported after the reset as well, so that these are the same instances that the shop under
  // test uses.
  const { Toast } = await import('../../shell/overlay/Toast')
  const { loginStore } = await import('../../shell/login/loginStore')
  const { statisticsReporter } = await import('../../shell/statistics/statisticsReporter')
  const { navigation } = await import('./navigation')
  const { onExitApp } = await import('../../toolkit/appState')
  vi.spyOn(Toast, 'show').mockImplementation(note('toast'))
  // Answers at once through the callback, without a login page or a request.
  vi.spyOn(loginStore, 'checkLogin').mockImplementation((options) => {
    options?.callBack?.({ isLogin, userInfo: {}, result: 'NO_CHANGE' })
    return undefined
  })
  // The page that is reported as left, hence "me" in the expected logs.
  statisticsReporter.setCurrentPage('me')
  vi.spyOn(statisticsReporter, 'simpleHideReport').mockImplementation(note('left'))
  navigation.current = {
    // True stands for a login that was asked for and refused.
    checkPushIntercept: async () => refusesLogin,
    jump: note('jump'),
    // Acts as if the screen were never in the stack, so the fallback is run and logged too. Going
    // home on the refrigerator therefore shows popTo and then open.
    popTo: (sceneKey, refresh, notInStack) => {
      note('popTo')(sceneKey, refresh)
      notInStack?.()
    },
    open: note('open')
  }
  onExitApp(note('exit'))
  // Appears as the first argument of the host calls that belong to a view.
  NativeInterface.setIdentifier('view-1')
  NativeInterface.setPureRN(!inTabs)
  operate(NativeInterface, note('answer'))
  // Lets pending promises and timers of up to three seconds finish, so the log is complete when it
  // is returned. The operation itself isn't awaited.
  await vi.advanceTimersByTimeAsync(3000)
  return log
}

const update = ['toast', '需要更新app版本才能使用哦～']
const usePhone = ['toast', '请使用手机app打开']
const path = '/pages/entryPage/entryPage?actionID=102008'
/**
 * The expected host call carries it ahead of the path.
 */
const account = 'gh_0123456789ab'
const hasWechat = { isWXAppInstalled: true }

// Each row has a name, a host, an operation and the full log in order. As the whole log is
// compared, an extra call fails the case, and an empty list means that nothing at all may happen.
// The versions sit at the edges of the ability table: mini-programs begin at 3.7.0, so 3.6.0 asks
// for an update and 3.7.0 makes the call. At 4.6.0 a host has a page of families but no list,
// which begins at 5.2.0, so the page is opened instead.
test.each<[string, Situation, (native: Native, tell: Tell) => unknown, unknown[][]]>([
  ['a refrigerator has no mini-program', { on: ['fridge', '2.1.2'] }, (n) => n.launchMiniProgram(path), [usePhone]],
  ['nor has an old phone', { on: ['android', '3.6.0'], host: hasWechat }, (n) => n.launchMiniProgram(path), [update]],
  [
    'nor one without WeChat',
    { on: ['android', '3.7.0'], host: { isWXAppInstalled: false } },
    (n) => n.launchMiniProgram(path),
    [['toast', '请先安装微信']]
  ],
  [
    'the account goes before the path',
    { on: ['android', '3.7.0'], host: hasWechat },
    (n) => n.launchMiniProgram(path),
    [['launchMiniProgram', 'view-1', account, path, 0]]
  ],
  [
    'a host without families has the name of the brand',
    { on: ['android', '4.5.0'] },
    (n, tell) => n.getFamilyName(tell),
    [['answer', false, '澜朵']]
  ],
  [
    'a host without a family list shows its page of families',
    { on: ['android', '4.6.0'] },
    (n, tell) => n.getFamilyList(tell),
    [
      ['answer', true],
      ['openFamilyHomePage', 'view-1']
    ]
  ],
  [
    'as does one that lacks the method',
    { on: ['android', '5.19.0'], lacks: 'getFamilyList' },
    (n, tell) => n.getFamilyList(tell),
    [
      ['answer', true],
      ['openFamilyHomePage', 'view-1']
    ]
  ],
  ['the refrigerator names an update for a family', { on: ['fridge', '2.1.2'] }, (n) => n.setFamily(1), [update]],
  [
    'a host without message settings answers nothing',
    { on: ['ios', '5.1.0'] },
    (n, tell) => n.getMessageCenterSettingParam(tell),
    [['answer']]
  ],

  [
    'the first customer service is for products',
    { on: ['android', '3.3.0'] },
    (n) => n.openQYShopDetails({ skuId: '7' }),
    [['openQYShopDetails', 'view-1', '{"skuId":"7"}']]
  ],
  [
    'the later one is for everything, also with an empty record',
    { on: ['android', '3.4.0'] },
    (n) => n.openQYShopDetails({}),
    [['openQYAfterSales', 'view-1', '{}']]
  ],
  ['it wants a record', { on: ['android', '3.4.0'] }, (n) => n.openQYPage(), []],
  [
    'an older host wants an update for it',
    { on: ['android', '3.2.9'] },
    (n) => n.openQYShopDetails({}),
    [['toast', '需要更新APP版本才能体验哦～']]
  ],

  [
    'the birthday has no page of its own before 5.10.0',
    { on: ['ios', '5.6.0'] },
    (n) => n.goToUserProfilePage(0),
    [['openUserProfilePage', 'view-1']]
  ],
  [
    'and has one then',
    { on: ['ios', '5.10.0'] },
    (n) => n.goToUserProfilePage(0),
    [['openUserProfilePageForModify', 'view-1', 0]]
  ],
  [
    'a signed-out user has left the page before the login page comes',
    { on: ['android', '5.19.0'], isLogin: false },
    (n) => n.goToMessageCenter(),
    [
      ['left', 'me'],
      ['openLoginPage', 'view-1']
    ]
  ],

  [
    'a screen of the tabs opens in a view of the host',
    { on: ['android', '5.19.0'], inTabs: true },
    (n) => n.openPureRN({ actionID: 102001, spuId: 3 }),
    [
      ['left', 'me'],
      ['openPureRN', 'view-1', '{"actionID":102001,"spuId":3}']
    ]
  ],
  [
    'unless a login was asked for and refused',
    { on: ['android', '5.19.0'], refusesLogin: true },
    (n) => n.openPureRN({ actionID: 102001 }),
    []
  ],
  [
    'a stand-alone shop opens it inside',
    { on: ['fridge', '2.1.2'] },
    (n) => n.openPureRN({ actionID: 102001 }),
    [['jump', { actionID: 102001 }]]
  ],
  [
    'a host with tabs but without views says so instead of going round in circles',
    { on: ['android', '3.2.7'], inTabs: true },
    (n) => n.openPureRN({ actionID: 102001 }),
    [update]
  ],
  [
    'a host without the service tab opens its page in a view',
    { on: ['android', '3.8.0'], inTabs: true },
    (n) => n.backToShopService(),
    [
      ['left', 'me'],
      ['openPureRN', 'view-1', '{"actionID":116002}']
    ]
  ],
  [
    'or, stand-alone, in place of all screens',
    { on: ['android', '3.8.0'] },
    (n) => n.backToShopService(),
    [['open', 'ServicePage', { type: 'reset' }]]
  ],
  [
    'the refrigerator goes home inside the shop',
    { on: ['fridge', '2.1.2'] },
    (n) => n.backToShopHome(),
    [
      ['popTo', 'FridgePage', { index: 0 }],
      ['open', 'FridgePage', { type: 'reset', index: 0 }]
    ]
  ],
  ['closing the shop there ends the app', { on: ['fridge', '2.1.2'] }, (n) => n.closeRN(), [['exit', undefined]]],
  [
    'a web page gets its parameters as encoded JSON text',
    { on: ['android', '5.19.0'] },
    (n) => n.goToH5Page('T', 'https://a.example/b', true, { a: 1, b: '澜 朵' }),
    [
      [
        'openNewHtmlPage',
        'view-1',
        'T',
        'https://a.example/b?JParams=%7B%22a%22:1,%22b%22:%22%E6%BE%9C%20%E6%9C%B5%22%7D',
        true
      ]
    ]
  ],
  [
    'a host without web pages says so',
    { on: ['android', '5.19.0'], lacks: 'openNewHtmlPage' },
    (n) => n.goToH5Page('T', 'https://a.example/b'),
    [update]
  ],
  ['the refrigerator collects memory', { on: ['fridge', '2.0.0'] }, (n) => n.requestGC(), [['requestGC']]],
  ['a phone never does', { on: ['android', '5.19.0'] }, (n) => n.requestGC(), []]
])('%s', async (_name, situation, operate, expected) => expect(await observe(situation, operate)).toEqual(expected))

// The expected values are the environment, whether it is a test one, and the key. At 5.10.0 the
// key is null although the host has one, since it is offered from 5.11.0. At 3.2.7 the mode isn't
// read either, as that begins at 3.2.8, and the answer falls back to "1".
test.each<[string, Situation, string, boolean, string | null]>([
  ['a number', { on: ['android', '5.10.0'], host: { projectMode: 2, privateKey: 'key' } }, '2', true, null],
  ['production', { on: ['android', '5.11.0'], host: { projectMode: 1, privateKey: 'key' } }, '1', false, 'key'],
  ['too old to tell', { on: ['android', '3.2.7'], host: { projectMode: 2 } }, '1', false, null]
])('the environment of a host: %s', async (_name, situation, environment, isTest, key) => {
  // Told in a single answer, so the log has just one entry to compare.
  const read = (native: Native, tell: Tell) => tell(native.getRuntimeEnv(), native.isTestEnv(), native.getEncryptKey())
  expect(await observe(situation, read)).toEqual([['answer', environment, isTest, key]])
})

test('a share carries the shop’s own facts, and the caller’s over them', async () => {
  // The mode is given as text here and as a number above; the shop has to take both.
  const situation: Situation = { on: ['android', '5.19.0'], host: { projectMode: '2' } }
  const log = await observe(situation, (native) => native.requireShare('image', 'wechat-friend', { userName: 'mine' }))
  // Leaves out the view's identifier and parses the record, so the order of its keys doesn't
  // matter.
  expect(log.map(([name, , type, target, record]) => [name, type, target, JSON.parse(String(record))])).toEqual([
    [
      'requestShare',
      'image',
      'wechat-friend',
      { webPageUrl: 'https://shop.example/', userName: 'mine', withShareTicket: true, miniProgramType: 1 }
    ]
  ])
})

// The files import one another, so the one that is loaded first decides the order in which the
// others run.
test.each(['./callHost', './leaveShop', './NativeInterface', '../../shell/statistics/statisticsReporter'])(
  'the bridge is complete whichever file asks for it first: %s',
  async (file) => {
    // Without the reset the modules would already be loaded, and the starting file would make no
    // difference.
    vi.resetModules()
    await import(file)
    const { NativeInterface } = await import('./NativeInterface')
    // A member taken from a module that hadn't finished running would be undefined here.
    expect(Object.values(NativeInterface)).not.toContain(undefined)
  }
)
