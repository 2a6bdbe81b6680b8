/*
 * Wraps the gradient button in a white strip that keeps clear of the device's bottom inset. The
 * styles follow the spread props, so the look is the same wherever it is used.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { GradientButton, type GradientButtonProps } from '../../kit/controls/GradientButton'
import { StyleSheet, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'

/** The one wide button at the bottom of a page, above the device's own gestures. */
export function FootButton(props: Pick<GradientButtonProps, 'desc' | 'enable' | 'onPress'>) {
  return (
    <View style={styles.foot}>
      <GradientButton {...props} containerStyle={styles.button} textStyle={styles.text} />
    </View>
  )
}

/**
 * The inset is added after scaling, as it is not passed through getPt. It is read once, when the
 * module loads.
 */
const styles = StyleSheet.create({
  foot: {
    paddingTop: getPt(16),
    paddingHorizontal: getPt(32),
    paddingBottom: getPt(24) + screen.bottomInset,
    backgroundColor: Colors.white
  },
  button: { borderRadius: getPt(44) },
  text: { fontSize: FontSizes.f30, fontWeight: '500' }
})
