/*
 * Draws a wide rounded button in one of three looks, with a spinner before the text while the
 * owner is busy. It keeps no state of its own.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { LoadingIcon } from '../../kit/status/LoadingIcon'
import { StyleSheet, Text } from '../../toolkit'
import { screen } from '../../toolkit/screen'

/**
 * Background and text colour are chosen as a pair. The keys also make up the type of `look`, so a
 * new entry becomes a permitted value at once.
 */
const looks = {
  ready: { backgroundColor: Colors.brand, color: Colors.white },
  pale: { backgroundColor: Colors.color_AFE6EA, color: Colors.white },
  grey: { backgroundColor: Colors.color_E6E6E6, color: Colors.text.tipsGray }
}

interface SubmitButtonProps {
  text: string
  /** It can be pressed in every look. */
  look?: keyof typeof looks
  /**
   * Changes the drawing alone; `onPress` is passed on as before.
   */
  isBusy?: boolean
  onPress: () => void
}

/** The wide button at the foot of a screen. */
export function SubmitButton({ text, look = 'ready', isBusy, onPress }: SubmitButtonProps) {
  const { backgroundColor, color } = looks[look]
  return (
    <CenterTouchable role="button" activeOpacity={0.9} style={[styles.button, { backgroundColor }]} onPress={onPress}>
      {isBusy && <LoadingIcon iconType="white" />}
      <Text style={[styles.text, { color }]}>{text}</Text>
    </CenterTouchable>
  )
}

/**
 * The radius of 44 is half the height of 88, which makes the ends half circles, so the two change
 * together. The bottom inset is read once, when the module loads.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    gap: getPt(12),
    height: getPt(88),
    marginTop: getPt(24),
    marginHorizontal: getPt(32),
    marginBottom: getPt(24) + screen.bottomInset,
    borderRadius: getPt(44)
  },
  text: { fontSize: FontSizes.f30, fontWeight: '500' }
})
