/*
 * Draws one goods line: the picture on the left, the words and figures beside it, tags and price
 * or button at the foot, and price protection below. `OrderGoodsItem` hands its whole props to the
 * parts, and each part picks what it needs and leaves out what is missing. The row, the button and
 * the price protection line have separate press handlers. The comparison given to `memo` decides
 * whether new props lead to a new drawing.
 */
import { memo } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { sameByJson } from '../../foundation/util/values'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { PressArea } from '../../kit/controls/PressArea'
import { BaseImage } from '../../kit/images/BaseImage'
import { type ImageSource, type StyleProp, StyleSheet, Text, View, type ViewStyle } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'
import { PriceProtectLine, type PriceProtectLineProps } from './PriceProtectLine'
import { hasReduction, ReductionStrip, type ReductionStripProps } from './ReductionStrip'

/**
 * The number 0 counts as missing, but the text "0" does not: a price of 0 with a count of "0"
 * draws only the count.
 */
type Figure = number | string | null

/** Texts arrive ready to be shown. What is empty or the number 0 is not drawn. */
export interface OrderGoodsItemProps extends ReductionStripProps, PriceProtectLineProps {
  /**
   * Without a picture no room is kept for one, and the words start at the left edge.
   */
  img?: ImageSource | null
  /** In design units, like `nameSize`. */
  imgSize?: number
  name?: string | null
  nameSize?: number
  attrs?: string | null
  showPlusUpgradeMessage?: boolean
  /** With its sign, like "¥399". */
  price?: Figure
  /** Like "x2". */
  count?: Figure
  newUser?: boolean
  goodsTypeDesc?: string | null
  /** In yuan, without a sign. The two are drawn only together. */
  discountPrice?: Figure
  originalPrice?: Figure
  status?: string | null
  /**
   * Without this text there is no button, even where `onBtnPress` is given.
   */
  btnDesc?: string | null
  /**
   * Colours both the outline and the text of the button. When it is missing or empty, each falls
   * back to a grey of its own.
   */
  btnColor?: string
  /**
   * A new function alone doesn't bring a new drawing, so a callback should not rely on values that
   * can change while the other props stay equal.
   */
  onBtnPress?: () => void
  onItemPress?: () => void
  /** The row has no spacing and no ground of its own. */
  style?: StyleProp<ViewStyle>
}

/** One goods line of an order. While its data stays equal it isn't drawn again, and keeps its first callbacks. */
export const OrderGoodsItem = memo(function OrderGoodsItem(props: OrderGoodsItemProps) {
  const { img, imgSize = 176, onItemPress, style } = props
  // The handler is wrapped so that it gets no press event as an argument. Where there is none,
  // `PressArea` gets undefined instead of a function that does nothing.
  return (
    <PressArea style={style} onPress={onItemPress && (() => onItemPress())}>
      <View style={styles.content}>
        {img ? <BaseImage source={img} size={getPt(imgSize)} style={styles.picture} /> : null}
        <View style={styles.column}>
          <Description {...props} />
          <View style={styles.foot}>
            <Tags {...props} />
            <Ending {...props} />
          </View>
        </View>
      </View>
      <PriceProtectLine {...props} />
    </PressArea>
  )
}, sameByJson)

/**
 * The words take the width that the figures leave. Values that may be 0 or empty are tested with a
 * ternary, because React would draw the 0 that `0 && …` leaves behind. The column of figures goes
 * altogether when price and count are both missing, so its gap goes too.
 */
function Description({ name, nameSize = 28, attrs, showPlusUpgradeMessage, price, count }: OrderGoodsItemProps) {
  return (
    <View style={styles.description}>
      <View style={styles.words}>
        <Text numberOfLines={2} style={[styles.name, { fontSize: getPt(nameSize) }]}>
          {name}
        </Text>
        {attrs ? (
          <Text numberOfLines={2} style={styles.grey}>
            {attrs}
          </Text>
        ) : null}
        {showPlusUpgradeMessage && <Text style={styles.upgrade}>购买立即升级为Plus会员</Text>}
      </View>
      {price || count ? (
        <View style={styles.figures}>
          {price ? (
            <Text numberOfLines={1} style={styles.price}>
              {price}
            </Text>
          ) : null}
          {count ? (
            <Text numberOfLines={1} style={styles.grey}>
              {count}
            </Text>
          ) : null}
        </View>
      ) : null}
    </View>
  )
}

/**
 * The default of 999 applies only where `preferentialDiscount` is undefined. A discount of 0 is
 * kept and hides the strip, while 10.9 is shown as ¥10 and 0.9 leaves the strip without an amount.
 */
function Tags({ newUser, goodsTypeDesc, preferentialDiscount = 999, ...props }: OrderGoodsItemProps) {
  const { endTime, serviceTime, theme, onTimerEnd } = props
  // Taking `preferentialDiscount` out for its default removed it from `props`, so it is put back
  // here. The check and the strip must get the same values, or the strip could be let through for
  // one discount and drawn with another.
  const reduction = { preferentialDiscount, endTime, serviceTime, theme, onTimerEnd }
  return (
    <View style={styles.group}>
      {newUser && (
        <Gradient colors={[Colors.color_FF7070, Colors.priceRed]} style={styles.tag}>
          <Text style={[styles.tagText, styles.white]}>新人价</Text>
        </Gradient>
      )}
      {goodsTypeDesc ? (
        <View style={[styles.tag, styles.outlined]}>
          <Text style={styles.tagText}>{goodsTypeDesc}</Text>
        </View>
      ) : null}
      {hasReduction(reduction) && <ReductionStrip {...reduction} />}
    </View>
  )
}

/**
 * A discount price of 9 without an original price draws neither, while 9 and 12 give ¥9 followed
 * by a struck ¥12. The status and the button don't depend on the prices, so all of them can stand
 * side by side. A button without a handler is still drawn, but disabled.
 */
function Ending({ discountPrice, originalPrice, status, btnDesc, btnColor, onBtnPress }: OrderGoodsItemProps) {
  return (
    <View style={[styles.group, styles.ending]}>
      {discountPrice && originalPrice ? (
        <>
          <Text style={styles.discount}>{readable`¥${discountPrice}`}</Text>
          <Text style={[styles.grey, styles.struck]}>{readable`¥${originalPrice}`}</Text>
        </>
      ) : null}
      {status ? <Text style={styles.status}>{status}</Text> : null}
      {btnDesc ? (
        <CenterTouchable
          role="button"
          disabled={!onBtnPress}
          hitSlop={getPt(14)}
          style={[styles.button, { borderColor: btnColor || Colors.gray }]}
          onPress={() => onBtnPress?.()}
        >
          <Text style={[styles.buttonText, { color: btnColor || Colors.text.titleGray }]}>{btnDesc}</Text>
        </CenterTouchable>
      ) : null}
    </View>
  )
}

/**
 * The foot wraps when tags and ending don't fit on one row. `marginLeft: 'auto'` keeps the ending
 * at the right edge in both cases, also when there are no tags beside it.
 */
const styles = StyleSheet.create({
  content: { flexDirection: 'row', gap: getPt(24) },
  picture: { borderRadius: getPt(8) },
  column: { flex: 1, justifyContent: 'space-between', gap: getPt(8) },
  description: { flexDirection: 'row', gap: getPt(24) },
  words: { flex: 1, gap: getPt(8) },
  figures: { alignItems: 'flex-end', gap: getPt(8) },
  name: { lineHeight: getPt(40), color: Colors.text.titleGray },
  grey: { fontSize: FontSizes.f24, color: Colors.text.tipsGray },
  upgrade: { fontSize: FontSizes.f22, color: Colors.priceRed },
  price: { fontSize: FontSizes.f26, lineHeight: getPt(40), color: Colors.text.titleGray },
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', rowGap: getPt(8) },
  group: { flexDirection: 'row', flexWrap: 'wrap', flexShrink: 1, alignItems: 'center', gap: getPt(8) },
  ending: { justifyContent: 'flex-end', columnGap: getPt(16), marginLeft: 'auto' },
  tag: { justifyContent: 'center', height: getPt(32), paddingHorizontal: getPt(8), borderRadius: getPt(6) },
  outlined: {
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.priceRed,
    backgroundColor: Colors.color_FEF5F3
  },
  tagText: { fontSize: FontSizes.f20, color: Colors.priceRed },
  white: { color: Colors.white },
  discount: { fontSize: FontSizes.f30, color: Colors.priceRed },
  struck: { textDecorationLine: 'line-through' },
  status: { fontSize: FontSizes.f24, color: '#C84545' },
  button: {
    height: getPt(52),
    paddingHorizontal: getPt(24),
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: getPt(26)
  },
  buttonText: { fontSize: FontSizes.f24 }
})
