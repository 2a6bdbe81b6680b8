import { Component, useEffect } from 'react'
import { isFridge } from '../foundation/bridge/callHost'
import { EventNames } from '../foundation/bridge/EventNames'
import { NativeInterface } from '../foundation/bridge/NativeInterface'
import { parseHostRecord } from '../foundation/bridge/parseHostRecord'
import type { ActionInfo } from '../foundation/types'
import homeSkeleton from '../sources/states/home-skeleton.svg'
import { Image, StyleSheet, View } from '../toolkit'
import { deviceEvents, type Subscription } from '../toolkit/events'
import { RouterMapper } from './action/RouterMapper'
import { loginStore } from './login/loginStore'
import './overlay/GlobalModal'
import './overlay/LoadingLayout'
import { AppRouter, type AppRouterProps } from './router/AppRouter'
import { NavigationHelper } from './router/NavigationHelper'
import { serverTimeSetup } from './serverTimeSetup'
import './statistics/adAttributionReporter'
import { AdMarkUtil } from './statistics/AdMarkUtil'

/** An action that the host asks the shop to run, with the view that is meant. */
interface TriggerAction {
  identifier?: string
  info?: ActionInfo & { randomObj?: unknown; random?: unknown }
}

export type TriggerEvent = string | TriggerAction

interface AppRootProps extends AppRouterProps {
  /** What the host asked for before this view could hear it. */
  earlyActions?: TriggerEvent[]
}

/** The refrigerator's home takes a while: until it is there, its outline stands in the place of the host's splash screen. */
function StartCover() {
  useEffect(() => NativeInterface.setSplashScreenVisible(false), [])
  return <Image source={homeSkeleton} accessibilityLabel="正在加载" style={StyleSheet.absoluteFill} />
}

/** A shop view and its screens. */
export class AppRoot extends Component<AppRootProps, { showsCover: boolean }> {
  override state = { showsCover: isFridge }
  private readonly subscriptions: Subscription[]

  constructor(props: AppRootProps) {
    super(props)
    serverTimeSetup.init()
    if (props.app) AdMarkUtil.initAdRandom()
    this.subscriptions = [deviceEvents.addListener(EventNames.RN_VIEW_DID_APPEAR, this.viewDidAppear)]
    // The first view of a run hears actions in a tab too.
    if (!props.app || NativeInterface.getPureRN())
      this.subscriptions.push(deviceEvents.addListener(EventNames.TRIGGER_ACTION, this.runAction))
  }

  override componentDidMount() {
    for (const action of this.props.earlyActions?.splice(0) ?? []) this.runAction(action)
  }

  override componentWillUnmount() {
    for (const subscription of this.subscriptions) subscription.remove()
  }

  override render() {
    return (
      <View style={styles.root}>
        <AppRouter {...this.props} onRouterInited={this.uncover} />
        {this.state.showsCover && <StartCover />}
      </View>
    )
  }

  private readonly uncover = () => this.setState({ showsCover: false })

  private readonly viewDidAppear = ({ identifier }: { identifier?: string }) => {
    if (identifier !== this.props.identifier) return
    loginStore.checkLogin()
    AdMarkUtil.initAdRandom()
  }

  private readonly runAction = (event: TriggerEvent) => {
    const { identifier, info } = parseHostRecord<TriggerAction>(event) ?? {}
    if (!info || (identifier !== this.props.identifier && !isFridge)) return
    AdMarkUtil.initAdRandom(info.randomObj || info.random)
    const shown = NavigationHelper.router?.top?.params
    const isShown = shown?.__routeType === RouterMapper.routeType.ACTION && shown.__routeSource === JSON.stringify(info)
    if (!isShown) RouterMapper.jump(info)
  }
}

const styles = StyleSheet.create({ root: { flex: 1 } })
