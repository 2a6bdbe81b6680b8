/*
 * Maps each rarer widget type to a function that imports its module and resolves to the component.
 * `renderers.ts` imports this table on demand, looks up the type and calls the function, so a
 * widget costs two steps of loading the first time. The import from `renderers.ts` is of a type
 * only and vanishes at run time, which keeps the two files from needing each other in a circle.
 * The `satisfies` clause turns a missing or misspelt type into a compile error.
 */
import type { Renderers } from '../layout/container/renderer'
import type { RarerType } from './renderers'

/** The renderers that the first screen does without. Each loads when a layout first names it. */
export const rarerRenderers = {
  // The import has to stay inside the function: as a plain value it would start loading together
  // with the table.
  LAYOUT_BANNER: async () => (await import('./banner/LayoutBannerWidget')).LayoutBannerWidget,
  CATEGORY: async () => (await import('./pictures/CategoryWidget')).CategoryWidget,
  // Brings the tab bar's module along, while `ProductWidget` is already there from the first
  // screen.
  TAB_PRODUCT: async () => (await import('./products/TabProductWidget')).TabProductWidget,
  ANCHOR_BAR: async () => (await import('./anchorBar/AnchorBarWidget')).AnchorBarWidget,
  FOCUS_CAROUSEL: async () => (await import('./showcase/FocusCarouselWidget')).FocusCarouselWidget,
  DYNAMIC_VIEW: async () => (await import('./showcase/DynamicViewWidget')).DynamicViewWidget,
  PLUS_VIP: async () => (await import('./showcase/PlusVipWidget')).PlusVipWidget,
  TOP_RANK: async () => (await import('./topRank/TopRankWidget')).TopRankWidget,
  ACTIVITY: async () => (await import('./blocks/ActivityWidget')).ActivityWidget,
  IMAGE_LINKAGE: async () => (await import('./blocks/ImageLinkageWidget')).ImageLinkageWidget,
  TWO_ROW_IMAGES: async () => (await import('./blocks/TwoRowImagesWidget')).TwoRowImagesWidget,
  GROUP_PURCHASE: async () => (await import('./groupPurchase/GroupPurchaseWidget')).GroupPurchaseWidget,
  SEC_KILL: async () => (await import('./seckill/SecKillWidget')).SecKillWidget,
  SECKILL_PRODUCT: async () => (await import('./seckill/SeckillProductWidget')).SeckillProductWidget,
  COUPON: async () => (await import('./coupons/CouponWidget')).CouponWidget,
  COUPON_PACK: async () => (await import('./coupons/pack/CouponPackWidget')).CouponPackWidget,
  COUPON_TIMING: async () => (await import('./coupons/timing/CouponTimingWidget')).CouponTimingWidget,
  DEVICE: async () => (await import('./device/DeviceWidget')).DeviceWidget,
  VIDEO: async () => (await import('./media/VideoWidget')).VideoWidget,
  COUNT_DOWN: async () => (await import('./media/CountDownWidget')).CountDownWidget,
  LAN_COIN_EXCHANGE: async () => (await import('../membership/widgets/LanCoinExchangeWidget')).LanCoinExchangeWidget,
  EQUITY_EXCHANGE: async () => (await import('../membership/widgets/EquityExchangeWidget')).EquityExchangeWidget,
  MYLANCOIN: async () => (await import('../membership/widgets/MyLanCoinWidget')).MyLanCoinWidget,
  PLUS_USER_CARD: async () => (await import('./memberCard/PlusUserCardWidget')).PlusUserCardWidget,
  TASK: async () => (await import('../games/tasks/TaskWidget')).TaskWidget,
  LANCOIN_LOTTERY: async () => (await import('../games/treasureHunt/LancoinLotteryWidget')).LancoinLotteryWidget,
  LOTTERY_DRAW: async () => (await import('../games/turntable/LotteryDrawWidget')).LotteryDrawWidget,
  EGG_MACHINE: async () => (await import('../games/eggMachine/EggMachineWidget')).EggMachineWidget,
  GUESSLIKE: async () => (await import('./guessLike/GuessLikeWidget')).GuessLikeWidget,
  CONTENT: async () => (await import('./content/ContentWidget')).ContentWidget,
  // The same module that `TAB_PRODUCT` imports directly; whichever comes first loads it, and the
  // other reuses it.
  TAG_BAR: async () => (await import('./tagBar/TagBarWidget')).TagBarWidget
} satisfies { [Type in RarerType]: () => Promise<NonNullable<Renderers[Type]>> }
