/*
 * Covers signing in when something stands in the way: a visitor who wants their orders, a token
 * that has run out, and a lost network. The first test works from the desk, whose reports tell how
 * often the orders were shown. The others use the phone alone and sign in through the host.
 */
import { expect, test } from 'vitest'
import { openDesk, openPhone } from './phone'

const ORDERS = { actionID: 102006, index: 1 }

test('a visitor who asks for their orders comes back to them after signing in, each time', async () => {
  const { page, phone, press, runAction, reports } = await openDesk({ userId: '' })
  // Reads the reports anew at each call, so the count after a visit equals the number of that
  // visit.
  const shown = async () => (await reports(/^show-tovramall-me-order-all/)).length
  for (const visit of [1, 2]) {
    await runAction(ORDERS)
    await phone.getByText('陈家明').click()
    await expect.poll(shown).toBe(visit)
    // The orders aren't for the next person to see.
    await page.getByLabel('用户').selectOption('未登录')
    await phone.locator('[data-view="RodizEdez"]').waitFor({ state: 'detached' })
  }
  // Whoever declines is back where they came from.
  await runAction(ORDERS)
  await phone.getByText('陈家明').waitFor()
  await press('返回键')
  await phone.locator('[data-view="RodizEdez"]').waitFor({ state: 'detached' })
  // Declining adds no report, so the count stays at the two visits before.
  expect(await shown()).toBe(2)
})

test('a token that has run out is renewed once, and the calls go out again', async () => {
  const page = await openPhone({ userId: '' })
  // Runs before the sign-in, so that the user gets a token that is already out of date.
  await page.evaluate(() => fetch('/services/tokens/U10003.0/outdate'))
  const answers = new Set<string>()
  page.on('response', async (response) => {
    const token = new URL(response.url()).searchParams.get('token')
    if (!token) return
    // The phone may be closed by then.
    const reply = await response.json().catch(() => undefined)
    // A set, because several calls may go out with the same token and get the same code.
    answers.add(`${token}: ${reply?.mobBaseRes?.code}`)
  })
  await page.evaluate(() => window.host?.signIn('10003'))
  await expect.poll(() => [...answers]).toEqual(expect.arrayContaining(['U10003.0: 919', 'U10003.1: 100']))
  // The ending .1 shows a single renewal; a second one would have moved it on.
  expect(await page.evaluate(() => window.host?.user?.token)).toBe('U10003.1')
})

test('without a network the shopper reads so', async () => {
  const page = await openPhone({ userId: '' })
  // The network goes after the page has loaded, so it is the sign-in that fails.
  await page.context().setOffline(true)
  await page.evaluate(() => window.host?.signIn('10002'))
  await page.getByText('当前网络环境较差，请稍后再试').waitFor()
})
