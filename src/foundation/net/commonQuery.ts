import { loginStore } from '../../shell/login/loginStore'
import { appConf } from '../bridge/appConf'

/** What every service expects to be told: who asks, and from which kind of device. */
export async function getCommonQuery() {
  const answer = await loginStore.checkLogin({ quiet: true })
  const token = answer?.userInfo.token
  const { sourceChannel } = appConf
  return { ...(token && { token }), ...(sourceChannel && { sourceChannel }) }
}
