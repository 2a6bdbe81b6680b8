/*
 * Writes one text about the user, the app, the device and some unusable data, and posts it to the
 * monitoring service. A quiet login check supplies the user and the token to mask. `outcomeOf`
 * turns a failed sending into a value, so it doesn't reject.
 */
import { loginStore } from '../../shell/login/loginStore'
import { device } from '../../toolkit/device'
import { appConf } from '../bridge/appConf'
import { HttpInstanceGetter, injected } from '../inject/points'
import type { LoginResult } from '../types'
import { TimeFormatter } from '../util/TimeFormatter'
import { maskToken } from './maskToken'
import { outcomeOf } from './outcome'
import { PortableApiCatalog } from './PortableApiCatalog'

interface Alarm {
  /**
   * Null and undefined send nothing, while 0, false and an empty text do.
   */
  data?: unknown
  level?: unknown
  /** Runs once the monitoring service has the alarm. */
  callBack?: () => void
}

const ROBOT = 2

function describeUser(answer?: LoginResult) {
  if (!answer?.isLogin) return { 登录态: '未登录' }
  return { userId: answer.userInfo.userId, 昵称: answer.userInfo.nickName }
}

function describe(data: unknown) {
  try {
    return `报错信息: ${JSON.stringify(data)}`
  } catch {
    // `JSON.stringify` throws on a circular object or a BigInt, and the alarm still goes out with
    // the plain text form.
    return `报错信息（转换失败）: ${data}`
  }
}

function alarmText(data: unknown, answer?: LoginResult) {
  const items = {
    端: 'APP',
    ...describeUser(answer),
    '系统/版本': `${device.os}/${device.osVersion}`,
    应用版本: `${appConf.version}_${appConf.rnVersion ?? '--'}`,
    机型: device.model,
    环境: injected.env.get()?.DESC,
    时间: TimeFormatter.stringify(Date.now())
  }
  const text = Object.entries(items).map(([label, value]) => `${label}: ${value};    `)
  // Masking comes last, over the joined text, so that a token inside `data` is covered too.
  return maskToken(text.join('') + describe(data), answer?.userInfo.token)
}

/** Tells the operations team, not the user, that the client met data it can't use. */
export class AlarmUtil {
  static async report({ data, callBack }: Alarm = {}) {
    const http = HttpInstanceGetter.getInstance()
    if (data === undefined || data === null || !http) return
    const answer = await loginStore.checkLogin({ quiet: true })
    const request = {
      url: PortableApiCatalog.SET_ALARM,
      method: 'post',
      queryString: { robotId: ROBOT },
      body: alarmText(data, answer),
      others: { rowBody: true, silent: true }
    } as const
    // Nobody waits for an alarm: its caller handles the failure itself.
    const { ok } = await outcomeOf(http.fetch(request))
    if (ok) callBack?.()
  }
}
