/*
 * Asks the service for a set, its goods and the categories, and sends schemes to be saved. Each
 * request goes through `resultOf`, which drops all of the outcome but its result, so callers have
 * only to handle an empty one. The requests that read also carry a check, which goes through the
 * reply's nested lists before the store maps them.
 */
import { isFridge } from '../../foundation/bridge/callHost'
import { injected } from '../../foundation/inject/points'
import { checkRecord, checkRecords } from '../../foundation/net/checks'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import type { FetchRequest } from '../../foundation/types'
import type { Id } from '../../foundation/util/ids'
import type { CategoryProductsReply, PurchaseScheme, PurchaseSet, SavedCategory } from './schemeReplies'

// Each request answers its result, or nothing after a failure, of which the shopper has read by then.

export const resultOf = async <Url extends string>(request: FetchRequest<Url>) =>
  (await outcomeOf(injected.http.fetch(request))).result

function checkSet(set: PurchaseSet) {
  checkRecord(set)
  checkRecords(set.arbitrageInfo?.ladderList ?? [])
  checkRecords(set.carousel?.carouselImages ?? [])
}

/**
 * The scheme stands in the loop beside its spaces because either may hold `categorySkuList`. The
 * order matters: each list is checked before its entries are destructured, as a null entry would
 * throw there. A missing list counts as empty.
 */
function checkScheme(scheme: PurchaseScheme) {
  checkRecord(scheme)
  const spaces = scheme.spaceCategorySkuList ?? []
  checkRecords(spaces)
  for (const { categorySkuList } of [scheme, ...spaces]) {
    checkRecords(categorySkuList ?? [])
    for (const { skuList } of categorySkuList ?? []) checkRecords(skuList ?? [])
  }
}

function checkProducts(reply: CategoryProductsReply) {
  checkRecord(reply)
  checkRecords(reply.products ?? [])
}

export const askSet = (comboId?: Id) =>
  resultOf({ url: PortableApiCatalog.PURCHASE_ACTIVITY_DETAIL, queryString: { comboId }, others: { check: checkSet } })

export const askScheme = (queryString: { setsId?: Id; programmeId?: Id; newUser: boolean }) =>
  resultOf({ url: PortableApiCatalog.PURCHASE_CATEGORY_DETAIL, queryString, others: { check: checkScheme } })

export const askCategories = () =>
  resultOf({ url: PortableApiCatalog.PURCHASE_CATEGORY_LIST, others: { modalLoading: true, check: checkRecords } })

/**
 * `check` comes after the spread, so no option can replace it.
 */
export const askProducts = (categoryId: number, options: { modalLoading?: boolean; silent?: boolean }) =>
  resultOf({
    url: PortableApiCatalog.PURCHASE_PRODUCT_BY_CATEGORY,
    queryString: { categoryId, platform: isFridge ? 4 : 2 },
    others: { ...options, check: checkProducts }
  })

/**
 * `categorySkuList` is flat even for a scheme by space: there each entry names its own `spaceId`.
 */
interface SchemeBody {
  programmeName: string
  setsId?: Id
  programmeId?: Id
  categorySkuList: SavedCategory[]
}

export const sendNewScheme = (body: SchemeBody) =>
  resultOf({ url: PortableApiCatalog.PURCHASE_SCHEME_SAVE, method: 'post', body })

export const sendEditedScheme = (body: SchemeBody) =>
  resultOf({ url: PortableApiCatalog.PURCHASE_SCHEME_EDIT, method: 'post', body })
