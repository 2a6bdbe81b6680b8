/*
 * Checks how the titled bottom sheet and the input dialog open, close and keep their contents.
 * `openSheet` mounts the sheet inside a root that is marked as showing and returns its spies with
 * a `redraw`; `openInput` does the like for the text field. State changes made through refs or the
 * back key are wrapped in `act`, so that the document is up to date when it is queried.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { type ComponentProps, createRef } from 'react'
import { expect, test, vi } from 'vitest'
import { Text } from '../../toolkit'
import { onBackKey, pressBackKey, setShowingRoot } from '../../toolkit/backKey'
import { RootFrame } from '../../toolkit/roots'
import { InputDialog } from './InputDialog'
import { TitledBottomModal } from './TitledBottomModal'

function openSheet() {
  // The name equals the `id` of the `RootFrame` below, so the sheet lives in the root that counts
  // as showing.
  setShowingRoot('shop')
  const sheet = createRef<TitledBottomModal>()
  const onDismiss = vi.fn()
  const onHide = vi.fn()
  // Each call creates a new `renderContent`, so title and body can be changed independently of
  // each other.
  const draw = (title: string, body: string) => (
    <RootFrame id="shop">
      <TitledBottomModal
        ref={sheet}
        title={title}
        renderContent={() => <Text>{body}</Text>}
        onHide={onHide}
        onDismiss={onDismiss}
      />
    </RootFrame>
  )
  const view = render(draw('商品（1）', 'one'))
  act(() => sheet.current?.show())
  return {
    ...view,
    sheet,
    onDismiss,
    onHide,
    redraw: (title: string, body: string) => view.rerender(draw(title, body))
  }
}

// The flag is true for the back key as well as for a press beside the sheet; the close button and
// `hide()` report false. Each way must call `onDismiss` and `onHide` exactly once.
test.each<[string, (sheet: TitledBottomModal | null) => void, boolean]>([
  ['its close button', () => fireEvent.click(screen.getByLabelText('关闭')), false],
  ['a press beside it', () => fireEvent.click(screen.getByRole('dialog').firstElementChild as Element), true],
  ['the back key', () => pressBackKey(), true],
  ['its owner', (sheet) => sheet?.hide(), false]
])('%s closes a sheet', (_name, close, isBackgroundPress) => {
  const { sheet, onDismiss, onHide } = openSheet()
  act(() => close(sheet.current))
  expect(onDismiss.mock.calls).toEqual([[{ isBackgroundPress, payload: null }]])
  expect(onHide).toHaveBeenCalledTimes(1)
})

test('a sheet that was shown twice, or left with its page, keeps no back key', () => {
  const page = vi.fn(() => true)
  const { sheet, unmount } = openSheet()
  const release = onBackKey(page)
  // A second showing must not register the sheet twice. The first back key then closes the sheet
  // and the second reaches the page, which makes one call; a leftover handler would swallow it.
  act(() => sheet.current?.show())
  act(() => void pressBackKey())
  pressBackKey()
  expect(page).toHaveBeenCalledTimes(1)

  // Here the sheet is still open when its page goes. The next back key must reach the page
  // handler, bringing its count to 2.
  act(() => sheet.current?.show())
  unmount()
  pressBackKey()
  expect(page).toHaveBeenCalledTimes(2)
  release()
})

test('the body of an open sheet follows its data, not its function', () => {
  const { sheet, redraw } = openSheet()
  // The title is the same and the function is new, so 'one' stays. A changed title draws the body
  // again, and `forceUpdate` does so even when the title has not changed.
  redraw('商品（1）', 'two')
  expect(screen.queryByText('two')).toBeNull()
  redraw('商品（3）', 'three')
  screen.getByText('three')
  redraw('商品（3）', 'four')
  act(() => sheet.current?.forceUpdate())
  screen.getByText('four')
})

function openInput(props: ComponentProps<typeof InputDialog>) {
  const dialog = createRef<InputDialog>()
  const onPress = vi.fn()
  render(<InputDialog ref={dialog} placeholder="name" onPress={onPress} {...props} />)
  act(() => dialog.current?.showWithValue('fridge'))
  return { dialog, onPress, field: screen.getByPlaceholderText('name') as HTMLInputElement }
}

// The dialog opens with 'fridge' and 'oven' is typed over it. 取消 hands over 'oven' and does not
// reset it, so the next plain `show()` can confirm the same text. The clear button then leaves an
// empty string, which is handed over too.
test('an input dialog hands over what was typed and closes; a plain showing keeps the text', () => {
  const onChangeText = vi.fn()
  const { dialog, onPress, field } = openInput({ hasClear: true, isHidden: true, onChangeText })
  expect(field.type).toBe('password')
  fireEvent.change(field, { target: { value: 'oven' } })
  fireEvent.click(screen.getByText('取消'))
  act(() => dialog.current?.show())
  fireEvent.click(screen.getByText('确认'))
  act(() => dialog.current?.show())
  fireEvent.click(screen.getByLabelText('清除'))
  fireEvent.click(screen.getByText('确认'))
  expect(onPress.mock.calls).toEqual([
    [0, 'oven'],
    [1, 'oven'],
    [1, '']
  ])
  // Only typing is told: neither the opening value nor the clear button calls `onChangeText`.
  expect(onChangeText.mock.calls).toEqual([['oven']])
  expect(screen.queryByText('确认')).toBeNull()
})
