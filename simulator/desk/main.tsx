import { useEffect, useRef, useState } from 'react'
import { createRoot } from 'react-dom/client'
import { changeSettings, type HostSettings, hosts, readSettings } from '../host/settings'
import './desk.css'
import { HostPanel } from './HostPanel'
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

function readAction(text: string) {
  try {
    return Number.isInteger(JSON.parse(text).actionID)
  } catch {
    return false
  }
}

/** Opens what a push message or a link from outside would open. */
function ActionField({ run }: { run: (action: string) => void }) {
  const [action, setAction] = useState('{"actionID":102007}')
  const submit = () => {
    if (readAction(action)) run(action)
  }
  return (
    <form action={submit}>
      <input className="wide" aria-label="动作" value={action} onChange={(event) => setAction(event.target.value)} />
      <button type="submit" disabled={!readAction(action)}>
        打开
      </button>
    </form>
  )
}

function Desk() {
  const phone = useRef<HTMLIFrameElement>(null)
  const { settings, change } = useSettings()
  const { width, height } = hosts[settings.kind]
  const host = () => phone.current?.contentWindow?.host
  const restart = (part: Partial<HostSettings>) => {
    change(part)
    phone.current?.contentWindow?.location.reload()
  }
  return (
    <div className="desk">
      <iframe ref={phone} title="手机" src={`/phone.html${location.hash}`} style={{ width, height }} />
      <aside style={{ height }}>
        <h1>宿主应用</h1>
        <HostPanel settings={settings} restart={restart} host={host} />
        <div className="keys">
          <button type="button" className="wide" onClick={() => host()?.pressBack()}>
            返回键
          </button>
          <button type="button" className="wide" onClick={() => host()?.toggleBackground()}>
            切换后台
          </button>
          <button type="button" className="wide" onClick={() => host()?.showAlbum()}>
            相册
          </button>
          <button
            type="button"
            className="wide"
            onClick={() => fetch(`/services/tokens/${host()?.user?.token}/outdate`)}
          >
            让登录过期
          </button>
        </div>
        <ActionField run={(action) => host()?.runAction(action)} />
        <Statistics />
      </aside>
    </div>
  )
}

createRoot(document.getElementById('desk') as HTMLElement).render(<Desk />)
