import { actionBound, observable } from 'mobx'
import { ApiCatalog } from '../../../foundation/net/ApiCatalog'
import { httpClient } from '../../../foundation/net/httpClient'
import { StorageUtilKeys } from '../../../foundation/storage/storageKeys'
import type { SortRecord } from '../../../foundation/stores/businessConfigStore'
import { type Id, sameId } from '../../../foundation/util/ids'
import { resultOf } from '../resultOf'
import { CatalogList } from './CatalogList'

export interface CatalogItem {
  catalogId: number
  /** Its name. */
  value: string
  catalogPic?: string
}

/** A product of a second-level catalogue. Prices in yuan. */
export interface SpuDisplayItem {
  spuId: number
  spuName: string
  spuMainImg?: string
  spuPrice?: number | null
  oriPrice?: number | null
  plusPrice?: number | null
  /** 1: the stores sell the same model. */
  sameType?: number
}

declare global {
  interface ApiResults {
    GET_CATEGORY: CatalogItem[] | null
    GET_SPU_BY_CATEGORY: SpuDisplayItem[] | null
  }
}

const ROOT = 304
/** This app, as the catalogue service numbers the shop's programs. */
const plateForm = 2

const childrenOf = (parentId: Id) => () => resultOf(httpClient.get(ApiCatalog.GET_CATEGORY, { parentId }))

/** The place of a catalogue in its list, or the first for one that isn't there. */
export const placeOf = (catalogs: CatalogItem[] = [], id?: Id) =>
  Math.max(
    0,
    catalogs.findIndex(({ catalogId }) => sameId(catalogId, id))
  )

/** The shop's older catalogue: first-level catalogues, the children of one, and the products of one of those. */
export class CategoryStore {
  readonly lv1 = new CatalogList<CatalogItem>()
  readonly lv2 = new CatalogList<CatalogItem>()
  readonly lv3 = new CatalogList<SpuDisplayItem>()
  @observable private accessor chosenLv1: Id | undefined

  /** The first-level catalogue whose children are wanted: the first, until one is chosen. The list need not hold it. */
  get activeLv1() {
    return this.chosenLv1 || this.lv1.items?.[0]?.catalogId
  }

  get activeLv1Index() {
    return placeOf(this.lv1.items, this.activeLv1)
  }

  @actionBound setCurrentLv1(id?: Id) {
    this.chosenLv1 = id
  }

  getLv1() {
    return this.lv1.load([StorageUtilKeys.CATEGORY_LV1, ROOT], childrenOf(ROOT))
  }

  getLv2(lv1Id: Id) {
    return this.lv2.load([StorageUtilKeys.CATEGORY_LV2, ROOT, lv1Id], childrenOf(lv1Id))
  }

  getLv3(lv1Id: Id, lv2Id: Id, order?: SortRecord) {
    return this.lv3.load([StorageUtilKeys.CATEGORY_LV3, ROOT, lv1Id, lv2Id], () =>
      resultOf(httpClient.get(ApiCatalog.GET_SPU_BY_CATEGORY, { catalogId: lv2Id, plateForm, ...order }))
    )
  }
}
