/*
 * Lists the tasks that earn coins or lottery chances, rewards a finished one, and exchanges coins
 * for chances. A log of rewards for each customer is the only state here, and the daily limits are
 * counted from it. Both ways to a reward find a running task, check what is left for today, and
 * then go through the same function, which logs and pays out.
 */
import { prizeType, TaskStatus, TaskType } from '../../../src/foundation/enums/WidgetEnums'
import { portable } from '../catalog'
import { Refusal, type Route, type ServiceRequest, serve, signedIn, succeed } from '../route'
import { toAction } from '../samples/layoutRecords'
import { GAMES_PAGE } from '../samples/lotteries'
import { type SampleTask, TASK_SET, taskSet } from '../samples/tasks'
import { bookCoins, coinsOf } from '../shop/coins'
import { perCustomer, type Who } from '../shop/customers'
import { addChances } from '../shop/lotteryChances'
import { clock } from '../world'

const toCoins = toAction(103001)
const toGames = toAction(102008, { layoutId: GAMES_PAGE })

/**
 * Entries are only added. Those of earlier days stay but no longer count, because the day is
 * compared.
 */
const rewardsOf = perCustomer((): { taskId: number; day: string }[] => [])

const today = () => new Date(clock.now()).toDateString()

/**
 * A guest has done nothing yet and so sees the full limit.
 */
const timesDone = (who: Who | undefined, task: SampleTask) =>
  who ? rewardsOf(who).filter(({ taskId, day }) => taskId === task.taskId && day === today()).length : 0

const timesLeft = (who: Who | undefined, task: SampleTask) => task.prizeNumLimit - timesDone(who, task)

/** A task that no page carries, such as adding a countdown day, is known by its type alone. */
function runningTask(type: number, taskId?: string) {
  const task = taskSet.find((one) => one.taskType === type && (!taskId || one.taskId === Number(taskId)))
  // Covers a task that was not found as well, since its status is then undefined.
  if (task?.status !== TaskStatus.LOADING) throw new Refusal('任务不存在或已结束')
  return task
}

/**
 * The default '0' is a non-empty text, so a missing id looks for task 0 instead of matching the
 * first task of this type.
 */
const exchangeTask = (taskId = '0') => runningTask(TaskType.CONSUMPTION_INTEGRAL, taskId)

const givesChances = (task: SampleTask) => task.prizeType === prizeType.LOTTERY

/**
 * Does not check the limit itself; callers must ask timesLeft first.
 */
function reward(who: Who, task: SampleTask) {
  rewardsOf(who).push({ taskId: task.taskId, day: today() })
  if (givesChances(task)) addChances(who, task.defId, task.prizeCount)
  else bookCoins(who, { name: '完成任务', points: task.prizeCount })
}

function listTasks({ query, user }: ServiceRequest) {
  // Any other task set gets an empty list, not a refusal.
  const listed = Number(query.taskSetId) === TASK_SET ? taskSet : []
  return succeed(
    listed.map((task) => ({ ...task, successNum: timesDone(user, task), completeStatus: timesLeft(user, task) <= 0 }))
  )
}

function reportTask(request: ServiceRequest) {
  const who = signedIn(request)
  const task = runningTask(Number(request.query.type), request.query.taskConfigId)
  const jumpConfig = JSON.stringify(givesChances(task) ? toGames : toCoins)
  // A used-up limit is a normal answer here, and the page still learns where to jump. The exchange
  // below refuses instead.
  if (timesLeft(who, task) <= 0) return succeed({ prizeResult: false, jumpConfig })
  reward(who, task)
  const prizeToast = `任务完成，获得${task.prizeCount}${givesChances(task) ? '次抽奖机会' : '澜币'}`
  return succeed({ prizeResult: true, prizeToast, jumpConfig })
}

function exchange(request: ServiceRequest) {
  const who = signedIn(request)
  const task = exchangeTask(request.query.taskConfigId)
  // The task must belong to the lottery that the page names, or the chances would go to another
  // one.
  if (task.defId !== Number(request.query.defId)) throw new Refusal('任务与活动不匹配')
  if (timesLeft(who, task) <= 0) throw new Refusal('今日兑换次数已用完')
  // Coins are taken before the chances are given, so an error while booking leaves no reward in
  // the log. A price of 5 is booked as -5.
  bookCoins(who, { name: '兑换抽奖机会', points: -(task.plusPoints ?? 0) })
  reward(who, task)
  return succeed()
}

/**
 * The coin check only compares balance and price and books nothing.
 */
export const routes: Route[] = [
  serve(portable.GET_TASKLIST, listTasks),
  serve(portable.TOPIC_PAGE_TASK, reportTask),
  serve(portable.PLUS_POINTS_LOTTERY, exchange),
  serve(portable.GET_TASK_REMAIN, ({ query, user }) => succeed(timesLeft(user, exchangeTask(query.taskId)))),
  serve(portable.CHECK_PLUS_POINTS, (request) =>
    succeed(coinsOf(signedIn(request)) >= (exchangeTask(request.query.taskConfigId).plusPoints ?? 0))
  )
]
