import { portable } from '../catalog'
import { Refusal, type Route, type ServiceRequest, serve, signedIn, succeed } from '../route'
import { toAction } from '../samples/layoutRecords'
import { tasks } from '../samples/tasks'
import { bookCoins } from '../shop/coins'
import { perCustomer } from '../shop/customers'
import { clock } from '../world'

const COIN_LIST = 103001

/** The day on which each task has last been rewarded. */
const rewardsOf = perCustomer(() => new Map<number, string>())

function reportTask(request: ServiceRequest) {
  const who = signedIn(request)
  const { taskConfigId, type } = request.query
  const task = Object.values(tasks).find((one) => one.taskId === Number(taskConfigId) && one.taskType === Number(type))
  if (!task) throw new Refusal('任务不存在或已结束')
  const jumpConfig = JSON.stringify(toAction(COIN_LIST))
  const today = new Date(clock.now()).toDateString()
  if (rewardsOf(who).get(task.taskId) === today) return succeed({ prizeResult: false, jumpConfig })
  rewardsOf(who).set(task.taskId, today)
  bookCoins(who, { name: '完成任务', points: task.prizeCount })
  return succeed({ prizeResult: true, prizeToast: `任务完成，获得${task.prizeCount}澜币`, jumpConfig })
}

export const routes: Route[] = [serve(portable.TOPIC_PAGE_TASK, reportTask)]
