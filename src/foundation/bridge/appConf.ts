import { device } from '../../toolkit/device'
import { NativeModules } from '../../toolkit/hostModules'
import { network } from '../../toolkit/network'
import { SourceChannel } from './SourceChannel'

const host = NativeModules.DEZoduROR ?? {}

const isAndroid = device.os === 'android'
const sourceChannel = host.sourceChannel || (isAndroid ? SourceChannel.ANDROID_MOBILE : SourceChannel.IOS_MOBILE)

/**
 * Compares the first three numbers. Whatever isn't lower counts as not lower, also texts that differ only behind them
 * or lack one, so that a host build like 5.6.0.1 has all abilities of 5.6.0.
 */
function compareVersion(a?: string, b?: string): -1 | 0 | 1 {
  if (typeof a !== 'string' || typeof b !== 'string') return -1
  if (a === b) return 0
  const [left, right] = [a, b].map((version) => version.split('.').map((part) => Number.parseInt(part, 10)))
  for (const place of [0, 1, 2]) {
    const [mine, other] = [left?.[place] ?? Number.NaN, right?.[place] ?? Number.NaN]
    if (mine < other) return -1
    if (mine !== other) return 1
  }
  return 1
}

export const appConf = {
  allowTextFontScaling: false,
  includeFontPadding: false,
  textAlignVertical: 'center',
  isAndroid,
  isiOS: device.os === 'ios',
  NETWORK_TYPE: { NONE: 'none', WIFI: 'wifi', CELLULAR: 'cellular', UNKNOWN: 'unknown' },
  NETWORK_EFFECTIVE_TYPE: { '2G': '2g', '3G': '3g', '4G': '4g', UNKNOWN: 'unknown' },
  /** Kept current for the whole run. */
  network: { networkType: 'cellular', networkEffectiveType: '4g' },
  getPlatform: () => device.os,
  sourceChannel,
  compareVersion,
  /** The host app's version. */
  version: device.appVersion,
  did: host.did,
  mac: host.mac,
  imei: host.imei,
  oaid: host.oaid,
  idfa: host.idfa,
  /** The refrigerator's screen has little memory. */
  isLowMemoryDevice: sourceChannel === SourceChannel.ANDROID_FRIDGE_X,
  /** Marketing popups shown in this run; none is shown twice. */
  popupList: [] as number[],
  rnVersion: host.rnVersion
}

network.subscribe(({ type, effectiveType }) => {
  appConf.network.networkType = type
  appConf.network.networkEffectiveType = effectiveType
})
