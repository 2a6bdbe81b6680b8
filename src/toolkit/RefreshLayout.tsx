import {
  Children,
  cloneElement,
  isValidElement,
  type ReactElement,
  type ReactNode,
  type Ref,
  type RefObject,
  useCallback,
  useEffect,
  useImperativeHandle,
  useRef,
  useState
} from 'react'
import { Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Animated, type AnimatedValue } from './animated'
import { followDrag } from './drag'
import { toPoints } from './screen'

/** What the layout hands to the child that is marked as its header. */
export interface RefreshHeaderPlace {
  headerFlag?: boolean
  /** The largest pull distance. */
  maxRefreshHeaderOffset?: number
  /** A release from this distance on refreshes; the header stays open this far meanwhile. */
  refreshHeight?: number
  currentPullHeight?: AnimatedValue
}

export interface RefreshLayoutProps {
  disabled?: boolean
  maxRefreshHeaderOffset?: number
  /** Height of a bar that lies over the layout: the content begins below it, the header shows behind it. */
  refreshContentOffset?: number
  /** The header stays open until the owner calls `stopRefresh`. */
  onRefresh: () => void
  /**
   * `isReleased`: no finger holds the content, it glides by itself. The way back to 0 is always a released one, so an
   * owner that hides something during a pull has to follow that too.
   */
  onRefreshHeaderOffsetChange?: (offset: number, isReleased: boolean) => void
  style?: StyleProp<ViewStyle>
  /** A child with `headerFlag`, and what scrolls. */
  children?: ReactNode
  ref?: Ref<RefreshLayoutRef>
}

export interface RefreshLayoutRef {
  stopRefresh(): void
}

const HEADER_HEIGHT = toPoints(200)
const REFRESH_HEIGHT = toPoints(160)

/** The content follows the finger half-way, as if held by a spring. */
const GIVE = 0.5

/** Whether a finger here lies on a scroller that can't scroll up any further. */
function isAtTop(target: EventTarget | null, box: HTMLElement) {
  let isInScroller = false
  for (let place = target as HTMLElement | null; place && place !== box; place = place.parentElement) {
    if (place.scrollTop > 0) return false
    isInScroller ||= getComputedStyle(place).overflowY === 'auto'
  }
  return isInScroller
}

const isHeader = (child: ReactNode): child is ReactElement<RefreshHeaderPlace> =>
  isValidElement<RefreshHeaderPlace>(child) && Boolean(child.props.headerFlag)

/** How far the content is pulled down, by a finger or while its owner refreshes. */
function usePull(place: RefObject<View | null>, props: RefreshLayoutProps) {
  const { disabled, maxRefreshHeaderOffset = HEADER_HEIGHT, refreshContentOffset = 0 } = props
  // The header has to fill the place behind the bar too.
  const furthest = maxRefreshHeaderOffset - refreshContentOffset
  const refreshHeight = Math.min(REFRESH_HEIGHT, furthest)
  const [pull] = useState(() => new Animated.Value(0))
  const latest = useRef(props)
  latest.current = props
  const isRefreshing = useRef(false)
  const isHeld = useRef(false)

  const glideTo = useCallback(
    (toValue: number) => Animated.timing(pull, { toValue, duration: 200, easing: Easing.out(Easing.ease) }).start(),
    [pull]
  )

  useEffect(() => {
    let told = 0
    const tell = (distance: number, isReleased: boolean) => {
      told = distance
      latest.current.onRefreshHeaderOffsetChange?.(distance, isReleased)
    }
    const subscription = pull.addListener((distance) => tell(distance, !isHeld.current))
    return () => {
      subscription.remove()
      // An error view may take the place of the layout while its header is open.
      if (told) tell(0, true)
    }
  }, [pull])

  useEffect(() => {
    const box = place.current as unknown as HTMLElement | null
    if (!box || disabled) return
    let distance = 0
    return followDrag(box, 'down', {
      accepts: (press) => !isRefreshing.current && isAtTop(press.target, box),
      onMove: (moved) => {
        isHeld.current = true
        distance = Math.min(moved * GIVE, furthest)
        pull.setValue(distance)
      },
      onEnd: (isReleased) => {
        isHeld.current = false
        isRefreshing.current = isReleased && distance >= refreshHeight
        glideTo(isRefreshing.current ? refreshHeight : 0)
        if (isRefreshing.current) latest.current.onRefresh()
      }
    })
  }, [place, disabled, furthest, refreshHeight, pull, glideTo])

  const stopRefresh = () => {
    isRefreshing.current = false
    glideTo(0)
  }
  return { maxRefreshHeaderOffset, refreshHeight, currentPullHeight: pull, stopRefresh }
}

/** Lets a finger pull the content down from its top, and holds the header that shows above it. */
export function RefreshLayout(props: RefreshLayoutProps) {
  const { refreshContentOffset = 0, style, ref } = props
  const box = useRef<View>(null)
  const { stopRefresh, ...pull } = usePull(box, props)
  useImperativeHandle(ref, () => ({ stopRefresh }))

  const children = Children.toArray(props.children)
  const header = children.find(isHeader)
  return (
    <View ref={box} style={[styles.box, style]}>
      <Animated.View
        style={[
          styles.content,
          { marginTop: refreshContentOffset, transform: [{ translateY: pull.currentPullHeight }] }
        ]}
      >
        {header && <View style={styles.header}>{cloneElement(header, pull)}</View>}
        {children.filter((child) => child !== header)}
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  box: { flex: 1, overflow: 'hidden' },
  content: { flex: 1 },
  header: { position: 'absolute', left: 0, right: 0, bottom: '100%' }
})
