/*
 * Shows campaign widgets on pages made for the purpose and checks where a press leads and which
 * coupons are held after it. `openPageOf` replaces the layout the shop would send, so a test sees
 * just the widgets it names. Coupons are checked in the shop's records through `heldBy`, as a
 * message on the screen alone wouldn't prove them. Presses that lead elsewhere are checked by the
 * action they ask for, which `noteActions` records from the moment it is called.
 */
import { expect, test } from 'vitest'
import { people } from '../simulator/people'
import { api } from '../simulator/services/catalog'
import { serve, succeed } from '../simulator/services/route'
import { goods } from '../simulator/services/samples/goods'
import { layout } from '../simulator/services/samples/layoutRecords'
import * as widgets from '../simulator/services/samples/widgets/campaigns'
import { unusedCouponsOf } from '../simulator/services/shop/coupons'
import { shoppers } from '../simulator/services/shop/customers'
import { HOUR } from '../simulator/services/world'
import { drag } from './drag'
import { noteActions, openScene, quiet, world } from './phone'

/** A page of these widgets alone. */
function openPageOf(drafts: Parameters<typeof layout>[0]['widgets'], userId: string) {
  // The record takes the place of the shop's answer, so its total has to agree with the number of
  // widgets given.
  const page = { ...layout({ layoutId: 9001, widgets: drafts }), totalCount: drafts.length }
  world.replace(serve(api.GET_WIDGET_CONFIG, () => succeed(page)))
  return openScene('ServicePage', { userId })
}

const heldBy = (who: { userId: string }) => unusedCouponsOf(who).map(({ cmpnId }) => cmpnId)
const { newcomer } = shoppers

test('a visitor who presses a coupon signs in and holds it; a second press leads to its goods', async () => {
  const page = await openPageOf([widgets.coupons], '')
  await page.getByLabel('领取优惠券').nth(1).click()
  await page.getByText('陈家明').click()
  await page.getByText('领取成功').waitFor()
  // The visitor had no account when pressing, so all people are searched: just one of them may
  // hold the coupon after the sign-in.
  expect(people.filter((who) => heldBy(who).includes(7102))).toHaveLength(1)

  const lastAction = await noteActions(page)
  // Every attempt presses again before it reads the action, so a press that comes too early for
  // the button is made good by the next.
  const use = async () => {
    await page.getByLabel('使用优惠券').last().click()
    return lastAction()
  }
  await expect.poll(use, { interval: 500 }).toMatchObject({ layoutId: 9002 })
})

test('both kinds of packs and a coupon of the hour are really held after a press', async () => {
  const page = await openPageOf([widgets.carePack, widgets.couponPack, widgets.couponHours], newcomer.userId)
  const packs = page.getByLabel('领取券包')
  await packs.nth(1).click()
  // Two packs were on offer and the second was pressed; its button goes and the other pack stays
  // for later in the test.
  await expect.poll(() => packs.count()).toBe(1)
  expect(heldBy(newcomer), 'the fourth has run out').toEqual([7123, 7122, 7121])

  await page.getByRole('tab', { name: '即将开抢' }).last().click()
  await page.getByText('整点券 满299可用').click()
  await page.getByText('本场还未开始，请稍后再来').waitFor()
  await page.getByRole('tab', { name: '即将开抢' }).first().click()
  // The coupon was refused as not yet started. Moving the clock on by an hour opens its session
  // without a reload of the page.
  world.clock.advance(HOUR)
  await page.getByText('整点券 满999可用').click()
  // Three coupons from the pack and one of the hour make 4; the other pack brings three more
  // below, which makes 7.
  await expect.poll(() => heldBy(newcomer)).toHaveLength(4)

  await page.getByText('规则', { exact: true }).first().click()
  await page.getByText(/每个账号限领一次/).waitFor()
  await page.getByText('确定').click()
  const lastAction = await noteActions(page)
  await packs.click()
  await page.getByText('耗材运费券').waitFor()
  expect(heldBy(newcomer)).toHaveLength(7)
  await page.getByText('查看全部优惠券').last().click()
  await expect.poll(lastAction).toMatchObject({ actionID: 108002 })
})

test('group and seckill products ask for their own pages, and the strip gives way at its end', async () => {
  const page = await openPageOf([widgets.seckillVenue, widgets.seckill, widgets.neighbourGroups], newcomer.userId)
  const last = page.getByText(goods.topLoader.name)
  await last.scrollIntoViewIfNeeded()
  await quiet(page)
  const lastAction = await noteActions(page)
  await last.evaluate((card) => {
    // Which ancestor scrolls is not known here, so each one from the card up to the root is pushed
    // to its right end. On a box that doesn't scroll this has no effect.
    for (let box: Element | null = card; box; box = box.parentElement) box.scrollLeft = box.scrollWidth
  })
  const rest = await last.boundingBox()
  // The watch has to run before the drag starts and is not awaited yet: the strip springs back on
  // release, so a look taken afterwards would miss the shift. It checks each frame until the card
  // is more than 20 pixels left of its resting place.
  const shifts = last.evaluate(
    (card, x) =>
      new Promise((resolve) => {
        const look = () => (card.getBoundingClientRect().x < x - 20 ? resolve(true) : requestAnimationFrame(look))
        look()
      }),
    rest?.x ?? 0
  )
  await drag(page, { x: 300, y: rest?.y ?? 0 }, { x: -200 })
  await shifts
  // The strip must return to exactly where it was, and the drag must not count as a press on the
  // card, so no action is recorded.
  await expect.poll(() => last.boundingBox()).toEqual(rest)
  expect(await lastAction()).toBeNull()

  // The type of the campaign id matters as well: `toMatchObject` does not take 6202 for '6202', so
  // each product has to pass on its id in the form given here.
  for (const [good, action] of [
    [goods.topLoader, { actionID: 105000, campaignId: 6208 }],
    [goods.projector, { actionID: 105000, campaignId: '6202' }],
    [goods.waterDispenser, { actionID: 101002, campaignId: 6106 }]
  ] as const) {
    await page.getByText(good.name).click()
    await expect.poll(lastAction).toMatchObject(action)
  }
})

test('headers, grounds and held coupons lead where the layout says', async () => {
  const drafts = [widgets.couponHours, widgets.couponPack, widgets.seckillProducts, widgets.seckill]
  const page = await openPageOf(drafts, newcomer.userId)
  const text = (words: string) => page.getByText(words, { exact: true })
  const hourly = page.getByText(/^整点券/).first()
  await hourly.click()
  await text('领取成功').waitFor()
  await page.getByLabel('领取券包').click()
  await page.getByLabel('领取券包').waitFor({ state: 'detached' })

  // Noting starts after the coupons are taken, so the list below begins with no action from those
  // presses.
  const lastAction = await noteActions(page)
  const mainHall = { actionID: 102008, layoutId: 9002 }
  // No two neighbours lead to the same screen.
  for (const [target, action] of [
    [hourly, { actionID: 108002 }],
    [text('去使用').first(), mainHall],
    [text('查看全部优惠券'), { actionID: 108002 }],
    [text('更多秒杀'), mainHall],
    [text(goods.robot.name), { actionID: 105000, campaignId: 6205 }],
    [text('限量抢购'), mainHall],
    [text(goods.miniWasher.name), { actionID: 105000, campaignId: '6201' }],
    [page.getByLabel('更多', { exact: true }), mainHall]
  ] as const) {
    await target.scrollIntoViewIfNeeded()
    // The page may still move after scrolling, and a click in that moment could land on a
    // neighbour.
    await quiet(page)
    await target.click()
    await expect.poll(lastAction, { message: `${target}` }).toMatchObject(action)
  }
})
