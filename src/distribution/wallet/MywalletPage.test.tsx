/*
 * Plays the wallet page against the simulated services and checks where a press on withdrawal
 * leads. The cases vary the identity status, let one of the two requests fail or hang, and change
 * the data or the user while the page is open. Most of them count requests or warnings, because
 * what matters is when the store asks again and when it relies on what it has.
 */
import { act, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { shoppers } from '../../../simulator/services/shop/customers'
import { balanceOf, reviewIdentity } from '../../../simulator/services/shop/distributors'
import { noteChange } from '../../foundation/stores/changes'
import { loginStore } from '../../shell/login/loginStore'
import { reportAppState } from '../../toolkit/appState'
import { statusConf } from './authenticationStatus'

// Status 0 has no entry in `statusDescConf`, so the row falls back to its own prompt. Like 2 and 3
// it is neither approved nor unknown, which takes `goToWithDrawals` to its last branch.
test.each([
  [2, '实名认证审核中'],
  [3, '实名认证未通过'],
  [0, '请选择']
])('with the status %s the way to a withdrawal reads %s and leads to the review', async (status, subTitle) => {
  const { press, opened } = await renderScene('MywalletPage', {
    prepare: () => reviewIdentity(shoppers.member, status)
  })
  await press(subTitle)
  await opened('AuthenticationResultPage')
})

test.each([
  ['status', api.QUERY_USERIDCARD_INFO],
  ['balance', api.WALLET_QUERYACCOUNTINFO]
])('a %s that failed is asked for again before a withdrawal, and nothing opens without it', async (_name, endpoint) => {
  const failures = vi.spyOn(console, 'warn').mockReturnValue()
  let mend = () => {}
  const { pressAll, opened, top } = await renderScene('MywalletPage', {
    prepare: () => {
      mend = world.refuse(endpoint)
    }
  })
  // The first warning comes from the page's own load. The second has to come from the press, as
  // `prepareWithdrawal` repeats the query whose answer is lacking.
  await vi.waitFor(() => expect(failures).toHaveBeenCalledTimes(1))
  await pressAll('立即提现')
  await vi.waitFor(() => expect(failures).toHaveBeenCalledTimes(2))
  // After a failed status query the store still holds UNKNOWN, just as for a user who never
  // applied. Only the false answer of `prepareWithdrawal` keeps the question from showing.
  expect(screen.queryByText('你还没有实名认证！')).toBeNull()
  expect(top().scene).toBe('MywalletPage')

  mend()
  await pressAll('立即提现')
  await opened('WithDrawalPage')
  expect(top().params).toMatchObject({ profitAmount: String(balanceOf(shoppers.member)) })
})

test('figures that failed are asked for again at the next show, and what is known is not', async () => {
  const failures = vi.spyOn(console, 'warn').mockReturnValue()
  await renderScene('MywalletPage', { prepare: () => world.refuse(api.WALLET_QUERYACCOUNTINFO, { once: true }) })
  await vi.waitFor(() => expect(failures).toHaveBeenCalledTimes(1))
  // The balance and the three profits each show the placeholder.
  expect(screen.getAllByText('--')).toHaveLength(4)
  // Leaving and coming back makes the page show again, which runs `onLaterShow` and with it the
  // store's `askAgain`.
  act(() => reportAppState('background'))
  act(() => reportAppState('active'))
  await screen.findByText(String(balanceOf(shoppers.member)))
  // The status came with the first load, so it must not be requested a second time.
  expect(world.requests(api.QUERY_USERIDCARD_INFO)).toHaveLength(1)
})

test('whoever is approved while the wallet is open can withdraw from it', async () => {
  const prepare = () => reviewIdentity(shoppers.member, statusConf.APPROVING)
  const { press, opened } = await renderScene('MywalletPage', { prepare })
  await screen.findByText('实名认证审核中')
  // Only the service knows of the approval at this point; the page still holds APPROVING, and the
  // press has to find out.
  reviewIdentity(shoppers.member, statusConf.APPROVED)
  await press('立即提现')
  await opened('WithDrawalPage')
})

// A reload clears `hasAccount` before it asks, so the old balance on show doesn't count as known
// in either case, whether the reload fails or never ends.
test.each([
  ['has failed', () => world.refuse(api.WALLET_QUERYACCOUNTINFO, { once: true })],
  ['is on its way', () => world.hang(api.WALLET_QUERYACCOUNTINFO, { once: true })]
])('a withdrawal asks for the balance again when its last reload %s', async (_name, disturb) => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { press, opened } = await renderScene('MywalletPage')
  await screen.findByText(String(balanceOf(shoppers.member)))
  const release = disturb()
  act(() => noteChange('wallet'))
  await vi.waitFor(() => expect(world.requests(api.WALLET_QUERYACCOUNTINFO)).toHaveLength(2))
  // Gives a refused answer time to reach the store before the press.
  await act(async () => {})
  await press('立即提现')
  await opened('WithDrawalPage')
  // One request from the load, one from the noted change and one from the press.
  expect(world.requests(api.WALLET_QUERYACCOUNTINFO)).toHaveLength(3)
  release()
})

// The withdrawal scene was opened with the first user's balance as a parameter, so it must not
// stay on top once somebody else is signed in.
test('the next user gets their own wallet, not a withdrawal from the last one’s', async () => {
  const { host, press, opened } = await renderScene('MywalletPage')
  await screen.findByText(String(balanceOf(shoppers.member)))
  await press('立即提现')
  await opened('WithDrawalPage')
  host.signIn(shoppers.regular.userId)
  await loginStore.checkLogin()
  await opened('MywalletPage')
  await screen.findAllByText(String(balanceOf(shoppers.regular)))
})
