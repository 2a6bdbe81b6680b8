import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { CenterTouchable } from '../../../kit/controls/CenterTouchable'
import { StyleSheet, Text, View } from '../../../toolkit'
import { screen } from '../../../toolkit/screen'

interface SheetButton {
  title: string
  disabled?: boolean
  onPress: () => void
}

/** For the panel of a sheet that ends in these buttons: their band reaches the edge of the screen. */
export const downToEdge = { paddingBottom: 0 }

/** The buttons at the foot of a sheet. The last is the main one. */
export const SheetButtons = ({ buttons }: { buttons: SheetButton[] }) => (
  <View style={styles.band}>
    {buttons.map(({ title, disabled, onPress }, index) => (
      <CenterTouchable key={title} role="button" disabled={disabled} style={styles.button} onPress={onPress}>
        {index > 0 && <View style={styles.divider} />}
        <Text style={[styles.title, index === buttons.length - 1 && styles.main, disabled && styles.disabled]}>
          {title}
        </Text>
      </CenterTouchable>
    ))}
  </View>
)

const styles = StyleSheet.create({
  band: { flexDirection: 'row', paddingBottom: screen.bottomInset, backgroundColor: Colors.color_FAFAFA },
  button: { flex: 1, height: getPt(120) },
  divider: {
    position: 'absolute',
    left: 0,
    width: StyleSheet.hairlineWidth,
    height: getPt(48),
    backgroundColor: Colors.divider.dividerGray
  },
  title: { fontSize: FontSizes.f32, fontWeight: 'bold', color: Colors.text.tipsGray },
  main: { color: Colors.brand },
  disabled: { opacity: 0.5 }
})
