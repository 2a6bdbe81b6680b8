import { type Environment, serviceAddresses } from '../../settings'

/** The host's numbers for the runtime environments. */
export const RUNTIME_ENV = { PROD: '1', DEV: '2', UAT: '3', SIT: '4' } as const satisfies Record<Environment, string>

const names = Object.keys(RUNTIME_ENV) as Environment[]

/** A host that can't tell runs in production. */
export const addressesIn = (runtimeEnv?: string) =>
  serviceAddresses[names.find((name) => RUNTIME_ENV[name] === runtimeEnv) ?? 'PROD']
