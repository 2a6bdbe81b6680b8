/*
 * Runs the storage code against an IndexedDB in memory. Each `start()` loads the modules anew, so
 * the run begins with an empty memory, while the database lives outside them and keeps what
 * earlier runs wrote. A test that wants to reach the device writes through one `start()` and reads
 * through the next; a test of the memory stays within one. Before each test the store is emptied
 * and the clock set to `NOW`, where it stands until a test moves it.
 */
import 'fake-indexeddb/auto'
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest'
import { AbstractHint, type StorageKey } from '../inject/points'

const DAY = 24 * 60 * 60 * 1000
const NOW = 1_700_000_000_000

/** The shop as it starts, with what earlier runs left on the device. */
async function start() {
  // Both modules are imported after the reset and so belong to the same run: a spy on this
  // `keyValueStore` is what this `storageUtil` calls.
  vi.resetModules()
  const { keyValueStore } = await import('../../toolkit/keyValueStore')
  const { storageUtil } = await import('./storageUtil')
  return { keyValueStore, storageUtil }
}

beforeEach(async () => {
  vi.setSystemTime(NOW)
  const { keyValueStore } = await start()
  await keyValueStore.clear()
})

// The last column is the final moment, counted from `NOW`, at which the value still reads as
// fresh. With 1000 it expires at `NOW` + 1000 and is good in that very millisecond, but not in the
// next. A lifetime of 0 is stored as `NOW` - 1, so it has expired from the start: -1. For `null`,
// 9999 days is just a distant sample.
test.each([
  ['30 days unless told otherwise', undefined, 30 * DAY],
  ['as long as told', 1000, 1000],
  ['not at all as a copy', 0, -1],
  ['for ever', null, 9999 * DAY]
])('a value outlives the run: %s', async (_name, lifetime, lastMoment) => {
  const value = { list: [1, '二', null], on: true }
  const key = ['addressList', 12]
  await (await start()).storageUtil.save(key, value, lifetime)

  const { storageUtil } = await start()
  // The key given in parts was joined to this same text. Without `syncInBackground: false` an
  // expired value would be answered once more, and the end of its lifetime wouldn't show.
  const read = () => storageUtil.load('addressList-12', () => 'fresh', { syncInBackground: false })
  vi.setSystemTime(NOW + Math.max(lastMoment, 0))
  expect(await read()).toEqual(lastMoment < 0 ? 'fresh' : value)
  vi.setSystemTime(NOW + lastMoment + 1)
  expect(await read()).toEqual(lifetime === null ? value : 'fresh')
})

describe('a read', () => {
  const refill = vi.fn(async () => 'fresh')

  // The columns after the name: the stored lifetime (`undefined` stores nothing), whether a refill
  // is passed, the options, the answer (`undefined` expects a failure) and the number of refills.
  test.each<[string, number | undefined, boolean, object | undefined, string | undefined, number]>([
    ['a fresh value', DAY, true, undefined, 'stored', 0],
    ['a copy, and refreshes it', 0, true, undefined, 'stored', 1],
    ['the fresh value when told to wait', 0, true, { syncInBackground: false }, 'fresh', 1],
    ['the fresh value when nothing is stored', undefined, true, undefined, 'fresh', 1],
    ['a failure without a copy and a way to refill', undefined, false, undefined, undefined, 0],
    ['a failure for an expired value without a way to refill', 0, false, undefined, undefined, 0],
    ['a failure for an expired value that must not be refilled', 0, true, { autoSync: false }, undefined, 0]
  ])('answers %s', async (_name, lifetime, hasRefill, options, expected, refills) => {
    refill.mockClear()
    const { storageUtil } = await start()
    if (lifetime !== undefined) await storageUtil.save('key', 'stored', lifetime)
    const answer = storageUtil.load('key', hasRefill ? refill : undefined, options)
    if (expected) expect(await answer).toBe(expected)
    else await expect(answer).rejects.toThrow('key is')
    // No waiting is needed for a refill in the background: `load` calls it before it answers.
    expect(refill).toHaveBeenCalledTimes(refills)
  })

  test('goes to the device once, and not for what this run knows', async () => {
    await (await start()).storageUtil.save('key', { changed: false })
    const { storageUtil, keyValueStore } = await start()
    const get = vi.spyOn(keyValueStore, 'get')
    // The second load finds the promise of the first in the memory, so the two share one trip to
    // the device.
    const [first] = await Promise.all([storageUtil.load<{ changed: boolean }>('key'), storageUtil.load('key')])
    // Each load parses the stored text again, so a change to one answer can't reach the next.
    if (first) first.changed = true
    expect(await storageUtil.load('key')).toEqual({ changed: false })
    await storageUtil.load('none', () => null)
    // That the device has nothing under a key is remembered as well, so this load doesn't ask it
    // again.
    await storageUtil.load('none', () => null)
    expect(get.mock.calls).toEqual([['key'], ['none']])
  })

  test('that is overtaken by a write or a removal changes neither', async () => {
    for (const key of ['kept', 'removed']) await (await start()).storageUtil.save(key, 'old')
    const { storageUtil } = await start()
    const late = [storageUtil.load('kept'), storageUtil.load('removed')]
    // `save` and `remove` replace the remembered promise before they first wait. The older reads
    // may still answer `old`, but they never put their entry back.
    storageUtil.save('kept', 'new')
    storageUtil.remove('removed')
    await Promise.all(late)
    expect(await storageUtil.load('kept')).toBe('new')
    expect(await storageUtil.load('removed', () => 'gone')).toBe('gone')
  })
})

// The first and the last value are no entries by their shape. The middle one has the right shape
// and fails only when its text is parsed.
test.each([
  ['a text', 'nonsense'],
  ['broken JSON', { text: '{"a":', expires: null }],
  ['no lifetime', { text: '1' }]
])('what the shop has not written reads as missing: %s', async (_name, stored) => {
  const { storageUtil, keyValueStore } = await start()
  await keyValueStore.set('key', stored)
  expect(await storageUtil.load('key', () => 'fresh')).toBe('fresh')
})

test('a device that refuses leaves the shop working with what this run knows', async () => {
  const { storageUtil, keyValueStore } = await start()
  for (const operation of ['get', 'set', 'trim'] as const)
    vi.spyOn(keyValueStore, operation).mockRejectedValue(new Error('refused'))
  expect(await storageUtil.load('key', () => 'fresh')).toBe('fresh')
  // Nobody awaits this one, and its refusal must not surface as an unhandled rejection. The value
  // is in the memory before the device is asked, so the next load finds it.
  storageUtil.save('key', 'unwatched')
  expect(await storageUtil.load('key')).toBe('unwatched')
  await expect(storageUtil.save('key', 'watched')).rejects.toThrow('refused')
})

test('a device that no longer answers holds nobody up for long, and is asked again', async () => {
  await (await start()).storageUtil.save('later', 'stored')
  // Only the interval functions are faked, so promises and the database's own scheduling run on as
  // usual.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  onTestFinished(() => void vi.useRealTimers())
  // The request returned here never fires an event. The spy has to stand before `start()`, because
  // importing `storageUtil` already opens the database.
  const open = vi.spyOn(indexedDB, 'open').mockReturnValue({} as IDBOpenDBRequest)
  const { storageUtil } = await start()
  const [copy, saved] = [storageUtil.load('copy', () => 'fresh'), storageUtil.save('flag', 1)]
  // Not awaited yet: the refusal comes only once the faked clock moves on.
  const refusal = expect(saved).rejects.toThrow('does not answer')
  await vi.advanceTimersByTimeAsync(1100)
  expect(await copy).toBe('fresh')
  await refusal
  const next = storageUtil.load('next', () => 'fresh')
  await vi.advanceTimersByTimeAsync(200)
  expect(await next).toBe('fresh')

  open.mockRestore()
  // This run has not read `later` before, so the answer must come from the database, opened again.
  expect(await storageUtil.load('later', () => 'fresh')).toBe('stored')
})

test('a page that is busy itself does not take its storage for silent', async () => {
  const { storageUtil } = await start()
  const saved = storageUtil.save('key', 1)
  for (const milliseconds of [1100, 110, 110]) {
    // `Date` stands still in these tests, so a loop that waited for it would never end;
    // `performance.now()` runs on.
    const end = performance.now() + milliseconds
    while (performance.now() < end);
    await new Promise(setImmediate)
  }
  await saved
})

test('a database that was lost is opened anew, and tells what it has kept', async () => {
  await (await start()).storageUtil.save('key', 'stored')
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  onTestFinished(() => void vi.useRealTimers())
  // Only the first opening stays silent; the next one reaches the real function again. The load
  // must then find the stored value and not fall back on its refill.
  vi.spyOn(indexedDB, 'open').mockReturnValueOnce({} as IDBOpenDBRequest)
  const { storageUtil } = await start()
  const kept = storageUtil.load('key', () => 'fresh')
  await vi.advanceTimersByTimeAsync(1000)
  expect(await kept).toBe('stored')
})

test('a full store drops what expired first and keeps what is permanent', async () => {
  const { storageUtil, keyValueStore } = await start()
  await storageUtil.save('permanent', 1, null)
  await storageUtil.save('month', 1)
  for (const key of ['old copy', 'copy', 'new copy']) {
    await storageUtil.cache(key, 1)
    // Moving the clock gives the copies different ends: `NOW` - 1, `NOW` + 999 and `NOW` + 1999.
    // Trimming to three drops the two earliest. `new copy` stays although it has expired too,
    // since the limit counts values and not their age.
    vi.setSystemTime(Date.now() + 1000)
  }
  await keyValueStore.trim(5)
  expect((await keyValueStore.keys()).length).toBe(5)
  await keyValueStore.trim(3)
  expect((await keyValueStore.keys()).sort()).toEqual(['month', 'new copy', 'permanent'])
})

describe('the storage service', () => {
  const toast = vi.fn()

  async function startService() {
    toast.mockClear()
    const { storageUtil } = await start()
    // Imported after the reset, because `StorageImpl` injects itself on import into the `points`
    // module of the same run.
    const { HintInjector, StorageInstanceGetter } = await import('../inject/points')
    await import('./StorageImpl')
    HintInjector.inject(
      class extends AbstractHint {
        static override toast = toast
      }
    )
    const service = StorageInstanceGetter.getInstance()
    if (!service) throw new Error('nothing is injected')
    return { service, storageUtil }
  }

  const notPermanent = '永久存储需要把枚举key配置在StorageKeyEnums.PERMANENT对象里'
  const unknown = '枚举对象找不到对应的key'

  // The family is the first part of a list, or the text before the first "-": `autoCoupon-7-home`
  // belongs to `autoCoupon`. With `null` it must be listed in `PERMANENT`, otherwise at the top
  // level of the table. That is why `SearchHistory` passes with `null` and is refused with a
  // lifetime.
  test.each<[StorageKey, number | null | undefined, string?]>([
    ['SearchHistory', null],
    [['showGuideImg', '7', 'scheme'], null],
    ['popup', null, notPermanent],
    ['SearchHistory', DAY, unknown],
    ['autoCoupon-7-home', undefined],
    [['popup', 7], DAY],
    ['specialPage', 0, unknown],
    [12, undefined, unknown]
  ])('key %j for %j ms', async (key, during, refusal) => {
    const { service, storageUtil } = await startService()
    // Wrapped in a function because a refusal is thrown at once and not as a rejected promise.
    const set = () => service.set({ key, content: 1, during })
    if (refusal) expect(set).toThrow(refusal)
    else await set()
    expect(toast.mock.calls).toEqual(refusal ? [['缓存错误']] : [])
    expect(await storageUtil.load(key, () => 'nothing')).toBe(refusal ? 'nothing' : 1)
  })

  test('reads fresh values only, unless an expired one will do', async () => {
    const { service } = await startService()
    const invalidFunc = () => undefined
    // `cache` doesn't check the family: `set` refuses this very key. The copy has expired from the
    // start, so a plain `get` goes to `invalidFunc` and `returnInvalid` brings the copy.
    await service.cache({ key: 'specialPage', content: 'copy' })
    expect(await service.get({ key: 'specialPage', invalidFunc })).toBe(undefined)
    expect(await service.get({ key: 'specialPage', invalidFunc, returnInvalid: true })).toBe('copy')
    await expect(service.get({ key: 'specialPage' } as never)).rejects.toBe(
      '缺少缓存无效(过期或不存在)时自动调用的函数'
    )
    await service.remove('specialPage')
    expect(await service.get({ key: 'specialPage', invalidFunc, returnInvalid: true })).toBe(undefined)
  })
})

describe('a page with a stored copy', () => {
  // Plays one visit to a page and gathers what was drawn, how the call ended (`undefined` when it
  // went well) and what is stored afterwards, `null` for nothing.
  async function open(stored: unknown, fetch: () => Promise<string | undefined>, isWanted = () => true) {
    const { storageUtil } = await start()
    if (stored) await storageUtil.cache('layout', stored)
    const { staleWhileRevalidate } = await import('./staleWhileRevalidate')
    const shown: unknown[] = []
    const apply = (value: string, isStored: boolean) => {
      // `toUpperCase` plays the page that can't draw what it gets: anything but a text throws a
      // `TypeError`, and nothing is added to `shown`.
      shown.push([value.toUpperCase(), isStored])
    }
    const failure = await staleWhileRevalidate('layout', fetch, apply, isWanted).catch((error) => error)
    return { shown, failure, kept: await storageUtil.load('layout', () => null) }
  }

  test.each([
    [
      'shows it, then the fresh one',
      'copy',
      'fresh',
      [
        ['COPY', true],
        ['FRESH', false]
      ],
      'fresh'
    ],
    ['shows the first answer ever', null, 'fresh', [['FRESH', false]], 'fresh'],
    ['survives a copy that no longer fits', { old: 1 }, 'fresh', [['FRESH', false]], 'fresh'],
    ['keeps it when there is nothing new', 'copy', undefined, [['COPY', true]], 'copy']
  ])('%s', async (_name, stored, fresh, shown, kept) => {
    expect(await open(stored, async () => fresh)).toEqual({ shown, kept, failure: undefined })
  })

  // The failed fetch doesn't keep the copy from being drawn: the rejection is met only afterwards,
  // when the fresh value is awaited.
  test('keeps it when the server fails, and tells', async () => {
    const failure = new Error('offline')
    const fetch = () => Promise.reject(failure)
    expect(await open('copy', fetch)).toEqual({ shown: [['COPY', true]], kept: 'copy', failure })
  })

  // Drawing comes before storing, so an answer that throws while it is drawn never replaces the
  // copy.
  test('keeps it when the answer cannot be read', async () => {
    const fetch = async () => ({ name: 1 }) as never
    expect(await open('copy', fetch)).toMatchObject({ kept: 'copy', failure: expect.any(TypeError) })
  })

  // The page is open when the fetch begins and left before it answers. The second look at
  // `isWanted` then ends the work before anything is drawn or stored.
  test('draws nothing more once it is left, and stores no answer that nobody has read', async () => {
    let isOpen = true
    const fetch = async () => {
      isOpen = false
      return 'fresh'
    }
    expect(await open(null, fetch, () => isOpen)).toMatchObject({ shown: [], kept: null })
  })
})
