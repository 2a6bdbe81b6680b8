/*
 * Checks which actions the presses in a content feed lead to, and when the feed asks for its data.
 * The router's `jump` is mocked, so the actions are captured instead of opening pages.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { articleType } from '../../foundation/enums/ArticleTypeEnums'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { ContentWidget } from './ContentWidget'

/**
 * These three hold what the expected actions have in common; the cases add the `actionID` or the
 * `contentType`.
 */
const tag = [{ id: 12, name: '清洁妙招' }]
const page = { source: 1, tags: tag, articleId: 5, ids: [5], fromLabelPageId: 3 }
const labelPage = { actionID: 120003, labelId: 12, contentId: 5 }

// A case gives the kind, the key, the expected actions in the order of the presses, and the type
// told to `onItemJump`. `PICTURE` has a single action because the content itself opens nothing.
// With the key -1 a manual leads to the manuals' home, just as its label does.
test.each([
  [
    'PICTURE_ARTICLE',
    5,
    [
      { ...page, actionID: 120001 },
      { ...labelPage, contentType: 2 }
    ],
    2
  ],
  [
    'VIDEO',
    5,
    [
      { ...page, actionID: 120002 },
      { ...labelPage, contentType: 1 }
    ],
    1
  ],
  [
    'TOPIC',
    5,
    [
      { ...page, actionID: 120004 },
      { ...labelPage, contentType: 1 }
    ],
    1
  ],
  ['PICTURE', 5, [{ ...labelPage, contentType: 1 }], 1],
  ['INSTRUCTIONS', 5, [{ actionID: 120009, skuId: 5, skuName: '标题' }, { actionID: 120007 }], 1],
  ['INSTRUCTIONS', -1, [{ actionID: 120007 }, { actionID: 120007 }], 1]
] as const)('%s %i and its label open their pages, and both presses are told', (kind, key, actions, toldType) => {
  const jump = vi.spyOn(RouterMapper, 'jump').mockImplementation(vi.fn())
  const [onItemPress, onItemJump] = [vi.fn(), vi.fn()]
  const type = articleType[kind]
  // The leading null shows that an empty entry doesn't disturb the list.
  const itemList = [null, { key, type, tag, title: '标题', height: 350 }]
  render(<ContentWidget firstLoadDone ids={[5]} fromLabelPageId={3} {...{ itemList, onItemPress, onItemJump }} />)
  fireEvent.click(screen.getByText('标题'))
  fireEvent.click(screen.getByText('清洁妙招'))
  expect(jump.mock.calls.map(([action]) => action)).toEqual(actions)
  expect(onItemPress.mock.calls).toEqual([[key, type]])
  expect(onItemJump.mock.calls).toEqual([[{ content_id: key, type: toldType, tag_id: 12 }]])
})

test('the list is asked for at first and after every refresh, but not for every drawing', () => {
  const onCreated = vi.fn()
  const { rerender } = render(<ContentWidget onCreated={onCreated} />)
  // A handler is new on every drawing and must not cause a load by itself. Going from undefined to
  // 1 loads, a repeated 1 and the return to undefined don't, and 2 loads again.
  const counts = [undefined, 1, 1, undefined, 2].map((refreshFlag) => {
    rerender(<ContentWidget refreshFlag={refreshFlag} onCreated={() => onCreated()} />)
    return onCreated.mock.calls.length
  })
  expect(counts).toEqual([1, 2, 2, 2, 3])
})
