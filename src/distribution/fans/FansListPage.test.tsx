/*
 * Renders the fans' screen against a simulated service and checks the order of the names, the
 * texts, the first request and the click reports. One test walks through the sort tabs, the other
 * refuses a single request and retries it.
 */
import { screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { fans } from '../../../simulator/services/routes/fans'
import { world } from '../../../simulator/testWorld'
import { categoryConf } from '../../shell/statistics/categoryConf'

const fan = (id: number, orderNumber: number, earnings: string | null) => ({
  id,
  nickname: `粉丝${id}`,
  headImg: '',
  orderNumber,
  earnings
})

const openFans = () =>
  renderScene('FansListPage', {
    // The three records differ in each sorted value, so the orders can be told apart. Fan 2 has
    // null earnings, which is shown as ¥0 and sorts as the lowest.
    prepare: () => {
      fans.current = { 10001: [fan(1, 5, '12.50'), fan(2, 9, null), fan(3, 1, '300')] }
    }
  })

const expectOrder = (ids: number[]) =>
  vi.waitFor(() =>
    expect(screen.getAllByText(/^粉丝/).map((name) => name.textContent)).toEqual(ids.map((id) => `粉丝${id}`))
  )

test('the newest fans come first, and each tab sorts, turns over and is reported', async () => {
  const { press, reports } = await openFans()
  await expectOrder([3, 2, 1])
  // Finds the elements whose own text is just the sign; their `textContent` then includes the
  // nested digits.
  expect(screen.getAllByText('¥').map((price) => price.textContent)).toEqual(['¥300', '¥0', '¥12.5'])
  screen.getByText('已经购买9单')
  screen.getByText('没有更多内容')
  expect(world.requests(api.GET_FANS_LIST)[0]?.body).toEqual({
    sortStatus: 0,
    typeStatus: 0,
    currentPage: 1,
    pageSize: 20
  })

  // A tab without a default direction starts ascending: orders 1, 5, 9 give fans 3, 1, 2, and
  // earnings 0, 12.5, 300 give 2, 1, 3.
  await press('订单数')
  await expectOrder([3, 1, 2])
  await press('我的收益')
  await expectOrder([2, 1, 3])
  await press('时间')
  await expectOrder([3, 2, 1])
  expect(reports.map(({ category }) => category).filter((key) => key.startsWith('click'))).toEqual([
    categoryConf.FANLIST_ORDER,
    categoryConf.FANLIST_PROFIT,
    categoryConf.FANLIST_TIME
  ])
})

test('a failure is no empty list, and the retry keeps the chosen order', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const { press } = await openFans()
  await expectOrder([3, 2, 1])
  world.refuse(api.GET_FANS_LIST, { once: true })
  await press('订单数')
  await screen.findByText('加载失败，请重新加载')
  expect(screen.queryByText('暂无粉丝')).toBeNull()
  await press('重新加载')
  await expectOrder([3, 1, 2])

  // A button ignores a second press that follows at once.
  vi.setSystemTime(Date.now() + 1000)
  // Pressing the chosen tab again turns it over: orders 9, 5, 1 give fans 2, 1, 3.
  await press('订单数')
  await expectOrder([2, 1, 3])
})
