/*
 * Draws one product as a pressable card: a picture, and a block of words picked by `type`. The
 * card keeps no state. Its props object is spread whole onto the chosen block and mostly from
 * there onto the smaller parts, so a new field travels down without further wiring. `stock` steers
 * the picture's cover, the price and the horizontal card's button together, and just an exact 0
 * means sold out there.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { ThemeColors } from '../../foundation/theme/ThemeColors'
import { PressArea } from '../../kit/controls/PressArea'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'
import { MarketPrice, type MarketPriceProps } from './MarketPrice'
import { ProductDescription, type ProductWords } from './ProductDescription'
import { ProductPicture, type ProductPictureProps } from './ProductPicture'
import { ProductPrice, type ProductPriceProps } from './ProductPrice'
import { ProductTag } from './ProductTag'

interface WordsProps extends ProductWords {
  title?: string | number
  tags?: string[]
}

/**
 * Joins the props of the parts so that one object can be spread onto them. From the picture only
 * three fields are taken over, because the card works out the rest itself: the size from
 * `imgSize`, the sold-out state from `stock`, the mark's size and the corner from `type`.
 */
export interface ProductCardProps
  extends WordsProps,
    ProductPriceProps,
    MarketPriceProps,
    Pick<ProductPictureProps, 'source' | 'bgImg' | 'imageStyle'> {
  /** `horizontal`, `simple`, `primary`, `market` or `focus`; any other draws the usual card. */
  type?: string
  /** Side of the picture in points, and with it the width of every card but the horizontal one. */
  imgSize?: number
  /**
   * Has an effect on `market` and `focus` cards only.
   */
  showPlusTag?: boolean
  /** The text on the horizontal card's button. */
  confirmText?: string
  /**
   * Not shown; it is handed back to `onPress`.
   */
  skuId?: number | string
  onPress?: (skuId?: number | string) => void
  style?: StyleProp<ViewStyle>
}

function Title({ title, lines = 2, isSmall }: Pick<WordsProps, 'title'> & { lines?: number; isSmall?: boolean }) {
  // An empty title leaves no element behind, so it takes up neither a line nor a row gap.
  if (!title) return null
  return (
    <Text numberOfLines={lines} style={[styles.title, isSmall && styles.smallTitle]}>
      {title}
    </Text>
  )
}

function Tags({ tags }: WordsProps) {
  // The box has a fixed height, so drawing it without tags would leave an empty strip.
  if (!tags?.length) return null
  // The place serves as key because the same text may occur twice in the list.
  return (
    <View style={styles.tags}>
      {tags.map((tag, place) => (
        <ProductTag key={place} title={tag} style={styles.tag} />
      ))}
    </View>
  )
}

/** It looks like a button; the whole card takes the press. */
function BuyButton({ stock, confirmText }: ProductCardProps) {
  // An absent stock is not 0, so such a product keeps the red button. An empty `confirmText` gives
  // way to the default text, which `??` would not do.
  const isSoldOut = stock === 0
  return (
    <Gradient
      colors={isSoldOut ? [Colors.color_C8C8C8] : [Colors.color_FF7070, ThemeColors.color_F84C4C]}
      start={{ x: 0, y: 0.5 }}
      end={{ x: 1, y: 0.5 }}
      style={styles.button}
    >
      <Text numberOfLines={1} style={styles.buttonText}>
        {isSoldOut ? '已售罄' : confirmText || '立即购买'}
      </Text>
    </Gradient>
  )
}

/** Beside the picture: words on top, the price and a button at the bottom. */
const HorizontalWords = (props: ProductCardProps) => (
  <View style={styles.side}>
    <View style={styles.group}>
      <Title {...props} />
      <ProductDescription desc={props.desc} points={props.points} style={styles.desc} />
      <Tags {...props} />
    </View>
    <View style={styles.buyRow}>
      <ProductPrice {...props} isSmall={false} />
      <BuyButton {...props} />
    </View>
  </View>
)

/**
 * Leaves out the description. `isSmall` stands after the spread so that the props can't override
 * it; the price is then drawn at 28 instead of 36.
 */
const SimpleWords = (props: ProductCardProps) => (
  <View style={[styles.words, styles.narrow]}>
    <Title {...props} isSmall />
    <View style={styles.group}>
      <Tags {...props} />
      <ProductPrice {...props} isSmall />
    </View>
  </View>
)

/**
 * Two groups with the free space between them: in a card stretched to the height of its
 * neighbours, the tags and price stay at the bottom.
 */
const UsualWords = (props: ProductCardProps) => (
  <View style={styles.words}>
    <View style={styles.group}>
      <Title {...props} />
      <ProductDescription desc={props.desc} points={props.points} style={styles.desc} />
    </View>
    <View style={styles.group}>
      <Tags {...props} />
      <ProductPrice {...props} isSmall={false} />
    </View>
  </View>
)

/**
 * Passes the title alone, held to one line; description and tags are not drawn.
 */
const MarketWords = (props: ProductCardProps) => (
  <View style={styles.market}>
    <Title title={props.title} lines={1} isSmall />
    <MarketPrice {...props} isFocus={false} />
  </View>
)

/**
 * Shows the price block without a title, even when one is given.
 */
const FocusWords = (props: ProductCardProps) => (
  <View style={styles.market}>
    <MarketPrice {...props} isFocus />
  </View>
)

/**
 * `primary` has no entry and so gets the usual words. It differs from an unknown type only in its
 * sold-out mark, 178 instead of 148.
 */
const wordsOf = new Map([
  ['horizontal', HorizontalWords],
  ['simple', SimpleWords],
  ['market', MarketWords],
  ['focus', FocusWords]
])

/** One product in a widget. Its owner decides which price is the big one and what stands below it. */
export function ProductCard(props: ProductCardProps) {
  // These defaults hold for this function only: the words below receive the props as the owner
  // gave them.
  const { type = '', imgSize = getPt(350), stock, showPlusTag, skuId, onPress, style } = props
  const Words = wordsOf.get(type) ?? UsualWords
  const isHorizontal = type === 'horizontal'
  // The owner's style comes last and can override the width. Without a handler `onPress` stays
  // undefined, rather than becoming a function that does nothing.
  return (
    <PressArea
      style={[styles.card, isHorizontal ? styles.row : { width: imgSize }, style]}
      onPress={onPress && (() => onPress(skuId))}
    >
      <ProductPicture
        source={props.source}
        bgImg={props.bgImg}
        imageStyle={props.imageStyle}
        size={imgSize}
        hasMemberCorner={showPlusTag && (type === 'market' || type === 'focus')}
        isSoldOut={stock === 0}
        soldOutSize={type === 'primary' ? 178 : 148}
      />
      <Words {...props} />
    </PressArea>
  )
}

/**
 * The tag row is 34 high. One line of tags takes 30 plus hairline borders, and with the gap of 8 a
 * second line starts beyond 34, where it is clipped. Change these sizes together with those of the
 * tag.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: getPt(12), backgroundColor: Colors.white },
  row: { flexDirection: 'row', padding: getPt(20) },
  side: { flex: 1, justifyContent: 'space-between', paddingLeft: getPt(20), rowGap: getPt(12) },
  words: {
    flexGrow: 1,
    justifyContent: 'space-between',
    rowGap: getPt(12),
    padding: getPt(20),
    paddingTop: getPt(16)
  },
  narrow: { paddingHorizontal: getPt(12) },
  group: { rowGap: getPt(8) },
  market: {
    rowGap: getPt(6),
    paddingTop: getPt(12),
    paddingHorizontal: getPt(12),
    paddingBottom: getPt(16)
  },
  title: { fontSize: FontSizes.f28, lineHeight: getPt(40), color: Colors.text.titleGray },
  smallTitle: { fontSize: FontSizes.f24, lineHeight: getPt(34) },
  desc: { fontSize: FontSizes.f24, lineHeight: getPt(34), color: Colors.text.tipsGray },
  // A tag without room falls into a second line, which is cut off: no half a discount.
  tags: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: getPt(6),
    rowGap: getPt(8),
    height: getPt(34),
    overflow: 'hidden'
  },
  tag: { maxWidth: '100%' },
  buyRow: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    columnGap: getPt(12)
  },
  button: {
    flexShrink: 0,
    alignItems: 'center',
    justifyContent: 'center',
    width: getPt(144),
    height: getPt(50),
    borderRadius: getPt(6)
  },
  buttonText: { fontSize: FontSizes.f24, color: Colors.white }
})
