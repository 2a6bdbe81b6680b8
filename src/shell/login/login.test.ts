import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { LoginCheckOptions, LoginResult, UserInfo } from '../../foundation/types'
import type { HostModule } from '../../toolkit/hostModules'

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

const ana: UserInfo = { userId: '1', userCode: 'A', token: 'a1' }
const ben: UserInfo = { userId: '2', userCode: 'B', token: 'b1' }
const renewed = { ...ana, token: 'a2' }

const events = { viewWillAppear: 'appear', viewWillDisAppear: 'disappear' }

/** Long enough for the host's answer, too short to lose patience with a login page. */
const settle = () => vi.advanceTimersByTimeAsync(100)

/** A freshly started shop, and a host whose user the test sets. What happens is noted in order. */
async function start({ version = '5.19.0', names = events as Partial<HostModule> } = {}) {
  vi.resetModules()
  const { describeDevice } = await import('../../toolkit/device')
  const { NativeModules } = await import('../../toolkit/hostModules')
  describeDevice({ appVersion: version })
  const host = { user: {} as unknown }
  const log: unknown[] = []
  NativeModules.DEZoduROR = {
    ...names,
    getUserInfo(_identifier, callback) {
      log.push('asked')
      setTimeout(() => callback(typeof host.user === 'string' ? host.user : JSON.stringify(host.user)), 5)
    },
    openLoginPage: () => log.push('login page')
  } as Partial<HostModule> as HostModule
  const { loginStateManager } = await import('./loginStateManager')
  const { loginStore } = await import('./loginStore')
  const { LoginInjector } = await import('../../foundation/inject/points')
  const { deviceEvents } = await import('../../toolkit/events')
  const { NativeInterface } = await import('../../foundation/bridge/NativeInterface')
  const { Toast } = await import('../overlay/Toast')
  vi.spyOn(Toast, 'show').mockImplementation((text) => log.push(text))
  LoginInjector.inject(loginStateManager)
  NativeInterface.setIdentifier('view')
  deviceEvents.addListener<LoginResult>('CHECK_LOGIN_STATE_RESULT', ({ result }) => log.push(`announced ${result}`))
  return {
    host,
    log,
    loginStore,
    check: (name: string, options?: LoginCheckOptions) =>
      loginStore.checkLogin({ ...options, callBack: ({ isLogin }) => log.push(`${name}: ${isLogin}`) }),
    async tell(name: string, identifier?: string) {
      deviceEvents.emit(name, { identifier })
      await settle()
    }
  }
}

test.each([
  ['user', ana],
  ['visitor', {}]
])('a check that finds the same %s draws nothing anew', async (_name, user) => {
  const { host, loginStore, check } = await start()
  host.user = user
  check('first')
  await settle()
  const draw = vi.fn(() => [loginStore.isLogin, loginStore.userInfo])
  const { autorun } = await import('mobx')
  const stop = autorun(draw)
  check('second')
  await settle()
  stop()
  expect(draw).toHaveBeenCalledTimes(1)
})

test.each<[string, unknown[], string[]]>([
  ['a signed-in user at the start', [ana, ana], ['CHANGE_TO_LOGIN', 'NO_CHANGE']],
  ['nobody at the start, then a user', [{}, ana], ['NO_CHANGE', 'CHANGE_TO_LOGIN']],
  ['a user who leaves', [ana, {}, {}], ['CHANGE_TO_LOGIN', 'CHANGE_TO_LOGOUT', 'NO_CHANGE']],
  ['another user', [ana, ben], ['CHANGE_TO_LOGIN', 'CHANGE_TO_LOGIN']],
  ['a renewed token', [ana, renewed], ['CHANGE_TO_LOGIN', 'NO_CHANGE']],
  ['an answer that makes no sense', [ana, '{"token"'], ['CHANGE_TO_LOGIN', 'NO_CHANGE']],
  [
    'records without a usable sign-in',
    [
      { ...ana, token: '-1' },
      { ...ana, userCode: '' }
    ],
    ['NO_CHANGE', 'NO_CHANGE']
  ]
])('finds what changed: %s', async (_name, users, results) => {
  const { host, loginStore } = await start()
  const answers: LoginResult[] = []
  for (const user of users) {
    host.user = user
    const answer = loginStore.checkLogin()
    await vi.runAllTimersAsync()
    answers.push((await answer) as LoginResult)
  }
  expect(answers.map(({ result }) => result)).toEqual(results)
  const last = users.findLast((user) => typeof user === 'object') as UserInfo
  const isLogin = answers.at(-1)?.isLogin
  expect(loginStore.userInfo).toEqual(isLogin ? last : {})
  expect(loginStore.isLogin).toBe(isLogin)
})

test('callers of one moment share one question, and a failing one keeps nothing from the others', async () => {
  const { host, log, check, loginStore } = await start()
  const failures: unknown[] = []
  const keep = (reason: unknown) => failures.push(reason)
  process.on('uncaughtException', keep)
  host.user = ana
  check('first')
  loginStore.checkLogin({
    callBack: () => {
      throw new Error('broken caller')
    }
  })
  check('second')
  await vi.runAllTimersAsync()
  process.off('uncaughtException', keep)
  expect(log).toEqual(['asked', 'first: true', 'second: true', 'announced CHANGE_TO_LOGIN'])
  expect(failures).toHaveLength(1)
})

test('a quiet check announces only a change', async () => {
  const { host, log, check } = await start()
  for (const user of [ana, ana, {}]) {
    host.user = user
    check('quiet', { quiet: true })
    await vi.runAllTimersAsync()
  }
  check('open')
  await vi.runAllTimersAsync()
  expect(log.filter((line) => String(line).startsWith('announced'))).toEqual([
    'announced CHANGE_TO_LOGIN',
    'announced CHANGE_TO_LOGOUT',
    'announced NO_CHANGE'
  ])
})

test('whoever needs a user waits while the login page is open', async () => {
  const { host, log, check, tell } = await start()
  host.user = ana
  check('start')
  await vi.runAllTimersAsync()
  host.user = {}
  log.length = 0
  check('buyer', { autoPull: true })
  await settle()
  await tell('disappear', 'view')
  check('meanwhile')
  await vi.runAllTimersAsync()
  expect(log).toEqual(['asked', 'login page'])

  await tell('appear', 'view')
  expect(log.slice(2)).toEqual(['asked', 'buyer: false', 'meanwhile: false', 'announced CHANGE_TO_LOGOUT'])

  // The wish for a login page has gone with its answer.
  check('later')
  await vi.runAllTimersAsync()
  expect(log.slice(-2)).toEqual(['later: false', 'announced NO_CHANGE'])
})

test.each<[string, unknown, unknown, UserInfo | undefined]>([
  ['a visitor who signs in', {}, ben, ben],
  ['a visitor who declines', {}, {}, undefined],
  ['the last user', ana, renewed, renewed],
  ['not the next one', ana, ben, undefined]
])('a press goes on for whoever made it: %s', async (_name, before, after, expected) => {
  const { host, loginStore, check, tell } = await start()
  host.user = before
  check('start')
  await vi.runAllTimersAsync()
  host.user = {}
  const answer = loginStore.signIn()
  await settle()
  host.user = after
  await tell('disappear', 'view')
  await tell('appear', 'view')
  await settle()
  expect(await answer).toEqual(expected)
})

test.each([
  ['over a view that slides in', 'tab-, login, view+, view-, view+'],
  ['over a view whose tab goes late', 'login, tab-, view+, view-, view+'],
  ['over another page of the host', 'view-, login, view+'],
  ['where the host doesn’t say which view it means', '-, +, login, -, +']
])('a login page %s is left with the last appearance', async (_place, events) => {
  const { log, check, tell } = await start()
  const steps = events.split(', ')
  for (const step of steps) {
    expect(log).not.toContain('buyer: false')
    if (step === 'login') check('buyer', { autoPull: true })
    else await tell(step.endsWith('+') ? 'appear' : 'disappear', step.slice(0, -1) || undefined)
    await settle()
  }
  expect(log).toContain('buyer: false')
})

test('a login page that is slow to come keeps the press waiting, where the host tells of its views', async () => {
  const { log, check, tell } = await start()
  await tell('appear', 'view')
  check('buyer', { autoPull: true })
  await vi.advanceTimersByTimeAsync(9000)
  await tell('disappear', 'view')
  await vi.runAllTimersAsync()
  expect(log).toEqual(['asked', 'login page'])
  await tell('appear', 'view')
  expect(log).toContain('buyer: false')

  check('next', { autoPull: true })
  await vi.runAllTimersAsync()
  expect(log, 'a login page that never comes').toContain('next: false')
})

test.each([
  ['without a login page', { version: '3.2.0' }, '请使用手机app登录'],
  ['that names no events of its views', { names: {} }, 'login page'],
  ['that never tells of its views', {}, 'login page']
])('a host %s keeps nobody waiting', async (_name, host, sight) => {
  const { log, check } = await start(host)
  check('buyer', { autoPull: true })
  await vi.runAllTimersAsync()
  expect(log).toContain(sight)
  expect(log.slice(-2)).toEqual(['buyer: false', 'announced NO_CHANGE'])
})
