/*
 * Openings of the screens where coins are exchanged for coupons and partners' rights, with ids
 * taken from the services' own samples.
 */
import { couponKinds } from '../services/samples/couponKinds'
import { type PartnerRight, partnerRights as rights } from '../services/samples/partnerRights'
import type { SceneSample } from './samples'

/**
 * Renamed on the way: cmpnId goes out as couponDefId, the coupon's name as title.
 */
const { cmpnId, name: title } = couponKinds.forCoins

/**
 * Samples made here are listed for the android host alone.
 */
function right(name: string, { campaignId }: PartnerRight, shows: string): SceneSample {
  return { scene: 'DifferentIndustryPage', name, params: { campaignId }, shows, hosts: ['android'] }
}

export const samples: SceneSample[] = [
  { scene: 'CreditsExchangePage', params: { couponDefId: cmpnId, title }, user: '10002', shows: '立即兑换' },
  { scene: 'DifferentIndustryPage', params: { campaignId: rights.topUp.campaignId }, shows: '充值手机号' },
  right('account', rights.video, '充值账号'),
  right('card', rights.coffee, '30澜币+18元兑换'),
  right('offShelf', rights.offShelf, '已下架')
]
