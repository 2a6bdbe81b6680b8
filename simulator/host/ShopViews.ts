import { openRoot, type RootHandle, tellShop } from '../../src/hosting'
import { hostEvents } from './hostEvents'

export interface ShopView {
  identifier: string
  /** The registered root component that it draws. */
  component: string
  element: HTMLElement
  root: RootHandle
  /** The action that opened it, as JSON text. */
  initInfo?: string
  /** On an iPhone a swipe from the left edge closes the view. */
  swipesBack?: boolean
}

/** As long as the slide in phone.css. */
const SLIDE = 250

/** The shop views of this run: one for each tab that was opened, and over them a stack of views opened by actions. */
export class ShopViews {
  readonly place = document.createElement('div')
  tab?: ShopView
  stack: ShopView[] = []
  private readonly tabs = new Map<string, ShopView>()
  private count = 0
  /** While the host's own pages lie over the shop, no view of it comes or goes. */
  private isCovered = false
  /** The view that is sliding in. */
  private arriving?: { identifier: string; timer: ReturnType<typeof setTimeout> }
  /** Those that slide out, each with the timer of its end. */
  private readonly leaving = new Map<ShopView, ReturnType<typeof setTimeout>>()

  constructor(private readonly redraw: () => void) {
    this.place.className = 'shop-views'
  }

  get showing() {
    return this.stack.at(-1) ?? this.tab
  }

  private get all() {
    return [...this.tabs.values(), ...this.stack]
  }

  openTab(component: string, tabIndex: number) {
    const before = this.showing
    for (const view of this.stack.splice(0)) this.leave(view)
    const view = this.tabs.get(component) ?? this.create(component, { tabIndex })
    this.tabs.set(component, view)
    this.tab = view
    this.turn(before)
    // A tab doesn't slide in.
    this.arrive()
  }

  /** A further view over the showing one, started by an action. */
  open(initInfo: string) {
    const before = this.showing
    this.stack.push(this.create('RodizEdez', {}, initInfo))
    this.turn(before)
  }

  /** Closes the named view, else the one on top. A tab's view stays. */
  close(identifier = this.stack.at(-1)?.identifier) {
    const view = this.stack.find((one) => one.identifier === identifier)
    if (!view) return
    const before = this.showing
    this.stack = this.stack.filter((one) => one !== view)
    this.leave(view)
    this.turn(before)
    if (!this.showing) this.redraw()
  }

  /** Back to the tab, or on the refrigerator to nothing, from where it starts anew. */
  closeOpened() {
    while (this.stack.length > 0) this.close()
  }

  /** The app ends. */
  closeAll() {
    clearTimeout(this.arriving?.timer)
    for (const view of this.leaving.keys()) this.drop(view)
    for (const view of this.all) view.root.close()
  }

  find = (identifier?: string) => this.all.find((view) => view.identifier === identifier)

  /** A page of the host lies over the shop, or has gone again. */
  cover(covered: boolean) {
    if (covered) this.tellHide(this.showing)
    this.isCovered = covered
    if (!covered) this.tellShow(this.showing)
  }

  private create(component: string, props: object, initInfo?: string): ShopView {
    const identifier = `view-${++this.count}`
    const element = document.createElement('section')
    element.className = 'shop-view'
    element.dataset.view = component
    this.place.append(element)
    return { identifier, component, element, initInfo, root: openRoot(component, element, { identifier, ...props }) }
  }

  private turn(before?: ShopView) {
    const { showing } = this
    if (!showing || showing === before) return
    this.tellHide(before)
    showing.root.show()
    for (const view of this.all) view.element.dataset.state = view === showing ? 'front' : 'back'
    this.redraw()
    this.tellShow(showing)
  }

  /** As on a phone, the shop hears of a view only when that has slid in. */
  private tellShow(view?: ShopView) {
    if (!view || this.isCovered) return
    this.arriving = { identifier: view.identifier, timer: setTimeout(this.arrive, SLIDE) }
    this.place.classList.add('sliding')
  }

  private tellHide(view?: ShopView) {
    if (this.isCovered) return
    // What is covered on its way in has appeared before, however briefly.
    this.arrive()
    if (view) tellShop(hostEvents.willDisappear, { identifier: view.identifier })
  }

  private arrive = () => {
    if (!this.arriving) return
    const { identifier, timer } = this.arriving
    clearTimeout(timer)
    this.arriving = undefined
    this.place.classList.remove('sliding')
    tellShop(hostEvents.didAppear, { identifier })
  }

  private leave(view: ShopView) {
    view.element.dataset.state = 'leaving'
    this.leaving.set(
      view,
      setTimeout(() => this.drop(view), SLIDE)
    )
  }

  private drop(view: ShopView) {
    clearTimeout(this.leaving.get(view))
    this.leaving.delete(view)
    view.root.close()
    view.element.remove()
  }
}
