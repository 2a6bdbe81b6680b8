import { loginStore } from '../../shell/login/loginStore'
import { statisticsReporter } from '../../shell/statistics/statisticsReporter'
import { deviceEvents } from '../../toolkit/events'
import { AbilityId } from './AbilityId'
import { callHost, say } from './callHost'
import { EventNames } from './EventNames'

// Login and statistics use the bridge themselves and may load before it is complete, so nothing here runs at load.

export function goToLoginPage() {
  callHost(AbilityId.GO_LOGIN_PAGE, (host, identifier) => host.openLoginPage(identifier), say('请使用手机app登录'))
}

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
