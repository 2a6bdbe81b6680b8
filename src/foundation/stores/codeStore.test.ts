import { beforeEach, expect, test, vi } from 'vitest'
import { connectServices } from '../../../simulator/testServices'
import { codeStore } from './codeStore'

const overlay = { showGlobalLoading: vi.fn(), hideGlobalLoading: vi.fn() }
const keyOf = (scene: string) => codeStore.createMiniCodeKey(1, 'pages/entryPage/entryPage', scene, 318, 318)

beforeEach(() => {
  for (const [name, value] of Object.entries(overlay)) vi.stubGlobal(name, value)
})

test('a poster gets its code, which is asked for once', async () => {
  const sent = connectServices()
  const key = keyOf(codeStore.createScene({ actionID: 101001, skuId: 7 }))
  expect(key).toBe('1_pages/entryPage/entryPage_actionID=101001&skuId=7_318_318')
  await Promise.all([codeStore.getMiniCode(key), codeStore.getMiniCode(key)])
  await codeStore.getMiniCode(key)
  expect(codeStore.miniCodeObj[key]).toMatch(/^data:image/)
  expect(sent).toHaveBeenCalledTimes(1)
  expect(sent.mock.calls[0]?.[0].url).toMatch(/reHeight=318&reWidth=318/)
  expect(overlay.showGlobalLoading).toHaveBeenCalledTimes(1)
})

test('a code that failed is asked for again', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const sent = connectServices()
  sent.mockRejectedValueOnce(new Error('offline'))
  const key = keyOf(codeStore.createScene({}))
  await codeStore.getMiniCode(key)
  expect([codeStore.miniCodeObj[key], codeStore.errorMsg]).toEqual([undefined, new Error('offline')])
  // The service refuses a code without a scene.
  await codeStore.getMiniCode(key)
  expect(codeStore.errorMsg).toMatchObject({ mobBaseRes: { code: 500 } })
  await codeStore.getMiniCode('a key that nobody made')
  expect(sent).toHaveBeenCalledTimes(2)
})
