import type { DeviceFacts } from '../../src/toolkit/device'

export type HostKind = 'android' | 'ios' | 'fridge'

/** What the desk's panel and the host's own pages set. It survives a reload. */
export interface HostSettings {
  kind: HostKind
  version: string
  /** The signed-in person's userId; empty: nobody. */
  userId: string
  /** How often the host has renewed the person's token. */
  renewals: number
  /** "1" production, "2" development, "3" staging, "4" test. */
  environment: string
  hasWechat: boolean
}

export interface HostLook {
  name: string
  sourceChannel: number
  width: number
  height: number
  newestVersion: string
  device: Partial<DeviceFacts>
}

export const hosts: Record<HostKind, HostLook> = {
  android: {
    name: '安卓手机',
    sourceChannel: 3,
    width: 375,
    height: 812,
    newestVersion: '5.19.0',
    device: { os: 'android', osVersion: '14', model: 'Phone', statusBarHeight: 28, bottomInset: 0 }
  },
  ios: {
    name: 'iPhone',
    sourceChannel: 2,
    width: 375,
    height: 812,
    newestVersion: '5.19.0',
    device: { os: 'ios', osVersion: '18.1', model: 'iPhone', statusBarHeight: 44, bottomInset: 34 }
  },
  fridge: {
    name: '冰箱屏',
    sourceChannel: 9,
    width: 600,
    height: 960,
    newestVersion: '2.1.2',
    device: { os: 'android', osVersion: '9', model: 'Refrigerator', isPad: true, statusBarHeight: 0, bottomInset: 0 }
  }
}

const KEY = 'host'

const initial: HostSettings = {
  kind: 'android',
  version: hosts.android.newestVersion,
  userId: '10001',
  renewals: 0,
  environment: '1',
  hasWechat: true
}

export function readSettings(): HostSettings {
  try {
    const stored = { ...initial, ...JSON.parse(localStorage.getItem(KEY) ?? '{}') }
    return stored.kind in hosts ? stored : initial
  } catch {
    return initial
  }
}

/** The desk and the phone both write: each changes only its part. */
export function changeSettings(part: Partial<HostSettings>) {
  const settings = { ...readSettings(), ...part }
  localStorage.setItem(KEY, JSON.stringify(settings))
  return settings
}
