/*
 * Compares the numbers that screens show with the records of the simulated services. expectCounts
 * walks through a table of screens, opens each one, reads its numbers and holds them against
 * recordsOf. The two sides meet by key: a reader returns its counts under the names recordsOf
 * uses, and only for what its screen shows. Both sides are read afresh until they agree, so a
 * screen may take its time to load.
 */
import type { Locator, Page } from 'playwright-core'
import { expect } from 'vitest'
import { goods } from '../simulator/services/samples/goods'
import { piecesInCart } from '../simulator/services/shop/cart'
import { coinsOf } from '../simulator/services/shop/coins'
import { unusedCouponsOf } from '../simulator/services/shop/coupons'
import type { Who } from '../simulator/services/shop/customers'
import { ordersInTab } from '../simulator/services/shop/orders'
import { isSent, isToSend, isWaiting, refundsOf } from '../simulator/services/shop/refunds'
import { orderStatusTypes } from '../src/foundation/enums/OrderEnums'

/** What the services hold for a shopper. */
function recordsOf(who: Who) {
  const { ORDER_WAIT_PAY, ORDER_WAIT_DELIVERY, ORDER_WAIT_CONFIRM, ORDER_DONE } = orderStatusTypes
  // Without a status the orders of all states are counted.
  const orders = (status?: number) => ordersInTab(who, status).length
  return {
    cart: piecesInCart(who),
    coupons: unusedCouponsOf(who).length,
    coins: coinsOf(who),
    orders: orders(),
    unpaid: orders(ORDER_WAIT_PAY),
    unsent: orders(ORDER_WAIT_DELIVERY),
    unreceived: orders(ORDER_WAIT_CONFIRM),
    received: orders(ORDER_DONE),
    refunds: refundsOf(who).filter((refund) => isWaiting(refund) || isToSend(refund) || isSent(refund)).length
  }
}

/**
 * Derived from recordsOf, so a reader can only name counts that exist there. Partial, as no screen
 * shows them all.
 */
type Counts = Partial<ReturnType<typeof recordsOf>>

interface CountingScreen {
  /** The host's tab, or the action that opens the screen. */
  at: string | { actionID: number; [parameter: string]: number }
  /**
   * Must return just the counts this screen shows: each key returned is compared, a key left out
   * is not.
   */
  read: (view: Locator) => Promise<Counts>
}

/** A count of 0 is left out on the screen. */
const numberIn = (text: string, pattern: RegExp) => Number(pattern.exec(text)?.[1] ?? 0)

const cartIcon = async (view: Locator) => ({
  cart: numberIn(await view.getByLabel('购物车', { exact: true }).innerText(), /(\d+)/)
})

/**
 * The first group of the pattern is the number. The words beside it in the pattern tell it from
 * the other numbers on the screen.
 */
const coinsIn = (pattern: RegExp) => async (view: Locator) => ({ coins: numberIn(await view.innerText(), pattern) })

/** How many cards the first tabs hold. They stand beside each other, each as wide as the screen. */
async function cardsInTabs(view: Locator, testId: string, tabs = 1) {
  // The id is matched by its beginning, so 'order-' finds cards with different endings. On a
  // screen 375 wide, a card at 12 gives place 0 and one at 387 gives place 1.
  const places = await view
    .locator(`[data-testid^="${testId}"]`)
    .evaluateAll((cards) => cards.map((card) => Math.floor(card.getBoundingClientRect().left / innerWidth)))
  // A tab without cards gets 0. Cards in places beyond the tabs asked for are dropped.
  return Array.from({ length: tabs }, (_, tab) => places.filter((place) => place === tab).length)
}

/** Every screen that tells shoppers how much they have. Lists are read to the end of their first page. */
const countingScreens: Record<string, CountingScreen> = {
  首页: { at: '首页', read: cartIcon },
  分类: { at: '分类', read: cartIcon },
  商品: { at: { actionID: 102016, skuId: goods.tv.skuId }, read: cartIcon },
  购物车: {
    at: '购物车',
    async read(view) {
      const fields = view.getByLabel('数量', { exact: true })
      // The cart counts pieces, not rows: fields with 2 and 3 make 5. Object() lets the value be
      // read, which the element's type does not declare.
      return {
        cart: await fields.evaluateAll((all) => all.reduce((sum, field) => sum + Number(Object(field).value), 0))
      }
    }
  },
  我的: {
    at: '我的',
    async read(view) {
      // The number and its label may stand on separate lines of this text, which is why the
      // patterns allow any white space between them.
      const text = await view.innerText()
      return {
        coins: numberIn(text, /当前澜币:(\d+)/),
        coupons: numberIn(text, /优惠券\s+(\d+)/),
        unpaid: numberIn(text, /(\d+)\s+待付款/),
        unsent: numberIn(text, /(\d+)\s+待发货/),
        unreceived: numberIn(text, /(\d+)\s+待收货/),
        refunds: numberIn(text, /(\d+)\s+退款/)
      }
    }
  },
  设备: { at: '设备', read: coinsIn(/(\d+)\s+(?:会员中心|开通PLUS年卡)/) },
  澜币中心: { at: { actionID: 113002 }, read: coinsIn(/(\d+)\s+澜币当钱花/) },
  澜币明细: { at: { actionID: 113003 }, read: coinsIn(/我的澜币\s+(\d+)/) },
  澜币兑换: { at: { actionID: 102008, layoutId: 10869 }, read: coinsIn(/(\d+)\s+1澜币抵1元/) },
  签到: { at: { actionID: 103000 }, read: coinsIn(/当前\s+(\d+)\s+指南/) },
  优惠券: {
    at: { actionID: 108002 },
    async read(view) {
      const [coupons] = await cardsInTabs(view, 'coupon')
      return { coupons }
    }
  },
  我的订单: {
    at: { actionID: 102006 },
    async read(view) {
      // The names must follow the order of the tabs on the screen, since the counts are told apart
      // by position only.
      const [orders, unpaid, unsent, unreceived, received] = await cardsInTabs(view, 'order-', 5)
      return { orders, unpaid, unsent, unreceived, received }
    }
  }
}

/** Goes to each of these screens, and waits until it shows what the services hold for the shopper. */
export async function expectCounts(page: Page, who: Who) {
  // The locator is resolved at each use, so this one follows whichever view is in front.
  const view = page.locator('.shop-view[data-state="front"]')
  for (const [message, { at, read }] of Object.entries(countingScreens)) {
    if (typeof at === 'string') await page.locator('.host-tabs').getByRole('button', { name: at }).click()
    else await page.evaluate((action) => window.host?.runAction(action), JSON.stringify(at))
    // Gives the entries that differ, and so an empty list once all agree. If the screen shows 120
    // coins and the services hold 121, the result is [['coins', 120]], and the message adds the
    // name of the screen.
    const disagreements = async () => {
      const records = recordsOf(who)
      const shown = Object.entries(await read(view))
      return shown.filter(([key, count]) => count !== records[key as keyof Counts])
    }
    await expect.poll(disagreements, { message }).toEqual([])
    // Closes what the action has opened, so that the tabs of the host are in front for the next
    // screen. A tab opens no view of its own to close.
    if (typeof at !== 'string') await page.evaluate(() => window.host?.views.close())
  }
}
