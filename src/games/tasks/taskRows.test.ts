/*
 * Tests how a task from the service becomes a row: its button, its progress, what a press does and
 * what the jump carries. Each case changes a few fields of one base task and compares only the
 * fields in question.
 */
import { expect, test } from 'vitest'
import { TaskStatus, TaskType } from '../../foundation/enums/WidgetEnums'
import { TaskClickActionType, type TaskItem, taskRowOf } from './taskRows'

const PAGE = 77
/**
 * A jump record is a JSON text whose `link` is a JSON text again, so it is written twice.
 */
const to = (link: object) => JSON.stringify({ link: JSON.stringify(link) })
const task: TaskItem = { taskId: 1, taskType: TaskType.BROWSE_PAGE, status: TaskStatus.LOADING, prizeCount: 5 }
const rowOf = (change: Partial<TaskItem>) => taskRowOf({ ...task, ...change }, PAGE)

// An empty toast stands for a button that can be pressed. A completed task that has not started
// keeps its opacity of 0.4, and the unknown state 6 stays unknown even when completed.
test.each([
  [TaskStatus.LOADING, 0, '去完成', 1, ''],
  [TaskStatus.LOADING, 1, '已完成', 1, '当前任务已完成，去看看其他任务'],
  [TaskStatus.NOTSTART, false, '未开始', 0.4, '当前任务未开始，去看看其他任务'],
  [TaskStatus.NOTSTART, true, '已完成', 0.4, '当前任务已完成，去看看其他任务'],
  [TaskStatus.END, false, '已结束', 1, '当前任务已结束，去看看其他任务'],
  [TaskStatus.END, true, '已完成', 1, '当前任务已完成，去看看其他任务'],
  [6, true, '异常', 0.4, '任务未知状态']
])('state %i, completed %j: %s', (status, completeStatus, buttonDec, opacity, toastDec) => {
  expect(rowOf({ status, completeStatus })).toMatchObject({ buttonDec, opacity, toastDec, canPress: !toastDec })
})

// A limit of 1 shows no progress, a limit given as text counts like a number, and a missing
// `successNum` reads as 0.
test.each([
  [{ prizeNumLimit: 1, successNum: 0 }, '', 5],
  [{ prizeNumLimit: '3', successNum: 1 }, '(1/3)', 5],
  [{ prizeNumLimit: 3 }, '(0/3)', 5],
  [{ prizeNumLimit: 3, taskType: TaskType.SHOPPING_LANCOIN }, '(不限次数)', null]
])('the progress of %j', (change, prizeNumDec, prizeCount) => {
  expect(rowOf(change)).toMatchObject({ prizeNumDec, prizeCount })
})

// The layout '77' matches page 77 although one is a text. A broken link disables the task just as
// a missing one does, but a task paid with coins needs no link.
test.each([
  [{ buttonJumpConfig: to({ actionID: 102008, layoutId: '77' }) }, 'REFRESH'],
  [{ buttonJumpConfig: to({ actionID: 102008, layoutId: 78 }) }, 'NEXTPAGE'],
  [{ buttonJumpConfig: to({ actionID: 108007 }) }, 'NEXTPAGE'],
  [{ buttonJumpConfig: '{"link":"{"}' }, 'DISABLE'],
  [{}, 'DISABLE'],
  [{ taskType: TaskType.CONSUMPTION_INTEGRAL }, 'LOTTERY']
] as const)('a press on %j is %s', (change, action) => {
  expect(rowOf(change).JumpType).toBe(TaskClickActionType[action])
})

test('a jump carries its task, the link has the last word, and the video feed opens as a preview', () => {
  const buttonJumpConfig = to({ actionID: '120002', taskId: 9 })
  // The link's `taskId` 9 replaces the task's own 1, while the fields that the link lacks come
  // from the task.
  expect(rowOf({ buttonJumpConfig, defId: 4, successNum: 2 }).buttonJumpConfig).toEqual({
    ...{ actionID: '120002', taskId: 9, taskType: TaskType.BROWSE_PAGE },
    ...{ defId: 4, prizeCount: 5, afterComplete: 2, isPreview: true }
  })
})
