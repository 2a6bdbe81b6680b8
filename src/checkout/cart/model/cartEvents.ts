import type { CampaignId } from '../cartReply'

/** In edit mode an event names the level that has to follow: "editAll" comes when a provider's mark has changed. */
export type CartEvent =
  | { type: 'selectItem'; skuIds: number[]; selected: boolean | number }
  | { type: 'setItemCount'; skuId: number; quantity: number }
  | { type: 'removeItems'; skuIds: number[] }
  | { type: 'selectSkuCmp'; skuId: number; campaignId: CampaignId }
  | { type: 'editAll'; groupIndex: number; selected: boolean }
  | { type: 'editGroup'; groupIndex: number; selected: boolean; skuId?: number }
  | { type: 'editSku'; groupIndex: number; selected: boolean; skuId: number }

export type CartListener = (event: CartEvent) => void
