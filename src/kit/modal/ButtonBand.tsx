import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'

interface BandButton {
  title?: string
  color?: string
  backgroundColor?: string
  /** Draws it as if it could do nothing; it is pressed all the same. */
  isDimmed?: boolean
  disabled?: boolean
  onPress: () => void
}

/** For the panel that ends in a band of buttons, which reaches the edge of the screen. */
export const downToEdge = { paddingBottom: 0 }

/** Equal buttons at the foot of a dialog. The last is the main one. */
export const ButtonBand = ({ buttons }: { buttons: BandButton[] }) => (
  <View style={styles.band}>
    {buttons.map(({ title, color, backgroundColor, isDimmed, disabled, onPress }, index) => (
      <TouchableOpacity
        key={index}
        role="button"
        activeOpacity={0.6}
        disabled={disabled}
        style={[styles.button, { backgroundColor }, (isDimmed || disabled) && styles.dimmed]}
        onPress={onPress}
      >
        {index > 0 && <View style={styles.divider} />}
        <Text
          numberOfLines={1}
          style={[styles.title, index === buttons.length - 1 && styles.main, color ? { color } : undefined]}
        >
          {title}
        </Text>
      </TouchableOpacity>
    ))}
  </View>
)

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignSelf: 'stretch',
    height: getPt(120) + screen.bottomInset,
    paddingBottom: screen.bottomInset,
    backgroundColor: Colors.color_FAFAFA
  },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: getPt(16) },
  dimmed: { opacity: 0.4 },
  title: { fontSize: FontSizes.f32, fontWeight: 'bold', color: Colors.text.contentGray },
  main: { color: Colors.brand },
  divider: {
    position: 'absolute',
    left: 0,
    width: StyleSheet.hairlineWidth,
    height: getPt(48),
    backgroundColor: Colors.divider.dividerGray
  }
})
