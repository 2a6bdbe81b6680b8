/*
 * A bar of category tabs that is kept in step with a list scrolled by the owner. Presses and
 * growth of the list go through `choose`, which moves the mark, locks out the list for a moment
 * and calls `onTabChange`. `setIndex` works the other way: it moves the mark and calls nobody, so
 * the two sides don't echo each other. The mark is read through `current`, which fits it to the
 * present list.
 */
import { Component } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { UnderlineTabBar } from '../../../kit/controls/UnderlineTabBar'
import addIcon from '../../../sources/icons/add-round.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { Gradient } from '../../../toolkit/Gradient'
import type { AddableCategory } from '../../store/schemeLists'

export interface TabChange {
  newIndex: number
  /** Not given where the bar has chosen a new tab by itself. */
  categoryId?: number
  categoryName?: string
}

interface SchemeAnchorBarProps {
  itemList: AddableCategory[]
  onTabChange: (change: TabChange) => void
  onAddPress: () => void
}

export const ANCHOR_BAR_HEIGHT = getPt(88)

/** After a press the list scrolls past other categories, which must not take the mark. */
const SCROLL_LOCK = 500
/**
 * Milliseconds from the growth of the list to the choice of its last tab. Further growth within
 * them starts the wait again.
 */
const GROWTH_DELAY = 800

/** A tab for each category, and the button that adds one. */
export class SchemeAnchorBar extends Component<SchemeAnchorBarProps, { index: number }> {
  override state = { index: 0 }
  private lockedUntil = 0
  private growth?: ReturnType<typeof setTimeout>

  override componentDidUpdate({ itemList: before }: SchemeAnchorBarProps) {
    // The first fill of an empty list chooses nothing, and neither does a deletion. Going from 3
    // items to 4 chooses index 3; only the lengths are compared, so a new category is expected at
    // the end.
    if (before.length === 0 || this.props.itemList.length <= before.length) return
    clearTimeout(this.growth)
    // The length is read when the timer fires, so a list that has changed in the meantime still
    // gives its own last tab.
    this.growth = setTimeout(() => this.choose({ newIndex: this.props.itemList.length - 1 }), GROWTH_DELAY)
  }

  override componentWillUnmount() {
    clearTimeout(this.growth)
  }

  /** Follows the list without telling the owner. */
  setIndex(index: number) {
    // Positions outside the tabs, such as -1, are ignored, and so are reports that come before the
    // lock has run out.
    const isTab = index >= 0 && index < this.props.itemList.length
    if (isTab && index !== this.state.index && Date.now() >= this.lockedUntil) this.setState({ index })
  }

  /** The chosen tab may have been deleted. */
  private get current() {
    // A stored index of 4 with 3 tabs left gives 2. An empty list gives -1, which is the index of
    // no tab.
    return Math.min(this.state.index, this.props.itemList.length - 1)
  }

  private choose(change: TabChange) {
    // Pressing the marked tab neither renews the lock nor calls the owner.
    if (change.newIndex === this.current) return
    // The lock is set before the owner is told, because `onTabChange` may start the very scroll
    // whose reports have to be ignored.
    this.lockedUntil = Date.now() + SCROLL_LOCK
    this.setState({ index: change.newIndex })
    this.props.onTabChange(change)
  }

  private readonly press = (newIndex: number) => {
    const { categoryId, categoryName } = this.props.itemList[newIndex] ?? {}
    this.choose({ newIndex, categoryId, categoryName })
  }

  override render() {
    const labels = this.props.itemList.map(({ categoryName }) => categoryName)
    return (
      <View style={styles.bar}>
        <UnderlineTabBar
          labels={labels}
          current={this.current}
          renderTab={(index, isActive) => <Text style={[styles.tab, isActive && styles.chosen]}>{labels[index]}</Text>}
          style={styles.tabs}
          onPress={this.press}
        />
        <Gradient colors={fade} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.fade} />
        <TouchableOpacity accessibilityLabel="添加品类" style={styles.add} onPress={this.props.onAddPress}>
          <Image source={addIcon} style={styles.icon} />
        </TouchableOpacity>
      </View>
    )
  }
}

const fade = [Colors.color_F6F7F8_0, Colors.background]
/**
 * Shared by the button and the fade, whose right edge must lie where the button begins.
 */
const ADD_WIDTH = getPt(94)

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: ANCHOR_BAR_HEIGHT, paddingLeft: getPt(8), backgroundColor: Colors.background },
  tabs: { flexGrow: 1, flexShrink: 1, backgroundColor: Colors.background },
  tab: { marginHorizontal: getPt(24), fontSize: FontSizes.f28, color: Colors.text.contentGrayLight },
  chosen: { fontWeight: 'bold', color: Colors.brand },
  fade: { position: 'absolute', top: 0, bottom: 0, right: ADD_WIDTH, width: getPt(32), pointerEvents: 'none' },
  add: { alignItems: 'center', justifyContent: 'center', width: ADD_WIDTH },
  icon: { width: getPt(62), height: getPt(62) }
})
