/*
 * Checks with one mock loader that loadOnce forgets a rejected load but shares a fulfilled one.
 */
import { expect, test, vi } from 'vitest'
import { loadOnce } from './loadOnce'

test('code is asked for again after a failure, and never once it has come', async () => {
  const load = vi.fn(async () => 'code').mockRejectedValueOnce(new Error('cut off'))
  await expect(loadOnce(load)).rejects.toThrow('cut off')
  expect([await loadOnce(load), await loadOnce(load)]).toEqual(['code', 'code'])
  // The failure and the first success; the third request ran nothing.
  expect(load).toHaveBeenCalledTimes(2)
})
