/*
 * Drives the button through the ref that the list exposes, and compares what shows after each
 * step.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { expect, test, vi } from 'vitest'
import type { UpToTopIcon } from './UpToTopIcon'
import { UpToTopList } from './UpToTopList'

test('the way back to the top shows when the list says so, with the page while its number of pages is known', () => {
  const list = createRef<UpToTopList>()
  const touchUpList = vi.fn()
  render(<UpToTopList ref={list} showUpToTopIcon touchUpList={touchUpList} />)
  // Null while there is no button, else its joined texts, or 'arrow' when it has none. Page 2 of 9
  // reads '29', as the stroke between them holds no text.
  const look = () => {
    const button = screen.queryByLabelText('回到顶部')
    return button && (button.textContent || 'arrow')
  }
  // The steps share one mounted button, so each builds on the state left by those before it.
  const steps: [(icon: UpToTopIcon) => void, string | null][] = [
    [(icon) => icon.showNumber(2, 9), null],
    [(icon) => icon.showIcon(), '29'],
    [(icon) => icon.showNumber(3, 0), 'arrow'],
    [(icon) => icon.showNumber(3, 9), '39'],
    [(icon) => icon.hideNumber(), 'arrow']
  ]
  const seen = steps.map(([step]) => {
    act(() => step(list.current?.upToTopIconRef.current as UpToTopIcon))
    return look()
  })
  expect(seen).toEqual(steps.map(([, expected]) => expected))
  fireEvent.click(screen.getByLabelText('回到顶部'))
  expect(touchUpList.mock.calls).toEqual([[true]])
})
