import { expect, test, vi } from 'vitest'
import { startShop, world } from '../../../simulator/renderScene'
import { api, portable } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { DAY } from '../../../simulator/services/world'
import { HotSearchStore } from './HotSearchStore'
import { announceNewContents } from './newContents'

test('new contents are announced once a day to each user, and none are no announcement', async () => {
  const { host } = await startShop()
  const show = vi.fn()
  const isAnnounced = async () => {
    await announceNewContents(show.mockClear())
    return show.mock.calls.length === 1
  }
  world.replace(
    serve(api.GET_CONTENT_NEWEST_TIPS, () => succeed(0)),
    { once: true }
  )
  expect([await isAnnounced(), await isAnnounced(), await isAnnounced()]).toEqual([false, true, false])
  expect(world.requests(api.GET_CONTENT_NEWEST_TIPS)).toHaveLength(2)
  vi.setSystemTime(Date.now() + DAY)
  expect(await isAnnounced()).toBe(true)
  host.change({ userId: '10002' })
  expect(await isAnnounced()).toBe(true)
  host.change({ userId: '' })
  expect(await isAnnounced()).toBe(false)
})

test('the hot list marks topics, ends with the manuals, and outlasts an empty reply', async () => {
  await startShop()
  const store = new HotSearchStore()
  const records = [
    { id: 1, name: '甲', type: 9, status: 2 },
    { id: 2, name: '乙', type: 9, status: 3 },
    { id: 3, name: '丙', type: 1, status: 2 }
  ]
  for (const list of [records, []]) {
    world.replace(
      serve(portable.GET_DISCOVERY_HOT_LIST, () => succeed(list)),
      { once: true }
    )
    await store.fetchHotList()
    expect(store.hotList.map(({ title }) => title)).toEqual([
      '【进行中】甲',
      '【已结束】乙',
      '丙',
      '产品电子说明书，即时查阅，永不过时'
    ])
    expect(store.hotListText).toEqual(['甲', '乙', '丙'])
  }
})
