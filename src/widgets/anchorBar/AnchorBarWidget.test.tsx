/*
 * Presses tabs and calls the bar's ref under fake timers, to check which choices hold and what
 * onTabChange is told.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { expect, onTestFinished, test, vi } from 'vitest'
import { AnchorBarWidget } from './AnchorBarWidget'

test('after a press on another tab the bar lets the page pass for a moment; the chosen tab only leads back', () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const [bar, onTabChange] = [createRef<AnchorBarWidget>(), vi.fn()]
  const itemList = ['秒杀', '领券', '好物'].map((title, key) => ({ key, title }))
  render(<AnchorBarWidget ref={bar} itemList={itemList} onTabChange={onTabChange} />)
  const chosenAfterPassing = (index: number) => {
    act(() => bar.current?.setIndex(index))
    return screen.getByRole('tab', { selected: true }).textContent
  }

  fireEvent.click(screen.getByText('好物'))
  // One millisecond before the pause ends setIndex(1) is still dropped, so the pressed third tab
  // stays chosen.
  act(() => vi.advanceTimersByTime(499))
  expect(chosenAfterPassing(1)).toBe('好物')
  act(() => vi.advanceTimersByTime(1))
  expect(chosenAfterPassing(1)).toBe('领券')
  // This tab is chosen already: the press is reported as [1, 1] but starts no pause, so
  // setIndex(0) works at once.
  fireEvent.click(screen.getByText('领券'))
  expect(chosenAfterPassing(0)).toBe('秒杀')
  expect(onTabChange.mock.calls).toEqual([
    [0, 2, itemList],
    [1, 1, itemList]
  ])
})
