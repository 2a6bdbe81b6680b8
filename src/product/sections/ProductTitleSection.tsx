/*
 * Draws the title, with an optional market label in front of it, and the description below. The
 * label sits inside the heading text rather than beside it, so it flows with the words and a
 * second line of the title starts at the left edge, under the label.
 */
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { AccentGradient } from '../../kit/cards/AccentGradient'
import { StyleSheet, Text, View } from '../../toolkit'

interface ProductTitleSectionProps {
  productTitle?: string
  productDesc?: string
  marketLabelText?: string
}

export function ProductTitleSection({ productTitle, productDesc, marketLabelText }: ProductTitleSectionProps) {
  return (
    <View style={styles.section}>
      <Text role="heading" style={styles.title}>
        {marketLabelText ? (
          <AccentGradient style={styles.label}>
            <Text style={styles.labelText}>{marketLabelText}</Text>
          </AccentGradient>
        ) : null}
        {productTitle}
      </Text>
      <Text style={styles.desc}>{productDesc}</Text>
    </View>
  )
}

/**
 * The label is lifted by 4 units within the title's line of 44. Its minimum width keeps a very
 * short label from shrinking to a sliver.
 */
const styles = StyleSheet.create({
  section: { gap: getPt(8), paddingHorizontal: getPt(32), paddingTop: getPt(20), paddingBottom: getPt(24) },
  title: { fontSize: getPt(30), lineHeight: getPt(44), fontWeight: '500', color: Colors.text.titleGray },
  label: {
    top: -getPt(4),
    alignItems: 'center',
    minWidth: getPt(44),
    marginRight: getPt(8),
    borderRadius: getPt(6)
  },
  labelText: { fontSize: getPt(18), lineHeight: getPt(26), color: Colors.white },
  desc: { fontSize: getPt(22), lineHeight: getPt(32), color: Colors.text.tipsGray }
})
