/*
 * Drives the global overlays through the functions that screens call and checks what the document
 * holds afterwards. Each test that opens a window first draws an empty RootFrame for it to appear
 * in, then makes its changes through `settle`, which leaves no timer pending. Toasts are judged by
 * the call alone, since their module is mocked.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Text } from '../../toolkit'
import { RootFrame } from '../../toolkit/roots'
import { showToast } from '../../toolkit/toast'
import './GlobalModal'
import './LoadingLayout'
import { Toast } from './Toast'

vi.mock(import('../../toolkit/toast'))

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

/**
 * Drains the fake timers inside act, those that the change itself starts included, so delayed
 * state updates are in the document before the next check.
 */
const settle = (change: () => void) =>
  act(async () => {
    change()
    await vi.runAllTimersAsync()
  })

function draw() {
  render(<RootFrame>{null}</RootFrame>)
}

const press = (label: string) => settle(() => fireEvent.click(screen.getByText(label)))

// After two shows the first hide ends the oldest mark and the other still holds the overlay; the
// second hide closes it, and a third finds no mark. With true, one hide ends both marks of the
// last two shows.
test('the loading overlay stays until its last call has ended', async () => {
  draw()
  const isShown = () => screen.queryByText('正在加载...') !== null
  const steps: [() => void, boolean][] = [
    [() => showGlobalLoading(), true],
    [() => showGlobalLoading(false), true],
    [() => hideGlobalLoading(), true],
    [() => hideGlobalLoading(), false],
    [() => hideGlobalLoading(), false],
    [() => showGlobalLoading(), true],
    [() => showGlobalLoading(), true],
    [() => hideGlobalLoading(true), false]
  ]
  for (const [step, shown] of steps) {
    await settle(step)
    expect(isShown()).toBe(shown)
  }
})

test('a confirm box closes before it calls back, so that the next one may open', async () => {
  draw()
  await settle(() => myAlert('删除地址？', '提示', '删除', () => alert2('已删除'), '取消'))
  await press('删除')
  expect(screen.queryByText('删除地址？')).toBeNull()
  screen.getByText('已删除')
  await press('确定')
  expect(screen.queryByRole('dialog')).toBeNull()
})

test.each<[string, ModalOptions | undefined, boolean]>([
  ['closes', undefined, false],
  ['closes', { position: 'center' }, false],
  ['leaves it open', { position: 'center', backgroundHide: false }, true]
])('a press beside the content %s, with %o', async (_name, options, staysOpen) => {
  draw()
  await settle(() => showModal(<Text>内容</Text>, options))
  // Found by its place in the dialog, so another wrapper around the backdrop would make this click
  // miss.
  const backdrop = screen.getByRole('dialog').firstElementChild?.firstElementChild as Element
  await settle(() => fireEvent.click(backdrop))
  expect(screen.queryByText('内容') !== null).toBe(staysOpen)
})

test('a toast keeps its place whatever style its caller wants, and says something', () => {
  // The caller's containerStyle is replaced whole, not merged: the colour goes along with the
  // 40px, while the duration of 5 passes through.
  Toast.show('已加入购物车', { duration: 5, containerStyle: { marginBottom: '40px', color: 'red' } })
  expect(showToast).toHaveBeenCalledWith('已加入购物车', { duration: 5, containerStyle: { marginBottom: '0' } })
  Toast.show('')
  expect(showToast).toHaveBeenCalledTimes(1)
})

test('content that throws closes the modal, which stays ready for the next', async () => {
  // Keeps the expected error out of the output, and lets the test prove that it was still
  // reported.
  const log = vi.spyOn(console, 'error').mockReturnValue(undefined)
  draw()
  const Broken = () => {
    throw new Error('broken')
  }
  await settle(() => myAlert((<Broken />) as never))
  expect(screen.queryByRole('dialog')).toBeNull()
  expect(log).toHaveBeenCalled()
  await settle(() => myAlert('删除地址？'))
  screen.getByText('删除地址？')
})
