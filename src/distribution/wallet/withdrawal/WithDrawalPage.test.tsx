/*
 * Drives the withdrawal form through a rendered scene against simulated services, from filling it
 * in to the request that reaches the service. Most cases share one helper that enters an amount, a
 * bank and an area and leaves the agreement open. Replies are held, failed or refused per service,
 * so each test decides what the page knows at the moment of a press. The results are read from the
 * screen and from the request bodies that the simulated world has recorded.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, world } from '../../../../simulator/renderScene'
import { api } from '../../../../simulator/services/catalog'
import { steps } from '../../../../simulator/services/desk/distributors'
import { shoppers } from '../../../../simulator/services/shop/customers'
import { distributorOf, withdrawalStatus } from '../../../../simulator/services/shop/distributors'
import { httpClient } from '../../../foundation/net/httpClient'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import { pressBackKey } from '../../../toolkit/backKey'
import { isCovered } from '../../../toolkit/windowLayer'
import { AreaPickerStore } from './AreaPickerStore'

const AGREE = '同意《用户提现服务协议》'

/**
 * Finds an input by its accessible name and throws if there is none, so each use also checks that
 * the field is shown.
 */
const field = (title: string) => screen.getByRole<HTMLInputElement>('textbox', { name: title })
/**
 * One change event carries the whole new text; it replaces what the field held.
 */
const type = (title: string, value: string) => fireEvent.change(field(title), { target: { value } })
/**
 * Bodies of all applications sent so far, including those that failed or were refused.
 */
const applications = () => world.requests(api.WITHDRAWAL_APPLY).map(({ body }) => body)

/** The form with an amount, a bank and an area, but not yet agreed to. */
async function fillForm(prepare?: () => void) {
  // Prepare lets a test hold or refuse a service before the form asks for its data.
  const shop = await renderScene('WithDrawalPage', { prepare })
  type('提现金额', '20.5')
  await shop.pressAll('开户行', '华江银行', '确认', '所属地区', '广东省', '佛山市')
  return shop
}

test('a card that comes late fills only untouched fields, and what is shown is sent, once', async () => {
  // Replaced inside prepare by the function that releases the held reply.
  let sendCard = () => {}
  const { pressAll, opened } = await fillForm(() => {
    sendCard = world.hang(api.WITHDRAWAL_DATA)
  })
  // Typed while the card is still on its way, so this field counts as touched and the name
  // doesn't.
  type('银行卡号', '6200 1234 5678')
  sendCard()
  // The saved name on the screen proves that the card has arrived; only then is the typed number
  // worth checking.
  await screen.findByDisplayValue('林晓雨')
  expect(field('银行卡号').value).toBe('6200 1234 5678')

  await pressAll('申请提现')
  await screen.findByText('请先阅读提现服务协议')
  // With the reply held, the second press below falls into the running application and must not
  // send another.
  const reply = world.hang(api.WITHDRAWAL_APPLY)
  await pressAll(AGREE, '申请提现', '申请提现')
  reply()
  await screen.findByText('提现申请成功')
  // Exactly one body: the amount is still text, the card number has lost its spaces, and the
  // district is the city's id, not the province's.
  expect(applications()).toEqual([
    {
      amount: '20.5',
      name: '林晓雨',
      mobile: '13800010001',
      cardNumber: '620012345678',
      bankName: '华江银行',
      bankId: 1,
      bankDistrictId: 303
    }
  ])

  // Not only its button ends the form.
  act(() => void pressBackKey())
  // The back key closes the dialog of success, and that alone must lead to the wallet.
  await opened('MywalletPage')
})

test('after no reply and after a refusal the form stays, and can be sent again', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { pressAll } = await fillForm()
  // Only the first request fails; the form must be usable again for the next.
  world.fail(api.WITHDRAWAL_APPLY, { once: true })
  await pressAll(AGREE, '申请提现')
  await screen.findByText('网络异常，请重试或联系客服')

  // The service takes no withdrawal while another is under way, and says so in a dialog.
  const earlier = { id: 4, amount: 10, status: withdrawalStatus.UNDER_WAY, createdTime: 1 }
  // Puts the simulated service into the state in which it refuses by rule.
  distributorOf(shoppers.member).withdrawals.unshift(earlier)
  await pressAll('申请提现', '我知道了')
  // Pays out the earlier withdrawal, so that it no longer blocks a new one.
  steps(shoppers.member)
    .find(({ action }) => action === '打款')
    ?.run()
  await pressAll('申请提现')
  await screen.findByText('提现申请成功')
  // One got no reply, one was refused, one was accepted.
  expect(applications()).toHaveLength(3)
})

test('a success that comes after the form has been left still refreshes the wallet', async () => {
  const { pressAll, opened } = await fillForm()
  const reply = world.hang(api.WITHDRAWAL_APPLY)
  await pressAll(AGREE, '申请提现')
  act(() => NavigationHelper.open('MywalletPage', { type: 'replace' }))
  await opened('MywalletPage')
  const loads = () => world.requests(api.WALLET_QUERYACCOUNTINFO)
  // The first load is the wallet page's own; the second, below, can only come from the late
  // success.
  await vi.waitFor(() => expect(loads()).toHaveLength(1))
  reply()
  await vi.waitFor(() => expect(loads()).toHaveLength(2))
})

test('areas that come late wait below the next screen', async () => {
  // Keeps the promise of the load that the press starts, so that the test can wait for its end.
  const load = vi.spyOn(AreaPickerStore.prototype, 'getDivisionList')
  const { pressAll, opened } = await renderScene('WithDrawalPage')
  const reply = world.hang(api.GET_DISTRICT_TREE)
  await pressAll('所属地区')
  act(() => NavigationHelper.open('WithDrawalRecordPage'))
  await opened('WithDrawalRecordPage')
  reply()
  expect(await act(() => load.mock.results[0]?.value)).toBe(true)
  // The picker has opened, but beneath the records page that came in the meantime.
  expect(isCovered(await screen.findByText('选择地区'))).toBe(true)
})

test('a wheel without banks changes nothing, and without a bank nothing is sent', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { pressAll } = await renderScene('WithDrawalPage', { prepare: () => world.refuse(api.GET_BANKLIST) })
  type('提现金额', '20')
  await pressAll('开户行', '确认', '所属地区', '广东省', '佛山市', AGREE)
  // Spied on only now, so that the requests made while the page loaded don't count.
  const post = vi.spyOn(httpClient, 'post')
  await pressAll('申请提现')
  screen.getByText('请选择')
  expect(screen.queryByText('确认')).toBeNull()
  expect(post).not.toHaveBeenCalled()
})

test('the areas are asked for until they have come, and the form keeps its area until a new one is complete', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const prepare = () => world.refuse(api.GET_DISTRICT_TREE, { once: true, desc: '暂无地区' })
  const { pressAll } = await renderScene('WithDrawalPage', { prepare })
  await pressAll('所属地区')
  await screen.findByText('暂无地区')
  expect(screen.queryByText('选择地区')).toBeNull()

  // The second request brings the areas. The last press opens the picker again, now at the chosen
  // city.
  await pressAll('所属地区', '广东省', '佛山市', '所属地区')
  expect(await screen.findByRole('checkbox', { name: '佛山市' })).toBeDefined()
  await pressAll('广东省', '浙江省')
  // Another province drops the old city from the tabs, while the form behind still shows the
  // complete former area.
  expect(screen.getAllByRole('tab').map((tab) => tab.textContent)).toEqual(['浙江省', '请选择'])
  screen.getByText('广东省佛山市')
  await pressAll('宁波市')
  screen.getByText('浙江省宁波市')
  // Three presses on the row made two requests: the refused one and the one that succeeded. After
  // that the areas are kept.
  expect(world.requests(api.GET_DISTRICT_TREE).map(({ body }) => body)).toEqual([{ bankId: 1 }, { bankId: 1 }])
})
