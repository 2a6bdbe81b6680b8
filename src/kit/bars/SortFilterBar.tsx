/*
 * Lays out selectors in a row and keeps the index of the selected one, from which each button
 * learns whether it is selected. A press first tells the owner and then moves the selection.
 * Directions live in the buttons themselves, so the bar only passes on what they report. A panel
 * selector stays outside all this and merely calls openOrClosePanel.
 */
import { type Ref, useImperativeHandle, useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { type StyleProp, StyleSheet, View, type ViewStyle } from '../../toolkit'
import { CommonSortButton } from './CommonSortButton'
import { FilterButton, type FilterButtonProps } from './FilterButton'
import { SortButton } from './SortButton'
import type { SortSelector } from './sortSelectors'

interface SortFilterBarProps {
  selectorList?: SortSelector[]
  /**
   * The index counts all members of selectorList, panel selectors included.
   */
  onSelected?: (index: number, isAscending: boolean) => void
  openOrClosePanel?: () => void
  /** Its first member is the place that is selected at the start. */
  conditionTabSelectArr?: number[]
  BarStyle?: StyleProp<ViewStyle>
  ShowPanelSelectorTextStyle?: FilterButtonProps['textStyle']
  ref?: Ref<SortFilterBarRef>
}

export interface SortFilterBarRef {
  /** Selects again what was selected at the start. */
  reset(): void
}

/** Selectors side by side, of which at most one is selected. */
export function SortFilterBar(props: SortFilterBarProps) {
  const { selectorList = [], onSelected, openOrClosePanel, BarStyle, ShowPanelSelectorTextStyle, ref } = props
  const first = props.conditionTabSelectArr?.[0]
  // Index 0 is a valid start, hence the check of the type and not of truth. -1 matches no
  // selector, so nothing is selected.
  const start = typeof first === 'number' ? first : -1
  const [selectIndex, select] = useState(start)
  // Built anew at each render, so a reset follows the latest props, though a change of them alone
  // doesn't move the selection.
  useImperativeHandle(ref, () => ({ reset: () => select(start) }))

  const renderSelector = ({ tag, type, defaultDirection }: SortSelector, index: number) => {
    const common = { tag, style: styles.selector }
    if (type === 'showPanel')
      return <FilterButton key={index} {...common} textStyle={ShowPanelSelectorTextStyle} onPress={openOrClosePanel} />
    const Selector = type === 'common' ? CommonSortButton : SortButton
    const press = (isAscending: boolean) => {
      // Called for a selector that is already selected too, since a press may turn its direction
      // over.
      onSelected?.(index, isAscending)
      select(index)
    }
    return (
      <Selector
        key={index}
        {...common}
        defaultDirection={defaultDirection}
        isSelected={index === selectIndex}
        onPress={press}
      />
    )
  }
  return <View style={[styles.bar, BarStyle]}>{selectorList.map(renderSelector)}</View>
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: getPt(88), backgroundColor: Colors.white },
  selector: { flex: 1, paddingTop: getPt(26), paddingBottom: getPt(22) }
})
