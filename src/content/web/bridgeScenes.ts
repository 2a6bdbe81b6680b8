/*
 * Translates a web page's message into the screen it asks for, with that screen's params and
 * whether a login must come first. It opens nothing itself. The actionID picks a row, and the row
 * builds the scene from the remaining fields; an unknown number, or one that isn't a number, gives
 * undefined.
 */
import { SHARE_DOMAIN } from '../../foundation/net/hostAddresses'
import type { SceneKey } from '../../shell/router/sceneTable'
import { type WebMessage, WebViewBridgeEnums } from './WebViewBridgeEnums'

interface BridgeScene {
  scene: SceneKey
  params?: object
  needLogin?: boolean
}

const WHEEL_PAGE = `${SHARE_DOMAIN}act/bigWheel/dist/index.html#/`

const scenes: Record<number, ((fields: WebMessage) => BridgeScene | undefined) | undefined> = {
  // needLogin is taken out here, so it steers the opening and isn't handed to the page among its
  // params.
  [WebViewBridgeEnums.ACTION_ID.ACTION_OPEN_WEB_VIEW]: ({ needLogin, ...params }) => ({
    scene: 'WebViewPage',
    params,
    needLogin: Boolean(needLogin)
  }),
  100007: () => ({ scene: 'NewCategoryPage' }),
  101001: (params) => ({ scene: 'MyGroupPurchaseOrder', params, needLogin: true }),
  101002: (params) => ({ scene: 'ProductDetail', params, needLogin: true }),
  // A missing or zero spuId gives no scene, so a details page isn't opened without a product.
  102001: ({ spuId }) => (spuId ? { scene: 'DetailsPage', params: { spuId } } : undefined),
  102003: () => ({ scene: 'SearchHomePage' }),
  102005: (params) => ({ scene: 'CommonOrderDetailPage', params, needLogin: true }),
  102016: ({ skuId }) => (skuId ? { scene: 'DetailsPage', params: { skuId } } : undefined),
  103000: () => ({ scene: 'CheckInPage', needLogin: true }),
  103001: () => ({ scene: 'LanCoinDetailListPage', needLogin: true }),
  // The address is fixed: of the message only the title is used, and an empty one falls back to
  // the default.
  103002: ({ title }) => ({ scene: 'WebViewPage', params: { title: title || '大转盘抽奖', sourceUrl: WHEEL_PAGE } }),
  104000: () => ({ scene: 'RefundListPage', needLogin: true }),
  105000: (params) => ({ scene: 'SecKillDetailPage', params }),
  106000: (params) => ({ scene: 'BargainByQuantityListPage', params }),
  108002: () => ({ scene: 'NewCouponListPage', needLogin: true })
}

/** The screen that a web page's message asks for, if any. */
export const sceneOfMessage = ({ actionID, ...fields }: WebMessage) => scenes[Number(actionID)]?.(fields)
