/*
 * Draws a horizontal strip of product cards for one layout block, or nothing when the list is
 * empty. A card stacks a square picture, an optional ribbon laid over it, and a price with an
 * optional label beside it. A press reports the click first and then, once running interactions
 * are over, hands the product id to the layout's handler.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { Price } from '../../kit/cards/Price'
import { PressArea } from '../../kit/controls/PressArea'
import { BaseImage } from '../../kit/images/BaseImage'
import type { RendererProps } from '../../layout/container/renderer'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { ScrollView, StyleSheet, Text, View } from '../../toolkit'
import { runAfterInteractions } from '../../toolkit/interactions'

/** A strip of products, each with the ribbon of its campaign. */
export function DynamicViewWidget(props: Partial<RendererProps<'DYNAMIC_VIEW'>>) {
  // The label belongs to the whole block and is repeated beside each price, while the ribbon text
  // comes from the single product.
  const { itemList = [], labelImages, layoutId, onItemPress } = props
  if (!itemList.length) return null
  // The click is counted even where no onItemPress was given.
  const press = (skuId: number, moduleName: string) => {
    reportClick(categoryConf.HOMEPAGE_DYNAMIC_SKU, { featurepage_id: layoutId, sku_id: skuId, module_name: moduleName })
    runAfterInteractions(() => onItemPress?.(skuId))
  }
  return (
    <ScrollView horizontal style={styles.strip} contentContainerStyle={styles.cards}>
      {itemList.map(({ key, skuId, goodsImg, activityDesc, price, moduleName }) => (
        <PressArea key={key} style={styles.card} onPress={() => press(skuId, moduleName)}>
          <BaseImage needDefault source={goodsImg} size={SIDE} />
          {activityDesc ? (
            <Text numberOfLines={1} style={styles.ribbon}>
              {activityDesc}
            </Text>
          ) : null}
          <View style={styles.priceRow}>
            {labelImages ? <BaseImage source={labelImages} style={styles.label} /> : null}
            <Price value={price} size={30} signSize={22} style={styles.price} />
          </View>
        </PressArea>
      ))}
    </ScrollView>
  )
}

/**
 * Picture, card and ribbon share this width. It must stand before the styles, which read it while
 * the module loads.
 */
const SIDE = getPt(230)

/**
 * The ribbon covers the foot of the picture: 188 + 42 = 230, the picture's side. Of the card's 292
 * units that leaves 62 for the price row.
 */
const styles = StyleSheet.create({
  strip: { marginHorizontal: getPt(-20) },
  cards: { columnGap: getPt(10), paddingHorizontal: getPt(20) },
  card: { width: SIDE, height: getPt(292), overflow: 'hidden', borderRadius: getPt(12), backgroundColor: Colors.white },
  ribbon: {
    position: 'absolute',
    top: getPt(188),
    width: SIDE,
    paddingHorizontal: getPt(10),
    fontSize: FontSizes.f22,
    lineHeight: getPt(42),
    textAlign: 'center',
    color: Colors.white,
    backgroundColor: Colors.color_FF7070
  },
  priceRow: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', columnGap: getPt(6) },
  label: { width: getPt(56), height: getPt(28) },
  price: { maxWidth: getPt(150) }
})
