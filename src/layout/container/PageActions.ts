import { action, observable, runInAction } from 'mobx'
import { createContext } from 'react'
import type { ActionInfo, WidgetLink } from '../../foundation/types'
import { TrailingThrottle } from '../../kit/controls/TrailingThrottle'
import { WidgetActionMapper } from '../../shell/action/WidgetActionMapper'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { Animated } from '../../toolkit'
import type { WidgetBase, WidgetMarks } from '../model/viewModels'
import type { WidgetStore } from '../store/WidgetStore'
import type { DeviceRef } from './renderer'

const LOAD_PAUSE = 500

/** A layout that a tag has opened may have ids of the page's own. */
export const rowKey = ({ key, linkLayoutId = '' }: WidgetBase & WidgetMarks) => `${linkLayoutId} ${key}`

/** The page around a widget. */
export const PageContext = createContext<PageActions | undefined>(undefined)

/** What the widgets of one page have in common: where a press leads, what is told of it, and how the page grows. */
export class PageActions {
  /** Where the banners stand while they are swiped. */
  readonly bgColorAnimate = new Animated.Value(0)
  /** Which kind of recommendations the page shows, once it is known. */
  @observable accessor businessType: number | undefined
  /** Set once it has been drawn, for as long as the page lives. */
  @observable accessor hasDeviceWidget = false
  device: DeviceRef | null = null
  private linked?: PageActions
  /** How many widgets have nothing to show yet: their code or their data are on the way. */
  @observable accessor awaited = 0

  /** Lists say only once that their end is near, so a call that comes too soon has to wait. */
  readonly onLoadMore = TrailingThrottle.throttle(LOAD_PAUSE, () => void this.store.loadMore(), { toggleLastArg: true })
  /** The list of the page comes near its end, where a list inside its last row may go on by itself. */
  readonly reachEnd = () => {
    if (!this.loadMoreHijack) this.onLoadMore()
  }

  private readonly widgetActionMapper: WidgetActionMapper

  constructor(
    readonly store: WidgetStore,
    private readonly onShareAction: () => void,
    /** Whether this is for the widgets of layouts that tags have opened. */
    readonly isLinked = false
  ) {
    this.widgetActionMapper = new WidgetActionMapper({ onShareAction })
  }

  private get loadMoreHijack() {
    const last = this.store.widgetList.at(-1)
    return (last?.desc === 'guesslike' || last?.desc === 'content') && last.itemList?.length
  }

  /** The foot of the page doesn't call it complete before a widget has what it loads. */
  async awaitLoad(load: unknown) {
    runInAction(() => this.awaited++)
    await Promise.allSettled([load])
    runInAction(() => this.awaited--)
  }

  /** Holds the device widget while it is drawn. */
  readonly holdDevice = action((device: DeviceRef | null) => {
    this.device = device
    this.hasDeviceWidget ||= device !== null
  })

  /** A layout that a tag has opened below the page has links, banners and recommendations of its own. */
  of({ linkLayoutId }: WidgetMarks): PageActions {
    if (!linkLayoutId) return this
    const { store, onShareAction, holdDevice } = this
    this.linked ??= Object.assign(new PageActions(store, onShareAction, true), { holdDevice })
    return this.linked
  }

  /** What the layout says of a widget or an item that was pressed. */
  entryOf(key: number | string) {
    return this.store.getWidgetObj(key, this.isLinked)
  }

  /** Follows the link of a widget or an item. */
  jump(key: number | string) {
    this.open(this.entryOf(key).content)
  }

  open(link?: WidgetLink | ActionInfo | null) {
    this.widgetActionMapper.jump(link)
  }

  /** Reports a press on this page. */
  report(category: string, value?: object) {
    this.reportAlone(category, { featurepage_id: this.store.getLayoutId(), ...value })
  }

  /** Reports a press without saying on which page. */
  reportAlone(category: string, value: object) {
    reportClick(category, value)
  }

  async initRecommend() {
    this.store.initRecommend(this.isLinked)
    const businessType = await this.store.getGuessLikeBusinessType()
    runInAction(() => {
      this.businessType = businessType
    })
  }
}
