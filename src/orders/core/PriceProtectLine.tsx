/*
 * Draws the price protection row of a goods line: logo, title, an optional status and an arrow. An
 * empty title gives no row at all.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import { type StyleProp, StyleSheet, Text, TouchableOpacity, type ViewStyle } from '../../toolkit'

export interface PriceProtectLineProps {
  /** Without it there is no line. */
  priceProtectTitle?: string | null
  priceProtectTitleColor?: string
  priceProtectStatusText?: string | null
  priceProtectStatusColor?: string
  priceProtectStyle?: StyleProp<ViewStyle>
  onPriceProtectPress?: () => void
}

/** Under a goods line: what price protection offers for it. */
export function PriceProtectLine(props: PriceProtectLineProps) {
  const { priceProtectTitle: title, priceProtectStatusText: status } = props
  if (!title) return null
  // The row takes the press even without a handler, so it doesn't count as a press on the goods
  // line around it. The area that reacts reaches up across the margin and twice as far down.
  return (
    <TouchableOpacity
      activeOpacity={0.6}
      hitSlop={{ top: SPACE, bottom: 2 * SPACE }}
      style={[styles.line, props.priceProtectStyle]}
      onPress={() => props.onPriceProtectPress?.()}
    >
      <BaseImage source={pictures.orderPriceProtect} style={styles.logo} />
      <Text numberOfLines={1} style={[styles.title, { color: props.priceProtectTitleColor || Colors.text.tipsGray }]}>
        {title}
      </Text>
      {status ? (
        <Text style={[styles.status, { color: props.priceProtectStatusColor || Colors.priceRed }]}>{status}</Text>
      ) : null}
      <BaseImage source={pictures.orderArrow} size={getPt(28)} />
    </TouchableOpacity>
  )
}

/**
 * Serves as both margin and press area, so a change moves the two together. It must stand above
 * `styles`, which reads it at once.
 */
const SPACE = getPt(16)

/**
 * The title takes the free width, which pushes status and arrow to the right edge.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: getPt(8), marginTop: SPACE, paddingLeft: getPt(58) },
  logo: { width: getPt(118), height: getPt(32) },
  title: { flex: 1, fontSize: FontSizes.f20 },
  status: { fontSize: FontSizes.f22 }
})
