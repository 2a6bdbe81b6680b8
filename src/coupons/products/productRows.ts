/*
 * Turns a product as the service lists it into the row that a grid draws, and holds the campaign
 * states that pages and stores compare against. rowOf takes its price from priceOf and derives the
 * sold-out texts from the stock.
 */
import type { ImageSource } from '../../toolkit'

export const CAMPAIGN_STATUS = { DRAFT: 0, WAITING: 1, VALID: 2, DISABLED: 3, FINISHED: 4 } as const

export const isOver = (status?: number) => status === CAMPAIGN_STATUS.DISABLED || status === CAMPAIGN_STATUS.FINISHED

/** Yuan. */
export interface Prices {
  preferentialPrice?: number | string | null
  priceUnitYuan?: number | string
}

interface ListedProduct extends Prices {
  skuId: number
  name: string
  mainImg?: string
  stock: number
}

export interface CouponProduct extends ListedProduct {
  spuId?: number
  specification?: string
}

export interface CampaignProduct extends ListedProduct {
  specifications?: string[] | null
}

export interface CouponProductRow {
  skuId: number
  name: string
  attrs?: string
  mainImg?: string
  bargainPrice?: number | string
  disabled: boolean
  disabledTag: string
  disabledDesc: string
  btnIcon: ImageSource
}

/**
 * A reduced price counts only if it is a number other than zero: 79 beside 99 gives 79, while
 * null, 0, '' and '0.00' give 99. The value keeps its type, string or number.
 */
export const priceOf = ({ preferentialPrice, priceUnitYuan }: Prices) =>
  preferentialPrice && Number(preferentialPrice) ? preferentialPrice : priceUnitYuan

export function rowOf(product: ListedProduct, attrs: string | undefined, btnIcon: ImageSource): CouponProductRow {
  const { skuId, name, mainImg, stock } = product
  const disabled = stock === 0
  const [disabledTag, disabledDesc] = disabled ? ['已售罄', '此商品已不能购买'] : ['', '']
  return { skuId, name, attrs, mainImg, bargainPrice: priceOf(product), disabled, disabledTag, disabledDesc, btnIcon }
}
