/*
 * Checks how many screens the prefetching loads in each rest of the device, with an idle queue
 * that the test empties by hand.
 */
import { expect, test, vi } from 'vitest'
import { network } from '../../toolkit/network'
import { prefetchScenes } from './prefetchScenes'
import { scenePages } from './scenePages'

/**
 * Vitest lifts `vi.mock` above the imports, so the set its factory uses has to come from
 * `vi.hoisted`.
 */
const idle = vi.hoisted(() => new Set<() => unknown>())
vi.mock('../../toolkit/idle', () => ({
  whenIdle: (task: () => unknown) => {
    idle.add(task)
    return () => idle.delete(task)
  }
}))

/**
 * Runs what waits by now. The queue is copied and emptied first, since a finished load queues the
 * next one, which belongs to the following rest.
 */
async function rest() {
  const tasks = [...idle]
  idle.clear()
  for (const task of tasks) await task()
}

test.each([
  ['all of them', {}, 2],
  ['nothing without a network', { isOffline: true }, 0],
  ['no further after a failure', { fails: true }, 1],
  ['no further once it is stopped', { stops: true }, 1]
])('a rest fetches one screen: %s', async (_name, given: Record<string, boolean>, fetched) => {
  vi.spyOn(network, 'read').mockResolvedValue({ type: given.isOffline ? 'none' : 'wifi', effectiveType: '4g' })
  const load = vi.fn(async () => (given.fails ? Promise.reject(new Error('cut off')) : { default: () => null }))
  Object.assign(scenePages, { DetailsPage: () => load(), SearchHomePage: () => load() })
  const stop = prefetchScenes(['DetailsPage', 'SearchHomePage'])
  expect(load).not.toHaveBeenCalled()
  await rest()
  expect(load).toHaveBeenCalledTimes(Math.min(1, fetched))
  if (given.stops) stop()
  while (idle.size) await rest()
  expect(load).toHaveBeenCalledTimes(fetched)
})
