import { loginStore } from '../../shell/login/loginStore'
import { deviceEvents } from '../../toolkit/events'
import { EventNames } from '../bridge/EventNames'
import { pause } from '../util/pause'

type Arguments = [first?: unknown, second?: unknown, third?: unknown]

const nextToken = () =>
  new Promise<void>((resolve) => {
    const subscription = deviceEvents.addListener(EventNames.LOGIN_TOKEN, () => {
      subscription.remove()
      resolve()
    })
  })

/**
 * Makes a request that is asked again, after the next sign-in, when its answer came without a token. What a user has asked
 * is not asked again for another one.
 */
export const withLogin =
  <Answer extends { token?: unknown }>(request: (...given: Arguments) => Answer | Promise<Answer>) =>
  async (...given: Arguments) => {
    if (typeof request !== 'function') throw '方法类型错误'
    const asker = loginStore.userInfo?.userCode
    const answer = await request(...given)
    if (answer?.token) return answer
    await nextToken()
    // Many requests may wait for the same sign-in: they don't all come back in the same moment.
    await pause(Math.round(200 + Math.random() * 800))
    const login = await loginStore.checkLogin({ quiet: true })
    return asker && asker !== login?.userInfo.userCode ? answer : request(...given)
  }
