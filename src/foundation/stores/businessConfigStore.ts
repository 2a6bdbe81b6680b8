import { actionBound, observable, runInAction } from 'mobx'
import { injected } from '../inject/points'
import { outcomeOf } from '../net/outcome'
import { PortableApiCatalog } from '../net/PortableApiCatalog'
import { PortableBaseStore } from './PortableBaseStore'

/** The switches that the server holds for the shop. */
export const ConfigEnums = {
  STORE_SAMETYPE: 'SAME_STYLE',
  LOGIN_LANDING: 'LOGIN_LANDING'
} as const

interface BusinessConfigEntry {
  busiCode: string
  /** The settings of this code, as JSON. */
  jsonStr?: string
  [other: string]: unknown
}

declare global {
  interface PortableApiResults {
    GET_BUSINESS_CONFIG_LIST: { content: BusinessConfigEntry[] } | null
  }
}

export interface SortRecord {
  sortBySameType?: boolean
}

function sortRecordOf({ jsonStr }: BusinessConfigEntry): SortRecord {
  const choice = Number(JSON.parse(jsonStr ?? '').v)
  return choice === 3 ? {} : { sortBySameType: choice === 1 }
}

/** Asks for all codes the first time that one is wanted, and keeps the answers for the run. Every failure is silent. */
class BusinessConfigStore extends PortableBaseStore {
  readonly businessConfig = observable.map<string, BusinessConfigEntry>([], { deep: false })
  /** A reply has come, so a missing code is asked for alone. */
  isInit = false

  async init() {
    await this.fetchData(Object.values(ConfigEnums))
  }

  @actionBound async fetchData(codes?: string | string[]) {
    const text = Array.isArray(codes) ? codes.join(',') : codes
    if (!text || typeof text !== 'string') return
    const { result } = await outcomeOf(
      injected.http.fetch({
        method: 'get',
        url: PortableApiCatalog.GET_BUSINESS_CONFIG_LIST,
        // A page as long as the text has room for every code in it.
        queryString: { codes: text, pageNum: 1, pageSize: text.length },
        others: { silent: true }
      })
    )
    if (!result) return
    this.isInit = true
    const entries = Array.isArray(result.content) ? result.content.filter(Boolean) : []
    runInAction(() => this.businessConfig.merge(entries.map((entry) => [entry.busiCode, entry] as const)))
  }

  getBusinessConfig(code: typeof ConfigEnums.STORE_SAMETYPE, force?: boolean): Promise<SortRecord | null | undefined>
  getBusinessConfig(code: string, force?: boolean): Promise<BusinessConfigEntry | null | undefined>
  @actionBound async getBusinessConfig(code: string, force = false) {
    try {
      if (force || !this.businessConfig.has(code)) await (this.isInit ? this.fetchData(code) : this.init())
      const entry = this.businessConfig.get(code)
      return entry && code === ConfigEnums.STORE_SAMETYPE ? sortRecordOf(entry) : entry
    } catch {
      return null
    }
  }
}

export const businessConfigStore = new BusinessConfigStore()
