/*
 * Plays a shopper who presses through the address list, the address form, the settlement and an
 * order's address block, against a simulated service. `choosing` opens the list for a caller with
 * a callback, `settling` opens the settlement for a given user, and both hand back the means to
 * press on. The tests then read the screen on top, what the callback was given, and the bodies of
 * the requests that `world` has kept. Replies can be refused or held back there, so that a test
 * can act before they arrive.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, startShop, world } from '../../../simulator/renderScene'
import { api, portable } from '../../../simulator/services/catalog'
import { goods } from '../../../simulator/services/samples/goods'
import { changeAddress } from '../../../simulator/services/shop/addresses'
import { shoppers } from '../../../simulator/services/shop/customers'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { pressBackKey } from '../../toolkit/backKey'
import { addressStore } from './addressStore'
import { OrderAddressBlock } from './OrderAddressBlock'

const [LIST, FORM, SETTLEMENT] = ['AddressManagerPage', 'AddOrEditAddressPage', 'GroupPurchaseOrderPreview'] as const
const type = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } })
/** A button ignores a second press that follows at once. */
const later = () => vi.setSystemTime(Date.now() + 1000)
/**
 * Deletions count here too: they go to the same service as edits, only with another status.
 */
const edits = () => world.requests(portable.EDIT_ADDRESS_MS)

/** The words of the list's row that is ticked. */
const marked = () => screen.getAllByRole('checkbox', { checked: true }).at(-1)?.parentElement?.textContent

async function fillIn(press: (name: string) => Promise<void>) {
  type('收货人', '周小满')
  type('手机号码', '13900010003')
  type('详细地址', '海月路8号')
  // The order matters: the region line opens the picker, and each place leads to the choice below
  // it, down to the district.
  for (const place of ['所在地区', '广东省', '深圳市', '南山区']) await press(place)
}

/**
 * The caller holds address 100011, the one of 林建国, so tests on that row touch the caller's own
 * address. `prepare` changes what the service holds or answers.
 */
async function choosing(prepare?: () => void) {
  const onSelectAddress = vi.fn()
  const shop = await renderScene(LIST, { params: { choseAddress: true, selectedId: 100011, onSelectAddress }, prepare })
  const edit = async (name: string) => {
    await shop.press(`编辑${name}的地址`)
    await shop.opened(FORM)
  }
  const remove = async (name: string) => {
    await edit(name)
    await shop.press('删除')
    // The form's button and the one that confirms carry the same word. Waiting for the question
    // makes sure that the second press meets the dialog.
    await screen.findByText('确定删除收货地址吗？')
    await shop.press('删除')
  }
  return { ...shop, onSelectAddress, edit, remove }
}

test('the caller hears of a deletion only when its own address is gone, and the last address stays', async () => {
  const { remove, opened, onSelectAddress } = await choosing()
  await remove('林晓峰')
  await opened(LIST)
  // Address 100012 was deleted while the caller holds 100011, so there is nothing to tell.
  expect(onSelectAddress).not.toHaveBeenCalled()

  await remove('林建国')
  await opened(LIST)
  // Now the caller's own address is gone, and it is given the default one, 100010, in its place.
  expect(onSelectAddress).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ id: 100010 }))
  expect(marked()).toContain('林晓雨')

  await remove('林晓雨')
  await screen.findByText('至少保留一个收货地址')
  // Still the two deletions from before: the last address is refused without a request.
  expect(edits()).toHaveLength(2)
})

test('a deleted address does not stay with the caller when the reload fails', async () => {
  const { edit, press, opened, onSelectAddress } = await choosing()
  await edit('林建国')
  // The deletion itself succeeds and only the reload after it is refused. The store has taken the
  // address out of its list by then, so the caller can still be given 100010.
  world.refuse(portable.ADDRESS_LIST_MS)
  await press('删除')
  await screen.findByText('确定删除收货地址吗？')
  await press('删除')
  await opened(LIST)
  expect(onSelectAddress).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ id: 100010 }))
})

test('a save reads the fields as they are, is sent once, and without a settlement goes back one screen', async () => {
  const { edit, press, opened, onSelectAddress } = await choosing()
  await edit('林建国')
  // Without its emoji this name is empty, so the press below can't save. The next name passes, and
  // the short phone number stops the save instead.
  type('收货人', '😀')
  await press('保存并使用')
  type('收货人', '林 建军😀')
  type('手机号码', '2380001')
  await press('保存并使用')
  await screen.findByText('手机格式错误，请重新填写')
  expect(edits()).toEqual([])

  type('手机号码', '13900010011')
  // While the reply is held back the form stays open, which gives the second press its chance.
  // Moving the clock on first gets that press past the button's own guard, so it is the save that
  // must refuse it.
  const release = world.hang(portable.EDIT_ADDRESS_MS)
  for (const _ of [1, 2]) {
    later()
    await press('保存并使用')
    await vi.waitFor(() => expect(edits()).not.toEqual([]))
  }
  release()
  await opened(LIST)
  // The array must match in length too, so a second request would fail here. The space within the
  // name stays, the emoji goes.
  expect(edits().map(({ body }) => body)).toMatchObject([{ id: 100011, name: '林 建军', phone: '13900010011' }])
  expect(onSelectAddress).toHaveBeenCalledExactlyOnceWith(edits()[0]?.body)
})

test('without a settlement below, the list marks the new address that its caller was given', async () => {
  const { press, opened, onSelectAddress } = await choosing()
  await press('新增收货地址')
  await opened(FORM)
  await fillIn(press)
  await press('保存并使用')
  await opened(LIST)
  expect(onSelectAddress).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ name: '周小满' }))
  // The list was opened with 100011 selected, yet the tick follows what the caller was given last.
  expect(marked()).toContain('周小满')
})

async function settling(user: string) {
  const purchaseList = [{ skuId: goods.washer.skuId, quantity: 1, campaignId: null, instanceId: -1 }]
  const shop = await renderScene(SETTLEMENT, { user, params: { purchaseList } })
  /** The settlement is on top again, shows the receiver and has priced the order for them. */
  const goesTo = async (name: string) => {
    await shop.opened(SETTLEMENT)
    // Both checks throw until they hold, and `waitFor` tries again. The last preview counts, since
    // an earlier one may have priced the order for another address.
    await vi.waitFor(() => {
      screen.getByText(name)
      expect(world.requests(api.GROUP_PURCHASE_ORDER_PREVIEW).at(-1)?.body.name).toBe(name)
    })
  }
  return { ...shop, goesTo }
}

test('a first address is added from the settlement, and the order goes there', async () => {
  const { press, opened, goesTo } = await settling(shoppers.newcomer.userId)
  // A newcomer has no address to choose from, so the settlement leads straight to the form, and
  // the save leads straight back.
  await press('添加收货地址')
  await opened(FORM)
  await fillIn(press)
  await press('保存并使用')
  await goesTo('周小满')
})

test('a form that was saved under another screen takes no second save: it goes as soon as it shows again', async () => {
  const { press, opened, host, goesTo } = await settling(shoppers.newcomer.userId)
  await press('添加收货地址')
  await opened(FORM)
  await fillIn(press)
  const release = world.hang(portable.ADD_ADDRESS_MS)
  await press('保存并使用')
  // The form is covered while its save is still under way. It mustn't close the screen above it
  // when the reply comes.
  act(() => NavigationHelper.open('MiddlePage'))
  await opened('MiddlePage')
  release()
  await screen.findByText('添加成功')
  // One press of the back key uncovers the form, which then leaves by itself: two screens close,
  // and the settlement is on top.
  act(host.pressBack)
  await goesTo('周小满')
})

test('an address saved from the list returns to whoever opened that, and for a seckill to the list', async () => {
  const { press, opened, goesTo } = await settling(shoppers.member.userId)
  const rename = async (from: string, to: string) => {
    await opened(LIST)
    await press(`编辑${from}的地址`)
    await opened(FORM)
    type('收货人', to)
    await press('保存并使用')
  }
  await press('林晓雨')
  await rename('林建国', '林建军')
  // The order was going to 林晓雨. Saving another address from the list also chooses it for the
  // order.
  await goesTo('林建军')

  // An invoice is being filled in over the settlement.
  act(() => NavigationHelper.open('InvoiceListPage'))
  await opened('InvoiceListPage')
  // The settlement still lies further down, but this list was opened from the invoices, so the
  // save must stop there and not fall through to the settlement.
  act(() => NavigationHelper.open(LIST, { choseAddress: true }))
  await rename('林建军', '林建国')
  await opened('InvoiceListPage')

  const onSelectAddress = vi.fn()
  // With `fromSeckill` the save closes the form alone. The list stays, ticks the saved address and
  // tells the caller, although the caller had 100010.
  act(() => NavigationHelper.open(LIST, { choseAddress: true, fromSeckill: true, selectedId: 100010, onSelectAddress }))
  await rename('林晓峰', '林晓岭')
  await opened(LIST)
  expect(onSelectAddress).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ id: 100012, name: '林晓岭' }))
  expect(marked()).toContain('林晓岭')
})

test('an address whose region has changed opens the picker, and is saved only with a new one', async () => {
  // The region tree doesn't know this code, so the address counts as out of date, and the form
  // asks for a region as soon as it opens.
  const { edit, press, opened } = await choosing(() =>
    changeAddress(shoppers.member, 100011, { divisionCode: '330199' })
  )
  await edit('林建国')
  await screen.findByText('地区信息发生变更,请重新选择')
  await press('保存并使用')
  // The second press on 浙江省 goes back to the provinces. Choosing 江苏省 there must drop 宁波市, which
  // belongs to the old province, so the tabs hold the new pair and an open third place.
  for (const place of ['浙江省', '宁波市', '浙江省', '江苏省', '苏州市']) await press(place)
  expect(screen.getAllByRole('tab').map((tab) => tab.textContent)).toEqual(['江苏省', '苏州市', '请选择'])
  await press('姑苏区')
  await press('保存并使用')
  await opened(LIST)
  // One entry proves that the press on save before the region was chosen sent nothing.
  expect(edits().map(({ body }) => body.fullDivisionName)).toEqual(['江苏省 苏州市 姑苏区'])
})

test('the back key and the back button ask before a change is lost', async () => {
  const { edit, press, opened, top } = await choosing()
  await edit('林建国')
  type('详细地址', '别处')
  // Both ways out must ask: the key is answered with "cancel" and leaves the form on top, the
  // button is answered with "confirm" and leaves without saving.
  act(() => void pressBackKey())
  await press('取消')
  expect(top().scene).toBe(FORM)
  await press('返回')
  await press('确定')
  await opened(LIST)
})

test('the iPhone’s swipe, which asks nothing, rests while a change could be lost', async () => {
  const { edit, opened } = await choosing()
  await edit('林建国')
  // Read anew at each call. Without a router it would be undefined, which fails both checks below
  // instead of passing for false.
  const isPaused = () => NavigationHelper.router?.isSwipeBackPaused
  const address = screen.getByLabelText<HTMLInputElement>('详细地址').value
  expect(isPaused()).toBe(false)
  type('详细地址', '别处')
  expect(isPaused()).toBe(true)
  // The pause belongs to the form and not to the app: a screen above it can be swiped away, and
  // once the form shows again its unsaved change counts again.
  act(() => NavigationHelper.open('MiddlePage'))
  await opened('MiddlePage')
  expect(isPaused()).toBe(false)
  act(() => NavigationHelper.pop())
  await opened(FORM)
  expect(isPaused()).toBe(true)
  // Typing the old text back leaves nothing to lose, since it is the values that count and not the
  // typing.
  type('详细地址', address)
  expect(isPaused()).toBe(false)
})

test('a list that could not be loaded is no empty list, and the retry brings it', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  // Failing once lets the retry through. Until then the list must not offer to add an address, as
  // it would to someone who has none.
  const { press, onSelectAddress } = await choosing(() => world.fail(portable.ADDRESS_LIST_MS, { once: true }))
  await screen.findByText('加载失败，请重新加载')
  expect(screen.queryByText('新增收货地址')).toBeNull()
  await press('重新加载')
  await press('林晓峰')
  expect(onSelectAddress).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ id: 100012 }))
})

test('the block of an order shows the default address, and reports only another choice', async () => {
  const { press, opened } = await startShop()
  // The block reads the shared store, so its list has to be there before the first render. Forcing
  // skips any copy on the device.
  await addressStore.fetchList(true)
  // Plays the parent, which hands a reported address back as the initial one. `block` and
  // `rerender` are declared further down, so this works only as long as the block reports nothing
  // during its first render.
  const onAddressChange = vi.fn((initialAddress) => rerender(<OrderAddressBlock {...{ ...block, initialAddress }} />))
  const block = { canChangeAddress: true, onAddressChange }
  const { container, rerender } = render(<OrderAddressBlock {...block} />)
  // Of equal texts the last is pressed, which is to be the list's.
  container.parentElement?.prepend(container)
  expect(container.textContent).toBe('林晓雨138****0001默认地址上海市 上海市 浦东新区 海棠路88弄6号1202室')

  rerender(<OrderAddressBlock {...block} initialAddress={addressStore.getAddressById(100011)} />)
  // The first choice is the address the block already shows, and isn't reported. The second is
  // 100012, and is. The block itself is pressed by the same text both times, because the first
  // choice changes nothing.
  for (const choice of [/^浙江省 杭州市/, /^西藏自治区 拉萨市/]) {
    later()
    fireEvent.click(within(container).getByText(/^浙江省 杭州市/))
    await opened(LIST)
    await screen.findByLabelText('编辑林建国的地址')
    await press(choice)
    await opened('MiddlePage')
  }
  expect(onAddressChange).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ id: 100012 }))
  expect(container.textContent).toContain('林晓峰')
})
