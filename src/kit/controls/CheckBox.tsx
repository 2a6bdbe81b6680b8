/*
 * Draws a round tick box that works with or without an owner's value. A given checked decides what
 * shows; otherwise the box uses its own state, which starts from defaultChecked and starts over
 * when that changes.
 */
import { useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import tick from '../../sources/icons/selected.svg'
import { Image, type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from '../../toolkit'

interface CheckBoxProps {
  /** The owner's value. Without it the box keeps its own. */
  checked?: boolean | null
  defaultChecked?: boolean
  /** Without it the box can't be pressed. */
  onSelect?: (checked: boolean) => void
  /** What it stands for, where no text in it says so. */
  accessibilityLabel?: string
  containerStyle?: StyleProp<ViewStyle>
  radioStyle?: StyleProp<ViewStyle>
}

export function CheckBox(props: CheckBoxProps) {
  const { checked, defaultChecked = false, onSelect, accessibilityLabel, containerStyle, radioStyle } = props
  const [own, setOwn] = useState({ checked: defaultChecked, from: defaultChecked })
  // Set while rendering, so React renders again at once with the new default in place of an
  // earlier press. from then equals defaultChecked, which keeps this from looping.
  if (own.from !== defaultChecked) setOwn({ checked: defaultChecked, from: defaultChecked })
  // Null counts as not given; false is a value and wins over the box's own.
  const shown = checked ?? own.checked

  const press = () => {
    // With an owner's value the own state stays as it is, and the tick moves only when the owner
    // passes a new checked.
    if (checked == null) setOwn({ ...own, checked: !own.checked })
    onSelect?.(!shown)
  }
  return (
    <TouchableOpacity
      role="checkbox"
      aria-checked={shown}
      accessibilityLabel={accessibilityLabel}
      disabled={!onSelect}
      hitSlop={getPt(20)}
      style={[styles.container, containerStyle]}
      onPress={press}
    >
      <View style={[styles.circle, shown && styles.ticked, radioStyle]}>
        {shown && <Image source={tick} fadeDuration={0} style={styles.tick} />}
      </View>
    </TouchableOpacity>
  )
}

const SIDE = getPt(32)

const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center' },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIDE,
    height: SIDE,
    borderWidth: 2 * StyleSheet.hairlineWidth,
    borderRadius: SIDE / 2,
    borderColor: Colors.text.tipsGray
  },
  ticked: { borderColor: 'transparent' },
  tick: { width: SIDE, height: SIDE }
})
