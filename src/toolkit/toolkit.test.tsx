import { act, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Image, ModalWindow, Text, TouchableOpacity } from '.'
import { forgetRoot, onBackKey, pressBackKey, setShowingRoot, setTopPage } from './backKey'
import { EventChannel } from './events'
import { beginInteraction, runAfterInteractions } from './interactions'
import { RootFrame } from './roots'
import { BAN_TEXT, throttle } from './throttle'

beforeEach(() => {
  vi.useFakeTimers()
  vi.setSystemTime(1_000_000)
})
afterEach(() => vi.useRealTimers())

test('an event reaches its listeners in order, also one that leaves meanwhile', () => {
  const channel = new EventChannel()
  const heard: string[] = []
  const first = channel.addListener('e', () => {
    heard.push('first')
    second.remove()
  })
  const second = channel.addListener('e', () => heard.push('second'))
  channel.emit('e')
  channel.emit('e')
  first.remove()
  first.remove()
  channel.emit('e')
  expect(heard).toEqual(['first', 'second', 'first'])
})

test.each([
  ['drops calls within the pause', {}, [0, 100, 600], [0, 600]],
  ['the border itself is still within it', {}, [0, 500, 501], [0, 501]],
  ['runs the last call later', { toggleLastArg: true }, [0, 100, 300], [0, 800]]
])('throttle: %s', (_name, options, calls, runs) => {
  const ran: number[] = []
  const start = Date.now()
  const call = throttle(500, () => ran.push(Date.now() - start), options)
  for (const time of calls) setTimeout(call, time)
  vi.advanceTimersByTime(2000)
  expect(ran).toEqual(runs)
})

test('the tenth press that came too soon locks the user out for ten seconds', () => {
  const run = vi.fn()
  const banCallBack = vi.fn()
  const press = throttle(400, run, { ban: true, banCallBack })
  for (let count = 0; count < 11; count++) press()
  expect(banCallBack.mock.calls).toEqual([[BAN_TEXT]])
  vi.advanceTimersByTime(10_000)
  press()
  expect(run).toHaveBeenCalledTimes(1)
  vi.advanceTimersByTime(1)
  press()
  expect(run).toHaveBeenCalledTimes(2)
})

test('a clock that is set back stops no press', () => {
  const run = vi.fn()
  const press = throttle(400, run)
  press()
  vi.setSystemTime(500_000)
  press()
  expect(run).toHaveBeenCalledTimes(2)
})

test('a touchable takes one press in 400 ms unless it asks for all', () => {
  const once = vi.fn()
  const all = vi.fn()
  render(
    <>
      <TouchableOpacity onPress={once}>
        <Text>once</Text>
      </TouchableOpacity>
      <TouchableOpacity onPress={all} throttleDisabled>
        <Text>all</Text>
      </TouchableOpacity>
    </>
  )
  for (const name of ['once', 'once', 'all', 'all']) fireEvent.click(screen.getByText(name))
  expect([once.mock.calls.length, all.mock.calls.length]).toEqual([1, 2])
})

test('a picture that was shown before hides when it can no longer be loaded', () => {
  const draw = () => {
    const { container } = render(<Image source="fridge.png" />)
    const image = container.firstElementChild as HTMLElement
    return { image, isHidden: () => getComputedStyle(image).opacity === '0' }
  }
  fireEvent.load(draw().image)
  const again = draw()
  const before = again.isHidden()
  fireEvent.error(again.image)
  expect([before, again.isHidden()]).toEqual([false, true])
})

test('work waits for the running interaction, and one failing task does not stop the next', () => {
  const end = beginInteraction()
  const run = vi.fn()
  runAfterInteractions(() => {
    throw new Error('broken task')
  })
  runAfterInteractions(run)
  vi.advanceTimersByTime(1000)
  expect(run).not.toHaveBeenCalled()
  end()
  expect(() => vi.advanceTimersByTime(10)).toThrow('broken task')
  vi.advanceTimersByTime(10)
  expect(run).toHaveBeenCalledTimes(1)
})

test('the back key goes to the modal on top, then the top page, then the router, in the showing view only', () => {
  const heard: string[] = []
  const listen = (name: string, ends: boolean) => () => {
    heard.push(name)
    return ends
  }
  setShowingRoot('other')
  const releases = [onBackKey(listen('hidden view', true))]
  setShowingRoot('shop')
  setTopPage('shop', 'list')
  releases.push(onBackKey(listen('covered page', true)), onBackKey(listen('router', true), 'router'))
  setTopPage('shop', 'details')
  releases.push(onBackKey(listen('page', false)), onBackKey(listen('newer in page', false)))

  const close = vi.fn()
  const modal = (visible: boolean) => (
    <RootFrame id="shop">
      <ModalWindow visible={visible} onRequestClose={close} />
    </RootFrame>
  )
  const { rerender } = render(modal(true))
  expect(pressBackKey()).toBe(true)
  expect([close.mock.calls.length, heard]).toEqual([1, []])
  act(() => rerender(modal(false)))
  pressBackKey()
  expect(heard).toEqual(['newer in page', 'page', 'router'])

  for (const release of releases) release()
  expect(pressBackKey()).toBe(false)
  forgetRoot('shop')
})

test('a text leaves out a record and marks a figure that is none, logs both, and draws the rest', () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {})
  const { container } = render(
    <Text>
      {[{ a: 1 }] as never}共<Text>{0}</Text>件{{ a: 1 } as never}
      {Number.NaN}折
    </Text>
  )
  expect([container.textContent, logged.mock.calls.length]).toEqual(['共0件--折', 3])
})

test('letters keep their size where the web view enlarges them', async () => {
  vi.resetModules()
  vi.spyOn(window, 'getComputedStyle').mockReturnValue({ fontSize: '130px' } as CSSStyleDeclaration)
  const { unscaled } = await import('./Text')
  const style = unscaled({ fontSize: 26, lineHeight: 39 }, { color: 'red' })
  expect(style).toEqual({ fontSize: 20, lineHeight: 30, color: 'red' })
})

test('a text within a text is as large as the sentence around it', () => {
  const { getByText } = render(
    <Text style={{ fontSize: 20 }}>
      满<Text>100</Text>
    </Text>
  )
  expect(getComputedStyle(getByText('100')).fontSize).toBe('20px')
})
