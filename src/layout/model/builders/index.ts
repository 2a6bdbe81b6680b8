import { widgetTypeConfig } from '../widgetTypes'
import type { Builder } from './builder'
import { buildGroupPurchase, buildSecKill, buildSeckillProduct } from './campaigns'
import { buildCoupon, buildCouponPack, buildCouponTiming, buildCouponUnlimited } from './coupons'
import { buildEggMachine, buildLancoinLottery, buildLotteryDraw, buildTask } from './games'
import { buildContent, buildCountDown, buildDevice, buildGuessLike, buildVideo } from './media'
import { buildEquityExchange, buildLanCoinExchange, buildMyLanCoin, buildPlusUserCard } from './membership'
import { buildImageLinkage, buildTwoRowImages } from './pictureBlocks'
import {
  buildBanner,
  buildBrandEndorsement,
  buildCategory,
  buildLayoutBanner,
  buildNavigation,
  buildPicture
} from './pictures'
import { buildProduct } from './productList'
import { buildActivity, buildDynamicView, buildTabProduct, buildTopRank } from './products'
import { buildFocusCarousel, buildPlusVip } from './showcases'
import { buildAnchorBar, buildTagBar } from './stickyBars'

/** Who builds which type. A type without a builder keeps its place and stays empty. */
export const builders: Record<number, Builder | undefined> = {
  [widgetTypeConfig.FOCUS_CAROUSEL]: buildFocusCarousel,
  [widgetTypeConfig.COUPON]: buildCoupon,
  [widgetTypeConfig.COUPON_PACK]: buildCouponPack,
  [widgetTypeConfig.GUESSLIKE]: buildGuessLike,
  [widgetTypeConfig.COUPON_UNLIMITED]: buildCouponUnlimited,
  [widgetTypeConfig.DYNAMIC_VIEW]: buildDynamicView,
  [widgetTypeConfig.BANNER]: buildBanner,
  [widgetTypeConfig.GROUP_PURCHASE]: buildGroupPurchase,
  [widgetTypeConfig.PICTURE]: buildPicture,
  [widgetTypeConfig.TOP_RANK]: buildTopRank,
  [widgetTypeConfig.PRODUCT]: buildProduct,
  [widgetTypeConfig.SEC_KILL]: buildSecKill,
  [widgetTypeConfig.NAVIGATION]: buildNavigation,
  [widgetTypeConfig.ACTIVITY]: buildActivity,
  [widgetTypeConfig.TAG_BAR]: buildTagBar,
  [widgetTypeConfig.PLUS_VIP]: buildPlusVip,
  [widgetTypeConfig.ANCHOR_BAR]: buildAnchorBar,
  [widgetTypeConfig.BRAND_ENDORSEMENT]: buildBrandEndorsement,
  [widgetTypeConfig.LAYOUT_BANNER]: buildLayoutBanner,
  [widgetTypeConfig.COUNT_DOWN]: buildCountDown,
  [widgetTypeConfig.TAB_PRODUCT]: buildTabProduct,
  [widgetTypeConfig.VIDEO]: buildVideo,
  [widgetTypeConfig.PLUS_USER_CARD]: buildPlusUserCard,
  [widgetTypeConfig.DEVICE]: buildDevice,
  [widgetTypeConfig.CONTENT]: buildContent,
  [widgetTypeConfig.CATEGORY]: buildCategory,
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
}
