/*
 * Checks when reachEnd asks the store for more: the kind of the last widget decides, and whether
 * its list has items.
 */
import { expect, test, vi } from 'vitest'
import type { WidgetViewModel } from '../model/viewModels'
import type { WidgetStore } from '../store/WidgetStore'
import { PageActions } from './PageActions'

const endless = { desc: 'content', itemList: [{ key: 1 }] }
const picture = { desc: 'picture', itemList: [{ key: 1 }] }

test.each([
  ['ends with a list without an end, which loads on by itself', [picture, endless], 0],
  ['ends with such a list that has nothing yet', [picture, { desc: 'guesslike' }], 1],
  ['goes on below such a list', [endless, picture], 1]
])('a page that %s', (_name, widgets, expected) => {
  const loadMore = vi.fn()
  const widgetList = widgets as unknown as WidgetViewModel[]
  // The count is read right away, so the throttle has to let a first call through without a wait.
  new PageActions({ widgetList, loadMore } as unknown as WidgetStore, () => {}).reachEnd()
  expect(loadMore).toHaveBeenCalledTimes(expected)
})
