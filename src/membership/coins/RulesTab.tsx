/*
 * Draws a small touchable tab with an icon and a text, whose flat right side is meant to touch the
 * edge of its parent.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { pictures } from '../../settings'
import { Image, type StyleProp, StyleSheet, Text, TouchableOpacity, type ViewStyle } from '../../toolkit'

interface RulesTabProps {
  text: string
  /**
   * Applied after the tab's own style, so it wins where both set the same property.
   */
  style?: StyleProp<ViewStyle>
  onPress: () => void
}

/** Leads to the rules or the guide, from the right edge of a coloured head. */
export function RulesTab({ text, style, onPress }: RulesTabProps) {
  // The tab is 48 high and hitSlop asks for 16 more on each side, which makes 80 to touch.
  return (
    <TouchableOpacity hitSlop={getPt(16)} style={[styles.tab, style]} onPress={onPress}>
      <Image source={pictures.coinRules} style={styles.icon} />
      <Text style={styles.text}>{text}</Text>
    </TouchableOpacity>
  )
}

/**
 * The radius of 24 is half the height, so the left end is a half circle.
 */
const styles = StyleSheet.create({
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(6),
    height: getPt(48),
    paddingHorizontal: getPt(18),
    borderTopLeftRadius: getPt(24),
    borderBottomLeftRadius: getPt(24),
    backgroundColor: 'rgba(0, 0, 0, 0.14)'
  },
  icon: { width: getPt(28), height: getPt(28), tintColor: Colors.white },
  text: { fontSize: FontSizes.f24, color: Colors.white }
})
