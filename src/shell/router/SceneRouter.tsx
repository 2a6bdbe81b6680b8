import { Component, type ComponentType, memo, type Ref } from 'react'
import { appConf } from '../../foundation/bridge/appConf'
import { LoadingView } from '../../kit/status/LoadingView'
import { setTopPage } from '../../toolkit/backKey'
import { beginInteraction } from '../../toolkit/interactions'
import { RootContext } from '../../toolkit/overlay'
import { ScreenStack } from '../../toolkit/ScreenStack'
import type { PageProps } from '../page/BasePage'
import type { RoutedPage } from '../page/BaseRouteWrapper'
import { UnloadedPage } from '../pages/UnloadedPage'
import type { SceneEntry } from './sceneTable'

export interface Route {
  /** Key of the scene. */
  routeName: string
  /** Names this one entry of the stack. */
  key: string
  params: Record<string, unknown>
  component: ComponentType<Record<string, unknown>>
}

export interface StackState {
  /** Of the top entry. */
  index: number
  routes: Route[]
  isTransitioning: boolean
}

export interface Opening {
  kind: 'push' | 'replace' | 'reset'
  routeName: string
  params: Record<string, unknown>
}

interface SceneRouterProps {
  /** The stack starts with the first one. */
  scenes: SceneEntry[]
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
  private readonly opening = new Set<string>()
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
      this.setState({ navigation: this.navigation })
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

  open(routeName: string, params: object = {}) {
    const scene = this.props.scenes.find(({ key }) => key === routeName)
    // An impatient second press asks for the same screen again before it is there.
    if (!scene || this.opening.has(routeName)) return
    this.opening.add(routeName)
    const { index } = this.navigation
    this.enqueue(async () => {
      try {
        await this.place(scene, { ...params }, index)
      } finally {
        this.opening.delete(routeName)
      }
    })
  }

  pop() {
    if (this.navigation.index > 0) this.show(this.navigation.routes.slice(0, -1), 'out')
  }

  /** Back to the newest entry of a scene. */
  popTo(routeName: string) {
    const { routes, index } = this.navigation
    const found = routes.findLastIndex((route) => route.routeName === routeName)
    if (found >= 0 && found < index) this.show(routes.slice(0, found + 1), 'out')
  }

  /** Gives the top screen further parameters. */
  refresh(params: object) {
    const { top } = this
    if (!top) return
    const routes = [...this.navigation.routes.slice(0, -1), { ...top, params: { ...top.params, ...params } }]
    this.navigation = { ...this.navigation, routes }
    this.setState({ navigation: this.navigation })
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
            content: <Scene route={route} pages={this.pages} />
          }))}
          motion={motion}
          onSettled={this.settle}
          onSwipeBack={canSwipe ? () => this.pop() : undefined}
        />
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

  private async place(scene: SceneEntry, params: Record<string, unknown>, askedAt: number) {
    const kind = params.type === 'replace' || params.type === 'reset' ? params.type : 'push'
    if (kind === 'push' && (await this.props.isRefused())) return
    const patience = setTimeout(() => this.setState({ isLoading: true }), PATIENCE)
    const route = await this.routeOf(scene, params)
    clearTimeout(patience)
    this.setState({ isLoading: false })
    // Whoever has gone back in the meantime took away the screen that was to be replaced.
    if (kind === 'replace' && this.navigation.index < askedAt) return
    if (!this.props.beforeOpening({ kind, routeName: scene.key, params: route.params })) return
    const { routes } = this.navigation
    if (kind === 'push') this.show([...routes, route], 'in')
    else this.show(kind === 'reset' ? [route] : [...routes.slice(0, -1), route])
  }

  private async routeOf({ key, load, params }: SceneEntry, given?: object): Promise<Route> {
    const route = { routeName: key, key: `${key}-${++routeCount}`, params: { ...params, ...given } }
    try {
      const { default: component } = await load()
      return { ...route, component }
    } catch (error) {
      console.warn(error)
      const retry = () => this.open(key, { ...route.params, type: 'replace' })
      const component = ({ identifier }: PageProps) => <UnloadedPage identifier={identifier} onRetry={retry} />
      return { ...route, component }
    }
  }

  private show(routes: Route[], motion?: 'in' | 'out') {
    // The view may have closed while a screen's code was loading. A transition begun now would never end.
    if (this.isGone) return
    const { top } = this
    this.endInteraction ??= beginInteraction()
    this.navigation = { index: routes.length - 1, routes, isTransitioning: true }
    setTopPage(this.context?.id, this.top?.key)
    this.setState({ navigation: this.navigation, motion, leaving: top && routes.includes(top) ? undefined : top })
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

/** Drawn anew only when its own parameters change, however often screens come and go above it. */
const Scene = memo(function Scene({ route, pages }: { route: Route; pages: Map<string, RoutedPage> }) {
  const Component = route.component as ComponentType<Record<string, unknown> & { ref?: Ref<RoutedPage> }>
  const hold = (page: RoutedPage | null) => {
    if (page) pages.set(route.key, page)
    else pages.delete(route.key)
  }
  return <Component {...route.params} routeKey={route.key} ref={hold} />
})
