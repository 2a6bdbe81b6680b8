import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from '../../../toolkit'

interface MerchantReplyTextProps {
  label?: string
  labelColor?: string
  content?: string
  contentColor?: string
  /** In design units. */
  textSize?: number
  style?: StyleProp<ViewStyle>
  /** Its place among several replies: only the first is set off from what stands above. */
  indexs?: number
  hasBorder?: boolean
}

/** The shop's answer to an evaluation. Its text runs on behind the label and wraps under it. */
export function MerchantReplyText(props: MerchantReplyTextProps) {
  const { label = '澜朵回复：', content, textSize = 30, indexs = 0, hasBorder = true, style } = props
  const { labelColor = Colors.text.tipsGray, contentColor = Colors.text.contentGray } = props
  const type = { fontSize: getPt(textSize), lineHeight: getPt(textSize * 1.5) }
  const isFirst = indexs === 0
  return (
    <View style={[isFirst && styles.setOff, isFirst && hasBorder && styles.border, style]}>
      <Text style={[type, { color: contentColor }]}>
        <Text style={[type, { color: labelColor }]}>{label}</Text>
        {content}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  setOff: { paddingTop: getPt(22) },
  border: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Colors.divider.dividerGray }
})
