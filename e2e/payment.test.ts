/*
 * Two browser tests take an order form through payment and through a VAT invoice. The first drives
 * the desk, where a press on the host's button must settle the code that the phone's frame shows,
 * and then compares the screen with the order in the simulated world. The second stays on the
 * phone and shrinks the visual viewport by hand to check that focused fields move clear of a
 * keyboard.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { api } from '../simulator/services/catalog'
import { shoppers } from '../simulator/services/shop/customers'
import { ordersOf } from '../simulator/services/shop/orders'
import { openDesk, openScene, quiet, world } from './phone'

test('the button beside the refrigerator pays the code that is on the screen', async () => {
  const { phone, press } = await openDesk({ kind: 'fridge' }, '#scene/GroupPurchaseOrderPreview.virtual')
  await phone.getByText('去支付').click()
  await phone.getByText('支付宝支付').click()
  await phone.locator('[data-qr-code*="ALI_QR"]').waitFor()
  await press('扫码付款')
  await phone.getByText('支付成功').waitFor()
  const [order] = ordersOf(shoppers.member)
  await phone.getByText(`实付 ¥${order?.paymentPrice}`).waitFor()
  expect(order?.payments.map(({ method }) => method)).toEqual(['支付宝'])
  // The method was picked in the form, so the services must not have been asked for a list of
  // payment types.
  expect(world.requests(api.GET_PAYTYPE)).toEqual([])
})

/** A soft keyboard shows itself only by what it leaves of the viewport. Answers where its upper edge is. */
const showKeyboard = (page: Page, height: number) =>
  page.evaluate((covered) => {
    // Measured from the top: a page 800 high with 336 covered has its edge at 464.
    const edge = window.innerHeight - covered
    // Must stay configurable, or the second call, which sets another height, would throw.
    Object.defineProperty(window.visualViewport, 'height', { value: edge, configurable: true })
    // Redefining the property raises no event, so listeners have to be told by hand.
    window.visualViewport?.dispatchEvent(new Event('resize'))
    return edge
  }, height)

const bottomOfFocus = (page: Page) => page.evaluate(() => document.activeElement?.getBoundingClientRect().bottom)

test('an invoice is typed above the keyboard with the return key, and follows the address list to its receiver', async () => {
  const page = await openScene('GroupPurchaseOrderPreview', { kind: 'ios' })
  // While the form is being priced the loading overlay comes and goes, and may take the press.
  await page.getByText('去支付').click({ trial: true })
  await quiet(page)
  await page.getByText('暂不需要').click()
  await page.getByText('增值税专用发票', { exact: true }).click()
  await page.getByLabel('公司名称').click()
  const edge = await showKeyboard(page, 336)
  for (const text of ['云栖科技', '91310115MA1K3YJ12X', '海棠路1号', '021-5550100', '城市银行', '62220001']) {
    // Text goes to whatever has the focus, so the six values must stand in the order of the
    // fields. Polling gives the page time to move the field up, and the extra pixel allows for
    // fractions.
    await expect.poll(() => bottomOfFocus(page)).toBeLessThanOrEqual(edge + 1)
    await page.keyboard.insertText(text)
    await page.keyboard.press('Enter')
  }
  await showKeyboard(page, 0)
  await page.getByText('其他地址').click()
  await page.getByText('林建国').click()
  await page.getByText('浙江省杭州市西湖区桂雨路16号云栖苑3幢501').waitFor()
  await page.getByText('确定').click()
  await page.getByText('增值税发票-云栖科技').waitFor()
})
