/*
 * Tests renderScene itself: a scene opens for the wanted user, navigation leads on from it, and
 * the shop is emptied between tests. The second test looks for what the first leaves behind, a
 * ConsolePage and a toast, so their order matters.
 */
import { screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, startShop } from './renderScene'

// After renderScene, which sets up the host that these read while they load.
const { loginStore } = await import('../src/shell/login/loginStore')
const { Toast } = await import('../src/shell/overlay/Toast')
const { NavigationHelper } = await import('../src/shell/router/NavigationHelper')

test('a scene opens for its user with the services behind it, and leads on', async () => {
  const { sent, reports, opened, top } = await renderScene('FansListPage', { user: '10002' })
  const tokens = () => new Set(sent.mock.calls.map(([{ url }]) => /token=([^&]+)/.exec(url)?.[1]).filter(Boolean))
  // U10002.0 is user 10002's token before any renewal. Requests that carry no token are filtered
  // out, so they don't disturb the comparison.
  await vi.waitFor(() => expect(tokens()).toEqual(new Set(['U10002.0'])))
  NavigationHelper.open('ConsolePage')
  await opened('ConsolePage')
  screen.getByText('接口查询页面')
  expect(top().scene).toBe('ConsolePage')
  expect(reports.map(({ category }) => category)).toContain('show-tovramall-member-fanslist')
  Toast.show('还在显示')
})

test('the next test finds nothing of the one before, and a visitor meets the host’s login page', async () => {
  const { press } = await startShop({ user: null })
  expect(screen.queryByText(/接口查询页面|还在显示/)).toBeNull()
  // Not awaited yet: the check waits for somebody to sign in, which the next press does.
  const login = loginStore.checkLogin({ autoPull: true })
  await press('陈家明')
  expect(await login).toMatchObject({ isLogin: true, userInfo: { userId: '10002' } })
})
