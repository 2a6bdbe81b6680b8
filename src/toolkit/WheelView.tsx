import {
  type CSSProperties,
  type KeyboardEvent,
  type MouseEvent,
  memo,
  type Ref,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState
} from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { toPoints } from './screen'
import { Text } from './Text'

export interface WheelEntry {
  key: string | number
  value: string | number
}

export interface WheelViewProps {
  data: readonly WheelEntry[]
  /** Its owner keeps the position: the wheel stands there whenever it is at rest. */
  activeIndex?: number
  /** The user has brought the wheel to rest on another entry. */
  onActiveChange?: (index: number) => void
  /** Stands beside the chosen entry. */
  unit?: string
  rowHeight?: number
  /** An odd number: the chosen entry stands in the middle. */
  visibleRows?: number
  style?: StyleProp<ViewStyle>
  ref?: Ref<WheelViewRef>
}

export interface WheelViewRef {
  /** The entry in the middle, also while the wheel turns. */
  getActive(): number
}

/** Entries drawn on either side of the middle: farther than one fling goes. */
const REACH = 40
const REST_AFTER = 120

function useTurning({ data, activeIndex = 0, onActiveChange, ref }: WheelViewProps, rowHeight: number) {
  const scroller = useRef<HTMLDivElement>(null)
  const [middle, setMiddle] = useState(activeIndex)
  /** Where the wheel was put or came to rest; nothing while it turns. */
  const rest = useRef<number | undefined>(0)
  const placed = useRef('')
  const isHeld = useRef(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)

  const getActive = () => {
    const row = Math.round((scroller.current?.scrollTop ?? 0) / rowHeight)
    return Math.max(0, Math.min(row, data.length - 1))
  }
  const settle = useRef(() => {})
  settle.current = () => {
    if (isHeld.current) return
    rest.current = scroller.current?.scrollTop
    if (getActive() !== activeIndex) onActiveChange?.(getActive())
  }
  const awaitRest = () => {
    clearTimeout(timer.current)
    timer.current = setTimeout(() => settle.current(), REST_AFTER)
  }
  useEffect(() => () => clearTimeout(timer.current), [])
  useImperativeHandle(ref, () => ({ getActive }))

  useLayoutEffect(() => {
    const box = scroller.current
    if (!box || rest.current === undefined) return
    const place = `${activeIndex} of ${data.length}`
    // Another wheel may come to rest just as this one begins to turn, before the browser has told of it.
    if (place === placed.current && box.scrollTop !== rest.current) return
    placed.current = place
    box.scrollTop = activeIndex * rowHeight
    rest.current = box.scrollTop
    setMiddle(activeIndex)
  })

  const follow = () => {
    setMiddle(getActive())
    if (scroller.current?.scrollTop === rest.current) return
    rest.current = undefined
    awaitRest()
  }
  const hold = () => {
    isHeld.current = true
  }
  const release = () => {
    isHeld.current = false
    if (rest.current === undefined) awaitRest()
  }
  return {
    middle,
    scroller,
    handlers: { onScroll: follow, onTouchStart: hold, onTouchEnd: release, onTouchCancel: release }
  }
}

/** A column of entries that turns under the finger and rests on one of them. */
export const WheelView = memo(function WheelView(props: WheelViewProps) {
  const { data, unit, rowHeight = toPoints(88), visibleRows = 5, style } = props
  const { middle, scroller, handlers } = useTurning(props, rowHeight)
  const above = (visibleRows - 1) / 2
  const first = Math.max(0, middle - REACH)
  const chosen = data[middle]

  const turnTo = (index: number) => scroller.current?.scrollTo({ top: index * rowHeight, behavior: 'smooth' })
  const press = ({ clientY, currentTarget }: MouseEvent) =>
    turnTo(middle - above + Math.floor((clientY - currentTarget.getBoundingClientRect().top) / rowHeight))
  const turnByKey = (event: KeyboardEvent) => {
    const step = { ArrowUp: -1, ArrowDown: 1 }[event.key]
    if (!step) return
    event.preventDefault()
    turnTo(middle + step)
  }
  return (
    <View style={[{ height: visibleRows * rowHeight }, style]}>
      <div
        ref={scroller}
        role="spinbutton"
        tabIndex={0}
        aria-valuenow={middle}
        aria-valuetext={`${chosen?.value ?? ''}${unit ?? ''}`}
        style={column}
        onClick={press}
        onKeyDown={turnByKey}
        {...handlers}
      >
        <div style={{ position: 'relative', height: (data.length + 2 * above) * rowHeight }}>
          {data.slice(first, middle + REACH).map((entry, place) => (
            <Row
              key={entry.key}
              text={entry.value}
              top={(first + place + above) * rowHeight}
              height={rowHeight}
              isChosen={entry === chosen}
            />
          ))}
        </div>
      </div>
      <View style={[styles.band, { top: above * rowHeight, height: rowHeight }]}>
        {unit && chosen ? <Unit text={unit} beside={chosen.value} /> : null}
      </View>
    </View>
  )
})

interface RowProps {
  text: string | number
  top: number
  height: number
  isChosen: boolean
}

const Row = memo(function Row({ text, top, height, isChosen }: RowProps) {
  return (
    <div style={{ ...row, top, height }}>
      <Text numberOfLines={1} style={[styles.entry, isChosen && styles.chosen]}>
        {text}
      </Text>
    </div>
  )
})

/** An unseen copy of the entry keeps the unit at its side, however wide it is. */
function Unit({ text, beside }: { text: string; beside: string | number }) {
  return (
    <View>
      <Text style={[styles.entry, styles.chosen, styles.unseen]}>{beside}</Text>
      <Text style={styles.unit}>{text}</Text>
    </View>
  )
}

const fade = 'linear-gradient(transparent, #000 40%, #000 60%, transparent)'

const column: CSSProperties = {
  height: '100%',
  overflowY: 'scroll',
  overscrollBehavior: 'contain',
  scrollSnapType: 'y mandatory',
  outline: 'none',
  scrollbarWidth: 'none',
  maskImage: fade,
  WebkitMaskImage: fade
}

const row: CSSProperties = {
  position: 'absolute',
  left: 0,
  right: 0,
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  scrollSnapAlign: 'center'
}

const styles = StyleSheet.create({
  entry: { fontSize: toPoints(32), color: '#666666' },
  chosen: { fontSize: toPoints(36), fontWeight: '600', color: '#2C2C2C' },
  unseen: { opacity: 0 },
  unit: {
    position: 'absolute',
    left: '100%',
    bottom: 0,
    marginLeft: toPoints(8),
    fontSize: toPoints(24),
    whiteSpace: 'nowrap',
    color: '#666666'
  } as object,
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: '#E6E6E6',
    pointerEvents: 'none'
  }
})
