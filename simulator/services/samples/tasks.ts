/*
 * Defines the tasks that earn a shopper coins or turns in a lottery. `coins` and `chance` make the
 * bare task with its reward, and `listed` adds the words, the state and the limit for the list.
 * Tasks that are also needed by name stand in `tasks`, and the list reuses them, so id and reward
 * are written once; the others are made in place.
 */
import { prizeType, TaskStatus, TaskType } from '../../../src/foundation/enums/WidgetEnums'
import type { TaskItem } from '../../../src/games/tasks/taskRows'
import { toAction } from './layoutRecords'
import { EGG_MACHINE, GAMES_PAGE, TURNTABLE } from './lotteries'

/**
 * The same number as the id of the `visit` task, but it identifies the set.
 */
export const TASK_SET = 8101

const coins = (taskId: number, taskType: number, prizeCount: number) => ({
  taskId,
  taskType,
  prizeType: prizeType.SEND_LANCOIN,
  prizeCount
})

/**
 * Gives one turn; `defId` says in which lottery, the turntable or the egg machine.
 */
const chance = (taskId: number, taskType: number, defId: number) => ({
  taskId,
  taskType,
  prizeType: prizeType.LOTTERY,
  prizeCount: 1,
  defId
})

/** With the names under which a link hands a task to its page. */
export const tasks = {
  visit: coins(8101, TaskType.BROWSE_PAGE, 2),
  browseVenue: coins(8102, TaskType.BROWSE_VENUE, 10),
  watchVideo: coins(8103, TaskType.BROWSE_DISCOVERY, 5),
  visitGames: chance(8104, TaskType.BROWSE_PAGE, TURNTABLE),
  addCountdownDay: coins(8105, TaskType.ADD_COUNTDOWN_DAY, 5),
  buySpin: chance(8121, TaskType.CONSUMPTION_INTEGRAL, TURNTABLE),
  buyEgg: chance(8122, TaskType.CONSUMPTION_INTEGRAL, EGG_MACHINE)
}

/** `prizeNumLimit` counts for a day. */
export type SampleTask = TaskItem & { prizeCount: number; prizeNumLimit: number }

/**
 * `words` is the name and the description, parted by "|"; a second bar would cut off the rest.
 * `more` comes last, so a row can replace the state LOADING or the limit of 1.
 */
function listed(task: ReturnType<typeof coins | typeof chance>, words: string, more: Partial<SampleTask>): SampleTask {
  const [taskName, taskDesc] = words.split('|')
  return { ...task, taskName, taskDesc, status: TaskStatus.LOADING, prizeNumLimit: 1, ...more }
}

/**
 * The jump is stored as a JSON string, not as an object. The result is a partial task, ready to be
 * spread next to `viewTime` or `status`.
 */
const to = (actionID: number, parameters?: object) => ({
  buttonJumpConfig: JSON.stringify(toAction(actionID, parameters))
})

/**
 * Five exchanges at 20 coins each, so up to 100 coins a day for one such task. The 20 is also
 * written in the words of both rows.
 */
const forCoins = { plusPoints: 20, prizeNumLimit: 5 }

export const taskSet: SampleTask[] = [
  listed(tasks.visitGames, '每日来逛抽奖会场|得1次大转盘机会', to(102008, { layoutId: GAMES_PAGE })),
  listed(tasks.buySpin, '澜币兑换大转盘机会|每次消耗20澜币', forCoins),
  listed(tasks.browseVenue, '浏览清洁会场10秒|扫拖洗烘，一台包办', { ...to(102008, { layoutId: 9282 }), viewTime: 10 }),
  listed(tasks.buyEgg, '澜币兑换扭蛋机会|每次消耗20澜币', forCoins),
  listed(tasks.visit, '看看厨房焕新专场|烟灶洗烤满3000减300，送装一体还能免费拆旧', to(102008, { layoutId: 9281 })),
  listed(tasks.watchVideo, '观看视频10秒|一台烤箱做一桌晚餐', { ...to(120002, { articleId: 5105 }), viewTime: 10 }),
  listed(tasks.addCountdownDay, '添加倒数日|重要的日子不再错过', to(108007)),
  listed(coins(8106, TaskType.WECHAT_OFFICIAL_ACCOUNT, 20), '关注微信公众号|新品和福利抢先知道', {
    ...to(100004, { sourceUrl: 'https://shop.example/follow' })
  }),
  listed(coins(8107, TaskType.AUTH_PARTNER_ACCOUNT, 30), '授权合作平台账号|设备一处管理', to(100011)),
  listed(coins(8108, TaskType.INVITE_FAMILY_MEMBER, 50), '邀请家人加入家庭|下期开放', {
    ...to(100014),
    status: TaskStatus.NOTSTART
  }),
  listed(chance(8109, TaskType.SHOPPING, EGG_MACHINE), '上期下单抽好礼|实付满199元', {
    ...to(107000),
    status: TaskStatus.END
  })
]
