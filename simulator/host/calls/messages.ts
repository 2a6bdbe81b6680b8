/*
 * Shows a message centre with fixed messages, counts the unread ones and keeps the user's message
 * switches. A press on a message closes the centre and hands its action to the host as JSON text.
 * The settings page and `getMessageCenterSettingParam` share `wanted`, so a switch flipped on the
 * page shows in the next answer.
 */
import type { HostMethods } from '../../../src/toolkit/hostModules'
import type { Host } from '../Host'
import type { ClosePage, HostPage } from '../HostPages'
import { switches } from './switches'

const messages = [
  { label: '订单动态', text: '您的包裹正在派送中', detail: '10:24', action: { actionID: 102006 } },
  { label: '优惠券提醒', text: '您有优惠券即将过期', detail: '昨天', action: { actionID: 108002 } },
  { label: '活动通知', text: '品牌日活动已经开始', detail: '星期一', action: { actionID: 102007 } }
]

/** The message centre, and whether the user wants its messages. */
export function messageCalls(host: Host) {
  // Starts at 3. Opening the centre sets it to 0 for good, whether or not a message is pressed.
  let unread = messages.length
  // These keys reach the shop as they are spelt here, and `names` needs the same ones.
  const wanted = { mainSwitch: true, campaginMessage: true, serviceMessage: true }
  const names = { mainSwitch: '接收消息通知', campaginMessage: '活动消息', serviceMessage: '服务消息' }

  const centre = (close: ClosePage): HostPage => ({
    title: '消息中心',
    rows: messages.map(({ action, ...message }) => ({
      ...message,
      press: () => close(() => host.runAction(JSON.stringify(action)))
    }))
  })

  const settings = (): HostPage => ({
    title: '消息设置',
    note: '商城按这里的开关决定是否提示您打开通知。',
    rows: switches(host, names, wanted)
  })

  return {
    getUnreadMsgCount: (_identifier, callback) => setTimeout(() => callback(host.user ? unread : 0), 0),
    openMessageCenterPage() {
      unread = 0
      host.pages.open(centre)
    },
    goToMessageCenterSetting: () => host.pages.open(settings),
    getMessageCenterSettingParam(_identifier, callback) {
      // The main switch stands at the top of the answer, the others in a record of their own under
      // `itemSettings`.
      const { mainSwitch, ...items } = wanted
      setTimeout(() => callback(host.record({ mainSwitch, itemSettings: host.record(items) })), 0)
    }
  } satisfies Partial<HostMethods>
}
