import { action, observable, observableRef } from 'mobx'
import { EVENT_NAME } from '../../foundation/enums/EventEmitterEnums'
import { prizeType as prizeTypes } from '../../foundation/enums/WidgetEnums'
import { injected } from '../../foundation/inject/points'
import { checkRecords } from '../../foundation/net/checks'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { latestGuard } from '../../foundation/stores/latest'
import { PortableBaseStore } from '../../foundation/stores/PortableBaseStore'
import { sendOnce } from '../../foundation/stores/sendOnce'
import type { Id } from '../../foundation/util/ids'
import { secondExchange } from '../../membership/coins/secondExchange'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { deviceEvents } from '../../toolkit/events'
import { lotteryService } from '../lottery/lotteryService'
import { type TaskItem, type TaskRow, taskRowOf } from './taskRows'

export interface TaskReportResult {
  /** A reward was granted. */
  prizeResult?: boolean
  prizeToast?: string
  /** A jump record: where the reward can be seen. */
  jumpConfig?: string
}

declare global {
  interface PortableApiResults {
    GET_TASKLIST: TaskItem[] | null
    TOPIC_PAGE_TASK: TaskReportResult | null
  }
}

/** Links hand numbers over as texts. */
interface TaskReport {
  /** The layout or the article on which it was done. */
  pageId?: Id
  taskConfigId?: Id
  /** One of TaskType. */
  type: Id
  prizeType?: Id
  /** The lottery whose chances are the reward. */
  defId?: Id
  /** What the task has made, such as a countdown day. */
  businessId?: Id
  succFunc?: (result: TaskReportResult) => void
  failFunc?: () => void
  needToast?: boolean
}

/** After an exchange the service needs a moment until it counts the new chance. */
const CHANCE_DELAY = 500
/** The list waits until its reward animation is over. */
const LIST_DELAY = 2000

/** The tasks that earn coins or lottery chances. */
export class TaskStore extends PortableBaseStore {
  /** Null until a load has succeeded. */
  @observableRef accessor taskList: TaskRow[] | null = null
  /** The first load has ended, in whichever way. */
  @observable accessor isInit = false
  taskSetId: Id | null = null
  /** The layout of the page that shows the list. */
  layoutId: Id | null = null
  private readonly begin = latestGuard()

  setLayoutId(layoutId?: Id | null) {
    this.layoutId = layoutId ?? null
  }

  /** Without an id it loads the set that was asked for last. */
  async fetchTaskListData(taskSetId?: Id, mode?: 'refresh') {
    if (taskSetId) this.taskSetId = taskSetId
    const isLatest = this.begin()
    const { result, error, envelope } = await outcomeOf(
      injected.http.fetch({
        url: PortableApiCatalog.GET_TASKLIST,
        queryString: { taskSetId: this.taskSetId },
        others: { check: checkRecords }
      })
    )
    if (!isLatest()) return
    this.endLoad(result)
    if (!result) this._handleError(error ?? envelope)
    else if (mode === 'refresh') this.showToast('刷新成功')
  }

  @action private endLoad(items?: TaskItem[] | null) {
    if (items) this.taskList = items.map((item) => taskRowOf(item, this.layoutId))
    this.isInit = true
  }

  /** Buys one chance for coins. `onDone` is not called when the service's answer never came. */
  async plusPointsLottery(defId: Id | undefined, taskConfigId: Id, onDone?: (isExchanged: boolean) => void) {
    const outcome = await sendOnce(
      [`chance ${taskConfigId}`],
      () => lotteryService.buyChance(defId, taskConfigId, { modalLoading: true }),
      secondExchange(() => this.plusPointsLottery(defId, taskConfigId, onDone))
    )
    if (!outcome) return
    const { ok, kind, error } = outcome
    if (kind === 'noReply') this._handleError(error)
    else onDone?.(ok)
    if (kind === 'refusal') return
    if (ok) this.showToast('兑换成功')
    // The chance may be there, and paid for, without an answer too.
    identityStore.getPlusMemberType(true)
    setTimeout(() => this.sendToRefreshCount(defId), CHANCE_DELAY)
    setTimeout(() => this.fetchTaskListData(), LIST_DELAY)
  }

  /** Tells the service that a task is done. For a visitor nothing is sent, and nobody is called. */
  async reportBrowerTask({ succFunc, failFunc, needToast = true, prizeType, defId, ...task }: TaskReport) {
    const login = await loginStore.checkLogin()
    if (!login?.isLogin) return
    const { result } = await outcomeOf(
      injected.http.fetch({
        url: PortableApiCatalog.TOPIC_PAGE_TASK,
        queryString: task,
        others: { needEncrypt: true }
      })
    )
    if (!result) return failFunc?.()
    if (needToast && result.prizeResult && result.prizeToast) this.showToast(result.prizeToast)
    this.finishReport(prizeType, defId)
    succFunc?.(result)
  }

  /** Whoever shows the coins or the chances has to ask anew. */
  finishReport(prizeType?: Id, defId?: Id) {
    if (Number(prizeType) === prizeTypes.SEND_LANCOIN) identityStore.getPlusMemberType(true)
    else if (defId) this.sendToRefreshCount(defId)
  }

  sendToRefreshCount(defId?: Id) {
    deviceEvents.emit(EVENT_NAME.LOTTERYDRAW_WIDGET, { defId })
  }

  showToast(text: string) {
    injected.hint.toast(text)
  }
}
