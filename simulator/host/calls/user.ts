/*
 * Covers the user's side of the host: pages for login, profile, birthday and settings, and the
 * calls by which the shop asks for the user, a signature or a new token. Who is signed in is kept
 * in the host's settings and changed through `host.change`, while pages and answers read
 * `host.user` afresh. The birthday belongs to the services, so its pages open only after a
 * request. The shop learns of a token refresh by an event, not a callback.
 */
import { tellShop } from '../../../src/hosting'
import type { HostMethods } from '../../../src/toolkit/hostModules'
import { http } from '../../../src/toolkit/http'
import { people } from '../../people'
import appIcon from '../appIcon.svg'
import type { Host } from '../Host'
import type { ClosePage, HostPage } from '../HostPages'
import { hostEvents } from '../hostEvents'
import type { Signer } from '../signer'

/**
 * Keeps the first three and last four digits: 12345678901 becomes 123****8901.
 */
const hideMiddle = (mobile: string) => `${mobile.slice(0, 3)}****${mobile.slice(-4)}`

/** Screens of the shop that only the host leads to. */
const addresses = { label: '收货地址', action: { actionID: 108001 } }
const agreement = { label: '用户服务协议', action: { actionID: 108006, protocolId: 1, versionId: 2 } }

/** The services keep the birthday, and change it when given one. Answers nothing where they can't be reached. */
async function askBirthday(userId: string, birthday?: string): Promise<string | undefined> {
  try {
    // `JSON.stringify` leaves out an undefined birthday, so the same request only asks when none
    // is given.
    const body = JSON.stringify({ userId, birthday })
    const { text } = await http.send({ method: 'POST', url: '/services/profile/birthday', body })
    // A result of null becomes undefined too, so callers can't tell a birthday that isn't known
    // from a request that failed.
    return JSON.parse(text).mobBaseRes.result ?? undefined
  } catch {
    return undefined
  }
}

/** Who is signed in, and the pages where that changes. */
export function userCalls(host: Host, signer: Signer) {
  const signOut = { label: '退出登录', press: () => host.change({ userId: '' }) }

  const loginPage = (close: ClosePage): HostPage => ({
    title: '登录',
    head: { icon: appIcon, title: '欢迎来到澜朵', text: '选择一个账号登录' },
    rows: people.map(({ userId, nickName, mobile, headImg }) => ({
      label: nickName,
      text: hideMiddle(mobile),
      picture: headImg,
      chosen: userId === host.settings.userId,
      // The user changes before the page closes, so the shop already finds the new one when it is
      // uncovered.
      press() {
        host.change({ userId })
        close()
      }
    })),
    buttons: host.user ? [signOut] : []
  })

  /** Two callers may miss the user at the same moment. */
  const openLoginPage = () => {
    // The title is what identifies the login page here. It must stay the same as in `loginPage`,
    // or a second page would open on top of the first.
    const isOpen = host.pages.stack.some(({ describe }) => describe().title === '登录')
    if (!isOpen) host.pages.open(loginPage)
  }

  const head = (): HostPage['head'] => ({
    icon: host.user?.headImg ?? appIcon,
    title: host.user?.nickName ?? '未登录',
    text: host.user && hideMiddle(host.user.mobile)
  })

  // Closes the page first and then has the host run the link's action, so the shop's screen isn't
  // left below this page.
  const toShop = (close: ClosePage, ...links: (typeof addresses)[]) =>
    links.map(({ label, action }) => ({ label, press: () => close(() => host.runAction(JSON.stringify(action))) }))

  const profilePage = (close: ClosePage, birthday?: string): HostPage => ({
    title: '个人资料',
    head: head(),
    rows: toShop(close, addresses),
    facts: { 昵称: host.user?.nickName, 生日: birthday }
  })

  async function openProfilePage() {
    const birthday = await askBirthday(host.settings.userId)
    host.pages.open((close) => profilePage(close, birthday))
  }

  async function openBirthdayPage() {
    // Taken once, so that saving writes to the same user whose birthday was loaded.
    const { userId } = host.settings
    // `chosen` and `note` live outside the description, because a redraw describes the page anew
    // and would otherwise lose them.
    let chosen = (await askBirthday(userId)) ?? ''
    let note: string | undefined
    const change = (value: string) => {
      chosen = value
    }
    const save = async (close: ClosePage) => {
      // Only an answer with a result closes the page. Otherwise it stays open with the chosen
      // date, and the redraw brings up the note.
      if ((await askBirthday(userId, chosen)) !== undefined) return close()
      note = '保存失败，请重试'
      host.redraw()
    }
    host.pages.open((close) => ({
      title: '修改生日',
      head: head(),
      date: { label: '生日', value: chosen, change },
      note,
      buttons: [{ label: '保存', main: true, press: () => save(close) }]
    }))
  }

  const settingsPage = (close: ClosePage): HostPage => ({
    title: '设置',
    head: head(),
    rows: toShop(close, addresses, agreement),
    facts: { 应用版本: host.settings.version },
    buttons: host.user ? [signOut] : [{ label: '登录', main: true, press: openLoginPage }]
  })

  return {
    privateKey: signer.privateKey,
    getSignData: (_identifier, text) => signer.sign(text),
    getUserInfo: (_identifier, callback) => setTimeout(() => callback(host.record(host.user ?? {})), 0),
    refreshToken() {
      // One more renewal is what makes the token a new one: `U10001.0` becomes `U10001.1`. Without
      // a user nothing changes and the event carries -1.
      if (host.user) host.change({ renewals: host.settings.renewals + 1 })
      const errorCode = host.user ? 0 : -1
      setTimeout(() => tellShop(hostEvents.tokenRefreshed, { errorCode }), 0)
    },
    openLoginPage,
    openUserProfilePage: openProfilePage,
    openUserProfilePageForModify: openBirthdayPage,
    openAppSettingPage: () => host.pages.open(settingsPage)
  } satisfies Partial<HostMethods> & { privateKey?: string }
}
