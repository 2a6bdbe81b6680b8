/*
 * Drives the field by focus, typing and blur, and checks when its own button shows and what
 * reaches `onSubmit`.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import '../../../simulator/testHost'
import { CouponCodeInput } from './CouponCodeInput'

/**
 * Keeps the text as a real owner would; without it the controlled field would stay empty whatever
 * is typed.
 */
function Owner({ onSubmit }: { onSubmit: (code: string) => void }) {
  const [text, setText] = useState('')
  return <CouponCodeInput text={text} placeholder="券码" onChangeText={setText} onSubmit={onSubmit} />
}

test('its own button shows while the field is in use, and never submits an empty code', () => {
  const onSubmit = vi.fn()
  render(<Owner onSubmit={onSubmit} />)
  const field = screen.getByPlaceholderText('券码')
  fireEvent.focus(field)
  fireEvent.click(screen.getByText('兑换'))
  fireEvent.blur(field)
  expect(screen.queryByText('兑换')).toBeNull()

  // The button outlives this second blur because the field now holds a text.
  fireEvent.focus(field)
  fireEvent.change(field, { target: { value: 'LANDUO30' } })
  fireEvent.blur(field)
  fireEvent.click(screen.getByText('兑换'))
  expect(onSubmit.mock.calls).toEqual([['LANDUO30']])
})
