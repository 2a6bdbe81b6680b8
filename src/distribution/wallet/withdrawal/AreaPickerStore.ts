import { actionBound, computed, observable, observableRef, runInAction } from 'mobx'
import { ApiCatalog } from '../../../foundation/net/ApiCatalog'
import { checkRecords } from '../../../foundation/net/checks'
import { httpClient } from '../../../foundation/net/httpClient'
import { outcomeOf } from '../../../foundation/net/outcome'
import { BaseStore } from '../../../foundation/stores/BaseStore'
import type { Id } from '../../../foundation/util/ids'

export interface BankDistrictNode {
  id: Id
  name: string
  /** The cities of a province. */
  children?: BankDistrictNode[] | null
}

export type BankArea = [province: BankDistrictNode, city: BankDistrictNode]

interface DistrictTree {
  districtNodes?: BankDistrictNode[] | null
}

declare global {
  interface ApiResults {
    GET_DISTRICT_TREE: DistrictTree | null
  }
}

/** The service is always asked for this bank's tree, whichever one the user has chosen. */
const BANK_ID = 1

const areaLevel = { PROVINCE: 0, CITY: 1 } as const

function checkTree(result: unknown) {
  const provinces = (result as DistrictTree).districtNodes ?? []
  checkRecords(provinces)
  for (const { children } of provinces) checkRecords(children ?? [])
}

export class AreaPickerStore extends BaseStore {
  @observableRef private accessor provinces: BankDistrictNode[] = []
  /** What has been chosen on each level. */
  @observableRef accessor selectedArr: BankDistrictNode[] = []
  /** The level that shows. */
  @observable accessor tabIndex: number = areaLevel.PROVINCE

  @computed get entries() {
    return this.tabIndex === areaLevel.PROVINCE ? this.provinces : (this.selectedArr[0]?.children ?? [])
  }

  /** Asks for the tree unless it has come before. Answers whether it is there. */
  async getDivisionList() {
    if (this.provinces.length > 0) return true
    const call = httpClient.post(ApiCatalog.GET_DISTRICT_TREE, null, { bankId: BANK_ID }, { check: checkTree })
    const { ok, result, error } = await outcomeOf(call)
    runInAction(() => {
      if (!ok) return this._handleError(error)
      this.provinces = result?.districtNodes ?? []
      this._cleanError()
    })
    return this.provinces.length > 0
  }

  @actionBound reSelectArea(level: number) {
    this.tabIndex = level
  }

  /** Answers with the area when the entry completes a new one. */
  @actionBound selecteArea(entry: BankDistrictNode): BankArea | undefined {
    if (entry === this.selectedArr[this.tabIndex]) return undefined
    this.selectedArr = [...this.selectedArr.slice(0, this.tabIndex), entry]
    this.tabIndex = areaLevel.CITY
    const [province, city] = this.selectedArr
    return province && city && [province, city]
  }
}
