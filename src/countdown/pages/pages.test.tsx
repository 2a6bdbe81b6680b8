/*
 * Runs the countdown pages against a simulated shop and host, and checks what the user sees, which
 * requests go out and what is reported. Each test opens a scene or starts the shop, then bends
 * single services: they refuse, fail once, hang or lose their reply. The presses go through the
 * texts on the screen, while the shared store is read directly to learn when work has ended. Many
 * waits are there for order: a check that something is absent proves little before the work that
 * could bring it is done.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, startShop, world } from '../../../simulator/renderScene'
import { api, portable } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { nativeShareManager } from '../../foundation/bridge/nativeShareManager'
import { loginStore } from '../../shell/login/loginStore'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { countdownDayStore } from '../model/countdownDayStore'

vi.mock('lottie-web/build/player/lottie_light', () => ({
  default: { loadAnimation: () => ({ addEventListener() {}, destroy() {} }) }
}))

const type = (value: string) => fireEvent.change(screen.getByLabelText('事件'), { target: { value } })
/**
 * Reports without a category count as empty text and drop out, as do those of other parts of the
 * app.
 */
const keysOf = (reports: { category?: string }[]) =>
  reports.map(({ category = '' }) => category).filter((key) => key.includes('countdown'))

test('a failed list is no empty one; the guide and its tip come once', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { press, pressAll, reports } = await renderScene('CountdownDayPage', {
    prepare: () => world.refuse(api.COUNT_DOWN_LIST)
  })
  await screen.findByText('加载失败，请重新加载')
  expect(screen.queryByText(/快来创建|什么是倒数日/)).toBeNull()
  // A reply without data counts as an empty list, not as a failure.
  world.replace(serve(api.COUNT_DOWN_LIST, () => succeed(null)))
  await press('重新加载')
  await screen.findByText('快来创建第一个倒数日吧')

  // Two presses go on, the third ends the guide and brings the tip.
  await pressAll('下一步', '下一步', '我知道了')
  await screen.findByText('马上添加新日子')
  await press('什么是倒数日')
  await screen.findByText('家庭成员重要日子、纪念日记录')
  await press('跳过')
  await vi.waitFor(() => expect(screen.queryByText('马上添加新日子')).toBeNull())
  // Two openings, one by the load and one by the help button. The failed load has added none.
  expect(keysOf(reports).filter((key) => key.includes('guide'))).toEqual([
    categoryConf.POP_COUNTDOWN_BEGINGUIDE,
    categoryConf.CLIKCK_COUNTDOWN_BUTTON_UNDERSTOOD,
    categoryConf.POP_COUNTDOWN_BEGINGUIDE,
    categoryConf.CLIKCK_COUNTDOWN_BUTTON_JUMP
  ])
})

// The store outlives the page, so a second visit would show the first one's result if it weren't
// reset.
test('at every visit the page shows its outline until the list has come', async () => {
  const { opened } = await renderScene('CountdownDayPage', { user: '10003' })
  await screen.findByText('快来创建第一个倒数日吧')
  // Has to be in place before the page is opened again, or the second request would be answered at
  // once.
  const answer = world.hang(api.COUNT_DOWN_LIST)
  act(() => NavigationHelper.open('CountdownDayPage', { type: 'replace' }))
  await opened('CountdownDayPage')
  // One request for each visit. Once the second is out, the page is known to be waiting.
  await vi.waitFor(() => expect(world.requests(api.COUNT_DOWN_LIST)).toHaveLength(2))
  expect(screen.queryByText('快来创建第一个倒数日吧')).toBeNull()
  answer()
  await screen.findByText('快来创建第一个倒数日吧')
})

test('the days of a user who has signed out meanwhile are not shown, and a visitor asks for none', async () => {
  const { host } = await startShop()
  world.replace(
    serve(api.COUNT_DOWN_LIST, () => {
      // Signs the user out between request and reply, so the days arrive for somebody who is gone.
      host.change({ userId: '' })
      return succeed([{ id: 1, name: '私事', eventTime: '2024-05-01 10:00:00' }])
    })
  )
  await act(() => countdownDayStore.getCountDownList())
  expect([loginStore.isLogin, countdownDayStore.countDownDaylist]).toEqual([false, []])
  await act(() => countdownDayStore.getCountDownList())
  // Still the one request from before: the second call, made signed out, has sent none.
  expect(world.requests(api.COUNT_DOWN_LIST)).toHaveLength(1)
})

test('a day of somebody else leads home, and its error is gone when the next day begins to load', async () => {
  const goHome = vi.spyOn(NativeInterface, 'backToShopHome').mockReturnValue()
  const { press, pressAll } = await renderScene('CountdownDayDetailsPage', { user: '10002' })
  await pressAll('回到首页', '返回')
  // Both the button on the page and the back button of the bar lead home.
  expect(goHome).toHaveBeenCalledTimes(2)

  world.refuse(api.GET_COUNT_DOWN_DETAIL)
  act(() => NavigationHelper.open('CountdownDayDetailsPage', { countDownId: 7, type: 'replace' }))
  await screen.findAllByText('重新加载')
  // Keeps the retry unanswered, so that the check falls in the middle of loading.
  world.hang(api.GET_COUNT_DOWN_DETAIL)
  await press('重新加载')
  expect(screen.queryByText('加载失败，请重新加载')).toBeNull()
})

test('a picture is called saved when it is, and a failed delete keeps the page', async () => {
  const save = vi.spyOn(nativeShareManager, 'savePosterToAlbum').mockReturnValue()
  const { pressAll, reports, top } = await renderScene('CountdownDayDetailsPage')
  await pressAll('分享', '保存到手机')
  // The stub never calls back by itself. The test holds the callback and decides when the picture
  // is saved.
  const [card, answer] = save.mock.calls[0] ?? []
  expect(card).toMatchObject({ isConnected: true, textContent: expect.stringContaining('妈妈的生日 还有') })
  expect(screen.queryByText(/分享到|保存成功/)).toBeNull()
  answer?.(true)
  await screen.findByText('保存成功！')

  world.refuse(api.DELETE_COUNT_DOWN)
  await pressAll('删除', '确定')
  // The page can be said to have stayed only once the refused delete is over.
  await vi.waitFor(() => expect(countdownDayStore.isLoading).toBe(false))
  expect(top().scene).toBe('CountdownDayDetailsPage')
  // The order counts: the question appears, is confirmed, and its closing is reported last.
  expect(keysOf(reports).slice(-3)).toEqual([
    categoryConf.POP_COUNTDOWN_DETAILS_DELETE_TIP,
    categoryConf.CLICK_COUNTDOWN_DETAILS_DELETE_SURE,
    categoryConf.CLOSE_COUNTDOWN_DETAILS_DELETE_CANCEL
  ])
})

test('saving is released by every failure, makes one day however often it is pressed, and reports the task', async () => {
  const { press, pressAll } = await renderScene('CountdownDayFormPage')
  await screen.findByText('已同步2台设备')
  await screen.findByText(/^当天提醒/)
  await pressAll('提醒时间', '前一天提醒', '确认')
  // The picker stays open after this refusal, so the next presses still land in it.
  screen.getByText('今天的日子无法提前一天提醒')
  await pressAll('不提醒', '确认', '保存')
  await screen.findByText('请输入事件名称')

  type('妈妈的生日')
  await pressAll('保存')
  await vi.waitFor(() => expect(screen.getByLabelText('事件')).toHaveProperty('value', ''))

  type('爸爸的生日')
  // Fails a single time, so the same form can be saved by the next press.
  world.fail(api.ADD_COUNT_DOWN, { once: true })
  await pressAll('保存')
  await screen.findByText('网络异常，请重试或联系客服')

  // Keeps the form on the screen after saving, so that it can be pressed once more.
  vi.spyOn(NavigationHelper, 'pop').mockReturnValue()
  await pressAll('保存', '保存')
  await screen.findByText('保存成功')
  // A second later the press is no quick repeat, and it still must not make another day.
  vi.setSystemTime(Date.now() + 1000)
  await press('保存')
  await vi.waitFor(() => expect(world.requests(portable.TOPIC_PAGE_TASK)).toHaveLength(1))
  expect(world.requests(portable.TOPIC_PAGE_TASK)[0]?.query).toMatchObject({
    type: '8',
    businessId: String(countdownDayStore.newAddListId)
  })
  // One request for the first name, one that failed, and one for the double press. The late press
  // has added none.
  expect(world.requests(api.ADD_COUNT_DOWN)).toHaveLength(3)
  expect(NavigationHelper.pop).toHaveBeenCalledOnce()
})

// The name can't be typed, and a press on the date explains why. As the date lies in the past, the
// reminder row answers with its toast instead of the picker.
test('a preset day keeps its name and date', async () => {
  const { press } = await renderScene('CountdownDayFormPage', {
    params: { editData: { countDownId: 1703, name: '滤芯更换', remindTime: '2020-06-01 10:00:00', status: 2 } }
  })
  await screen.findByText('庚子 (2020)闰四月初十 周一')
  expect(screen.queryByRole('textbox')).toBeNull()
  await press('目标日')
  await screen.findByText('系统预设事件无法编辑此项')
  await press('提醒时间')
  await screen.findByText('过去的日子无法提醒')
})

test('notifications that are switched on in the settings of the host are noticed', async () => {
  const { pressAll } = await renderScene('CountdownDayFormPage')
  await screen.findByText(/^当天提醒 /)
  // Goes to the settings without the form's own question, and switches notifications off there.
  act(() => NativeInterface.goToMessageCenterSetting())
  await pressAll('接收消息通知', '返回')
  await screen.findByText('不提醒')

  await pressAll('提醒时间', '开启', '接收消息通知', '返回')
  await screen.findByText(/^当天提醒 /)
  // They have been on before in this visit.
  expect(screen.queryByText('开启成功')).toBeNull()

  // Just the first question to the host is answered with off. The switch itself is still on, so
  // coming back from the settings is enough to be told of success.
  vi.spyOn(NativeInterface, 'getMessageCenterSettingParam').mockImplementationOnce((answer) =>
    answer?.('{"mainSwitch":false}')
  )
  act(() => NavigationHelper.open('CountdownDayFormPage', { type: 'replace' }))
  await screen.findByText('不提醒')
  await pressAll('提醒时间', '开启')
  await screen.findByText('接收消息通知')
  await pressAll('返回')
  await screen.findByText('开启成功')
})

test('back on the list, an edited day shows as it is now, and the list has gone to it', async () => {
  const { pressAll, opened } = await renderScene('CountdownDayPage')
  await pressAll('跳过', '我们结婚 已经', '编辑')
  await screen.findByText('已同步1台设备')
  type('结婚纪念日')
  await pressAll('保存')
  await screen.findByText('结婚纪念日 已经')
  // The id waits in the store while the details are on top; the list page clears it.
  expect(countdownDayStore.editId).toBe(1706)
  await opened('CountdownDayDetailsPage')
  act(() => NavigationHelper.pop())
  // The page drops the id right after it has told the list to scroll, so null here means it has
  // gone to the row.
  await vi.waitFor(() => expect(countdownDayStore.editId).toBeNull())
  expect(screen.queryByText('我们结婚 已经')).toBeNull()
})

test('the list shows what was saved or deleted without a reply', async () => {
  const { press, pressAll, opened } = await renderScene('CountdownDayPage')
  // Waits for the lost request to end before going back, so that the list is fetched after the
  // change and not during it.
  const leave = async () => {
    await vi.waitFor(() => expect(countdownDayStore.isLoading).toBe(false))
    act(() => NavigationHelper.popTo('CountdownDayPage'))
    await opened('CountdownDayPage')
  }
  // The change is made but its reply never arrives, so the list has to learn of it by fetching.
  // The same is tried for adding, editing and deleting.
  world.loseReply(api.ADD_COUNT_DOWN)
  await pressAll('跳过', '添加新日子')
  await screen.findByText('已同步2台设备')
  type('爸爸的生日')
  await press('保存')
  await leave()
  await screen.findByText(/爸爸的生日/)

  world.loseReply(api.UPDATE_COUNT_DOWN_DETAIL)
  await pressAll('我们结婚 已经', '编辑')
  await screen.findByText('已同步1台设备')
  type('结婚纪念日')
  await press('保存')
  await leave()

  world.loseReply(api.DELETE_COUNT_DOWN)
  await pressAll('结婚纪念日 已经', '删除', '确定')
  await leave()
  await vi.waitFor(() => expect(screen.queryByText('结婚纪念日 已经')).toBeNull())
})
