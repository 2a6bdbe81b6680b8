/*
 * Checks that FrameHistory can follow a frame's own trail although the browser tells no more than
 * the length of the one history. The table feeds pages and steps back to a fresh instance, then
 * asks whether a way back is left. The second test swaps the browser's history for a place and a
 * length, which two instances then share.
 */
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
  // The guard that the constructor lays records this 5, so a first page that also comes with 5 is
  // not taken for a new entry.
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

test('one press goes back over all that another frame has left, and one too many leaves', () => {
  // The browser's history: where it stands, and how long it is.
  let [place, length] = [0, 1]
  // A push cuts off whatever lies ahead: from place 2 it leads to place 3 and length 4, however
  // long the history was.
  const push = () => {
    length = ++place + 1
  }
  vi.spyOn(history, 'length', 'get').mockImplementation(() => length)
  vi.spyOn(history, 'pushState').mockImplementation(push)
  vi.spyOn(history, 'back').mockImplementation(() => void place--)
  vi.spyOn(history, 'go').mockImplementation((steps = 0) => {
    place += steps
  })
  const open = (links: number) => {
    const pages = new FrameHistory()
    pages.move()
    for (let link = 0; link < links; link++) {
      push()
      pages.move()
    }
    return pages
  }
  const pages = open(1)
  const before = place - 1
  open(2)
  expect(pages.meetGuard(), 'nobody has gone back').toBe(false)
  // This frame's page is at 2, the browser at 5. A new guard goes to 6, and four steps back from
  // there end at 2.
  pages.back()
  // Still passing, so meetGuard itself takes the last step, from 2 to 1.
  expect(pages.meetGuard()).toBe(false)
  expect(place).toBe(before)
  pages.move()
  expect(pages.canGoBack).toBe(false)
  pages.back()
  expect(pages.meetGuard()).toBe(true)
})
