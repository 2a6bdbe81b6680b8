import { createRoot } from 'react-dom/client'
import { pressBackKey } from '../../src/toolkit/backKey'
import { describeDevice } from '../../src/toolkit/device'
import { NativeModules } from '../../src/toolkit/hostModules'
import './phone.css'
import { hosts, readSettings } from './settings'

const settings = readSettings()
describeDevice({ ...hosts[settings.kind].device, appVersion: settings.version })

async function start() {
  // The shop and the toolkit read the host's facts while they load, so they load after these are set.
  const [{ createHostModules }, { HostApp }, { registerRoot }] = await Promise.all([
    import('./hostModule'),
    import('./HostApp'),
    import('../../src/toolkit/roots')
  ])
  let views: import('./ShopViews').ShopViews
  Object.assign(
    NativeModules,
    createHostModules(settings, () => views)
  )
  const pressBack = () => {
    if (!pressBackKey()) views.close()
  }
  window.host = { pressBack }
  window.addEventListener('keydown', (event) => {
    if (event.key === 'Escape') pressBack()
  })

  const showsKit = location.hash.startsWith('#kit')
  if (showsKit) {
    const { Gallery } = await import('../gallery/Gallery')
    registerRoot('Gallery', Gallery)
  } else await import('../../src')

  const onReady = (created: typeof views) => {
    views = created
  }
  createRoot(document.getElementById('phone') as HTMLElement).render(
    <HostApp kind={settings.kind} start={showsKit ? 'Gallery' : undefined} onReady={onReady} />
  )
}

declare global {
  interface Window {
    /** What the desk beside the phone may do to it. */
    host?: { pressBack(): void }
  }
}

start()
