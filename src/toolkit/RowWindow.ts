import { glide } from './glide'
import { drawAtOnce } from './roots'
import { type RowPlaces, type Rows, stepTowards } from './rowPlaces'

const axes = {
  vertical: { start: 'top', offset: 'scrollTop', length: 'clientHeight', content: 'scrollHeight', size: 'height' },
  horizontal: { start: 'left', offset: 'scrollLeft', length: 'clientWidth', content: 'scrollWidth', size: 'width' }
} as const

/** What shows of a list, as places along its rows. */
export interface View {
  from: number
  to: number
  /** How far its scroller is scrolled. */
  offset: number
}

interface RowWindowOptions {
  direction: keyof typeof axes
  places: RowPlaces
  getScroller: () => HTMLElement | null | undefined
  redraw: (rows: Rows) => void
  /** The list was scrolled or drawn. */
  onLook: (view: View) => void
}

/** Drawn where there is no layout: in tests and on hidden pages. */
const ROWS_WITHOUT_LAYOUT = 10
/** Rows without a height never fill the frame. */
const MAX_PASSES = 5
/** A longer way is cut short: nobody can read what flies past. */
const SCREENS_TO_GLIDE = 2

/** Elsewhere the content jumps when rows above it turn out larger than guessed. */
const browserKeepsPlace = typeof CSS !== 'undefined' && CSS.supports?.('overflow-anchor', 'auto')

/** Draws the visible rows of a list at once, and those around them one by one as time allows. */
export class RowWindow {
  drawn: Rows = { first: 0, end: 0 }
  /** How far rows are drawn beyond the visible ones, in screens. */
  reach = 5
  box: HTMLElement | null = null
  private readonly axis
  private readonly sizes = new ResizeObserver((changes) => {
    for (const { target } of changes) this.measure(target as HTMLElement)
    this.plan()
  })
  private hasGuess = false
  private passes = 0
  private timer?: ReturnType<typeof setTimeout>
  private jump?: () => void
  private stopGliding?: () => void

  constructor(private readonly options: RowWindowOptions) {
    this.axis = axes[options.direction]
  }

  connect() {
    const scroller = this.options.getScroller()
    scroller?.addEventListener('scroll', this.follow, { passive: true })
    this.plan()
    return () => {
      scroller?.removeEventListener('scroll', this.follow)
      clearTimeout(this.timer)
      this.stopGliding?.()
    }
  }

  /** For the element of each drawn row. */
  readonly watchRow = (row: HTMLElement | null) => {
    if (!row) return
    this.measure(row)
    this.sizes.observe(row)
    return () => this.sizes.unobserve(row)
  }

  getView(): View | undefined {
    const { start, length, offset } = this.axis
    const scroller = this.options.getScroller()
    if (!scroller?.[length] || !this.box) return undefined
    const from = scroller.getBoundingClientRect()[start] - this.box.getBoundingClientRect()[start]
    return { from, to: from + scroller[length], offset: scroller[offset] }
  }

  /** After each drawing, before it shows. */
  settle() {
    const { places } = this.options
    const view = this.getView()
    if (view && !this.hasGuess && this.drawn.end > 0) {
      this.hasGuess = true
      places.guessFromMeasured()
      this.draw({ ...this.drawn })
    }
    this.jump?.()
    this.jump = undefined
    if (this.passes++ < MAX_PASSES) this.drawVisible()
    this.plan()
  }

  /** Goes to a place in the scroller. `findPlace` is asked again as rows on the way get their true sizes. */
  scrollTo(findPlace: () => number, animated = true) {
    const scroller = this.options.getScroller()
    const view = this.getView()
    if (!scroller || !view) return
    const { offset } = this.axis
    const place = findPlace()
    const longest = SCREENS_TO_GLIDE * (view.to - view.from)
    const start = animated ? Math.min(Math.max(view.offset, place - longest), place + longest) : place

    this.stopGliding?.()
    this.jump = () => {
      scroller[offset] = findPlace() + start - place
      if (animated) this.stopGliding = glide(scroller, offset, findPlace)
    }
    const from = start - view.offset + view.from
    this.draw(start === view.offset ? { ...this.drawn } : this.options.places.between(from, from + view.to - view.from))
  }

  /** The row this far below the upper edge of the frame, or the one nearest to that. */
  rowAt(distance: number) {
    const { places } = this.options
    const from = (this.getView()?.from ?? 0) + distance
    return Math.min(places.between(from, from).first, places.count - 1)
  }

  get end() {
    const scroller = this.options.getScroller()
    return scroller ? scroller[this.axis.content] - scroller[this.axis.length] : 0
  }

  /** Where a row starts in the scroller. */
  placeOf(row: number) {
    const { offset, from } = this.getView() ?? { offset: 0, from: 0 }
    return offset - from + this.options.places.startOf(row)
  }

  private readonly follow = () => {
    const view = this.getView()
    if (!view) return
    drawAtOnce(() => this.drawVisible(view))
    this.options.onLook(view)
    this.plan()
  }

  private plan() {
    clearTimeout(this.timer)
    this.timer = setTimeout(() => {
      this.passes = 0
      const view = this.getView()
      if (!view) return
      this.options.onLook(view)
      if (!this.drawVisible(view)) this.drawNext(view)
    }, 0)
  }

  private drawVisible(view = this.getView()) {
    const { places } = this.options
    const { first, end } = this.drawn
    const visible = view
      ? places.between(view.from, view.to)
      : { first: 0, end: Math.min(places.count, ROWS_WITHOUT_LAYOUT) }
    if (visible.first === visible.end || (visible.first >= first && visible.end <= end)) return false
    const touches = visible.first <= end && visible.end >= first
    this.draw(touches ? { first: Math.min(first, visible.first), end: Math.max(end, visible.end) } : visible)
    return true
  }

  private drawNext({ from, to }: View) {
    const { places } = this.options
    const distance = this.reach * (to - from)
    const next = stepTowards(this.drawn, places.between(from - distance, to + distance), places.between(from, to))
    if (next.first !== this.drawn.first || next.end !== this.drawn.end) this.draw(next)
  }

  private draw(rows: Rows) {
    this.drawn = rows
    this.options.redraw(rows)
  }

  private measure(row: HTMLElement) {
    const scroller = this.options.getScroller()
    const { size, length, offset } = this.axis
    if (!scroller?.[length]) return
    const index = Number(row.dataset.row)
    const grown = this.options.places.measure(index, row.getBoundingClientRect()[size])
    if (browserKeepsPlace || !grown || !this.drawn) return
    const view = this.getView()
    if (view && this.options.places.startOf(index + 1) <= view.from + grown) scroller[offset] += grown
  }
}
