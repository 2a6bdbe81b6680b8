/*
 * Draws a short white text on a red gradient that runs from left to right. Sizes come in design
 * units and are converted here, so callers must not pass them through `getPt` first.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, Text } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'

interface CartCampaignTagProps {
  desc?: string
  /** Design units. */
  width?: number
  /**
   * Is 28 when left out, whereas a missing width is left to the layout.
   */
  height?: number
}

/** The kind of a campaign, in a word. */
export function CartCampaignTag({ desc, width, height = 28 }: CartCampaignTagProps) {
  // An empty text counts as none, so no coloured box without a word appears.
  if (!desc) return null
  return (
    <Gradient
      colors={['#FF6A6A', Colors.color_f84C4C]}
      start={{ x: 0, y: 0.5 }}
      end={{ x: 1, y: 0.5 }}
      style={[styles.tag, { width: width && getPt(width), height: getPt(height) }]}
    >
      <Text style={styles.text}>{desc}</Text>
    </Gradient>
  )
}

const styles = StyleSheet.create({
  tag: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: getPt(6), borderRadius: getPt(4) },
  text: { fontSize: FontSizes.f20, color: Colors.white }
})
