import type { Id } from '../../../foundation/util/ids'

export interface FirstCategoryReply {
  pageId?: Id
  categoryList?: { id: Id; name: string; cateId?: Id | null; versionId?: Id }[] | null
}

export interface CellRecord {
  id: Id
  name: string
  versionId?: Id
  picture?: string
  /** JSON text of a `CellJump`. */
  app?: string | null
}

export interface SubCategoryRecord {
  id: Id
  name: string
  children?: CellRecord[] | null
}

/** Where a cell leads in this app, as the editor writes it. */
export interface CellJump {
  appconfigType?: string
  appConfigTypeName?: string
  /** JSON text of a finished link, which takes the place of the fields below. */
  link?: string
  applink?: string
  /** An id or a search word, whatever the type needs. */
  appskuId?: string
  appFirstCategoryCode?: string
  appFirstCategoryName?: string
  appSecondCategoryCode?: string
}

export interface CategoryAdReply {
  list?: {
    id: Id
    name?: string
    mediaType: number
    mediaUrl: string
    /** An ad that leads nowhere may have none. */
    categoryAdConfigType?: { content?: string } | null
  }[]
}

declare global {
  interface ApiResults {
    GET_FIRST_CATEGORY: FirstCategoryReply | null
    GET_SUB_CATEGORY: SubCategoryRecord[] | null
    GET_AD_INFO: CategoryAdReply | null
  }
}

export interface CategoryLv1Entry {
  key: Id
  name: string
}

interface CategorySubItem {
  key: string
  name: string
  picture?: string
}

export interface CategorySubGroup {
  key: string
  name: string
  children: CategorySubItem[]
}

/** What is known of one first-level category. Its groups and its ad arrive apart. */
export interface SubCategoryView {
  list?: CategorySubGroup[]
  adImgObj?: { key: Id; adImg: string }
}
