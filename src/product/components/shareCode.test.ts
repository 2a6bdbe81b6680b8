/*
 * Checks the share path of a product, for a visitor and for a signed-in shopper, and that the
 * mini-program code leads to the same place.
 */
import { expect, test } from 'vitest'
import { startShop, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { codeStore } from '../../foundation/stores/codeStore'
import { prepareShareCode, productAction } from './shareCode'

test("a visitor's path names nobody", async () => {
  await startShop({ user: null })
  // Without a SKU the product id decides: action 102001 with spuId.
  const { sharePath } = await prepareShareCode(productAction(null, 7))
  expect(sharePath).toBe('pages/entryPage/entryPage?sharedBy=&sharedUserId=&sourceChannel=3&actionID=102001&spuId=7')
})

test('the code leads where the path leads, in the name of the sharer', async () => {
  await startShop({ user: '10002' })
  // With both ids the SKU wins, so 8 is in the path and 7 isn't.
  const { sharePath, codeKey } = await prepareShareCode(productAction(8, 7))
  expect(sharePath).toMatch(/\?sharedBy=[^&]+&sharedUserId=10002&sourceChannel=3&actionID=102016&skuId=8$/)
  await codeStore.getMiniCode(codeKey)
  const { page, scene } = world.requests(api.GET_MINI_CODE)[0]?.body ?? {}
  // The request carries the path in two pieces, joined here by the question mark.
  expect(`${page}?${scene}`).toBe(sharePath)
})
