/*
 * Draws a tag with two triangles and keeps the sort direction, while the owner keeps the
 * selection. A press works out the next direction, stores it and reports it; the owner then
 * normally answers by setting isSelected, and the following render fits the stored direction to
 * that.
 */
import { useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import triangle from '../../sources/icons/triangle-up.svg'
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from '../../toolkit'
import { CenterTouchable } from '../controls/CenterTouchable'
import { selectorText } from './selectorText'
import { directions, type SortDirection } from './sortSelectors'

export interface SortButtonProps {
  tag?: string
  /** The first press sorts this way. */
  defaultDirection?: SortDirection
  isSelected?: boolean
  /** Called with whether it now sorts upwards. */
  onPress?: (isAscending: boolean) => void
  style?: StyleProp<ViewStyle>
}

/** A selector that turns its direction over with every press. It loses the direction with the selection. */
export function SortButton(props: SortButtonProps) {
  const { tag, defaultDirection = directions.ASC, isSelected = false, onPress, style } = props
  // An unselected button has no direction, so neither triangle is tinted.
  const usual = isSelected ? defaultDirection : directions.UNDEFINED
  const [state, setState] = useState({ direction: usual as string, defaultDirection, isSelected })
  // State set during render makes React render again at once, before the children. The new state
  // holds the values compared here, so this ends after one round.
  if (state.defaultDirection !== defaultDirection || state.isSelected !== isSelected) {
    // A press stores its direction before the selection arrives, and this keeps it from being
    // overwritten. Losing the selection, or a new default, falls back to the usual direction.
    const keeps = isSelected && state.defaultDirection === defaultDirection
    setState({ direction: keeps ? state.direction : usual, defaultDirection, isSelected })
  }

  const press = () => {
    const opposite = state.direction === directions.ASC ? directions.DESC : directions.ASC
    // With ASC as default, presses give ASC, DESC, ASC. A button selected without a press, as by a
    // reset of its bar, still has no direction, so it starts with the default as well.
    const direction = isSelected && state.direction !== directions.UNDEFINED ? opposite : defaultDirection
    setState({ ...state, direction })
    onPress?.(direction === directions.ASC)
  }
  const tint = (direction: SortDirection) => state.direction === direction && styles.chosen
  return (
    <CenterTouchable style={[styles.button, style]} onPress={press}>
      <Text style={[selectorText.tag, state.direction !== directions.UNDEFINED && selectorText.chosen]}>{tag}</Text>
      <View style={styles.triangles}>
        <Image source={triangle} style={[styles.triangle, tint(directions.ASC)]} />
        <Image source={triangle} style={[styles.triangle, styles.down, tint(directions.DESC)]} />
      </View>
    </CenterTouchable>
  )
}

const SIDE = getPt(14)

const styles = StyleSheet.create({
  button: { flexDirection: 'row' },
  triangles: { marginLeft: getPt(8), gap: getPt(4) },
  triangle: { width: SIDE, height: SIDE },
  down: { transform: [{ rotate: '180deg' }] },
  chosen: { tintColor: Colors.brand }
})
