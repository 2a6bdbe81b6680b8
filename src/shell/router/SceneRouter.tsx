import { Component, type RefAttributes } from 'react'
import { appConf } from '../../foundation/bridge/appConf'
import { LateLoadingView } from '../../kit/status/LateLoadingView'
import { LoadingView } from '../../kit/status/LoadingView'
import { setTopPage } from '../../toolkit/backKey'
import { beginInteraction } from '../../toolkit/interactions'
import { loadOnce } from '../../toolkit/loadOnce'
import { drawAtOnce } from '../../toolkit/roots'
import { ScreenStack } from '../../toolkit/ScreenStack'
import { RootContext } from '../../toolkit/windowLayer'
import type { PageProps } from '../page/BasePage'
import type { RoutedPage } from '../page/BaseRouteWrapper'
import { UnloadedPage } from '../pages/UnloadedPage'
import { type Route, Scene } from './Scene'
import type { SceneEntry } from './sceneTable'

export interface StackState {
  /** Place of the top entry. */
  index: number
  routes: Route[]
  isTransitioning: boolean
}

export interface Opening {
  kind: 'push' | 'replace' | 'reset'
  routeName: string
  params: Record<string, unknown>
}

interface OpeningParams {
  replaces?: string
  [name: string]: unknown
}

/** A screen that was asked for and is on its way. */
interface Wish {
  routeName: string
  params: Record<string, unknown>
  /** Key of the screen that asked, whose place a replacement takes. */
  asker?: string
}

interface SceneRouterProps {
  /** The stack starts with the first one. */
  scenes: SceneEntry[]
  /** In a tab of the host there is nothing to go back to. */
  isTab?: boolean
  /** Whether a further screen must not open. */
  isRefused: () => Promise<boolean>
  /** Sees each opening before it takes effect, and may add parameters. Answers false to drop it. */
  beforeOpening: (opening: Opening) => boolean
  /** Called when a change has been drawn, at the start of its transition and at the end. */
  onStateChange: (state: StackState) => void
  onSwipeBackChange: () => void
}

interface SceneRouterState {
  navigation: StackState
  /** The screen that goes away stays until the transition has ended. */
  leaving?: Route
  motion?: 'in' | 'out'
  swipePausedOn?: string
  /** The code of the next screen takes its time. */
  isLoading?: boolean
}

/** Milliseconds after which a press seems forgotten. */
const PATIENCE = 300

let routeCount = 0

const kindOf = ({ type }: { type?: unknown }): Opening['kind'] =>
  type === 'replace' || type === 'reset' ? type : 'push'

/** The same for two presses of one button, though each brings records and functions of its own. */
function describeOpening(routeName: string, params: object) {
  try {
    return routeName + JSON.stringify(params)
  } catch {
    // Parameters may refer to each other in a circle.
    return routeName
  }
}

/**
 * The shop's own stack of screens. Parameters reach a screen by reference, functions and whole records included.
 */
export class SceneRouter extends Component<SceneRouterProps, SceneRouterState> {
  static override contextType = RootContext
  declare context: { id?: string } | undefined

  /** The stack as it is by now; the drawing follows. */
  navigation: StackState = { index: -1, routes: [], isTransitioning: false }
  override state: SceneRouterState = { navigation: this.navigation }
  private readonly pages = new Map<string, RoutedPage>()
  /** Going back starts a new set, and so abandons those of the old one. */
  private wishes = new Map<string, Wish>()
  /** The opening whose code is on its way. */
  private loading?: { kind: Opening['kind']; patience: ReturnType<typeof setTimeout> }
  private lastOpening = Promise.resolve()
  private endInteraction?: () => void
  private isGone = false

  get top() {
    return this.navigation.routes.at(-1)
  }

  get isSwipeBackPaused() {
    return this.state.swipePausedOn !== undefined && this.state.swipePausedOn === this.top?.key
  }

  /** The drawn scene component of a stack entry. */
  refOf(routeKey?: string) {
    return routeKey === undefined ? undefined : this.pages.get(routeKey)
  }

  override componentDidMount() {
    const [first] = this.props.scenes
    if (!first) return
    this.enqueue(async () => {
      const route = await this.routeOf(first)
      this.navigation = { index: 0, routes: [route], isTransitioning: false }
      setTopPage(this.context?.id, route.key)
      // The entry page can ask for the real screen only once it is drawn.
      drawAtOnce(() => this.setState({ navigation: this.navigation }))
    })
  }

  override componentDidUpdate(_props: SceneRouterProps, { navigation: previous }: SceneRouterState) {
    const { navigation, motion } = this.state
    const isRefreshed =
      navigation.isTransitioning === previous.isTransitioning &&
      navigation.routes.at(-1)?.key === previous.routes.at(-1)?.key
    if (previous.routes.length === 0 || isRefreshed) return
    this.props.onStateChange(navigation)
    if (!navigation.isTransitioning) this.endTransition()
    else if (!motion) this.settle()
  }

  override componentWillUnmount() {
    this.isGone = true
    this.endTransition()
  }

  /**
   * A page that gives way after a late answer names itself in `replaces`: another screen may lie over it by then. Its
   * successor stays below that one, unless `comesToTop` says that the shopper has to see it.
   */
  open(routeName: string, { replaces = this.top?.key, ...params }: OpeningParams = {}) {
    const scene = this.props.scenes.find(({ key }) => key === routeName)
    const { wishes } = this
    const description = describeOpening(routeName, params)
    // An impatient second press asks for the same screen again before it is there.
    if (!scene || wishes.has(description)) return
    const wish = { routeName, params, asker: replaces }
    wishes.set(description, wish)
    this.enqueue(async () => {
      try {
        await this.place(scene, wish, () => wishes === this.wishes)
      } finally {
        wishes.delete(description)
      }
    })
  }

  /** Gives up a screen that would lie over the top one once its code has come. Answers whether there was one. */
  cancelPush() {
    if (this.loading?.kind !== 'push') return false
    this.abandonWishes(this.navigation.routes)
    return true
  }

  pop() {
    if (this.navigation.index > 0) this.goBackTo(this.navigation.index - 1)
  }

  /** Back to the newest entry of a scene. */
  popTo(routeName: string) {
    const { routes, index } = this.navigation
    const found = routes.findLastIndex((route) => route.routeName === routeName)
    if (found >= 0 && found < index) this.goBackTo(found)
  }

  /** Takes the newest entry of a scene away from below the top screen, which stays as it is. */
  drop(routeName: string) {
    const { routes, index } = this.navigation
    const found = routes.findLastIndex((route) => route.routeName === routeName)
    if (found < 0 || found === index) return
    this.navigation = {
      ...this.navigation,
      index: index - 1,
      routes: routes.filter((_route, place) => place !== found)
    }
    this.setState({ navigation: this.navigation })
  }

  /** Gives the top screen further parameters. */
  refresh(params: object) {
    const { top } = this
    if (top) this.exchange(this.navigation.index, { ...top, params: { ...top.params, ...params } })
  }

  /** For the page that has come to the top, or whose view has come to the front: it may have been waiting for that. */
  wakeTop() {
    this.refOf(this.top?.key)?.appear?.()
  }

  /** Holds for the page on top; every other page has the gesture all the same. */
  pauseSwipeBack(isPaused: boolean) {
    this.setState({ swipePausedOn: isPaused ? this.top?.key : undefined }, this.props.onSwipeBackChange)
  }

  override render() {
    const { navigation, motion, isLoading } = this.state
    const canSwipe = appConf.isiOS && navigation.index > 0 && !this.isSwipeBackPaused
    return (
      <>
        <ScreenStack
          screens={this.drawnRoutes().map((route) => ({
            key: route.key,
            isLeaving: route === this.state.leaving,
            content: <Scene route={route} pages={this.pages} canGoBack={!this.props.isTab} />
          }))}
          motion={motion}
          isAlone={this.props.isTab}
          onSettled={this.settle}
          onSwipeBack={canSwipe ? () => this.pop() : undefined}
        />
        {navigation.index < 0 && <LateLoadingView />}
        {isLoading && <LoadingView />}
      </>
    )
  }

  private drawnRoutes() {
    const { navigation, leaving, motion } = this.state
    if (!leaving) return navigation.routes
    if (motion === 'out') return [...navigation.routes, leaving]
    return [...navigation.routes.slice(0, -1), leaving, ...navigation.routes.slice(-1)]
  }

  /** Openings wait for a login or for code, and take effect in the order in which they were asked for. */
  private enqueue(open: () => Promise<void>) {
    this.lastOpening = this.lastOpening.then(open).catch(console.warn)
  }

  private async place(scene: SceneEntry, { params, asker }: Wish, isWanted: () => boolean) {
    const kind = kindOf(params)
    if (!isWanted() || (kind === 'push' && (await this.props.isRefused())) || !isWanted()) return
    // Nobody waits for what comes below another screen, and an entry page says by itself that it loads.
    const isAwaited = () => kind !== 'replace' || (asker === this.top?.key && this.top?.routeName !== 'EntryPage')
    this.loading = { kind, patience: setTimeout(() => this.setState({ isLoading: isAwaited() }), PATIENCE) }
    const route = await this.routeOf(scene, params)
    if (!isWanted()) return
    // Drawn together, two changes would pass for one. So a return of the same turn is drawn first, then this opening.
    drawAtOnce(() => this.endLoading())
    const { routes, index } = this.navigation
    const replaced = routes.findIndex(({ key }) => key === asker)
    const isCovered = kind === 'replace' && replaced >= 0 && replaced < index
    if (isCovered && !params.comesToTop) return this.exchange(replaced, route)
    if (!this.props.beforeOpening({ kind, routeName: scene.key, params: route.params })) return
    const gone = isCovered ? replaced : index
    const below = { push: routes, replace: routes.filter((_, entry) => entry !== gone), reset: [] }[kind]
    drawAtOnce(() => this.show([...below, route], kind === 'push' || isCovered ? 'in' : undefined))
  }

  private endLoading() {
    clearTimeout(this.loading?.patience)
    this.loading = undefined
    this.setState({ isLoading: false })
  }

  /** Changes an entry without a move on the screen. */
  private exchange(index: number, route: Route) {
    const routes = this.navigation.routes.map((entry, place) => (place === index ? route : entry))
    this.navigation = { ...this.navigation, routes }
    this.setState({ navigation: this.navigation })
  }

  /** What takes the place of a screen that stays still comes: an entry page would stay white without it. */
  private abandonWishes(staying: Route[]) {
    const wishes = [...this.wishes.values()]
    this.wishes = new Map()
    this.lastOpening = Promise.resolve()
    this.endLoading()
    for (const { routeName, params, asker } of wishes)
      if (kindOf(params) !== 'push' && staying.some(({ key }) => key === asker))
        this.open(routeName, { ...params, replaces: asker })
  }

  private goBackTo(index: number) {
    const staying = this.navigation.routes.slice(0, index + 1)
    this.abandonWishes(staying)
    this.show(staying, 'out')
  }

  private async routeOf({ key, load, params }: SceneEntry, given?: object): Promise<Route> {
    const route = { routeName: key, key: `${key}-${++routeCount}`, params: { ...params, ...given } }
    try {
      const { default: component } = await loadOnce(load)
      return { ...route, component }
    } catch (error) {
      console.warn(error)
      const retry = () => this.open(key, { ...route.params, type: 'replace' })
      const component = ({ identifier, routeKey, ref }: PageProps & RefAttributes<UnloadedPage>) => (
        <UnloadedPage {...{ identifier, routeKey, ref }} onRetry={retry} />
      )
      return { ...route, component }
    }
  }

  private show(routes: Route[], motion?: 'in' | 'out') {
    // The view may have closed while a screen's code was loading. A transition begun now would never end.
    if (this.isGone) return
    // After two returns in one turn it is still the screen on view that leaves.
    const shown = this.state.navigation.routes.at(-1)
    const leaving = routes.some(({ key }) => key === shown?.key) ? undefined : shown
    this.endInteraction ??= beginInteraction()
    this.navigation = { index: routes.length - 1, routes, isTransitioning: true }
    setTopPage(this.context?.id, this.top?.key)
    this.setState({ navigation: this.navigation, motion, leaving })
    this.wakeTop()
  }

  private endTransition() {
    this.endInteraction?.()
    this.endInteraction = undefined
  }

  private settle = () => {
    // Another screen may be waiting to be drawn; it has a transition of its own.
    if (this.top?.key !== this.state.navigation.routes.at(-1)?.key) return
    this.navigation = { ...this.navigation, isTransitioning: false }
    this.setState({ navigation: this.navigation, motion: undefined, leaving: undefined })
  }
}
