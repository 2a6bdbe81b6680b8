// The endpoints that are built from ids. They are code, so they stand apart and load with the first screen that needs one.
import { encoded, type Id } from './encoded'

/**
 * `as const` keeps the template as the return type instead of plain `string`, for which `ReplyOf`
 * knows only an unknown result. `encoded` keeps the id within its one path segment.
 */
export const GROUP_PURCHASE_PRODUCT_DETAIL = (campaignId: Id) =>
  `gateway:campaign-web/services/campaign/groupon/homepage/${encoded(campaignId)}.json` as const
export const GROUP_PURCHASE_DETAIL = (groupId: Id) =>
  `gateway:campaign-web/services/campaign/groupon/info/group/${encoded(groupId)}.json` as const
export const SPECIFIC_GROUP_PURCHASE_INFO = (groupId: Id) =>
  `gateway:campaign-web/services/campaign/groupon/info/group/detailInfo/${encoded(groupId)}.json` as const
/**
 * Takes the campaign, where the neighbours above take a group. Both are `Id`, so the compiler
 * doesn't notice when they are mixed up.
 */
export const CURRENT_GROUP_PURCHASE_LIST = (campaignId: Id) =>
  `gateway:campaign-web/services/campaign/groupon/info/${encoded(campaignId)}/groups.json` as const
/**
 * The group comes first, then the order; swapped arguments compile just as well.
 */
export const GROUP_PURCHASE_ORDER_DETAIL_BY_USER = (groupId: Id, orderCode: Id) =>
  `gateway:campaign-web/services/campaign/groupon/info/currentUser/group/${encoded(groupId)}/orderInfo/${encoded(orderCode)}.json` as const
export const VALID_CREATE_GROUP = (campaignId: Id) =>
  `gateway:campaign-web/services/campaign/groupon/${encoded(campaignId)}/group/preCheck.json` as const
/**
 * The group id follows "group/" here, while `VALID_CREATE_GROUP` has the campaign id before it:
 * "groupon/group/34/preCheck.json" against "groupon/12/group/preCheck.json".
 */
export const VALID_JOIN_GROUP = (groupId: Id) =>
  `gateway:campaign-web/services/campaign/groupon/group/${encoded(groupId)}/preCheck.json` as const
export const GET_GROUP_ID_BY = (campaignId: Id) =>
  `gateway:campaign-web/services/campaign/groupon/${encoded(campaignId)}/query/instance/info.json` as const
export const SECKILL_INITDATA = (campaignId: Id) =>
  `gateway:campaign-web/services/campaign/seckill/${encoded(campaignId)}/initData.json` as const
export const SECKILL_USERLIST = (campaignId: Id) =>
  `gateway:campaign-web/services/campaign/seckill/${encoded(campaignId)}/seckillUsers.json` as const
export const SEC_KILL_USER = (campaignId: Id) =>
  `gateway:campaign-web/services/campaign/seckill/${encoded(campaignId)}/seckillUsersByStatus.json` as const
/**
 * The question mark at the end belongs to the address. Campaign 7 with index 0 gives
 * "seckill/7/0/doSeckill.json?"; a zero is written like any other id.
 */
export const SNAPPEDPIMMEDIATELY = (campaignId: Id, idx: Id) =>
  `gateway:campaign-web/services/campaign/seckill/${encoded(campaignId)}/${encoded(idx)}/doSeckill.json?` as const
export const GET_COUPON_STATUS = (instanceId: Id) =>
  `gateway:campaign-web/services/campaign/instance/${encoded(instanceId)}/baseinfo.json` as const
export const SECKILL_LIMITING = (campaignId: Id) =>
  `gateway:campaign-web/services/campaign/seckill/${encoded(campaignId)}/seckillLimiting` as const

/**
 * Here the id stands in the query. Encoding turns "&" and "=" into escapes, so an id can't add a
 * parameter of its own.
 */
export const ADDRESS_LIST_MS = (userCode: Id) =>
  `gateway:user-web/services/delivery/query.json?userCode=${encoded(userCode)}` as const
export const ADD_ADDRESS_MS = (userCode: Id) =>
  `gateway:user-web/services/delivery/create.json?userCode=${encoded(userCode)}` as const
export const EDIT_ADDRESS_MS = (userCode: Id) =>
  `gateway:user-web/services/delivery/modify.json?userCode=${encoded(userCode)}` as const

/**
 * The user code is accepted but not used: every caller gets the same address. It is still a
 * function, so it has to be called to get the endpoint.
 */
export const GROUP_PURCHASE_ORDER_INIT = (_userCode?: Id) =>
  'gateway:tstore-api/order/open-api/v1/previewOrder' as const
/**
 * The same function under a second name; changing the address above changes both.
 */
export const GROUP_PURCHASE_ORDER_PREVIEW = GROUP_PURCHASE_ORDER_INIT
/**
 * The "1" behind the order code is fixed: order "A7" gives "orders/A7/1.json".
 */
export const ORDER_DETAIL = (orderCode: Id) =>
  `gateway:tstore-api/order/open-api/v1/orders/${encoded(orderCode)}/1.json` as const
export const ACCESS_TO_CASH_REGISTER = (orderCode: Id) =>
  `gateway:tstore-api/order/open-api/v1/${encoded(orderCode)}/cashier.json` as const
export const GET_ORDER_DETAIL = ORDER_DETAIL

/**
 * The refund builders with two ids all take the user first and the refund second. Both ids are
 * part of the path, so neither can be left out.
 */
export const POST_REFUND_EXPRESS_INFO = (userCode: Id, refundId: Id) =>
  `gateway:cs-web/services/cs/user/refundOrder/${encoded(userCode)}/saveRefundExpressInfo/${encoded(refundId)}.json` as const
export const USER_REFUND_LIST = (userCode: Id) =>
  `gateway:cs-web/services/cs/user/refundOrder/${encoded(userCode)}/list.json` as const
export const SUBMIT_RESETREFUND_REQUEST = (userCode: Id, refundId: Id) =>
  `gateway:cs-web/services/cs/user/refundOrder/${encoded(userCode)}/reSubmitAudit/${encoded(refundId)}.json` as const
export const USER_REFUND_DETAILS = (userCode: Id, refundId: Id) =>
  `gateway:cs-web/services/cs/user/refundOrder/${encoded(userCode)}/detail/${encoded(refundId)}.json` as const
export const CANCEL_REFUND_REQUEST = (userCode: Id, refundId: Id) =>
  `gateway:cs-web/services/cs/user/refundOrder/${encoded(userCode)}/cancel/${encoded(refundId)}.json` as const

export const CAN_BE_SELLABLE = (divisionCode: Id) =>
  `gateway:wares-web/services/prod/query/whetherCanBeSellable.json?divisionCode=${encoded(divisionCode)}` as const

export const BUY_AGAIN = (_userCode?: Id) => 'gateway:cart-web/services/user/cart/rebuy.json' as const
/**
 * The first argument is ignored but holds its place, so the article stays second:
 * `ADD_SHOPPING_CAR(undefined, 55)` ends in "cart/add/55.json".
 */
export const ADD_SHOPPING_CAR = (_userCode: Id | undefined, skuId: Id) =>
  `gateway:cart-web/services/user/cart/add/${encoded(skuId)}.json` as const
/**
 * Only the article is in the address; the quantity has to travel with the request.
 */
export const SET_CART_ITEM_QUANTITY = (skuId: Id) =>
  `gateway:cart-web/services/mall/procedures/cart/set/${encoded(skuId)}.json` as const

/**
 * An id of "." or ".." is encoded as nothing and leaves "def//detail.json", an address that names
 * no campaign but stays below this path.
 */
export const GET_REBATE_BY_PRICE_LIST = (campaignId: Id) =>
  `gateway:small-routine-web/services/campaign/satisfyreward/def/${encoded(campaignId)}/detail.json` as const
export const GET_LANCOIN_EXDETAIL = (defId: Id) =>
  `gateway:small-routine-web/services/campaign/coupon/online/def/${encoded(defId)}.json` as const
/**
 * Ends without ".json", unlike most neighbours. The ending is part of the address and can't be
 * added or dropped for uniformity.
 */
export const GET_COUPON_PACK_INFO = (couponPackId: Id) =>
  `gateway:small-routine-web/services/campaign/coupon/package/${encoded(couponPackId)}/info` as const
export const WELFARE_LIST = (skuId: Id) =>
  `gateway:small-routine-web/services/campaign/product/${encoded(skuId)}.json` as const
export const LOTTERY_RECORD_LIST = (defId: Id) =>
  `gateway:small-routine-web/services/campaign/lottery/turntable/def/${encoded(defId)}/winning/records.json` as const
/**
 * Has no "def" before the id, unlike the records and the draw: "turntable/9/index.json" against
 * "turntable/def/9.json".
 */
export const LOTTERY_INIT = (defId: Id) =>
  `gateway:small-routine-web/services/campaign/lottery/turntable/${encoded(defId)}/index.json` as const
export const LOTTERY_DRAW = (defId: Id) =>
  `gateway:small-routine-web/services/campaign/lottery/turntable/def/${encoded(defId)}.json` as const

/**
 * Here the user code is a path segment, not a query parameter as in `ADDRESS_LIST_MS`.
 */
export const ADDRESS_LIST_TREE_MS = (userCode: Id) =>
  `gateway:tovra-gateway/tovra-base-info/app/appDivision/${encoded(userCode)}/listAllEnableDivisionTree` as const
export const GET_BARGAIN_LIST = (campaignId: Id) =>
  `gateway:campaign-app-web/services/campaign/satisfyDiscount/def/${encoded(campaignId)}/detail.json` as const
export const INVOICE_LIST = (userCode: Id) =>
  `gateway:order-data-web/services/invoice/manage/order/list.json?userCode=${encoded(userCode)}` as const

/**
 * Begins with "crm", so it resolves to `CRM_DOMAIN` and not to the gateway. The id is needed
 * twice, in the path and as `applyId`.
 */
export const INVOICE_DETAIL = (applyId: Id) =>
  `crm:services/fd/order/invoice/apply/${encoded(applyId)}.json?applyId=${encoded(applyId)}` as const
