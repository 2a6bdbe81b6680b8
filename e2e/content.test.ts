/*
 * Opens articles, web pages, manuals and PDFs inside the phone and checks the border between the
 * shop and the pages in its frames. Own pages may learn who is signed in and ask the shop for
 * actions by message; foreign ones may do neither. Several tests follow the browser's history,
 * which the frames share with the phone, to see that the back key goes one step at a time. Helpers
 * pick the last visible match or the last frame, which belongs to the top screen. Browser errors
 * that a test provokes on purpose are announced with `allowError` first.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { api } from '../simulator/services/catalog'
import { serve } from '../simulator/services/route'
import { goods } from '../simulator/services/samples/goods'
import { MANUAL_PDF } from '../simulator/services/web/manualPdf'
import { PARTNER, webPage } from '../simulator/services/web/page'
import { allowError, openScene, quiet, world } from './phone'

const text = (page: Page, words: string | RegExp) =>
  page.getByText(words, { exact: true }).filter({ visible: true }).last()
const button = (page: Page, label: string) => page.getByLabel(label, { exact: true }).filter({ visible: true }).last()
const web = (page: Page) => page.locator('iframe').last().contentFrame()
const inWeb = (page: Page, words: string) => web(page).getByText(words, { exact: true })

/** Inside a frame nothing tells that its screen still slides, or lies under the skeleton. */
async function tapInWeb(page: Page, words: string) {
  await inWeb(page, words).waitFor()
  // Hovering over the frame's element from outside makes Playwright wait until it stands still and
  // nothing covers it, which a tap inside the frame would not check.
  await page.locator('iframe').last().hover()
  await inWeb(page, words).tap()
}

test('a visitor reads an article, signs in from it, opens its product and shares its poster', async () => {
  const page = await openScene('ArticlePage', { userId: '' })
  await tapInWeb(page, '点赞')
  await text(page, '林晓雨').tap()
  // The like was pressed before the sign-in and is carried out after it, without a second press.
  await inWeb(page, '已点赞').waitFor()

  await tapInWeb(page, '文中好物')
  await text(page, '加入购物车').waitFor()
  await text(page, goods.fridge.name).waitFor()
  await quiet(page)
  await button(page, '返回').tap()
  await text(page, '加入购物车').waitFor({ state: 'detached' })

  await button(page, '分享').tap()
  await page.getByAltText('小程序码').waitFor()
  // The code has to bring the sharer and the article along, so its whole text is compared, order
  // included.
  expect(world.requests(api.GET_MINI_CODE).at(-1)?.body.scene).toBe(
    'sharedBy=U10001&sharedUserId=10001&sourceChannel=3&actionID=120001&articleId=5101&source=3'
  )
  await text(page, '保存到手机').tap()
  await text(page, '保存成功！').waitFor()
  await text(page, '微信朋友圈').tap()
  await text(page, /content\?articleId=5101&sourceChannel=1$/).waitFor()
  await text(page, '发送').tap()
  await text(page, '分享成功！').waitFor()
})

test('a poster does without a portrait that can’t be read, but not without its picture', async () => {
  const page = await openScene('ArticlePage')
  // Aborts only pictures that are asked for by `fetch`. Those shown by an image element still
  // load, so the preview looks right while the saving of the poster meets the failure.
  const bar = (pictures: RegExp) =>
    page.route(pictures, (route) => (route.request().resourceType() === 'fetch' ? route.abort() : route.fallback()))
  await inWeb(page, '点赞').waitFor()
  await button(page, '分享').tap()
  await page.getByAltText('小程序码').waitFor()
  await bar(/portrait/)
  await text(page, '保存到手机').tap()
  await text(page, '保存成功！').waitFor()

  // This comes on top of the first bar, so now neither portrait nor picture can be fetched. The
  // poster is given up only for the picture.
  await bar(/pictures/)
  await text(page, '保存到手机').tap()
  await text(page, '保存失败，生成海报失败').waitFor()
})

test.each([
  ['ArticlePage.plain', '家电评测网的长期测试'],
  ['InstructionDetailPage', '第三方能效检测报告'],
  ['WebViewPage', '合作伙伴']
])('the foreign page behind a link of %s gets no token and can open nothing', async (scene, link) => {
  // The second is the test's own start-up script, which runs in the stranger's frame too.
  allowError(/Unsafe attempt to initiate navigation|'localStorage' property/)
  const page = await openScene(scene)
  await tapInWeb(page, link)
  await tapInWeb(page, '试着打开商品')
  const stranger = web(page).locator('body')
  // Runs in the stranger's own frame: it tries to send the whole window elsewhere, which the
  // browser blocks, and then returns what it can tell from its address and referrer. The token
  // must be in neither.
  const known = await stranger.evaluate(() => {
    try {
      if (top) top.location.href = 'about:blank'
    } catch {}
    return location.href + document.referrer
  })
  expect(known).not.toContain('U10001')

  // At each return an own page is told who is signed in.
  await page.evaluate(() => window.host?.pages.open(() => ({ title: '别的页面' })))
  await text(page, '别的页面').waitFor()
  await button(page, '返回').tap()
  await text(page, '别的页面').waitFor({ state: 'detached' })
  await button(page, '分享').tap()
  await quiet(page)
  // Messages keep their order: whatever the shop has sent is there before this one.
  await page.evaluate(() => document.querySelector('iframe')?.contentWindow?.postMessage('"end"', '*'))
  // The page writes down what it hears. Nothing but the test's own end mark may stand there, so no
  // message of the shop has reached it.
  await expect.poll(() => web(page).locator('#heard').innerText()).toBe('"end"')
  // The stranger asked for a product above; had the shop obeyed, the details would have been
  // requested.
  expect(world.requests(api.PRODUCT_DETAIL)).toEqual([])
})

test('a foreign page that turns into a page without an origin is a stranger still', async () => {
  allowError(/'localStorage' property/)
  const page = await openScene('WebViewPage')
  await tapInWeb(page, '合作伙伴')
  await inWeb(page, '试着打开商品').waitFor()
  // Listens before the frame changes its address, or the message could be missed. A page from a
  // data address has an opaque origin, which arrives as the string "null".
  const heard = page.evaluate(
    () => new Promise((done) => addEventListener('message', ({ origin }) => origin === 'null' && done(origin)))
  )
  await web(page)
    .locator('body')
    .evaluate((_body, skuId) => {
      // The new page sends the message that would open a product if it came from an own page.
      location.href = `data:text/html,<script>parent.postMessage('{"actionID":102016,"skuId":${skuId}}','*')</script>`
    }, goods.fridge.skuId)
  await heard
  // The message has arrived by now, but its effect would take a moment. Without this wait the
  // empty list below would prove nothing.
  await quiet(page)
  expect(world.requests(api.PRODUCT_DETAIL)).toEqual([])
})

test('the back key steps through a web page before it leaves, and a phone number goes to the system', async () => {
  allowError(/'localStorage' property|Failed to launch 'tel:/)
  const page = await openScene('WebViewPage')
  const pressBack = () => page.evaluate(() => window.host?.pressBack())
  // Being at the start means two things: the first page is shown again, and the close button is
  // gone.
  const isAtStart = async () => {
    await inWeb(page, '抽奖').waitFor()
    await page.getByLabel('关闭').waitFor({ state: 'detached' })
  }
  // Waiting for the close button makes sure that the shop has taken note of the step before the
  // test goes back.
  const follow = async (link: string, shows: string) => {
    await tapInWeb(page, link)
    await inWeb(page, shows).waitFor()
    await button(page, '关闭').waitFor()
  }
  await follow('合作伙伴', '试着打开商品')
  await pressBack()
  await isAtStart()

  await follow('活动规则', '客服热线')
  // Here the page goes back by itself, without the phone's key, and the shop has to notice that
  // too.
  await web(page)
    .locator('body')
    .evaluate(() => history.back())
  await isAtStart()

  await follow('活动规则', '客服热线')
  // What a second web page leaves in the browser's history is no step of the first.
  const opening = JSON.stringify({ actionID: 100004, sourceUrl: '/services/prod/web/act/bigWheel/dist/index.html' })
  // Sent from the frame as an own page would do it, the message opens a second web page on top of
  // the first.
  await inWeb(page, '客服热线').evaluate((_link, message) => parent.postMessage(message, '*'), opening)
  await page.locator('iframe').nth(1).waitFor()
  await follow('活动规则', '客服热线')
  await button(page, '关闭').tap()
  await page.locator('iframe').nth(1).waitFor({ state: 'detached' })
  // The second page made a step of its own before it was closed. One press must still bring the
  // first page back to its start, not spend itself on that leftover.
  await pressBack()
  await isAtStart()

  await follow('活动规则', '客服热线')
  // The wait begins before the tap, or the request could be over already. It has to come from the
  // main frame, which shows that the shop passes the number on and the web page doesn't call by
  // itself.
  const call = page.waitForRequest('tel:4000000000')
  await tapInWeb(page, '客服热线')
  expect((await call).frame()).toBe(page.mainFrame())
  await pressBack()
  await isAtStart()
  // With no step left inside the web page, the same key now closes the screen.
  await pressBack()
  await page.locator('iframe').waitFor({ state: 'detached' })
})

test('a link of an own page may run its script, and one for a new window opens in place', async () => {
  const sourceUrl = '/services/prod/web/links.html'
  const links = `<a href="javascript:void document.body.append('已展开')">展开</a> <a href="?next" target="_blank">下一页</a>`
  // One address serves both pages: `?next` has no value, so its presence in the query is what
  // tells them apart.
  world.replace(serve(sourceUrl, ({ query }) => webPage('链接', 'next' in query ? '第二页' : links)))
  const page = await openScene('WebViewPage', { params: { sourceUrl } })
  await tapInWeb(page, '展开')
  await web(page).getByText('已展开').waitFor()
  await tapInWeb(page, '下一页')
  await inWeb(page, '第二页').waitFor()
})

test('the back key stays in the shop when a web page redirects, or has gone back by itself', async () => {
  allowError(/'localStorage' property/)
  const question = '<a href="?question=2">下一题</a> <button onclick="history.back()">上一题</button>'
  const redirect = '<script>onload = () => setTimeout(() => location.replace("?question=1"))</script>'
  // Without a question in its address the page redirects as soon as it has loaded; with one it
  // shows the links. `location.replace` puts the new address in the place of the old one in the
  // history.
  world.replace(serve(PARTNER, ({ query }) => webPage('问卷', query.question ? question : redirect)))
  const page = await openScene('WebViewPage')
  const pressBack = () => page.evaluate(() => window.host?.pressBack())
  await tapInWeb(page, '合作伙伴')
  await inWeb(page, '下一题').waitFor()
  // One press has to lead to the own page. Stopping at the redirecting page would throw the
  // shopper forward again.
  await pressBack()
  await inWeb(page, '抽奖').waitFor()
  await page.getByLabel('关闭').waitFor({ state: 'detached' })

  await tapInWeb(page, '合作伙伴')
  await tapInWeb(page, '下一题')
  // Both questions look the same, so only the frame's address tells which one is open.
  await expect.poll(() => page.frames().at(-1)?.url()).toContain('question=2')
  await tapInWeb(page, '上一题')
  await expect.poll(() => page.frames().at(-1)?.url()).toContain('question=1')
  // The page has gone back from the second question to the first by its own button. The shop may
  // not count that step a second time, and one press returns to the own page.
  await pressBack()
  await inWeb(page, '抽奖').waitFor()
  await pressBack()
  await page.locator('iframe').waitFor({ state: 'detached' })
  // Too many steps back would have left the phone's page altogether.
  expect(page.url()).toContain('/phone.html')
})

test.each(['android', 'ios'] as const)(
  'on %s the wheel signs a visitor in, shares, and goes back step by step',
  async (kind) => {
    const page = await openScene('WebViewPage', { kind, userId: '' })
    await tapInWeb(page, '抽奖')
    await text(page, '林晓雨').tap()
    // After the sign-in the own page is loaded with the token in its address; the wheel is then
    // pressed once more to be turned.
    await page.locator('iframe[src*="token=U10001"]').waitFor()
    await tapInWeb(page, '抽奖')
    await inWeb(page, '去看看').waitFor()
    await button(page, '分享').tap()
    await text(page, '发送').tap()
    await inWeb(page, '谢谢分享').waitFor()

    await tapInWeb(page, '活动规则')
    await inWeb(page, '客服热线').waitFor()
    await button(page, '关闭').waitFor()
    await quiet(page)
    await button(page, '返回').tap()
    await inWeb(page, '抽奖').waitFor()
    // A second press within a moment counts as a slip of the finger.
    await expect
      .poll(async () => {
        // The button can vanish while it is being tapped, as the screen may already be closing.
        // The short timeout and the swallowed error leave the decision to the number of frames.
        await button(page, '返回')
          .tap({ timeout: 500 })
          .catch(() => {})
        return page.locator('iframe').count()
      })
      .toBe(0)
  }
)

test('an impatient second press on an agreement’s own back leaves nothing else', async () => {
  const page = await openScene('SearchHomePage', { kind: 'fridge' })
  await page.getByRole('searchbox').waitFor()
  await page.evaluate(() => window.host?.runAction('{"actionID":108006,"protocolId":1}'))
  await page.locator('iframe').hover()
  await web(page)
    .locator('body')
    .evaluate(() => {
      // Both messages leave in the same moment, before the agreement can close. The second must
      // not be taken for a wish to leave the search page beneath.
      for (const press of ['back', 'back']) parent.postMessage(press, '*')
    })
  await page.locator('iframe').waitFor({ state: 'detached' })
  await page.getByRole('searchbox').tap()
  // The offer to open the app again would show that the second press had gone through to the last
  // screen.
  expect(await text(page, '重新打开应用').count()).toBe(0)
})

test('an own page has the host open a web page, whose address names nobody', async () => {
  const page = await openScene('WebViewPage')
  await inWeb(page, '抽奖').waitFor()
  const message = JSON.stringify({ actionID: 100005, title: '评测', url: PARTNER })
  await inWeb(page, '抽奖').evaluate((_button, text) => parent.postMessage(text, '*'), message)
  const frame = page.getByRole('dialog', { name: '评测' }).locator('iframe')
  await frame.contentFrame().getByText('试着打开商品').waitFor()
  // The web page is opened on behalf of an own page, yet the token may not be added to its
  // address.
  expect(await frame.getAttribute('src')).not.toContain('U10001')
})

test('a shopper goes from a label to the search, takes a suggestion and reads the article', async () => {
  const page = await openScene('ContentLabelPage')
  await button(page, '搜索').tap()
  await text(page, '热搜榜').waitFor()
  await page.getByRole('searchbox').fill('保养')
  await page.getByTestId('suggestion').filter({ hasText: '保养指南' }).tap()
  await text(page, '没有更多内容').waitFor()
  await text(page, '滤网显示红色，还能再用几天').tap()
  await web(page).getByRole('heading', { name: '滤网显示红色，还能再用几天' }).waitFor()
})

test('a shopper finds a manual, reads it and its PDF, zooms in, and downloads the PDF once', async () => {
  const page = await openScene('InstructionsPage')
  await text(page, '输入产品名称查询电子说明书').tap()
  await text(page, '冰箱').tap()
  await page.getByTestId('manual').filter({ hasText: goods.fridge.name }).last().tap()
  await tapInWeb(page, '查看PDF版')
  const sheet = page.getByLabel('第1页')
  const canvas = sheet.locator('canvas')
  // Looks at the middle half of the sheet's height and counts colour values below 100. An opaque
  // black pixel adds three of them, so the threshold is for values and not for whole pixels.
  const darkPixels = await canvas.evaluate((drawn: HTMLCanvasElement) => {
    const lower = drawn.getContext('2d')?.getImageData(0, drawn.height / 4, drawn.width, drawn.height / 2).data
    return lower?.filter((value) => value < 100).length
  })
  expect(darkPixels, 'the Chinese lines are drawn').toBeGreaterThan(1000)

  await sheet.tap()
  const fitted = await sheet.evaluate((box) => box.clientWidth)
  const fingers = await page.context().newCDPSession(page)
  // Two fingers on one line, equally far from x = 180. A reach of 10 puts them at 170 and 190, one
  // of 160 at 20 and 340.
  const apart = (reach: number) => [180 - reach, 180 + reach].map((x, id) => ({ x, y: 300, id }))
  await fingers.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: apart(10) })
  for (const reach of [40, 90, 160])
    await fingers.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: apart(reach) })
  await fingers.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  // The fingers go from 20 to 320 pixels apart, 16 times as far, but the sheet stops at 8 times
  // its fitted width.
  await expect.poll(() => sheet.evaluate((box) => box.clientWidth)).toBe(8 * fitted)
  // The fourth page must still be drawn when it is reached in the enlarged state.
  await page.getByLabel('第4页').scrollIntoViewIfNeeded()
  await page.getByLabel('第4页').locator('canvas').waitFor()

  await button(page, '返回').tap()
  await sheet.waitFor({ state: 'detached' })
  await tapInWeb(page, '查看PDF版')
  await canvas.waitFor()
  // The PDF was opened twice and fetched once, so the second opening used what had been kept.
  expect(world.requests(MANUAL_PDF)).toHaveLength(1)

  await button(page, '返回').tap()
  await sheet.waitFor({ state: 'detached' })
  await tapInWeb(page, '查找其他说明书')
  await page.locator('iframe').waitFor({ state: 'detached' })
  // Leaving the manual leads back to the search with its word still in the field.
  expect(await page.getByRole('searchbox').inputValue()).toBe('冰箱')
})

test('a PDF that is answered with something else offers a retry, and that answer is not kept', async () => {
  // Answers with an ordinary web page in place of the PDF. The request itself succeeds, so the
  // error has to be found in the content.
  const mend = world.replace(serve(MANUAL_PDF, () => webPage('维护中', '')))
  const page = await openScene('PdfViewerPage', { kind: 'fridge' })
  await text(page, '加载失败，请重新加载').waitFor()
  mend()
  // With the real file back in place the retry must ask again; had the wrong answer been kept, it
  // would fail once more.
  await text(page, '重新加载').tap()
  await page.getByLabel('第1页').locator('canvas').waitFor()
})

test('on the refrigerator a service is booked by a code', async () => {
  const page = await openScene('InstructionDetailPage', { kind: 'fridge' })
  await tapInWeb(page, '预约服务')
  await page.getByAltText('小程序码').waitFor()
  // Exactly one code is asked for, and its text names the channel and the action to start with.
  expect(world.requests(api.GET_MINI_CODE).map(({ body }) => body.scene)).toEqual(['sourceChannel=9&actionID=116008'])
})
