import { act, fireEvent, render, screen } from '@testing-library/react'
import { createRef, useState } from 'react'
import { expect, test, vi } from 'vitest'
import { Text } from '../../toolkit'
import { ButtonTab } from './ButtonTab'
import { CheckBox } from './CheckBox'
import { GradientButton } from './GradientButton'
import { QuantityBox } from './QuantityBox'
import { RowBox, type RowBoxProps } from './RowBox'
import { SpacingBox } from './SpacingBox'

test.each<[RowBoxProps['touchable'], string[]]>([
  ['none', []],
  ['left', ['left']],
  ['right', ['right']],
  ['all', ['left', 'right']],
  ['box', ['row', 'row']]
])('presses on both ends of a row that takes "%s"', (touchable, expected) => {
  const heard: string[] = []
  render(
    <RowBox
      touchable={touchable}
      renderLeft={<Text>name</Text>}
      renderRight={<Text>value</Text>}
      onLeftViewPress={() => heard.push('left')}
      onRightViewPress={() => heard.push('right')}
      onBoxViewPress={() => heard.push('row')}
      throttleDisabled
    />
  )
  for (const end of ['name', 'value']) fireEvent.click(screen.getByText(end))
  expect(heard).toEqual(expected)
})

const isTicked = () => screen.getByRole('checkbox').getAttribute('aria-checked') === 'true'

test('a check box shows its owner’s value and only reports the press', () => {
  const onSelect = vi.fn()
  render(<CheckBox checked={false} onSelect={onSelect} />)
  fireEvent.click(screen.getByRole('checkbox'))
  expect([onSelect.mock.calls, isTicked()]).toEqual([[[true]], false])
})

test('a check box without an owner’s value keeps its own until its starting value changes', () => {
  const { rerender } = render(<CheckBox onSelect={() => {}} />)
  fireEvent.click(screen.getByRole('checkbox'))
  const seen = [isTicked()]
  for (const defaultChecked of [true, false]) {
    rerender(<CheckBox onSelect={() => {}} defaultChecked={defaultChecked} />)
    seen.push(isTicked())
  }
  rerender(<CheckBox />)
  fireEvent.click(screen.getByRole('checkbox'))
  expect([...seen, isTicked()]).toEqual([true, true, false, false])
})

test('a switched-off button takes no press, and a box without content no room', () => {
  const onPress = vi.fn()
  const { container } = render(
    <>
      <GradientButton desc="购买" enable={false} onPress={onPress} />
      <SpacingBox marginT={20}>{[]}</SpacingBox>
      <RowBox />
    </>
  )
  fireEvent.click(screen.getByText('购买'))
  expect([onPress.mock.calls.length, container.childElementCount]).toEqual([0, 1])
})

test('a pill starts on the segment of exactly that key, and reports only another one that is pressed', () => {
  const data = [1, 2, 3].map((key) => ({ key, title: `tab ${key}` }))
  const chosen = () => screen.getByRole('tab', { selected: true }).textContent
  const { unmount } = render(<ButtonTab data={data} defaultSelected="2" />)
  const seen = [chosen()]
  unmount()

  const pill = createRef<ButtonTab>()
  const onChangeTab = vi.fn()
  render(<ButtonTab ref={pill} data={data} defaultSelected={2} onChangeTab={onChangeTab} />)
  seen.push(chosen())
  fireEvent.click(screen.getByText('tab 2'))
  fireEvent.click(screen.getByText('tab 3'))
  seen.push(chosen())
  act(() => pill.current?.setSelected(1))
  expect([...seen, chosen()]).toEqual(['tab 1', 'tab 2', 'tab 3', 'tab 1'])
  expect(onChangeTab.mock.calls).toEqual([[3]])
})

test('a number that is still being typed counts, though a list has dropped its row', () => {
  const entered: number[] = []
  function Row() {
    const [value, setValue] = useState(1)
    const ignore = () => {}
    const onBlur = () => entered.push(value)
    return <QuantityBox value={value} onReduce={ignore} onIncrease={ignore} onType={setValue} onBlur={onBlur} />
  }
  const type = (value: string) => {
    fireEvent.focus(screen.getByLabelText('数量'))
    fireEvent.change(screen.getByLabelText('数量'), { target: { value } })
  }
  const { unmount } = render(<Row />)
  type('12')
  fireEvent.blur(screen.getByLabelText('数量'))
  type('34')
  unmount()
  render(<Row />).unmount()
  expect(entered).toEqual([12, 34])
})
