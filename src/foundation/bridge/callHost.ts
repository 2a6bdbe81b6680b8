import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { statisticsReporter } from '../../shell/statistics/statisticsReporter'
import { deviceEvents } from '../../toolkit/events'
import { type HostModule, NativeModules } from '../../toolkit/hostModules'
import { type Ability, AbilityId } from './AbilityId'
import { AbilityTable } from './AbilityTable'
import { appConf } from './appConf'
import { EventNames } from './EventNames'
import { SourceChannel } from './SourceChannel'

/** The shop view in front, for which the host calls are made. */
export const shopView: { identifier?: string; isStandAlone: boolean } = { isStandAlone: true }

export type HostCall<Answer> = (host: HostModule, identifier?: string) => Answer

/** The identifier is read at the moment of the call: after a wait another view may be in front. */
export const runHostCall = <Answer>(call: HostCall<Answer>) => call(NativeModules.DEZoduROR, shopView.identifier)

/** The shape of every operation: the host call where the running host offers it, else something in its place. */
export const callHost = <Answer>(ability: Ability, call: HostCall<Answer>, instead: () => Answer) =>
  AbilityTable.checkAbility(ability) ? runHostCall(call) : instead()

export const isFridge = appConf.sourceChannel === SourceChannel.ANDROID_FRIDGE_X

export const say = (text: string) => () => Toast.show(text)
export const sayUsePhone = say('请使用手机app打开')
export const sayUpdateNeeded = say('需要更新app版本才能使用哦～')

/** What an operation that opens something says on a host that can't. */
export const sayNotOffered = isFridge ? sayUsePhone : sayUpdateNeeded

export const goToLoginPage = () =>
  callHost(AbilityId.GO_LOGIN_PAGE, (host, identifier) => host.openLoginPage(identifier), say('请使用手机app登录'))

/** Runs the action for a signed-in user; anyone else meets the host's login page instead. */
export function runForUser(action: () => void) {
  loginStore.checkLogin({
    callBack: ({ isLogin }) => {
      if (isLogin) action()
      else setTimeout(goToLoginPage, 100)
    }
  })
}

/** Before the host takes the screen: videos stop, and the page counts as left. */
export function leaveShop() {
  deviceEvents.emit(EventNames.VIDEO_PLAY, {})
  const page = statisticsReporter.getCurrentPage()
  if (!page) return
  statisticsReporter.simpleHideReport(page)
  // Left is left: the router won't count it again when the view closes.
  statisticsReporter.setCurrentPage()
}
