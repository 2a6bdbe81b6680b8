import { act, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene } from '../../../simulator/renderScene'
import { reportAppState } from '../../toolkit/appState'

const DAY = 86_400_000

test.each([
  ['the home page', 'HomePage', '限量100件'],
  ['the venue of the seckills', 'SeckillVenuesPage', '抢购中'],
  ['the countdown days', 'CountdownDayPage', /就在今天哦/],
  ['a list', 'OrderListPage', '待支付定金'],
  ['an order to pay', 'OrderDetail', '待支付']
] as const)('a day in the background makes %s load anew', async (_name, scene, yesterday) => {
  await renderScene(scene)
  await screen.findAllByText(yesterday)
  await act(async () => {
    reportAppState('background')
    vi.setSystemTime(Date.now() + DAY)
    reportAppState('active')
  })
  await vi.waitFor(() => expect(screen.queryByText(yesterday)).toBeNull())
})
