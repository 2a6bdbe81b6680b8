import 'fake-indexeddb/auto'
import { describeDevice } from '../src/toolkit/device'
import { NativeModules } from '../src/toolkit/hostModules'
import { Host } from './host/Host'
import { createHostModules } from './host/hostModule'
import { changeSettings, hosts } from './host/settings'

/** What the shop told the host's analytics. */
export interface Report {
  category: string
  value?: unknown
}

// Nobody is signed in before a test says who.
const { kind, version } = changeSettings({ userId: '' })
Object.assign(document.documentElement, { clientWidth: hosts[kind].width, clientHeight: hosts[kind].height })
describeDevice({ ...hosts[kind].device, appVersion: version })

/** Puts a new host around the shop of a test. */
export function installHost() {
  const host = new Host()
  const reports: Report[] = []
  Object.assign(NativeModules, createHostModules(host, { sign: async (text) => ({ SignData: `signed ${text}` }) }), {
    RADivuzuridORO: { reportEventV2: (payload: string) => reports.push(JSON.parse(payload)) }
  })
  return { host, reports }
}

// The shop reads the host's facts while it loads.
installHost()
