import { injected } from '../../foundation/inject/points'
import { readOutcome } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { StorageKeyEnums } from '../../foundation/storage/storageKeys'
import { sameByJson } from '../../foundation/util/values'
import { identityStore } from '../../shell/identity/identityStore'
import { WidgetVisibleHandler } from '../model/WidgetVisibleHandler'

/** A marketing campaign. Times in seconds. */
export interface PopupConfig {
  campaignId: number
  /** The service's time. */
  currentTime?: number
  beginTime: number
  /** Without one the campaign has no end. */
  endTime?: number | null
  popups?: PopupEntry[]
}

export interface PopupEntry {
  idx: number
  /** A value of VisibleIdentityTypesKeys. */
  showUserType?: number
  /** A value of showFrequencies, or any other: once in the whole campaign. */
  showFrequency?: number
  popupImageUrl?: string
  /** JSON text of an ActionInfo. */
  jumpPage?: string
}

export type PopupShowResult =
  { show: false } | { show: true; campaignId: number; popupImageUrl?: string; jumpPage?: string }

/** Kept for each campaign that has been shown. A campaign that changes counts as a new one. */
interface PopupShownRecord {
  popupInfo: Omit<PopupConfig, 'currentTime'>
  times: number
}

const showFrequencies = { ALWAYS: 0, ONCE_A_DAY: 1 } as const

const hidden: PopupShowResult = { show: false }

const keyOf = (campaignId: number) => [StorageKeyEnums.POPUP, campaignId]

/** Seconds. */
function endOfDay(time: number) {
  const end = new Date(time * 1000)
  return end.setHours(23, 59, 59, 0) / 1000
}

declare global {
  interface PortableApiResults {
    POPUP_INFO: PopupConfig | null
    POPUP_INFO_BY_ID: PopupConfig | null
  }
}

/** Decides whether a campaign's popup may be shown to this user now, and remembers that it was. */
export class PopupStore {
  /** The service's time at the last check, in seconds. */
  private currentTime = 0
  /** What each campaign that may be shown will be counted by. */
  private readonly checked = new Map<number, { record: PopupShownRecord; showFrequency?: number }>()

  /** The campaign with this id, or the one that currently applies. Nothing when the service has none. */
  async fetchPopupData(popupId?: number): Promise<PopupShowResult | undefined> {
    try {
      const reply = await injected.http.fetch({
        url: popupId ? PortableApiCatalog.POPUP_INFO_BY_ID : PortableApiCatalog.POPUP_INFO,
        queryString: { popupId: popupId || undefined },
        others: { silent: true }
      })
      const { result } = readOutcome(reply)
      if (result) return await this.canShowPopup(result)
      console.debug('弹窗配置获取失败,', reply)
    } catch (error) {
      console.debug('弹窗配置获取失败,', error)
    }
    return undefined
  }

  async canShowPopup(config?: PopupConfig | null): Promise<PopupShowResult> {
    if (!config?.popups?.length) return hidden
    const { currentTime = 0, ...popupInfo } = config
    this.currentTime = currentTime
    popupInfo.popups = [...config.popups].sort((a, b) => a.idx - b.idx)
    const record = await this.checkChangePopupConfig(popupInfo)
    await identityStore.getNewbieType()
    await identityStore.getPlusMemberType()

    const entry = popupInfo.popups.find(isForThisUser)
    if (!record || !entry) return hidden
    if (currentTime < config.beginTime || currentTime > (config.endTime ?? Infinity)) return hidden
    const { showFrequency, popupImageUrl, jumpPage } = entry
    if (showFrequency !== showFrequencies.ALWAYS && record.times > 0) return hidden
    this.checked.set(config.campaignId, { record, showFrequency })
    return { show: true, campaignId: config.campaignId, popupImageUrl, jumpPage }
  }

  /** What is known of this campaign: its record, or a new one when it has changed. Nothing when that can't be read. */
  async checkChangePopupConfig(popupInfo: PopupShownRecord['popupInfo']): Promise<PopupShownRecord | undefined> {
    try {
      const stored = await this.getPopupCachedData(popupInfo.campaignId)
      console.debug('弹窗缓存数据', stored, popupInfo)
      return stored && sameByJson(stored.popupInfo, popupInfo) ? stored : { popupInfo, times: 0 }
    } catch (error) {
      console.warn(error)
      return undefined
    }
  }

  async getPopupCachedData(campaignId: number) {
    return injected.storage.get<PopupShownRecord>({ key: keyOf(campaignId), invalidFunc: () => undefined })
  }

  /** The popup of a checked campaign is on the screen. */
  async setPopupCachedData(campaignId?: number) {
    if (!campaignId) {
      console.warn('id不存在,缓存弹窗数据失败!')
      return
    }
    const checked = this.checked.get(campaignId)
    if (!checked) return
    const { record, showFrequency } = checked
    record.times += 1
    try {
      const during = this.getDuring(showFrequency, record.popupInfo.endTime)
      await injected.storage.set({ key: keyOf(campaignId), content: record, during })
    } catch (error) {
      console.warn(error)
    }
  }

  /** How long a showing counts, in milliseconds. */
  getDuring(showFrequency: number | undefined, endTime?: number | null) {
    const end = showFrequency === showFrequencies.ONCE_A_DAY ? endOfDay(this.currentTime) : (endTime ?? Infinity)
    return (end - this.currentTime) * 1000
  }
}

function isForThisUser({ showUserType }: PopupEntry) {
  const { newbieType, plusMemberType, isPlusMember } = identityStore
  // A member whose membership could not be read is not told to become one.
  const memberType = isPlusMember === undefined ? undefined : plusMemberType
  const isForAnybody = showUserType !== undefined && showUserType !== null
  return isForAnybody && WidgetVisibleHandler.getWidgetVisible(String(showUserType), newbieType, memberType)
}
