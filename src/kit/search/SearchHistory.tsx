/*
 * Shows earlier search words as chips under a title with a delete button, and folds a long list.
 * The chips are laid out first and report their height, which decides whether the list is long;
 * only then does the toggle appear. The fold is local state that the parent merely hears about,
 * while searching and deleting are left to its callbacks.
 */
import { useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import deleteIcon from '../../sources/icons/delete.svg'
import { Image, type StyleProp, StyleSheet, Text, TouchableOpacity, View, type ViewStyle } from '../../toolkit'
import { FoldArrow } from '../controls/FoldArrow'
import { RowBox } from '../controls/RowBox'
import { ChipsTitle, WordChips } from './WordChips'

export interface SearchHistoryProps {
  title?: string
  /** The newest first. */
  words: readonly string[]
  onSearch: (word: string) => void
  /** The bin was pressed. The screen asks before it deletes anything. */
  onDelete: () => void
  /**
   * Gets the state after the press: true when the list has just been opened.
   */
  onExpand?: (isExpand: boolean) => void
  style?: StyleProp<ViewStyle>
}

/**
 * The limit for folding lies above the folded height of 176. A list measured at 200 units is
 * therefore shown whole, without a toggle that would reveal next to nothing.
 */
const FOLDS_ABOVE = getPt(208)
const TWO_LINES = getPt(176)

/** What was searched before. More than two lines of it are folded away. */
export function SearchHistory({ title = '历史记录', words, onSearch, onDelete, onExpand, style }: SearchHistoryProps) {
  const [isExpand, setExpand] = useState(false)
  /** Unknown until the chips have been measured. */
  const [isLong, setLong] = useState<boolean>()
  // Stands after the hooks, which React needs to run in the same order on every render. With no
  // words the title and the bin vanish too.
  if (words.length === 0) return null
  // `isExpand` keeps its old value throughout this call, so the state and the callback get the
  // same new one.
  const toggle = () => {
    setExpand(!isExpand)
    onExpand?.(!isExpand)
  }
  // Until the measurement `isLong` is undefined and the list is folded, so a long one doesn't
  // flash open. The height comes from the chips inside the clipped view, not from that view, whose
  // height the fold limits.
  return (
    <View style={style}>
      <RowBox
        renderLeft={<ChipsTitle>{title}</ChipsTitle>}
        renderRight={
          <TouchableOpacity accessibilityLabel="清空历史" hitSlop={getPt(24)} onPress={onDelete}>
            <Image source={deleteIcon} style={styles.bin} />
          </TouchableOpacity>
        }
      />
      <View style={isLong !== false && !isExpand && styles.folded}>
        <WordChips
          words={words}
          onPress={onSearch}
          onLayout={({ nativeEvent }) => setLong(nativeEvent.layout.height > FOLDS_ABOVE)}
        />
      </View>
      {isLong && (
        <TouchableOpacity style={styles.toggle} onPress={toggle}>
          <Text style={styles.toggleText}>{isExpand ? '收起' : '展开全部'}</Text>
          <FoldArrow isOpen={isExpand} />
        </TouchableOpacity>
      )}
    </View>
  )
}

/**
 * The toggle's negative margin takes its bottom padding back out of the layout, so the press area
 * is larger than the space it claims.
 */
const styles = StyleSheet.create({
  bin: { width: getPt(32), height: getPt(32) },
  folded: { maxHeight: TWO_LINES, overflow: 'hidden' },
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    padding: getPt(24),
    marginBottom: -getPt(24)
  },
  toggleText: { fontSize: FontSizes.f24, color: Colors.text.tipsGray }
})
