/*
 * Holds the SKUs of the current world, cloned from the samples so that stock and sales can change
 * without touching them. Lookups by SKU or product and the listing filter read the same shelves,
 * and takeStock changes them in place. Ids may be strings or numbers and are converted before
 * comparison.
 */
import { productStatus, productTypeConfig, virtualTypeConfig } from '../../../src/foundation/enums/ProductEnums'
import { Refusal } from '../route'
import { type Good, goods } from '../samples/goods'
import { partnerRights } from '../samples/partnerRights'
import { specialGoods } from '../samples/specialGoods'
import { clock, DAY, sample } from '../world'

/** A good as it stands in this world: its stock and its sales change. */
export interface Sku extends Good {
  /** When `reduced` holds. */
  reducedFrom: number
  reducedUntil: number
}

export type Id = number | string

/**
 * Partner rights can be found by id like other goods, but isRight keeps them out of the listing.
 */
const rights = Object.values(partnerRights).map(({ good }) => good)
const isRight = ({ skuId }: Good) => rights.some((right) => right.skuId === skuId)

const shelves = sample((): Sku[] =>
  [...Object.values(goods), ...Object.values(specialGoods), ...rights].map((good) => ({
    ...structuredClone(good),
    reducedFrom: clock.fromStart(-30 * DAY),
    reducedUntil: clock.fromStart(7 * DAY)
  }))
)

export const allSkus = () => shelves.current

/**
 * Gives undefined for an unknown SKU, where skuOf refuses.
 */
export const findSku = (skuId: Id) => allSkus().find((sku) => sku.skuId === Number(skuId))

export function skuOf(skuId: Id) {
  const sku = findSku(skuId)
  if (!sku) throw new Refusal('商品不存在')
  return sku
}

/**
 * Keeps the order of the shelves, whose first SKU stands for the product in lists.
 */
export const skusOfProduct = (spuId: Id) => allSkus().filter((sku) => sku.spuId === Number(spuId))

/** What lists and searches show: the first SKU of every product on the shelf. */
export const listedSkus = () =>
  allSkus().filter(
    (sku) => !sku.isOffShelf && !isMemberCard(sku) && !isRight(sku) && skusOfProduct(sku.spuId)[0] === sku
  )

export const isVirtual = ({ type }: Good) => type === productTypeConfig.VIRTUAL_PRODUCT
export const isMemberCard = ({ subType }: Good) => subType === virtualTypeConfig.MEMBER_CARD

export function statusOfSku({ isOffShelf, stock }: Sku) {
  // Off the shelf wins over stock, so such a SKU with pieces left is not on sale.
  if (isOffShelf) return productStatus.SALE_OUT
  return stock > 0 ? productStatus.HOT_SALE : productStatus.OUT_STOCK
}

/** Without a region, everything is reached. */
export const reaches = ({ unreached = [] }: Good, divisionCode?: string | null) =>
  !unreached.some((start) => divisionCode?.startsWith(start))

/**
 * The start is included and the end is not. Outside that time the result is undefined, as it is
 * for a SKU without a reduced price.
 */
export const reducedPriceOf = ({ reduced, reducedFrom, reducedUntil }: Sku, at = clock.now()) =>
  at >= reducedFrom && at < reducedUntil ? reduced : undefined

/** A negative quantity puts pieces back. */
export function takeStock(skuId: Id, quantity: number) {
  // Stock 10 and sold 50 become 7 and 53 for a quantity of 3, and -3 restores them.
  const sku = skuOf(skuId)
  sku.stock -= quantity
  sku.sold += quantity
}
