/*
 * Draws a short text on one line in a bordered box, and nothing at all for an empty title.
 */
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { ThemeColors } from '../../foundation/theme/ThemeColors'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from '../../toolkit'

interface ProductTagProps {
  title?: string | number
  style?: StyleProp<ViewStyle>
}

/** A small outlined label: a discount, a campaign. */
export function ProductTag({ title, style }: ProductTagProps) {
  // A list such as `['', '满减']` therefore shows a single label and no empty box.
  if (!title) return null
  // The caller's style comes second and wins over the tag's own.
  return (
    <View style={[styles.tag, style]}>
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  tag: {
    paddingHorizontal: getPt(8),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: ThemeColors.color_FED1CE,
    borderRadius: getPt(4),
    backgroundColor: ThemeColors.color_FEF5F3
  },
  title: { fontSize: FontSizes.f20, lineHeight: getPt(30), color: ThemeColors.color_FF4A4A }
})
