/*
 * Records one request with its reply in the shared log, renders the console page over it, and
 * walks through opening, copying and clearing. Timers are fake, so the animation frame and the
 * long press pass only when `wait` moves the clock.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { consoleLogInfos, RequestLog } from '../../foundation/net/RequestLog'
import { keyValueStore } from '../../toolkit/keyValueStore'
import { clipboard } from '../../toolkit/system'
import { Toast } from '../overlay/Toast'
import ConsolePage from './ConsolePage'

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

const wait = (time: number) => act(() => vi.advanceTimersByTimeAsync(time))

test('a developer reads what was asked and answered, copies it, and clears the log', async () => {
  vi.spyOn(keyValueStore, 'get').mockResolvedValue('true')
  await RequestLog.addRequestInfo('1', '/cart', { urlParams: {}, headers: {}, body: '{"skuId": 7}' }, 0)
  await RequestLog.addResponseInfo('1', { headers: {}, data: { mobBaseRes: { code: 100 } } }, 0)
  const write = vi.spyOn(clipboard, 'write').mockResolvedValue()
  const toast = vi.spyOn(Toast, 'show').mockImplementation(() => {})
  render(<ConsolePage />)

  fireEvent.click(screen.getByText(/\/cart$/))
  // The section opens in an animation frame after the press, so a frame's time must pass before
  // its parts are there.
  await wait(20)
  // The body went in as `{"skuId": 7}`; parsing and serialising it again drops the space.
  screen.getByText(/^请求体：\s+{"skuId":7}/)
  screen.getByText(/^错误：\s+null/)
  fireEvent.mouseDown(screen.getByText(/^接口返回：/), { button: 0 })
  await wait(600)
  expect(write).toHaveBeenCalledWith('{"mobBaseRes":{"code":100}}')
  expect(toast).toHaveBeenCalledWith('成功复制【接口返回】到粘贴板')

  fireEvent.click(screen.getByText('清空'))
  expect(screen.queryByText(/\/cart$/)).toBeNull()
  expect(consoleLogInfos).toEqual([])
})
