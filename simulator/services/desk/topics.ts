import { topicCampaignStatus } from '../../../src/foundation/enums/TopicBattleEnums'
import type { DeskStep } from '../deskSteps'
import type { Who } from '../shop/customers'
import { battles, sideOf, statusOfBattle } from '../shop/topics'
import { clock } from '../world'

/** A battle in which the customer has a side can be ended early, to see how it turns out for them. */
export const steps = (who: Who): DeskStep[] =>
  battles.current
    .filter((battle) => statusOfBattle(battle) === topicCampaignStatus.GOING && sideOf(battle, who))
    .map((battle) => ({
      actor: '运营',
      subject: `话题 ${battle.topic.title}`,
      action: '结束',
      run: () => {
        battle.endTime = clock.now()
      }
    }))
