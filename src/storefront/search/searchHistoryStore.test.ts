import 'fake-indexeddb/auto'
import { expect, test, vi } from 'vitest'
import '../../foundation/storage/StorageImpl'
import { storageUtil } from '../../foundation/storage/storageUtil'
import { SearchHistoryStore } from './searchHistoryStore'

const stored = () => storageUtil.load('SearchHistory')

test('words added before the first read join the stored ones, the newest first and each once', async () => {
  await storageUtil.save('SearchHistory', '["ab","Ab"]', null)
  const store = new SearchHistoryStore()
  await Promise.all([store.addHistory('Ab'), store.fetchHistory(), store.addHistory(' ab'), store.addHistory('')])
  expect(store.searchHistory).toEqual(['', ' ab', 'Ab', 'ab'])
  expect(await stored()).toBe('[""," ab","Ab","ab"]')

  await store.cleanHistory()
  expect([store.searchHistory, await stored()]).toEqual([[], '[]'])
})

test.each(['["冰', '{"0":"冰箱"}', '[7]'])('the damaged record %s gives way to the next word', async (record) => {
  vi.spyOn(console, 'warn').mockReturnValue()
  await storageUtil.save('SearchHistory', record, null)
  await new SearchHistoryStore().addHistory('空调')
  expect(await stored()).toBe('["空调"]')
})
