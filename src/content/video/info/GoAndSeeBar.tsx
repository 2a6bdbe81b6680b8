/*
 * Draws a translucent bar with one line of invitation and a button, and passes a press straight to
 * goToSee. It keeps no state and decides nothing about when it is shown.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { GradientButton } from '../../../kit/controls/GradientButton'
import { StyleSheet, Text, View } from '../../../toolkit'

/** Leads a viewer who came from outside to more of the shop. */
export const GoAndSeeBar = ({ goToSee }: { goToSee: () => void }) => (
  <View style={styles.bar}>
    <Text numberOfLines={1} style={styles.words}>
      更多精彩内容等你来发现
    </Text>
    <GradientButton desc="去看看" containerStyle={styles.button} textStyle={styles.label} onPress={goToSee} />
  </View>
)

/**
 * Each radius is half of its height, 44 of 88 and 28 of 56, which rounds the ends fully. The words
 * take the width that the button leaves.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: getPt(88),
    paddingLeft: getPt(32),
    paddingRight: getPt(16),
    borderRadius: getPt(44),
    backgroundColor: 'rgba(255, 255, 255, 0.18)'
  },
  words: { flex: 1, fontSize: FontSizes.f26, color: Colors.white },
  button: { minWidth: getPt(132), height: getPt(56), borderRadius: getPt(28) },
  label: { fontSize: FontSizes.f24 }
})
