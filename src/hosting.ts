// All that the host around the shop calls, and the one entry of the shop's own build: see docs/hosting.md.
import { type DeviceFacts, describeDevice } from './toolkit/device'
import { deviceEvents } from './toolkit/events'
import { type HostMethods, type HostModule, type HostModules, NativeModules } from './toolkit/hostModules'

export { onExitApp, reportAppState } from './toolkit/appState'
export { pressBackKey } from './toolkit/backKey'
export { openRoot, type RootHandle } from './toolkit/roots'
export { statusBar } from './toolkit/StatusBar'

/** Sends an event of the host, under the name that the host's constants give it. */
export const tellShop = (event: string, payload?: unknown) => deviceEvents.emit(event, payload)

/** Whatever else a host can't do it leaves out: the shop says so where it matters, or goes on without. */
interface GivenModules extends Omit<HostModules, 'DEZoduROR'> {
  DEZoduROR: Pick<HostMethods, 'getUserInfo'> & Partial<HostModule>
}

/** Loads the shop, which reads the device and the host's constants while it loads. After this its views can be opened. */
export async function loadShop(device: Partial<DeviceFacts>, modules: GivenModules) {
  describeDevice(device)
  Object.assign(NativeModules, modules)
  await import('./index')
}
