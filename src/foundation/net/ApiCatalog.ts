import { NativeInterface } from '../bridge/NativeInterface'
import { apiCatalogOf } from './endpoints'
import { addressesIn } from './runtimeEnv'

const addresses = addressesIn(NativeInterface.getRuntimeEnv())

/** Where the shop's own web pages stand. */
export const { SHARE_DOMAIN } = addresses

export const ApiCatalog: Readonly<ReturnType<typeof apiCatalogOf>> = apiCatalogOf(addresses)
