/*
 * Tests the page on which shoppers take one of two sides, argue and like, mostly by drawing the
 * whole scene against a simulated service. The tests change the simulated battle directly to set a
 * starting point, then press texts on the page and compare what it shows, requests and reports.
 * Replies are held back, lost or refused to check that the page neither sends twice nor shows
 * something that the service has not confirmed. The store alone is used for the order of two
 * loads.
 */
import { act, fireEvent, screen, within } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, startShop, world } from '../../../simulator/renderScene'
import { portable } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { topics } from '../../../simulator/services/samples/topics'
import { shoppers } from '../../../simulator/services/shop/customers'
import { addArgument, type Battle, findBattle } from '../../../simulator/services/shop/topics'
import { AbilityId } from '../../foundation/bridge/AbilityId'
import { AbilityTable } from '../../foundation/bridge/AbilityTable'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { nativeShareManager } from '../../foundation/bridge/nativeShareManager'
import { loginStore } from '../../shell/login/loginStore'
import { TopicBattleStore } from './TopicBattleStore'

const { id, answers, opinions } = topics.running
/**
 * The position gives the number of the side: RED is side 1 and BLUE side 2.
 */
const [RED, BLUE] = answers
const SECOND_RED = opinions[0][1] as string
/**
 * Looked up at every call, so a test sees and changes the battle as it is at that moment.
 */
const running = () => findBattle(id) as Battle
/**
 * Books the side in the simulated service without a press, so no request and no report comes from
 * it.
 */
const takeRed = () => running().sides.set(shoppers.member.userId, 1)
const hushStores = () => vi.spyOn(console, 'warn').mockReturnValue()

/**
 * Every argument has the same buttons, so a search is limited to the element around the text of
 * one argument.
 */
const card = (opinion: string) => within(screen.getByText(opinion).parentElement as HTMLElement)
/**
 * Joins label and count, as in '点赞 100'. The label tells whether the shopper has liked it, because
 * it then offers to take the like back.
 */
const likesOf = (opinion: string) => {
  const button = card(opinion).getByLabelText(/点赞/)
  return `${button.getAttribute('aria-label')} ${button.textContent}`
}

async function pressLike(opinion: string) {
  await screen.findByText(opinion)
  // Moves the clock on by a second, so that presses in a row do not fall on the same moment.
  vi.setSystemTime(Date.now() + 1000)
  await act(async () => fireEvent.click(card(opinion).getByLabelText(/点赞/)))
}

/**
 * Keeps the reports of this page and cuts the part that their names share, which leaves short
 * names such as 'click_team' beside their values.
 */
const topicReports = (reports: { category: string; value?: unknown }[]) =>
  reports
    .filter(({ category }) => category.includes('topic_act'))
    .map(({ category, value }) => [category.replace('_rodizedez_topic_act', ''), value])

test('a side is taken once, counted, and followed by the offer of messages', async () => {
  // The main switch is on but the messages for campaigns are off, which is the case in which the
  // page offers to turn them on. The item settings are a JSON text within the JSON text.
  vi.spyOn(NativeInterface, 'getMessageCenterSettingParam').mockImplementation((answer) =>
    answer?.(JSON.stringify({ mainSwitch: true, itemSettings: '{"campaginMessage":false}' }))
  )
  const openSettings = vi.spyOn(NativeInterface, 'goToMessageCenterSetting').mockReturnValue()
  const { press, reports } = await renderScene('TopicBattlePage')
  await screen.findByText('1288人已参与')
  // While the first request is held, the press on the other side must send nothing, so exactly one
  // request with side 2 is expected.
  const release = world.hang(portable.GET_CMS_TOPIC_CLICK_TAKE_SIDE)
  await press(BLUE)
  await press(RED)
  release()
  await screen.findByText('站队成功')
  expect(world.requests(portable.GET_CMS_TOPIC_CLICK_TAKE_SIDE).map(({ body }) => body)).toEqual([{ side: 2, id }])
  // One more than the 1288 before, with shares that add up to 100%.
  for (const text of ['1289人已参与', '63%', '37%', '已站队', '开奖提醒我']) screen.getByText(text)
  within(screen.getByTestId('topic_comment_list_2')).getByText('说说你的论点')

  await press('关闭')
  await vi.waitFor(() => expect(openSettings).toHaveBeenCalledOnce())
  expect(topicReports(reports)).toEqual([
    ['show', { topic_id: id }],
    ['pop_team_dialog', { topic_id: id, type_id: 2 }],
    ['click_team', { topic_id: id, type_id: 2, result_id: 1 }],
    ['close_team_dialog', { topic_id: id, type_id: 2, loc_id: 1 }]
  ])
})

test('an answer that takes no side changes nothing', async () => {
  const { press, reports } = await renderScene('TopicBattlePage', {
    // The request succeeds but carries no result, which must not count as a side taken: the number
    // stays 1288 and the report says `result_id` 2.
    prepare: () => world.replace(serve(portable.GET_CMS_TOPIC_CLICK_TAKE_SIDE, () => succeed(null)))
  })
  await press(RED)
  await vi.waitFor(() => expect(topicReports(reports).at(-1)).toMatchObject(['click_team', { result_id: 2 }]))
  screen.getByText('1288人已参与')
  expect(screen.queryByText('站队成功')).toBeNull()
})

// The service has booked the side although its reply is lost, so the page has to look up what the
// shopper has done.
test.each([
  ['at once', 0],
  ['at the next press, if the first look fails', 1]
])('a side that was taken without a reply shows %s', async (_name, failures) => {
  const { pressAll } = await renderScene('TopicBattlePage')
  await screen.findByText(SECOND_RED)
  const looks = () => world.requests(portable.GET_CMS_TOPIC_USER_BEHAVIOR).length
  await vi.waitFor(() => expect(looks()).toBe(1))
  world.loseReply(portable.GET_CMS_TOPIC_CLICK_TAKE_SIDE, { once: true })
  // Set only after the first look of the page has ended, so it is the look following the lost
  // reply that fails.
  if (failures) world.fail(portable.GET_CMS_TOPIC_USER_BEHAVIOR, { once: true })
  await pressAll(BLUE)
  await vi.waitFor(() => expect(looks()).toBe(2))
  // The side is still unknown to the page here, and a further press makes it show.
  if (failures) await pressAll(BLUE)
  await screen.findByText('已站队')
})

test('a coming battle takes no side until its countdown has ended', async () => {
  const { press } = await renderScene('TopicBattlePage', {
    prepare() {
      // The simulated battle does not begin until the test sets its begin to 0 below.
      Object.assign(running(), { beginTime: Infinity, arguments: [] })
      // Begin and system time are equal, so no time is left to count down. Only the first load
      // gets this answer; later ones come from the battle itself.
      const starting = { status: 1, pros: RED, beginTime: 1, systemTime: 1 }
      world.replace(
        serve(portable.GET_CMS_TOPIC_DETAIL, () => succeed(starting)),
        { once: true }
      )
    }
  })
  await screen.findByText('活动即将开始，敬请期待')
  await press(RED)
  running().beginTime = 0
  await screen.findByText('距结束剩')
  // The press during the wait sent nothing, and it was not made up for when the battle began.
  expect(world.requests(portable.GET_CMS_TOPIC_CLICK_TAKE_SIDE)).toEqual([])
})

test('a like counts when the service has taken it, and is reported either way', async () => {
  const { reports } = await renderScene('TopicBattlePage')
  // The first like is refused: it is reported with `result_id` 1 and the count stays at 100.
  world.refuse(portable.GET_CMS_TOPIC_CLICK_LIKE, { once: true })
  await pressLike(SECOND_RED)
  await vi.waitFor(() => expect(topicReports(reports).at(-1)).toMatchObject(['click_argument_like', { result_id: 1 }]))
  expect(likesOf(SECOND_RED)).toBe('点赞 100')
  for (const after of ['取消点赞 101', '点赞 100']) {
    await pressLike(SECOND_RED)
    await vi.waitFor(() => expect(likesOf(SECOND_RED)).toBe(after))
  }
  // The refused like, the like that counted and its withdrawal. The second 1 shows that the
  // refusal did not turn the next press into a withdrawal.
  expect(world.requests(portable.GET_CMS_TOPIC_CLICK_LIKE).map(({ body }) => body.status)).toEqual([1, 1, 0])
})

test('side, own argument and likes go with the user, and a visitor likes on the device only', async () => {
  const { host } = await renderScene('TopicBattlePage', {
    prepare() {
      takeRed()
      // The own argument and a like for another one are in place before the page opens, so both
      // have to come from the service.
      addArgument(running(), shoppers.member, { opinion: '我的论点', images: [] })
      running().arguments[2]?.likedBy.add(shoppers.member.userId)
    }
  })
  await screen.findByText('已站队')
  await vi.waitFor(() => expect(likesOf(SECOND_RED)).toBe('取消点赞 101'))
  // Once only, even though the page could learn of it both from the list and from the shopper's
  // own data.
  expect(screen.getAllByText('我的论点')).toHaveLength(1)

  // The next look at the shopper's data is held, so what disappears now does so because the user
  // changed and not because of a new answer.
  const release = world.hang(portable.GET_CMS_TOPIC_USER_BEHAVIOR)
  host.change({ userId: '' })
  await act(async () => loginStore.checkLogin())
  expect(screen.queryByText('已站队')).toBeNull()
  // The count keeps the like that the service has booked, but it is no longer shown as the
  // visitor's own.
  await vi.waitFor(() => expect(likesOf(SECOND_RED)).toBe('点赞 101'))
  release()

  await pressLike(SECOND_RED)
  // The visitor's like raises 101 to 102 on the screen, and the line below proves that no request
  // was sent for it.
  await vi.waitFor(() => expect(likesOf(SECOND_RED)).toBe('取消点赞 102'))
  expect(world.requests(portable.GET_CMS_TOPIC_CLICK_LIKE)).toEqual([])
})

test('of two loads the one asked last wins', async () => {
  await startShop()
  const store = new TopicBattleStore()
  store.setArticleId(id)
  const asked = [portable.GET_CMS_TOPIC_DETAIL, portable.GET_CMS_TOPIC_USER_BEHAVIOR]
  // Only the first request to each endpoint is held, so the second pair of loads is answered while
  // the first still waits.
  const releases = asked.map((endpoint) => world.hang(endpoint, { once: true }))
  const load = () => Promise.all([store.fetchMainData(), store.fetchPlayerInfo()])
  const first = load()
  await vi.waitFor(() => expect(asked.flatMap((endpoint) => world.requests(endpoint))).toHaveLength(2))
  takeRed()
  await load()
  // The older answers arrive last and must not replace the 1289 participants and side 1 of the
  // newer ones.
  for (const release of releases) release()
  await first
  expect([store.joinNum, store.playerInfo.side]).toEqual([1289, 1])
})

test('failures offer a retry and never look like a battle without arguments', async () => {
  hushStores()
  let mendLists = () => {}
  const { press } = await renderScene('TopicBattlePage', {
    prepare() {
      world.refuse(portable.GET_CMS_TOPIC_DETAIL, { once: true })
      // Refuses until the returned function is called, unlike the detail, which is refused once
      // and works at the retry.
      mendLists = world.refuse(portable.GET_CMS_TOPIC_COMMENT_PAGE)
    }
  })
  await press('重新加载')
  await screen.findByLabelText('刷新')
  // A list that failed must offer a refresh and must not claim that there are no arguments.
  expect(screen.queryByText(/暂无/)).toBeNull()
  mendLists()
  await press('刷新')
  await screen.findByText(SECOND_RED)
})

// Without an id there is nothing to ask for, so not even the detail is requested. A deleted battle
// is found out by one request for the detail, and its arguments are not asked for.
test.each([
  ['without an id', undefined, 0],
  ['deleted', 5299, 1]
])('a battle %s is gone and asks nothing further', async (_name, articleId, details) => {
  await renderScene('TopicBattlePage', { params: { articleId } })
  await screen.findByText('去发现')
  expect(world.requests(portable.GET_CMS_TOPIC_DETAIL)).toHaveLength(details)
  expect(world.requests(portable.GET_CMS_TOPIC_COMMENT_PAGE)).toEqual([])
})

test('a friend gets a card and the moments a web page', async () => {
  const toFriend = vi.spyOn(nativeShareManager, 'shareCard').mockReturnValue()
  const toMoments = vi.spyOn(nativeShareManager, 'shareTimeLineWithCustom').mockReturnValue()
  const { pressAll } = await renderScene('TopicBattlePage', { prepare: takeRed })
  await screen.findByText(SECOND_RED)
  await pressAll('分享给微信好友', '分享到朋友圈')
  await vi.waitFor(() => expect(toMoments).toHaveBeenCalled())
  // The card for a friend leads into the mini-program with source channel 3, the link for the
  // moments to a web page with channel 1, so the two ways can be told apart.
  expect(toFriend.mock.lastCall?.[0]).toMatchObject({
    title: topics.running.title,
    path: `pages/entryPage/entryPage?sourceChannel=3&actionID=120004&articleId=${id}`
  })
  expect(toMoments.mock.lastCall?.[1]?.link).toMatch(/topicBattle\?articleId=5201&sourceChannel=1$/)
})

test('no poster is announced that cannot be shown', async () => {
  // Every ability is there except this one, so the way of sharing to the moments used above is
  // closed.
  vi.spyOn(AbilityTable, 'checkAbility').mockImplementation((ability) => ability !== AbilityId.WX_SHARE_HTML_OR_VIDEO)
  const { press, reports } = await renderScene('TopicBattlePage', {
    prepare() {
      takeRed()
      // The service has no data for sharing either.
      world.replace(serve(portable.GET_CMS_TOPIC_SHARE, () => succeed(null)))
    }
  })
  await press('分享到朋友圈')
  // The press is reported even though nothing could be shared.
  expect(topicReports(reports).at(-1)).toMatchObject(['click_share_btn', { loc_id: 2 }])
  expect(screen.queryByText('分享图已生成')).toBeNull()
})
