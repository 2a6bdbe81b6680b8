/*
 * Builds the views of four coupon widgets and stores what a press on them needs. In the three that
 * list children, those without the needed id are dropped first, and a widget left with none
 * returns undefined before `layout` is touched. Views and entries are tied together by keys: the
 * id of a record for a card, a generated key for the timed coupon.
 */
import { readRecord } from '../attributes'
import type { CouponPackView, CouponTimingView, CouponUnlimitedView, CouponView } from '../viewModels'
import { couponPackTypeConf } from '../widgetTypes'
import {
  actionIds,
  actionLink,
  addItemEntry,
  addWidgetEntry,
  type Builder,
  childrenOf,
  itemsWith,
  makeKey
} from './builder'

/**
 * `itemList` and `couponIdList` come from the same filtered list, so they agree in order and
 * length. Each coupon starts as not received.
 */
export const buildCoupon: Builder<CouponView> = (widget, layout) => {
  const items = itemsWith('couponId', childrenOf(widget.record))
  if (!items.length) return undefined
  for (const item of items) addItemEntry(layout, widget, item, { couponId: item.attrs.couponId })
  return {
    desc: 'coupon',
    itemList: items.map(({ record, attrs }) => ({
      key: record.id,
      couponId: attrs.couponId,
      afterImg: attrs.afterImg,
      beforeImg: attrs.beforeImg,
      hasReceived: false
    })),
    couponIdList: items.map(({ attrs }) => attrs.couponId),
    isCompact: widget.attrs.overspread === 1
  }
}

export const buildCouponPack: Builder<CouponPackView> = (widget, layout) => {
  const { style, couponPackId, unReceivedImg, receivedImg } = widget.attrs
  const items = itemsWith('couponId', childrenOf(widget.record))
  if (!items.length) return undefined
  for (const item of items) addItemEntry(layout, widget, item, { couponId: item.attrs.couponId, couponPackId })
  // The pack as a whole opens the list of coupons, whatever its attributes say. The test reads
  // this entry under the id of the widget.
  addWidgetEntry(layout, widget, actionLink({ actionID: actionIds.couponList }))
  const unReceived = readRecord<{ img1?: string; img2?: string }>(unReceivedImg)
  // The second picture belongs to the tile style alone: a pack of style 2 with pictures a and b
  // gets a and no second one. The pictures may be missing altogether, hence the optional reads.
  return {
    desc: 'couponPack',
    canItemPress: true,
    canMorePress: true,
    itemList: items.map(({ record, attrs }) => ({ key: record.id, couponId: attrs.couponId })),
    couponPackType: style,
    couponPackId,
    unReceivedMainImg: unReceived?.img1,
    unReceivedSubImg: style === couponPackTypeConf.TILE ? unReceived?.img2 : undefined,
    receivedImg
  }
}

export const buildCouponUnlimited: Builder<CouponUnlimitedView> = (widget, layout) => {
  const items = itemsWith('sku_id', childrenOf(widget.record))
  if (!items.length) return undefined
  for (const item of items) {
    // The content is explicitly undefined: the entry of the card carries just the product id.
    addItemEntry(layout, widget, item, { content: undefined, skuId: item.attrs.sku_id })
    // Collected over the whole page, and a product that appears in two widgets is listed twice.
    layout.couponUnlimitedSkuIds.push(item.attrs.sku_id)
  }
  return {
    desc: 'couponUnlimited',
    itemList: items.map(({ record, attrs }) => ({
      key: record.id,
      skuId: attrs.sku_id,
      name: attrs.name,
      img: attrs.img,
      bgImg: attrs.bgImg,
      price: attrs.priceUnitYuan ?? 0
    })),
    couponType: widget.attrs.style
  }
}

/**
 * Has no children to check, so it always gives a view. The generated key must be the same in the
 * view and in `widgetLogicObj`, or a press would not find its content.
 */
export const buildCouponTiming: Builder<CouponTimingView> = (widget, layout) => {
  const { afterImg, beforeImg, couponPackId, content } = widget.attrs
  const couponTimingKey = makeKey('couponTiming_', widget, layout)
  layout.widgetLogicObj[couponTimingKey] = { id: couponTimingKey, content }
  return { desc: 'couponTiming', afterImg, beforeImg, couponPackId, couponTimingKey }
}
