import type { HostUserInfo } from '../src/toolkit/hostModules'

export interface Person extends HostUserInfo {
  userCode: string
  userId: string
  nickName: string
  mobile: string
}

const person = (userId: string, nickName: string, mobile: string, personalization = 1): Person => ({
  userId,
  userCode: `U${userId}`,
  account: mobile,
  channelId: '1',
  nickName,
  mobile,
  headImg: `/services/pictures/portrait-${userId}.svg`,
  personalization
})

/** Who can sign in. The host knows them by name, the services by their token. */
export const people: Person[] = [
  person('10001', '林晓雨', '13800010001'),
  person('10002', '陈家明', '13800010002'),
  person('10003', '周沐阳', '13800010003', 0)
]

/** The host hands out tokens, the services read them: a user code and how often the host has renewed it. */
export const tokenOf = (who: Person, renewals: number) => `${who.userCode}.${renewals}`

export function readToken(token?: string) {
  const [userCode, renewals] = (token ?? '').split('.')
  const who = people.find((one) => one.userCode === userCode)
  return who && { who, renewals: Number(renewals) }
}
