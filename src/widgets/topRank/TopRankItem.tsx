/*
 * Draws a product as a pressable card: a picture, then names, prices and tags, each block left out
 * when it has nothing to show. The type decides whether names appear and how the two prices are
 * arranged. One width, converted by getPt, sets both the card and its picture, so they stay
 * equally wide unless the caller's style says otherwise.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { Price } from '../../kit/cards/Price'
import { PressArea } from '../../kit/controls/PressArea'
import { BaseImage } from '../../kit/images/BaseImage'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from '../../toolkit'

interface TopRankItemProps {
  /**
   * Without a name the desc is not drawn either.
   */
  name?: string
  desc?: string
  img?: string
  /**
   * A price of 0 counts as missing and hides the original price too.
   */
  price?: number
  /**
   * Struck through, and drawn only when it is higher than the price: 100 beside 80 appears, 80
   * beside 80 does not.
   */
  originPrice?: number
  /**
   * The color is used for both the text and the border of a tag.
   */
  tagList?: { tag: string; color: string }[]
  /** 2 has no name, and its prices one above the other. */
  type?: 1 | 2
  /** In design units. */
  width?: number
  onItemPress?: () => void
  /**
   * Applied last, so it can override the card's own styles, its width included.
   */
  style?: StyleProp<ViewStyle>
}

/** One product of a ranking. */
export function TopRankItem(props: TopRankItemProps) {
  const { name, desc, img, price, originPrice = 0, tagList = [], type = 1, width = 670, onItemPress, style } = props
  const side = getPt(width)
  return (
    <PressArea activeOpacity={0.9} style={[styles.item, { width: side }, style]} onPress={onItemPress}>
      <BaseImage source={img} size={side} resizeMode="cover" fadeDuration={0} style={styles.picture} />
      {type === 1 && name ? (
        <View style={styles.names}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <Text numberOfLines={1} style={styles.desc}>
            {desc}
          </Text>
        </View>
      ) : null}
      {price ? (
        <View style={[styles.prices, type === 1 && styles.sideBySide]}>
          <Price value={price} size={30} signSize={24} />
          {originPrice > price && <Price isStruck value={originPrice} size={24} style={styles.struck} />}
        </View>
      ) : null}
      {tagList.length > 0 && (
        <View style={styles.tags}>
          {tagList.map(({ tag, color }, index) => (
            <Text key={index} style={[styles.tag, { color, borderColor: color }]}>
              {tag}
            </Text>
          ))}
        </View>
      )}
    </PressArea>
  )
}

/**
 * The prices carry both gaps because one style serves both types: rowGap parts them when stacked,
 * columnGap when sideBySide turns them into a row.
 */
const styles = StyleSheet.create({
  item: { paddingBottom: getPt(20), borderRadius: getPt(6), backgroundColor: Colors.white },
  picture: { borderRadius: getPt(6), borderWidth: StyleSheet.hairlineWidth, borderColor: Colors.divider.dividerGray },
  names: { marginTop: getPt(20) },
  name: { fontSize: FontSizes.f28, lineHeight: getPt(40), color: Colors.text.titleGray },
  desc: { fontSize: FontSizes.f22, lineHeight: getPt(32), color: Colors.text.tipsGray },
  prices: { marginTop: getPt(12), rowGap: getPt(12), columnGap: getPt(10) },
  sideBySide: { flexDirection: 'row', alignItems: 'baseline' },
  struck: { color: Colors.text.tipsGrayLight },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: getPt(8), marginTop: getPt(10) },
  tag: {
    paddingHorizontal: getPt(8),
    paddingVertical: getPt(2),
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: getPt(2),
    fontSize: FontSizes.f20
  }
})
