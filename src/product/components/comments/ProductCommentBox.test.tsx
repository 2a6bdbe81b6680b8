/*
 * Runs the box against the simulated shop, both as the card on a product page and as the full
 * list. The full list is chosen by passing `evaluateds`, which skips the request for figures.
 */
import { act, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { startShop, world } from '../../../../simulator/renderScene'
import { api } from '../../../../simulator/services/catalog'
import { evaluationsOf } from '../../../../simulator/services/shop/evaluations'
import { httpClient } from '../../../foundation/net/httpClient'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { ProductCommentBox } from './ProductCommentBox'

const spuId = 7

/**
 * Two good scores in three make the 67% that the card test expects. The second entry has no time,
 * to show that its date drops out, and the third is the one that the card must leave out.
 */
const written = [
  { id: 1, score: 5, content: '很满意', createdTime: '2024-06-01 10:00:00', prodSpecification: '珍珠白' },
  {
    id: 2,
    score: 4,
    content: '还不错',
    prodSpecification: '星河银',
    appendEvaluates: [{ id: 9, content: '依然好用' }]
  },
  { id: 3, score: 1, content: '有噪音' }
]

const start = (evaluations = written) => startShop({ prepare: () => void evaluationsOf(spuId).push(...evaluations) })

test('the card shows two evaluations, also without their times, and hands its figures to the list page', async () => {
  const { press, reports } = await start()
  const open = vi.spyOn(NavigationHelper, 'open').mockReturnValue()
  const setFavourRate = vi.fn()
  render(<ProductCommentBox spuId={spuId} skuId={8} number={1} setFavourRate={setFavourRate} />)
  await press('67%好评')
  // The time is cut to its date, and the text matcher reads the wide space before the colour as a
  // plain one.
  screen.getByText('2024-06-01 珍珠白')
  screen.getByText('依然好用')
  expect(screen.queryByText('有噪音')).toBeNull()
  expect(setFavourRate.mock.calls).toEqual([[67]])
  expect(open).toHaveBeenCalledWith('CommentListsPage', { spuId, evaluateds: expect.objectContaining({ total: 3 }) })
  expect(reports.at(-1)?.category).toBe(categoryConf.DETAIL_EVALUATE)
  // The card's evaluations come with the figures, so no list is requested.
  expect(world.requests(api.PROD_EVALUATE_LIST2C)).toEqual([])
})

test('the latest tab wins over a load under way', async () => {
  const { press } = await start()
  render(<ProductCommentBox spuId={spuId} evaluateds={{ total: 10000, highNum: 2, lowNum: 1 }} />)
  // The tabs appear after the first list has arrived, so the hang set up next catches the request
  // of 好评 and not that of 全部.
  await screen.findByText('全部 9999+')

  const release = world.hang(api.PROD_EVALUATE_LIST2C, { once: true })
  const get = vi.spyOn(httpClient, 'get')
  await press('好评 2')
  const overtaken = get.mock.results[0]?.value
  // Waits until the hung request, the second after 全部, has really been sent before the next tab
  // overtakes it.
  await vi.waitFor(() => expect(world.requests(api.PROD_EVALUATE_LIST2C)).toHaveLength(2))
  await press('差评 1')
  await screen.findByText('有噪音')
  release()
  // Lets the late answer be handled in full; otherwise the check for its absence could pass too
  // early.
  await act(() => overtaken)
  expect(screen.queryByText('很满意')).toBeNull()

  await press('中评 0')
  await screen.findByText('暂无相应评价')
})

test('a list that failed says so, and can be asked for again', async () => {
  const { press } = await start()
  vi.spyOn(console, 'warn').mockReturnValue()
  // Just the first request fails, so the retry finds the rows.
  world.fail(api.PROD_EVALUATE_LIST2C, { once: true })
  render(<ProductCommentBox spuId={spuId} evaluateds={{ total: 3 }} />)
  await press('重新加载')
  await screen.findByText('有噪音')
  screen.getByText('暂无更多内容')
})
