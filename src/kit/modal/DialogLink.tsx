/*
 * Draws a pressable, centred line of text in the brand colour, or nothing at all when there is no
 * text, so a dialog can pass its optional link along without checking it first.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { type StyleProp, StyleSheet, Text, type ViewStyle } from '../../toolkit'
import { CenterTouchable } from '../controls/CenterTouchable'

interface DialogLinkProps {
  /** Without one there is no line. */
  text?: string
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

/** A line of a dialog that leads somewhere else. */
export function DialogLink({ text, onPress, style }: DialogLinkProps) {
  // An empty string counts as no text too.
  if (!text) return null
  return (
    <CenterTouchable hitSlop={getPt(20)} style={style} onPress={onPress}>
      <Text style={styles.text}>{text}</Text>
    </CenterTouchable>
  )
}

const styles = StyleSheet.create({
  text: { fontSize: FontSizes.f28, textAlign: 'center', color: Colors.brand }
})
