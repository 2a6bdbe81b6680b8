export * as PortableApiCatalog from './endpoints/portable'
export { RUNTIME_ENV } from './runtimeEnv'
