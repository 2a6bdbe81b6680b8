import type { EmblaCarouselType } from 'embla-carousel'
import {
  Children,
  type ReactNode,
  type Ref,
  useCallback,
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
  useState
} from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

export interface PagerProps {
  vertical?: boolean
  /** Needs enough pages to fill the pager without the one that leaves it. */
  loop?: boolean
  /** Milliseconds between two pages; absent or 0: no autoplay. It rests while a finger is down or nobody sees it. */
  autoplay?: number
  initialPage?: number
  scrollEnabled?: boolean
  /** Where the chosen page stands when several are in view. */
  align?: 'start' | 'center' | 'end'
  /** Size of a page along the axis in layout units; absent: the whole pager. */
  pageSize?: number
  /** Look of the pages beside the chosen one, from 0 to 1. */
  inactiveScale?: number
  inactiveOpacity?: number
  /** Draw only the pages this near to the chosen one. */
  window?: number
  /** The page it turns to, as soon as that is certain. */
  onPageSelected?: (page: number) => void
  /** Position between pages while they move: 1.5 is half-way from the second to the third. */
  onPageScroll?: (position: number, pageSize: number) => void
  style?: StyleProp<ViewStyle>
  children?: ReactNode
  ref?: Ref<PagerRef>
}

export interface PagerRef {
  scrollTo(page: number, animated?: boolean): void
  setScrollEnabled(enabled: boolean): void
}

type Library = typeof import('embla-carousel').default

let library: Library | undefined
let loading: Promise<void> | undefined

/** An effect that needs the library. That comes after the first pager has been drawn: the first screen doesn't wait for it. */
function withLibrary(effect: (embla: Library) => (() => void) | undefined) {
  if (library) return effect(library)
  loading ??= import('embla-carousel').then(
    (loaded) => {
      library = loaded.default
    },
    () => {
      loading = undefined
    }
  )
  let isOver = false
  let undo: (() => void) | undefined
  loading.then(() => {
    if (library && !isOver) undo = effect(library)
  })
  return () => {
    isOver = true
    undo?.()
  }
}

/** Brings a page into view while the library isn't there to slide to it. */
function jumpTo(root: unknown, page: number) {
  const pages = (root as HTMLElement).firstElementChild as HTMLElement
  const target = pages.children[page] as HTMLElement | undefined
  if (target) pages.style.transform = `translate(${-target.offsetLeft}px, ${-target.offsetTop}px)`
  return Boolean(target)
}

/** Where the pages stand, and how far it is from one to the next. */
function placeOf(pager: EmblaCarouselType) {
  const { scrollSnaps, offsetLocation } = pager.internalEngine()
  const [first = 0, second = first - pager.rootNode().clientWidth] = scrollSnaps
  return { position: (first - offsetLocation.get()) / (first - second), pageSize: first - second }
}

/** The library would go on for more than a second over the last half a point. */
function arrive(pager: EmblaCarouselType) {
  const { target, location, scrollBody } = pager.internalEngine()
  if (Math.abs(target.get() - location.get()) < 0.5) scrollBody.useDuration(0)
}

function distance(page: number, position: number, count: number, loop: boolean) {
  const steps = Math.abs(page - position)
  return loop ? Math.min(steps, count - steps) : steps
}

/** Shrinks and fades the pages beside the chosen one, without drawing them anew. */
function shapePages(pager: EmblaCarouselType, { loop = false, inactiveScale = 1, inactiveOpacity = 1 }: PagerProps) {
  if (inactiveScale === 1 && inactiveOpacity === 1) return
  const pages = pager.slideNodes()
  const { position } = placeOf(pager)
  for (const [page, { firstElementChild }] of pages.entries()) {
    const away = Math.min(1, distance(page, position, pages.length, loop))
    const { style } = firstElementChild as HTMLElement
    style.transform = `scale(${1 - away * (1 - inactiveScale)})`
    style.opacity = String(1 - away * (1 - inactiveOpacity))
  }
}

/** A pager inside this one keeps the fingers that move along its own axis. */
const isOwnFinger = (pager: EmblaCarouselType, { target }: Event, axis: string) =>
  (target as Element).closest(`[data-pager="${axis}"]`) === pager.rootNode()

/** Scrolled out of the window, or on a covered screen, which keeps its sizes. Older browsers can't tell the second. */
function isHidden(element: HTMLElement) {
  const { top, bottom } = element.getBoundingClientRect()
  const isOutside = bottom < 0 || top > window.innerHeight || element.clientWidth === 0
  return document.hidden || isOutside || element.checkVisibility?.({ visibilityProperty: true }) === false
}

/** Turns the pages by itself. Every turn and every touch starts the wait anew. */
function startAutoplay(pager: EmblaCarouselType, interval: number) {
  let timer: ReturnType<typeof setTimeout>
  const rest = () => clearTimeout(timer)
  const wait = () => {
    rest()
    timer = setTimeout(() => {
      if (!isHidden(pager.rootNode())) pager.scrollNext()
      wait()
    }, interval)
  }
  pager.on('pointerDown', rest).on('pointerUp', wait).on('select', wait)
  wait()
  return () => {
    rest()
    pager.off('pointerDown', rest).off('pointerUp', wait).off('select', wait)
  }
}

/** Pages that a finger turns, one at a time. */
export function Pager(props: PagerProps) {
  const { vertical = false, loop = false, autoplay = 0, initialPage = 0, align = 'center' } = props
  const { pageSize, window: reach = Number.POSITIVE_INFINITY, scrollEnabled = true, style, ref } = props
  const root = useRef<View>(null)
  const pager = useRef<EmblaCarouselType>(undefined)
  const latest = useRef(props)
  latest.current = props
  const [chosen, setChosen] = useState(initialPage)
  const shown = useRef(initialPage)
  const isLocked = useRef(!scrollEnabled)
  useEffect(() => {
    isLocked.current = !scrollEnabled
  }, [scrollEnabled])

  const choose = useCallback((page: number) => {
    if (page === shown.current) return
    shown.current = page
    setChosen(page)
    latest.current.onPageSelected?.(page)
  }, [])

  useImperativeHandle(ref, () => ({
    scrollTo: (page, animated = true) => {
      if (pager.current) pager.current.scrollTo(page, !animated)
      else if (jumpTo(root.current, page)) choose(page)
    },
    setScrollEnabled: (enabled) => {
      isLocked.current = !enabled
    }
  }))

  const axis = vertical ? 'y' : 'x'
  useEffect(() => {
    if (!library && shown.current) jumpTo(root.current, shown.current)
    return withLibrary((embla) => {
      // A pager that is taken away loses its element a moment before its effects end.
      if (!root.current) return
      const api = embla(root.current as unknown as HTMLElement, {
        axis,
        loop,
        align,
        containScroll: false,
        startIndex: shown.current,
        watchDrag: (self, event) => !isLocked.current && isOwnFinger(self, event, axis)
      })
      pager.current = api
      const select = () => choose(api.selectedScrollSnap())
      const shape = () => shapePages(api, latest.current)
      api.on('select', select).on('reInit', select).on('reInit', shape)
      api.on('scroll', () => {
        arrive(api)
        const { position, pageSize: size } = placeOf(api)
        shape()
        latest.current.onPageScroll?.(position, size)
      })
      shape()
      return () => api.destroy()
    })
  }, [axis, loop, align, choose])

  // Each of the first three makes a new pager.
  useEffect(() => {
    if (autoplay) return withLibrary(() => pager.current && startAutoplay(pager.current, autoplay))
  }, [axis, loop, align, autoplay])

  // Each call makes new elements, which would draw all pages anew.
  const pages = useMemo(() => Children.toArray(props.children), [props.children])
  const side = vertical ? 'height' : 'width'
  // The browser scrolls across, and leaves the other fingers to the pager.
  const touchAction = scrollEnabled ? `pan-${vertical ? 'x' : 'y'} pinch-zoom` : 'auto'
  const frame = { [side]: pageSize ?? '100%' }
  return (
    <View ref={root} {...{ dataSet: { pager: axis } }} style={[styles.pager, style]}>
      <View style={[styles.pages, { flexDirection: vertical ? 'column' : 'row', touchAction } as ViewStyle]}>
        {pages.map((page, index) => (
          <View key={index} style={frame}>
            <View style={styles.page}>{distance(index, chosen, pages.length, loop) <= reach && page}</View>
          </View>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  // A hidden overflow would still scroll to whatever gets the focus.
  pager: { overflow: 'clip' } as object,
  pages: { flex: 1 },
  page: { flex: 1 }
})
