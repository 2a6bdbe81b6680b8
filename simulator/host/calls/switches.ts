import type { Host } from '../Host'
import type { HostRow } from '../HostPages'

/** Rows that turn the named values on and off. */
export const switches = <Name extends string>(
  host: Host,
  names: Record<Name, string>,
  values: Record<Name, boolean>
): HostRow[] =>
  (Object.keys(names) as Name[]).map((name) => ({
    label: names[name],
    isOn: values[name],
    press() {
      values[name] = !values[name]
      host.redraw()
    }
  }))
