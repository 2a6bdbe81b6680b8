export type OperatingSystem = 'android' | 'ios'

/** What the running device says about itself. A browser is neither Android nor iOS: the host around the shop fills this in before the shop loads. */
export interface DeviceFacts {
  os: OperatingSystem
  osVersion: string
  /** Version of the host app, three numbers joined with dots. */
  appVersion: string
  brand: string
  model: string
  isPad: boolean
  isTV: boolean
  statusBarHeight: number
  /** Height at the bottom that the device keeps for its own gestures. */
  bottomInset: number
}

export const device: DeviceFacts = {
  os: 'android',
  osVersion: '14',
  appVersion: '5.19.0',
  brand: 'Tovra',
  model: 'Phone',
  isPad: false,
  isTV: false,
  statusBarHeight: 28,
  bottomInset: 0
}

export function describeDevice(facts: Partial<DeviceFacts>) {
  Object.assign(device, facts)
}
