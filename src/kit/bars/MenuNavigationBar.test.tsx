/*
 * Checks how the bar splits its actions between buttons and menu, and when a press closes the
 * menu.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { MenuNavigationBar } from './MenuNavigationBar'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

/**
 * Buttons in the bar are found by their label, menu lines by their text. Moving the fake clock on
 * by 500 ms inside `act` lets timed updates finish before the next check.
 */
const press = (name: string) => {
  fireEvent.click(screen.queryByLabelText(name) ?? screen.getByText(name))
  act(() => vi.advanceTimersByTime(500))
}
const menu = () => screen.queryAllByRole('menuitem').map(({ textContent }) => textContent)

test('two actions stand in the bar; more go into a menu, which stays open for an action that asks for it', () => {
  const pressed: string[] = []
  const action = (desc: string, answer?: boolean) => ({
    key: desc,
    desc,
    onPress: () => {
      pressed.push(desc)
      return answer
    }
  })
  // Only the second action answers true, so the menu must survive its press and close after the
  // third.
  const actions = [action('购物车'), action('消息', true), action('首页')]
  const { rerender } = render(<MenuNavigationBar buttonList={actions.slice(0, 2)} />)
  press('消息')
  expect(screen.queryByLabelText('更多')).toBeNull()

  rerender(<MenuNavigationBar buttonList={actions} />)
  press('购物车')
  press('更多')
  // The menu is read once after opening and once after each press; the empty list at the end means
  // closed.
  const seen = [menu()]
  for (const name of ['消息', '首页']) {
    press(name)
    seen.push(menu())
  }
  expect([seen, pressed]).toEqual([
    [['消息', '首页'], ['消息', '首页'], []],
    ['消息', '购物车', '消息', '首页']
  ])
})
