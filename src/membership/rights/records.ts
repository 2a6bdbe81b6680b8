import type { Paragraph as RightDescLine } from '../TextSection'

/** A partner's right that is sold for coins plus cash. */
export interface DifferentRightInfo {
  skuId: number
  name: string
  imgUrls?: string[] | null
  /** One of virtualTypeConfig. */
  productType: number
  /** The price: coins, and yuan. */
  plusPoints: number
  price: number | string
  /** What a phone top-up is worth, in yuan. */
  productPrice?: number
  /** 1: the list after it is shown. */
  exchangeType?: number
  exchangeDescListNew?: RightDescLine[] | null
  instructions?: number
  instructionsListNew?: RightDescLine[] | null
  /** 1: a piece is locked for the shopper under `instanceId`, and may have an order already. */
  hasSubmitQualification?: number
  instanceId?: number | null
  orderCode?: string | null
  /** 1: on the shelf. */
  status?: number
}

/** What the service says to the wish for an exchange. */
export const RightJumpShowType = {
  SHOW_TIP: 1,
  /** Nothing stands in the way. */
  NO_SHOW: 2,
  /** Too few coins. */
  SHOW_ORIGINAL: 3,
  TOAST_INVITATION: 4,
  TOAST_NO_EXCHANGE: 5,
  TOAST_NO_NUMBER: 6,
  /** In spite of its name, a dialog. */
  TOAST_NO_DAY_NUMBER: 7
} as const

export interface RightJumpResult {
  showType: number
  msg?: string | null
}
