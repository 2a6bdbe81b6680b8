import { apiCatalogOf, portableApiCatalogOf } from '../../src/foundation/net/endpoints'
import { serviceAddresses } from '../../src/settings'

/** Both catalogues, for `serve`. A service answers its endpoint in every environment. */
export const api = apiCatalogOf(serviceAddresses.PROD)
export const portable = portableApiCatalogOf(serviceAddresses.PROD)
