import { useEffect, useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { Animated, Easing, StyleSheet, TouchableOpacity } from '../../toolkit'

interface ToggleSwitchProps {
  value: boolean
  /** The switch moves when its owner changes `value`. */
  onValueChange: (value: boolean) => void
  disabled?: boolean
  offColor?: string
  offBorderColor?: string
  onColor?: string
  accessibilityLabel?: string
}

const TRAVEL = getPt(42)

export function ToggleSwitch(props: ToggleSwitchProps) {
  const { value, onValueChange, disabled, accessibilityLabel } = props
  const { offColor = 'white', offBorderColor = 'rgba(0,0,0,0.1)', onColor = Colors.status.themeGreen } = props
  const place = value ? TRAVEL : 0
  const [offset] = useState(() => new Animated.Value(place))
  useEffect(() => {
    Animated.timing(offset, { toValue: place, duration: 280, easing: Easing.out(Easing.back(1.2)) }).start()
    return () => offset.setValue(offset.read())
  }, [offset, place])

  const [backgroundColor, borderColor] = value ? [onColor, onColor] : [offColor, offBorderColor]
  return (
    <TouchableOpacity
      role="switch"
      aria-checked={value}
      accessibilityLabel={accessibilityLabel}
      disabled={disabled}
      activeOpacity={0.8}
      hitSlop={10}
      style={[styles.track, { backgroundColor, borderColor }, disabled && styles.disabled]}
      onPress={() => onValueChange(!value)}
    >
      <Animated.View
        style={[styles.knob, !value && styles.knobOff, { borderColor, transform: [{ translateX: offset }] }]}
      />
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  track: {
    justifyContent: 'center',
    width: getPt(88),
    height: getPt(48),
    borderWidth: getPt(4),
    borderRadius: getPt(24)
  },
  disabled: { opacity: 0.5 },
  knob: {
    width: getPt(40),
    height: getPt(40),
    margin: getPt(-2),
    borderRadius: getPt(22),
    backgroundColor: Colors.white
  },
  knobOff: { width: getPt(44), height: getPt(44), borderWidth: getPt(2) }
})
