import { Component, type ComponentType } from 'react'
import { EventNames } from '../foundation/bridge/EventNames'
import { LoginInjector } from '../foundation/inject/points'
import { InvalidLayout } from '../kit/status/InvalidLayout'
import { LateLoadingView } from '../kit/status/LateLoadingView'
import { ErrorBoundary } from '../toolkit/ErrorBoundary'
import { deviceEvents } from '../toolkit/events'
import { loadOnce } from '../toolkit/loadOnce'
import { drawAtOnce, registerRoot } from '../toolkit/roots'
import type { TriggerEvent } from './AppRoot'
// Hears from the start which view the shopper sees.
import { forgetView } from './frontView'
import { loginStateManager } from './login/loginStateManager'
import { loginStore } from './login/loginStore'

/** The names under which the host opens the shop. The first one holds all screens, each other one a tab page. */
const rootNames = [
  'RodizEdez',
  'RodizEdez_Home',
  'RodizEdez_Service',
  'RodizEdez_Discovery',
  'RodizEdez_Category',
  'RodizEdez_ShoppingCart',
  'RodizEdez_Equipment',
  'RodizEdez_Mine'
] as const

type ShopRoot = ComponentType<{ app?: string; earlyActions?: TriggerEvent[] }>
type ShopLoader = () => Promise<{ AppRoot: ShopRoot }>

interface RootState {
  AppRoot?: ShopRoot
  /** The network broke while the shop was loading. */
  isCutOff?: boolean
}

/** For what goes wrong outside a screen or a modal, which catch their own errors. */
const renderFailure = (retry: () => void) => (
  <InvalidLayout status="httpError" contentConf={{ httpError: () => ({ onBtnPress: retry }) }} />
)

/** Draws no screen until it is known who is signed in. */
class Root extends Component<{ app?: string; identifier?: string; loadShop: ShopLoader }, RootState> {
  override state: RootState = {}
  /** What the host asks for while the shop loads. */
  private readonly earlyActions: TriggerEvent[] = []
  private readonly listening = deviceEvents.addListener(EventNames.TRIGGER_ACTION, (action: TriggerEvent) =>
    this.earlyActions.push(action)
  )

  override componentDidMount() {
    this.start()
  }

  override componentWillUnmount() {
    this.listening.remove()
    forgetView(this.props.identifier)
  }

  override render() {
    const { AppRoot, isCutOff } = this.state
    const { loadShop: _loadShop, ...fromHost } = this.props
    if (isCutOff) return <InvalidLayout status="noNetwork" contentConf={this.retry} />
    if (!AppRoot) return <LateLoadingView />
    return (
      <ErrorBoundary fallback={renderFailure}>
        <AppRoot {...fromHost} earlyActions={this.earlyActions} />
      </ErrorBoundary>
    )
  }

  private readonly start = async () => {
    this.setState({ isCutOff: false })
    try {
      const { AppRoot } = await loadOnce(this.props.loadShop)
      // The answer is announced right after its callers have run. Stores and pages wait for that first announcement, so
      // they must be there by then.
      loginStore.checkLogin({
        callBack: () => {
          drawAtOnce(() => this.setState({ AppRoot }))
          this.listening.remove()
        }
      })
    } catch (error) {
      console.warn(error)
      this.setState({ isCutOff: true })
    }
  }

  private readonly retry = { noNetwork: () => ({ onBtnPress: this.start }) }
}

export function registerRootComponents(loadShop: ShopLoader) {
  LoginInjector.inject(loginStateManager)
  for (const name of rootNames) {
    const app = name === 'RodizEdez' ? undefined : name
    registerRoot(name, (props: object) => <Root app={app} {...props} loadShop={loadShop} />)
  }
}
