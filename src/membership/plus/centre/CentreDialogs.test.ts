/*
 * Checks which of the member centre's dialogs opens when several are due at once. Each case sets
 * the store's flag, makes the calls in page order, moves a fake clock and compares the names
 * noted, in the order of opening.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { PageSchedule } from '../../../shell/page/PageSchedule'
import { statisticsReporter } from '../../../shell/statistics/statisticsReporter'
import { CentreDialogs } from './CentreDialogs'
import { NewPlusMemberCenterStore } from './NewPlusMemberCenterStore'

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(statisticsReporter, 'report').mockReturnValue()
})
afterEach(() => vi.useRealTimers())

/** A centre whose dialogs only note that they have opened. */
function openCentre({ isServiceDue = false }) {
  const opened: string[] = []
  const store = Object.assign(new NewPlusMemberCenterStore(), { showPlusKefuModal: isServiceDue })
  const dialogs = new CentreDialogs(store, new PageSchedule(() => true))
  for (const name of ['success', 'service', 'popup'] as const) {
    const note = () => opened.push(name)
    // One object answers for all three dialogs: show notes success and service, activatePopup
    // notes the popup. The empty hide and setGiftList are there because closing and celebrating
    // call them.
    Object.assign(dialogs[name], { current: { show: note, activatePopup: note, hide() {}, setGiftList() {} } })
  }
  return { dialogs, opened }
}

test.each([
  ['nothing else is due', false, false, ['popup']],
  ['customer service is due', true, false, ['service']],
  ['a card has been opened', false, true, ['success']],
  ['a card has been opened and customer service is due', true, true, ['success']]
])('one dialog opens when the layout has a popup and %s', async (_name, isServiceDue, hasOpenedCard, expected) => {
  const { dialogs, opened } = openCentre({ isServiceDue })
  dialogs.openPlusKefuModal(Promise.resolve())
  dialogs.activatePopup(4101)
  if (hasOpenedCard) dialogs.celebrate([], '')
  // One second is past the longest delay, 650 ms. The async form also lets promises settle, which
  // must happen before the customer-service timer is even set.
  await vi.advanceTimersByTimeAsync(1000)
  expect(opened).toEqual(expected)
})

test('the popup has its turn once customer service is closed', async () => {
  const { dialogs, opened } = openCentre({ isServiceDue: true })
  dialogs.openPlusKefuModal(Promise.resolve())
  await vi.advanceTimersByTimeAsync(1000)
  dialogs.closePlusKefuModal()
  dialogs.activatePopup(4101)
  await vi.advanceTimersByTimeAsync(1000)
  expect(opened).toEqual(['service', 'popup'])
})

test('customer service that was closed stays closed, though a second load had found it due', async () => {
  const { dialogs, opened } = openCentre({ isServiceDue: true })
  dialogs.openPlusKefuModal(Promise.resolve())
  await vi.advanceTimersByTimeAsync(300)
  dialogs.openPlusKefuModal(Promise.resolve())
  await vi.advanceTimersByTimeAsync(300)
  // The first timer opened the dialog at 600 ms; the second falls due at 900 ms. Closing clears
  // showPlusKefuModal, so the second finds nothing due.
  dialogs.closePlusKefuModal()
  await vi.advanceTimersByTimeAsync(1000)
  expect(opened).toEqual(['service'])
})
