import { Children, type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { Colors } from '../foundation/theme/Colors'
import { getPt } from '../foundation/theme/Theme'
import {
  Animated,
  type ScrollEvent,
  ScrollView,
  type ScrollViewProps,
  type ScrollViewRef,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle
} from '../toolkit'

export interface IndicatorScrollListProps {
  /** Whether a strip that is wider than its frame has a mark of where one is. */
  indicatorStatus?: boolean
  indicatorOuterStyle?: StyleProp<ViewStyle>
  indicatorInnerStyle?: ViewStyle
  /** Room on the left of the strip, in design units. */
  maxJumpHeaderOffset?: number
  onScroll?: (event: ScrollEvent) => void
  /** Is told how far the strip can be scrolled: 0 or less when everything fits. */
  getScrollViewWidth?: (width: number) => void
  children?: ReactNode
  ref?: Ref<IndicatorScrollListRef>
}

interface IndicatorScrollListRef {
  scrollTo(place: { offset?: number; animated?: boolean }): void
  setNativeProps(props: ScrollViewProps): void
}

const TRACK = getPt(80)
const THUMB = getPt(28)
/** Past this share of the content the strip doesn't bounce: a pull there belongs to whoever holds it. */
const BOUNCING_SHARE = 0.8

/** Items in a row that scrolls sideways. */
export function IndicatorScrollList(props: IndicatorScrollListProps) {
  const { indicatorStatus = true, maxJumpHeaderOffset = 0, onScroll, getScrollViewWidth, children } = props
  const scroller = useRef<ScrollViewRef>(null)
  const [left] = useState(() => new Animated.Value(0))
  const [viewWidth, setViewWidth] = useState(0)
  const [contentWidth, setContentWidth] = useState(0)
  const [bounces, setBounces] = useState(true)
  const [ownersProps, setOwnersProps] = useState<ScrollViewProps>()
  const reach = contentWidth - viewWidth

  useEffect(() => void getScrollViewWidth?.(Math.trunc(reach)))
  useImperativeHandle(props.ref, () => ({
    scrollTo({ offset, animated }) {
      if (offset !== undefined) scroller.current?.scrollTo({ x: offset, animated })
    },
    setNativeProps: (more) => setOwnersProps((before) => ({ ...before, ...more }))
  }))
  if (!Children.count(children)) return null

  const follow = (event: ScrollEvent) => {
    onScroll?.(event)
    const { x } = event.nativeEvent.contentOffset
    if (reach > 0) left.setValue(Math.min(Math.max(x / reach, 0), 1) * (TRACK - THUMB))
    const limit = BOUNCING_SHARE * contentWidth - viewWidth
    setBounces(limit <= 0 || x < limit)
  }
  return (
    <View style={{ paddingLeft: getPt(maxJumpHeaderOffset) }}>
      <ScrollView
        horizontal
        bounces={bounces}
        {...ownersProps}
        ref={scroller}
        onScroll={follow}
        onLayout={({ nativeEvent }) => setViewWidth(nativeEvent.layout.width)}
        onContentSizeChange={setContentWidth}
      >
        {children}
      </ScrollView>
      {indicatorStatus && reach > 0 && (
        <View style={[styles.track, props.indicatorOuterStyle]}>
          <Animated.View style={[styles.thumb, props.indicatorInnerStyle, { left }]} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  track: {
    alignSelf: 'center',
    width: TRACK,
    height: getPt(6),
    borderRadius: getPt(4),
    backgroundColor: Colors.divider.dividerGray
  },
  thumb: { position: 'absolute', width: THUMB, height: '100%', borderRadius: getPt(4), backgroundColor: Colors.brand }
})
