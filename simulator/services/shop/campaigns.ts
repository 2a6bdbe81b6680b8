import { CampaignTypeEnums } from '../../../src/foundation/enums/CampaignTypeEnums'
import { type Good, goods } from '../samples/goods'
import { campaignTypeOf, groupOffers } from '../samples/groupOffers'
import { type Offer, seckillOffers } from '../samples/offers'
import { partnerRights } from '../samples/partnerRights'
import { type Ladder, purchaseSets } from '../samples/purchaseSets'
import { specialGoods } from '../samples/specialGoods'
import { clock, DAY, HOUR, sample } from '../world'
import { customerOf, type Who } from './customers'
import { allSkus, type Id } from './goods'

export interface PreSale {
  /** Yuan for each piece. Deposit, saving and balance add up to the list price. */
  deposit: number
  saving: number
  /** Deposits are taken while the campaign runs, the balance in this window. */
  balanceFrom: number
  balanceUntil: number
  allowsCoupons: boolean
}

export interface Campaign {
  campaignId: number
  /** One of CampaignTypeEnums. */
  type: string
  name: string
  skuIds: number[]
  /** Also when it was made. */
  beginTime: number
  endTime: number
  /** Quantity discount: from so many pieces of the campaign's goods, this part of their price is paid. Rising. */
  steps?: { count: number; factor: number }[]
  /** Who pays this much for the campaign's goods gets a coupon of this kind. */
  rebate?: { threshold: number; cmpnId: number }
  preSale?: PreSale
  /** A whole-house set: from so many pieces and yuan of the lines that name it, so many yuan off. Rising. */
  ladder?: Ladder
  /** The price of a piece in a group purchase or a seckill. It holds only for a line that names the campaign. */
  price?: number
  /** What a partner's right costs beside its `price`. */
  coins?: number
  /** The pieces that a group purchase or a seckill has on offer, and how many of them are gone. */
  quota?: { count: number; sold: number }
}

/** The shop has no names for these types. */
const COINS_PLUS_CASH = '1020'
const WHOLE_HOUSE = '2101'

export const campaignIds = { newcomer: 5001, supplies: 5101, smallAppliances: 5102, rebate: 5201 }

function campaign(campaignId: number, type: string, name: string, members: Good[], days: [number, number]) {
  const [beginTime, endTime] = [clock.fromStart(days[0] * DAY), clock.fromStart(days[1] * DAY)]
  return { campaignId, type, name, skuIds: members.map(({ skuId }) => skuId), beginTime, endTime }
}

/** Four days of deposits, two of waiting, three for the balance. */
const preSale = (campaignId: number, good: Good, firstDay: number, deposit: number, saving: number): Campaign => ({
  ...campaign(campaignId, CampaignTypeEnums.PRE_SALE, '新品预售', [good], [firstDay, firstDay + 4]),
  preSale: {
    deposit,
    saving,
    balanceFrom: clock.fromStart((firstDay + 6) * DAY),
    balanceUntil: clock.fromStart((firstDay + 9) * DAY),
    allowsCoupons: true
  }
})

const offer = (type: string, name: string, { campaignId, good, price, hours, count, sold }: Offer): Campaign => ({
  ...campaign(campaignId, type, name, [good], [hours[0] / 24, hours[1] / 24]),
  price,
  quota: { count, sold }
})

const fullHour = (time: number) => time - (time % HOUR)

const onTheHour = (one: Campaign) => ({ ...one, beginTime: fullHour(one.beginTime), endTime: fullHour(one.endTime) })

function samples(): Campaign[] {
  const { NEW_USER, FULL_FOLD, FULL_RETURN, SECKILL } = CampaignTypeEnums
  const forNewcomers = allSkus().filter(({ newcomerPrice }) => newcomerPrice)
  const supplies = [goods.detergent, goods.brushes, specialGoods.descaler]
  const small = [goods.microwave, goods.blender, goods.airFryer]
  const rebated = [goods.washer, goods.dryer, goods.blender]
  return [
    campaign(campaignIds.newcomer, NEW_USER, '新人专享价', forNewcomers, [-90, 365]),
    {
      ...campaign(campaignIds.supplies, FULL_FOLD, '耗材囤货季', supplies, [-20, 60]),
      steps: [
        { count: 2, factor: 0.9 },
        { count: 3, factor: 0.85 }
      ]
    },
    {
      ...campaign(campaignIds.smallAppliances, FULL_FOLD, '厨房小电 多件多折', small, [-21, 60]),
      steps: [{ count: 2, factor: 0.95 }]
    },
    {
      ...campaign(campaignIds.rebate, FULL_RETURN, '满2000元返100元券', rebated, [-22, 60]),
      rebate: { threshold: 2000, cmpnId: 7110 }
    },
    preSale(5301, specialGoods.preSaleComing, 1, 200, 400),
    preSale(5302, specialGoods.preSaleDeposit, -2, 200, 600),
    preSale(5303, specialGoods.preSaleWaiting, -5, 100, 300),
    preSale(5304, specialGoods.preSaleBalance, -7, 100, 300),
    preSale(5305, specialGoods.preSaleOver, -12, 50, 150),
    ...Object.values(partnerRights).map(({ campaignId, good, coins, cash }) => ({
      ...campaign(campaignId, COINS_PLUS_CASH, '澜币加钱购', [good], [-30, 365]),
      price: cash,
      coins
    })),
    ...Object.values(purchaseSets).map(({ campaignId, name, ladder }) => ({
      ...campaign(campaignId, WHOLE_HOUSE, name, [], [-30, 365]),
      ladder
    })),
    ...Object.values(groupOffers).map((one) => offer(campaignTypeOf[one.groupType], '拼团', one)),
    ...Object.values(seckillOffers).map((one) => onTheHour(offer(SECKILL, '限时秒杀', one)))
  ]
}

/** A service with campaigns of its own adds them to this list. */
export const campaigns = sample(samples)

export const findCampaign = (campaignId?: Id | null) =>
  campaigns.current.find((one) => one.campaignId === Number(campaignId))

export const isRunning = ({ beginTime, endTime }: Campaign, at = clock.now()) => at >= beginTime && at < endTime

/** In whatever phase it is. */
export const preSaleOf = (skuId: Id) =>
  campaigns.current.find(({ preSale, skuIds }) => preSale && skuIds.includes(Number(skuId)))

export function phaseOf({ beginTime, endTime, preSale }: Campaign, at = clock.now()) {
  if (at < beginTime) return 'coming'
  if (at < endTime) return 'deposit'
  if (!preSale || at >= preSale.balanceUntil) return 'over'
  return at < preSale.balanceFrom ? 'waiting' : 'balance'
}

/** What a line of this SKU may be bought under, the one that it gets by itself first. A visitor counts as a newcomer. */
export function campaignsFor(who: Who | undefined, skuId: Id, at = clock.now()) {
  const isNewcomer = !who || !customerOf(who).hasBought
  const rank = ({ type, preSale }: Campaign) => (preSale ? 0 : type === CampaignTypeEnums.NEW_USER ? 1 : 2)
  return campaigns.current
    .filter((one) => one.skuIds.includes(Number(skuId)) && isRunning(one, at) && one.price === undefined)
    .filter(({ type }) => isNewcomer || type !== CampaignTypeEnums.NEW_USER)
    .sort((a, b) => rank(a) - rank(b) || b.beginTime - a.beginTime)
}
