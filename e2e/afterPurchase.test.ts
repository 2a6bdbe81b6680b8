/*
 * Follows a shopper through what comes after an order: evaluating it, asking for its invoice and
 * claiming price protection. Each test acts on the phone's screens while the simulated shop is
 * told to fail or refuse a request, to answer from a prepared list or to move its clock on. The
 * forms have to survive the errors, so the same button is pressed again without filling anything
 * in anew. At the end the tests look at later screens or at the requests the shop has recorded.
 */
import { expect, test } from 'vitest'
import { api } from '../simulator/services/catalog'
import { serve, succeedWithPage } from '../simulator/services/route'
import { goods } from '../simulator/services/samples/goods'
import { shoppers } from '../simulator/services/shop/customers'
import { orderOf } from '../simulator/services/shop/orders'
import { applicationsOf } from '../simulator/services/shop/priceProtection'
import { HOUR } from '../simulator/services/world'
import { drag } from './drag'
import { openScene, quiet, world } from './phone'
import { addPicture } from './pictures'
import { field, press, text } from './presses'

test('a shopper evaluates with a picture against failures, appends, and others read it at the product', async () => {
  const page = await openScene('CommentProductListPage', { params: { orderId: 1_000_106, orderCode: 'LD8801000106' } })
  await press(page, '立即评价')
  await page.getByRole('checkbox', { name: '4星' }).tap()
  await field(page, '评价内容').fill('制冷很快，晚上也安静')
  await addPicture(page)
  // Submitting takes two requests, the picture's upload and the comment itself. The first press
  // fails at the upload, the second gets past it and is refused at the comment, the third goes
  // through with the text and picture entered once.
  world.fail(api.UPLOAD_FILE_TENCENT, { once: true })
  await press(page, '提交')
  await page.getByText(/^上传图片失败$|^网络异常/).waitFor()
  world.refuse(api.SUBMIT_COMMENT, { once: true })
  await press(page, '提交')
  await text(page, '您的评价失败').waitFor()
  await press(page, '提交')
  await field(page, '评价内容').waitFor({ state: 'detached' })

  await press(page, '追加评价')
  await page.getByRole('img', { name: '4星' }).waitFor()
  await field(page, '评价内容').fill('一周电费不到十元')
  await press(page, '追加评价')
  await field(page, '评价内容').waitFor({ state: 'detached' })
  await press(page, '查看评价')
  await text(page, '一周电费不到十元').waitFor()

  const product = await openScene('DetailsPage', { params: { skuId: goods.aircon.skuId, spuId: goods.aircon.spuId } })
  await product.getByText('制冷很快，晚上也安静').scrollIntoViewIfNeeded()
  const photo = product.locator('img[src*="uploads/comment-"]').first()
  // An image element is on the page before its file has arrived, and stays there if the file is
  // broken. A natural width above 0 shows that the uploaded picture was really loaded and decoded.
  await expect.poll(() => photo.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0)
})

test('a shopper asks for an invoice and reads it once it is issued', async () => {
  const page = await openScene('InvoiceListPage', { userId: shoppers.regular.userId })
  await press(page, '申请开票')
  await field(page, '发票抬头').fill('周先生')
  await field(page, '邮箱地址').fill('zhou@example.com')
  await press(page, '确定')
  await text(page, '发票申请已提交').waitFor()
  // The order leaves the list of those still to be invoiced as soon as the request is made.
  await text(page, '没有相关订单').waitFor()

  // The invoice is issued by the simulator's clock, so an hour forward replaces any real waiting.
  world.clock.advance(HOUR)
  for (const words of ['我的发票', '发票详情']) await press(page, words)
  await text(page, 'zhou@example.com').waitFor()
  await press(page, '查看发票')
  await page.getByRole('img', { name: '第1页' }).locator('canvas').waitFor()
})

test('a shopper applies for price protection from the order, and a failure keeps the form', async () => {
  const page = await openScene('CommonOrderDetailPage.done')
  // The expected compensation hangs on what was really paid, so the price is read from the order.
  // Entering that price less 88.5 must always give a claim of ¥88.5, whatever the sample costs.
  const paid = orderOf(shoppers.member, 'LD8801000106').lines[0]?.paid ?? 0
  await quiet(page)
  await page.getByText(/期间享价保$/).tap()
  await press(page, '申请价保补偿')
  // The shop fills in its own price first; typing at that very moment would be added to it.
  await expect.poll(() => field(page, '当前活动价').inputValue()).not.toBe('')
  await field(page, '当前活动价').fill((paid - 88.5).toFixed(2))
  await text(page, '¥88.5').waitFor()
  await field(page, '收款账号').fill('13800010001')
  await field(page, '收款姓名').fill('林晓雨')
  await field(page, '申请说明').pressSequentially('活动 降价了')
  await press(page, '确认提交')
  // The missing picture is noticed in the form: the check at the end counts two requests, and this
  // press is not among them.
  await text(page, '需上传至少一张真实截图').waitFor()

  await addPicture(page)
  world.refuse(api.ORDER_PRICE_PROTECT_APPLY, { once: true, desc: '系统繁忙' })
  await press(page, '确认提交')
  await text(page, '系统繁忙').waitFor()
  await press(page, '确认提交')
  await text(page, '预计补偿总额：¥88.5').waitFor()
  // The remark was typed with a space and is sent without it. The picture's id isn't known
  // beforehand, so only the number of ids is compared.
  const claim = { applyAmount: 88.5, remark: '活动降价了', receiptType: 21, picIdList: { length: 1 } }
  // The refused request is recorded as well. Both bodies have to be equal in these fields, which
  // shows that the refusal has cost the form nothing.
  expect(world.requests(api.ORDER_PRICE_PROTECT_APPLY)).toMatchObject([{ body: claim }, { body: claim }])
})

test('a visitor may decline to sign in for their applications; signed in, they page through them and pull', async () => {
  // One sample application is copied twelve times under the codes JB1 to JB12, enough to need a
  // second page.
  const twelve = applicationsOf(shoppers.member)
    .slice(0, 1)
    .flatMap((sample) => Array.from({ length: 12 }, (_, index) => ({ ...sample, code: `JB${index + 1}` })))
  world.replace(serve(api.ORDER_PRICE_PROTECT_APPLY_LIST, (request) => succeedWithPage(twelve, request)))
  // Page numbers are read back from the query of each request, where they are strings.
  const pages = () => world.requests(api.ORDER_PRICE_PROTECT_APPLY_LIST).map(({ query }) => query.pageNum)
  const page = await openScene('PriceProtectListPage', { userId: '' })
  const pull = () => drag(page, { x: 180, y: 250 }, { y: 300 })
  await text(page, '陈家明').waitFor()
  await page.evaluate(() => window.host?.pressBack())
  await text(page, '陈家明').waitFor({ state: 'detached' })
  // Only after things have settled does a count of 0 mean that the sign-in isn't offered again by
  // itself; checked at once, it might just not be there yet.
  await quiet(page)
  expect(await text(page, '陈家明').count()).toBe(0)

  await pull()
  await press(page, '陈家明')
  await text(page, '价保编码：JB1').waitFor()
  // The next pull is taken only when the header of the last has closed.
  await expect.poll(() => pull().then(pages)).toEqual(['1', '1'])
  // Each attempt scrolls again, because the second page is fetched only on the way down and the
  // twelfth application can't be reached before it arrives.
  await expect
    .poll(async () => {
      await page.mouse.move(180, 400)
      await page.mouse.wheel(0, 2000)
      return text(page, '价保编码：JB12').count()
    })
    .toBe(1)
  await text(page, '没有更多记录了').waitFor()
  // Two loads of the first page, from the sign-in and the pull, then one of the second. The
  // declined sign-in has sent no request for the list.
  expect(pages()).toEqual(['1', '1', '2'])
})
