import { screen } from '@testing-library/react'
import { expect, test } from 'vitest'
import { renderScene, startShop } from './renderScene'

test('a scene opens with its sample, reaches the services as its user, and leads on', async () => {
  const { sent, reports, press, opened } = await renderScene('HomePage', { user: '10002' })
  await press('搜索')
  await opened('SearchHomePage')
  await screen.findByText('敬请期待')
  const tokens = sent.mock.calls.map(([{ url }]) => /token=([^&]+)/.exec(url)?.[1]).filter(Boolean)
  expect(new Set(tokens)).toEqual(new Set(['U10002.0']))
  expect(reports.map(({ category }) => category)).toContain('show-tovramall-tab-index')
})

test('the next test finds nothing of the one before, and a visitor meets the host’s login page', async () => {
  const { press, top, opened } = await startShop({ user: null })
  const { RouterMapper } = await import('../src/shell/action/RouterMapper')
  expect(screen.queryByText('敬请期待')).toBeNull()
  RouterMapper.jump({ actionID: 102005, orderId: 7 })
  await press('陈家明')
  await opened('CommonOrderDetailPage')
  expect(top().params).toMatchObject({ orderId: 7 })
})
