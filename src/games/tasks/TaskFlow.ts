/*
 * Carries out what a pressed task asks for, once the shopper is signed in. By its `JumpType` a
 * task leads to an exchange of coins after a dialog, to a report followed by a reload, or to a
 * jump. The view attaches `dialog` and `list`, through which the flow asks its question and plays
 * the reward.
 */
import { createRef } from 'react'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import type { Id } from '../../foundation/util/ids'
import { readable } from '../../foundation/util/unreadable'
import type { MyMessageDialog } from '../../kit/modal/MyMessageDialog'
import { pictures } from '../../settings'
import { loginStore } from '../../shell/login/loginStore'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick, reportEvent } from '../../shell/statistics/statisticsReporter'
import { openTask } from './openTask'
import type { TaskListViewRef } from './TaskListView'
import { TaskStore } from './TaskStore'
import { TaskClickActionType, type TaskRow } from './taskRows'

/** What follows from a press on a task. */
export class TaskFlow {
  readonly store = new TaskStore()
  readonly dialog = createRef<MyMessageDialog>()
  readonly list = createRef<TaskListViewRef>()

  /** A visitor who signs in goes on with the task. */
  readonly onTasksOrRewards = async (task: TaskRow) => {
    if (!(await loginStore.signIn())) return
    const { JumpType, buttonJumpConfig: jump } = task
    if (JumpType === TaskClickActionType.LOTTERY) this.toastTaskConfirm(task)
    else if (JumpType === TaskClickActionType.REFRESH) await this.reportHere(task)
    else if (jump) openTask(jump, task.taskType)
  }

  /**
   * The report is awaited before the reload, so that the fetched list can reflect it. The page id
   * is the layout's, or the article's where there is no layout.
   */
  private readonly reportHere = oneAtATime(async (task: TaskRow) => {
    const { buttonJumpConfig: jump, taskId: taskConfigId, taskType: type, prizeType, defId } = task
    const pageId = (jump?.layoutId || jump?.articleId) as Id | undefined
    await this.store.reportBrowerTask({ pageId, taskConfigId, type, prizeType, defId })
    await this.store.fetchTaskListData()
  })

  private async toastTaskConfirm(task: TaskRow) {
    // No second question is put while an exchange is still under way.
    if (this.exchange.isRunning) return
    const value = { taskid: task.taskId }
    reportEvent(categoryConf.POP_TASK_COIN, 'pop', value)
    const message = readable`确定消耗${task.plusPoints ?? ''}澜币兑换抽奖机会？`
    const answer = await this.dialog.current?.ask(message, {
      title: '兑换抽奖机会',
      icon: pictures.taskCoinsForChance,
      yes: '确定兑换',
      no: '我再想想'
    })
    // Strictly false is a refusal. Undefined, as when no dialog is mounted, is not reported as a
    // closing.
    if (answer && task.taskId) this.exchange(task)
    else if (answer === false) reportClick(categoryConf.CLICK_TASK_COIN_CLOSE, value)
  }

  private readonly exchange = oneAtATime(({ defId, taskId }: TaskRow) =>
    this.store.plusPointsLottery(defId, taskId, (isExchanged) => {
      // The list fades out after a successful exchange alone, while the click is reported either
      // way.
      if (isExchanged) this.list.current?.fadeOut()
      reportClick(categoryConf.CLICK_TASK_COIN_COSUME, { taskid: taskId })
    })
  )
}
