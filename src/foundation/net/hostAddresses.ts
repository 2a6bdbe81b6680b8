import { NativeInterface } from '../bridge/NativeInterface'
import { addressesIn, addressOf } from './runtimeEnv'

const addresses = addressesIn(NativeInterface.getRuntimeEnv())

/** Where the shop's own web pages stand. */
export const { SHARE_DOMAIN } = addresses

/** The whole address of an endpoint in the environment that the host runs in. */
export const hostAddressOf = (endpoint: string) => addressOf(endpoint, addresses)
