/*
 * Checks the shared membership store and the choice of a layout against a simulated shop, without
 * drawing a page. The store is one instance for the whole file, so each test that uses it starts
 * the shop before its first query. Requests for the package are counted to tell a kept answer from
 * a new one.
 */
import { expect, test } from 'vitest'
import { allowWarning } from '../../../simulator/complaints'
import { startShop, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { grantMembership, shoppers } from '../../../simulator/services/shop/customers'
import { PlusMemberType } from '../../foundation/enums/IdentityEnums'
import { loginStore } from '../../shell/login/loginStore'
import { NewPlusMemberHandler } from './NewPlusMemberHandler'
import { newPlusMemberStore as store } from './newPlusMemberStore'

const { PLUS_COMMON, HISTORY_PLUS_MEMBER, YEAR_CARD_PLUS_MEMBER, EXPERIENCE_PLUS_MEMBER } = PlusMemberType
const fetches = () => world.requests(api.GET_PLUS_PACKAGE).length

test('configuration and package are fetched when the identity has changed, and only then', async () => {
  await startShop({ user: shoppers.regular.userId })
  expect(await store.queryUserInfoStatus()).toEqual({ status: PLUS_COMMON, detail: undefined })
  await store.queryUserInfoStatus()
  // Two queries and a direct request for the package have led to a single fetch.
  expect([(await store.getPlusPackage())?.price, store.isMember, fetches()]).toEqual([199, false, 1])

  // Changes the membership in the shop only; the store has to find out by its next query.
  grantMembership(shoppers.regular, 30, HISTORY_PLUS_MEMBER)
  expect(await store.queryUserInfoStatus()).toMatchObject({
    status: HISTORY_PLUS_MEMBER,
    detail: { gradeName: '历史会员', expiredTimeStr: expect.stringMatching(/^\d{4}\.\d\d\.\d\d$/) }
  })
  expect([store.isMember, fetches()]).toEqual([true, 2])
})

test.each([
  ['the next user', shoppers.regular.userId],
  ['a visitor', '']
])('%s sees nothing of a member’s card, even before any query', async (_who, userId) => {
  const { host } = await startShop()
  await store.queryUserInfoStatus()
  expect([store.isMember, store.userPlusStatus]).toEqual([true, YEAR_CARD_PLUS_MEMBER])
  // No query follows, only the login check, so the old card must vanish with the change of user
  // itself.
  host.signIn(userId)
  await loginStore.checkLogin()
  // Comparing with true accepts both false and undefined for isMember: either means that no member
  // is shown.
  expect([store.isMember === true, store.userPlusStatus, store.userPlusDetail]).toEqual([false, PLUS_COMMON, {}])
})

test('a query that fails still ends, and leaves what was known', async () => {
  allowWarning(/^BaseStoreError$/)
  await startShop()
  // Fetched before the refusals, to have something that the failed query could lose.
  const known = await store.fetchPackage()
  world.refuse(api.GET_PLUS_MEMBER_CONF, { desc: '维护中' })
  world.refuse(api.GET_PLUS_PACKAGE)
  expect(await store.queryUserInfoStatus({ force: true })).toMatchObject({ status: YEAR_CARD_PLUS_MEMBER })
  // Only the configuration's refusal was given a text, and that is the one errorMsg holds.
  expect([store.errorMsg, store.plusPackage]).toEqual(['维护中', known])
})

test('a status without a layout leaves the others theirs', async () => {
  await startShop()
  // Layouts are found by position, so the null has to keep its place. If it were dropped, the year
  // card, which takes the fifth entry, would lose layout 14.
  const plusMemberTypes = [{ layoutId: 10 }, null, { layoutId: 12 }, { layoutId: 13 }, { layoutId: 14 }]
  world.replace(serve(api.GET_PLUS_MEMBER_CONF, () => succeed({ plusMemberTypes })))
  const layouts = (await store.fetchConfig())?.plusMemberTypes
  const layoutOf = (status: number) => new NewPlusMemberHandler().getUserLayoutId(status, layouts)
  expect([HISTORY_PLUS_MEMBER, YEAR_CARD_PLUS_MEMBER].map(layoutOf)).toEqual([undefined, 14])
})

// PLUS_COMMON takes the first entry and EXPERIENCE_PLUS_MEMBER the fourth. The year card's would
// be the fifth, which a list of four lacks, and 77 is no known status; both give undefined instead
// of another status's layout.
test.each([
  [PLUS_COMMON, 10],
  [EXPERIENCE_PLUS_MEMBER, 13],
  [YEAR_CARD_PLUS_MEMBER, undefined],
  [77, undefined]
])('among four layouts the status %d has %s', (status, layoutId) => {
  const layouts = [10, 11, 12, 13].map((layoutId) => ({ layoutId }))
  expect(new NewPlusMemberHandler().getUserLayoutId(status, layouts)).toBe(layoutId)
})
