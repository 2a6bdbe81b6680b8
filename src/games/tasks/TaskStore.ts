import { EVENT_NAME } from '../../foundation/enums/EventEmitterEnums'
import { prizeType as prizeTypes } from '../../foundation/enums/WidgetEnums'
import { injected } from '../../foundation/inject/points'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { PortableBaseStore } from '../../foundation/stores/PortableBaseStore'
import type { Id } from '../../foundation/util/ids'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { deviceEvents } from '../../toolkit/events'

export interface TaskReportResult {
  /** A reward was granted. */
  prizeResult?: boolean
  prizeToast?: string
  /** A jump record: where the reward can be seen. */
  jumpConfig?: string
}

declare global {
  interface PortableApiResults {
    TOPIC_PAGE_TASK: TaskReportResult | null
  }
}

/** Links hand numbers over as texts. */
export interface TaskReport {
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

/** The tasks that earn coins or lottery chances. */
export class TaskStore extends PortableBaseStore {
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

  sendToRefreshCount(defId: Id) {
    deviceEvents.emit(EVENT_NAME.LOTTERYDRAW_WIDGET, { defId })
  }

  showToast(text: string) {
    injected.hint.toast(text)
  }
}
