import { loginStore } from '../../shell/login/loginStore'
import { NavigationHelper } from '../../shell/router/NavigationHelper'

/** A visitor meets the host's login page first. */
export async function openMemberCenter() {
  const answer = await loginStore.checkLogin({ autoPull: true })
  if (answer?.isLogin) NavigationHelper.open('PlusMemberCenterPage')
}
