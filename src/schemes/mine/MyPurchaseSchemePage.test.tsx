/*
 * Runs the saved schemes of a user against a simulated shop, twice through the rendered page and
 * once on the store alone. Each test changes how the simulated service or host answers, then looks
 * at the texts on screen, the calls that reached a spy or the requests that were counted.
 */
import { act, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, startShop, world } from '../../../simulator/renderScene'
import { portable } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { nativeShareManager } from '../../foundation/bridge/nativeShareManager'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { MyPurchaseSchemeStore } from './MyPurchaseSchemeStore'

test('a card stands in for what it lacks, and asks once for the words of its share', async () => {
  const updateTime = new Date(2023, 4, 6, 14, 5).getTime()
  const list = serve(portable.MY_SCHEME_LIST, () => succeed([{ programmeId: 9, setsId: 12, updateTime }]))
  const { pressAll } = await renderScene('MyPurchaseSchemePage', { prepare: () => world.replace(list) })
  const shareCard = vi.spyOn(nativeShareManager, 'shareCard').mockReturnValue()
  await screen.findByText('更新时间2023-05-06 14:05')
  screen.getByText('--(0件商品)')

  // One refusal, then two good presses: the failed reply is not kept, so the second press asks
  // again, and the third is answered from the store's map. That makes two requests for three
  // presses.
  world.refuse(portable.PACKAGE_SHARE_INFO, { once: true })
  await pressAll('分享')
  await screen.findByText('获取分享信息失败')
  for (const times of [1, 2]) {
    await pressAll('分享')
    await vi.waitFor(() => expect(shareCard).toHaveBeenCalledTimes(times))
  }
  expect(shareCard.mock.lastCall?.[0]?.path).toBe('/pages/entryPage/entryPage?actionID=124002&pId=9&sId=12&share=1')
  expect(world.requests(portable.PACKAGE_SHARE_INFO)).toHaveLength(2)

  await pressAll('删除方案', '删除')
  await screen.findByText('删除失败')
})

test('deleted schemes stay away: after each other, and from a list that comes late', async () => {
  await startShop()
  const store = new MyPurchaseSchemeStore()
  await store.fetchList()
  // Held open until both removals have been through, so that the older request is answered last.
  const release = world.hang(portable.MY_SCHEME_LIST)
  const late = store.fetchList()
  await vi.waitFor(() => expect(world.requests(portable.MY_SCHEME_LIST)).toHaveLength(2))
  await Promise.all([store.remove(34), store.remove(35)])
  // The removals have been answered, but the schemes go only after the store's delay.
  expect(store.list).toHaveLength(2)
  await vi.waitFor(() => expect(store.list).toEqual([]))
  release()
  await late
  expect([store.list, store.isLoading]).toEqual([[], false])
})

test('a visitor who declines to sign in leaves this screen and no other', async () => {
  const { host, opened } = await startShop({ user: null })
  NavigationHelper.open('MyPurchaseSchemePage')
  await screen.findByText('陈家明')
  // A second pop would also take away the screen below, so the number of calls is what counts.
  const pop = vi.spyOn(NavigationHelper, 'pop')
  act(() => host.pressBack())
  await opened('MiddlePage')
  expect(pop).toHaveBeenCalledOnce()
})
