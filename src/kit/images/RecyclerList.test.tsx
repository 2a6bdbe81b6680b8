/*
 * Renders the list with incomplete and complete props and compares the text that comes out.
 * Mistakes surface as thrown strings, which `Catcher` puts in place of the list, so failures and
 * drawn rows are checked the same way.
 */
import { render } from '@testing-library/react'
import { Component, type ReactNode } from 'react'
import { expect, test, vi } from 'vitest'
import { ItemInfo, RecyclerList, type RecyclerListProps } from './RecyclerList'

/**
 * What is thrown here is a plain string, so it can be rendered as it is; an Error object could
 * not.
 */
class Catcher extends Component<{ children: ReactNode }> {
  override state = { thrown: undefined }
  static getDerivedStateFromError = (thrown: unknown) => ({ thrown })
  override render() {
    return this.state.thrown ?? this.props.children
  }
}

const one = [new ItemInfo(0, 375, 100)]
const two = [...one, new ItemInfo(1, 375, 50)]
const renderRow: RecyclerListProps<string>['renderRow'] = (type, item, index) => `${index}${item}${type} `

// With a single type `getTypeByIndex` is not consulted: it answers 1, yet both rows get type 0.
// The plain object fails although its fields fit, because `instanceof` is checked.
test.each<[RecyclerListProps<string>, string]>([
  [{ renderRow }, '请在getItemTypeAndDimensions()方法返回至少一个组件类型'],
  [
    { renderRow, getItemTypeAndDimensions: () => [{ type: 0, width: 375, height: 100 }] },
    '请在getItemTypeAndDimensions()方法传递合法的类型信息'
  ],
  [
    { renderRow, getItemTypeAndDimensions: () => two },
    '当itemTypeCount大于1，请根据当前index传递item类型信息getTypeByIndex(index)'
  ],
  [{ getItemTypeAndDimensions: () => one }, '请根据类型返回组件UI'],
  [{ renderRow, getItemTypeAndDimensions: () => one, getTypeByIndex: () => 1 }, '0a0 1b0 '],
  [{ renderRow, getItemTypeAndDimensions: () => two, getTypeByIndex: (index) => index }, '0a0 1b1 ']
])('a list with %o shows "%s"', (props, text) => {
  // React also logs errors that a boundary catches; the mock keeps them out of the test output.
  vi.spyOn(console, 'error').mockReturnValue()
  const { container } = render(<RecyclerList items={['a', 'b']} {...props} />, { wrapper: Catcher })
  expect(container.textContent).toBe(text)
})
