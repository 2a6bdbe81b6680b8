/*
 * Checks how the host, the shop inside it and the desk around them work together: opening screens,
 * going back, reporting and loading. Some tests steer through the desk, others call the host in
 * the page directly. The loading tests change the network with routes and then reload, because the
 * first load is over by the time a route is set.
 */
import { expect, test } from 'vitest'
import { goods } from '../simulator/services/samples/goods'
import { openDesk, openPhone, openScene } from './phone'

test('the host opens a screen over a tab and runs actions there, and hears of each show and hide once', async () => {
  const { phone, press, runAction, reports } = await openDesk()
  // Drops the first braces after the name: 'show-x {"a":1} [m]' becomes 'show-x [m]', which leaves
  // the marks to compare.
  const withoutValue = (report: string) => report.replace(/^(\S+) \{.*?\} ?/, '$1 ')
  const heard = async () => (await reports(/^(show|hide)-tovramall-(productdetails|search-result)/)).map(withoutValue)
  // The marks come from here: random returns as mark_id and __CRMId as crmId.
  const product = { actionID: 102001, skuId: goods.fridge.skuId, random: 'ad1', __CRMId: 'c1' }
  const marks = '[{"mark_type":"shorturl","mark_id":"ad1"},{"crmId":"c1"}]'
  const told = (...changes: string[]) => changes.map((change) => `${change} ${marks}`)

  await runAction(product)
  await expect.poll(heard).toEqual(told('show-tovramall-productdetails'))
  // The screen shows already.
  await runAction(product)
  await runAction({ actionID: 102004, keyword: '冰箱' })
  // The product was asked for twice but is shown once. The search action has no marks of its own,
  // yet its report carries the product's.
  const there = ['show-tovramall-productdetails', 'hide-tovramall-productdetails', 'show-tovramall-search-result']
  await expect.poll(heard).toEqual(told(...there))
  await press('返回键')
  const back = [...there, 'hide-tovramall-search-result', 'show-tovramall-productdetails']
  await expect.poll(heard).toEqual(told(...back))
  await press('返回键')
  await phone.getByRole('navigation').waitFor()
  // The last hide is compared only after the view has left the document.
  await phone.locator('[data-view="RodizEdez"]').waitFor({ state: 'detached' })
  expect(await heard()).toEqual(told(...back, 'hide-tovramall-productdetails'))
})

test('the desk opens a scene that has no action, and a phone that starts on one goes back to its home', async () => {
  const { page, phone, press } = await openDesk({}, '#scene/TestPage')
  await page.getByLabel('示例页面').selectOption('ConsolePage')
  await phone.getByText('接口查询页面').waitFor()
  // The first press closes the chosen scene, the second leaves the one the phone started on.
  // Waiting in between keeps them apart.
  await press('返回键')
  await phone.getByText('接口查询页面').waitFor({ state: 'detached' })
  await press('返回键')
  await phone.locator('[data-view="RodizEdez_Home"]').getByLabel('搜索').waitFor()
})

test('what is pressed and what was seen in a list arrive beside the phone', async () => {
  const { page, phone, reports } = await openDesk({}, '#kit/statistics')
  await phone.getByText('第0行').click()
  await expect.poll(() => reports(/^click-/)).toEqual(['click-tovramall-sample'])
  // Whoever scrolls on hasn't seen anything yet; a list reports after its second rest.
  for (const row of ['第5行', '第8行']) {
    await phone.getByText(row).scrollIntoViewIfNeeded()
    // The list needs real time at rest before it takes its rows as seen.
    await page.waitForTimeout(1200)
  }
  await expect.poll(() => reports(/^expose_/)).toHaveLength(1)
  const [seen] = await reports(/^expose_/)
  // Both rests arrive in one report, with 5 before 8. The word boundary keeps an 80 from passing
  // as 8.
  expect(seen).toMatch(/^expose_rodizedez_widget_products {"page_name":"show-tovramall-sample","sku_list":\[.*5.*8\b/)
})

// Only a build can fail here: a module that both the host and the shop import may read the device too early.
test.each([
  ['ios', 44 + 44],
  ['fridge', 70]
] as const)('the title bar on %s begins below that device’s own status bar', async (kind, height) => {
  const page = await openScene('FansListPage', { kind })
  const bar = page.getByLabel('返回').last().locator('..')
  // The bar is one pixel higher than the sum: 89 on ios, 71 on the refrigerator. Fractions are cut
  // off, and a missing box gives 0 and fails.
  expect(Math.floor((await bar.boundingBox())?.height ?? 0)).toBe(height + 1)
})

test('a message opens its screen though the shop is still loading, and the tab comes after it', async () => {
  const page = await openPhone()
  let letThrough = () => {}
  // A promise runs its function at once, so letThrough is the real one before a request can be
  // held.
  const isSent = new Promise<void>((resolve) => {
    letThrough = resolve
  })
  await page.route(/\/shop-/, async (route) => {
    await isSent
    await route.continue()
  })
  // Waiting for the whole load could take forever, as the held scripts are released only further
  // down.
  await page.reload({ waitUntil: 'commit' })
  await page.waitForFunction(() => window.host?.views.tab)
  const message = JSON.stringify({ actionID: 102001, skuId: goods.fridge.skuId })
  // The function runs in the page and can't see this test's variables, so the message is handed
  // over as an argument.
  await page.evaluate((action) => window.host?.runAction(action), message)
  letThrough()
  await page.getByText('立即购买').waitFor()
  await page.evaluate(() => window.host?.pressBack())
  await page.locator('[data-view="RodizEdez_Home"]').getByLabel('搜索').waitFor()
})

test('on the refrigerator an outline stands in the place of the first screen until it is there', async () => {
  const page = await openPhone({ kind: 'fridge' })
  let letThrough = () => {}
  const isWanted = new Promise<void>((resolve) => {
    letThrough = resolve
  })
  // Holding this one module keeps the outline on the screen long enough to be found.
  await page.route(/FridgePage/, async (route) => {
    await isWanted
    await route.continue()
  })
  await page.reload({ waitUntil: 'commit' })
  const outline = page.locator('[data-view="RodizEdez"]').getByAltText('正在加载')
  await outline.waitFor()
  letThrough()
  await outline.waitFor({ state: 'detached' })
})

test('a shop that the network cuts off while it loads says so, and goes on with a press', async () => {
  const page = await openPhone()
  // The route reads this at each request, so a new value changes what is cut off without a new
  // route.
  let cut: string | undefined = '/shop-'
  await page.route('**/*.js', (route) =>
    cut && route.request().url().includes(cut) ? route.abort() : route.continue()
  )
  await page.reload()
  const home = page.locator('[data-view="RodizEdez_Home"]')
  await home.getByText('重新加载').waitFor()
  // Set before the press: the retry may now load the shop, while the service tab will fail in its
  // turn.
  cut = 'ServiceTabPage'
  await home.getByText('重新加载').click()
  await home.getByLabel('搜索').waitFor()

  const service = page.locator('[data-view="RodizEdez_Service"]')
  await page.getByRole('navigation').getByRole('button', { name: '服务' }).click()
  await service.getByText('重新加载').waitFor()
  // With nothing to cut, requests go through.
  cut = undefined
  await service.getByText('重新加载').click()
  await service.locator('[data-row]').first().waitFor()
})
