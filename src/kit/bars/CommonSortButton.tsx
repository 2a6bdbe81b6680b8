/*
 * Draws a sort selector whose press reports a fixed direction, whether or not it is selected.
 */
import { Text } from '../../toolkit'
import { CenterTouchable } from '../controls/CenterTouchable'
import type { SortButtonProps } from './SortButton'
import { selectorText } from './selectorText'
import { directions } from './sortSelectors'

/** A selector that always sorts the same way: downwards, unless told otherwise. */
export function CommonSortButton({ tag, defaultDirection, isSelected, onPress, style }: SortButtonProps) {
  // `onPress` gets true for ascending; a missing `defaultDirection` compares unequal and gives
  // false, which means downwards.
  return (
    <CenterTouchable style={style} onPress={() => onPress?.(defaultDirection === directions.ASC)}>
      <Text style={[selectorText.tag, isSelected && [selectorText.chosen, selectorText.medium]]}>{tag}</Text>
    </CenterTouchable>
  )
}
