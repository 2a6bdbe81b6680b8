/*
 * Shows a sheet on which the user sends or cancels a share, opens web pages, and shows a page
 * where a phone would switch to a mini program. `requestShare` and the share button of a web page
 * use the same sheet, but only the former passes the outcome on to the shop. Messages from a web
 * page travel to the shop as events.
 */
import { tellShop } from '../../../src/hosting'
import type { HostMethods } from '../../../src/toolkit/hostModules'
import appIcon from '../appIcon.svg'
import type { Host } from '../Host'
import type { ClosePage, HostPage } from '../HostPages'
import { hostEvents } from '../hostEvents'

/**
 * Names for the sheet. A target or type that isn't listed is shown as the shop wrote it.
 */
const targets: Record<string, string> = { 'wechat-friend': '微信好友', 'wechat-time': '微信朋友圈' }
const types: Record<string, string> = { image: '图片', 'wx-mini': '小程序卡片', video: '视频', html: '网页' }
/**
 * The position is the number that the shop sends: 0 is 正式版 and 2 is 体验版.
 */
const versions = ['正式版', '开发版', '体验版']

/** WeChat, and the web pages that can be shared there. */
export function shareCalls(host: Host) {
  // `page` is spread after the title and before the buttons, so it may replace the title but never
  // the buttons that answer.
  const share = (target: string, page: Partial<HostPage>, answer: (success: boolean, message: string) => void) => {
    const cancel = () => answer(false, '已取消分享')
    const sheet = (close: ClosePage): HostPage => ({
      title: `分享到${targets[target] ?? target}`,
      isSheet: true,
      ...page,
      buttons: [
        { label: '发送', main: true, press: () => close(() => answer(true, '')) },
        { label: '取消', press: () => close(cancel) }
      ]
    })
    // Leaving the sheet without a button counts as a cancelled share, so the shop still gets its
    // answer.
    host.pages.open(sheet, cancel)
  }

  return {
    requestShare(_identifier, type, target, record, callback) {
      const { title, desc, path, link, hdImageUri, imageUri, ...more } = JSON.parse(record)
      const program = {
        小程序: more.userName,
        版本: versions[more.miniProgramType],
        页面: path,
        备用网页: more.webPageUrl
      }
      // For types other than `wx-mini` the spread value is false, which adds nothing.
      const facts = { 类型: types[type] ?? type, ...(type === 'wx-mini' && program), 链接: link }
      const head = type === 'image' ? undefined : { title, text: desc }
      share(target, { picture: imageUri ?? hdImageUri, head, facts }, callback)
    },
    openNewHtmlPage(_identifier, title = '', url, needShare) {
      // A share from the web page's own button has nobody waiting for it, hence the empty answer.
      const press = () => share('wechat-friend', { head: { title }, facts: { 链接: url } }, () => {})
      host.pages.open(() => ({
        title,
        web: { url, onMessage: (message) => tellShop(hostEvents.webPageMessage, message) },
        action: needShare ? { label: '分享', press } : undefined
      }))
    },
    launchMiniProgram(_identifier, account, path, type, callback) {
      // `pages/goods?id=5` gives the page `pages/goods` and a fact `id` with 5. Without a question
      // mark `query` is undefined, which makes empty parameters.
      const [page, query] = path.split('?')
      host.pages.open(() => ({
        title: '微信小程序',
        head: { icon: appIcon, title: '澜朵商城', text: versions[type] },
        facts: { 账号: account, 页面: page || '首页', ...Object.fromEntries(new URLSearchParams(query)) },
        note: '真实手机会打开微信，进入商城小程序的这个页面。'
      }))
      // Answers as soon as the page is opened, not when the user comes back from it.
      callback(true)
    }
  } satisfies Partial<HostMethods>
}
