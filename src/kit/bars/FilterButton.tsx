/*
 * Draws a label with a filter icon beside it and passes a press on to the caller, who keeps the
 * state of the panel.
 */
import { getPt } from '../../foundation/theme/Theme'
import { pictures } from '../../settings'
import { type ImageStyle, type StyleProp, StyleSheet, Text, type TextStyle, type ViewStyle } from '../../toolkit'
import { CenterTouchable } from '../controls/CenterTouchable'
import { BaseImage } from '../images/BaseImage'
import { selectorText } from './selectorText'

export interface FilterButtonProps {
  tag?: string
  /** The filter panel shall open or close. */
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  /** Style of the text and of the icon. */
  textStyle?: StyleProp<TextStyle & ImageStyle>
}

/**
 * `textStyle` comes last for both text and icon, so one colour or size given there overrides the
 * defaults of both.
 */
export function FilterButton({ tag, onPress, style, textStyle }: FilterButtonProps) {
  // The wrapper calls `onPress` without arguments, so the press event doesn't reach the caller.
  return (
    <CenterTouchable style={[styles.button, style]} onPress={() => onPress?.()}>
      <Text style={[selectorText.tag, selectorText.chosen, selectorText.medium, textStyle]}>{tag}</Text>
      <BaseImage source={pictures.filter} style={[styles.icon, textStyle]} />
    </CenterTouchable>
  )
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row' },
  icon: { width: getPt(24), height: getPt(24), marginLeft: getPt(4) }
})
