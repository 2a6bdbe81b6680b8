/*
 * Turns the tasks of the service into rows that the list can draw without further decisions.
 * `taskRowOf` reads the jump record first, because what a press does depends on it, and then adds
 * icons, progress and the button for the task's state. Tables supply icons and buttons, and a type
 * or state that they lack leads to no icon or to a button marked as unknown. Nothing is requested
 * or stored here, so the same task and layout give the same row.
 */
import { prizeType as prizeTypes, TaskStatus, TaskType } from '../../foundation/enums/WidgetEnums'
import { Colors } from '../../foundation/theme/Colors'
import type { ActionInfo } from '../../foundation/types'
import { type Id, sameId } from '../../foundation/util/ids'
import { textOf } from '../../foundation/util/readers'
import { readable } from '../../foundation/util/unreadable'
import { pictures } from '../../settings'
import { readJumpRecord } from '../../shell/action/jumpRecord'

/** What a press on a task's button does. */
export const TaskClickActionType = {
  NEXTPAGE: 0,
  /** Offers a lottery chance for coins. */
  LOTTERY: 1,
  /** The task's target is the very page that lists it. */
  REFRESH: 2,
  DISABLE: 100
} as const

export interface TaskItem {
  taskId: number
  /** One of TaskType. */
  taskType: number
  taskName?: string
  taskDesc?: string
  taskImg?: string
  /** One of TaskStatus. */
  status: number
  /**
   * Comes as a flag or a number; only whether it is truthy counts, so 0 means not completed.
   */
  completeStatus?: boolean | number
  prizeType?: number
  prizeCount?: number | null
  successNum?: number
  /** How often the reward can be earned. */
  prizeNumLimit?: number | string
  /** The lottery whose chances the task gives or sells. */
  defId?: number
  /** What one chance costs. */
  plusPoints?: number
  viewTime?: number
  /** A jump record. */
  buttonJumpConfig?: string
}

/**
 * `canPress` and `toastDec` belong together: the toast is empty exactly when the button can be
 * pressed. A new state has to keep to this, or a press would do nothing without a word.
 */
interface TaskButton {
  buttonDec: string
  buttonBg: string[]
  buttonDecColor: string
  opacity: number
  canPress: boolean
  /** Why a press does nothing. */
  toastDec: string
}

type Copied = 'taskId' | 'taskType' | 'prizeType' | 'prizeCount' | 'taskDesc' | 'viewTime' | 'defId' | 'plusPoints'

/**
 * The copied fields are taken over as they come, except that `prizeCount` is set to null for tasks
 * without a fixed reward count.
 */
export interface TaskRow extends Pick<TaskItem, Copied>, TaskButton {
  taskName: string
  taskPreIcon?: string
  prizeIcon?: string
  /** The progress, behind the name. */
  prizeNumDec: string
  buttonJumpConfig: ActionInfo | null
  /**
   * Decided once when the row is built, for the layout that was current then. Rows have to be
   * built again for another layout.
   */
  JumpType: (typeof TaskClickActionType)[keyof typeof TaskClickActionType]
}

const VIDEO_FEED = 120002

/**
 * Used only when the task brings no `taskImg`. A type that is not listed has no icon.
 */
const taskIcons: Record<number, string | undefined> = {
  [TaskType.SHOPPING]: pictures.taskShopping,
  [TaskType.BINDING_NEW_EQUIPMENT]: pictures.taskNewDevice,
  [TaskType.CONSUMPTION_INTEGRAL]: pictures.taskCoinsForChance,
  [TaskType.WECHAT_OFFICIAL_ACCOUNT]: pictures.taskFollow,
  [TaskType.ADD_COUNTDOWN_DAY]: pictures.taskCountdown,
  [TaskType.BROWSE_PAGE]: pictures.taskCommon,
  [TaskType.BROWSE_VENUE]: pictures.taskCommon,
  [TaskType.BROWSE_DISCOVERY]: pictures.taskCommon,
  [TaskType.ENTERPRISE_WECHAT]: pictures.taskCommon,
  [TaskType.AUTH_PARTNER_ACCOUNT]: pictures.taskCommon,
  [TaskType.BROWSE_PLUGIN_EQUIPMENT]: pictures.taskCommon,
  [TaskType.INVITE_FAMILY_MEMBER]: pictures.taskCommon
}

const prizeIcons: Record<number, string | undefined> = {
  [prizeTypes.LOTTERY]: pictures.taskChance,
  [prizeTypes.SEND_LANCOIN]: pictures.coin
}

const open: TaskButton = {
  buttonDec: '去完成',
  buttonBg: [Colors.color_5FD1DB, Colors.brand],
  buttonDecColor: '#FFFFFF',
  opacity: 1,
  canPress: true,
  toastDec: ''
}
/**
 * Faded, but with the colours of the open button.
 */
const dimmed = { ...open, canPress: false, opacity: 0.4 }
/**
 * Only the fields that turn a button grey. Opacity and texts are left out on purpose of the
 * spread: they stay those of the button it is laid over.
 */
const grey = { canPress: false, buttonBg: [Colors.color_EEEEEE, Colors.color_EEEEEE], buttonDecColor: Colors.gray }

const buttons: Record<number, TaskButton | undefined> = {
  [TaskStatus.NOTSTART]: { ...dimmed, buttonDec: '未开始', toastDec: '当前任务未开始，去看看其他任务' },
  [TaskStatus.LOADING]: open,
  [TaskStatus.END]: { ...open, ...grey, buttonDec: '已结束', toastDec: '当前任务已结束，去看看其他任务' }
}

function buttonOf({ status, completeStatus }: TaskItem): TaskButton {
  const button = buttons[status]
  // An unknown state is settled before completion is looked at, so a completed task in such a
  // state still reads as unknown.
  if (!button) return { ...dimmed, buttonDec: '异常', toastDec: '任务未知状态' }
  if (!completeStatus) return button
  // Laid over the button of the state, so what is not named here stays: a completed task that has
  // not started keeps the opacity 0.4, one that is running has 1.
  return { ...button, ...grey, buttonDec: '已完成', toastDec: '当前任务已完成，去看看其他任务' }
}

function progressOf({ taskType, successNum, prizeNumLimit }: TaskItem) {
  if (taskType === TaskType.SHOPPING_LANCOIN) return '(不限次数)'
  // A missing limit becomes NaN, which is not above 1, so it shows nothing, like a limit of 1. A
  // limit of '3' with one success gives (1/3).
  return Number(prizeNumLimit) > 1 ? readable`(${successNum ?? 0}/${prizeNumLimit})` : ''
}

/** The jump hands the task to the page on which it is done. */
function handleButtonJumpConfig(configText: string | undefined, item: TaskItem): ActionInfo | null {
  // Without a readable record there is no jump, and the row is disabled unless it sells a chance.
  const link = readJumpRecord(configText)
  if (!link) return null
  const { defId, taskId, taskType, prizeType, prizeCount, successNum: afterComplete } = item
  // The link is spread last, so its fields win over the task's. `afterComplete` carries the number
  // of successes so far.
  const jump = { defId, taskId, taskType, prizeType, prizeCount, afterComplete, ...link }
  return sameId(link.actionID, VIDEO_FEED) ? { ...jump, isPreview: true } : jump
}

function handeJumpType(jump: ActionInfo | null, taskType: number, layoutId?: Id | null) {
  // Has to come before the check of the jump: buying a chance happens in the list itself, so such
  // a task works without a link.
  if (taskType === TaskType.CONSUMPTION_INTEGRAL) return TaskClickActionType.LOTTERY
  if (!jump) return TaskClickActionType.DISABLE
  // Ids may be numbers or texts, so they are compared with `sameId` and not with ===.
  return sameId(jump.layoutId as Id, layoutId) ? TaskClickActionType.REFRESH : TaskClickActionType.NEXTPAGE
}

/** A task as it is listed on the page with this layout. */
export function taskRowOf(item: TaskItem, layoutId?: Id | null): TaskRow {
  const { taskId, taskType, prizeType, taskDesc, viewTime, defId, plusPoints } = item
  // The parsed jump is used twice below, as the row's own field and to decide what a press does.
  const jump = handleButtonJumpConfig(item.buttonJumpConfig, item)
  return {
    ...{ taskId, taskType, prizeType, taskDesc, viewTime, defId, plusPoints },
    prizeCount: taskType === TaskType.SHOPPING_LANCOIN ? null : item.prizeCount,
    taskName: textOf(item.taskName),
    taskPreIcon: item.taskImg || taskIcons[taskType],
    prizeIcon: prizeIcons[Number(prizeType)],
    prizeNumDec: progressOf(item),
    buttonJumpConfig: jump,
    JumpType: handeJumpType(jump, taskType, layoutId),
    ...buttonOf(item)
  }
}
