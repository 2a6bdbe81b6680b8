/*
 * Draws a centred line of text, with a turning icon before it unless showLoading is false. Its
 * height equals that of NoMoreFooter, so the list keeps its length when one replaces the other.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, Text, View } from '../../toolkit'
import { LoadingIcon } from './LoadingIcon'

interface LoadingFooterProps {
  showLoading?: boolean
  /**
   * An empty text is drawn as given; only undefined brings the default.
   */
  desc?: string
}

/** Under a list whose next page loads. */
export function LoadingFooter({ showLoading = true, desc = '加载中…' }: LoadingFooterProps) {
  return (
    <View style={styles.footer}>
      {showLoading && <LoadingIcon style={styles.icon} />}
      <Text style={styles.text}>{desc}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  footer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: getPt(98) },
  icon: { marginRight: getPt(12) },
  text: { fontSize: FontSizes.f24, color: Colors.text.tipsGray }
})
