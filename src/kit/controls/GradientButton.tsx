/*
 * Draws a button on a horizontal gradient, with one line of text and, if given, a second one below
 * it. The gradient is the outer box and carries the size, the rounding and the caller's container
 * style, while the touchable inside fills it and takes the press. With `enable` false the whole
 * box is dimmed and the touchable is disabled.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { type StyleProp, StyleSheet, Text, type TextStyle, type ViewStyle } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'
import { CenterTouchable } from './CenterTouchable'

export interface GradientButtonProps {
  /** From left to right. */
  colorArr?: string[]
  /** Where each colour lies, 0 to 1. */
  colorOffsetArr?: number[]
  desc?: string
  /** A second, smaller line. */
  subDes?: string
  enable?: boolean
  onPress?: () => void
  containerStyle?: StyleProp<ViewStyle>
  /**
   * Applies to both lines: a font size given here also replaces the smaller one of the second
   * line, unless `subTextStyle` sets its own.
   */
  textStyle?: StyleProp<TextStyle>
  subTextStyle?: StyleProp<TextStyle>
}

export function GradientButton({
  colorArr = [Colors.color_5FD1DB, Colors.brand],
  colorOffsetArr = [0, 1],
  desc = '',
  subDes = '',
  enable = true,
  onPress,
  containerStyle,
  textStyle,
  subTextStyle
}: GradientButtonProps) {
  // `containerStyle` comes last, so it can override the size, the rounding and even the dimming.
  return (
    <Gradient
      colors={colorArr}
      locations={colorOffsetArr}
      start={{ x: 0, y: 0.5 }}
      end={{ x: 1, y: 0.5 }}
      style={[styles.button, !enable && styles.disabled, containerStyle]}
    >
      <CenterTouchable activeOpacity={0.9} disabled={!enable} style={styles.touchable} onPress={onPress}>
        <Text numberOfLines={1} style={[styles.text, textStyle]}>
          {desc}
        </Text>
        {subDes ? (
          <Text numberOfLines={1} style={[styles.text, styles.subText, textStyle, subTextStyle]}>
            {subDes}
          </Text>
        ) : null}
      </CenterTouchable>
    </Gradient>
  )
}

const styles = StyleSheet.create({
  button: {
    minWidth: getPt(218),
    height: getPt(88),
    borderRadius: getPt(6),
    overflow: 'hidden'
  },
  disabled: { opacity: 0.5 },
  touchable: { flex: 1, paddingHorizontal: getPt(24) },
  text: { fontSize: FontSizes.f28, color: Colors.white },
  subText: { fontSize: FontSizes.f24 }
})
