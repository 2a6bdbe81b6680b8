/*
 * Checks that a guarded function ignores calls while one is running, and is free again after a
 * success, a rejection or a direct throw.
 */
import { autorun } from 'mobx'
import { expect, test, vi } from 'vitest'
import { oneAtATime } from './oneAtATime'

test('a second press does nothing until the first has ended, however it ends', async () => {
  const work = vi.fn<(amount: number) => Promise<string>>()
  const submit = oneAtATime(work)
  const busy: boolean[] = []
  const stop = autorun(() => busy.push(submit.isRunning))

  work.mockResolvedValueOnce('paid')
  // The first call marks itself as running before it first waits, so the second is ignored even in
  // the same tick.
  expect(await Promise.all([submit(1), submit(2)])).toEqual(['paid', undefined])
  work.mockRejectedValueOnce(new Error('late'))
  await expect(submit(3)).rejects.toThrow('late')
  work.mockImplementationOnce(() => {
    throw new Error('at once')
  })
  await expect(submit(4)).rejects.toThrow('at once')
  await submit(5)

  expect(work.mock.calls.flat()).toEqual([1, 3, 4, 5])
  // The first false comes from `autorun` starting; four runs add a pair each, and the ignored call
  // adds nothing.
  expect(busy).toEqual([false, true, false, true, false, true, false, true, false])
  stop()
})
