/*
 * Starts the entry page with different messages from the host and checks where each leads: to the
 * routing, to the mini-program, to a hint or to a closed view. The bridge, the routing and the
 * toast are replaced by spies, so the calls themselves are the result. The last table tests
 * `agreementUrl` alone, with a fixed time.
 */
import { act, render, screen } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { agreementAddress } from '../../settings'
import { RouterMapper } from '../action/RouterMapper'
import { Toast } from '../overlay/Toast'
import { AdMarkUtil } from '../statistics/AdMarkUtil'
import { CrmIdUtil } from '../statistics/CrmIdUtil'
import { agreementUrl } from './AgreementDetailPage'
import EntryPage from './EntryPage'

beforeEach(() => {
  vi.spyOn(NativeInterface, 'closeRN').mockReturnValue(undefined)
  vi.spyOn(NativeInterface, 'launchMiniProgram').mockReturnValue(undefined)
  vi.spyOn(RouterMapper, 'jump').mockReturnValue(undefined)
  vi.spyOn(AdMarkUtil, 'initAdRandom').mockResolvedValue(undefined)
  vi.spyOn(Toast, 'show').mockReturnValue(undefined)
})

/**
 * The answer has to be set before the page is rendered, as `onLoad` asks for it. The async `act`
 * lets the promises run on before a test looks at the spies.
 */
const startWith = (info: string | null) => {
  vi.spyOn(NativeInterface, 'getInitInfo').mockResolvedValue(info)
  return act(async () => void render(<EntryPage />))
}

test('the entry hands the action to the routing and remembers what brought the shopper', async () => {
  await startWith('{"actionID":102001,"spuId":5,"randomObj":"ad","random":"older","__CRMId":"c1"}')
  const [info, extra, fail] = vi.mocked(RouterMapper.jump).mock.calls[0] ?? []
  // `toEqual` passes over undefined values: rendered without a `routeKey`, the page hands on
  // `replaces: undefined` too.
  expect([info?.spuId, extra]).toEqual([5, { type: 'replace' }])
  expect(AdMarkUtil.initAdRandom).toHaveBeenCalledWith('ad')
  expect(CrmIdUtil.getCrmId()).toBe('c1')
  expect(NativeInterface.closeRN).not.toHaveBeenCalled()
  // The third argument is the page's own `close`, so a jump that fails ends the view.
  fail?.('')
  expect(NativeInterface.closeRN).toHaveBeenCalledExactlyOnceWith(false)
})

test.each([
  ['leads on to further ones', undefined, 1],
  ['stays alone where the host says so', 0, undefined]
])('an article from the host %s', async (_name, needGoMore, expected) => {
  // `JSON.stringify` drops an undefined `needGoMore`, so the first row sends none and gets the
  // override of 1. The second sends 0, and no overrides are passed.
  await startWith(JSON.stringify({ actionID: 120001, needGoMore }))
  expect(vi.mocked(RouterMapper.jump).mock.calls[0]?.[3]?.[120001]).toEqual(expected && { needGoMore: expected })
})

// The index 3 of the first row is not handed on, whereas 116008 gets index 0 though it names none.
// The last row has no path, but still launches.
test.each([
  ['{"actionID":116007,"index":3}', '/pages/entryPage/entryPage?actionID=116007'],
  ['{"actionID":116008}', '/pages/entryPage/entryPage?actionID=116008&index=0'],
  ['{"actionID":126001}', undefined]
])('%s launches the mini-program and closes the view', async (info, path) => {
  await startWith(info)
  expect(NativeInterface.launchMiniProgram).toHaveBeenCalledExactlyOnceWith(path)
  expect(NativeInterface.closeRN).toHaveBeenCalledExactlyOnceWith(false)
  expect(RouterMapper.jump).not.toHaveBeenCalled()
})

test.each([
  ['that waits long for the next screen says that it loads', '{"actionID":102001}', 1],
  ['that leads nowhere says no such thing', null, 0]
])('an entry %s', async (_name, info, marks) => {
  // Set before the render, so that the delay of the loading mark runs on the fake clock.
  vi.useFakeTimers()
  await startWith(info)
  await act(() => vi.advanceTimersByTimeAsync(1000))
  expect(screen.queryAllByRole('status')).toHaveLength(marks)
  vi.useRealTimers()
})

// Without a message the page shows its hint and stays open. Broken JSON makes `enter` reject,
// which closes the view without a toast.
test.each([
  ['nothing to start with', null, '没有找到页面配置', 0],
  ['what nobody can read', '{"actionID":', undefined, 1]
])('the entry with %s', async (_name, info, text, closed) => {
  await startWith(info)
  expect(vi.mocked(Toast.show).mock.calls[0]?.[0]).toBe(text)
  expect(NativeInterface.closeRN).toHaveBeenCalledTimes(closed)
})

// 1700000001999 is cut to the full second, 1700000001000. The text 'null' counts as no version,
// `&` is encoded as %26, and without a `protocolId` there is no stamp.
test.each([
  [false, { protocolId: 7, versionId: 'null' }, `${agreementAddress.production}?protocolId=7&itemStamp=1700000001000`],
  [
    true,
    { protocolId: '7&x', versionId: 2 },
    `${agreementAddress.test}?protocolId=7%26x&itemStamp=1700000001000&versionId=2`
  ],
  [false, { versionId: 2 }, `${agreementAddress.production}?versionId=2`]
])('the address of an agreement, test environment %s, %o', (isTest, props, expected) => {
  vi.spyOn(NativeInterface, 'isTestEnv').mockReturnValue(isTest)
  expect(agreementUrl(props, 1700000001999)).toBe(expected)
})
