/*
 * Starts the simulator: creates the host, loads the shop with the host's device and modules, and
 * renders `HostApp` into the element `phone`. The hash of the address may ask for the gallery or a
 * scene, and both are prepared before the first render.
 */
import { createRoot } from 'react-dom/client'
import { loadShop } from '../../src/hosting'
import { registerRoot } from '../../src/toolkit/roots'
import '../keepConsole'
import './phone.css'
import './pages.css'
import { Host } from './Host'
import { HostApp } from './HostApp'
import { createHostModules } from './hostModule'
import { hosts } from './settings'
import { createSigner } from './signer'

const host = new Host()
const { kind, version } = host.settings
window.host = host
window.addEventListener('keydown', (event) => {
  if (event.key === 'Escape') host.pressBack()
})

async function start() {
  await loadShop({ ...hosts[kind].device, appVersion: version }, createHostModules(host, await createSigner()))

  const showsKit = location.hash.startsWith('#kit')
  if (showsKit) {
    // Vite puts a constant in place of `import.meta.env.DEV`, so a build keeps only the second
    // import.
    const gallery = import.meta.env.DEV ? import('../gallery/eachSample') : import('../gallery/allSamples')
    registerRoot('Gallery', (await gallery).KitGallery)
  }
  // Set before the next line, which may call it. The scenes' code is loaded on the first call.
  window.openSample = async (address) => (await import('../scenes/openScene')).openSample(host, address)
  // `#scene/cart` passes on `cart`.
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
