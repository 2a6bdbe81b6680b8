/*
 * Runs the web view, article and manual screens against a simulated host and a fake web page. A
 * test renders a scene, waits for the page's address, lets the page speak through page.say and
 * then checks the address, the opened scenes, the reports or the screen. The second argument of
 * say is the origin that the message claims to come from. Some tests change shared objects such as
 * appConf or the event emitter and undo that themselves.
 */
import { act, screen } from '@testing-library/react'
import { expect, onTestFinished, test, vi } from 'vitest'
import { renderScene, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { fakeWebPage } from '../../../simulator/testWebPage'
import { appConf } from '../../foundation/bridge/appConf'
import { EVENT_NAME } from '../../foundation/enums/EventEmitterEnums'
import { loginStore } from '../../shell/login/loginStore'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { deviceEvents } from '../../toolkit/events'
import { webAddress } from '../../toolkit/WebView'

const FOREIGN = 'https://elsewhere.example'

// The patterns are anchored at the end, so an extra field fails them. An own page gets the token,
// the user's code and the device fields, a visitor's page without the device flag only pf=0, and a
// foreign or third party's page nothing.
test.each([
  [
    'an own page',
    { sourceUrl: '/a' },
    '10001',
    /^[^?]+\?token=U10001.0&userCode=U10001&sourceChannel=3&device=RN&pf=0$/
  ],
  ['a visitor’s page', { sourceUrl: '/a', needDeviceFlag: false }, null, /\/a\?pf=0$/],
  ['a third party’s page', { sourceUrl: '/a', isThirdPart: true }, '10001', /\/a$/],
  ['a foreign page', { sourceUrl: `${FOREIGN}/a` }, '10001', /\/a$/]
])('the address of %s', async (_name, params, user, address) => {
  const page = fakeWebPage()
  await renderScene('WebViewPage', { params, user })
  expect(await page.address()).toMatch(address)
})

test('a login elsewhere leaves the web page as it is; one that it asks for renews its address', async () => {
  const page = fakeWebPage()
  const { host } = await renderScene('WebViewPage', { user: null })
  const first = await page.address()
  host.change({ userId: '10002' })
  await act(async () => loginStore.checkLogin())
  await page.say({ actionID: 112001, needShare: true })
  // The share button proves that the page has handled a message since the login changed; only then
  // does an unchanged address mean anything.
  await screen.findByLabelText('分享')
  expect(await page.address()).toBe(first)
  await page.say({ actionID: 100003, target: 0 })
  await vi.waitFor(async () => expect(await page.address()).toContain('token=U10002'))
})

test('a page that asks for a login because its token has run out gets the new one', async () => {
  const page = fakeWebPage()
  const { host } = await renderScene('WebViewPage')
  expect(await page.address()).toContain('token=U10001.0')
  // A check that still runs would answer with the old one.
  await act(async () => loginStore.checkLogin())
  // The user stays the same and only the token is renewed, from U10001.0 to U10001.1, so comparing
  // user ids wouldn't notice the change.
  host.change({ renewals: 1 })
  await page.say({ actionID: 100003, target: 0 })
  await vi.waitFor(async () => expect(await page.address()).toContain('token=U10001.1'))
})

test('a stranger who names the first page’s address unasked closes nothing', async () => {
  appConf.isiOS = true
  onTestFinished(() => void Object.assign(appConf, { isiOS: false }))
  const page = fakeWebPage()
  const { top } = await renderScene('WebViewPage')
  // The address is exactly that of the first page, which leaves the foreign origin as the visible
  // difference from a message of the page itself.
  const currentUri = webAddress(String(await page.address()))?.href
  await page.say({ actionID: 100001, currentUri }, FOREIGN)
  // Lets pending updates run, so that a wrongly closed page would show before the scene is
  // checked.
  await act(async () => {})
  expect(top().scene).toBe('WebViewPage')
})

test('nonsense and strangers open nothing, and a visitor meets the login before their coupons', async () => {
  const page = fakeWebPage()
  const { press } = await renderScene('WebViewPage', { user: null })
  await page.address()
  const open = vi.spyOn(NavigationHelper, 'open').mockReturnValue()
  // In turn: broken JSON, JSON without fields, a product id of 0 that its row refuses, and an
  // actionID that becomes NaN and so finds no row, not even an inherited property.
  for (const text of ['{', 'null', '{"actionID":102001,"spuId":0}', '{"actionID":"constructor"}']) await page.say(text)
  // From an own page this message would ask for a details page, so only the origin holds it back.
  // "null" is what a page with an opaque origin reports.
  for (const origin of [FOREIGN, 'null']) await page.say({ actionID: 102016, skuId: 1 }, origin)
  await page.say({ actionID: 106000, id: 3 })
  await page.say({ actionID: 108002 })
  await screen.findByText('陈家明')
  // The exact list shows three things at once: the earlier messages opened nothing, the bargain
  // list needed no login, and the coupons are still waiting for one.
  expect(open.mock.calls).toEqual([['BargainByQuantityListPage', { id: 3 }]])
  await press('陈家明')
  await vi.waitFor(() => expect(open).toHaveBeenLastCalledWith('NewCouponListPage', undefined))
})

test('an article reports what its reader does, shows its title once scrolled, and refreshes its lottery', async () => {
  const page = fakeWebPage()
  const { reports } = await renderScene('ArticlePage', { params: { prizeType: 1, defId: 9 } })
  await page.address()
  await screen.findByLabelText('分享')
  const refresh = vi.fn()
  const subscription = deviceEvents.addListener(EVENT_NAME.LOTTERYDRAW_WIDGET, refresh)
  // Emptied in place, because the array is shared with the simulator; what was reported while the
  // article opened is dropped.
  reports.length = 0
  // This href can't be parsed, which ends the message without a report. The next one, "null", is
  // valid JSON and is reported with an empty link.
  await page.say({ type: 'action', href: 'no JSON' })
  await page.say({ type: 'action', href: 'null', linkType: 2 })
  await page.say({ type: 'collect', collect: false })
  // The field "secret" must not turn up in the report: only the listed fields are passed on, here
  // location.
  await page.say({ type: 'closeProListDialog', location: 3, secret: 1 })
  await page.say({ type: 'sendToRefreshTaskCount' })
  // Removed before the expectations, so that a failing one leaves no listener on the shared
  // emitter.
  subscription.remove()
  expect(reports.map(({ category, value }) => [category, value])).toEqual([
    [categoryConf.CONTENT_GRAPHIC_LINK, { article_id: 5101, link: '', link_type: 2 }],
    [categoryConf.CONTENT_GRAPHIC_COLLECT, { article_id: 5101, type: 2 }],
    [categoryConf.CONTENT_CLOSE_PROLIST_DIALOG, { content_id: 5101, location: 3, type: 1 }]
  ])
  expect(refresh.mock.calls).toEqual([[{ defId: 9 }]])

  expect(screen.queryByText(/^冰箱怎么分区/)).toBeNull()
  await page.say({ type: 'scroll', scrollTop: 600 })
  screen.getByText(/^冰箱怎么分区/)
})

test('a refused article keeps a way out, and can be asked for again', async () => {
  fakeWebPage()
  // Only the first request is refused, so the reload can succeed.
  const { press } = await renderScene('ArticlePage', { prepare: () => world.refuse(api.ARTICLE, { once: true }) })
  await screen.findByTestId('status-httpError')
  screen.getByLabelText('返回')
  await press('重新加载')
  await screen.findByLabelText('分享')
})

test('a manual’s code keeps the name that it was made with, whole, and names no visitor', async () => {
  const page = fakeWebPage()
  const { press } = await renderScene('InstructionDetailPage', { user: null, params: { skuId: 5, skuName: '洗&烘' } })
  await page.address()
  await page.say({ type: 'setSkuName', skuName: '新名字' })
  await press('分享')
  await screen.findByText('新名字说明书')
  await screen.findByAltText('小程序码')
  // Each decoded pair is written as "name,value". A "&" left unencoded in the name would split it
  // and add a pair, and a token or user field would show up here too.
  const scenes = world.requests(api.GET_MINI_CODE).map(({ body }) => [...new URLSearchParams(body.scene)].join(' '))
  expect(scenes).toEqual(['sourceChannel,3 actionID,120009 source,3 skuId,5 skuName,洗&烘'])
})
