/*
 * Draws a block of group purchase cards under a header, in a layout picked by displayStyle. The
 * same key picks the measures of the cards from a table and the container around them. Each card
 * gets its product, the shared store and a press handler that knows its place in the list.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import type { RendererProps } from '../../layout/container/renderer'
import hot from '../../sources/icons/hot.svg'
import { Image, StyleSheet, Text, View } from '../../toolkit'
import { BlockHeader } from '../BlockHeader'
import { IndicatorScrollList } from '../IndicatorScrollList'
import { GroupPurchaseCardType, GroupPurchaseItemCard, type GroupPurchaseItemCardProps } from './GroupPurchaseItemCard'

const GroupPurchaseDisplayStyle = { ONE_COLUMN: '1', TWO_COLUMN: '2', THREE_COLUMN: '3' } as const
const { ONE_COLUMN, TWO_COLUMN, THREE_COLUMN } = GroupPurchaseDisplayStyle

/**
 * The measures for each layout, spread over every card. The keys are texts, so a displayStyle
 * given as the number 2 finds the same entry as '2', but the strict comparisons in the drawing
 * below would not match it.
 */
const forms: Record<string, GroupPurchaseItemCardProps> = {
  [ONE_COLUMN]: { type: GroupPurchaseCardType.HORIZONTAL, width: 662, imageWidth: 192, imageHeight: 192 },
  [TWO_COLUMN]: { type: GroupPurchaseCardType.SIMPLE, width: 330, imageWidth: 330, imageHeight: 330 },
  [THREE_COLUMN]: { type: GroupPurchaseCardType.DEFAULT, width: 200, imageWidth: 200, imageHeight: 174 }
}

/** Group purchases in one column, in two, or in a strip. */
export function GroupPurchaseWidget(props: Partial<RendererProps<'GROUP_PURCHASE'>>) {
  const { itemList = [], widgetTitle, onItemPress, groupPurchaseItemStore } = props
  // Without items the header goes too, so no empty block is left on the page.
  if (!itemList.length) return null
  // A missing or empty style falls back to one column.
  const displayStyle = props.displayStyle || ONE_COLUMN
  // An unknown style such as '4' finds no form. The block then shows its header alone, because the
  // container with the cards is drawn only when there is a form.
  const form = forms[displayStyle]
  const cards = itemList.map((item, index) => {
    // React takes key apart from the other props, so it is passed by itself and not within the
    // spread. The press handler still gets the whole item, key included.
    const { key, ...product } = item
    return (
      <GroupPurchaseItemCard
        key={key}
        {...product}
        {...form}
        groupPurchaseItemStore={groupPurchaseItemStore}
        onItemPress={onItemPress && (() => onItemPress(index, item))}
      />
    )
  })
  return (
    <View style={styles.block}>
      <BlockHeader title={widgetTitle || '拼团活动'}>
        <View style={styles.pill}>
          <Image source={hot} style={styles.hot} />
          <Text style={styles.pillText}>快！10万人都在拼</Text>
        </View>
      </BlockHeader>
      {displayStyle === THREE_COLUMN ? (
        <IndicatorScrollList indicatorOuterStyle={styles.indicator}>
          <View style={styles.strip}>{cards}</View>
        </IndicatorScrollList>
      ) : (
        form && <View style={displayStyle === TWO_COLUMN ? styles.grid : styles.column}>{cards}</View>
      )}
    </View>
  )
}

/**
 * Only the strip has padding on both sides, as its ends scroll into view. The grid starts 20 from
 * the left and wraps by itself, so its two cards of 330 and the gap of 10 need a block of at least
 * 690.
 */
const styles = StyleSheet.create({
  block: { overflow: 'hidden', paddingVertical: getPt(20), borderRadius: getPt(12), backgroundColor: Colors.white },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    height: getPt(36),
    paddingHorizontal: getPt(12),
    borderRadius: getPt(18),
    backgroundColor: Colors.color_FEF5F3
  },
  hot: { width: getPt(24), height: getPt(24), marginRight: getPt(4) },
  pillText: { fontSize: FontSizes.f20, color: Colors.priceRed },
  column: { alignItems: 'center', rowGap: getPt(20), marginTop: getPt(20) },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: getPt(10),
    rowGap: getPt(20),
    marginTop: getPt(20),
    paddingLeft: getPt(20)
  },
  strip: { flexDirection: 'row', columnGap: getPt(10), paddingTop: getPt(20), paddingHorizontal: getPt(20) },
  indicator: { marginTop: getPt(20) }
})
