import type { HostMessageSettings, HostRecord } from '../../toolkit/hostModules'

/** Reads what the host hands over: JSON text on Android, the record itself on iOS. Answers nothing for nonsense. */
export function parseHostRecord<T extends object>(answer?: HostRecord<T> | null): T | undefined {
  try {
    const record = typeof answer === 'string' ? JSON.parse(answer) : answer
    return typeof record === 'object' && record !== null ? record : undefined
  } catch {
    return undefined
  }
}

/** Whether the user lets the host show messages of this kind. Nothing when the host doesn't say. */
export function wantsMessages(
  answer: HostRecord<HostMessageSettings> | undefined,
  kind: 'campaginMessage' | 'serviceMessage'
) {
  const settings = parseHostRecord(answer)
  return settings && Boolean(settings.mainSwitch && parseHostRecord(settings.itemSettings)?.[kind])
}
