import { clear, createStore, del, get, keys, set } from 'idb-keyval'

let store: ReturnType<typeof createStore> | undefined
const shopStore = () => {
  store ??= createStore('shop', 'values')
  return store
}

/** Texts that stay on the device. Every operation may reject: a browser can refuse or run out of room. */
export const keyValueStore = {
  get: (key: string) => get<unknown>(key, shopStore()),
  set: (key: string, value: unknown) => set(key, value, shopStore()),
  remove: (key: string) => del(key, shopStore()),
  keys: () => keys<string>(shopStore()),
  clear: () => clear(shopStore())
}
