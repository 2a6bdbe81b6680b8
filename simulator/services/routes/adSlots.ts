/*
 * Answers which advertisements belong to a place in the shop, from a fixed table keyed by type.
 */
import type { AdRecord } from '../../../src/storefront/ads/AdvertiseStore'
import { AD_TYPE } from '../../../src/storefront/ads/adSlots'
import { portable } from '../catalog'
import type { Art } from '../drawings/picture'
import { type Route, serve, succeed } from '../route'
import { drawing } from '../samples/drawing'
import { toAction } from '../samples/layoutRecords'

/**
 * The title is what stands before the bar: "会员日|每月18日双倍澜币" gives "会员日". The drawing receives the
 * whole text.
 */
function ad(id: number, art: Art, words: string, actionID: number): AdRecord {
  const adTitle = words.split('|')[0]
  const content = JSON.stringify(toAction(actionID, {}, adTitle))
  return { id, adTitle, adContent: drawing(art, 710, 146, words, id), appJumpUrl: { content } }
}

const ads: Record<number, AdRecord[]> = {
  [AD_TYPE.PAY]: [
    ad(1, 'coupon', '下单有礼|优惠券已放入卡包', 108002),
    ad(3, 'gift', '会员日|每月18日双倍澜币', 113000)
  ],
  [AD_TYPE.MINE]: [ad(4, 'gift', '签到赚澜币|连签3天翻倍赚', 113002)]
}

/**
 * A type without advertisements gets an empty list, not a refusal.
 */
export const routes: Route[] = [serve(portable.GET_ADVERTISING_MINE, ({ body }) => succeed(ads[body.adType] ?? []))]
