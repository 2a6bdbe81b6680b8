import { type ReactNode, useEffect, useRef } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { listenToFingers } from './fingers'

interface FeedPagerProps<Item> {
  data: readonly Item[]
  /** The page in view. Another one slides in. */
  index: number
  /** A finger has let go, and asks for this page. */
  onIndexChanged: (index: number) => void
  keyOf: (item: Item, index: number) => string
  renderItem: (item: Item, index: number) => ReactNode
  /** Asked when a finger begins to drag. */
  scrollEnabled?: boolean
  style?: StyleProp<ViewStyle>
}

/** A finger that has moved this far, and more up or down than across, is dragging. */
const TAKEN = 8
/** Points per millisecond of a flick. */
const FLICK = 0.3
/** A slow finger turns the page after this share of its height. */
const FAR_ENOUGH = 0.2
/** How much of a finger's way the pages follow where no further one is. */
const RESISTANCE = 0.25

/** 1 for the page below, -1 for the one above. Distance and speed are positive upwards. */
function turnOf(distance: number, speed: number, height: number) {
  const way = Math.sign(distance)
  if (Math.abs(speed) > FLICK) return Math.sign(speed) === way ? way : 0
  return Math.abs(distance) > height * FAR_ENOUGH ? way : 0
}

interface Finger {
  x: number
  y: number
  time: number
  speed: number
  /** Where the drag began, and how far the pages then still were from their rest. */
  taken?: { y: number; shift: number }
}

type Place = Pick<FeedPagerProps<unknown>, 'data' | 'index' | 'scrollEnabled' | 'onIndexChanged'>

/** Shifts `sheet` with a finger on `box`, and lets it slide back at the release. */
function followFinger(box: HTMLElement, sheet: HTMLElement, place: () => Place) {
  let finger: Finger | undefined
  let hasDragged = false
  const hasPage = (turn: number) => place().data[place().index + turn] !== undefined

  const press = ({ isPrimary, clientX: x, clientY: y, timeStamp: time }: PointerEvent) => {
    if (!isPrimary) return
    finger = { x, y, time, speed: 0 }
    hasDragged = false
  }
  const move = ({ isPrimary, pointerId, buttons, clientX, clientY, timeStamp }: PointerEvent) => {
    if (!finger || !isPrimary || !buttons) return
    if (!finger.taken) {
      const isDrag = Math.abs(clientY - finger.y) > Math.max(TAKEN, Math.abs(clientX - finger.x))
      if (!isDrag || place().scrollEnabled === false) return
      finger.taken = { y: finger.y, shift: new DOMMatrix(getComputedStyle(sheet).transform).m42 }
      hasDragged = true
      box.setPointerCapture(pointerId)
      sheet.style.transitionDuration = '0s'
    }
    finger = { ...finger, y: clientY, time: timeStamp, speed: (finger.y - clientY) / (timeStamp - finger.time || 1) }
    const { y = clientY, shift = 0 } = finger.taken ?? {}
    const way = (clientY - y) * (hasPage(Math.sign(y - clientY)) ? 1 : RESISTANCE)
    sheet.style.transform = `translateY(${shift + way}px)`
  }
  const end = ({ type, isPrimary, timeStamp }: PointerEvent) => {
    if (!finger || !isPrimary) return
    const { taken, y, time, speed } = finger
    finger = undefined
    if (!taken) return
    sheet.style.transitionDuration = ''
    sheet.style.transform = ''
    const hasRested = timeStamp - time > 100
    const turn = type === 'pointerup' ? turnOf(taken.y - y, hasRested ? 0 : speed, box.clientHeight) : 0
    if (turn && hasPage(turn)) place().onIndexChanged(place().index + turn)
  }
  // A mouse clicks where it is let go, however far it has come.
  const swallow = (click: MouseEvent) => {
    if (hasDragged) click.stopPropagation()
    hasDragged = false
  }

  const stop = listenToFingers(box, { press, move, end, holds: () => Boolean(finger?.taken) })
  box.addEventListener('click', swallow, { capture: true })
  return () => {
    stop()
    box.removeEventListener('click', swallow, { capture: true })
  }
}

/**
 * Pages below each other, for a list that keeps growing. `Pager` holds a frame for every page and drops the finger when
 * one is added; here only the page in view and its two neighbours exist.
 */
export function FeedPager<Item>(props: FeedPagerProps<Item>) {
  const { data, index, keyOf, renderItem, style } = props
  const box = useRef<View>(null)
  const sheet = useRef<View>(null)
  const latest = useRef(props)
  latest.current = props

  useEffect(
    () =>
      followFinger(
        box.current as unknown as HTMLElement,
        sheet.current as unknown as HTMLElement,
        () => latest.current
      ),
    []
  )

  const first = Math.max(0, index - 1)
  const pages = data.slice(first, index + 2).map((item, offset) => {
    const place = first + offset
    return (
      <View key={keyOf(item, place)} {...{ inert: place !== index }} style={[styles.page, { top: `${place * 100}%` }]}>
        {renderItem(item, place)}
      </View>
    )
  })
  // The finger's shift and the turn of the page slide alike, so that together they make one movement.
  return (
    <View ref={box} style={[styles.pager, style]}>
      <View ref={sheet} style={styles.sliding}>
        <View style={[styles.sliding, { transform: [{ translateY: `${-index * 100}%` }] }]}>{pages}</View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  pager: { overflow: 'clip', touchAction: 'none' } as object,
  sliding: {
    flex: 1,
    transitionProperty: 'transform',
    transitionDuration: '300ms',
    transitionTimingFunction: 'cubic-bezier(0.2, 0.8, 0.3, 1)'
  } as ViewStyle,
  page: { position: 'absolute', width: '100%', height: '100%', overflow: 'hidden' }
})
