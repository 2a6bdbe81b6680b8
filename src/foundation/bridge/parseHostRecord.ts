import type { HostRecord } from '../../toolkit/hostModules'

/** Reads what the host hands over: JSON text on Android, the record itself on iOS. Answers nothing for nonsense. */
export function parseHostRecord<T extends object>(answer?: HostRecord<T> | null): T | undefined {
  try {
    const record = typeof answer === 'string' ? JSON.parse(answer) : answer
    return typeof record === 'object' && record !== null ? record : undefined
  } catch {
    return undefined
  }
}
