import { createContext, type Ref, useCallback, useContext, useMemo, useRef } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewProps as PlatformProps,
  ScrollView as PlatformScrollView,
  type ViewStyle
} from 'react-native'

export type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>

export interface ScrollViewRef {
  scrollTo(place: { x?: number; y?: number; animated?: boolean }): void
  scrollToEnd(options?: { animated?: boolean }): void
  getScrollableNode(): HTMLElement
}

export interface ScrollViewProps extends Omit<PlatformProps, 'ref'> {
  /** The content has come to rest, after a touch or a call. */
  onSettled?: (event: ScrollEvent) => void
  ref?: Ref<ScrollViewRef>
}

/** The scroller that a list inside a page follows instead of scrolling by itself. */
export const ScrollerContext = createContext<(() => HTMLElement | null) | undefined>(undefined)
export const usePageScroller = () => useContext(ScrollerContext)

const REST_AFTER = 120

/** Without it the browser would take a swipe to the side for its own way back, which leads out of the shop. */
const upAndDown = { touchAction: 'pan-y' } as ViewStyle

/** For a child of a scroll view: it stays at the top, and the children after it slide over it. */
export const staysAtTop = { position: 'sticky', top: 0 } as unknown as ViewStyle

/** Scrolling ends without an event in some browsers: it counts as over when none has come for a moment. */
function useSettled(onScroll?: (event: ScrollEvent) => void, onSettled?: (event: ScrollEvent) => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const latest = useRef({ onScroll, onSettled })
  latest.current = { onScroll, onSettled }
  return useCallback((event: ScrollEvent) => {
    latest.current.onScroll?.(event)
    if (!latest.current.onSettled) return
    clearTimeout(timer.current)
    timer.current = setTimeout(() => latest.current.onSettled?.(event), REST_AFTER)
  }, [])
}

export function ScrollView({ onScroll, onSettled, ref, children, ...rest }: ScrollViewProps) {
  const scroller = useRef<ScrollViewRef | null>(null)
  const handleScroll = useSettled(onScroll, onSettled)
  const getScroller = useMemo(() => () => scroller.current?.getScrollableNode() ?? null, [])
  const hold = useCallback(
    (view: unknown) => {
      scroller.current = view as ScrollViewRef | null
      if (typeof ref === 'function') return ref(scroller.current)
      if (ref) ref.current = scroller.current
    },
    [ref]
  )
  return (
    <PlatformScrollView
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      {...rest}
      style={[!rest.horizontal && upAndDown, rest.style]}
      ref={hold}
      onScroll={handleScroll}
    >
      {rest.horizontal ? children : <ScrollerContext.Provider value={getScroller}>{children}</ScrollerContext.Provider>}
    </PlatformScrollView>
  )
}
