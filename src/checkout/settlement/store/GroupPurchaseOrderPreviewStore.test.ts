/*
 * Checks which identity an order preview carries when the membership request fails: 1 if the
 * second try succeeds, -1 if none does, and the preview goes through in both cases.
 */
import { expect, test, vi } from 'vitest'
import { startShop, world } from '../../../../simulator/renderScene'
import { api, portable } from '../../../../simulator/services/catalog'
import { goods } from '../../../../simulator/services/samples/goods'
import { GroupPurchaseOrderPreviewStore } from './GroupPurchaseOrderPreviewStore'

const nobody = { name: null, phone: null, address: null, divisionCode: null }

test.each([
  ['once, a member is asked for again', { once: true }, 1],
  ['always, the order can be made all the same', {}, -1]
])('where the membership can’t be read %s', async (_name, extent, identity) => {
  vi.spyOn(console, 'warn').mockReturnValue()
  let mend = () => {}
  const prepare = () => {
    mend = world.refuse(portable.GET_MEMBERSHIP_BASE_INFO)
  }
  // The start is refused its membership too, so the store begins without a known level.
  await startShop({ prepare })
  await vi.waitFor(() => expect(world.requests(portable.GET_MEMBERSHIP_BASE_INFO)).not.toEqual([]))
  // Lifted before the refusal under test is set, so that `once` is spent on the store's own first
  // request.
  mend()
  world.refuse(portable.GET_MEMBERSHIP_BASE_INFO, extent)
  const store = new GroupPurchaseOrderPreviewStore([{ ...goods.fridge, quantity: 1, campaignId: -1, instanceId: -1 }])
  expect(await store.fetchOrderInitData({ campaignId: null, buyAnnualMembership: false, ...nobody })).toBe(true)
  expect(world.requests(api.GROUP_PURCHASE_ORDER_PREVIEW)[0]?.body.identity).toBe(identity)
})
