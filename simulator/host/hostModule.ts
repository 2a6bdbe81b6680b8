import type { HostModule, HostModules } from '../../src/toolkit/hostModules'
import { people, tokenOf } from '../people'
import { hostEvents, type ShopViews } from './ShopViews'
import { type HostSettings, hosts } from './settings'

/** What the host does for the shop. Records go over as JSON text on Android and as they are on iOS. */
export function createHostModules(settings: HostSettings, views: () => ShopViews): HostModules {
  const onIOS = settings.kind === 'ios'
  const record = <T>(value: T) => (onIOS ? value : JSON.stringify(value))

  const shop: Partial<HostModule> = {
    sourceChannel: hosts[settings.kind].sourceChannel,
    rnVersion: '1.0.0',
    projectMode: settings.environment,
    isWXAppInstalled: true,
    viewWillAppear: hostEvents.didAppear,
    viewWillDisAppear: hostEvents.willDisappear,

    getUserInfo(_identifier, callback) {
      const who = people.find((one) => one.userId === settings.userId)
      setTimeout(() => callback(record(who ? { ...who, token: tokenOf(who, 0) } : {})), 0)
    },
    getInitInfo: async (identifier) => views().find(identifier)?.initInfo ?? null,
    getNativePadding: async () => record({ bottom: 0 }),
    openPureRN: (_identifier, actionInfo) => views().open(actionInfo),
    popToNativeController: (identifier) => views().close(identifier)
  }

  return {
    DEZoduROR: shop as HostModule,
    RADivuzuridORO: { reportEventV2() {} },
    SplashScreen: { show() {}, hide() {} }
  }
}
