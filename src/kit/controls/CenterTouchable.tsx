/*
 * A touchable that centres its content; callers can replace the opacity and add to the style.
 */
import { StyleSheet, TouchableOpacity, type TouchableProps } from '../../toolkit'

interface CenterTouchableProps extends TouchableProps {
  /** Callers pass it; it draws nothing. */
  shadow?: boolean
}

export function CenterTouchable({ shadow, style, ...rest }: CenterTouchableProps) {
  // shadow is kept out of rest, so it doesn't reach TouchableOpacity.
  return <TouchableOpacity activeOpacity={0.6} {...rest} style={[styles.box, style]} />
}

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } })
