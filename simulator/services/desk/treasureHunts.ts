/*
 * Desk steps for the treasure hunts that the customer has entered. A hunt under way can get a
 * friend's help or be ended, and an ended one can be drawn, each by moving one of its times to the
 * present.
 */
import { LancoinLotteryStatus as Status } from '../../../src/foundation/enums/WidgetEnums'
import type { DeskStep } from '../deskSteps'
import type { Who } from '../shop/customers'
import { type Entry, entriesOf, huntOf, lootOf, MOST_HELP_CODES, statusOf } from '../shop/treasureHunts'
import { clock } from '../world'

function stepsOf([campaignId, entry]: [number, Entry]): DeskStep[] {
  const { clusterId, good } = lootOf(campaignId)
  // The hunt is found by cluster, so ending it ends it for all loot of that cluster.
  const hunt = huntOf(clusterId)
  const subject = `夺宝${campaignId} ${good.name}`
  const help = { actor: '好友', subject, action: '助力', run: () => void entry.helpCodes++ }
  // Returns the step itself, so the clock is read on the click and not when the buttons are
  // listed.
  const bringForward = (time: 'endTime' | 'drawTime') => () => {
    hunt[time] = clock.now()
  }
  const end = { actor: '夺宝', subject, action: '截止', run: bringForward('endTime') }
  const draw = { actor: '夺宝', subject, action: '开奖', run: bringForward('drawTime') }
  // Help stops at MOST_HELP_CODES, while ending stays possible.
  if (statusOf(hunt) === Status.DOING) return entry.helpCodes < MOST_HELP_CODES ? [help, end] : [end]
  return statusOf(hunt) === Status.TO_BE_AWARDED ? [draw] : []
}

export const steps = (who: Who) => [...entriesOf(who)].flatMap(stepsOf)
