/*
 * Builds the tag bar and the anchor bar, which stick to the top of the page, and supplies the bar
 * colours that product tabs use as well. Flags on the shared layout let only the first such bar
 * through, so the order in which widgets are built decides which one appears. A tag leads to
 * another layout, to content or to recommendations, while an anchor leads to a widget of the same
 * page. What belongs to a single tag or anchor is filed in the layout under its record id.
 */
import { LinkConfig, linkExtendsType } from '../../../foundation/enums/WidgetEnums'
import { Colors } from '../../../foundation/theme/Colors'
import type { ActionInfo } from '../../../foundation/types'
import { type Attributes, readList, readRecord } from '../attributes'
import type { AnchorBarView, TagBarColors, TagBarItem, TagBarView, WidgetBase } from '../viewModels'
import { widgetTypeConfig } from '../widgetTypes'
import {
  actionIds,
  addItemEntry,
  type Builder,
  childrenOf,
  type Item,
  itemsWith,
  type LayoutContext,
  someLink
} from './builder'

const GROUND = ['#f5f6f6']

/**
 * An empty colour list gives the shared GROUND array itself, not a copy, so callers must not
 * change the result.
 */
export const barGround = ({ wrapBackgroundColorList: colors }: WidgetBase) => (colors.length ? colors : GROUND)

/**
 * The first colour of the ground becomes tabColor, so the tabs blend with the bar behind them. A
 * configured colour that is empty is treated like an absent one.
 */
export const tagBarColors = (attrs: Attributes, [tabColor = '']: string[]): TagBarColors => ({
  color: attrs.par_title_normal_color || '#2c2c2c',
  selectColor: attrs.par_title_selected_color || Colors.brand,
  subTitleColor: attrs.sub_title_normal_color || '#999999',
  selectSubTitleColor: attrs.sub_title_selected_color || '#ffffff',
  tabColor
})

function linkedLayout({ content }: Attributes) {
  // A content with a type is settled here: only 'project' carries a layout in its link, and other
  // types give undefined without trying the link as an action. Content without a type goes on to
  // the action below.
  if (content?.type) return content.type === 'project' ? content.link : undefined
  const action = readRecord<ActionInfo>(content?.link)
  return action?.actionID === actionIds.layoutPage ? (action.layoutId as number | string) : undefined
}

/** What the page shows below its widgets while the tag is chosen. */
function readExtension(layout: LayoutContext, { record, attrs }: Item): Partial<TagBarItem> {
  if (attrs.config === LinkConfig.CONTENT) {
    // When readList finds no list, its empty result is stored in place of the object, so the tag
    // still has a key in linkContentUIObject.
    const labelIds = readList<number | string>(attrs.labelIds)
    // Without a source the tag shows recommended content.
    layout.linkContentUIObject[record.id] = labelIds && {
      key: Date.now(),
      type: widgetTypeConfig.CONTENT,
      labelIds,
      wrapperStyle: attrs.style
    }
    return { extendsType: linkExtendsType.CONTENT }
  }
  // A tag that names no layout falls back to recommendations, so extendsType is set in every case.
  const linkLayoutId = linkedLayout(attrs)
  return { linkLayoutId, extendsType: linkLayoutId ? linkExtendsType.SPECIAL_PAGE : linkExtendsType.GUESS_LIKE }
}

export const buildTagBar: Builder<TagBarView> = (widget, layout) => {
  const tags = itemsWith('parTitle', childrenOf(widget.record))
  // Below the page's own tags it would put another layout in the place of its own.
  if (layout.isLinked || layout.hasAffixWidget || layout.hasProductTabAffixWidget || !tags.length) return undefined
  const itemList = tags.map((tag) => {
    // Read before the entry is filed, because the entry needs the linkLayoutId found here.
    const extension = readExtension(layout, tag)
    addItemEntry(layout, widget, tag, { content: undefined, linkLayoutId: extension.linkLayoutId })
    return { key: tag.record.id, title: tag.attrs.parTitle, subTitle: tag.attrs.subTitle, ...extension }
  })
  const ground = barGround(widget.base)
  // Set only when the bar is really built; a bar given up above doesn't block a later one.
  layout.hasAffixWidget = true
  return {
    desc: 'tagBar',
    isAffix: true,
    canItemPress: someLink(tags),
    wrapBackgroundColorList: ground,
    itemList,
    styleObj: tagBarColors(widget.attrs, ground)
  }
}

/**
 * With startNum 3 and endNum 5 the anchor covers positions 2 to 4 counted from 0, and targetKey is
 * the id of page[2]. A startNum of 0 or none gives no target, and a position beyond the page gives
 * an undefined targetKey.
 */
export const buildAnchorBar: Builder<AnchorBarView> = (widget, layout) => {
  const { attrs, page } = widget
  const entries = itemsWith('title', childrenOf(widget.record))
  const itemList = entries.map((entry) => {
    const { id } = entry.record
    const { title, startNum = 0, endNum = 0 } = entry.attrs
    // The editor counts widgets from 1, over all pages.
    const first = startNum > 0 ? startNum - 1 : undefined
    // A range is filed only when both ends are set; with a start alone the anchor still has its
    // target but no entry here.
    if (first !== undefined && endNum > 0) layout.ceilingComponentConf[id] = { startNum: first, endNum: endNum - 1 }
    addItemEntry(layout, widget, entry, { content: undefined, linkAnchorIndex: first })
    return { key: id, title, targetKey: first === undefined ? undefined : page[first]?.id }
  })
  // Checked after the loop, so the ranges and entries of the anchors are filed even when another
  // bar already holds the place and this one isn't drawn.
  if (layout.hasAffixWidget || !itemList.length) return undefined
  layout.hasAffixWidget = true
  layout.hasAnchorBarWidget = true
  return {
    desc: 'anchorBar',
    isAffix: true,
    canItemPress: entries.some((entry) => entry.attrs.startNum),
    itemList,
    headerImage: attrs.tabDefaultBgImg,
    headerImageOnTop: attrs.tabTopBgImg,
    color: attrs.titleDefaultColor,
    selectColor: attrs.titleSelectedColor,
    tabColor: '#ffffff00',
    selectTabColor: attrs.tagSelectedColor
  }
}
