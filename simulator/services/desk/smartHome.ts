import type { DeskStep } from '../deskSteps'
import type { Who } from '../shop/customers'
import { DEVICE_LOTTERY, deviceDrawsOf } from '../shop/lotteryChances'

export function steps(who: Who): DeskStep[] {
  const draws = deviceDrawsOf(who)
  const run = () => Object.assign(draws, { count: draws.count + 1, isNews: true })
  return draws.isNews ? [] : [{ actor: '运营', subject: DEVICE_LOTTERY.campaignName, action: '送抽奖机会', run }]
}
