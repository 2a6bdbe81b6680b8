import { prizeType, TaskType } from '../../../src/foundation/enums/WidgetEnums'

const coins = (taskId: number, taskType: number, prizeCount: number) => ({
  taskId,
  taskType,
  prizeType: prizeType.SEND_LANCOIN,
  prizeCount
})

/** With the names under which a link hands a task to its page. Each rewards once a day. */
export const tasks = {
  visit: coins(8101, TaskType.BROWSE_PAGE, 2),
  browseVenue: coins(8102, TaskType.BROWSE_VENUE, 10),
  watchVideo: coins(8103, TaskType.BROWSE_DISCOVERY, 5)
}
