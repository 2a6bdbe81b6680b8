/*
 * Checks the shared SKU store against the simulated shop: what it requests, how it gets over a
 * refusal, and that first answers win.
 */
import { expect, test, vi } from 'vitest'
import { startShop, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { goods } from '../../../simulator/services/samples/goods'
import { skuOf } from '../../../simulator/services/shop/goods'
import { skuImgStore } from './skuImgStore'

test('a SKU keeps what was first learned of it, and a failed request can be repeated', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  await startShop()
  const { fridge, washer } = goods
  await skuImgStore.requestSkuImg([])
  expect(world.requests(api.REQUEST_SKU_IMAGE)).toEqual([])
  // The first of the two equal calls below fails and the second fills the store, so a failure must
  // not mark the SKU as known.
  world.refuse(api.REQUEST_SKU_IMAGE, { once: true })
  await skuImgStore.requestSkuImg([fridge.skuId])
  await skuImgStore.requestSkuImg([fridge.skuId])

  const learned = skuImgStore.skuImageObj
  skuOf(fridge.skuId).name = '新名字'
  await skuImgStore.requestSkuImg([fridge.skuId])
  // `toBe` compares the object itself, so even an equal copy would fail.
  expect(skuImgStore.skuImageObj).toBe(learned)
  await skuImgStore.requestSkuImg([fridge.skuId, washer.skuId])
  expect(skuImgStore.skuImageObj).toMatchObject({
    [fridge.skuId]: { name: fridge.name, img: fridge.img },
    [washer.skuId]: { name: washer.name }
  })
})
