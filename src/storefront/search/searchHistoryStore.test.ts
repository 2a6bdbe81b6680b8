/*
 * Runs the history store against a simulated IndexedDB and compares the list in memory with the
 * text on the device. This import stands first so that the database exists before the storage
 * modules load.
 */
import 'fake-indexeddb/auto'
import { expect, test, vi } from 'vitest'
import '../../foundation/storage/StorageImpl'
import { storageUtil } from '../../foundation/storage/storageUtil'
import { keyValueStore } from '../../toolkit/keyValueStore'
import { SearchHistoryStore } from './searchHistoryStore'

const stored = () => storageUtil.load('SearchHistory')

test('words added before the first read join the stored ones, the newest first and each once', async () => {
  await storageUtil.save('SearchHistory', '["ab","Ab"]', null)
  const store = new SearchHistoryStore()
  // The four calls share one read. It yields ab, Ab; then Ab moves to the front, and " ab" and the
  // empty word are added as they are, since entries are compared without trimming or folding case.
  await Promise.all([store.addHistory('Ab'), store.fetchHistory(), store.addHistory(' ab'), store.addHistory('')])
  expect(store.searchHistory).toEqual(['', ' ab', 'Ab', 'ab'])
  expect(await stored()).toBe('[""," ab","Ab","ab"]')

  await store.cleanHistory()
  expect([store.searchHistory, await stored()]).toEqual([[], '[]'])
})

// The records are cut-off JSON, an object instead of a list, and a list whose one entry is no
// string.
test.each(['["冰', '{"0":"冰箱"}', '[7]'])('the damaged record %s gives way to the next word', async (record) => {
  vi.spyOn(console, 'warn').mockReturnValue()
  await storageUtil.save('SearchHistory', record, null)
  await new SearchHistoryStore().addHistory('空调')
  expect(await stored()).toBe('["空调"]')
})

test('words that the device was too slow to tell are not written over, and join those searched meanwhile', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const key = 'contentSearchHistory'
  await keyValueStore.set(key, { text: JSON.stringify('["冰箱"]'), expires: null })
  // Just the next read fails. The first word therefore stays in memory, and the second word
  // triggers a new read whose result is joined behind it.
  vi.spyOn(keyValueStore, 'get').mockRejectedValueOnce(new Error('silent'))
  const store = new SearchHistoryStore(key, 60_000)
  await store.addHistory('空调')
  expect(store.searchHistory).toEqual(['空调'])
  await store.addHistory('风扇')
  expect(store.searchHistory).toEqual(['风扇', '空调', '冰箱'])
  expect(await storageUtil.load(key)).toBe('["风扇","空调","冰箱"]')
})
