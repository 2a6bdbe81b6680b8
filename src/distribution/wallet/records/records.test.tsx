/*
 * Checks the record lines by calling their functions directly, and the income page by rendering it
 * and reading the requests that it sent.
 */
import { screen } from '@testing-library/react'
import { expect, test } from 'vitest'
import { renderScene, world } from '../../../../simulator/renderScene'
import { api } from '../../../../simulator/services/catalog'
import { incomeLineOf, withdrawalLineOf } from './recordLines'

// 5 and 0 have no entry among the endings; they must read as under way, not as failed.
test.each([
  [2, { state: '交易成功', isVoid: false, isUnderWay: false }],
  [3, { state: '交易失败', isVoid: true, isUnderWay: false }],
  [5, { state: '进行中', isVoid: false, isUnderWay: true }],
  [0, { state: '进行中', isVoid: false, isUnderWay: true }]
])('a withdrawal with the status %s', (status, look) =>
  expect(withdrawalLineOf({ id: 1, amount: 88.5, status, createdTime: 1 })).toMatchObject({ amount: '+88.5', ...look })
)

// A text keeps its last zero because the sign is put before the value as sent, not before a parsed
// number.
test.each([
  ['12.50', '+12.50'],
  [0, '0'],
  [-3, '-3'],
  [null, '--']
])('an income of %s reads %s', (profit, amount) => {
  const entry = { orderId: 1, orderTypeDesc: '', desc: '', profit, profitStatus: 100, profitStatusDesc: '' }
  expect(incomeLineOf(entry).amount).toBe(amount)
})

test('each tab of the income asks for its own entries, and an empty one says so', async () => {
  await renderScene('IncomeListPage', { user: '10002' })
  await screen.findByText('暂无收益明细')
  const page = { currentPage: 1, pageSize: 20 }
  // The bodies follow the order of the tabs, and the first carries no status.
  expect(world.requests(api.WALLET_PROFIT).map(({ body }) => body)).toEqual([
    page,
    { ...page, status: 1 },
    { ...page, status: 100 }
  ])
})
