// Both catalogues, for `serve`. A service answers its endpoint in every environment.
export * as api from '../../src/foundation/net/endpoints/api'
export * as portable from '../../src/foundation/net/endpoints/portable'
