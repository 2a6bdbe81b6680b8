import { screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene } from '../../../simulator/renderScene'
import { shoppers } from '../../../simulator/services/shop/customers'
import { deviceDrawsOf } from '../../../simulator/services/shop/lotteryChances'
import { NativeModules } from '../../toolkit/hostModules'

test('a shopper changes the family, and reads when the host refuses', async () => {
  const { press } = await renderScene('EquipmentPage')
  await press('我的家')
  await press('爸妈的家')
  await vi.waitFor(() => expect([screen.queryByText('家庭管理'), screen.queryByText('我的家')]).toEqual([null, null]))

  NativeModules.DEZoduROR.switchFamily = (_view, _family, answer) => answer(false)
  vi.setSystemTime(Date.now() + 1000)
  await press('爸妈的家')
  await press('我的家')
  await screen.findByText('设置家庭失败')
  expect(screen.queryByText('我的家')).toBeNull()
})

test('an older host shows its own families, and the shop finds no fault with that', async () => {
  const { press, host } = await renderScene('EquipmentPage')
  NativeModules.DEZoduROR.getFamilyList = undefined as never
  await press('我的家')
  await vi.waitFor(() => expect(host.pages.stack.at(-1)?.describe()).toMatchObject({ title: '家庭管理' }))
  expect(screen.queryByText('发现了错误的家庭列表信息')).toBeNull()
})

test('a won draw is announced once, and its button leads on', async () => {
  const prepare = () => Object.assign(deviceDrawsOf(shoppers.member), { isNews: true })
  const { press, reports, opened } = await renderScene('EquipmentPage', { prepare })
  await press('立即抽奖')
  await opened('SpecialPage')
  const told = reports.filter(
    ({ category }) => /accessories-popup(-jump)?$/.test(category) && !category.startsWith('pop')
  )
  expect(told.map(({ category, value }) => [category.split('-')[0], value])).toEqual([
    ['click', { act_id: 8201, task_id: 8110 }],
    ['close', { act_id: 8201, task_id: 8110 }]
  ])
})
