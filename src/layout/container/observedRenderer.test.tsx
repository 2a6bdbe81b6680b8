import { act, render, screen } from '@testing-library/react'
import { observable, runInAction } from 'mobx'
import { observer } from 'mobx-react'
import { Component, type ComponentType, Suspense } from 'react'
import { expect, test } from 'vitest'
import { lazyRenderer, observedRenderer } from './observedRenderer'

const left = observable.box(0)
const Plain = () => `剩余${left.get()}`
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
  runInAction(() => left.set(3))
  const Renderer = observedRenderer(renderer)
  expect(observedRenderer(renderer), 'another component would lose its state').toBe(Renderer)
  await act(async () =>
    render(
      <Suspense>
        <Renderer />
      </Suspense>
    )
  )
  act(() => runInAction(() => left.set(2)))
  expect(screen.getByText('剩余2')).toBeTruthy()
})
