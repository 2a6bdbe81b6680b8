/*
 * Draws one faint, centred line of text at a fixed height, the same as that of LoadingFooter. The
 * owner decides when the list has ended and may replace the text.
 */
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, Text, View } from '../../toolkit'

/** Under a list that has no further page. */
export function NoMoreFooter({ textVal = '没有更多商品了' }: { textVal?: string }) {
  return (
    <View style={styles.footer}>
      <Text style={styles.text}>{textVal}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  footer: { alignItems: 'center', justifyContent: 'center', height: getPt(98) },
  text: { fontSize: FontSizes.f24, color: 'rgba(0, 0, 0, 0.2)' }
})
