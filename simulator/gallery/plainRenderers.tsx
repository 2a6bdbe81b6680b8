/*
 * Supplies simple renderers for an anchor bar and two endless lists, keyed by the names in
 * `Renderers`. The lists share one component that reports its creation, draws a numbered card per
 * item and passes on the signal that the end was reached. The bar is a class because its owner
 * steers it through methods on a ref, while presses travel the other way through `onTabChange`.
 */
import { Component, useEffect } from 'react'
import { Colors } from '../../src/foundation/theme/Colors'
import type { AnchorBarRef, RendererProps, Renderers } from '../../src/layout/container/renderer'
import { StyleSheet, Text, TouchableOpacity, View } from '../../src/toolkit'
import { List } from '../../src/toolkit/List'

/** Stand in for renderers that are still to come, with all that the page asks of them. */

function GrowingList({ title, onCreated, onEndReached, items = [] }: GrowingListProps) {
  // The empty dependency list makes this run after mounting and not after later renders, so new
  // items do not announce the list again.
  useEffect(() => onCreated(), [])
  return (
    <List
      followPage
      numColumns={2}
      data={items}
      onEndReached={onEndReached}
      renderItem={({ index }) => <Text style={styles.card}>{`${title} ${index + 1}`}</Text>}
    />
  )
}

interface GrowingListProps {
  title: string
  /**
   * When left out it counts as an empty list, so nothing is drawn until items arrive.
   */
  items?: unknown[]
  onCreated: () => void
  onEndReached: () => void
}

class AnchorBar extends Component<RendererProps<'ANCHOR_BAR'>> implements AnchorBarRef {
  /**
   * `defaultShow` is read once, at construction; later changes of that prop have no effect, and
   * `show` must be used. With `??` an absent value means shown, while an explicit false stays
   * hidden.
   */
  override state = { current: 0, isStuck: false, isShown: this.props.defaultShow ?? true }

  /**
   * Like the two setters below, skips `setState` when nothing changes, so a caller may repeat the
   * same value, for instance while scrolling, without causing renders.
   */
  setSticked(isStuck: boolean) {
    if (isStuck !== this.state.isStuck) this.setState({ isStuck })
  }
  show(isShown: boolean) {
    if (isShown !== this.state.isShown) this.setState({ isShown })
  }
  setIndex(current: number) {
    if (current !== this.state.current) this.setState({ current })
  }

  /**
   * A press does not move the highlight. It reports the current index, the pressed one and the
   * list, and the highlight follows when the owner calls `setIndex`. While hidden the bar draws
   * nothing but stays mounted, so its index and stuck state survive.
   */
  override render() {
    const { current, isStuck, isShown } = this.state
    const { itemList, onTabChange } = this.props
    if (!isShown) return null
    return (
      <View style={[styles.bar, isStuck && styles.stuck]}>
        {itemList.map(({ key, title }, index) => (
          <TouchableOpacity key={key} onPress={() => onTabChange(current, index, itemList)}>
            <Text style={[styles.tab, index === current && styles.chosen]}>{title}</Text>
          </TouchableOpacity>
        ))}
      </View>
    )
  }
}

/**
 * The lists rename `itemList` to `items` and hand on the remaining props, among them the two
 * callbacks that `GrowingList` requires.
 */
export const plainRenderers: Renderers = {
  ANCHOR_BAR: AnchorBar,
  GUESSLIKE: ({ itemList, ...props }) => <GrowingList title="猜你喜欢" items={itemList} {...props} />,
  CONTENT: ({ itemList, ...props }) => <GrowingList title="文章" items={itemList} {...props} />
}

const styles = StyleSheet.create({
  card: { width: '50%', height: 120, padding: 12, borderWidth: 4, borderColor: '#F6F7F8', backgroundColor: '#fff' },
  bar: { flexDirection: 'row', justifyContent: 'space-around', height: 44, backgroundColor: '#fff' },
  stuck: { backgroundColor: '#E3F6F7' },
  tab: { padding: 8, lineHeight: 28 },
  chosen: { color: Colors.brand, fontWeight: 'bold' }
})
