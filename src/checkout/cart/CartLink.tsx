/*
 * Shows a short pressable text, with an arrow after it unless `hasArrow` is false, and renders
 * nothing when there is no text.
 */
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import arrow from '../../sources/icons/arrow-right.svg'
import { Image, StyleSheet, Text, TouchableOpacity } from '../../toolkit'

interface CartLinkProps {
  text?: string
  /**
   * Colours the text and tints the arrow alike.
   */
  color: string
  hasArrow?: boolean
  onPress?: () => void
}

/** At the right end of a title line. */
export function CartLink({ text, color, hasArrow = true, onPress }: CartLinkProps) {
  // An empty text counts as none. Leaving here also keeps a bare arrow or an invisible touch area
  // from staying behind.
  if (!text) return null
  return (
    <TouchableOpacity hitSlop={reach} style={styles.link} onPress={onPress}>
      <Text style={[styles.text, { color }]}>{text}</Text>
      {hasArrow && <Image source={arrow} style={[styles.arrow, { tintColor: color }]} />}
    </TouchableOpacity>
  )
}

/** Below it the first row begins. */
const reach = { top: getPt(32), bottom: getPt(14), left: getPt(14), right: getPt(24) }

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', marginLeft: getPt(4) },
  text: { fontSize: FontSizes.f24 },
  arrow: { width: getPt(28), height: getPt(28) }
})
