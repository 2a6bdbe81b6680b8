import { Toast } from '../../shell/overlay/Toast'
import { type NetworkState, network } from '../../toolkit/network'

const POOR = '当前网络环境较差，请稍后再试'

const notices: Partial<Record<NetworkState['type'], string>> = {
  cellular: '当前正在使用非WiFi播放, 注意流量消耗哦',
  none: POOR,
  unknown: POOR
}

/** A change of networks comes as a burst of reports. Only the last one counts. */
const SETTLED_AFTER = 300

/** Warns of mobile data and of a lost connection, until the answer is called. */
export function startNetworkNotices() {
  let netWorkTimer: ReturnType<typeof setTimeout> | undefined
  const subscription = network.subscribe(({ type }) => {
    const notice = notices[type]
    clearTimeout(netWorkTimer)
    if (notice) netWorkTimer = setTimeout(() => Toast.show(notice), SETTLED_AFTER)
  })
  return () => {
    clearTimeout(netWorkTimer)
    subscription.remove()
  }
}
