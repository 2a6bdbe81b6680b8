/*
 * Draws a scrolling strip of tabs and keeps the chosen one in the middle. The choice changes from
 * two sides: by a press, which also calls onTabChange, and by setIndex, through which the holder
 * of the ref follows the page. A press on another tab starts a pause in which setIndex does
 * nothing. A new choice changes the size of its tab, whose layout event makes the strip scroll,
 * using the widths stored by the two measuring callbacks.
 */
import { Component, createRef } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt, Theme } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import type { AnchorBarRef, RendererProps } from '../../layout/container/renderer'
import {
  type LayoutChangeEvent,
  ScrollView,
  type ScrollViewProps,
  type ScrollViewRef,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ViewStyle
} from '../../toolkit'

interface AnchorBarWidgetProps
  extends Partial<Omit<RendererProps<'ANCHOR_BAR'>, 'ref'>>,
    Pick<ScrollViewProps, 'style' | 'onScroll' | 'onScrollEndDrag' | 'onLayout'> {
  /** The tab chosen at first. */
  index?: number
}

interface AnchorBarWidgetState {
  sticked: boolean
  current: number
  show: boolean
}

/** After a press the page passes other sections on its way: their tabs must not light up. */
const SYNC_PAUSE = 500

/** Tabs that lead to the sections of a long page, and show in which one the shopper is. */
export class AnchorBarWidget extends Component<AnchorBarWidgetProps, AnchorBarWidgetState> implements AnchorBarRef {
  /**
   * The props index and defaultShow count only when the bar is mounted; later changes to them
   * don't reach the state.
   */
  override state = { sticked: false, current: this.props.index ?? 0, show: this.props.defaultShow ?? true }

  private readonly strip = createRef<ScrollViewRef>()
  /**
   * Both widths stay out of the state because nothing drawn depends on them; they are read only
   * when a tab is centred.
   */
  private stripWidth = 0
  private contentWidth = 0
  /**
   * Defined exactly as long as setIndex has to be ignored, so the timer must clear the field when
   * it fires.
   */
  private pause?: ReturnType<typeof setTimeout>

  override componentWillUnmount() {
    clearTimeout(this.pause)
  }

  setSticked(sticked: boolean) {
    // A null from the updater skips the render, so callers may repeat the same value as often as
    // they like.
    this.setState((state) => (state.sticked === sticked ? null : { sticked }))
  }

  show(show: boolean) {
    this.setState((state) => (state.show === show ? null : { show }))
  }

  setIndex(current: number) {
    // Does not call onTabChange: a choice that follows the page is not reported back as a press.
    if (!this.pause) this.setState((state) => (state.current === current ? null : { current }))
  }

  scrollTo({ x = 0, y = 0 }: { x?: number; y?: number }) {
    this.strip.current?.scrollTo({ x, y, animated: true })
  }

  private press(index: number) {
    const { itemList = [], onTabChange } = this.props
    const { current } = this.state
    // Another press within the pause starts the full 500 ms again, counted from the last one.
    if (index !== current) {
      this.setState({ current: index })
      clearTimeout(this.pause)
      this.pause = setTimeout(() => {
        this.pause = undefined
      }, SYNC_PAUSE)
    }
    // Called for the chosen tab too, then with the same index twice. The first argument is the
    // index from before the press.
    onTabChange?.(current, index, itemList)
  }

  /** The chosen tab is wider than the others, so every choice lays it out anew. */
  private centre(index: number, { nativeEvent: { layout } }: LayoutChangeEvent) {
    if (index !== this.state.current) return
    requestAnimationFrame(() => {
      // A tab at 400, 100 wide, in a strip of 300 gives 400 + (100 - 300) / 2 = 300. Content of
      // 550 limits that to 250. Early tabs, or content narrower than the strip, give a negative
      // number, which becomes 0.
      const centred = layout.x + (layout.width - this.stripWidth) / 2
      this.scrollTo({ x: Math.max(0, Math.min(centred, this.contentWidth - this.stripWidth)) })
    })
  }

  private readonly measureStrip = (event: LayoutChangeEvent) => {
    this.stripWidth = event.nativeEvent.layout.width
    this.props.onLayout?.(event)
  }

  private readonly measureContent = (width: number) => {
    this.contentWidth = width
  }

  private readonly renderTab = ({ key, title }: { key: number; title: string }, index: number) => {
    const { color, selectColor, tabColor, selectTabColor } = this.props
    const isChosen = index === this.state.current
    // With || an empty colour falls back to the theme as well, not just a missing one.
    const ink = isChosen ? selectColor || Colors.brand : color || Colors.text.titleGray
    return (
      <TouchableOpacity
        key={key}
        role="tab"
        aria-selected={isChosen}
        style={styles.tab}
        onLayout={(event) => this.centre(index, event)}
        onPress={() => this.press(index)}
      >
        <View
          style={[
            styles.pill,
            isChosen && styles.chosenPill,
            { backgroundColor: isChosen ? selectTabColor : tabColor }
          ]}
        >
          <Text style={[styles.title, isChosen && styles.chosenTitle, { color: ink }]}>{title}</Text>
        </View>
      </TouchableOpacity>
    )
  }

  override render() {
    const { itemList = [], headerImage, headerImageOnTop, style, onScroll, onScrollEndDrag } = this.props
    const { sticked, show } = this.state
    // A stuck bar without a headerImageOnTop has no picture at all; it doesn't keep headerImage.
    const ground = sticked ? headerImageOnTop : headerImage
    return (
      <View style={[styles.bar, !show && styles.collapsed]}>
        {ground ? <BaseImage source={ground} resizeMode="cover" style={styles.ground} /> : null}
        <ScrollView
          ref={this.strip}
          horizontal
          role="tablist"
          bounces={false}
          style={[styles.strip, style]}
          onScroll={onScroll}
          onSettled={onScrollEndDrag}
          onLayout={this.measureStrip}
          onContentSizeChange={this.measureContent}
        >
          {itemList.map(this.renderTab)}
        </ScrollView>
      </View>
    )
  }
}

const HEIGHT = getPt(88)

const styles = StyleSheet.create({
  bar: { paddingHorizontal: getPt(20), backgroundColor: Colors.white },
  // Out of reach of the tab key, but still laid out: the chosen tab is in the middle when the bar comes.
  collapsed: { height: 0, overflow: 'hidden', visibility: 'hidden' } as ViewStyle,
  ground: { position: 'absolute', top: 0, left: 0, width: Theme.devices.width, height: HEIGHT },
  strip: { height: HEIGHT },
  tab: { justifyContent: 'center', paddingHorizontal: getPt(8) },
  // Not the tab's padding: a browser tells of a new layout only when what is inside has changed its size.
  chosenPill: { marginHorizontal: getPt(20) },
  pill: { justifyContent: 'center', height: getPt(52), paddingHorizontal: getPt(24), borderRadius: getPt(26) },
  title: { fontSize: FontSizes.f28 },
  chosenTitle: { fontWeight: 'bold' }
})
