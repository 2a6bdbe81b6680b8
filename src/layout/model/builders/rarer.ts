// The builders that the first screen does without. Loading this file adds them to the table.
import { widgetTypeConfig } from '../widgetTypes'
import { builders } from '.'
import { buildGroupPurchase, buildSecKill, buildSeckillProduct } from './campaigns'
import { buildCoupon, buildCouponPack, buildCouponTiming, buildCouponUnlimited } from './coupons'
import { buildEggMachine, buildLancoinLottery, buildLotteryDraw, buildTask } from './games'
import { buildContent, buildCountDown, buildDevice, buildGuessLike, buildVideo } from './media'
import { buildEquityExchange, buildLanCoinExchange, buildMyLanCoin, buildPlusUserCard } from './membership'
import { buildCategory, buildImageLinkage, buildLayoutBanner, buildTwoRowImages } from './pictureBlocks'
import { buildActivity, buildDynamicView, buildTabProduct, buildTopRank } from './products'
import { buildFocusCarousel, buildPlusVip } from './showcases'
import { buildAnchorBar, buildTagBar } from './stickyBars'

// Object.assign writes into the table that the index module exports, so code already holding that
// table sees the added builders without fetching it again. It runs once, when this module is first
// evaluated; a widget of one of these types looked up before then finds no builder from here. A
// key that is already in the table is overwritten. The satisfies check compares the whole literal
// with the type of the table, so a builder whose view doesn't fit is refused when compiling. A new
// builder needs both its import and a line under its widget type.
Object.assign(builders, {
  [widgetTypeConfig.FOCUS_CAROUSEL]: buildFocusCarousel,
  [widgetTypeConfig.COUPON]: buildCoupon,
  [widgetTypeConfig.COUPON_PACK]: buildCouponPack,
  [widgetTypeConfig.GUESSLIKE]: buildGuessLike,
  [widgetTypeConfig.COUPON_UNLIMITED]: buildCouponUnlimited,
  [widgetTypeConfig.DYNAMIC_VIEW]: buildDynamicView,
  [widgetTypeConfig.GROUP_PURCHASE]: buildGroupPurchase,
  [widgetTypeConfig.TOP_RANK]: buildTopRank,
  [widgetTypeConfig.TAG_BAR]: buildTagBar,
  [widgetTypeConfig.ANCHOR_BAR]: buildAnchorBar,
  [widgetTypeConfig.LAYOUT_BANNER]: buildLayoutBanner,
  [widgetTypeConfig.CATEGORY]: buildCategory,
  [widgetTypeConfig.SEC_KILL]: buildSecKill,
  [widgetTypeConfig.ACTIVITY]: buildActivity,
  [widgetTypeConfig.PLUS_VIP]: buildPlusVip,
  [widgetTypeConfig.COUNT_DOWN]: buildCountDown,
  [widgetTypeConfig.TAB_PRODUCT]: buildTabProduct,
  [widgetTypeConfig.VIDEO]: buildVideo,
  [widgetTypeConfig.PLUS_USER_CARD]: buildPlusUserCard,
  [widgetTypeConfig.DEVICE]: buildDevice,
  [widgetTypeConfig.CONTENT]: buildContent,
  [widgetTypeConfig.LOTTERY_DRAW]: buildLotteryDraw,
  [widgetTypeConfig.LAN_COIN_EXCHANGE]: buildLanCoinExchange,
  [widgetTypeConfig.COUPON_TIMING]: buildCouponTiming,
  [widgetTypeConfig.EQUITY_EXCHANGE]: buildEquityExchange,
  [widgetTypeConfig.SECKILL_PRODUCT]: buildSeckillProduct,
  [widgetTypeConfig.MYLANCOIN]: buildMyLanCoin,
  [widgetTypeConfig.IMAGE_LINKAGE]: buildImageLinkage,
  [widgetTypeConfig.TWO_ROW_IMAGES]: buildTwoRowImages,
  [widgetTypeConfig.TASK]: buildTask,
  [widgetTypeConfig.LANCOIN_LOTTERY]: buildLancoinLottery,
  [widgetTypeConfig.EGG_MACHINE]: buildEggMachine
} satisfies typeof builders)
