/*
 * Checks the venue on three levels: the rows the handler builds, the choice the store keeps over
 * reloads, and the whole page against simulated services. The page tests move the clock and send
 * the app to the background and back to make a venue old. Reports serve as evidence of which slot
 * is chosen, since they carry its id and status.
 */
import { act, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, startShop, world } from '../../../../simulator/renderScene'
import { portable } from '../../../../simulator/services/catalog'
import { serve, succeed } from '../../../../simulator/services/route'
import { goods } from '../../../../simulator/services/samples/goods'
import { HOUR } from '../../../../simulator/services/world'
import { Toast } from '../../../shell/overlay/Toast'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportAppState } from '../../../toolkit/appState'
import { SecKillVenuesHandler } from './SecKillVenuesHandler'
import { SeckillVenuesStore } from './SeckillVenuesStore'

// Each case gives a name, the slot's status, changes to the product, the expected button and the
// expected tag.
test.each([
  ['a coming one', 1, {}, { text: '去看看' }, undefined],
  ['an ended one for newcomers', 4, { targetUserScope: 2 }, { text: '去看看' }, '新人专享'],
  ['a member’s', 2, { targetUserScope: 3 }, { text: '立即抢购', priceColor: '#F1C8AF' }, 'PLUS专享'],
  ['a member’s that is sold out', 2, { targetUserScope: 3, productCount: 0 }, { text: '已售罄' }, 'PLUS专享'],
  ['one of an unknown status', 9, {}, {}, undefined]
])('the row of %s', (_name, status, change, button, tag) => {
  // The change is spread last, so a case can override the stock of 4.
  const product = { campaignId: 1, skuId: 2, seckillPrice: 3, productCount: 4, interestNum: 35, ...change }
  const [row] = new SecKillVenuesHandler().getVenueList([product], 7, status) ?? []
  const { text, priceColor } = row?.btnObj ?? {}
  // `toEqual` ignores undefined properties. So `{}` stands for a button without text or colour,
  // and the sold-out case also proves that the member's price colour is gone.
  expect([{ text, priceColor }, row?.userTagObj.text, row?.interestDesc]).toEqual([button, tag, '35人感兴趣'])
})

test('a reload keeps the chosen position while there is a slot in it', async () => {
  await startShop()
  const store = new SeckillVenuesStore()
  // Serves the given ids for one request and loads them, so each call describes its own answer.
  const load = (...ids: number[]) => {
    const times = { beginTimeStamp: 1, endTimeStamp: 2, nowTimeStamp: 1 }
    const slots = ids.map((clusterId) => ({ clusterId, beginTime: '', clusterStatusName: '', status: 2, ...times }))
    world.replace(
      serve(portable.SECKILL_VENUES_LIST, () => succeed(slots)),
      { once: true }
    )
    return store.fetchTabList()
  }
  await load(1, 2, 3)
  store.onChangeTab(1)
  // The elements are evaluated in order, so the id and the length are read after the load. Index 1
  // pointed to 2 before and points to 3 now.
  expect([await load(2, 3), store.clusterId, store.tabList?.length]).toEqual([{ isChangeIndex: false }, 3, 2])
  expect([await load(4), store.clusterId]).toEqual([{ isChangeIndex: true }, 4])
  // An answer without slots gives no result, but it does empty the store.
  expect([await load(), store.isEmpty]).toEqual([undefined, true])
})

test('an old venue comes anew as a whole or not at all, and leaves the shopper in their round', async () => {
  const { press, reports, opened } = await renderScene('SeckillVenuesPage')
  await press('即将开始')
  // The press has just reported the change of tab, so the last report names the chosen slot and
  // its status.
  const chosen = reports.at(-1)?.value
  const warn = vi.spyOn(console, 'warn').mockReturnValue()
  const toast = vi.spyOn(Toast, 'show')
  // Leaves the app, moves the clock on and returns. With no time given it is just another return.
  const comeBack = (time = 0) =>
    act(async () => {
      reportAppState('background')
      vi.setSystemTime(Date.now() + time)
      reportAppState('active')
    })
  // One failed product request must be enough to turn down the whole new venue.
  world.fail(portable.SECKILL_VENUES_PRODUCT_LIST, { once: true })
  await comeBack(11 * HOUR)
  // The warning is the sign that the failure has arrived. The empty `act` then lets the updates
  // that follow settle.
  await vi.waitFor(() => expect(warn).toHaveBeenCalled())
  await act(async () => {})
  // Both coming slots still bear their old state, so nothing of the new venue has got through.
  expect(screen.getAllByText('即将开始')).toHaveLength(2)
  // Returns again until the new venue is in. Eleven hours on, no slot is still to come.
  await vi.waitFor(async () => {
    await comeBack()
    expect(screen.queryByText('即将开始')).toBeNull()
  })
  expect(toast).not.toHaveBeenCalled()
  await press(goods.soundbar.name)
  await opened('SecKillDetailPage')
  const left = reports.find(({ category }) => category === 'hide-tovramall-activity-spike')?.value
  // The report on leaving carries just the id. The status of 1 is added to compare it with the
  // earlier choice.
  expect({ ...(left as object), session_status: 1 }).toEqual(chosen)
})

test('an old venue turns from a round that has ended to the first one', async () => {
  const times = { beginTimeStamp: 1, endTimeStamp: 2, nowTimeStamp: 1 }
  const showRounds = (...names: string[]) => {
    const status = (name: string) => (name === '已结束' ? 4 : 2)
    // The ids follow the position, so both sets of names have the ids 1 and 2. The tab view
    // therefore keeps its key, and the page has to turn it by `goToPage`.
    const slots = names.map((clusterStatusName, index) => ({
      ...{ clusterId: index + 1, beginTime: `${index}`, clusterStatusName, status: status(clusterStatusName) },
      ...times
    }))
    world.replace(serve(portable.SECKILL_VENUES_LIST, () => succeed(slots)))
  }
  const { press, reports } = await renderScene('SeckillVenuesPage', { prepare: () => showRounds('抢购中', '最后一场') })
  await press('最后一场')
  // The slot chosen a moment ago, with the id 2, comes back as ended.
  showRounds('今日首场', '已结束')
  act(() => reportAppState('background'))
  vi.setSystemTime(Date.now() + 11 * HOUR)
  act(() => reportAppState('active'))
  await screen.findByText('今日首场')
  // The turn counts as a change of tab and names the first slot, which is running.
  await vi.waitFor(() =>
    expect(reports.at(-1)).toMatchObject({
      category: categoryConf.SECKILL_VENUES_CHANGE_TAB,
      value: { session_id: 1, session_status: 2 }
    })
  )
})

test('one failed slot covers the page, and the retry brings every slot', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  // Refuses a single request, so the other slots get their products and still must not show.
  const prepare = () => world.refuse(portable.SECKILL_VENUES_PRODUCT_LIST, { once: true })
  const { press, reports, opened, top } = await renderScene('SeckillVenuesPage', { prepare })
  await screen.findByText('加载失败，请重新加载')
  expect(screen.queryByText('抢购中')).toBeNull()
  await press('重新加载')
  await screen.findByText('抢光啦')
  screen.getByText('已抢41%')
  screen.getByAltText('即将售罄')
  const asked = world.requests(portable.SECKILL_VENUES_PRODUCT_LIST).map(({ query }) => Number(query.clusterId))
  // Four slots ask for products on the first load. The retry asks for the same four in the same
  // order, not just for the one that failed.
  expect(asked.slice(4)).toEqual(asked.slice(0, 4))

  await press(goods.soundbar.name)
  await opened('SecKillDetailPage')
  expect(top().params).toMatchObject({ campaignId: 6203 })
  const session = { session_id: asked[0] }
  // The first match is left out: it is the show reported before there was a slot. Next come the
  // show repeated with the slot's id and then the press on the product.
  expect(reports.filter(({ category }) => /spike(-commodity)?$/.test(category)).slice(1, 3)).toMatchObject([
    { category: 'show-tovramall-activity-spike', value: session },
    { category: categoryConf.SECKILL_VENUES_DETAIL, value: { ...session, act_id: 6203, session_status: 2 } }
  ])
})
