import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { staleWhileRevalidate } from '../../foundation/storage/staleWhileRevalidate'
import { StorageUtilKeys } from '../../foundation/storage/storageKeys'

interface NavMenuItem {
  name?: string
  img?: string
  checkedModeImg?: string
}

declare global {
  interface ApiResults {
    GET_LIST_NAV_MENU: NavMenuItem[] | null
  }
}

export interface FridgeTabItem extends Omit<NavMenuItem, 'name'> {
  /** The label. */
  value?: string
  /** Its place in the bar, which decides the page that it shows. */
  type: number
}

const handleTabLists = (menu: NavMenuItem[]) =>
  menu.map(({ name, img, checkedModeImg }, type): FridgeTabItem => ({ value: name, type, img, checkedModeImg }))

export const defaultTabs = handleTabLists(['首页', '分类', '购物车', '优惠券', '订单'].map((name) => ({ name })))

/** A menu without entries would leave the refrigerator an empty screen, and be kept for the next start. */
async function fetchMenu() {
  const { result } = await outcomeOf(httpClient.get(ApiCatalog.GET_LIST_NAV_MENU, { platform: '4', type: '1' }))
  return Array.isArray(result) && result.length > 0 ? result : undefined
}

/** The tabs of the last time at once, then those of the service. */
export const getTabList = (show: (tabs: FridgeTabItem[]) => void) =>
  staleWhileRevalidate(StorageUtilKeys.FRIDGE_HOME_BAR, fetchMenu, (menu) => show(handleTabLists(menu)))
