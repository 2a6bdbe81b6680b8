import { injected } from '../inject/points'
import { portableApiCatalogOf } from './endpoints'
import { addressesIn } from './runtimeEnv'

export { RUNTIME_ENV } from './runtimeEnv'

type Catalog = Readonly<ReturnType<typeof portableApiCatalogOf>>

let catalog: Catalog | undefined

/** Made at its first use: when this module loads, the start-up hasn't plugged in the environment yet. */
export const PortableApiCatalog = new Proxy({} as Catalog, {
  get(_empty, name) {
    catalog ??= portableApiCatalogOf(addressesIn(injected.env.get()?.NUM))
    return Reflect.get(catalog, name)
  }
})
