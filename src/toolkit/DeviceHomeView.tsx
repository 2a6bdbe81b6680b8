import { type DeviceHomeViewProps, NativeModules } from './hostModules'

/** The host's own view of the user's home. It decides what it shows, and reports how high that is. */
export function DeviceHomeView(props: DeviceHomeViewProps) {
  const { DeviceHomeView: HostView } = NativeModules
  return HostView ? <HostView {...props} /> : null
}
