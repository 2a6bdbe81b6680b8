/*
 * Takes the shopper from the cart to other pages. Scenes go through one helper that chooses
 * between the app's own router and the host, while the member centre goes by its action number
 * once the login is confirmed.
 */
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { loginStore } from '../../shell/login/loginStore'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import type { SceneArguments } from '../../shell/router/sceneParams'
import type { SceneKey } from '../../shell/router/sceneTable'
import type { PurchaseItem } from '../purchase'
import type { CampaignId } from './cartReply'

const MEMBER_CENTER = 113000

/** A tab has no stack: there the host opens a view for the action. */
function open<Key extends SceneKey>(scene: Key, actionID: number, ...params: SceneArguments<Key>) {
  // The host gets the fields of the first parameter beside the action number: skuId 5 gives {
  // actionID: 102016, skuId: 5 }. Without parameters the spread adds nothing.
  if (NativeInterface.getPureRN()) NavigationHelper.open(scene, ...params)
  else NativeInterface.openPureRN({ actionID, ...(params[0] as object | undefined) })
}

export const openCategories = () => open('NewCategoryPage', 100007)

export const openCampaign = (campaignId: CampaignId) => open('BargainByQuantityListPage', 106000, { campaignId })

export const openProduct = (skuId: number) => open('DetailsPage', 102016, { skuId })

export const openSettlement = (purchaseList: PurchaseItem[]) =>
  open('GroupPurchaseOrderPreview', 102002, { title: '提交订单', fromCart: 1, purchaseList })

export async function openMemberCenter() {
  const login = await loginStore.checkLogin({ autoPull: true })
  // Without a login nothing opens.
  if (login?.isLogin) RouterMapper.jump({ actionID: MEMBER_CENTER })
}
