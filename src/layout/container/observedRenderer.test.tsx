/*
 * Proves that a renderer redraws when an observable it reads changes, in whatever form it was
 * written, and that a failed load is tried again. The forms share one observable box, so each case
 * sets its own start value.
 */
import { act, render, screen } from '@testing-library/react'
import { observable, runInAction } from 'mobx'
import { observer } from 'mobx-react'
import { Component, type ComponentType } from 'react'
import { expect, test, vi } from 'vitest'
import { lazyRenderer, observedRenderer } from './observedRenderer'

const left = observable.box(0)
const Plain = () => `剩余${left.get()}`
/**
 * A new class for each call, because `observer` changes the class it is given. With a shared one
 * the plain case would observe already.
 */
const newClass = () =>
  class extends Component {
    override render() {
      return Plain()
    }
  }

test.each<[string, ComponentType]>([
  ['a function', Plain],
  ['a class', newClass()],
  ['a function that observes already', observer(Plain)],
  ['a class that observes already', observer(newClass())],
  ['loaded later', lazyRenderer(async () => Plain)]
])('a renderer that is %s follows what it reads', async (_name, renderer) => {
  // The case before left 2 here. MobX reports no change to an equal value, so without this step
  // the later 2 would redraw nothing.
  runInAction(() => left.set(3))
  const Renderer = observedRenderer(renderer)
  expect(observedRenderer(renderer), 'another component would lose its state').toBe(Renderer)
  await act(async () => render(<Renderer />))
  act(() => runInAction(() => left.set(2)))
  expect(screen.getByText('剩余2')).toBeTruthy()
})

test('a renderer whose code did not come is asked for again with fresh data', async () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue()
  const Title = ({ title }: { title: string }) => title
  const load = vi.fn(async () => Title).mockRejectedValueOnce(new Error('cut off'))
  const Renderer = lazyRenderer(load)
  const { container, rerender } = await act(async () => render(<Renderer title="旧" />))
  expect([container.textContent, load.mock.calls.length, warn.mock.calls.length]).toEqual(['', 1, 1])
  await act(async () => rerender(<Renderer title="新" />))
  expect(container.textContent).toBe('新')
})
