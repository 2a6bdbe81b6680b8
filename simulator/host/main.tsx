import { createRoot } from 'react-dom/client'
import { describeDevice } from '../../src/toolkit/device'
import { NativeModules } from '../../src/toolkit/hostModules'
import '../keepConsole'
import './phone.css'
import './pages.css'
import type { Host } from './Host'
import { hosts, readSettings } from './settings'
import { createSigner } from './signer'

const { kind, version } = readSettings()
describeDevice({ ...hosts[kind].device, appVersion: version })

async function start() {
  // The shop and the toolkit read the host's facts while they load, so they load after these are set.
  const [{ Host }, { createHostModules }, { HostApp }, signer] = await Promise.all([
    import('./Host'),
    import('./hostModule'),
    import('./HostApp'),
    createSigner()
  ])
  const host = new Host()
  window.host = host
  Object.assign(NativeModules, createHostModules(host, signer))
  window.addEventListener('keydown', (event) => {
    if (event.key === 'Escape') host.pressBack()
  })

  const showsKit = location.hash.startsWith('#kit')
  if (showsKit) {
    const [{ KitGallery }, { registerRoot }] = await Promise.all([
      import.meta.env.DEV ? import('../gallery/eachSample') : import('../gallery/allSamples'),
      import('../../src/toolkit/roots')
    ])
    registerRoot('Gallery', KitGallery)
  } else await import('../../src')

  window.openSample = async (address) => (await import('../scenes/openScene')).openSample(host, address)
  if (location.hash.startsWith('#scene/')) await window.openSample(location.hash.slice('#scene/'.length))

  createRoot(document.getElementById('phone') as HTMLElement).render(
    <HostApp host={host} start={showsKit ? 'Gallery' : undefined} />
  )
}

declare global {
  interface Window {
    /** The desk beside the phone reaches the host through this. */
    host?: Host
    /** Opens a scene of simulator/scenes/. */
    openSample?: (address: string) => Promise<void>
  }
}

start()
