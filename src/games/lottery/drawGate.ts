import type { Id } from '../../foundation/util/ids'
import { userIdentityConfig } from './LotteryEnums'

export interface DrawFacts {
  targetUser?: number
  isNewbie: boolean
  isPlusMember: boolean
  restTimes: number
  taskId?: Id | null
}

export type DrawGate =
  | { way: 'draw' }
  | { way: 'buy'; taskId: Id }
  | { way: 'noChance' }
  /** `status` 1: for newcomers only, 2: for members only, -1: the campaign names no audience that we know. */
  | { way: 'refuse'; status: 1 | 2 | -1; text: string }

export const NO_CHANCE = '你目前暂无抽奖机会~'

const { ALL, NO_CONSUMPTION, PLUS_CONSUMPTION } = userIdentityConfig

/** How a signed-in shopper comes to a draw in a campaign that runs. */
export function drawGate({ targetUser, isNewbie, isPlusMember, restTimes, taskId }: DrawFacts): DrawGate {
  if (targetUser === NO_CONSUMPTION) {
    if (!isNewbie) return { way: 'refuse', status: 1, text: '仅限新用户可参与抽奖' }
  } else if (targetUser === PLUS_CONSUMPTION) {
    if (!isPlusMember) return { way: 'refuse', status: 2, text: '仅限Plus会员可参与抽奖' }
  } else if (targetUser !== ALL) return { way: 'refuse', status: -1, text: '活动目标人群异常' }
  if (restTimes > 0) return { way: 'draw' }
  return taskId ? { way: 'buy', taskId } : { way: 'noChance' }
}
