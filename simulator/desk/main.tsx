import { type SyntheticEvent, useEffect, useRef, useState } from 'react'
import { createRoot } from 'react-dom/client'
import { changeSettings, type HostSettings, hosts, readSettings } from '../host/settings'
import { Backstage } from './Backstage'
import './desk.css'
import { HostPanel } from './HostPanel'
import { SceneField } from './SceneField'
import { Statistics } from './Statistics'

function useSettings() {
  const [settings, setSettings] = useState(readSettings)
  useEffect(() => {
    // The phone writes them too, when somebody signs in there.
    const follow = () => setSettings(readSettings())
    window.addEventListener('storage', follow)
    return () => window.removeEventListener('storage', follow)
  }, [])
  return { settings, change: (part: Partial<HostSettings>) => setSettings(changeSettings(part)) }
}

function isAction(text: string) {
  try {
    return Number.isInteger(JSON.parse(text).actionID)
  } catch {
    return false
  }
}

/** Opens what a push message or a link from outside would open. */
function ActionField({ run }: { run: (action: string) => void }) {
  const [action, setAction] = useState('{"actionID":102007}')
  const submit = (event: SyntheticEvent) => {
    event.preventDefault()
    run(action)
  }
  return (
    <form onSubmit={submit}>
      <input className="wide" aria-label="动作" value={action} onChange={(event) => setAction(event.target.value)} />
      <button type="submit" disabled={!isAction(action)}>
        打开
      </button>
    </form>
  )
}

/** What the desk leaves free above and below the phone's screen: its own padding and the phone's edge. */
const AROUND_PHONE = 68

/** A phone that is higher than the window is drawn smaller. */
function useZoom({ width, height }: { width: number; height: number }) {
  const [room, setRoom] = useState(window.innerHeight)
  useEffect(() => {
    const measure = () => setRoom(window.innerHeight)
    window.addEventListener('resize', measure)
    return () => window.removeEventListener('resize', measure)
  }, [])
  const zoom = Math.min(1, (room - AROUND_PHONE) / height)
  // In a frame that is no whole number of pixels wide the shop finds its screen a point narrower.
  return Math.floor(width * zoom) / width
}

function Desk() {
  const phone = useRef<HTMLIFrameElement>(null)
  const { settings, change } = useSettings()
  const { width, height } = hosts[settings.kind]
  const zoom = useZoom({ width, height })
  const host = () => phone.current?.contentWindow?.host
  const restart = (part: Partial<HostSettings>) => {
    change(part)
    phone.current?.contentWindow?.location.reload()
  }
  const keys = {
    返回键: () => host()?.pressBack(),
    切换后台: () => host()?.toggleBackground(),
    登录过期: () => fetch(`/services/tokens/${host()?.user?.token}/outdate`),
    相册: () => host()?.showAlbum(),
    ...(settings.kind === 'fridge' && { 扫码付款: () => host()?.scanCode() })
  }
  return (
    <div className="desk">
      <iframe ref={phone} title="手机" src={`/phone.html${location.hash}`} style={{ width, height, zoom }} />
      <aside style={{ height: height * zoom }}>
        <h1>宿主应用</h1>
        <HostPanel settings={settings} restart={restart} host={host} />
        <div className="keys">
          {Object.entries(keys).map(([label, press]) => (
            <button key={label} type="button" className="wide" onClick={press}>
              {label}
            </button>
          ))}
        </div>
        <ActionField run={(action) => host()?.runAction(action)} />
        <SceneField open={(id) => phone.current?.contentWindow?.openSample?.(id)} />
        <Backstage key={settings.userId} userId={settings.userId} />
        <Statistics />
      </aside>
    </div>
  )
}

createRoot(document.getElementById('desk') as HTMLElement).render(<Desk />)
