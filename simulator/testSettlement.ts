import { screen } from '@testing-library/react'
import { expect, vi } from 'vitest'
import type { SettlementProps } from '../src/checkout/settlement/settlementProps'
import { renderScene, world } from './renderScene'
import { api } from './services/catalog'
import type { Good } from './services/samples/goods'
import { shoppers } from './services/shop/customers'

// A shopper at the order form, for its tests. Like renderScene, it is imported before anything of src/.

export const PREVIEW = api.GROUP_PURCHASE_ORDER_PREVIEW

export const buying = ({ skuId }: Good, campaignId: number | null = null): SettlementProps => ({
  purchaseList: [{ skuId, quantity: 1, campaignId, instanceId: -1 }]
})

export async function settle(params: SettlementProps, who = shoppers.member, prepare?: () => void) {
  const shop = await renderScene('GroupPurchaseOrderPreview', { params, user: who.userId, prepare })
  /** A button ignores a second press that follows at once. */
  const press = (name: string | RegExp) => {
    vi.setSystemTime(Date.now() + 1000)
    return shop.press(name)
  }
  const pay = async () => {
    await eventually(() => expect(canPay()).toBe(true))
    // A touchable learns that it is enabled in an effect, one turn after it is drawn so.
    await new Promise(setImmediate)
    await press('去支付')
  }
  return { ...shop, press, pay }
}

export const eventually = (check: () => unknown) => vi.waitFor(check, { interval: 10 })
export const sees = (text: string | RegExp) => eventually(() => screen.getAllByText(text))
export const canPay = () => !screen.getByText('去支付').closest('[aria-disabled="true"]')
export const isTicked = (label: string) => screen.getByLabelText(label).getAttribute('aria-checked') === 'true'
export const created = () => world.requests(api.CREAT_ORDER).map(({ body }) => body)
export const atPayment = () => sees('向澜朵商城付款')
export const hushFailures = () => vi.spyOn(console, 'warn').mockReturnValue()

/** The bar at the foot shows this, and the button beside it waits for nothing. */
export const comesTo = (text: string) =>
  eventually(() => expect([screen.getByText(/^应付.*：$/).parentElement?.textContent, canPay()]).toEqual([text, true]))
