import { createElement, useEffect, useState } from 'react'
import type { DeviceHomeViewProps, HostModule, HostModules } from '../../src/toolkit/hostModules'
import { albumCalls } from './calls/album'
import { familyCalls } from './calls/families'
import { messageCalls } from './calls/messages'
import { payCalls } from './calls/pay'
import { placeCalls } from './calls/places'
import { serviceCalls } from './calls/service'
import { shareCalls } from './calls/share'
import { userCalls } from './calls/user'
import { viewCalls } from './calls/views'
import type { Host } from './Host'
import { hostEvents } from './hostEvents'
import { hosts } from './settings'
import type { Signer } from './signer'

/** Only one tab needs its code. Suspense would hold it back for 300 ms, however soon that comes. */
function DeviceHome(props: DeviceHomeViewProps & { host: Host }) {
  const [code, setCode] = useState<typeof import('./DeviceHome')>()
  useEffect(() => {
    import('./DeviceHome').then(setCode, console.warn)
  }, [])
  return code && createElement(code.default, props)
}

const constantsOf = ({ settings: { kind, environment, hasWechat } }: Host) => ({
  sourceChannel: hosts[kind].sourceChannel,
  did: `${kind}-0001`,
  mac: '02:00:00:00:00:01',
  imei: kind === 'android' ? '860000000000001' : undefined,
  oaid: kind === 'android' ? '00000000-0000-0000-0000-000000000001' : undefined,
  idfa: kind === 'ios' ? '00000000-0000-0000-0000-000000000002' : undefined,
  rnVersion: '1.0.0',
  projectMode: environment,
  isWXAppInstalled: hasWechat,
  didRefreshToken: hostEvents.tokenRefreshed,
  viewWillAppear: hostEvents.didAppear,
  viewWillDisAppear: hostEvents.willDisappear,
  receiveInfoFromH5Event: hostEvents.webPageMessage,
  homePageScrollToTopNotifi: hostEvents.scrollHomeToTop,
  triggerAction: hostEvents.triggerAction,
  familyListModifyNotifi: hostEvents.familiesChanged
})

/** All that the host tells the shop and does for it. */
export function createHostModules(host: Host, signer: Signer): HostModules {
  return {
    DEZoduROR: {
      ...constantsOf(host),
      ...userCalls(host, signer),
      ...messageCalls(host),
      ...familyCalls(host),
      ...viewCalls(host),
      ...payCalls(host),
      ...shareCalls(host),
      ...albumCalls(host),
      ...serviceCalls(host),
      ...placeCalls(host)
    } satisfies HostModule,
    RADivuzuridORO: {
      reportEventV2: (payload) => window.parent.postMessage({ statistics: payload }, location.origin)
    },
    SplashScreen: { show() {}, hide() {} },
    DeviceHomeView: (props) => createElement(DeviceHome, { ...props, host })
  }
}
