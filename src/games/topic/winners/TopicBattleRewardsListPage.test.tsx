/*
 * Runs the winners page against simulated endpoints and checks what a user reads there: the banner
 * per winning side, the rows, the retry after a failure and the view for a battle that is gone.
 * Most cases replace both endpoints through one helper, while the failure cases keep the
 * simulator's own data and refuse one request.
 */
import { screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, world } from '../../../../simulator/renderScene'
import { portable } from '../../../../simulator/services/catalog'
import { serve, succeed } from '../../../../simulator/services/route'
import type { TopicBattleResult, TopicBattleWinner } from '../records'

/**
 * The given result is spread last, so a test can override the default title and view.
 */
const openWith = (result: TopicBattleResult, list: TopicBattleWinner[] = []) =>
  renderScene('TopicBattleRewardsListPage', {
    prepare() {
      world.replace(serve(portable.GET_TOPIC_WIN, () => succeed({ contentTitle: '话题', winView: '手洗', ...result })))
      world.replace(serve(portable.GET_WIN_RECORDS, () => succeed({ list })))
    }
  })

test.each([
  [1, '恭喜红队"手洗"获胜！'],
  [2, '恭喜蓝队"手洗"获胜！'],
  [3, undefined]
])('side %i has won, and nobody has drawn yet', async (winSide, banner) => {
  await openWith({ winSide, winNum: 0 })
  await screen.findByText('话题')
  await screen.findByText('暂无中奖名单，参与话题发布论点才可抽奖哟')
  // For side 3 the query finds nothing, and the optional chain turns its null into the expected
  // undefined.
  expect(screen.queryByText(/恭喜/)?.textContent).toBe(banner)
  expect(screen.queryByText(/中奖人数/)).toBeNull()
})

test('a user who has won twice stands in the list twice', async () => {
  // Months count from 0, so 2 is March. The date is built in local time, so the expected text
  // holds only if the page formats in local time too.
  const winTime = new Date(2024, 2, 5, 19, 7, 9).getTime()
  const twice = { userId: 1, userName: '木木', winTime }
  await openWith({ winSide: 1, winNum: 2 }, [{ ...twice, prizeInfo: { prizeName: '20澜币' } }, twice])
  const rows = await screen.findAllByTestId('winner')
  expect(rows.map((row) => row.textContent)).toEqual(['木木+20澜币2024-03-05 19:07:09', '木木2024-03-05 19:07:09'])
})

test.each([portable.GET_TOPIC_WIN, portable.GET_WIN_RECORDS])('a failure of %s offers a retry', async (endpoint) => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { press } = await renderScene('TopicBattleRewardsListPage', {
    // Only the first request is refused, so the one sent by the retry succeeds.
    prepare: () => world.refuse(endpoint, { once: true })
  })
  await press('重新加载')
  await screen.findByText('中奖人数：23')
  await screen.findByText('陈家明')
})

test('a battle without a result is gone', async () => {
  // A side of 0 is not above 0, which the store takes as no result.
  await openWith({ winSide: 0 })
  await screen.findByText('去发现')
})

test('without its lottery nothing is asked', async () => {
  await renderScene('TopicBattleRewardsListPage', { params: { campaignId: undefined } })
  await screen.findByText('去发现')
  expect(world.requests(portable.GET_TOPIC_WIN)).toEqual([])
})
