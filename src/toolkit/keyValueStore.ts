import { clear, del, get, keys, promisifyRequest, type UseStore } from 'idb-keyval'

const VALUES = 'values'
const BY_EXPIRY = 'expires'

let opened: Promise<IDBDatabase> | undefined

/** The first operation of a run pays for the opening, unless somebody has asked for it before. */
function open() {
  opened ??= new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open('shop-storage', 1)
    request.onupgradeneeded = () => request.result.createObjectStore(VALUES).createIndex(BY_EXPIRY, BY_EXPIRY)
    request.onsuccess = () => {
      // Browsers close an idle database now and then; the next operation opens it again.
      request.result.onclose = forget
      resolve(request.result)
    }
    request.onerror = () => reject(request.error)
  })
  opened.catch(forget)
  return opened
}

const forget = () => {
  opened = undefined
}

let isSilent = false

/** WebKit may lose the database of a web view that was in the background, and then says nothing for ever. */
function inTime<Result>(work: Promise<Result>) {
  return new Promise<Result>((resolve, reject) => {
    // Counted in steps: a page that is busy itself hears an answer as late as the end of a single wait.
    let steps = 10
    const count = () => {
      if (--steps) return
      clearInterval(timer)
      isSilent = true
      forget()
      reject(new Error('The storage does not answer'))
    }
    // Only the first to meet the silence waits long.
    const timer = setInterval(count, isSilent ? 10 : 100)
    const hear = () => {
      isSilent = false
      clearInterval(timer)
    }
    work.finally(hear).then(resolve, reject)
  })
}

const access =
  (options?: IDBTransactionOptions): UseStore =>
  (mode, use) => {
    const attempt = () =>
      inTime(open().then((database) => use(database.transaction(VALUES, mode, options).objectStore(VALUES))))
    // Where a database was lost, opening it anew may bring it back.
    return attempt().catch((error) => (isSilent ? attempt() : Promise.reject(error)))
  }

const values = access()

/** What stays on the device. Every operation may reject: a browser can refuse, run out of room or fall silent. */
export const keyValueStore = {
  open: async () => {
    await open()
  },
  get: (key: string) => get<unknown>(key, values),
  /** With `flush` it resolves only when the value would survive a power cut. */
  set: (key: string, value: unknown, flush = false) =>
    access({ durability: flush ? 'strict' : 'relaxed' })('readwrite', (store) => {
      store.put(value, key)
      return promisifyRequest(store.transaction)
    }),
  remove: (key: string) => del(key, values),
  keys: () => keys<string>(values),
  clear: () => clear(values),
  /** Removes what expired first, or will, until `capacity` values are left. A value without `expires` stays. */
  trim: (capacity: number) =>
    values('readwrite', async (store) => {
      const surplus = (await promisifyRequest(store.count())) - capacity
      if (surplus <= 0) return
      for (const key of await promisifyRequest(store.index(BY_EXPIRY).getAllKeys(null, surplus))) store.delete(key)
      await promisifyRequest(store.transaction)
    })
}
