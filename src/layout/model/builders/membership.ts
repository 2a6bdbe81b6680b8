/*
 * Builds the widgets around membership and coins. Presses go through `layout.widgetLogicObj`: a
 * builder stores the content under a key and puts the same key into the view. The member card and
 * the coin widget also set a page parameter that concerns the whole page, not just their own view.
 * The two exchanges, like the card, give undefined when no children are left, and do so before
 * writing anything.
 */
import { pageParam } from '../../../foundation/enums/ParentPageParam'
import { colorPair, readAttributes } from '../attributes'
import type { WidgetRecord } from '../layoutReply'
import type {
  EquityExchangeView,
  LanCoinExchangeView,
  MyLanCoinView,
  PlusUserCardView,
  RightGroup
} from '../viewModels'
import { actionIds, actionLink, type Builder, childrenOf, grandchildrenOf, itemsWith, makeKey } from './builder'

/**
 * Keeps the fields of the record and lays the parsed attributes over them, so `type` here is the
 * one from the attributes. Each right remembers its group in `fatherId`.
 */
function readRights(child: WidgetRecord): RightGroup {
  const children = childrenOf(child).map((right) => {
    const { img, title, desc } = readAttributes(right.attrs)
    return { ...right, img, title, desc, fatherId: child.id }
  })
  return { ...child, type: readAttributes(child.attrs).type, children }
}

export const buildPlusUserCard: Builder<PlusUserCardView> = (widget, layout) => {
  const { couponInfo, coinInfo, activityInfo, content, module_name } = widget.attrs
  const rights = childrenOf(widget.record)
  if (!rights.length) return undefined
  // Makes the key, stores the content under it and returns it, so the view and the entry cannot
  // drift apart. It is called while the view below is put together, which means that building the
  // view also fills `layout`.
  const link = (prefix: string, content: PlusUserCardView['coinInfo']['content']) => {
    const id = makeKey(prefix, widget, layout)
    layout.widgetLogicObj[id] = { id, content }
    return id
  }
  // The groups of rights use the id of their record as key, unlike the links made by `link`.
  for (const { id, attrs } of rights) layout.widgetLogicObj[id] = { id, content: readAttributes(attrs).content }
  layout.parentPageParams[pageParam.FORCE_FETCH_IDENTITY] = true
  // The coupon pictures share one content, but each has an entry of its own: the place goes into
  // the prefix, as in `plusCouponInfoImgArrId0__`, and keeps their keys apart. Without pictures
  // the list is empty.
  return {
    desc: 'plusUserCard',
    rightList: rights.map(readRights),
    couponInfoImgArr: (couponInfo?.imgs ?? []).map((src, place) => ({
      key: `couponInfo${place}`,
      src,
      couponInfoContent: couponInfo?.content,
      id: link(`plusCouponInfoImgArrId${place}__`, couponInfo?.content)
    })),
    onOpenPlusAction: link('plusOnOpenPlusActionId_', content),
    coinInfo: { ...coinInfo, id: link('plusCoinInfoId_', coinInfo?.content) },
    activityInfo: { ...activityInfo, id: link('plusActivityInfoId_', activityInfo?.content) },
    module_name
  }
}

export const buildMyLanCoin: Builder<MyLanCoinView> = (widget, layout) => {
  const {
    bgImg,
    bk_gradient_color,
    coinTextColor,
    content,
    customText,
    customTextColor,
    isChange,
    ruleImg,
    ruleStyle
  } = widget.attrs
  layout.parentPageParams[pageParam.FORCE_FETCH_IDENTITY] = true
  // The same colours are read twice with different fallbacks: the background around the widget
  // gets a grey pair if none are set, `bgColor` gets no fallback of its own.
  return {
    desc: 'MYLANCOIN',
    canItemPress: true,
    canMorePress: false,
    wrapBackgroundColorList: colorPair(bk_gradient_color, ['#f6f7f8', '#f6f7f8']),
    bgImg,
    content,
    customText,
    isChange,
    ruleImg,
    ruleStyle,
    bgColor: colorPair(bk_gradient_color),
    coinTextColor: coinTextColor || '#ffffff',
    customTextColor: customTextColor || '#ffffff',
    myLancoinKey: makeKey('my_icon_', widget, layout)
  }
}

/** How many of each coupon are left comes later, by their ids. */
export const buildLanCoinExchange: Builder<LanCoinExchangeView> = (widget, layout) => {
  const items = itemsWith('couponDefId', grandchildrenOf(widget.record))
  if (!items.length) return undefined
  // Entries are keyed by the coupon and not by the record, so a coupon listed twice has one entry,
  // that of the later card. Coupon 7 gives a link with `"couponDefId":"7"` and its title, user and
  // picture.
  for (const { attrs } of items) {
    const { couponDefId, name: title, applyUser, img } = attrs
    const action = { actionID: actionIds.coinExchange, couponDefId, title, applyUser, img }
    layout.widgetLogicObj[couponDefId] = { id: couponDefId, content: actionLink(action) }
  }
  return {
    desc: 'lanCoinExchange',
    itemList: items.map(({ attrs }) => ({
      key: attrs.couponDefId,
      title: attrs.name,
      img: attrs.img,
      applyUser: attrs.applyUser,
      lanCoin: attrs.lanCoin
    })),
    ids: items.map(({ attrs }) => attrs.couponDefId)
  }
}

/**
 * `itemList` and `ids` are drawn from the same filtered list and keep the same order.
 */
export const buildEquityExchange: Builder<EquityExchangeView> = (widget, layout) => {
  const { img, content } = widget.attrs
  const { id: key } = widget.record
  const items = itemsWith('id', grandchildrenOf(widget.record))
  if (!items.length) return undefined
  // Only the header gets an entry here, under the id of the widget, and `canMorePress` follows the
  // same condition.
  if (content) layout.widgetLogicObj[key] = { key, content }
  return {
    desc: 'equity_exchange',
    canItemPress: true,
    canMorePress: Boolean(content),
    itemList: items.map(({ attrs }) => ({ key: attrs.id, name: attrs.name, img: attrs.img })),
    ids: items.map(({ attrs }) => attrs.id),
    headerImage: img
  }
}
