import { injected, type StorageKey } from '../inject/points'

/** What is kept under a key. Missing, expired and unreadable are all nothing. */
export const readKept = <Value = unknown>(key: StorageKey) =>
  injected.storage.get<Value>({ key, invalidFunc: () => undefined }).catch(() => undefined)
