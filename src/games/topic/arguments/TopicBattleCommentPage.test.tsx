/*
 * Drives the page for writing an argument through a simulated shop, from opening it to leaving it.
 * openWith starts the shop, opens the page over another screen and types a text; each test then
 * presses buttons and checks requests, reports and whether the page is gone. The world object
 * makes the request for adding an argument fail, be refused or hang, so that each ending can be
 * played in turn.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { startShop, world } from '../../../../simulator/renderScene'
import { portable } from '../../../../simulator/services/catalog'
import { topics } from '../../../../simulator/services/samples/topics'
import { findBattle } from '../../../../simulator/services/shop/topics'
import { NativeInterface } from '../../../foundation/bridge/NativeInterface'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import { categoryConf } from '../../../shell/statistics/categoryConf'

const { id } = topics.running
const ADD = portable.GET_CMS_TOPIC_COMMENT_ADD

/** Over another screen: behind a view that closes the host starts the home page, and that loads half the shop. */
async function openWith(text: string) {
  // The side is set before the shop starts, so the page opens for a battle in which one has been
  // taken. valuesOf filters the reports when it is called, so it also sees those sent after
  // openWith has returned.
  const shop = await startShop({ prepare: () => findBattle(id)?.sides.set('10001', 1) })
  NavigationHelper.open('TopicBattleCommentPage', { articleId: id, side: 1 })
  await shop.opened('TopicBattleCommentPage')
  fireEvent.change(await screen.findByPlaceholderText(/论点/), { target: { value: text } })
  const valuesOf = (key: string) => shop.reports.filter(({ category }) => category === key).map(({ value }) => value)
  return { ...shop, valuesOf }
}

/**
 * The page counts as left once its text field is gone, which may take a few tries.
 */
const isLeft = () => vi.waitFor(() => expect(screen.queryAllByPlaceholderText(/论点/).length).toBe(0))

test('one submission runs at a time, and every ending lets the next one go', async () => {
  // Two characters and two spaces make the 4 of the counter; the spaces are also expected in the
  // request, since the text is not trimmed.
  const { pressAll, valuesOf } = await openWith(' 省水 ')
  screen.getByText('4/500')
  world.fail(ADD, { once: true })
  await pressAll('提交')
  await screen.findByText('网络异常，请重试或联系客服')
  world.refuse(ADD, { once: true, desc: '论点含有敏感词' })
  await pressAll('提交')
  await screen.findByText('论点含有敏感词')

  // The third request is kept open while a fourth press falls. Moving the clock a minute on keeps
  // that press from being taken for part of the one before, and 1000 ms outlast the page's 200 ms
  // debounce. Only the lock around the running submission is left to stop it, so the requests must
  // stay at three.
  const release = world.hang(ADD)
  await pressAll('提交')
  await vi.waitFor(() => expect(world.requests(ADD)).toHaveLength(3))
  vi.useRealTimers()
  vi.useFakeTimers({ now: Date.now() + 60_000 })
  fireEvent.click(screen.getByText('提交'))
  await act(() => vi.advanceTimersByTimeAsync(1000))
  vi.useRealTimers()
  release()
  await isLeft()
  // Failed, refused and accepted requests carry the same body. Only two reports follow, because a
  // request without a reply is not reported.
  expect(world.requests(ADD).map(({ body }) => body)).toEqual(Array(3).fill({ cid: id, images: [], opinion: ' 省水 ' }))
  expect(valuesOf(categoryConf.CLICK_TOPIC_ACT_ARGUMENT_SUBMIT)).toEqual([
    { topic_id: id, type_id: 1, result_id: 2 },
    { topic_id: id, type_id: 1, result_id: 1 }
  ])
})

// The last value is how often the settings must open. Messages known to be off open them once; an
// undefined answer opens nothing. The page has to be left in both cases.
test.each([
  ['switched off', { mainSwitch: false, itemSettings: { campaginMessage: true } }, 1],
  ['unknown to the host', undefined, 0]
])('with messages %s the page is left after a success', async (_name, settings, openings) => {
  vi.spyOn(NativeInterface, 'getMessageCenterSettingParam').mockImplementation((answer) => answer?.(settings))
  const openSettings = vi.spyOn(NativeInterface, 'goToMessageCenterSetting')
  const { press } = await openWith('省水')
  await press('提交')
  await isLeft()
  expect(openSettings).toHaveBeenCalledTimes(openings)
  if (openings) await screen.findByText('消息设置')
})

// A single space already counts as written. Cancelling keeps the text and reports 2, confirming
// leaves and reports 1.
test('what was written is given up only after a question', async () => {
  const { pressAll, valuesOf } = await openWith(' ')
  await pressAll('返回', '取消')
  screen.getByText('1/500')
  await pressAll('返回', '确定')
  await isLeft()
  expect(valuesOf(categoryConf.HIDE_TOPIC_ACT_ARGUMENT_DIALOG)).toMatchObject([{ loc_id: 2 }, { loc_id: 1 }])
})
