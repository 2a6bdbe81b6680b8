/*
 * Draws one filter group as a title and a flow of checkable options, with a switch to unfold it
 * when there are more than three. Which options are active comes in with `data`, and a tap is only
 * reported through `onToggle`, so the fold state is all that is kept here. After unfolding, the
 * next layout event passes the group's new place to the scrolling area.
 */
import { useRef, useState } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { CenterTouchable } from '../../../kit/controls/CenterTouchable'
import { FoldArrow } from '../../../kit/controls/FoldArrow'
import { WrapFlowBox } from '../../../kit/controls/WrapFlowBox'
import { type LayoutChangeEvent, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import type { FilterGroup, FilterOption } from '../searchRecords'
import { filterLooks } from './filterLooks'

interface FilterOptionGroupProps {
  data: FilterGroup
  onToggle: (option: FilterOption) => void
  /** The group has unfolded, and now lies here in its scrolling area. */
  scrollForShowAll: (place: { y: number; height: number }) => void
}

/**
 * Three options of 174 with two gaps of 20 take 562, which fits the 566 that the panel leaves
 * between its paddings (630 less twice 32). A change to one of these widths has to keep this in
 * step.
 */
const FIRST_LINE = 3

/** The options of one attribute. All but the first line are folded away. */
export function FilterOptionGroup({ data, onToggle, scrollForShowAll }: FilterOptionGroupProps) {
  const [isExpanded, setExpanded] = useState(false)
  // Carries the wish from the tap to the layout event. It is a ref because changing it must not
  // cause a render.
  const wantsView = useRef(false)
  const options = data.attrValue.filter(({ title }) => title)
  // Options without a title are dropped, since the title is both key and label. The hooks stand
  // above this return because they have to run in the same order on every render.
  if (options.length === 0) return null

  // Names the chosen options, including those that are folded away, for example '白,灰'. When it is
  // empty, the header shows 全部 instead.
  const chosen = options.flatMap(({ title, isActive }) => (isActive ? [title] : [])).join(',')
  const fold = () => {
    // True only when the tap unfolds the group; folding it must not scroll.
    wantsView.current = !isExpanded
    setExpanded(!isExpanded)
  }
  const followLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    // The unfolded height is known only once the layout is done. Clearing the flag afterwards
    // keeps later layout changes, such as another group unfolding above, from scrolling here.
    if (wantsView.current) scrollForShowAll(nativeEvent.layout)
    wantsView.current = false
  }
  return (
    <View style={filterLooks.section} onLayout={followLayout}>
      <View style={styles.header}>
        <Text style={filterLooks.title}>{data.attrName}</Text>
        {options.length > FIRST_LINE && (
          <TouchableOpacity
            accessibilityLabel={`${isExpanded ? '收起' : '展开'}${data.attrName}`}
            hitSlop={getPt(20)}
            style={styles.fold}
            onPress={fold}
          >
            <Text numberOfLines={1} style={[styles.summary, chosen !== '' && filterLooks.chosenText]}>
              {chosen || '全部'}
            </Text>
            <FoldArrow isOpen={isExpanded} />
          </TouchableOpacity>
        )}
      </View>
      <WrapFlowBox style={styles.options}>
        {(isExpanded ? options : options.slice(0, FIRST_LINE)).map((option) => (
          <CenterTouchable
            key={option.title}
            role="checkbox"
            aria-checked={Boolean(option.isActive)}
            style={[filterLooks.box, styles.option, option.isActive && filterLooks.chosenBox]}
            onPress={() => onToggle(option)}
          >
            <Text numberOfLines={1} style={[filterLooks.text, option.isActive && filterLooks.chosenText]}>
              {option.title}
            </Text>
          </CenterTouchable>
        ))}
      </WrapFlowBox>
    </View>
  )
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center' },
  fold: { flex: 1, flexDirection: 'row', alignItems: 'center', marginLeft: getPt(24) },
  summary: { flex: 1, fontSize: FontSizes.f24, textAlign: 'right', color: Colors.text.tipsGray },
  options: { gap: getPt(20), marginTop: getPt(24) },
  option: { width: getPt(174), paddingHorizontal: getPt(8) }
})
