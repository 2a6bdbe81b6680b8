/*
 * Checks when a noted change reloads its followers and when it doesn't. Each test registers
 * reloads with `whenChanged` on a real `PageSchedule`, whose callback says whether the page is on
 * top, then notes changes or states and counts the reloads. A reload is put off until interactions
 * are over, so `settle` has to come between a change and the count.
 */
import { expect, test, vi } from 'vitest'
import { PageSchedule } from '../../shell/page/PageSchedule'
import { noteChange, noteState, outcomeOfChange, whenChanged } from './changes'

const settle = () => new Promise((resolve) => setTimeout(resolve, 5))
const reply = (code: number) => Promise.resolve({ mobBaseRes: { code, result: null } })

test('a page on top reloads at once, and a covered one when it shows again, once for all changes', async () => {
  let isOnTop = true
  const schedule = new PageSchedule(() => isOnTop)
  const reload = vi.fn()
  whenChanged(['orders', 'coupons'], schedule, reload)
  noteChange('wallet')
  noteChange('orders')
  // The reload for the orders is still due here, so this change joins it: two followed topics, one
  // reload.
  noteChange('coupons')
  await settle()
  expect(reload).toHaveBeenCalledTimes(1)

  isOnTop = false
  noteChange('orders')
  await settle()
  // The reload stays due while the page is covered, so this second change adds none to the one
  // that `resume` lets through.
  noteChange('orders')
  await settle()
  expect(reload).toHaveBeenCalledTimes(1)
  isOnTop = true
  schedule.resume()
  expect(reload).toHaveBeenCalledTimes(2)

  schedule.end()
  noteChange('orders')
  await settle()
  expect(reload).toHaveBeenCalledTimes(2)
})

test.each([
  ['a success', () => reply(100), 1],
  ['a lost reply', () => Promise.reject(new Error('timeout')), 1],
  ['a refusal', () => reply(500), 0]
])('%s counts as a change: %s', async (_name, call, times) => {
  const reload = vi.fn()
  whenChanged(['wallet'], new PageSchedule(() => true), reload)
  await outcomeOfChange('wallet', call())
  await settle()
  expect(reload).toHaveBeenCalledTimes(times)
})

test('a state that a covered list shows otherwise is a change, once', async () => {
  const covered = new PageSchedule(() => false)
  whenChanged(['orders'], covered, vi.fn(), (id, state) => id === 'A1' && state !== 'unpaid')
  // This reload notes the same state again, as a detail screen would. The covered list has a
  // reload due by then and no longer reports a difference, which ends the circle after one round.
  const reload = vi.fn(() => noteState('orders', 'A1', 'closed'))
  whenChanged(['orders'], new PageSchedule(() => true), reload)
  // None is news: the list shows A1 as unpaid already, an undefined state is skipped, and the list
  // doesn't show B2.
  for (const [id, state] of [
    ['A1', 'unpaid'],
    ['A1', undefined],
    ['B2', 'closed']
  ] as const)
    noteState('orders', id, state)
  await settle()
  expect(reload).not.toHaveBeenCalled()
  noteState('orders', 'A1', 'closed')
  await settle()
  expect(reload).toHaveBeenCalledTimes(1)
})
