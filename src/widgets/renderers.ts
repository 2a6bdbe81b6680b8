import { lazyRenderer } from '../layout/container/observedRenderer'
import type { Renderers } from '../layout/container/renderer'
import { BannerWidget } from './banner/BannerWidget'
import { BrandEndorsementWidget } from './pictures/BrandEndorsementWidget'
import { NavigationWidget } from './pictures/NavigationWidget'
import { PictureWidget } from './pictures/PictureWidget'
import { ProductWidget } from './products/ProductWidget'

/**
 * What the shop's own widgets are drawn with. Only those at the top of the home page come with the first screen: waiting
 * for them would double the time until it shows. Each other one loads when a layout first names it.
 */
export const widgetRenderers: Renderers = {
  BANNER: BannerWidget,
  NAVIGATION: NavigationWidget,
  BRAND_ENDORSEMENT: BrandEndorsementWidget,
  PICTURE: PictureWidget,
  PRODUCT: ProductWidget,
  LAYOUT_BANNER: lazyRenderer(async () => (await import('./banner/LayoutBannerWidget')).LayoutBannerWidget),
  CATEGORY: lazyRenderer(async () => (await import('./pictures/CategoryWidget')).CategoryWidget),
  TAB_PRODUCT: lazyRenderer(async () => (await import('./products/TabProductWidget')).TabProductWidget),
  ANCHOR_BAR: lazyRenderer(async () => (await import('./anchorBar/AnchorBarWidget')).AnchorBarWidget),
  FOCUS_CAROUSEL: lazyRenderer(async () => (await import('./showcase/FocusCarouselWidget')).FocusCarouselWidget),
  DYNAMIC_VIEW: lazyRenderer(async () => (await import('./showcase/DynamicViewWidget')).DynamicViewWidget),
  PLUS_VIP: lazyRenderer(async () => (await import('./showcase/PlusVipWidget')).PlusVipWidget),
  TOP_RANK: lazyRenderer(async () => (await import('./topRank/TopRankWidget')).TopRankWidget),
  ACTIVITY: lazyRenderer(async () => (await import('./blocks/ActivityWidget')).ActivityWidget),
  IMAGE_LINKAGE: lazyRenderer(async () => (await import('./blocks/ImageLinkageWidget')).ImageLinkageWidget),
  TWO_ROW_IMAGES: lazyRenderer(async () => (await import('./blocks/TwoRowImagesWidget')).TwoRowImagesWidget),
  GROUP_PURCHASE: lazyRenderer(async () => (await import('./groupPurchase/GroupPurchaseWidget')).GroupPurchaseWidget),
  SEC_KILL: lazyRenderer(async () => (await import('./seckill/SecKillWidget')).SecKillWidget),
  SECKILL_PRODUCT: lazyRenderer(async () => (await import('./seckill/SeckillProductWidget')).SeckillProductWidget),
  COUPON: lazyRenderer(async () => (await import('./coupons/CouponWidget')).CouponWidget),
  COUPON_PACK: lazyRenderer(async () => (await import('./coupons/pack/CouponPackWidget')).CouponPackWidget),
  COUPON_TIMING: lazyRenderer(async () => (await import('./coupons/timing/CouponTimingWidget')).CouponTimingWidget),
  DEVICE: lazyRenderer(async () => (await import('./device/DeviceWidget')).DeviceWidget),
  VIDEO: lazyRenderer(async () => (await import('./media/VideoWidget')).VideoWidget),
  COUNT_DOWN: lazyRenderer(async () => (await import('./media/CountDownWidget')).CountDownWidget),
  LAN_COIN_EXCHANGE: lazyRenderer(
    async () => (await import('../membership/widgets/LanCoinExchangeWidget')).LanCoinExchangeWidget
  ),
  EQUITY_EXCHANGE: lazyRenderer(
    async () => (await import('../membership/widgets/EquityExchangeWidget')).EquityExchangeWidget
  ),
  MYLANCOIN: lazyRenderer(async () => (await import('../membership/widgets/MyLanCoinWidget')).MyLanCoinWidget),
  PLUS_USER_CARD: lazyRenderer(async () => (await import('./memberCard/PlusUserCardWidget')).PlusUserCardWidget),
  TASK: lazyRenderer(async () => (await import('../games/tasks/TaskWidget')).TaskWidget),
  LANCOIN_LOTTERY: lazyRenderer(
    async () => (await import('../games/treasureHunt/LancoinLotteryWidget')).LancoinLotteryWidget
  ),
  LOTTERY_DRAW: lazyRenderer(async () => (await import('../games/turntable/LotteryDrawWidget')).LotteryDrawWidget),
  EGG_MACHINE: lazyRenderer(async () => (await import('../games/eggMachine/EggMachineWidget')).EggMachineWidget),
  GUESSLIKE: lazyRenderer(async () => (await import('./guessLike/GuessLikeWidget')).GuessLikeWidget),
  CONTENT: lazyRenderer(async () => (await import('./content/ContentWidget')).ContentWidget),
  TAG_BAR: lazyRenderer(async () => (await import('./tagBar/TagBarWidget')).TagBarWidget)
}
