import type { CampaignId, CartCampaignInfo, CartItem, ChosenGift, InvalidSkuInfo } from '../cartReply'

/** The cart as its page draws it. */
export interface CartViewModel<Item = CartSubGroup> {
  /** One for each provider, and last the one of the lines that can no longer be bought. */
  groups: CartGroup<Item>[]
  selectedAll: boolean
  /** These are ordered from their product's page, and stand in no group. */
  preSaleList: CartCommodity[]
  hasInvalid: boolean
}

export interface CartGroup<Item = CartSubGroup> {
  title: string
  items: Item[]
  rightText: string
  titleHasChecker?: boolean
  /** How far it is to free delivery. */
  tips?: string
  checked?: boolean
  isInvalid?: boolean
}

/** What a campaign makes of its lines. Without a tag they stand among the plain ones. */
export interface CampaignResult {
  name?: string
  rightText?: string
  tag?: string
  groupDiscount: number
  /** The newcomers' campaign. */
  isNew?: boolean
  gifts?: CartGift[]
}

export interface CartSubGroup extends Partial<CampaignResult> {
  type: 'group'
  items: CartCommodity[]
  campaingn?: CartCampaignInfo
}

interface Commodity {
  type: 'commodity'
  name: string
  skuId: number
  spuId: number | string
  price: number
  pic: string
  desc: string
}

export interface ValidCommodity extends Commodity {
  isInvalid?: false
  showPrice: number
  giftPrice?: number | null
  stock?: number
  quantity: number
  /** 1 or 0. */
  checked: number
  campaignIds?: CampaignId[] | null
  /** The one that it stands under, also where that forms no sub-group. */
  campaignId?: CampaignId
  showPlusLabel: boolean
  showPlusUpgradeMessage: boolean
  originData: CartItem
}

export interface InvalidCommodity extends Commodity {
  isInvalid: true
  /** The reason, in a word. */
  picTips: string
  originData: InvalidSkuInfo
}

export type CartCommodity = ValidCommodity | InvalidCommodity

export interface CartGift extends Pick<Commodity, 'name' | 'skuId' | 'spuId' | 'pic'> {
  type: 'gift'
  tag: string
  quantity: number
  isInvalid: boolean
  /** The selected lines don't earn it yet. */
  hide: boolean
  originData: ChosenGift
}

export type CartListItem =
  | ({ type: 'title' } & Pick<CartSubGroup, 'name' | 'rightText' | 'campaingn' | 'tag' | 'isNew'>)
  | (CartCommodity & { isNew?: boolean })
  | (Omit<CartGift, 'type'> & { type: 'smallItem'; desc: string })
  | { type: 'line' }

/** The cart with flat rows in place of sub-groups. */
export type CartList = CartViewModel<CartListItem>

export const isSelected = <Item extends CartListItem>(item: Item): item is Item & ValidCommodity =>
  'checked' in item && Boolean(item.checked)
