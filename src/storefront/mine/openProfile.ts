import { EventNames } from '../../foundation/bridge/EventNames'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { loginStore } from '../../shell/login/loginStore'

/** A visitor's press asks for the login and no more. */
export async function openProfile() {
  const login = await loginStore.checkLogin({ autoPull: true })
  if (login?.isLogin && login.result === EventNames.LOGIN_STATE_NO_CHANGE) NativeInterface.goToUserProfilePage()
}
