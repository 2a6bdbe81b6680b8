/*
 * Drives the notices with a fake navigator, a fake Toast and fake timers, and checks which toasts
 * remain of a burst of reports.
 */
import { expect, onTestFinished, test, vi } from 'vitest'

/**
 * vi.mock is lifted above the other statements, so what its factory uses has to be lifted too.
 */
const show = vi.hoisted(() => vi.fn())
vi.mock('../../shell/overlay/Toast', () => ({ Toast: { show } }))

const connection = Object.assign(new EventTarget(), { type: 'wifi' })
const navigator = { onLine: true, connection }
vi.stubGlobal('navigator', navigator)
/**
 * Imported only now, so that code which reads navigator while loading finds the stub.
 */
const { startNetworkNotices } = await import('./networkNotice')

/** The toasts that follow these reports of the browser, which come 299 ms apart. */
function noticesAfter(...types: string[]) {
  show.mockClear()
  for (const type of types) {
    navigator.onLine = type !== 'none'
    Object.assign(connection, { type }).dispatchEvent(new Event('change'))
    vi.advanceTimersByTime(299)
  }
  // Completes the 300 ms for the last report alone; each earlier one was overtaken at 299.
  vi.advanceTimersByTime(1)
  return show.mock.calls.flat()
}

test('a change of networks gives one notice, for where it ends', () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const stop = startNetworkNotices()
  expect(noticesAfter('none', 'wifi')).toEqual([])
  expect(noticesAfter('none', 'cellular')).toEqual(['当前正在使用非WiFi播放, 注意流量消耗哦'])
  expect(noticesAfter('cellular'), 'only the speed has changed').toEqual([])
  expect(noticesAfter('none')).toEqual(['当前网络环境较差，请稍后再试'])
  stop()
  expect(noticesAfter('cellular')).toEqual([])
})
