import { act, fireEvent, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { expect, test, vi } from 'vitest'
import { SliderDialog } from './SliderDialog'
import { SliderMultiDialog } from './SliderMultiDialog'

const press = (text: string) => fireEvent.click(screen.getByText(text))

test.each([
  [undefined, 16],
  ['20', 20],
  [31, 16]
])('a slider dialog with the default %s opens at %d', (defaultValue, value) => {
  const dialog = createRef<SliderDialog>()
  const onPress = vi.fn()
  render(<SliderDialog ref={dialog} minValue={16} maxValue={30} defaultValue={defaultValue} onPress={onPress} />)
  act(() => dialog.current?.show())
  press('取消')
  act(() => dialog.current?.showWithValue(25))
  press('确认')
  expect(onPress.mock.calls).toEqual([
    [0, value],
    [1, 25]
  ])
  expect(screen.queryByText('确认')).toBeNull()
})

test('every tab of a slider dialog keeps its own value', () => {
  const dialog = createRef<SliderMultiDialog>()
  const onPress = vi.fn()
  render(<SliderMultiDialog ref={dialog} showTouchButton onPress={onPress} />)
  act(() => dialog.current?.showWithValue([18, 25]))
  screen.getByText('18')
  press('除湿模式')
  fireEvent.click(screen.getByLabelText('增加'))
  screen.getByText('26')
  press('确认')
  const [index, tabs] = onPress.mock.lastCall ?? []
  expect([index, ...tabs.map(({ key, value }: { key: number; value: number }) => [key, value])]).toEqual([
    1,
    [0, 18],
    [1, 26],
    [2, 30]
  ])
  act(() => dialog.current?.showWithValue(35))
  press('确认')
  expect(onPress.mock.lastCall?.[1].map(({ value }: { value: number }) => value)).toEqual([35, 35, 35])
})
