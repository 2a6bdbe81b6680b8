import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, Text, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { LoadingIcon } from '../status/LoadingIcon'
import { CenterTouchable } from './CenterTouchable'

const looks = {
  ready: { backgroundColor: Colors.brand, color: Colors.white },
  pale: { backgroundColor: Colors.color_AFE6EA, color: Colors.white },
  grey: { backgroundColor: Colors.color_E6E6E6, color: Colors.text.tipsGray }
}

interface FootButtonProps {
  text: string
  /** Unless it is disabled too, it can be pressed in every look. */
  look?: keyof typeof looks
  disabled?: boolean
  isBusy?: boolean
  /** It stands on a white ground of its own. */
  hasGround?: boolean
  onPress: () => void
}

/** The one wide button at the foot of a screen, above the device's own gestures. */
export function FootButton({ text, look = 'ready', disabled, isBusy, hasGround, onPress }: FootButtonProps) {
  const { backgroundColor, color } = looks[look]
  return (
    <View style={hasGround && styles.ground}>
      <CenterTouchable
        role="button"
        activeOpacity={0.9}
        disabled={disabled}
        style={[styles.button, { backgroundColor }]}
        onPress={onPress}
      >
        {isBusy && <LoadingIcon iconType="white" />}
        <Text style={[styles.text, { color }]}>{text}</Text>
      </CenterTouchable>
    </View>
  )
}

const styles = StyleSheet.create({
  ground: { backgroundColor: Colors.white },
  button: {
    flexDirection: 'row',
    gap: getPt(12),
    height: getPt(88),
    marginTop: getPt(16),
    marginHorizontal: getPt(32),
    marginBottom: getPt(24) + screen.bottomInset,
    borderRadius: getPt(44)
  },
  text: { fontSize: FontSizes.f30, fontWeight: '500' }
})
