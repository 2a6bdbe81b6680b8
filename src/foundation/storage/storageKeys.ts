/** Keys written through the storage service, which refuses every other family. The values are stored on devices. */
export const StorageKeyEnums = {
  PERMANENT: {
    SHOW_GUIDE_IMG: 'showGuideImg',
    USER_HAS_MODIFY_BIRTHDAY: 'userHasModifyBirthday',
    USER_BIRTHDAY: 'userBirthday',
    MINE_PLUS_BIRTHDAY_GIFT_NEW_TIP: 'minePlusBirthdayGiftNewTip',
    CONTENT_NEWEST_HINT: 'contentNewestHint',
    MY_SEARCH_HISTORY: 'SearchHistory'
  },
  POPUP: 'popup',
  AUTO_COUPON: 'autoCoupon',
  SAR_VO_MEMBER_UPGRADE_POPUP: 'sarvoMemberUpgradePopup',
  ADDRESS_LIST: 'addressList',
  IS_CONSUMED: '@isConsumed',
  MINE_MEMBERCARD_SETTING: 'mineMembercardSetting',
  AUTO_SIGNIN: 'autoSignIn',
  AUTO_SHOW_CALENDAR_MODAL: 'autoShowCalenDarModal',
  CHECK_LOGIN_TAB_SERVICE: 'checkLoginTabService',
  CHECK_LOGIN_TAB_CART: 'checkLoginTabCart',
  CHECK_LOGIN_TAB_MINE: 'checkLoginTabMine',
  MY_SEARCH_HISTORY_INSTRUCTION: 'SearchHistory4Instruction',
  CONTENT_SEARCH_HISTORY: 'contentSearchHistory'
} as const

/** Keys that pages and stores use with storageUtil directly. */
export const StorageUtilKeys = {
  PERMANENT: {
    SEC_KILL_ADDRESS_TIP_IS_SHOW: 'SecKillShowAddress',
    COUNT_DOWN_DAY_ZHIYIN: 'countDownDayZhiyinPopup',
    COUNT_DOWN_DAY_BUBBLE: 'countDownDayZhiyinBubble',
    COUNT_DOWN_DAY_FORM_TIP: 'countDownDayFormDevBubble'
  },
  CATEGORY_LV1: 'categoryLv1',
  CATEGORY_LV2: 'categoryLv2',
  CATEGORY_LV3: 'categoryLv3',
  NEW_CATEGORY_LIST: 'newCategoryList',
  NEW_SUB_CATEGORY: 'newSubCategory',
  NEW_CATEGORY_AD: 'newCategoryAd',
  PLUS_PRIVILEGE: 'plusPrivilege',
  PLUS_IS_MEMBER: 'plusIsMember',
  PLUS_LAYOUTID: 'plusLayoutId',
  WIDGET_CONTAINER: 'specialPage',
  SHORT_URL_OBJ: 'shorturlObject',
  GOODS_DETAIL_SPU: 'goodsDetailSpuV2',
  GOODS_DETAIL_SKU: 'goodsDetailSkuV2',
  FRIDGE_HOME_BAR: 'fridgeHomeBar',
  LANCOIN_POPUP: 'lancoinPopup',
  ADDRESS_LIST: 'addressList',
  SUSPENSION_IS_SHOW: 'Console.Suspension.isShow',
  HAS_RECEIVED_NEW_GIFT: '@hasRevicedNewGift',
  IS_CONSUMED: '@isConsumed',
  PLUS_SERVICE_ALERT: 'plusKefuAlert',
  USER_VIDEO_COLLECT: 'userVideoCollect',
  SAR_VO_MEMBER_UPGRADE_POPUP: 'sarvoMemberUpgradePopup',
  COUNT_DOWN_DAY_ZHIYIN: 'countDownDayZhiyinPopup',
  COUNT_DOWN_DAY_BUBBLE: 'countDownDayZhiyinBubble',
  COUNT_DOWN_DAY_FORM_TIP: 'countDownDayFormDevBubble',
  COUPON_MESSAGE_REMINDER: 'couponMessageReminderBar',
  MAYBE_DONE: 'maybeDone'
} as const
