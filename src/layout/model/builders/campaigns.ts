/*
 * Turns three kinds of campaign widgets into views and leaves on the shared `layout` what is
 * needed after building. The view holds what is drawn, `widgetLogicObj` holds what a press opens,
 * and the ids of group purchases gather in a list for the whole page. The first two builders
 * filter their children and return undefined before they write anything, so an empty widget leaves
 * no entries behind; the third always yields a view.
 */
import { seckillProductSource } from '../../../foundation/enums/WidgetEnums'
import { readable } from '../../../foundation/util/unreadable'
import { colorPair, readRecord } from '../attributes'
import type { GroupPurchaseView, SecKillView, SeckillProductView } from '../viewModels'
import {
  actionIds,
  actionLink,
  addItemEntry,
  addMoreLink,
  addWidgetEntry,
  type Builder,
  childrenOf,
  grandchildrenOf,
  itemsWith,
  linkTo,
  makeKey
} from './builder'

/**
 * The cards lie two levels down, inside groups, and one without a picture is dropped.
 */
export const buildGroupPurchase: Builder<GroupPurchaseView> = (widget, layout) => {
  const items = itemsWith('img', grandchildrenOf(widget.record))
  if (!items.length) return undefined
  for (const item of items) {
    const campaignId = item.attrs.act_id
    addItemEntry(layout, widget, item, { content: linkTo('group', campaignId) })
    // A card without a campaign id is still drawn and still gets its entry; it is just not added
    // to the ids. The list is shared by the widgets of the page, and repeated ids stay in it.
    if (campaignId) layout.groupPurchaseCampaignIds.push(campaignId)
  }
  addMoreLink(layout, widget)
  // A missing price shows as 0. The stamp needs a group size, so 2 gives 2人团, while 0 or none
  // gives an empty string.
  return {
    desc: 'groupPurchase',
    canItemPress: true,
    canMorePress: true,
    itemList: items.map(({ record, attrs }) => ({
      key: record.id,
      campaignId: attrs.act_id,
      name: attrs.name,
      img: attrs.img,
      price: attrs.grouponPirce ?? 0,
      priceDesc: '拼团价',
      stamp: attrs.groupPersonCount ? readable`${attrs.groupPersonCount}人团` : ''
    })),
    widgetTitle: widget.record.widgetName
  }
}

/** The campaigns' states come later, by their ids. */
export const buildSecKill: Builder<SecKillView> = (widget, layout) => {
  const { content, img, module_name: moduleName = '' } = widget.attrs
  const items = itemsWith('seckill_campaign_id', childrenOf(widget.record))
  if (!items.length) return undefined
  const contentObj: SecKillView['contentObj'] = {}
  // `contentObj` and `widgetLogicObj` are keyed by campaign, `itemList` is not. If campaign 5
  // comes twice, first named 旧 and then 新, the list holds 5 twice and both places show 新.
  for (const { attrs } of items) {
    const campaignId = attrs.seckill_campaign_id
    contentObj[campaignId] = { name: attrs.skuName, img: attrs.img, skuId: attrs.sku_id, moduleName }
    layout.widgetLogicObj[campaignId] = {
      id: campaignId,
      content: actionLink({ actionID: actionIds.seckillProduct, campaignId })
    }
  }
  // Tested in the same way as `canMorePress` below, so the header is pressable exactly when there
  // is something to open.
  if (content) addWidgetEntry(layout, widget, content)
  return {
    desc: 'seckill',
    canItemPress: true,
    canMorePress: Boolean(content),
    itemList: items.map(({ attrs }) => attrs.seckill_campaign_id),
    contentObj,
    headerImage: img
  }
}

export const buildSeckillProduct: Builder<SeckillProductView> = (widget, layout) => {
  const { record, attrs } = widget
  // Only a manual choice takes its campaigns from the children. With any other style `campaignIds`
  // stays empty, even if children are present.
  const isManual = attrs.recommendStyle === seckillProductSource.MANUAL
  const seckillProductKey = makeKey('seckillProduct', widget, layout)
  // Written even without content; `canMorePress` is what tells the renderer whether a press leads
  // anywhere. The view carries the same key, which is its way back to this entry.
  layout.widgetLogicObj[seckillProductKey] = { id: seckillProductKey, content: attrs.content }
  return {
    desc: 'seckill_product',
    canItemPress: true,
    canMorePress: Boolean(attrs.content),
    wrapBackgroundColorList: attrs.bk_gradient_color?.length ? colorPair(attrs.bk_gradient_color) : ['#f5f6f6'],
    campaignIds: isManual ? itemsWith('id', childrenOf(record)).map((campaign) => campaign.attrs.id) : [],
    recommendType: attrs.recommendStyle,
    contrastType: attrs.displayType,
    moduleName: attrs.module_name,
    moduleNameColor: attrs.moduleNameColor,
    subTitle: attrs.subTitle,
    subTitleColor: attrs.subTitleColor,
    moreDesc: attrs.desc,
    moreDescImg: attrs.descImg,
    moreDescColor: attrs.descColor,
    wrapBackgroundImgList: readRecord(attrs.imgs),
    widgetName: record.widgetName,
    seckillProductKey,
    parentId: record.id
  }
}
