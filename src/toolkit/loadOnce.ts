const loads = new WeakMap<object, Promise<unknown>>()

/**
 * Runs a loader of code once, and again only after it has failed. The browser keeps a module too, but hands it over a
 * turn later, and may draw a whole frame first.
 */
export function loadOnce<Code>(load: () => Promise<Code>) {
  const known = loads.get(load)
  if (known) return known as Promise<Code>
  const loading = load()
  loads.set(load, loading)
  loading.catch(() => loads.delete(load))
  return loading
}
