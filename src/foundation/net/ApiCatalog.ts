export * as ApiCatalog from './endpoints/api'
