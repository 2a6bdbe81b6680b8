/*
 * Renders the invitation page against the simulator and checks what leaves it: the requests for
 * the code, the card given to the native share call and the click reports. The native share
 * methods are mocked to answer at once with success, so the way from the press to the toast runs
 * without a device. Two further tests take away what the page counts on, first the code and then
 * the user.
 */
import { screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { nativeShareManager } from '../../foundation/bridge/nativeShareManager'
import { categoryConf } from '../../shell/statistics/categoryConf'

test('code and card name the distributor, and each share that is done is reported', async () => {
  let hintWhileShared: unknown
  const shareCard = vi.spyOn(nativeShareManager, 'shareCard').mockImplementation((_card, answer) => {
    // Looked up while the mock runs, because the poster wears this hint only until the answer
    // comes; onShareResult then puts the other one back.
    hintWhileShared = screen.queryByText('长按二维码识别')
    answer?.(true, { shareTarget: 'wechat-friend', shareType: 'wx-mini' })
  })
  const { pressAll, reports } = await renderScene('InviteFriendsPage')
  await screen.findByAltText('邀请码')
  const sharer = 'sharedBy=U10001&sharedUserId=10001&sourceChannel=3'
  expect(world.requests(api.GET_MINI_CODE)[0]?.body.scene).toBe(`actionID=100008&${sharer}`)

  await pressAll('邀请好友', '微信好友')
  await screen.findByText('分享成功！')
  expect(hintWhileShared).toBeTruthy()
  expect(shareCard.mock.lastCall?.[0]).toMatchObject({
    title: '送你一个180元新人大礼包',
    path: `/pages/entryPage/entryPage?actionID=111003&${sharer}`
  })
  expect(reports.at(-1)).toMatchObject({ category: categoryConf.INVITE_WECHAT, value: { type: 0 } })
  // Opened again, the sheet has to show the on-screen hint, which proves that a finished share
  // resets it.
  await pressAll('邀请好友')
  screen.getByText('保存后可在微信识别')

  vi.spyOn(nativeShareManager, 'shareTimeLineWithCustom').mockImplementation((_kind, _content, answer) =>
    answer?.(true, { shareTarget: 'wechat-time', shareType: 'image' })
  )
  await pressAll('微信朋友圈')
  await vi.waitFor(() =>
    expect(reports.at(-1)).toMatchObject({ category: categoryConf.INVITE_CIRCLE, value: { type: 1 } })
  )
})

test('a code that could not be had is asked for again at the press', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  // Only the first request is refused. The page's own load uses that up, and the press sends the
  // next one, which brings the code.
  const prepare = () => world.refuse(api.GET_MINI_CODE, { once: true })
  // A code that has come once stays for the whole run.
  const { press } = await renderScene('InviteFriendsPage', { user: '10002', prepare })
  await screen.findByText('系统繁忙，请稍后再试')
  await press('邀请好友')
  await screen.findByAltText('邀请码')
})

test('without a user there is no code, no card and no poster', async () => {
  const { pressAll } = await renderScene('InviteFriendsPage', { user: null })
  await pressAll('邀请好友', '微信好友')
  await screen.findByText('无效参数')
  await pressAll('邀请好友', '保存到手机')
  await screen.findByText('保存失败，无效参数')
  expect(world.requests(api.GET_MINI_CODE)).toEqual([])
})
