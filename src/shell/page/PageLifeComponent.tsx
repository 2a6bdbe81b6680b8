import { Component, createContext, type ReactNode } from 'react'
import { EventNames } from '../../foundation/bridge/EventNames'
import { deviceEvents, type Subscription } from '../../toolkit/events'

export const PageLifeEnums = {
  INIT: 'init',
  ON_LOAD: 'onLoad',
  ON_SHOW: 'onShow',
  ON_LATER_SHOW: 'onLaterShow',
  ON_HIDE: 'onHide',
  ON_UN_LOAD: 'onUnLoad',
  /** Follows a later show. The page stays in that step. */
  ON_OUTDATED: 'onOutdated'
} as const

export type PageLife = (typeof PageLifeEnums)[keyof typeof PageLifeEnums]

/** What PAGE_LIFE carries. `time` is the time stamp of the page that took the step. */
export interface PageLifeEvent {
  time: number
  type: PageLife
  /** The page asks anew for what it shows. */
  reloads?: boolean
  /** Takes the loads that ON_OUTDATED begins. One that has failed answers false. */
  loads?: unknown[]
}

/** The time stamp of the page around a component. */
export const PageTimeStampContext = createContext<number | undefined>(undefined)

/** A component that follows its page: it pauses, reloads or stops when the page hides, shows or goes. */
export class PageLifeComponent<Props = object, State = object> extends Component<Props, State> {
  static override contextType = PageTimeStampContext
  declare context: number | undefined
  private pageLife?: Subscription

  override componentDidMount() {
    this.pageLife = deviceEvents.addListener<PageLifeEvent>(EventNames.PAGE_LIFE, ({ time, type, loads }) => {
      if (time === this.context) this.follow(type, loads)
    })
  }

  override componentWillUnmount() {
    this.pageLife?.remove()
  }

  pageOnLoad() {}
  pageOnShow() {}
  pageOnLaterShow() {}
  pageOnHide() {}
  pageOnUnLoad() {}
  /** Answers as `BasePage.onOutdated` does. */
  pageOnOutdated?(): unknown

  override render(): ReactNode {
    return null
  }

  private follow(type: PageLife, loads?: unknown[]) {
    if (type === PageLifeEnums.ON_LOAD) this.pageOnLoad()
    else if (type === PageLifeEnums.ON_SHOW) this.pageOnShow()
    else if (type === PageLifeEnums.ON_LATER_SHOW) this.pageOnLaterShow()
    else if (type === PageLifeEnums.ON_HIDE) this.pageOnHide()
    else if (type === PageLifeEnums.ON_UN_LOAD) this.pageOnUnLoad()
    else if (type === PageLifeEnums.ON_OUTDATED) loads?.push(this.pageOnOutdated?.())
  }
}
