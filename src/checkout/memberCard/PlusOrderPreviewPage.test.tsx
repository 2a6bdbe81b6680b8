import { screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'

const patience = { timeout: 5000 }
const payButton = () => screen.getByText('去支付').closest('[aria-disabled="true"]')

async function pay(prepare?: () => unknown) {
  const { press } = await renderScene('PlusOrderPreviewPage', { prepare })
  await screen.findByText(/^微信/, {}, patience)
  await vi.waitFor(() => expect(payButton()).toBeNull(), patience)
  await press('去支付')
  return press
}

test('a second press while the order is being made orders nothing', async () => {
  const press = await pay(() => world.hang(api.CREAT_ORDER))
  await vi.waitFor(() => expect(world.requests(api.CREAT_ORDER)).toHaveLength(1), patience)
  vi.setSystemTime(Date.now() + 1000)
  await press('去支付')
  expect(payButton()).not.toBeNull()
  expect(world.requests(api.CREAT_ORDER).map(({ body }) => body)).toMatchObject([
    { buyAnnualMembership: true, directPurchaseMember: true, purchases: [{ quantity: 1 }] }
  ])
})

test('a refused order is told, and takes no further press while the page is about to go', async () => {
  await pay(() => world.refuse(api.CREAT_ORDER, { code: 603, desc: '年卡已售罄' }))
  await screen.findByText('年卡已售罄', {}, patience)
  expect(payButton()).not.toBeNull()
})
