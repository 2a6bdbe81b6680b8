/*
 * Runs the two record pages in a simulated app and checks what they show, ask for and report.
 * Clipboard, console and service failures are arranged before the step that needs them, and the
 * reports are compared at the end.
 */
import { fireEvent, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, world } from '../../../simulator/renderScene'
import { api, portable } from '../../../simulator/services/catalog'
import { TURNTABLE } from '../../../simulator/services/samples/lotteries'
import { shoppers } from '../../../simulator/services/shop/customers'
import { addChances } from '../../../simulator/services/shop/lotteryChances'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { clipboard } from '../../toolkit/system'

test('one fold-out is open at a time, and a code is copied without the one in the name', async () => {
  const write = vi.spyOn(clipboard, 'write').mockResolvedValue()
  const { press, reports } = await renderScene('LotteryRecordListPage')
  // One fold-out is open before anything is pressed; the press below has to close it by opening
  // another.
  await screen.findByText(/发给在线客服/)
  expect(screen.queryByText(/SPK2024/)).toBeNull()
  await press('发放说明')
  await screen.findByText(/优惠券已放入账户/)
  expect(screen.queryByText(/发给在线客服/)).toBeNull()
  fireEvent.click(screen.getByText('复制'))
  await screen.findByText('兑换码已复制')
  // The code on screen is compared with what was really written to the clipboard.
  screen.getByText(`兑奖码：${write.mock.calls[0]?.[0]}`)
  // The list must match in length and order: the fold report names prize 7, the copy report prize
  // 5.
  expect(reports.filter(({ category }) => /record/.test(category))).toMatchObject([
    { category: 'show-tovramall-turntable-record', value: { act_id: '8201' } },
    { category: 'click_rodizedez_gashapon_page_records_description', value: { prize_id: 7 } },
    { category: 'click_rodizedez_gashapon_page_records_button_copy', value: { prize_id: 5 } }
  ])
})

test('without a campaign nothing is asked or reported', async () => {
  const { reports } = await renderScene('LotteryRecordListPage', { params: { campaignId: '' } })
  // Waiting for the toast makes sure that the page has made its decision before the absence of
  // requests is checked.
  await screen.findByText('活动id异常')
  expect(world.requests(api.LOTTERY_RECORD_LIST)).toEqual([])
  expect(reports.filter(({ category }) => /record/.test(category))).toEqual([])
})

test('the chances come with a retry, lead to their campaign, and are counted anew on the way back', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  // The failure holds for one request, so the retry succeeds.
  const prepare = () => world.fail(portable.LOTTERY_CHANCE_LIST, { once: true })
  const { press, opened, reports } = await renderScene('LotteryChanceListPage', { prepare })
  await press('重新加载')
  await press('去抽奖')
  await opened('SpecialPage')
  // Added while the list is covered: the 7 expected below includes these 4, so it takes a new
  // fetch.
  addChances(shoppers.member, TURNTABLE, 4)
  NavigationHelper.pop()
  await screen.findByText('剩余7次抽奖机会')

  NavigationHelper.pop()
  // Keeps just the show or hide part of this page's reports: one pair for the first visit, one for
  // the return.
  const visits = () => reports.flatMap(({ category }) => /^(show|hide)_.*mychance$/.exec(category)?.[1] ?? [])
  await vi.waitFor(() => expect(visits()).toEqual(['show', 'hide', 'show', 'hide']))
})
