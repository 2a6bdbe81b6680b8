/*
 * Drives the modals and dialogs through a rendered page, as a user would: by presses on the
 * backdrop, on buttons and on the back key. The first tests check how a plain modal opens, closes
 * and reports to its owner, the next ones how buttons and questions are answered, and the last one
 * how a failing modal recovers. `act` surrounds direct calls so that React has finished drawing
 * before anything is expected.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { afterEach, expect, test, vi } from 'vitest'
import { Text } from '../../toolkit'
import { pressBackKey, setShowingRoot } from '../../toolkit/backKey'
import { device } from '../../toolkit/device'
import { RootFrame } from '../../toolkit/roots'
import { AbstractDialog } from './AbstractDialog'
import { BaseModal, type BaseModalProps } from './BaseModal'
import { MyMessageDialog } from './MyMessageDialog'

class Note extends BaseModal {
  /**
   * Gives opening and closing different payloads, so the tests can tell that each reaches its own
   * callback.
   */
  override returnObjWhileShow(isShow: boolean) {
    return isShow ? 'opened' : null
  }

  override renderModalContent() {
    return <Text>note</Text>
  }
}

/**
 * The tests overwrite this shared value, so it is kept here and put back after each of them.
 */
const { os } = device
afterEach(() => {
  device.os = os
})

/**
 * Opens a note and makes sure that `onShow` came exactly once, so its callers start from an open
 * modal. `props` come last and may replace the callbacks.
 */
function openNote(props: BaseModalProps = {}) {
  setShowingRoot('shop')
  const note = createRef<Note>()
  const onShow = vi.fn()
  const onDismiss = vi.fn()
  render(
    <RootFrame id="shop">
      <Note ref={note} onShow={onShow} onDismiss={onDismiss} {...props} />
    </RootFrame>
  )
  act(() => note.current?.show())
  expect(onShow.mock.calls).toEqual([[{ payload: 'opened' }]])
  return { hide: () => note.current?.hide(), onDismiss }
}

const pressBackdrop = () => fireEvent.click(screen.getByRole('dialog').firstElementChild as Element)
/**
 * The calls of a mock as one list: a single call with a single argument.
 */
const dismissed = (isBackgroundPress: boolean) => [[{ isBackgroundPress, payload: null }]]
const keepOpen = vi.fn()

// Each row gives the props, the system, the press and the calls expected of `onDismiss`. The back
// key counts as a background press in what the owner hears, yet works even where presses beside
// the modal are off.
test.each<[string, BaseModalProps, typeof os, () => void, unknown[]]>([
  ['a press beside it', {}, 'android', pressBackdrop, dismissed(true)],
  ['a press beside it when that is off', { canBackgroundDismiss: false }, 'android', pressBackdrop, []],
  ['a press on its content', {}, 'android', () => fireEvent.click(screen.getByText('note')), []],
  ['the back key', { canBackgroundDismiss: false }, 'android', pressBackKey, dismissed(true)],
  ['the back key with an answer of its own', { onAndroidRequestClose: keepOpen }, 'android', pressBackKey, []],
  ['a back key where there should be none', {}, 'ios', pressBackKey, []]
])('a modal and %s', (_name, props, system, press, calls) => {
  device.os = system
  const { onDismiss } = openNote(props)
  act(() => press())
  expect(onDismiss.mock.calls).toEqual(calls)
  // No dismissal expected means that the note must still be there.
  expect(screen.queryAllByText('note')).toHaveLength(calls.length > 0 ? 0 : 1)
})

test('the second tap of what opened a modal does not close it', () => {
  const { onDismiss } = openNote()
  const backdrop = screen.getByRole('dialog').firstElementChild as Element
  // `detail` is the browser's click count, so 2 stands for the second tap of a quick pair.
  fireEvent.click(backdrop, { detail: 2 })
  expect(onDismiss).not.toHaveBeenCalled()
  fireEvent.click(backdrop, { detail: 1 })
  expect(onDismiss).toHaveBeenCalledTimes(1)
})

test('an impatient owner gets one dismissal, and a modal that opens and closes in one step stays closed', () => {
  const { hide, onDismiss } = openNote()
  // Both calls fall into one `act`, so the second comes before React has drawn the first.
  act(() => {
    hide()
    hide()
  })
  expect(onDismiss.mock.calls).toEqual(dismissed(false))
  const note = createRef<Note>()
  render(<Note ref={note} />)
  act(() => {
    note.current?.show()
    note.current?.hide()
  })
  expect(screen.queryByText('note')).toBeNull()
})

// Without `onPress` the first two buttons close the dialog and the third doesn't. With it even the
// second leaves closing to the owner, who gets the index 1 and null.
test.each([
  ['取消', undefined, true],
  ['确认', undefined, true],
  ['更多', undefined, false],
  ['确认', vi.fn(), false]
])('the button %s', (label, onPress, closes) => {
  const dialog = createRef<AbstractDialog>()
  const buttons = [{ title: '取消' }, { title: '好' }, { title: '更多' }]
  const rename = (index: number) => (index === 1 ? '确认' : '')
  render(<AbstractDialog ref={dialog} buttons={buttons} onPress={onPress} getButtonDesc={rename} />)
  act(() => dialog.current?.show())
  fireEvent.click(screen.getByText(label))
  expect(screen.queryByText(label) === null).toBe(closes)
  if (onPress) expect(onPress.mock.calls).toEqual([[1, null]])
})

test('a message dialog takes its buttons with each call', () => {
  const dialog = createRef<MyMessageDialog>()
  const pay = vi.fn()
  render(<MyMessageDialog ref={dialog} />)
  // The null is dropped before the handlers are paired with the buttons, so '去' has index 1 and
  // still finds `pay`. Having a handler, it leaves the dialog open for the press on '不了'.
  act(() =>
    dialog.current?.show('澜币不足', '去赚澜币？', undefined, [{ title: '不了' }, null, { title: '去', onPress: pay }])
  )
  fireEvent.click(screen.getByText('去'))
  expect(pay.mock.calls).toEqual([[]])
  fireEvent.click(screen.getByText('不了'))
  expect(screen.queryByText('澜币不足')).toBeNull()

  // A call without a title or buttons clears those of the previous one, and the default button
  // closes the dialog.
  act(() => dialog.current?.show(undefined, '删除？'))
  expect(screen.queryByText('澜币不足')).toBeNull()
  fireEvent.click(screen.getByText('确认'))
  expect(screen.queryByText('删除？')).toBeNull()
})

test('a question is answered once, by a button, another way to close it, or the next question', async () => {
  const dialog = createRef<MyMessageDialog>()
  const { unmount } = render(<MyMessageDialog ref={dialog} />)
  const answers: unknown[] = []
  const ask = (text: string) =>
    act(async () => void dialog.current?.ask(text, { no: '不了' }).then((answer) => answers.push(answer)))
  const closings = [
    () => fireEvent.click(screen.getByText('确定')),
    () => fireEvent.click(screen.getByText('不了')),
    pressBackdrop
  ]
  for (const close of closings) {
    await ask('删除？')
    // The async `act` also lets the promise settle, so the answer is in the list before the next
    // question.
    await act(async () => void close())
    expect(screen.queryByText('删除？')).toBeNull()
  }
  expect(answers).toEqual([true, false, undefined])
  await ask('删除？')
  // The second question settles the first with undefined, which makes four answers; unmounting
  // settles the second in the same way.
  await ask('真的？')
  expect(answers).toHaveLength(4)
  await act(async () => unmount())
  expect(answers).toEqual([true, false, undefined, undefined, undefined])
})

test('a modal that throws closes, tells its owner and can be opened again', () => {
  class Price extends BaseModal<{ price?: number }> {
    override renderModalContent() {
      // Without a price this throws while drawing, which is the failure the test needs.
      return <Text>{(this.props.price as number).toFixed(2)}</Text>
    }
  }
  // Silences the error report and records that there was one.
  const log = vi.spyOn(console, 'error').mockReturnValue(undefined)
  const [modal, onDismiss] = [createRef<Price>(), vi.fn()]
  const { rerender } = render(<Price ref={modal} onDismiss={onDismiss} />)
  act(() => modal.current?.show())
  expect([screen.queryByRole('dialog'), onDismiss.mock.calls]).toEqual([null, dismissed(false)])
  expect(log).toHaveBeenCalled()
  // The same modal gets a price and must open normally, so the earlier failure may leave nothing
  // behind.
  rerender(<Price ref={modal} price={5} />)
  act(() => modal.current?.show())
  screen.getByText('5.00')
})
