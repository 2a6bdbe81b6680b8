/*
 * Checks against the simulated shop how the code store asks for pictures, shares requests and
 * recovers from failures. A key has to be made first, since making it also records the request
 * that `getMiniCode` later sends.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { startShop, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { codeStore } from './codeStore'

const keyOf = (scene: string) => codeStore.createMiniCodeKey(1, 'pages/entryPage/entryPage', scene, 318, 318)

beforeEach(() => startShop())

test('a poster gets its code, which is asked for once', async () => {
  const cover = vi.spyOn(globalThis, 'showGlobalLoading')
  const key = keyOf(codeStore.createScene({ actionID: 101001, skuId: 7 }))
  expect(key).toBe('1_pages/entryPage/entryPage_actionID=101001&skuId=7_318_318')
  // The second call waits for the request of the first, and the call after both finds the picture
  // stored: three calls, one request.
  await Promise.all([codeStore.getMiniCode(key), codeStore.getMiniCode(key)])
  await codeStore.getMiniCode(key)
  expect(codeStore.miniCodeObj[key]).toMatch(/^data:image/)
  expect(world.requests(api.GET_MINI_CODE)).toMatchObject([{ query: { reHeight: '318', reWidth: '318' } }])
  expect(cover).toHaveBeenCalledOnce()
})

test('a code that failed is asked for again', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  world.fail(api.GET_MINI_CODE, { once: true })
  const key = keyOf(codeStore.createScene({}))
  await codeStore.getMiniCode(key)
  // A failure stores no picture and the finished request is forgotten, so the same key can be
  // tried again.
  expect([codeStore.miniCodeObj[key], codeStore.errorMsg]).toEqual([undefined, expect.any(Error)])
  // The service refuses a code without a scene.
  await codeStore.getMiniCode(key)
  expect(codeStore.errorMsg).toMatchObject({ mobBaseRes: { code: 500 } })
  // No request was recorded for this key, so nothing is sent and the count stays at two.
  await codeStore.getMiniCode('a key that nobody made')
  expect(world.requests(api.GET_MINI_CODE)).toHaveLength(2)
})
