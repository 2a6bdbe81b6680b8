/*
 * Wraps its content in a vertical scroll view and hands it `bringIntoView` through a render
 * function. Layout and scroll events keep `area` current for it.
 */
import { type ReactNode, useRef } from 'react'
import { getPt } from '../../../foundation/theme/Theme'
import { ScrollView, type ScrollViewRef } from '../../../toolkit'

interface Place {
  y: number
  height: number
}

const ROOM_BELOW = getPt(70)

/** Scrolls by hand, and brings a place into view for its content unless it is moving already. */
export function FilterScrollArea({ children }: { children: (bringIntoView: (place: Place) => void) => ReactNode }) {
  const scroller = useRef<ScrollViewRef>(null)
  // Held in a ref because nothing drawn depends on it, so scroll events cause no render.
  const area = useRef({ height: 0, isScrolling: false }).current
  const bringIntoView = ({ y, height }: Place) => {
    if (area.isScrolling) return
    // Shows the place's bottom with some room below, but never scrolls past its top. In an area
    // 600 high with 70 of room, a place at 500 that is 300 high scrolls to 270, and one 800 high
    // to 500.
    const top = Math.min(y, y + height + ROOM_BELOW - area.height)
    scroller.current?.scrollTo({ y: Math.max(0, top), animated: true })
  }
  return (
    <ScrollView
      ref={scroller}
      showsVerticalScrollIndicator={false}
      onLayout={({ nativeEvent }) => {
        area.height = nativeEvent.layout.height
      }}
      onScroll={() => {
        area.isScrolling = true
      }}
      onSettled={() => {
        area.isScrolling = false
      }}
    >
      {children(bringIntoView)}
    </ScrollView>
  )
}
