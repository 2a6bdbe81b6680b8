/*
 * Builds the coin zone and the sign-in gift page from widgets made here and widgets shared with
 * other layouts. Both are exported as one list, where the neighbouring layouts export a single
 * one.
 */
import { drawing } from '../drawing'
import { item, layout, toAction, widget } from '../layoutRecords'
import { HUNTS_PAGE } from '../treasureHunts'
import { couponPack } from '../widgets/campaigns'
import { coinBalance, coinCoupons, partnerRights } from '../widgets/membership'

/**
 * Widget and item ids start from this times 1000, so the first widget here is 9350001.
 */
export const COIN_ZONE_LAYOUT = 9350
export const SIGN_IN_GIFT_LAYOUT = 9351

const entries = widget('PICTURE', '澜币玩法', {}, [
  item({ img: drawing('gift', 348, 200, '大转盘|抽好礼', 3), content: toAction(103002), module_name: '大转盘' }),
  item({
    img: drawing('coupon', 348, 200, '专属福利|澜币换好券', 4),
    content: toAction(103000),
    module_name: '专属福利'
  })
])

const hunts = widget('PICTURE', '澜币夺宝', {}, [
  item({
    img: drawing('coins', 710, 200, '澜币夺宝|首次免费 低至1分带走|去夺宝', 1),
    content: toAction(102008, { layoutId: HUNTS_PAGE }),
    module_name: '澜币夺宝'
  })
])

export default [
  layout({ layoutId: COIN_ZONE_LAYOUT, widgets: [entries, coinCoupons, partnerRights, hunts] }),
  layout({ layoutId: SIGN_IN_GIFT_LAYOUT, shareInfo: { title: '签到惊喜礼包' }, widgets: [coinBalance, couponPack] })
]
