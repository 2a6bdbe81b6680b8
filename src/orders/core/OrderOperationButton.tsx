/*
 * Draws one operation button, either filled with a gradient or outlined, and passes its press on
 * unless it is disabled.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, Text, TouchableOpacity } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'

interface OrderOperationButtonProps {
  desc: string
  highlight?: boolean
  /** Its outline and its text have the shop's colour. */
  accent?: boolean
  /** It is faded, and swallows presses. */
  isDisable?: boolean
  onPress: () => void
}

/**
 * Drawn from left to right, since start and end both lie at half height.
 */
const colors = [Colors.color_5FD1DB, Colors.brand]

/** A button under an order. The row that holds several keeps them 12 units apart. */
export function OrderOperationButton({ desc, highlight, accent, isDisable, onPress }: OrderOperationButtonProps) {
  // Later styles win, so the accent colour replaces the grey outline and also the white text of a
  // highlighted button. A pressed button fades to 0.7, but a disabled one stays at its own
  // opacity, or a press would make it brighter.
  return (
    <TouchableOpacity
      role="button"
      hitSlop={{ top: getPt(10), bottom: getPt(10) }}
      activeOpacity={isDisable ? FADED : 0.7}
      style={[styles.button, !highlight && styles.outlined, accent && styles.accentLine, isDisable && styles.faded]}
      onPress={() => isDisable || onPress()}
    >
      {highlight && <Gradient colors={colors} start={{ x: 0, y: 0.5 }} end={{ x: 1, y: 0.5 }} style={styles.ground} />}
      <Text style={[styles.text, highlight && styles.white, accent && styles.accentText]}>{desc}</Text>
    </TouchableOpacity>
  )
}

/**
 * Must stand above `styles`, which reads it as soon as the module loads. The component reads it
 * only when drawn.
 */
const FADED = 0.4

/**
 * The text is positioned so that it is painted over the absolutely placed gradient before it.
 */
const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: getPt(146),
    height: getPt(62),
    borderRadius: getPt(6)
  },
  ground: { ...StyleSheet.absoluteFill, borderRadius: getPt(6) },
  outlined: { borderWidth: StyleSheet.hairlineWidth, borderColor: Colors.text.tipsGrayLight },
  accentLine: { borderColor: Colors.brand },
  accentText: { color: Colors.brand },
  faded: { opacity: FADED },
  text: { position: 'relative', fontSize: FontSizes.f24, color: Colors.text.contentGray },
  white: { color: Colors.white }
})
