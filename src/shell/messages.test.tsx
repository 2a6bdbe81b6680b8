import { act } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene } from '../../simulator/renderScene'
import { RouterMapper } from './action/RouterMapper'

const orders = { actionID: 102006 }
const search = { actionID: 102004, keyword: '洗衣机' }

test('a message that follows another at once opens its screen too, over the first one', async () => {
  const { host, opened } = await renderScene('HomePage')
  for (const message of [orders, search]) act(() => host.runAction(JSON.stringify(message)))
  await opened('SearchResultPage')
  act(host.pressBack)
  await opened('OrderListPage')
})

test.each([
  ['before the login page has come', false],
  ['while the login page is open', true]
])('a message for what a visitor has just pressed opens after the login, %s, and leads back', async (_when, isLate) => {
  const { host, opened, press } = await renderScene('HomePage', { user: null })
  const loginPage = () => vi.waitFor(() => expect(host.pages.stack).toHaveLength(1))
  act(() => RouterMapper.jump(orders))
  if (isLate) await loginPage()
  act(() => host.runAction(JSON.stringify(orders)))
  await loginPage()
  await press(/陈家明/)
  await opened('OrderListPage')
  act(host.pressBack)
  await opened('OrderListPage')
  act(host.pressBack)
  await opened('HomePage')
})
