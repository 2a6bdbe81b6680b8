import { glide } from './glide'
import { drawAtOnce } from './roots'
import { type RowPlaces, type Rows, stepTowards } from './rowPlaces'

/** The part of a list that shows, as places along its rows. */
export interface View {
  from: number
  to: number
}

interface RowWindowOptions {
  places: RowPlaces
  getScroller: () => HTMLElement | null | undefined
  redraw: (rows: Rows) => void
  /** The list was scrolled or drawn. */
  onLook: (view: View) => void
}

/** Shown where there is no layout: in tests and on hidden pages. */
const ROWS_WITHOUT_LAYOUT = 10
/** Rows without a height never fill the frame. */
const MAX_PASSES = 5
/** A longer way is cut short: nobody can read what flies past. */
const SCREENS_TO_GLIDE = 2
const TAKING_OVER = ['pointerdown', 'wheel', 'keydown']

/** In other browsers the content jumps when rows above it turn out larger than guessed. */
const browserKeepsPlace = typeof CSS !== 'undefined' && CSS.supports?.('overflow-anchor', 'auto')

/** Draws the visible rows of a list at once, and those around them one by one as time allows. */
export class RowWindow {
  /** How far rows are drawn beyond the visible ones, in screens. */
  reach = 0
  private box: HTMLElement | null = null
  private drawn: Rows = { first: 0, end: 0 }
  private hasGuess = false
  private passes = 0
  private lastTop = 0
  private timer?: ReturnType<typeof setTimeout>
  private jump?: () => void
  private stopGliding?: () => void
  private isGliding = false
  /** Goes back to the row that was asked for, until the shopper scrolls by themselves. */
  private returnToRow?: () => void
  private readonly sizes = new ResizeObserver((changes) => {
    for (const { target } of changes) this.measure(target as HTMLElement)
    this.returnToRow?.()
    this.plan()
  })

  constructor(private readonly options: RowWindowOptions) {}

  /** Follows the scroller until the answer is called. */
  connect() {
    const scroller = this.options.getScroller()
    scroller?.addEventListener('scroll', this.follow, { passive: true })
    for (const input of TAKING_OVER) scroller?.addEventListener(input, this.leaveRow, { passive: true })
    // A frame that grows shows more rows.
    if (scroller) this.sizes.observe(scroller)
    this.plan()
    return () => {
      scroller?.removeEventListener('scroll', this.follow)
      for (const input of TAKING_OVER) scroller?.removeEventListener(input, this.leaveRow)
      if (scroller) this.sizes.unobserve(scroller)
      clearTimeout(this.timer)
      this.stopGliding?.()
    }
  }

  /** For the element that holds the rows. */
  readonly hold = (box: HTMLElement | null) => {
    this.box = box
  }

  /** For the element of each drawn row. */
  readonly watchRow = (row: HTMLElement | null) => {
    if (!row) return
    this.measure(row)
    this.sizes.observe(row)
    return () => this.sizes.unobserve(row)
  }

  /** After each drawing, before it shows. */
  settle() {
    // The scroller around the rows is known only after the first one.
    if (this.passes === 0 && !this.options.getScroller()) {
      this.passes++
      return this.draw(this.drawn)
    }
    if (!this.hasGuess && this.drawn.end > 0 && this.getView()) {
      this.hasGuess = true
      this.options.places.guessFromMeasured()
      this.draw(this.drawn)
    }
    this.jump?.()
    this.jump = undefined
    if (this.passes++ < MAX_PASSES) this.drawVisible(this.getView())
    this.plan()
  }

  /** The row this far below the upper edge of the frame, or the one nearest to that. */
  rowAt(distance: number) {
    const { places } = this.options
    const place = (this.getView()?.from ?? 0) + distance
    return Math.min(places.between(place, place).first, places.count - 1)
  }

  /** Where the scroller stands at the end of its content. */
  get end() {
    const scroller = this.options.getScroller()
    return scroller ? scroller.scrollHeight - scroller.clientHeight : 0
  }

  /** Where a row starts in the scroller. */
  private placeOf(row: number) {
    const scrolled = this.options.getScroller()?.scrollTop ?? 0
    return scrolled - (this.getView()?.from ?? 0) + this.options.places.startOf(row)
  }

  /** A row that it glides to stays in its place while the rows around it still load and grow. */
  scrollToRow(row: number, viewOffset: number, animated = true) {
    const findPlace = () => this.placeOf(row) - viewOffset
    this.scrollTo(findPlace, animated)
    const scroller = this.options.getScroller()
    if (!animated || !scroller) return
    this.returnToRow = () => {
      if (this.getView() && !this.isGliding) scroller.scrollTop = findPlace()
    }
  }

  /** Goes to a place in the scroller. `findPlace` is asked again once the rows there have their true heights. */
  scrollTo(findPlace: () => number, animated = true) {
    this.leaveRow()
    const scroller = this.options.getScroller()
    const view = this.getView()
    if (!scroller || !view) return
    const { scrollTop, clientHeight: height } = scroller
    const place = findPlace()
    const longest = SCREENS_TO_GLIDE * height
    const start = animated ? Math.min(Math.max(scrollTop, place - longest), place + longest) : place

    this.stopGliding?.()
    this.isGliding = animated
    this.jump = () => {
      if (start !== scrollTop) scroller.scrollTop = findPlace() + start - place
      if (animated) this.stopGliding = glide(scroller, findPlace, this.land)
    }
    const from = view.from + start - scrollTop
    this.draw(start === scrollTop ? this.drawn : this.options.places.between(from, from + height))
  }

  private readonly land = () => {
    this.isGliding = false
  }

  private readonly leaveRow = () => {
    this.returnToRow = undefined
  }

  private getView(): View | undefined {
    const scroller = this.options.getScroller()
    if (!scroller?.clientHeight || !this.box) return undefined
    const from = scroller.getBoundingClientRect().top - this.box.getBoundingClientRect().top
    return { from, to: from + scroller.clientHeight }
  }

  private readonly follow = () => {
    this.forgetLostPlace()
    const view = this.getView()
    if (!view) return
    drawAtOnce(() => this.drawVisible(view))
    this.options.onLook(view)
    this.plan()
  }

  /**
   * A browser remembers the place that its content has become too short for. With every page that a new, shorter list
   * loads it would go on towards it, and so to the end. A scroll by hand makes it forget.
   */
  private forgetLostPlace() {
    const scroller = this.options.getScroller()
    if (!scroller) return
    const { scrollTop } = scroller
    const isCut = scrollTop < this.lastTop && scrollTop >= this.end - 1
    this.lastTop = scrollTop
    if (!isCut || !browserKeepsPlace) return
    scroller.scrollTop = scrollTop - 1
    scroller.scrollTop = scrollTop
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

  private drawVisible(view?: View) {
    const { places } = this.options
    const { first, end } = this.drawn
    const start = first < places.count ? first : 0
    const visible = view
      ? places.between(view.from, view.to)
      : { first: start, end: Math.min(places.count, start + ROWS_WITHOUT_LAYOUT) }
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
    this.options.redraw({ ...rows })
  }

  private measure(element: HTMLElement) {
    const { places, getScroller } = this.options
    const scroller = getScroller()
    if (!scroller?.clientHeight) return
    const row = Number(element.dataset.row)
    const grown = places.measure(row, element.getBoundingClientRect().height)
    if (browserKeepsPlace || !grown) return
    const from = this.getView()?.from ?? 0
    // A first row that grows from nothing ends where the view begins, but isn't above it.
    if (places.startOf(row) < from && places.startOf(row + 1) <= from + grown) scroller.scrollTop += grown
  }
}
