/*
 * Shows the settings of the simulated host app and passes on each change. Device, version,
 * environment and WeChat go through restart, while another user is handed to the running host
 * without one. The values shown come from the settings given as props; only the version being
 * typed lives in its input.
 */
import type { ReactNode } from 'react'
import type { Host } from '../host/Host'
import { type HostKind, type HostSettings, hosts } from '../host/settings'
import { people } from '../people'

const environments = { '1': '生产', '2': '开发', '3': '预发布', '4': '测试' }
/**
 * Reduces the table of hosts to the pairs of key and name that Choice takes, so a host added there
 * appears here too.
 */
const kinds = Object.fromEntries(Object.entries(hosts).map(([kind, { name }]) => [kind, name]))
const users = { '': '未登录', ...Object.fromEntries(people.map(({ userId, nickName }) => [userId, nickName])) }

interface ChoiceProps {
  label: string
  value: string
  names: Record<string, string>
  onChange: (value: string) => void
}

/**
 * The keys of names are the values reported, their entries the text shown. The select always shows
 * the value given, so a pick lasts only if the owner takes it over.
 */
function Choice({ label, value, names, onChange }: ChoiceProps) {
  return (
    <Field label={label}>
      <select value={value} onChange={(event) => onChange(event.target.value)}>
        {Object.entries(names).map(([one, name]) => (
          <option key={one} value={one}>
            {name}
          </option>
        ))}
      </select>
    </Field>
  )
}

const Field = ({ label, children }: { label: string; children: ReactNode }) => (
  // biome-ignore lint/a11y/noLabelWithoutControl: the control is among the children
  <label>
    <span>{label}</span>
    {children}
  </label>
)

interface HostPanelProps {
  settings: HostSettings
  /** The shop reads these while it loads, so the phone starts anew. */
  restart: (part: Partial<HostSettings>) => void
  /**
   * Asked at the moment of use, because a reload replaces the host. While there is none, choosing
   * a user does nothing.
   */
  host: () => Host | undefined
}

export function HostPanel({ settings, restart, host }: HostPanelProps) {
  const { kind, version, userId, environment, hasWechat } = settings
  // A version belongs to one kind of host, so the newest of the new kind is set in the same step.
  const changeKind = (next: string) =>
    restart({ kind: next as HostKind, version: hosts[next as HostKind].newestVersion })
  // Runs when the input loses focus, so typing does not restart the phone at every key. An
  // untouched version restarts nothing, and a blank one means the newest.
  const changeVersion = (next: string) => {
    if (next !== version) restart({ version: next.trim() || hosts[kind].newestVersion })
  }
  return (
    <>
      <Choice label="设备" value={kind} names={kinds} onChange={changeKind} />
      <Field label="版本">
        <input defaultValue={version} key={`${kind} ${version}`} onBlur={({ target }) => changeVersion(target.value)} />
      </Field>
      <Choice
        label="环境"
        value={environment}
        names={environments}
        onChange={(next) => restart({ environment: next })}
      />
      <Choice label="用户" value={userId} names={users} onChange={(next) => host()?.handTo(next)} />
      <Field label="已装微信">
        <input type="checkbox" checked={hasWechat} onChange={() => restart({ hasWechat: !hasWechat })} />
      </Field>
    </>
  )
}
