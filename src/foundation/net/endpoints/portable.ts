/**
 * What the portable stores call, written like `api.ts`. Six names stand in both catalogues and mean different endpoints:
 * GET_ORDER_LIST, GET_ORDER_DETAIL, SEARCH_PRODUCT, SEARCH_HOT_SPOT, USER_TAG_LIST_QUERY and PRODUCT_DESCRIPTION.
 */
export {
  CHECK_PLUS_POINTS,
  CTC_ORDER_LIST as GET_ORDER_LIST,
  DIFFERENT_RIGHT_INFO,
  DIFFERENT_RIGHT_JUMP,
  EXCHANGE_COUPON,
  GET_ADVERTISING_LIST,
  GET_CONTENT_LIST_BY_LABEL_IDS,
  GET_CONTENT_LIST_BY_RECOMMEND,
  GET_COUPON_LIST,
  GET_DEF_DETAILS,
  GET_GROUP_ITEM_STATUS,
  GET_LOTTERY_REST_TIMES as GET_REST_TIMES,
  GET_MEMBERSHIP_BASE_INFO,
  GET_REMAIN_TOTAL_COUNT,
  GET_SIGNIN_REMINDER,
  GET_TIMESTAMP as GET_SERVER_TIMESTAMP,
  MEMBER_GET_POINTS_BALANCE,
  MY_GROUP_PURCHASE_LIST,
  PLUS_KEFU_INFO,
  PROD_EVALUATE_STATISTICS,
  QUERY_SAR_VO_MEMBER_POPUPS,
  SECKILL_PRODUCT_BY_IDS,
  SECKILL_VENUES_LIST,
  SECKILL_VENUES_PRODUCT_LIST,
  SET_SIGNIN_REMINDER
} from './api'
export * from './portableWithIds'

/**
 * The word before the colon stands for a base address: "gateway:" is replaced by the
 * `GATEWAY_DOMAIN` of the environment. No slash follows the colon, since the domain brings its
 * own. A plain `const` string keeps its literal type without `as const`, so `ReplyOf` can tell the
 * endpoints apart.
 */
export const MPLOGIN = 'gateway:user-web/services/wechat/mpLogin.json'
export const USER_BASE_INFO = 'gateway:user-web/services/userInfo/queryUserBaseInfo.json'
export const MP_AUTH_INFO = 'gateway:user-web/services/wechat/mpAuthInfo.json'
/**
 * Some addresses end in ".json" and some don't; the ending belongs to each service's path and has
 * to be kept as written.
 */
export const HAS_SUBSCRIBE_MESSAGE = 'gateway:user-web/services/subscribeMsg/miniProgram/hasSubscribe'
export const SUBSCRIBE_MESSAGE = 'gateway:user-web/services/subscribeMsg/miniProgram/subscribeMessage'

export const LOTTERY_CHANCE_LIST = 'gateway:small-routine-web/services/campaign/lottery/user/chance/list.json'
export const POPUP_INFO = 'gateway:small-routine-web/services/campaign/popup/def/queryPopupDefInfo.json'
/**
 * No id is part of this constant in spite of its name; the caller sends it with the request. The
 * address also begins with all of `POPUP_INFO` up to the ending, so compare whole addresses.
 */
export const POPUP_INFO_BY_ID = 'gateway:small-routine-web/services/campaign/popup/def/queryPopupDefInfoById.json'
export const COUPON_RECOMMEND_BY_IDENTITY =
  'gateway:small-routine-web/services/campaign/coupon/online/def/sku/coupon/def.json'
export const PLUS_POINTS_LOTTERY = 'gateway:small-routine-web/services/campaign/lottery/taskSet/plusPointsLottery'
/**
 * A fixed address with "pk" in the place where `LOTTERY_RECORD_LIST` has "def" and an id; the two
 * aren't interchangeable.
 */
export const GET_WIN_RECORDS = 'gateway:small-routine-web/services/campaign/lottery/turntable/pk/winning/records'
export const GET_LANCOIN_LOTTERY_ACTIVITY_LIST =
  'gateway:small-routine-web/services/campaign/pluspointsloot/pagePlusPointsLootNameList'
/**
 * This address is the beginning of the next one, which goes on with "ByClusterId". A comparison by
 * prefix would take one for the other.
 */
export const GET_LANCOIN_LOTTERY_WINNER_LIST =
  'gateway:small-routine-web/services/campaign/pluspointsloot/getPlusPointsLootUserList'
export const GET_LANCOIN_LOTTERY_PART_LIST =
  'gateway:small-routine-web/services/campaign/pluspointsloot/getPlusPointsLootUserListByClusterId'
export const GET_LANCOIN_LOTTERY_HELP_DATA = 'gateway:small-routine-web/services/campaign/pluspointsloot/helpDetail'
export const LANCOIN_LOTTERY_TO_HELP =
  'gateway:small-routine-web/services/campaign/pluspointsloot/createPlusPointsLootHelp'
export const GET_QUERYPLUSPOINTSLOOTLIST =
  'gateway:small-routine-web/services/campaign/pluspointsloot/queryPlusPointsLootList'
/**
 * The path says "Loot" where the name says "LOCK". It is also the beginning of
 * `LANCOIN_LOTTERY_TO_HELP`, which only adds "Help".
 */
export const GET_CREATEPLUSPOINTLOCK = 'gateway:small-routine-web/services/campaign/pluspointsloot/createPlusPointsLoot'
/**
 * Takes no id in the path, unlike `GET_COUPON_PACK_INFO`, which has one between "package" and
 * "info".
 */
export const GET_COUPON_PACK_RECEIVE = 'gateway:small-routine-web/services/campaign/coupon/package/receive'
export const GET_BROWSE_USER_LIST = 'gateway:small-routine-web/services/campaign/involved/user'

/**
 * Served by "campaign-web", while the other coupon addresses here belong to "small-routine-web".
 * The first segment picks the service, so it can't be aligned with them.
 */
export const GET_COUPONCOUNT_MINE = 'gateway:campaign-web/services/campaign/coupon/online/instance/user/count.json'

/**
 * A local declaration wins silently over a name that comes in through `export *`, so a clash with
 * one of these constants would raise no error.
 */
export const SEARCH_HOT_SPOT = 'gateway:tstore-api/wares/open-api/v1/hotRecommendWord/query'
export const SHADE_RECOMMEND_WORD = 'gateway:tstore-api/wares/open-api/v1/shadeRecommendWord/query'
export const SEARCH_SUGGEST_WORD = 'gateway:tstore-api/wares/open-api/v1/searchSuggestWord/query'
export const SEARCH_PRODUCT = 'gateway:tstore-api/wares/open-api/v1/prodElasticSearch/querySearchV2.json'
export const PRODELASTIC_SEARCH = 'gateway:tstore-api/wares/open-api/v1/prodElasticSearch/selected'
export const GET_USER_PRODUCTS = 'gateway:tstore-api/wares/open-api/v1/electronicInstruction/userProducts/pageQuery'
export const GET_INSTRUCTION_LIST = 'gateway:tstore-api/wares/open-api/v1/electronicInstruction/pageQueryProducts'
export const GET_ELECTRONIC_INSTRUCTION_DETAIL = 'gateway:tstore-api/wares/open-api/v1/electronicInstruction/detail'

export const MY_SCHEME_LIST = 'gateway:cart-web/services/user/purchase/programme/list.json'
export const REMOVE_SCHEME = 'gateway:cart-web/services/user/purchase/programme/delete.json'
/**
 * Despite its name this belongs to the "programme" addresses around it and not to the categories
 * of `PURCHASE_CATEGORY_LIST`.
 */
export const PURCHASE_CATEGORY_DETAIL = 'gateway:cart-web/services/user/purchase/programme/detail.json'
export const PURCHASE_SCHEME_SAVE = 'gateway:cart-web/services/user/purchase/programme/save.json'
export const PURCHASE_SCHEME_EDIT = 'gateway:cart-web/services/user/purchase/programme/edit.json'

export const PURCHASE_ACTIVITY_DETAIL = 'gateway:tstore-api/mall-cms/open-api/v1/pkgPurchase/proj/projectsConfig.json'
export const PURCHASE_CATEGORY_LIST = 'gateway:tstore-api/mall-cms/open-api/v1/pkgPurchase/category/categories'
export const PURCHASE_PRODUCT_BY_CATEGORY = 'gateway:tstore-api/mall-cms/open-api/v1/pkgPurchase/category/products'
export const PACKAGE_SHARE_INFO = 'gateway:tstore-api/mall-cms/open-api/v1/pkgPurchase/proj/shareInfo'
export const PLUS_VIP_RECOMMEND = 'gateway:tstore-api/mall-cms/open-api/v1/cms/content/recommend'
export const GET_PRODUCT_CONTENT_PICTURES = 'gateway:tstore-api/mall-cms/open-api/v1/cmsContent/pictures'
export const GET_CMS_TOPIC_DETAIL = 'gateway:tstore-api/mall-cms/open-api/v1/cms/topic/detail'
export const GET_CMS_TOPIC_COMMENT_PAGE = 'gateway:tstore-api/mall-cms/open-api/v1/cms/topic/comment/page'
export const GET_CMS_TOPIC_USER_BEHAVIOR = 'gateway:tstore-api/mall-cms/open-api/v1/cms/topic/userBehavior'
export const GET_CMS_TOPIC_SHARE = 'gateway:tstore-api/mall-cms/open-api/v1/cms/topic/share'
/**
 * A constant holds an address and no HTTP method. "GET_" in the name says nothing about how it is
 * called: the topic addresses here include "comment/add" and "takeSide".
 */
export const GET_CMS_TOPIC_CLICK_LIKE = 'gateway:tstore-api/mall-cms/open-api/v1/cms/topic/isGood'
export const GET_CMS_TOPIC_CLICK_TAKE_SIDE = 'gateway:tstore-api/mall-cms/open-api/v1/cms/topic/takeSide'
export const GET_CMS_TOPIC_COMMENT_ADD = 'gateway:tstore-api/mall-cms/open-api/v1/cms/topic/comment/add'
export const GET_TOPIC_WIN = 'gateway:tstore-api/mall-cms/open-api/v1/cms/topic/win'
export const GET_BUSINESS_CONFIG = 'gateway:tstore-api/mall-cms/open-api/v1/business/config'
/**
 * Extends `GET_BUSINESS_CONFIG` by "/page", so the shorter address is a prefix of this one.
 */
export const GET_BUSINESS_CONFIG_LIST = 'gateway:tstore-api/mall-cms/open-api/v1/business/config/page'
export const GET_CONTENT_ACTUAL_SEARCH_LIST = 'gateway:tstore-api/mall-cms/open-api/v1/cmsSearch/querySuggestWord'
export const GET_DISCOVERY_HOT_LIST = 'gateway:tstore-api/mall-cms/open-api/v1/cmsSearch/queryHotList'
export const GET_DISCOVERY_SEARCH_RESULT_LIST = 'gateway:tstore-api/mall-cms/open-api/v1/cmsSearch/queryElasticSearch'

/**
 * The capital "I" is part of the path. URL paths may be case-sensitive, so don't adapt it to
 * "previewOrder" below.
 */
export const PURCHASE_SCHEME_ORDER_INIT = 'gateway:tstore-api/order/open-api/v1/InitOrder'
/**
 * The very text that `GROUP_PURCHASE_ORDER_INIT` returns. Anything that goes by address, such as a
 * declared result type, sees one endpoint in both.
 */
export const ORDER_PREVIEW = 'gateway:tstore-api/order/open-api/v1/previewOrder'
/**
 * "summary" stands where `ORDER_DETAIL` puts an order code, but no further segment follows it.
 */
export const GET_ORDERSUMMARY_MINE = 'gateway:tstore-api/order/open-api/v1/orders/summary'
export const GET_LOGISTICS_DETAIL = 'gateway:tstore-api/order/open-api/v1/queryLogisticsTraceOrder'

export const GET_MEMBERSETTING_MINE = 'gateway:membership-web/services/membershipSetting/findMemberShipSetting'

export const GET_TASKLIST = 'gateway:tovra-gateway/store-market/market/taskSet/getTaskModule'
export const TOPIC_PAGE_TASK = 'gateway:tovra-gateway/store-market/market/taskSet/topicPageTask'
export const GET_TASK_REMAIN = 'gateway:tovra-gateway/store-market/market/taskSet/task/remain'

export const USER_SIGNIN = 'gateway:tstore-api/user-operation/sign/userSign'
export const GET_SIGN_PAGE_INFO = 'gateway:tstore-api/user-operation/sign/querySignPageInfo'
export const GET_MONTH_SIGN_INFO = 'gateway:tstore-api/user-operation/sign/queryMonthSignInfo'

export const PRODUCT_DESCRIPTION = 'gateway:wares-web/services/prod/query/queryProdSpuDescImgs.json'
export const GET_ADVERTISING_MINE = 'gateway:ad-web/services/ad/show'
/**
 * In `api.ts` this name means another endpoint, so it matters from which catalogue a caller takes
 * it.
 */
export const USER_TAG_LIST_QUERY = 'gateway:tstore-api/user-base/tag/query.json'
export const MODIFY_USER_INFO = 'gateway:tstore-api/user-base/wechat/modifyUserInfo'
export const CHECK_INFO_MODIFY = 'gateway:tovra-gateway/user-base/tstore-api/user-base/checkInfoModify'
export const GET_USER_STORE_NAME = 'gateway:channel-web/services/channel/fans/queryChannel4Fans.json'
export const SET_ALARM = 'gateway:tstore-api/mall-monitor/monitor/mall/alarm/text.json'
/**
 * The catalogue test holds this service to a flat reply: a simulated answer wrapped by `succeed`
 * doesn't compile for it.
 */
export const POST_FILE_TO_TOVRA_SERVICE = 'gateway:tovra-gateway/tovra-basic/upload/file/save'

/**
 * "call" is the base word here, and "crm" only the first path segment. That differs from
 * `INVOICE_DETAIL`, whose base word is "crm" itself; swapping the two would lead to another base
 * address.
 */
export const GET_PRODUCT_DETAIL = 'call:crm/Api/xcxCustomerProductDetail'
export const GET_BUY_DATE = 'call:crm/Customer/getProductinfo'
export const HANDER_SCAN = 'call:crm/Api/xcxSnSearchProduct'
export const ADD_PRODUCT = 'call:crm/Api/xcxCustomerProductAdd'
export const GET_LINKAGE = 'call:crm/Api/xcxLinkage'
export const GET_CUSTTOM_ID = 'call:crm/Api/xcxBindUser'
/**
 * A plain string, whereas the `GET_ORDER_DETAIL` beside `ORDER_DETAIL` is a function of the order
 * code. Calling this one, or passing that one uncalled, gives no usable address.
 */
export const GET_ORDER_DETAIL = 'call:crm/Api/xcxOrderDetail'
export const REMARK_ORDER = 'call:crm/Api/xcxRemarkOrder'
export const EVALUATE_ORDER_OTHER = 'call:crm/Api/xcxEvaluateOrderOther'
export const GET_FIELD_DICT = 'call:crm/Api/getFieldDict'
/**
 * The slash at the end is part of the address. Without it the text would be a prefix of
 * `GET_ORDER_DETAIL` and `WARRANTY_CARD_ADVICE_TIPS`.
 */
export const SUBMIT_APPOINT = 'call:crm/Api/xcxOrder/'
export const WARRANTY_CARD_ADVICE_TIPS = 'call:crm/Api/xcxOrderListCount'
export const CANCEL_WARRANT_CARD = 'call:crm/Api/cancelWarrantCard'
/**
 * Starts with the whole of `GET_PRODUCT_DETAIL` and differs only in its last letters, so the two
 * have to be compared in full.
 */
export const GET_RECORD = 'call:crm/Api/xcxCustomerProductDetailFwjl'
export const GET_KNOWLEDGE = 'call:crm/Api/xcxSearchKnowledge'
export const HANDLE_ORDER = 'call:crm/Api/xcxHandleOrder'
/**
 * From here on the path begins with "app" instead of "crm", under the same base word "call".
 */
export const OEDER_CHECK = 'call:app/ServiceCenter/xcxOrderCheck'
export const CHECK_DEFECTIVE_SN = 'call:app/goods/checkDefectiveSn'
export const GET_SETTING = 'call:app/Setting/getSetting'
