/*
 * Keeps a horizontal row moving by a timer, and hands control to the finger and back. While nobody
 * drags, the timer calls `goTo`, which records the index and scrolls to it. A touch move stops the
 * timer. Once the finger has lifted and the scroll has settled, in either order, `snapAtRest`
 * picks the nearest item and starts the timer again.
 */
import { Component, createRef, type ReactNode } from 'react'
import { getPt } from '../../../foundation/theme/Theme'
import { type ScrollEvent, ScrollView, type ScrollViewRef, type StyleProp, type ViewStyle } from '../../../toolkit'

interface AutoScrollRowProps<Item> {
  list: Item[]
  /** Design units from one item to the next. */
  itemWidth: number
  renderRow: (item: Item, index: number) => ReactNode
  contentContainerStyle?: StyleProp<ViewStyle>
}

const STEP_INTERVAL = 3000

/** A row that moves on by one item every few seconds. Moved by hand, it snaps to the nearest item and goes on from there. */
export class AutoScrollRow<Item> extends Component<AutoScrollRowProps<Item>> {
  private readonly scroller = createRef<ScrollViewRef>()
  private timer?: ReturnType<typeof setInterval>
  private index = 0
  private offset = 0
  private isMoving = false
  /**
   * 'lifted' means that the drag is over but the row hasn't been snapped yet.
   */
  private finger: 'none' | 'down' | 'lifted' = 'none'

  override componentDidMount() {
    this.startScroll()
  }

  override componentWillUnmount() {
    this.cleanInterval()
  }

  startScroll() {
    // Three items go 1, 2, 0. An empty list gives NaN, which `|| 0` turns into 0. `??=` keeps a
    // second call from starting a second timer.
    this.timer ??= setInterval(() => this.goTo((this.index + 1) % this.props.list.length || 0), STEP_INTERVAL)
  }

  cleanInterval() {
    clearInterval(this.timer)
    // Without this, `??=` in `startScroll` would never start a timer again.
    this.timer = undefined
  }

  readonly resetScrollView = () => this.goTo(0)

  private goTo(index: number) {
    this.index = index
    this.scroller.current?.scrollTo({ x: index * getPt(this.props.itemWidth), animated: true })
  }

  private readonly onDrag = () => {
    this.finger = 'down'
    this.cleanInterval()
  }

  private readonly onLift = () => {
    // A tap without a move leaves `finger` at 'none', so the timer runs on.
    if (this.finger === 'down') this.finger = 'lifted'
    this.snapAtRest()
  }

  private readonly onScroll = ({ nativeEvent }: ScrollEvent) => {
    this.offset = nativeEvent.contentOffset.x
    this.isMoving = true
  }

  private readonly onSettled = () => {
    this.isMoving = false
    this.snapAtRest()
  }

  private snapAtRest() {
    // Lifting and settling both lead here, and the later of the two gets through. The end of a
    // scroll by the timer stops here, as no finger was involved.
    if (this.finger !== 'lifted' || this.isMoving || !this.scroller.current) return
    this.finger = 'none'
    const { list, itemWidth } = this.props
    // At 300 wide, an offset of 450 is 1.5 items and rounds to index 2. Overscroll at either end
    // is held to the first or last item.
    this.goTo(Math.min(Math.round(Math.max(this.offset, 0) / getPt(itemWidth)), list.length - 1))
    this.startScroll()
  }

  override render() {
    const { list, renderRow, contentContainerStyle } = this.props
    if (list.length === 0) return null
    return (
      <ScrollView
        ref={this.scroller}
        testID="recommendations"
        horizontal
        contentContainerStyle={contentContainerStyle}
        onContentSizeChange={this.resetScrollView}
        onTouchMove={this.onDrag}
        onTouchEnd={this.onLift}
        onTouchCancel={this.onLift}
        onScroll={this.onScroll}
        onSettled={this.onSettled}
      >
        {list.map(renderRow)}
      </ScrollView>
    )
  }
}
