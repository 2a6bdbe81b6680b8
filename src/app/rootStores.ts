import { configure } from 'mobx'
import { shoppingCartCountStore } from '../checkout/cart/shoppingCartCountStore'
import { codeStore } from '../foundation/stores/codeStore'
import { addressStore } from '../orders/address/addressStore'
import { skuImgStore } from '../orders/aftersales/skuImgStore'
import { identityStore } from '../shell/identity/identityStore'
import { searchHistoryStore } from '../storefront/search/searchHistoryStore'

/**
 * What several screens read. All of them exist before it is announced who is signed in, because they listen for that.
 * A screen imports the store that it reads from the store's own file.
 */
export const rootStores = {
  shoppingCartCountStore,
  codeStore,
  identityStore,
  addressStore,
  skuImgStore,
  searchHistoryStore
}

configure({ enforceActions: 'observed', computedRequiresReaction: true })
