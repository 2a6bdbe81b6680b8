import { expect, onTestFinished, test, vi } from 'vitest'
import { TimeUtil } from '../foundation/util/TimeUtil'
import type { Stamped } from '../layout/store/widgetStores'
import { type Batch, BatchedRecordsStore } from './BatchedRecordsStore'

class Records extends BatchedRecordsStore<Stamped> {
  readonly batches: { ids: number[]; end(batch: Batch<Stamped>): void }[] = []
  readonly set = this.setIds
  readonly concat = this.concatIds
  get all() {
    return this.records
  }
  protected override fetchBatch(ids: number[]) {
    return new Promise<Batch<Stamped>>((end) => this.batches.push({ ids, end }))
  }
}

function start() {
  vi.useFakeTimers({ now: 0 })
  vi.spyOn(console, 'warn').mockReturnValue()
  const listen = vi.spyOn(TimeUtil, 'addListener')
  const store = new Records()
  onTestFinished(() => {
    store.remove()
    vi.useRealTimers()
  })
  const answer = async (place: number, pause = 100) => {
    const batch = store.batches[place]
    batch?.end({ records: batch.ids.map((id) => [id, {}]) })
    await vi.advanceTimersByTimeAsync(pause)
  }
  return { store, answer, sizes: () => store.batches.map(({ ids }) => ids.length), show: listen.mock.lastCall?.[1] }
}

const ids = (from: number, count: number) => Array.from({ length: count }, (_none, index) => from + index)

test('ids go out fifty at a time with a pause, past a failure, and again for a later page', async () => {
  const { store, answer, sizes } = start()
  store.set(ids(0, 120))
  await answer(0, 99)
  expect(sizes()).toEqual([50])
  await vi.advanceTimersByTimeAsync(1)
  store.batches[1]?.end({ error: 'offline' })
  await vi.advanceTimersByTimeAsync(100)
  await answer(2)
  store.concat(ids(120, 10))
  await answer(3)
  expect(sizes()).toEqual([50, 50, 20, 10])
  expect([...store.all.keys()]).toEqual([...ids(0, 50), ...ids(100, 30)])
})

test('what has failed is asked for once more, unless a reset has asked for it meanwhile', async () => {
  const { store, answer, sizes } = start()
  for (const place of [0, 1]) {
    store.set(ids(0, 7))
    store.batches[place]?.end({ error: 'offline' })
    await vi.advanceTimersByTimeAsync(100)
  }
  store.askAgain()
  await answer(2)
  store.askAgain()
  expect(sizes()).toEqual([7, 7, 7])
})

test('a reset takes the reply that is on its way, but leaves one chain of requests; coming back stamps all', async () => {
  const { store, answer, sizes, show } = start()
  store.set(ids(0, 60))
  store.set(ids(100, 51))
  await answer(0)
  expect([sizes(), store.all.size]).toEqual([[50, 50], 50])
  await answer(1)
  expect(sizes()).toEqual([50, 50, 1])

  show?.(9000, 200)
  expect(store.all.get(0)).toEqual({ stampedAt: Date.now() })
})
