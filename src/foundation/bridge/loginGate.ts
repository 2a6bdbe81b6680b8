import { loginStore } from '../../shell/login/loginStore'
import { AbilityId } from './AbilityId'
import { callHost, say } from './callHost'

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
