/*
 * Drives the simulated phone through pages built from widgets and checks what is drawn, where
 * presses lead and whether things keep their place. Expected values are taken from the simulator's
 * own sample records. Rows, widget code and data arrive at their own pace, so the tests poll for a
 * state and never wait a fixed time. The usual path is to open a page, scroll until the target
 * exists, press it and compare the action that was noted.
 */
import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { api, portable } from '../simulator/services/catalog'
import { serve, succeed } from '../simulator/services/route'
import { type Good, goods } from '../simulator/services/samples/goods'
import { layout } from '../simulator/services/samples/layoutRecords'
import { coupons, seckill } from '../simulator/services/samples/widgets/campaigns'
import { entries } from '../simulator/services/samples/widgets/pictures'
import { noteActions, openPhone, openScene, publishLayout, quiet, world } from './phone'

/**
 * The id under which the layout is published. The test of late data serves its own shorter layout
 * under this same id.
 */
const EVERY_WIDGET = 9001
const often = { interval: 50 }

/**
 * The wheel turns whatever lies under the pointer, so the mouse is first put over the page.
 * Nothing is returned: a poll step that ends in this call yields undefined, counts as not done and
 * is tried again.
 */
async function scroll(page: Page, distance: number) {
  await page.mouse.move(180, 500)
  await page.mouse.wheel(0, distance)
}

/** Rows are drawn only near the screen, and a widget only once its code has come. */
async function scrollTo(page: Page, target: Locator) {
  const isThere = async () => (await target.count()) > 0
  const step = async () => {
    if (await isThere()) return true
    await quiet(page)
    // Looks a second time once the page is quiet, and only then scrolls on, so that a widget that
    // was merely late is not passed by.
    return (await isThere()) || scroll(page, 1200)
  }
  await expect.poll(step, { ...often, message: `${target}` }).toBe(true)
  await target.last().evaluate((element) => element.scrollIntoView({ block: 'center' }))
  // A page that still moves takes no press.
  await quiet(page)
}

/**
 * The layout is published only after the home page has drawn its own content. The service tab is
 * pressed after that, and the view returned is the one behind this tab.
 */
async function openEveryWidget() {
  const page = await openPhone()
  await page.getByText('冰箱冷柜').first().waitFor()
  publishLayout(EVERY_WIDGET)
  await page.getByRole('button', { name: '服务', exact: true }).click()
  return { page, view: page.locator('[data-view="RodizEdez_Service"]') }
}

const product = ({ skuId }: Good) => ({ actionID: 102016, skuId })
/**
 * Three of the presses below lead here, so they are kept apart in the list by others.
 */
const mainHall = { actionID: 102008, layoutId: 9002 }

/** Things to press and where they lead, from top to bottom. No two neighbours lead to the same screen. */
function pressesIn(view: Locator): [Locator, object][] {
  const text = (words: string) => view.getByText(words, { exact: true })
  return [
    [view.getByRole('timer').first(), mainHall],
    [text(goods.speaker.desc), { actionID: 102001, spuId: goods.speaker.spuId }],
    [text('本周焦点'), mainHall],
    [text('直降100元'), product(goods.heater)],
    [text(`到手¥${goods.humidifier.price}`), mainHall],
    [text('云境冰箱'), product(goods.fridge)],
    [text('去逛逛'), { actionID: 113000 }],
    [view.getByLabel('赚澜币'), { actionID: 113002 }],
    [text('新人专区'), { actionID: 108002 }],
    [view.getByLabel('¥429', { exact: true }), product(goods.cooker)],
    [text('洁宴洗碗机'), product(goods.dishwasher)],
    [text('冰箱怎么分区，蔬菜放一周还脆'), { actionID: 120001, articleId: 5101 }],
    [text('清洁妙招'), { actionID: 120003, labelId: 12 }]
  ]
}

test('each widget of a page asks for its own screen', async () => {
  const { page, view } = await openEveryWidget()
  // Widgets further down have timers too, and their code may come before that of the first.
  await view.getByRole('timer').first().waitFor()
  await quiet(page)
  const lastAction = await noteActions(page)
  // A press that does nothing leaves the action of the press before it. Neighbours differ, so this
  // shows: after the speaker's 102001 the next press has to bring 102008.
  for (const [target, action] of pressesIn(view)) {
    await scrollTo(page, target)
    await target.last().click()
    // Only the listed fields are compared, so an action may carry more than these.
    await expect.poll(lastAction, { message: `${target}` }).toMatchObject(action)
  }
})

test('the refrigerator draws all of them too', async () => {
  publishLayout(EVERY_WIDGET)
  const page = await openScene('ServicePage', { kind: 'fridge' })
  const view = page.locator('[data-view="RodizEdez"]')
  for (const [target] of pressesIn(view)) await scrollTo(page, target)
  // Missing values would show up as these words in the text. The word borders let a longer word
  // that contains null pass, while "¥NaN" is caught.
  expect(await view.innerText()).not.toMatch(/undefined|NaN|\bnull\b/)
})

test('seckills and coupons whose data come late push nothing away', async () => {
  const widgets = [seckill, coupons, entries]
  world.replace(serve(api.GET_WIDGET_CONFIG, () => succeed(layout({ layoutId: EVERY_WIDGET, widgets }))))
  const late = [portable.GET_DEF_DETAILS, api.GET_RECEIVED_LIST]
  // The endpoints are held before the page opens, so that its first requests already wait. Each
  // call gives the function that lets the answer go.
  const release = late.map((endpoint) => world.hang(endpoint))
  const page = await openScene('SpecialPage')
  const below = page.getByText('冰箱冷柜')
  await below.waitFor()
  // Both requests must be under way before the place is measured, or the widgets might not have
  // begun to wait for their data.
  await expect.poll(() => late.map((endpoint) => world.requests(endpoint).length)).toEqual([1, 1])
  const place = await below.boundingBox()
  for (const answer of release) answer()
  // Content from both answers has to be visible before measuring again. Otherwise the two boxes
  // could be equal just because nothing had changed yet.
  await page.getByText('秒杀价').first().waitFor()
  await page.getByLabel('领取优惠券').first().waitFor()
  expect(await below.boundingBox()).toEqual(place)
})

test('the anchor bar leads to a section, stays at the top, and follows the shopper back', async () => {
  const { page, view } = await openEveryWidget()
  const tab = (name: string) => view.getByRole('tab', { name, exact: true }).last()
  await scrollTo(page, tab('会员'))
  await tab('会员').click()
  // True when the bar is near the top and the card starts just under it. With a bar at 80 that is
  // 44 high, the card must start between 124 and 220. A box is null while its element is not
  // visible, and the poll then tries again.
  const belowBar = async () => {
    const [bar, card] = [await tab('会员').boundingBox(), await view.getByText('会员中心').boundingBox()]
    return bar && card && bar.y < 120 && card.y > bar.y + bar.height && card.y < 220
  }
  await expect.poll(belowBar, often).toBe(true)
  // As when the code or the data of the widget above comes late.
  await view.getByText('会员中心').evaluate((link) => {
    // The row above grows by 300 pixels, which would push the card far beyond the limit of 220 if
    // the page did not correct its position.
    const above = link.closest('[data-row]')?.previousElementSibling as HTMLElement
    above.style.height = `${above.offsetHeight + 300}px`
  })
  await expect.poll(belowBar, often).toBe(true)
  // Goes back in small steps of 40 pixels, so that the section before is not jumped over between
  // two looks at the tab.
  const follows = async () => {
    await scroll(page, -40)
    return tab('好物').getAttribute('aria-selected')
  }
  await expect.poll(follows, often).toBe('true')
})

test('the first tag of the home page recommends products page by page, and each opens its own', async () => {
  const page = await openPhone()
  const lastAction = await noteActions(page)
  const card = page.getByText(goods.slimFridge.name).first()
  await scrollTo(page, card)
  await card.click()
  await expect.poll(lastAction).toMatchObject(product(goods.slimFridge))

  // The start of each requested page as it stands in the query, so these are strings: pages of 20
  // begin at 0, 20 and 40.
  const starts = () => world.requests(api.GET_RECOMMEND_PAGINATION).map(({ query }) => query.num)
  await expect.poll(async () => starts().length > 2 || scroll(page, 800), often).toBe(true)
  expect(starts().slice(0, 3)).toEqual(['0', '20', '40'])
})

test('an anchor bar wider than the screen brings the chosen tab to its middle', async () => {
  const { page, view } = await openEveryWidget()
  // Wider tabs make the bar longer than the screen. Without that it would have nothing to scroll.
  await page.addStyleTag({ content: '[role="tab"] > div { min-width: 110px }' })
  const tab = view.getByRole('tab', { name: '好物', exact: true }).last()
  await scrollTo(page, tab)
  await tab.click()
  // The distance between the middle of the tab and that of the window. In a window 360 wide, a tab
  // 110 wide at 125 gives 125 + 55 - 180 = 0. Less than 2 is accepted, which leaves room for
  // rounding.
  const offCentre = () =>
    tab.evaluate((element) => {
      const { x, width } = element.getBoundingClientRect()
      return Math.abs(x + width / 2 - window.innerWidth / 2)
    })
  await expect.poll(offCentre, often).toBeLessThan(2)
})
