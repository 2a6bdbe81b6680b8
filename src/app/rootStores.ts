import { shoppingCartCountStore } from '../checkout/cart/shoppingCartCountStore'
import { countdownDayStore } from '../countdown/model/countdownDayStore'
import { codeStore } from '../foundation/stores/codeStore'
import { accountStore } from '../membership/coins/accountStore'
import { lanCoinStore } from '../membership/coins/lanCoinStore'
import { newPlusMemberStore } from '../membership/plus/newPlusMemberStore'
import { addressStore } from '../orders/address/addressStore'
import { skuImgStore } from '../orders/aftersales/skuImgStore'
import { identityStore } from '../shell/identity/identityStore'
import { searchHistoryStore } from '../storefront/search/searchHistoryStore'
import { deviceWidgetStore } from '../widgets/device/deviceWidgetStore'

/**
 * What several screens read, one instance each for the whole run. This index loads them all: a screen imports the store
 * that it reads from the store's own file, and `startStores.ts` loads those that can't wait for their first reader.
 */
export const rootStores = {
  shoppingCartCountStore,
  codeStore,
  identityStore,
  deviceWidgetStore,
  addressStore,
  accountStore,
  lanCoinStore,
  newPlusMemberStore,
  skuImgStore,
  countdownDayStore,
  searchHistoryStore
}
