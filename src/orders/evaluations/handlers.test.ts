/*
 * Checks the evaluation handlers and the star helper directly, without rendering a page. Tables of
 * small inputs pin down the edge cases: odd scores, unknown states, repeated first evaluations and
 * each mix of kind, score and text. Where the throttle matters, fake timers stand in for the pause
 * between keystrokes.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { CommentDetailHandler } from './CommentDetailHandler'
import { CommentListHandler } from './CommentListHandler'
import { CommentProductListHandler } from './CommentProductListHandler'
import { CommentSubmitHandler } from './CommentSubmitHandler'
import { getStarInfo } from './stars'

// Timers go back to real ones even after a failed test, so a faked clock can't leak into the next.
afterEach(() => void vi.useRealTimers())

// Parts of a star are cut off, so 3.7 lights three. A score above five adds stars to the row, and
// no score gives no row at all.
test.each([
  [3.7, '★★★☆☆'],
  [0, '☆☆☆☆☆'],
  [6, '★★★★★★'],
  [undefined, '']
])('a score of %s is %s', (score, row) => {
  const stars = getStarInfo(score).map(({ selected }) => (selected ? '★' : '☆'))
  expect(stars.join('')).toBe(row)
})

test('each tab has its own count and code, follow-ups before bad evaluations', () => {
  // photoNum is left out on purpose: its tab must show 0.
  const figures = { total: 12, highNum: 9, midNum: 2, appendNum: 3, lowNum: 1 }
  const { tabList } = new CommentListHandler().initTabList(figures)
  expect(tabList.map(({ text, status, num, selected }) => [text, status, num, selected])).toEqual([
    ['全部', 0, 12, true],
    ['好评', 1, 9, false],
    ['中评', 2, 2, false],
    ['追评', 4, 3, false],
    ['差评', 3, 1, false],
    ['有图', 5, 0, false]
  ])
})

test('only items that are open for an evaluation carry what the form needs', () => {
  // The position serves as skuId and the value as state, so the item with skuId 3 has state -1.
  // The last two states have no button text.
  const items = [0, 1, 2, -1, 7].map((evaluateStatus, skuId) => ({ skuId, evaluateStatus }))
  const handler = new CommentProductListHandler()
  handler.initData({ orderId: 5, orderCode: 'A5', skuInfoData: items })
  expect(handler.initListData(items).map(({ btnDesc }) => btnDesc)).toEqual([
    '立即评价',
    '追加评价',
    '查看评价',
    '',
    ''
  ])
  expect(handler.getCommentData(1, 1)).toEqual({ orderId: 5, skuId: 1, orderCode: 'A5', skuInfoData: items[1] })
  expect(handler.getCommentData(2, 2)).toEqual({ orderId: 5, skuId: 2 })
})

test('the last first evaluation counts, and follow-ups get their local time', () => {
  // Months count from 0, so 5 is June. The stamp is built from local time, which makes the
  // expected text hold in every time zone.
  const createdTimeStamp = new Date(2024, 5, 1, 15, 4, 5).getTime()
  const { firstComment, addComment } = new CommentDetailHandler().initResponseData([
    { id: 1, type: 0 },
    { id: 2, type: 1, createdTimeStamp },
    { id: 3, type: 0 }
  ])
  expect(firstComment?.id).toBe(3)
  expect(addComment).toMatchObject([{ id: 2, createdTime: '2024-06-01 15:04:05' }])
})

test.each([
  { isAdditional: 0, score: 3, text: '', maySubmit: false, isModified: true },
  { isAdditional: 0, score: 0, text: '好', maySubmit: false, isModified: true },
  { isAdditional: 0, score: 3, text: '好', maySubmit: true, isModified: true },
  { isAdditional: 1, score: 0, text: '好', maySubmit: true, isModified: true },
  { isAdditional: 1, score: 3, text: '', maySubmit: false, isModified: false }
] as const)('the form with %o', ({ isAdditional, score, text, maySubmit, isModified }) => {
  const handler = new CommentSubmitHandler()
  const heard = vi.fn()
  // The kind comes first and the score last, because the answer heard from setScore depends on the
  // kind and text already stored. The single setContent call gets through the throttle without
  // waiting.
  handler.setIsAdditional(isAdditional)
  handler.setContent(text)
  handler.setScore(score, heard)
  expect(heard).toHaveBeenCalledWith({ score, submitDisabled: !maySubmit })
  expect(handler.getModify()).toBe(isModified)
})

test('the last keystroke of a burst arrives, and brings back nothing that leaving the field took out', () => {
  vi.useFakeTimers()
  const handler = new CommentSubmitHandler()
  const heard: string[] = []
  const type = (text: string) => handler.setContent(text, ({ content }) => heard.push(content))
  for (const text of ['很', '很 ', '很 好']) type(text)
  vi.advanceTimersByTime(300)
  // '很' passes at once and '很 ' is dropped in favour of '很 好', which follows after the pause.
  expect(heard).toEqual(['很', '很 好'])

  type('很 好👍')
  expect(handler.getInputInBlurCheckValue('很 好👍')).toBe('很好')
  // Lets any held-back keystroke run after the filter. The content expected below is still '很好',
  // without the emoji.
  vi.advanceTimersByTime(300)
  handler.initData({ orderId: 5 })
  expect(handler.getSubmitData()).toBeUndefined()
  handler.initData({ orderId: 5, skuId: 7 })
  expect(handler.getSubmitData()).toEqual({
    orderId: 5,
    skuId: 7,
    content: '很好',
    score: 0,
    isAdditional: 0,
    picList: []
  })
})
