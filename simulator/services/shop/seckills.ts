/*
 * Hands out short-lived rights to buy one piece in a seckill and settles them as time passes.
 * winSeckill checks the campaign, the audience and the pieces left, then records a right. No order
 * is stored with it: the order is looked up among the customer's own whenever it is needed. When
 * the clock moves, follow decides for each right whether it stays, and a right that goes no longer
 * sets a piece aside.
 */
import { CampaignTypeEnums } from '../../../src/foundation/enums/CampaignTypeEnums'
import { orderStatusTypes } from '../../../src/foundation/enums/OrderEnums'
import { userTag } from '../../../src/promotions/seckill/tables'
import { Refusal } from '../route'
import { seckillOffers, seckillTerms } from '../samples/offers'
import { clock, MINUTE, sample, whenTimePasses } from '../world'
import { type Campaign, campaigns, findCampaign, isRunning } from './campaigns'
import { customerOf, isMember, shoppers, type Who } from './customers'
import type { Id } from './goods'
import { closeOrder } from './orderSteps'
import { ordersOf } from './orders'

/** The right to buy one piece. The piece is set aside until it is paid or the right lapses. */
interface Qualification extends Who {
  campaignId: number
  wonAt: number
}

export const QUALIFICATION_LASTS = 5 * MINUTE

const qualifications = sample((): Qualification[] => [
  { userId: shoppers.member.userId, campaignId: seckillOffers.champagneLock.campaignId, wonAt: clock.now() }
])

export const allSeckills = () => campaigns.current.filter(({ type }) => type === CampaignTypeEnums.SECKILL)

export function seckillOf(campaignId?: Id) {
  const campaign = findCampaign(campaignId)
  if (campaign?.type !== CampaignTypeEnums.SECKILL) throw new Refusal('活动不存在')
  return campaign
}

export const audienceOf = ({ campaignId }: Campaign) => seckillTerms[campaignId]?.audience ?? userTag.ALL_USER

/**
 * A quota of 10 with 6 sold and 3 set aside leaves 1. A campaign without a quota has nothing to
 * win.
 */
export function piecesLeft({ campaignId, quota }: Campaign) {
  const setAside = qualifications.current.filter((one) => one.campaignId === campaignId).length
  return quota ? Math.max(0, quota.count - quota.sold - setAside) : 0
}

/**
 * An order made before the win does not belong to this right, even if it is for the same campaign.
 * Only the first line is compared.
 */
const orderFor = (held: Qualification) =>
  ordersOf(held).find(
    ({ lines, createdTime }) => lines[0]?.campaign?.campaignId === held.campaignId && createdTime >= held.wonAt
  )

export function qualificationOf({ userId }: Who, { campaignId }: Campaign) {
  const held = qualifications.current.find((one) => one.userId === userId && one.campaignId === campaignId)
  return held && { expires: held.wonAt + QUALIFICATION_LASTS, order: orderFor(held) }
}

/** Who holds a qualification keeps it. */
export function winSeckill(who: Who, campaign: Campaign) {
  // Comes before the checks, so a holder is not refused once the pieces are gone, and no second
  // piece is set aside.
  if (qualificationOf(who, campaign)) return
  if (!isRunning(campaign)) throw new Refusal('活动未开始或已结束')
  if (audienceOf(campaign) === userTag.MEMBER && !isMember(who)) throw new Refusal('仅限PLUS会员参与')
  if (audienceOf(campaign) === userTag.NEW_USER && customerOf(who).hasBought) throw new Refusal('仅限新用户参与')
  if (piecesLeft(campaign) === 0) throw new Refusal('来晚一步，商品已被抢光')
  qualifications.current.push({ userId: who.userId, campaignId: campaign.campaignId, wonAt: clock.now() })
}

/** Answers whether it still holds. Its order can be paid for only as long. */
function follow(held: Qualification, now: number) {
  const [order, expires] = [orderFor(held), held.wonAt + QUALIFICATION_LASTS]
  if (!order) return now < expires
  const quota = findCampaign(held.campaignId)?.quota
  // The piece moves from set aside to sold: a paid order that no longer waits for payment drops
  // its right on the next line, so it is counted once.
  if (order.payments.length && quota) quota.sold++
  if (order.status !== orderStatusTypes.ORDER_WAIT_PAY) return false
  order.deadline = expires
  if (now >= expires) closeOrder(order, '超时未支付')
  return now < expires
}

whenTimePasses((now) => {
  // The filter does more than select: follow also counts sales, sets deadlines and closes orders,
  // so it must run once for each right in a pass.
  qualifications.current = qualifications.current.filter((held) => follow(held, now))
})
