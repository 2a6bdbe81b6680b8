import { expect, test, vi } from 'vitest'
import { FrameHistory } from './FrameHistory'

/** A page that the frame shows, if it tells its address, and how many entries the browser's history then has. */
type Step = 'back' | [address: string | undefined, entries: number]

const stranger = undefined

test.each<[string, Step[], boolean]>([
  ['a first page', [[stranger, 5]], false],
  [
    'one that redirects',
    [
      [stranger, 5],
      [stranger, 5]
    ],
    false
  ],
  [
    'a link',
    [
      [stranger, 5],
      [stranger, 6]
    ],
    true
  ],
  ['the way back from it', [[stranger, 5], [stranger, 6], 'back', [stranger, 6]], false],
  ['another link after that', [[stranger, 5], [stranger, 6], 'back', [stranger, 6], [stranger, 6]], true],
  [
    'a link when the history is full',
    [
      [stranger, 50],
      [stranger, 50]
    ],
    true
  ],
  [
    'a page that goes back by itself',
    [
      ['/a', 5],
      ['/b', 6],
      ['/a', 6],
      ['/a', 6]
    ],
    false
  ],
  [
    'one that then goes elsewhere',
    [
      ['/a', 5],
      ['/b', 6],
      ['/a', 6],
      ['/a', 6],
      ['/c', 6]
    ],
    true
  ]
])('after %s there is something to go back to: %#', (_name, steps, canGoBack) => {
  const length = vi.spyOn(history, 'length', 'get').mockReturnValue(5)
  const pages = new FrameHistory()
  for (const step of steps) {
    if (step === 'back') pages.back()
    else {
      length.mockReturnValue(step[1])
      pages.move(step[0])
    }
  }
  expect(pages.canGoBack).toBe(canGoBack)
})

test('a step back passes the guard of a frame that has been over this one, and ends at its own', () => {
  const back = vi.spyOn(history, 'back').mockReturnValue()
  const state = vi.spyOn(history, 'state', 'get').mockReturnValue(null)
  const lay = vi.spyOn(history, 'pushState')
  const pages = new FrameHistory()
  const [own] = lay.mock.calls[0] ?? []
  new FrameHistory()
  expect(pages.meetGuard(), 'nobody has gone back').toBe(false)
  pages.back()
  state.mockReturnValue(own)
  expect(pages.meetGuard()).toBe(false)
  expect(back).toHaveBeenCalledTimes(2)
  state.mockReturnValue(null)
  expect(pages.meetGuard()).toBe(true)
})
