import { type ReactNode, useRef, useState } from 'react'
import { createRoot } from 'react-dom/client'
import { type HostKind, type HostSettings, hosts, readSettings, writeSettings } from '../host/settings'
import { people } from '../people'
import './desk.css'

const environments = { '1': '生产', '2': '测试', '3': '预发布', '4': '开发' }

function Choice({
  label,
  value,
  onChange,
  children
}: {
  label: string
  value: string
  onChange: (value: string) => void
  children: ReactNode
}) {
  return (
    <label>
      {label}
      <select value={value} onChange={(event) => onChange(event.target.value)}>
        {children}
      </select>
    </label>
  )
}

function Desk() {
  const phone = useRef<HTMLIFrameElement>(null)
  const [settings, setSettings] = useState(readSettings)
  const look = hosts[settings.kind]

  const change = (part: Partial<HostSettings>) => {
    const next = { ...settings, ...part }
    writeSettings(next)
    setSettings(next)
    phone.current?.contentWindow?.location.reload()
  }

  return (
    <div className="desk">
      <iframe
        ref={phone}
        title="手机"
        src={`/phone.html${location.hash}`}
        style={{ width: look.width, height: look.height }}
      />
      <aside>
        <h1>宿主应用</h1>
        <Choice
          label="设备"
          value={settings.kind}
          onChange={(kind) => change({ kind: kind as HostKind, version: hosts[kind as HostKind].newestVersion })}
        >
          {Object.entries(hosts).map(([kind, { name }]) => (
            <option key={kind} value={kind}>
              {name}
            </option>
          ))}
        </Choice>
        <label>
          宿主版本
          <input
            defaultValue={settings.version}
            key={settings.kind}
            onBlur={(event) => change({ version: event.target.value })}
          />
        </label>
        <Choice label="登录用户" value={settings.userId} onChange={(userId) => change({ userId })}>
          <option value="">未登录</option>
          {people.map(({ userId, nickName }) => (
            <option key={userId} value={userId}>
              {nickName}
            </option>
          ))}
        </Choice>
        <Choice label="环境" value={settings.environment} onChange={(environment) => change({ environment })}>
          {Object.entries(environments).map(([number, name]) => (
            <option key={number} value={number}>
              {name}
            </option>
          ))}
        </Choice>
        <button type="button" onClick={() => phone.current?.contentWindow?.host?.pressBack()}>
          返回键
        </button>
      </aside>
    </div>
  )
}

createRoot(document.getElementById('desk') as HTMLElement).render(<Desk />)
