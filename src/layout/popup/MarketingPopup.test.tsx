/*
 * Tests the popup through its reference, as a page would use it, with the store's request and its
 * counting replaced. The shared log collects callbacks, statistics, counts and jumps in the order
 * they happen, and that order is part of what is checked. A request stays open until the test
 * calls answer, which leaves room to hide or unmount the page in between.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { appConf } from '../../foundation/bridge/appConf'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { PageLifeEnums, PageTimeStampContext } from '../../shell/page/PageLifeComponent'
import { statisticsReporter } from '../../shell/statistics/statisticsReporter'
import { deviceEvents } from '../../toolkit/events'
import { MarketingPopup, type MarketingPopupProps } from './MarketingPopup'
import { type PopupShowResult, PopupStore } from './PopupStore'

const PAGE = 77
const jumpPage = '{"actionID":102008,"layoutId":5}'
const log: unknown[] = []
/**
 * Set by each call of fetchPopupData, so it settles the latest request only and must not be called
 * before activatePopup.
 */
let answer: (result?: PopupShowResult) => Promise<void>

beforeEach(() => {
  log.length = 0
  // The list belongs to appConf and outlives a component; an id left by one test would keep the
  // same campaign from showing in the next.
  appConf.popupList.length = 0
  vi.spyOn(statisticsReporter, 'report').mockImplementation(({ category, action, value }) =>
    log.push([category, action, value])
  )
  vi.spyOn(RouterMapper, 'jump').mockImplementation((action) => void log.push(action))
  vi.spyOn(PopupStore.prototype, 'setPopupCachedData').mockImplementation(async () => void log.push('counted'))
  vi.spyOn(PopupStore.prototype, 'fetchPopupData').mockImplementation(
    () =>
      new Promise((resolve) => {
        // Resolving inside act lets the state change and its callback finish before the test reads
        // the log.
        answer = (result) => act(async () => resolve(result))
      })
  )
})

function place(props: MarketingPopupProps & { canBackgroundDismiss?: boolean } = {}) {
  const popup = createRef<MarketingPopup>()
  // Logs the bare name when the callback gets no argument, and a pair of name and argument
  // otherwise.
  const note = (name: string) => (told?: unknown) => void log.push(told === undefined ? name : [name, told])
  const { unmount } = render(
    <PageTimeStampContext value={PAGE}>
      <MarketingPopup
        ref={popup}
        layoutId={9}
        successCallback={() => log.push('shown')}
        failCallback={() => log.push('not shown')}
        closePopupCallback={note('closed')}
        clickPopupCallback={note('pressed')}
        {...props}
      />
    </PageTimeStampContext>
  )
  return { popup: popup.current as MarketingPopup, unmount }
}

const campaign = (more = {}): PopupShowResult => ({
  show: true,
  campaignId: 4,
  popupImageUrl: 'a.png',
  jumpPage,
  ...more
})
/**
 * What a statistic about the campaign has to carry: the campaign's id and the layout's.
 */
const told = { dialog_id: 4, featurepage_id: 9 }
const press = (label: string) => fireEvent.click(screen.getByLabelText(label))

test('a campaign shows once in a run, and a press on it closes it and opens its page', async () => {
  const { popup } = place()
  popup.activatePopup(12)
  await answer(campaign())
  // The count and the callback come before the statistic, and they run only after the picture is
  // in the state.
  expect(log).toEqual(['counted', 'shown', ['show_rodizedez_page_dialog', 'show', told]])

  log.length = 0
  press('查看活动')
  // A press on the picture is also a closing, so the close statistic and callback come first, and
  // the jump follows.
  expect(log).toEqual([
    ['click_rodizedez_page_dialog_close', 'click', told],
    ['closed', { closeType: 1 }],
    ['click_rodizedez_page_dialog_jump', 'click', told],
    { actionID: 102008, layoutId: 5 },
    'pressed'
  ])
  expect(screen.queryByLabelText('查看活动')).toBeNull()

  log.length = 0
  popup.activatePopup(12)
  await answer(campaign())
  // The second answer is refused because id 4 is already in the list, and it is not added twice.
  expect([log, appConf.popupList]).toEqual([['not shown'], [4]])

  // Follows a campaign on the same instance on purpose: the id 4 must not cling to the page's own
  // picture. toEqual ignores the undefined dialog_id.
  act(() => popup.activatePopup({ businessType: 'common', extraParam: { popupImageUrl: 'own.png' } }))
  log.length = 0
  press('关闭')
  expect(log[0], "a page's own picture is no campaign").toEqual([
    'click_rodizedez_page_dialog_close',
    'click',
    { featurepage_id: 9 }
  ])
})

test('only a number names a popup; a text asks for the campaign that currently applies', () => {
  const { popup } = place()
  // The text '12' is not turned into the number 12, neither directly nor as extraParam, and the
  // store gets undefined.
  for (const request of [12, '12', { businessType: 'special', extraParam: '12' }] as const) popup.activatePopup(request)
  expect(vi.mocked(PopupStore.prototype.fetchPopupData).mock.calls).toEqual([[12], [undefined], [undefined]])
})

// The page leaves between the request and its answer. The list has to stay empty, so that the
// campaign can still show later in the run.
test.each<[string, (page: ReturnType<typeof place>) => void]>([
  ['has been covered', () => deviceEvents.emit('PAGE_LIFE', { time: PAGE, type: PageLifeEnums.ON_HIDE })],
  ['has gone', ({ unmount }) => unmount()]
])('an answer that comes when the page %s shows and counts nothing', async (_name, leave) => {
  const page = place()
  page.popup.activatePopup(12)
  leave(page)
  await answer(campaign())
  expect([log, appConf.popupList]).toEqual([['not shown'], []])
})

// needReport is off in each case, so the log holds callbacks only. The unreadable jumpPage opens
// nothing, yet the press is still told.
test.each<[string, object, string | undefined, unknown[]]>([
  ['its button', {}, '关闭', [['closed', { closeType: 2 }]]],
  ['a press beside it', {}, undefined, [['closed', { closeType: 3 }]]],
  ['a press beside it, unless that is off', { canBackgroundDismiss: false }, undefined, []],
  ['a press on it, also when its link cannot be read', {}, '查看活动', [['closed', { closeType: 1 }], 'pressed']]
])("a page's own picture counts nothing and closes by %s", async (_name, props, label, expected) => {
  const { popup } = place({ needReport: false, ...props })
  const extraParam = { popupImageUrl: 'own.png', jumpPage: 'nonsense' }
  act(() => popup.activatePopup({ businessType: 'common', extraParam }))
  // splice returns the entries and empties the log at once, so the next comparison sees only what
  // the press caused.
  expect(log.splice(0)).toEqual(['shown'])
  // Without a label the press goes to the surroundings, two elements above the close button: first
  // the box, then the area around it.
  if (label) press(label)
  else fireEvent.click(screen.getByLabelText('关闭').parentElement?.parentElement as Element)
  expect(log).toEqual(expected)
})
