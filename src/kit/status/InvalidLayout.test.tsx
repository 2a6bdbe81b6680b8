/*
 * Checks what InvalidLayout says and does, first through statusContent alone and then through the
 * drawn view. The view is driven from outside: network reports through a captured subscriber, page
 * steps through deviceEvents. The handlers `retry` and `own` are shared by all the tests, so their
 * calls are cleared before they are counted.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { EventNames } from '../../foundation/bridge/EventNames'
import { PageLifeEnums, PageTimeStampContext } from '../../shell/page/PageLifeComponent'
import { deviceEvents } from '../../toolkit/events'
import { type NetworkState, network } from '../../toolkit/network'
import { InvalidLayout } from './InvalidLayout'
import { type StatusContentConf, statusContent, statusType } from './statusContent'

const retry = vi.fn()
const own = vi.fn()
/**
 * There is no noNetwork entry here, so the offline cases show that the handler of httpError is
 * borrowed. The empty `desc` shows that an empty text does not replace the default one.
 */
const conf: StatusContentConf = {
  httpError: () => ({ onBtnPress: retry }),
  empty: () => ({ desc: '', btnDesc: '逛逛' })
}

// Each row ends with the expected description, button text and handler, or with undefined where no
// content may come back at all.
test.each<[string, string | undefined, boolean, StatusContentConf, [string, string | undefined, unknown] | undefined]>([
  ['online without a status', undefined, false, conf, undefined],
  ['online with a status that is none', 'toString', false, conf, undefined],
  ['offline without a status', undefined, true, {}, ['网络不稳定，请检查网络后再试', '重新加载', undefined]],
  ['offline, retries like a server error', 'empty', true, conf, ['网络不稳定，请检查网络后再试', '重新加载', retry]],
  [
    'offline with a retry of its own',
    'empty',
    true,
    { ...conf, noNetwork: () => ({ onBtnPress: own }) },
    ['网络不稳定，请检查网络后再试', '重新加载', own]
  ],
  ['empty keeps the text that is not replaced', 'empty', false, conf, ['什么都没有', '逛逛', undefined]],
  [
    'nothing found has no button',
    'searchNoData',
    false,
    {},
    ['没有找到相关商品，换个关键词试试吧~', undefined, undefined]
  ]
])('%s', (_name, status, isOffline, given, expected) => {
  const content = statusContent(status, isOffline, given)
  expect(content && [content.desc, content.btnDesc]).toEqual(expected?.slice(0, 2))
  const handler = expected?.[2] as typeof retry | undefined
  handler?.mockClear()
  // Pressed without an argument, yet the handler must receive "noNetwork": statusContent adds the
  // status itself.
  content?.onPress?.()
  expect(Boolean(content?.onPress)).toBe(Boolean(handler))
  if (handler) expect(handler.mock.calls).toEqual([['noNetwork']])
})

test('the view follows the network for as long as it is drawn', () => {
  const remove = vi.fn()
  const subscribe = vi.spyOn(network, 'subscribe').mockReturnValue({ remove })
  const { unmount } = render(<InvalidLayout contentConf={conf} />)
  const report = (type: NetworkState['type']) =>
    act(() => subscribe.mock.calls[0]?.[0]({ type, effectiveType: 'unknown' }))
  const button = () => screen.queryByText('重新加载')
  expect(button()).toBeNull()
  report('none')
  retry.mockClear()
  fireEvent.click(button() as HTMLElement)
  expect(retry.mock.calls).toEqual([['noNetwork']])
  report('wifi')
  expect(button()).toBeNull()
  unmount()
  expect(remove).toHaveBeenCalledTimes(1)
})

// Only the first row loads: it has a server error and a button that still says reload. A renamed
// button may lead elsewhere, and an empty page has not failed.
test.each<[string, StatusContentConf, number]>([
  [statusType.HTTP_ERROR, conf, 1],
  [statusType.HTTP_ERROR, { httpError: () => ({ btnDesc: '回到首页', onBtnPress: retry }) }, 0],
  [statusType.EMPTY, { empty: () => ({ onBtnPress: retry }) }, 0]
])('a page that shows again with the status %s and the button of %j loads %i times', (status, contentConf, loads) => {
  retry.mockClear()
  render(
    <PageTimeStampContext value={7}>
      <InvalidLayout {...{ status: status as 'empty', contentConf }} />
    </PageTimeStampContext>
  )
  // The view sits in the page with time stamp 7. The step for 6 belongs to another page and must
  // be ignored, so the first row expects one load, not two.
  for (const time of [6, 7]) deviceEvents.emit(EventNames.PAGE_LIFE, { time, type: PageLifeEnums.ON_LATER_SHOW })
  expect(retry).toHaveBeenCalledTimes(loads)
})
