/*
 * Runs two overlapping loads of one offer, the first of which is answered last.
 */
import { expect, test, vi } from 'vitest'
import { startShop, world } from '../../../../simulator/renderScene'
import { api } from '../../../../simulator/services/catalog'
import { goods } from '../../../../simulator/services/samples/goods'
import { shoppers } from '../../../../simulator/services/shop/customers'
import { productTypeConfig } from '../../../foundation/enums/ProductEnums'
import { MemberOffer } from './MemberOffer'
import { PreviewedOrder } from './PreviewedOrder'

test('an offer that comes late doesn’t take back the card that the shopper has chosen since', async () => {
  await startShop({ user: shoppers.regular.userId })
  const lines = [{ skuId: goods.mintFridge.skuId, quantity: 1, campaignId: -1, instanceId: -1 }]
  // Without a real product, load would withdraw before asking for anything.
  const order = Object.assign(new PreviewedOrder(), { orderSkuList: [{ type: productTypeConfig.REAL_PRODUCT }] })
  const offer = new MemberOffer()
  // Only the first request hangs, so the second load can finish and be ticked before it.
  const answer = world.hang(api.GET_MEMBER_DISCOUNT_INFO, { once: true })
  const late = offer.load(lines, order)
  await vi.waitFor(() => expect(world.requests(api.GET_MEMBER_DISCOUNT_INFO)).toHaveLength(1))
  await offer.load(lines, order)
  offer.toggle()
  answer()
  await late
  // The observable status and the handler's are kept apart, so a late reply could reset either
  // one; both are compared.
  expect([offer.isChosen, offer.handler.getBuyAnnualMembership()]).toEqual([true, true])
})
