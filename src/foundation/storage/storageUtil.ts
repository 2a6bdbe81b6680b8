import { keyValueStore } from '../../toolkit/keyValueStore'
import { appConf } from '../bridge/appConf'
import type { StorageKey } from '../inject/points'
import { DAY } from '../util/time'

const DEFAULT_LIFETIME = 30 * DAY
const CAPACITY = 1000
/** Counting the values costs more than a write, so room is made at the first write of a run and now and then. */
const WRITES_BETWEEN_TRIMS = 50

interface Entry {
  /** JSON, so that nobody changes what another reader gets. */
  text: string
  /** Milliseconds since the epoch; null: never. */
  expires: number | null
}

interface LoadOptions {
  /** Ask the refill function for a missing or expired value. Default true. */
  autoSync?: boolean
  /** Answer an expired value at once and refill behind. Default true. */
  syncInBackground?: boolean
  /** Fail where the device doesn't answer, in place of taking the value for missing: it is going to be written over. */
  mustRead?: boolean
}

const textOf = (key: StorageKey) => (Array.isArray(key) ? key.join('-') : String(key))

const isEntry = (found: unknown): found is Entry => {
  const { text, expires } = (found ?? {}) as Partial<Entry>
  return typeof text === 'string' && (expires === null || typeof expires === 'number')
}

const isExpired = (entry?: Entry) => entry?.expires != null && entry.expires < Date.now()

/** What this run has read or written. A key without an entry is remembered too. */
const memory = new Map<string, Promise<Entry | undefined>>()
let writes = 0

async function readDevice(key: string) {
  const found = await keyValueStore.get(key)
  return isEntry(found) ? found : undefined
}

function remember(key: string, entry: Promise<Entry | undefined>) {
  memory.delete(key)
  memory.set(key, entry)
  const [oldest] = memory.keys()
  if (memory.size > CAPACITY && oldest !== undefined) memory.delete(oldest)
  return entry
}

/** A caller that waits hears of a failure; one that doesn't need not catch it. */
function mayFail<Result>(work: Promise<Result>) {
  work.catch(() => {})
  return work
}

async function write(key: string, data: unknown, lifetime: number | null = DEFAULT_LIFETIME) {
  // A lifetime of 0 has run out at once, not only in the next millisecond.
  const expires = lifetime === null ? null : Date.now() + (lifetime || -1)
  const entry = { text: JSON.stringify(data ?? null), expires }
  remember(key, Promise.resolve(entry))
  if (writes++ % WRITES_BETWEEN_TRIMS === 0) mayFail(keyValueStore.trim(CAPACITY))
  await keyValueStore.set(key, entry, appConf.isiOS)
}

/** What the device has failed to read is asked for again at the next load. */
async function find(key: string) {
  const reading = memory.get(key) ?? remember(key, readDevice(key))
  try {
    return await reading
  } catch (error) {
    if (memory.get(key) === reading) memory.delete(key)
    throw error
  }
}

/** Nothing for a missing entry, and for one that cannot be read. */
function read(entry?: Entry) {
  try {
    return entry && JSON.parse(entry.text)
  } catch {
    return undefined
  }
}

async function load<Value = unknown>(
  key: StorageKey,
  refill?: () => unknown,
  { autoSync = true, syncInBackground = true, mustRead }: LoadOptions = {}
): Promise<Value | undefined> {
  const stored = textOf(key)
  // The shop goes on with fresh data.
  const entry = await find(stored).catch((error) => (mustRead ? Promise.reject(error) : undefined))
  const value = read(entry)
  const isMissing = value === undefined
  if (!isMissing && !isExpired(entry)) return value
  if (!refill || !autoSync) throw new Error(`${stored} is ${isMissing ? 'missing' : 'expired'}`)
  if (isMissing || !syncInBackground) return (await refill()) as Value
  mayFail((async () => refill())())
  return value
}

/** Small data on the device, each with a lifetime. A key given in parts is joined with "-". */
export const storageUtil = {
  /** Lifetime in milliseconds: absent 30 days, null for ever, 0 a copy that the next read answers and refreshes. */
  save: (key: StorageKey, data: unknown, expires?: number | null) => mayFail(write(textOf(key), data, expires)),
  cache: (key: StorageKey, data: unknown) => storageUtil.save(key, data, 0),
  load,
  remove(key: StorageKey): Promise<void> {
    const stored = textOf(key)
    remember(stored, Promise.resolve(undefined))
    return mayFail(keyValueStore.remove(stored))
  },
  depositKey: (text: string) => text.split('-')
}

// Opening takes longer than reading. It starts while the host still looks for the user.
mayFail(keyValueStore.open())
