/*
 * Shows hints that roll by, and hands the one in view to its owner on a press. The roller reports
 * each turn by its index, which is kept as state; the hint is looked up from it at every render,
 * so the box and its button pass on the same text.
 */
import { useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import searchIcon from '../../sources/icons/search.svg'
import { type StyleProp, StyleSheet, Text, TouchableOpacity, type ViewStyle } from '../../toolkit'
import { BaseImage } from '../images/BaseImage'
import { RollingHints } from './RollingHints'

export interface SearchHintBoxProps {
  /**
   * Without hints the box still works as a button, and both callbacks get undefined.
   */
  searchBannerList?: string[]
  /** The box was pressed while this hint showed. */
  onSearch?: (hint?: string) => void
  /** The button was pressed while this hint showed. */
  onButtonConfirm?: (hint?: string) => void
  style?: StyleProp<ViewStyle>
}

/** A search box that can't be typed into. It offers one hint after the other. */
export function SearchHintBox({ searchBannerList = [], onSearch, onButtonConfirm, style }: SearchHintBoxProps) {
  const [shown, setShown] = useState(0)
  // The index can outlive its list: if the third of three hints showed (index 2) and a list of one
  // arrives, the lookup finds nothing and the first hint stands in until the next turn.
  const hint = searchBannerList[shown] ?? searchBannerList[0]
  return (
    <TouchableOpacity style={[styles.box, style]} onPress={() => onSearch?.(hint)}>
      <BaseImage source={searchIcon} style={styles.icon} />
      {searchBannerList.length > 0 && <RollingHints hints={searchBannerList} onTurn={setShown} style={styles.hints} />}
      <TouchableOpacity style={styles.button} onPress={() => onButtonConfirm?.(hint)}>
        <Text style={styles.buttonText}>搜索</Text>
      </TouchableOpacity>
    </TouchableOpacity>
  )
}

/**
 * The automatic left margin keeps the button at the right edge even when no hints fill the space
 * between.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: getPt(64),
    paddingLeft: getPt(20),
    paddingRight: getPt(4),
    borderWidth: getPt(1),
    borderColor: Colors.color_00BBBF,
    borderRadius: getPt(10),
    backgroundColor: Colors.white
  },
  icon: { width: getPt(28), height: getPt(28), tintColor: Colors.text.tipsGrayLight },
  hints: { flex: 1, height: getPt(54), marginLeft: getPt(12) },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: getPt(96),
    height: getPt(54),
    marginLeft: 'auto',
    borderRadius: getPt(8),
    backgroundColor: Colors.color_00BBBF
  },
  buttonText: { fontSize: FontSizes.f28, color: Colors.white }
})
