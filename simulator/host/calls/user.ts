import { deviceEvents } from '../../../src/toolkit/events'
import type { HostMethods } from '../../../src/toolkit/hostModules'
import { people } from '../../people'
import type { Host } from '../Host'
import type { ClosePage, HostPage } from '../HostPages'
import { hostEvents } from '../hostEvents'
import type { Signer } from '../signer'

/** Who is signed in, and the pages where that changes. */
export function userCalls(host: Host, signer: Signer) {
  const signOut = { label: '退出登录', press: () => host.change({ userId: '' }) }

  const loginPage = (close: ClosePage): HostPage => ({
    title: '登录',
    note: '选择一位用户登录，或返回商城，保持现状。',
    rows: people.map(({ userId, nickName, mobile, headImg }) => ({
      label: nickName,
      detail: mobile,
      picture: headImg,
      chosen: userId === host.settings.userId,
      press() {
        host.change({ userId })
        close()
      }
    })),
    buttons: host.user ? [signOut] : []
  })

  /** Two callers may miss the user at the same moment. */
  const openLoginPage = () => {
    const isOpen = host.pages.stack.some(({ describe }) => describe().title === '登录')
    if (!isOpen) host.pages.open(loginPage)
  }

  const profilePage = (): HostPage => ({
    title: '个人资料',
    picture: host.user?.headImg,
    facts: { 昵称: host.user?.nickName, 手机号: host.user?.mobile, 生日: host.user ? '1992-06-18' : undefined }
  })

  const birthdayPage = (close: ClosePage): HostPage => ({
    ...profilePage(),
    title: '修改生日',
    buttons: [{ label: '保存生日', main: true, press: close }]
  })

  const settingsPage = (): HostPage => ({
    title: '设置',
    note: '宿主应用自己的设置。',
    facts: { 当前用户: host.user?.nickName ?? '未登录', 应用版本: host.settings.version },
    buttons: host.user ? [signOut] : [{ label: '登录', main: true, press: openLoginPage }]
  })

  return {
    privateKey: signer.privateKey,
    getSignData: (_identifier, text) => signer.sign(text),
    getUserInfo: (_identifier, callback) => setTimeout(() => callback(host.record(host.user ?? {})), 0),
    refreshToken() {
      if (host.user) host.change({ renewals: host.settings.renewals + 1 })
      const errorCode = host.user ? 0 : -1
      setTimeout(() => deviceEvents.emit(hostEvents.tokenRefreshed, { errorCode }), 0)
    },
    openLoginPage,
    openUserProfilePage: () => host.pages.open(profilePage),
    openUserProfilePageForModify: () => host.pages.open(birthdayPage),
    openAppSettingPage: () => host.pages.open(settingsPage)
  } satisfies Partial<HostMethods> & { privateKey?: string }
}
