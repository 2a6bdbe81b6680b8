import { type Identity, itemsIn, readSku, type SchemeSku } from './SchemeSkuUtil'
import type { CategoryEntry, PurchaseScheme, SavedCategory, ServerCategory, ServerSpace } from './schemeReplies'

export interface AddableCategory {
  categoryId: number
  categoryName: string
  contentImgUrl?: string
  /** Where its picture leads. */
  categoryForwardConf?: string
}

export interface SchemeCategory extends AddableCategory {
  spaceId?: number
  skuList: SchemeSku[]
  /** The name of its picture. */
  categoryTitle?: string
}

/** A room of the house. */
export interface SchemeSpace {
  spaceId: number
  spaceName: string
  /** Its items. */
  originalTotalSkuNum: number
  /** The same, as it is shown. */
  totalSkuNum: number | string
  categoryList?: SchemeCategory[]
}

/** The goods of a scheme, in one of two forms; the other stays empty. An edit makes new lists and changes none. */
export interface SchemeLists {
  bySpace: boolean
  categoryList: SchemeCategory[]
  /** By rising id. */
  spaceCategoryData: SchemeSpace[]
}

export const noLists: SchemeLists = { bySpace: false, categoryList: [], spaceCategoryData: [] }

export const categoriesOf = ({ categoryList, spaceCategoryData }: SchemeLists) => [
  ...categoryList,
  ...spaceCategoryData.flatMap((space) => space.categoryList ?? [])
]

export const skusOf = (categories: SchemeCategory[] = []) => categories.flatMap(({ skuList }) => skuList)

function counted(items: number) {
  const originalTotalSkuNum = Math.max(items, 0)
  return { originalTotalSkuNum, totalSkuNum: originalTotalSkuNum > 99 ? '99+' : originalTotalSkuNum }
}

/** The service has counted the space's items; the count moves by as many as the new categories have more or less. */
export function withCategories(space: SchemeSpace, categoryList?: SchemeCategory[]): SchemeSpace {
  const gain = itemsIn(skusOf(categoryList)) - itemsIn(skusOf(space.categoryList))
  return { ...space, ...counted(space.originalTotalSkuNum + gain), categoryList }
}

const readCategory = (category: ServerCategory, identity: Identity): SchemeCategory => ({
  categoryId: category.categoryId,
  categoryName: category.categoryName,
  contentImgUrl: category.contentImgUrl,
  categoryForwardConf: category.categoryForwardConf,
  skuList: (category.skuList ?? []).map((sku) => readSku(sku, identity)),
  categoryTitle: category.categoryTitle
})

const readSpace = ({ spaceId, spaceName, totalSkuNum, categorySkuList }: ServerSpace, identity: Identity) => ({
  spaceId,
  spaceName,
  ...counted(Number(totalSkuNum) || 0),
  categoryList: categorySkuList
    ?.filter(({ categoryId }) => categoryId)
    .map((category) => ({ spaceId, ...readCategory(category, identity) }))
})

export function readLists(scheme: PurchaseScheme, identity: Identity): SchemeLists {
  if (!scheme.bySpace)
    return { ...noLists, categoryList: (scheme.categorySkuList ?? []).map((one) => readCategory(one, identity)) }
  const spaces = (scheme.spaceCategorySkuList ?? []).filter(({ spaceId }) => spaceId)
  const spaceCategoryData = spaces.map((one) => readSpace(one, identity)).sort((a, b) => a.spaceId - b.spaceId)
  return { ...noLists, bySpace: true, spaceCategoryData }
}

export function readCategoryEntry(entry: CategoryEntry): AddableCategory {
  const { categoryId, categoryName, displayContent, categoryContent } = entry
  const content = displayContent ? categoryContent : undefined
  return {
    categoryId,
    categoryName,
    contentImgUrl: content?.imgUrl ?? '',
    categoryForwardConf: content?.jumpConfig ?? ''
  }
}

/** The same rows and quantities, with the prices and states of `fresh`. A SKU that isn't among those stays as it is. */
export function renewLists(lists: SchemeLists, fresh: SchemeSku[]): SchemeLists {
  const renewSku = (sku: SchemeSku) => {
    const known = fresh.find(({ skuId }) => skuId === sku.skuId) ?? sku
    const { retailUnitPrice, activityPrice, skuStatus, skuStatusDes, jump } = known
    return { ...sku, retailUnitPrice, activityPrice, skuStatus, skuStatusDes, jump }
  }
  const renew = (category: SchemeCategory) => ({ ...category, skuList: category.skuList.map(renewSku) })
  return {
    ...lists,
    categoryList: lists.categoryList.map(renew),
    spaceCategoryData: lists.spaceCategoryData.map((space) => withCategories(space, space.categoryList?.map(renew)))
  }
}

const savedCategories = (categories: SchemeCategory[]): SavedCategory[] =>
  categories
    .filter(({ skuList }) => skuList.length)
    .map(({ categoryId, skuList }) => ({
      categoryId,
      skuList: skuList.map(({ skuId, quantity }) => ({ skuId, quantity }))
    }))

/** What the service keeps of a scheme: also the SKUs that can't be bought now. */
export const savedListOf = ({ categoryList, spaceCategoryData }: SchemeLists): SavedCategory[] => [
  ...savedCategories(categoryList),
  ...spaceCategoryData.flatMap(({ spaceId, categoryList: own }) =>
    own?.length ? savedCategories(own).map((category) => ({ spaceId, ...category })) : [{ spaceId }]
  )
]
