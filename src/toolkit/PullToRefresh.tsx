/*
 * Lets a finger pull content down from its top, uncovers a header that lies just above it, and
 * asks the owner to refresh. Pointer events on the outer box become damped distances that set one
 * animated value, and that value shifts header and content together. A flag in a ref marks a
 * running refresh: while it is set, pulls don't move the content and a second start does nothing,
 * so the next pull has to wait for `finishRefresh`.
 */
import { type RefObject, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { Easing, StyleSheet, View } from 'react-native'
import { Animated } from './animated'
import type { PullToRefreshProps } from './contracts'

/** The content follows the finger half-way, as if held by a spring. */
const GIVE = 0.5
/**
 * Pixels a finger has to go down before the pull takes it; less may still be a tap.
 */
const TAKEN = 8

interface PullHandlers {
  onMove: (distance: number) => void
  onRelease: () => void
}

/**
 * Climbs from the touched element to the box, which isn't checked itself. One ancestor that is
 * scrolled down is enough to refuse the pull.
 */
function isAtTop(target: EventTarget | null, box: HTMLElement) {
  for (let place = target as HTMLElement | null; place && place !== box; place = place.parentElement)
    if (place.scrollTop > 0) return false
  return true
}

/** Reports a finger that draws the content down from its top. */
function usePull(place: RefObject<View | null>, enabled: boolean, handlers: PullHandlers) {
  // The handlers are new with each drawing; through this ref the listeners reach the latest ones
  // without being attached again.
  const latest = useRef(handlers)
  latest.current = handlers
  useEffect(() => {
    const box = place.current as unknown as HTMLElement | null
    if (!box || !enabled) return
    let start: PointerEvent | undefined
    let isTaken = false

    const press = (event: PointerEvent) => {
      if (event.isPrimary && isAtTop(event.target as EventTarget, box)) start = event
    }
    const drag = (event: PointerEvent) => {
      if (!start) return
      const distance = event.clientY - start.clientY
      if (!isTaken) {
        const aside = Math.abs(event.clientX - start.clientX)
        // Gives the finger up until the next press when it goes up or more sideways than down: 5
        // down and 9 aside ends it, 20 down and 15 aside is taken.
        if (distance < -TAKEN || aside > Math.max(TAKEN, distance)) start = undefined
        if (!start || distance < TAKEN) return
        isTaken = true
        // From here on the box gets the moves even when the finger leaves it.
        box.setPointerCapture(event.pointerId)
      }
      latest.current.onMove(Math.max(0, distance * GIVE))
    }
    const release = () => {
      if (isTaken) latest.current.onRelease()
      start = undefined
      isTaken = false
    }
    // The browser would take the finger for itself and scroll.
    const hold = (event: TouchEvent) => {
      if (isTaken) event.preventDefault()
    }

    box.addEventListener('pointerdown', press)
    box.addEventListener('pointermove', drag)
    box.addEventListener('pointerup', release)
    box.addEventListener('pointercancel', release)
    // Without `passive: false` the browser may ignore `preventDefault`.
    box.addEventListener('touchmove', hold, { passive: false })
    return () => {
      box.removeEventListener('pointerdown', press)
      box.removeEventListener('pointermove', drag)
      box.removeEventListener('pointerup', release)
      box.removeEventListener('pointercancel', release)
      box.removeEventListener('touchmove', hold)
    }
  }, [place, enabled])
}

/** Holds a header above scrolling content. It stays open from the release until its owner calls `finishRefresh`. */
export function PullToRefresh(props: PullToRefreshProps) {
  const { renderHeader, headerHeight, trigger = headerHeight, enabled = true, onRefresh, onPull, ref } = props
  const box = useRef<View>(null)
  const [pull] = useState(() => new Animated.Value(0))
  const distance = useRef(0)
  const isRefreshing = useRef(false)

  useEffect(() => {
    const listener = pull.addListener(({ value }) => {
      distance.current = value
      onPull?.(value)
    })
    return () => pull.removeListener(listener)
  }, [pull, onPull])

  const rest = (toValue: number) =>
    Animated.timing(pull, { toValue, duration: 200, easing: Easing.out(Easing.ease) }).start()
  const startRefresh = () => {
    if (isRefreshing.current) return
    // Set before `onRefresh`, so an owner that calls `finishRefresh` at once isn't overruled
    // afterwards.
    isRefreshing.current = true
    rest(trigger)
    onRefresh()
  }
  const finishRefresh = () => {
    isRefreshing.current = false
    rest(0)
  }
  useImperativeHandle(ref, () => ({ startRefresh, finishRefresh }))

  usePull(box, enabled, {
    onMove: (pulled) => {
      // With a header of 60, a finger that moved 200 reports 100 and the content stops at 60.
      if (!isRefreshing.current) pull.setValue(Math.min(pulled, headerHeight))
    },
    onRelease: () => {
      if (isRefreshing.current) return
      if (distance.current >= trigger) startRefresh()
      else rest(0)
    }
  })

  return (
    <View ref={box} style={[styles.box, props.style]}>
      <Animated.View style={[styles.content, { transform: [{ translateY: pull }] }]}>
        <View style={[styles.header, { top: -headerHeight, height: headerHeight }]}>{renderHeader(pull)}</View>
        {props.children}
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  box: { flex: 1, overflow: 'hidden' },
  content: { flex: 1 },
  header: { position: 'absolute', left: 0, right: 0 }
})
