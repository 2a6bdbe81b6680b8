/*
 * A desk step that grants turntable chances for binding a device.
 */
import type { DeskStep } from '../deskSteps'
import type { Who } from '../shop/customers'
import { addChances, deviceDrawsOf, TURNTABLE } from '../shop/lotteryChances'

export function steps(who: Who): DeskStep[] {
  const draws = deviceDrawsOf(who)
  // Setting `isNews` withdraws the step, so it isn't offered again while the flag stands.
  const run = () => {
    addChances(who, TURNTABLE)
    draws.isNews = true
  }
  return draws.isNews ? [] : [{ actor: '运营', subject: '绑定设备抽好礼', action: '送抽奖机会', run }]
}
