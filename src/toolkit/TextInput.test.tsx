/*
 * Drives a rendered field with simulated events. One table checks the caret after the owner has
 * regrouped the typed text, the other whether Enter keeps its default action.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { expect, test } from 'vitest'
import { TextInput } from './TextInput'

/**
 * Keeps at most eight bare digits, so one typed in the middle pushes out the last: "12934 5678"
 * becomes "1293 4567".
 */
function CardField() {
  const [digits, setDigits] = useState('12345678')
  const groups = digits.match(/.{1,4}/g) ?? []
  return <TextInput value={groups.join(' ')} onChangeText={(text) => setDigits(text.replace(/\D/g, '').slice(0, 8))} />
}

test.each([
  ['a digit in the middle', '129|34 5678', '129|3 4567'],
  ['one that begins the next group', '12349| 5678', '1234 9|567'],
  ['a letter, which changes nothing', '12a|34 5678', '12|34 5678'],
  ['a deleted digit', '1|34 5678', '1|345 678'],
  ['a deleted blank', '1234|5678', '1234| 5678'],
  ['pasted groups', '99 99|1234 5678', '9999| 1234'],
  ['the end', '1234 56789|', '1234 5678|']
])('the caret of a field that formats its text stays in its place: %s', async (_name, typed, expected) => {
  render(<CardField />)
  const field = screen.getByRole<HTMLInputElement>('textbox')
  const caret = typed.indexOf('|')
  const target = { value: typed.replace('|', ''), selectionStart: caret, selectionEnd: caret }
  // The caret is set in a microtask after the change, so the act has to be awaited before it is
  // read.
  await act(async () => fireEvent.change(field, { target }))
  const { value, selectionStart: at } = field
  expect(`${value.slice(0, at ?? 0)}|${value.slice(at ?? 0)}`).toBe(expected)
})

test.each([
  ['ends the typing', true, true],
  ['breaks the line', false, false]
])('the enter key of a long text %s', (_name, blurOnSubmit, isTaken) => {
  render(<TextInput multiline blurOnSubmit={blurOnSubmit} />)
  // `fireEvent` returns false once a handler has prevented the default.
  expect(fireEvent.keyDown(screen.getByRole('textbox'), { key: 'Enter' })).toBe(!isTaken)
})
