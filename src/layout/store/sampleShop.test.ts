/*
 * Runs WidgetStore against the simulator's services and an in-memory IndexedDB, with a mobx
 * autorun that notes the widget list each time it changes. The notes show what a page would draw
 * on the way to its final state, which a look at the end alone would miss.
 */
import 'fake-indexeddb/auto'
import { autorun } from 'mobx'
import { expect, test } from 'vitest'
import { connectServices } from '../../../simulator/testServices'
import { WidgetStore } from './WidgetStore'

// It comes first: once loaded, the rarer builders stay.
test('the common widgets of a page show while the builders of the rarer ones are loading', async () => {
  connectServices()
  const store = new WidgetStore()
  const kinds: string[][] = []
  const stop = autorun(() => kinds.push(store.widgetList.map((view) => (view.isEmpty ? '' : view.desc))))
  await store.fetchWidget({ layoutId: 9002, useStorage: true })
  // The empty list is the autorun's immediate first run. Then two views still answer isEmpty and
  // are noted as '', and at last their kinds are known.
  expect(kinds).toEqual([[], ['banner', 'picture', '', ''], ['banner', 'picture', 'seckill', 'tagBar']])
  expect(store.isStorageDatum).toBe(false)
  stop()
})

test('a page of the sample shop comes from the device the next time, and grows by every tag', async () => {
  connectServices()
  // This store is dropped after its fetch; the next one starts empty and finds what was left on
  // the device.
  await new WidgetStore().fetchWidget({ layoutId: 9002 })

  const store = new WidgetStore()
  const kinds: string[][] = []
  const stop = autorun(() => kinds.push(store.widgetList.map((view) => view.desc)))
  await store.fetchWidget({ layoutId: 9002, useStorage: true })
  expect(kinds).toEqual([[], ['banner', 'picture'], ['banner', 'picture', 'seckill', 'tagBar']])

  const bar = store.widgetList.at(-1)
  const tags = bar?.desc === 'tagBar' ? bar.itemList : []
  const added: string[][] = []
  for (const { key, extendsType, linkLayoutId = 0 } of tags) {
    store.setTabExtendsType(extendsType)
    if (extendsType === 'SpecialPage') await store.initLinkLayout(linkLayoutId)
    else if (extendsType === 'content') await store.initContentList(key)
    else await store.initRecommend()
    // The page's own four widgets keep places 0 to 3, so the rows of a tag begin at 4.
    const rows = store.widgetList.slice(4)
    added.push([rows[0]?.desc ?? '', String(rows.length)])
    if (rows[0]?.desc === 'guesslike') expect(rows[0].itemList?.[0]).toMatchObject({ showPrice: expect.any(Number) })
    if (rows[0]?.desc === 'content') expect(rows[0].itemList?.[0]).toMatchObject({ title: expect.any(String) })
  }
  // Rows of the last tag must go when the next is chosen: if they stayed, the second pair would be
  // guesslike with 1 + 10 = 11 rows.
  expect(added).toEqual([
    ['guesslike', '1'],
    ['banner', '10'],
    ['banner', '10'],
    ['content', '1']
  ])
  stop()
})
