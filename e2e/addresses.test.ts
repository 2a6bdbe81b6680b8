/*
 * Drives the address book and the order form of a simulated phone shop and checks what the shopper
 * sees against the shop's own records. The first test walks one address from its entry to its
 * deletion, with two failed saves on the way. The next two share `ordering`, which opens an order
 * form, picks an address that isn't the default and hands back `payTo` to finish the order and
 * check its receiver. The last works on the name field alone and sends input method events through
 * Chrome's debugging protocol.
 */
import { expect, test } from 'vitest'
import { portable } from '../simulator/services/catalog'
import { goods } from '../simulator/services/samples/goods'
import { addressesOf } from '../simulator/services/shop/addresses'
import { shoppers } from '../simulator/services/shop/customers'
import { ordersOf } from '../simulator/services/shop/orders'
import { openScene, quiet, world } from './phone'
import { field, press, text } from './presses'

/**
 * Reads the simulator's records, not the screen, and marks the default with a star. A test can
 * thus check in one comparison who is listed, in which order, and that the default has moved.
 */
const stored = () => addressesOf(shoppers.regular).map(({ name, isDefault }) => (isDefault ? `${name}*` : name))

test('a shopper adds an address against refusals, edits it, makes it the default and deletes it', async () => {
  const page = await openScene('AddressManagerPage', { userId: '10002' })
  const formGone = () => field(page, '收货人').waitFor({ state: 'detached' })
  await text(page, '新增收货地址').tap()
  await field(page, '收货人').pressSequentially('陈小满')
  // Nothing taps the phone number field: the next line types into whatever has the focus, so Enter
  // has to move it on from the name.
  await page.keyboard.press('Enter')
  await page.keyboard.type('1390001000299')
  for (const place of ['所在地区', '广东省', '深圳市', '南山区']) await text(page, place).tap()
  await field(page, '详细地址').pressSequentially('海月路 8号😀')

  // A refusal is an answer of the shop and shows its own words, while a failure shows the general
  // network message. Both hold for one request, so the third press on save gets through.
  world.refuse(portable.ADD_ADDRESS_MS, { once: true, desc: '暂时无法保存' })
  await press(page, '保存')
  await text(page, '暂时无法保存').waitFor()
  world.fail(portable.ADD_ADDRESS_MS, { once: true })
  await press(page, '保存')
  await text(page, '网络异常，请重试或联系客服').waitFor()
  const typed = await Promise.all(['收货人', '手机号码', '详细地址'].map((name) => field(page, name).inputValue()))
  // The form keeps the input after both errors, already trimmed: 13 digits were typed and the
  // first 11 stay, and the emoji is gone from the address.
  expect(typed).toEqual(['陈小满', '13900010002', '海月路 8号'])
  await press(page, '保存')
  await formGone()
  await text(page, '广东省 深圳市 南山区 海月路 8号').waitFor()

  await page.getByLabel('编辑陈小满的地址').tap()
  await field(page, '收货人').tap()
  await page.getByLabel('清除').tap()
  await page.keyboard.type('陈立夏')
  await page.getByRole('switch').tap()
  await press(page, '保存')
  await formGone()
  expect(stored()).toEqual(['陈家明', '陈立夏*'])

  await page.getByLabel('编辑陈立夏的地址').tap()
  // The default address can't be switched off here, but it can still be deleted.
  expect(await page.getByRole('switch').isDisabled()).toBe(true)
  await text(page, '删除').tap()
  await text(page, '确定删除收货地址吗？').waitFor()
  await press(page, '删除')
  await formGone()
  expect(stored()).toEqual(['陈家明'])
  expect(await text(page, '陈立夏').count()).toBe(0)
})

const { member } = shoppers
const shownTo = {
  林晓雨: '上海市 上海市 浦东新区 海棠路88弄6号1202室',
  林建国: '浙江省 杭州市 西湖区 桂雨路16号 云栖苑3幢501'
}

/** At the order form of a washing machine, with an address that isn't the default one. */
async function ordering() {
  const purchaseList = [{ skuId: goods.washer.skuId, quantity: 1, campaignId: null, instanceId: -1 }]
  const page = await openScene('GroupPurchaseOrderPreview', { userId: member.userId, params: { purchaseList } })
  const before = ordersOf(member).length
  await text(page, '应付：¥2619').waitFor()
  // The first press opens the list from the address now in the form, the second picks another one
  // in that list.
  await press(page, '林晓雨')
  await press(page, '林建国')
  await text(page, shownTo.林建国).waitFor()
  const payTo = async (name: keyof typeof shownTo) => {
    await text(page, shownTo[name]).waitFor()
    await text(page, '应付：¥2619').waitFor()
    await press(page, '去支付')
    await page.getByRole('button', { name: '支付成功', exact: true }).click()
    await text(page, '查看订单').waitFor()
    // New orders stand at the front of the list. With 3 orders before and 4 now, the slice takes
    // just the first, and a second order made by mistake would fail the match.
    const made = ordersOf(member).slice(0, ordersOf(member).length - before)
    expect(made).toMatchObject([{ paymentPrice: 2619, receiver: { name } }])
  }
  return { page, payTo }
}

test('an address list that fails behind the order form takes no address away', async () => {
  const { page, payTo } = await ordering()
  const mend = world.refuse(portable.ADDRESS_LIST_MS)
  await press(page, '林建国')
  await text(page, '系统繁忙，请稍后再试').waitFor()
  await text(page, '选择收货地址').waitFor()
  // Screens lie on top of each other and each may have its own back button, so the last visible
  // one belongs to the top screen.
  await page.getByLabel('返回').filter({ visible: true }).last().tap()
  await payTo('林建国')
  mend()
})

test('an address that is deleted on the way to an invoice is not ordered to', async () => {
  const { page, payTo } = await ordering()
  for (const step of ['发票', '增值税专用发票', '其他地址']) await press(page, step)
  await page.getByLabel('编辑林建国的地址').tap()
  await press(page, '删除')
  await text(page, '确定删除收货地址吗？').waitFor()
  await press(page, '删除')
  await field(page, '收货人').waitFor({ state: 'detached' })
  await quiet(page)
  await page.getByLabel('返回').filter({ visible: true }).last().tap()
  await page.getByLabel('关闭').filter({ visible: true }).last().tap()
  // With the chosen address deleted two screens deeper, the form has to fall back to the other
  // one, and the order must carry that name too.
  await payTo('林晓雨')
})

test('a word that is still being composed is not cut at the limit of its field', async () => {
  const page = await openScene('AddOrEditAddressPage')
  const inputMethod = await page.context().newCDPSession(page)
  const name = field(page, '收货人')
  const start = '林'.repeat(13)
  await name.pressSequentially(start)
  // Each step replaces the whole composition. The last makes 13 + 11 = 24 characters, far over the
  // limit, and must still stand in full.
  for (const spelling of ['x', 'xiao', 'xiao yu jia']) {
    const caret = spelling.length
    await inputMethod.send('Input.imeSetComposition', { text: spelling, selectionStart: caret, selectionEnd: caret })
    expect(await name.inputValue()).toBe(start + spelling)
  }
  await inputMethod.send('Input.insertText', { text: '晓雨家' })
  // Once the word is final the limit applies: 13 + 3 = 16 characters are cut to 15, so the last
  // one is dropped.
  await expect.poll(() => name.inputValue()).toBe(`${start}晓雨`)
})
