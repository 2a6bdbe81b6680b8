/*
 * Two tests follow a refund from application to its end, one on the phone alone and one from the
 * desk. The shopper's part goes through the screen. The merchant's part is played either on the
 * simulated records, after which the page has to be made to look again, or by a button of the
 * desk. The stored refund is checked beside what is shown.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { api } from '../simulator/services/catalog'
import { shoppers } from '../simulator/services/shop/customers'
import { agreeToRefund, type Refund, receiveReturn, refundsOf } from '../simulator/services/shop/refunds'
import { openDesk, openScene, world } from './phone'
import { addPicture } from './pictures'
import { field, press, text } from './presses'

/**
 * Looked up at each call, so it reflects the latest state. The first entry is taken for the
 * newest, and the cast assumes that there is one.
 */
const newest = () => refundsOf(shoppers.member)[0] as Refund

/**
 * Waiting for the sheet to go keeps the next press from landing on it.
 */
async function choose(page: Page, line: string, entry: string) {
  for (const words of [line, entry, '确认']) await press(page, words)
  await text(page, '确认').waitFor({ state: 'detached' })
}

/** The detail reloads when the app comes back. */
const lookAgain = (page: Page) =>
  page.evaluate(() => {
    // The first call sends the app to the background, the second brings it back.
    window.host?.toggleBackground()
    window.host?.toggleBackground()
  })

test('a shopper returns goods with pictures against failures, sends them back and is paid', async () => {
  const page = await openScene('RefundTypeSelectPage')
  await press(page, '我要退货退款')
  await choose(page, '退款原因', '包装/商品破损/污渍')
  // The space and the emoji do not survive: the stored description is 外壳有裂痕.
  await field(page, '退款说明').pressSequentially('外壳 有裂痕😀')
  await press(page, '提交')
  await text(page, '请上传凭证').waitFor()

  // Six pictures fill the grid, and its tile for adding goes. Deleting one brings it back and
  // leaves five to be sent.
  for (let count = 0; count < 6; count++) await addPicture(page)
  expect(await page.getByLabel('添加图片').count()).toBe(0)
  await page.getByLabel('删除第2张图片').tap()
  await page.getByLabel('添加图片').waitFor()
  // Each failure strikes once, so the three presses end differently: the upload fails, the
  // application is refused, and the last goes through.
  world.fail(api.UPLOAD_FILE_TENCENT, { once: true })
  await press(page, '提交')
  await page.getByText(/^上传图片失败$|^网络异常/).waitFor()
  world.refuse(api.SUBMIT_REFUND_REQUEST, { once: true, desc: '系统繁忙' })
  await press(page, '提交')
  await text(page, '提交失败，系统繁忙').waitFor()
  await press(page, '提交')
  await text(page, '请等待商家处理').waitFor()
  expect(newest()).toMatchObject({ serviceType: 3, goodsStatus: 2, reason: 12, description: '外壳有裂痕' })
  // The first five ids went with the refused attempt.
  expect(newest().pictureIds).toEqual([70006, 70007, 70008, 70009, 70010])

  // This changes the record behind the page's back, so the new state shows only after `lookAgain`.
  agreeToRefund(newest())
  await lookAgain(page)
  await text(page, '广东省佛山市顺德区临港路18号 澜朵售后仓 3号库').waitFor()
  await press(page, '填写物流')
  await choose(page, '物流公司', '四海快递')
  await field(page, '物流单号').fill('SH20260001')
  await addPicture(page)
  await press(page, '提交')
  await text(page, '退货物流: 四海快递 (运单号 SH20260001 )').waitFor()
  // The picture's id carries on from the five of the application.
  expect(newest().shipment).toMatchObject({ remark: '联系人13800010001, 说明：', pictureIds: [70011] })

  receiveReturn(newest())
  await lookAgain(page)
  await text(page, `¥${newest().lines[0]?.paid.toFixed(2)}`).waitFor()
})

test('the merchant refuses at the desk; the shopper changes the application and then withdraws it', async () => {
  const { page, phone, runAction } = await openDesk()
  // Unlike the shared `press`, this works inside the desk's frame and does not move the clock on.
  const tap = (words: string) => phone.getByText(words, { exact: true }).last().click()
  await page.getByText('后台操作').click()
  const row = page.getByRole('listitem').filter({ hasText: 'RF260000001' })
  await row.getByRole('button', { name: '商家拒绝' }).click()
  await row.first().waitFor({ state: 'detached' })

  await runAction({ actionID: 104000 })
  await phone.getByText('拒绝退款').waitFor()
  await phone.getByText('查看详情').first().click()
  for (const words of ['修改申请', '我要退货退款', '退款原因', '发票问题', '确认', '提交']) await tap(words)
  await phone.getByText(/^退款原因：\s+发票问题$/).waitFor()
  expect(refundsOf(shoppers.member)).toHaveLength(4)

  for (const words of ['撤销申请', '确定']) await tap(words)
  await phone.getByText('因您撤销了退款申请，退款已关闭').waitFor()
  // `count` does not wait, so the closing text has to be there first.
  expect(await phone.getByText('修改申请').count()).toBe(0)
})
