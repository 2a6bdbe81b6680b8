import { EventNames } from '../../foundation/bridge/EventNames'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import type { ActionInfo, LoginResult } from '../../foundation/types'
import { deviceEvents } from '../../toolkit/events'
import { loginStore } from '../login/loginStore'
import { NavigationHelper } from '../router/NavigationHelper'
import { type ActionRoute, ActionRouteTable } from './ActionRouteTable'

/** Fields merged into an action before it is routed, by action id. */
export type ActionOverrides = Record<number, object>

type ErrorCallback = (text: string) => void

interface Jump {
  action: ActionInfo
  /** The action as it was asked for, as JSON text. By this the shop knows one that the host asks for again. */
  source: string
  key: string
  extra?: object
  onError?: ErrorCallback
  /** Asked right before the screen opens. The shopper may be somewhere else by then. */
  isWanted?: () => boolean
}

/** May ask for a login itself. */
const WEB_PAGE = 100004

const routeType = { NAVIGATE: 'NAVIGATE', ACTION: 'ACTION' } as const

/** Articles and videos that the shop opens itself offer no way on to further ones. */
const insideTheShop: ActionOverrides = { 120001: { needGoMore: 0 }, 120002: { needGoMore: 0 } }

const find = (routes: Record<number, ActionRoute>, id: number) => (Object.hasOwn(routes, id) ? routes[id] : undefined)

const isForAll = ({ actionID, needLogin }: ActionInfo) =>
  Object.hasOwn(ActionRouteTable.public, actionID) && !(Number(actionID) === WEB_PAGE && needLogin === true)

/** The one entrance through which the host, links, web pages and screens open something by an action id. */
class ActionRouter {
  readonly routeType = routeType
  /** Jumps on their way, with the place where they lead. An impatient second press asks for the same again. */
  private readonly underWay = new Set<string>()

  jump(
    action?: ActionInfo,
    extra?: object,
    onError?: ErrorCallback,
    overrides = insideTheShop,
    isWanted?: Jump['isWanted']
  ) {
    if (!action) return
    let source: string
    let key: string
    const merged = { ...action, ...overrides[action.actionID] }
    try {
      source = JSON.stringify(action)
      key = source + JSON.stringify(extra)
    } catch (error) {
      onError?.(String(error))
      return
    }
    if (this.underWay.has(key)) return
    this.underWay.add(key)
    const jump = { action: merged, source, key, extra, onError, isWanted }
    // What is open to all doesn't wait for the host's answer, only for the press to be reported.
    if (isForAll(merged)) queueMicrotask(() => this.serve(jump))
    else this.wait(jump)
    loginStore.checkLogin()
  }

  /** The next login result serves the jump, whoever asked for it. */
  private wait(jump: Jump) {
    const subscription = deviceEvents.addListener<LoginResult>(EventNames.CHECK_LOGIN_STATE_RESULT, (answer) => {
      subscription.remove()
      // The others hear it first.
      queueMicrotask(() => this.serve(jump, answer))
    })
  }

  private async serve(jump: Jump, answer?: LoginResult) {
    const { action, source, key, onError, isWanted } = jump
    const route = find(ActionRouteTable.public, action.actionID) ?? find(ActionRouteTable.loginOnly, action.actionID)
    try {
      if (isWanted?.() === false) return
      if (route && (answer?.isLogin || isForAll(action))) await this.carryOut(route, jump)
      else if (route && answer?.result === EventNames.LOGIN_STATE_NO_CHANGE) await this.handleLoginStuff(route, jump)
      else onError?.(source)
    } finally {
      this.underWay.delete(key)
    }
  }

  private async carryOut(route: ActionRoute, { action, source, extra, onError }: Jump) {
    const { actionID: _, ...parameters } = action
    try {
      if (typeof route === 'object') return route.run(parameters)
      const target = typeof route === 'string' ? { scene: route } : route(parameters)
      // A further view of the host routes the action again, on a stack of its own.
      if (!NativeInterface.getPureRN()) return await NativeInterface.openPureRN(action)
      const opening = { ...parameters, ...target.parameters, ...extra }
      const open = () =>
        NavigationHelper.open(target.scene, { ...opening, __routeSource: source, __routeType: routeType.ACTION })
      // There is one home, which shows its first tab unless another is named.
      if (target.scene === 'FridgePage') NavigationHelper.popTo(target.scene, { index: 0, ...opening }, undefined, open)
      else open()
    } catch (error) {
      onError?.(error instanceof Error ? error.message : String(error))
    }
  }

  /** Whoever comes back from the host's login page without signing in has declined. */
  private async handleLoginStuff(route: ActionRoute, jump: Jump) {
    const answer = await loginStore.checkLogin({ autoPull: true })
    if (answer?.isLogin) await this.carryOut(route, jump)
    else jump.onError?.('')
  }
}

export const RouterMapper = new ActionRouter()
