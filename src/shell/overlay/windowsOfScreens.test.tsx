/*
 * Runs scenes in the simulator and checks that whatever opens over a screen belongs to that
 * screen: it hides when the screen is covered, returns with it and goes when it goes. Most tests
 * open something, put TestPage over it or under it with `cover`, move on by the back key or
 * NavigationHelper, and read the outcome through `seen`. Because `seen` leaves out covered
 * dialogs, an empty list can mean closed or merely hidden, so a test that must tell them apart
 * goes back and looks again.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, startShop } from '../../../simulator/renderScene'
import { shoppers } from '../../../simulator/services/shop/customers'
import { ask } from '../../kit/modal/ask'
import { pressBackKey } from '../../toolkit/backKey'
import { pickImage } from '../../toolkit/imagePicker'
import { TextInput } from '../../toolkit/TextInput'
import { isCovered } from '../../toolkit/windowLayer'
import { NavigationHelper } from '../router/NavigationHelper'

const pickerTexts = { title: '选择图片', takePhotoButtonTitle: '拍照', cancelButtonTitle: '取消' }

/** The words of the dialogs that lie under no other screen. */
const seen = () =>
  screen
    .queryAllByRole('dialog', { hidden: true })
    .filter((dialog) => !isCovered(dialog))
    .map(({ textContent }) => textContent)

/**
 * Resolves only when the new scene has opened, so what a test shows next belongs to TestPage and
 * not to the screen below.
 */
async function cover(opened: (scene: 'TestPage') => Promise<void>) {
  NavigationHelper.open('TestPage')
  await opened('TestPage')
}

const goBack = () => act(async () => void pressBackKey())

// The first press finds the dialog covered and so takes TestPage away; the second finds it in
// front and closes it, while the order page stays.
test('a dialog hides with its screen, leaves the back key to the next one, and comes back', async () => {
  const { press, opened } = await renderScene('CommonOrderDetailPage', { params: { orderCode: 'LD8801000100' } })
  await press('取消订单')
  await vi.waitFor(() => expect(seen()).toHaveLength(1))
  const dialogs = seen()
  await cover(opened)
  expect(seen()).toEqual([])
  await goBack()
  await vi.waitFor(() => expect(seen()).toEqual(dialogs))
  await goBack()
  expect(seen()).toEqual([])
  expect(NavigationHelper.router?.top?.routeName).toBe('CommonOrderDetailPage')
})

test('the back key closes a message before the sheet under it', async () => {
  const { press, top } = await renderScene('CommonOrderDetailPage', { params: { orderCode: 'LD8801000100' } })
  await press('取消订单')
  await vi.waitFor(() => expect(seen()).toHaveLength(1))
  const sheet = seen()
  // Opened over the sheet on the same screen, so two presses are needed: the first takes this
  // message, the second the sheet.
  act(() => myAlert('库存不足'))
  await goBack()
  expect(seen()).toEqual(sheet)
  await goBack()
  expect(seen()).toEqual([])
  expect(top().scene).toBe('CommonOrderDetailPage')
})

test('the back key closes what a press beside it closes, and not the page with all that was chosen there', async () => {
  const { opened, top } = await startShop()
  await cover(opened)
  act(() => void showModal(<TextInput />, { position: 'bottom' }))
  await goBack()
  expect([seen(), top().scene]).toEqual([[], 'TestPage'])
})

// Both ways of closing are tried across screens: `hideModal` above reaches only the message there,
// while the function that `showModal` returned closes its own modal even when that is covered.
test('a global modal waits below with what was typed, whatever the screen above shows and closes meanwhile', async () => {
  const { opened } = await startShop()
  const close = await act(async () => showModal(<TextInput placeholder="抬头" />))
  fireEvent.change(screen.getByPlaceholderText('抬头'), { target: { value: '家电' } })
  await cover(opened)
  act(() => myAlert('库存不足'))
  expect(seen()).toEqual([expect.stringContaining('库存不足')])
  act(() => hideModal())
  expect(seen()).toEqual([])
  await goBack()
  expect(seen()).toHaveLength(1)
  // The typed value lives in the input alone, so finding it proves that the modal stayed mounted
  // under TestPage and was not drawn anew.
  screen.getByDisplayValue('家电')

  await cover(opened)
  act(() => close())
  await goBack()
  expect(seen()).toEqual([])
})

test('what a page says as it closes stays, what a covered one had open goes with it', async () => {
  const { opened } = await startShop()
  await cover(opened)
  act(() => myAlert('订单已取消'))
  // TestPage is in front when it is replaced, so its message is taken for its last word and
  // outlives it, and then outlives ConsolePage too.
  NavigationHelper.open('ConsolePage', { type: 'replace' })
  await opened('ConsolePage')
  expect(seen()).toEqual([expect.stringContaining('订单已取消')])
  act(() => NavigationHelper.pop())
  expect(seen()).toEqual([expect.stringContaining('订单已取消')])
  act(() => hideModal())

  await cover(opened)
  act(() => svAlert.show('客服热线'))
  // Pushed this time, not put in its place: TestPage is covered when `popTo` removes both screens,
  // so its message goes too.
  NavigationHelper.open('ConsolePage')
  await opened('ConsolePage')
  act(() => NavigationHelper.popTo('MiddlePage'))
  expect(seen()).toEqual([])
})

test('a question goes with its screen, and then nothing follows from it', async () => {
  const { opened, press } = await startShop()
  const answers: unknown[] = []
  // The promise of `ask` is deliberately not awaited: it settles only with an answer, so act would
  // wait for a press that comes later.
  const pose = (text: string) => act(async () => void ask(text, { yes: '删除' }).then((answer) => answers.push(answer)))
  await cover(opened)
  await pose('删除地址？')
  await press('删除')
  expect([answers, seen()]).toEqual([[true], []])

  // The same question ends without a press here. Its promise still settles, with undefined, so the
  // caller isn't left waiting and can tell this from the true of a press.
  await pose('删除地址？')
  NavigationHelper.open('ConsolePage', { type: 'replace' })
  await opened('ConsolePage')
  await vi.waitFor(() => expect([answers, seen()]).toEqual([[true, undefined], []]))
})

test('the next user reads nothing that was open for the last', async () => {
  const { host } = await startShop()
  act(() => myAlert('陈家明，佛山市'))
  act(() => host.signIn(shoppers.regular.userId))
  await vi.waitFor(() => expect(seen()).toEqual([]))
})

test.each<[string, (input: Element) => void]>([
  ['the shopper has chosen', (input) => fireEvent.change(input)],
  ['the shopper has given up', (input) => fireEvent(input, new Event('cancel'))],
  ['the screen has gone', () => NavigationHelper.pop()]
])('the input that opens the album stays in the page until %s', async (_end, end) => {
  // Keeps a real file chooser out of the test and records the element that was clicked, which is
  // how the input is found below.
  const click = vi.spyOn(HTMLInputElement.prototype, 'click').mockReturnValue()
  const { press, opened } = await startShop()
  await cover(opened)
  act(() => void pickImage({ ...pickerTexts, chooseFromLibraryButtonTitle: '从相册选择' }))
  await press('从相册选择')
  const input = click.mock.contexts[0] as HTMLInputElement
  expect(input.isConnected).toBe(true)
  act(() => end(input))
  // The input must outlast the click, since its change or cancel event comes later. The last case
  // fires neither event, so there the end of the screen has to remove it.
  await vi.waitFor(() => expect(input.isConnected).toBe(false))
})

test('the loading mark stays with the screen that waits', async () => {
  const { host, opened } = await startShop()
  const marks = () => screen.queryAllByText('正在加载...').filter((mark) => !isCovered(mark)).length
  const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 10)))
  // Counts covered windows too, which `marks` leaves out. An overlay that had only become
  // invisible would still raise this number above `before`.
  const layers = () => host.views.place.querySelectorAll('[data-windows] > *').length
  const before = layers()
  const end = showGlobalLoading(false)
  await settle()
  expect(marks()).toBe(1)
  await cover(opened)
  expect(marks()).toBe(0)
  // The overlay below belongs to another screen, so this call opens a second one; ending it leaves
  // the first in place but covered, hence 0 and then 1 after going back.
  const endAbove = showGlobalLoading(false)
  await settle()
  expect(marks()).toBe(1)
  endAbove()
  await settle()
  expect(marks(), 'the call below still waits').toBe(0)
  await goBack()
  expect(marks()).toBe(1)
  // The mark was deleted by the first call, so this second one does nothing and can't close the
  // overlay of the call that still waits.
  endAbove()
  await settle()
  expect(marks(), 'a mark ends once').toBe(1)
  end()
  await settle()
  expect([marks(), layers()], 'nothing of it is left').toEqual([0, before])

  await cover(opened)
  // The returned function is dropped, as by a call that never ends: only the pop can take this
  // overlay away.
  showGlobalLoading(false)
  await settle()
  act(() => NavigationHelper.pop())
  await vi.waitFor(() => expect([marks(), layers()], 'it goes with its screen').toEqual([0, before]))
})

test('a tab whose call hangs can be used again after a visit to another one', async () => {
  const { host } = await startShop()
  const turnTo = async (tab: string) => {
    act(() => host.views.openTab(tab, 0))
    await vi.waitFor(() => expect(host.views.showing?.element.textContent).not.toBe(''))
  }
  // Looks only inside the view that is showing, so a mark in another tab isn't counted.
  const marks = () => host.views.showing?.element.querySelectorAll('[role=status]').length
  await turnTo('RodizEdez_Mine')
  showGlobalLoading(false)
  await vi.waitFor(() => expect(marks()).toBe(1))
  await turnTo('RodizEdez_Category')
  await turnTo('RodizEdez_Mine')
  // Nobody has ended the mark: leaving the tab was enough, so a hanging call can't block it for
  // good.
  await vi.waitFor(() => expect(marks()).toBe(0))
})

test('what a page leaves behind stays in its own view when another one has come to the front', async () => {
  const { host } = await startShop()
  // Taken before the second view opens, because NavigationHelper.router then points to that view's
  // router while the replacement is still to finish in this one.
  const { router } = NavigationHelper
  act(() => myAlert('订单已取消'))
  NavigationHelper.open('ConsolePage', { type: 'replace' })
  act(() => host.views.open(JSON.stringify({ actionID: 102003 })))
  await vi.waitFor(() => expect(router?.top?.routeName).toBe('ConsolePage'))
  expect(NavigationHelper.router).not.toBe(router)
  // The replacement ends while the other view is in front. The message must stay with the view
  // where it was shown, and is read there once the front view has closed.
  expect(host.views.showing?.element.textContent).not.toContain('订单已取消')
  act(() => host.views.close())
  expect(seen()).toEqual([expect.stringContaining('订单已取消')])
})
