import { type Environment, type ServiceAddresses, serviceAddresses } from '../../settings'

/** The host's numbers for the runtime environments. */
export const RUNTIME_ENV = { PROD: '1', DEV: '2', UAT: '3', SIT: '4' } as const satisfies Record<Environment, string>

const names = Object.keys(RUNTIME_ENV) as Environment[]

/** A host that can't tell runs in production. */
export const addressesIn = (runtimeEnv?: string) =>
  serviceAddresses[names.find((name) => RUNTIME_ENV[name] === runtimeEnv) ?? 'PROD']

const bases = {
  gateway: 'GATEWAY_DOMAIN',
  direct: 'SERVICE_DOMAIN',
  store: 'STORE_API_DOMAIN',
  cs: 'CS_DOMAIN',
  crm: 'CRM_DOMAIN',
  call: 'CALL_SERVICE_DOMAIN'
} as const

const BASE = new RegExp(`^(${Object.keys(bases).join('|')}):`)

/** Puts the base address in place of the word that an endpoint begins with. A whole address stays as it is. */
export const addressOf = (endpoint: string, addresses: ServiceAddresses) =>
  endpoint.replace(BASE, (_word, base: keyof typeof bases) => addresses[bases[base]])
