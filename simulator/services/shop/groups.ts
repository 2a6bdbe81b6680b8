/*
 * Forms purchase groups out of orders and settles them. Reading the groups is what brings them up
 * to date: allGroups takes in orders not yet known, then settle seats those who have paid and
 * refunds those left over. A group's status isn't stored but follows from its members, its end and
 * its time of success. The same pass runs when time passes, and lookups go through it, so reading
 * can change orders.
 */
import { orderStatusTypes as status } from '../../../src/foundation/enums/OrderEnums'
import { groupTypes } from '../../../src/promotions/group/GroupPurchaseEnums'
import { people } from '../../people'
import { Refusal } from '../route'
import { type GroupOffer, groupOffers } from '../samples/groupOffers'
import { type GroupOrderSample, groupOrderSamples } from '../samples/groupOrders'
import { clock, DAY, HOUR, MINUTE, sample, whenTimePasses } from '../world'
import { findCampaign } from './campaigns'
import { shoppers, type Who } from './customers'
import type { Id } from './goods'
import { closeOrder } from './orderSteps'
import { allOrders, type Order, ordersOf } from './orders'

export interface Member {
  name: string
  headImg: string
  /** None for shoppers who can't sign in here. */
  order?: Order
}

/**
 * An order can be in orders without a seat in members; payment makes the difference.
 */
export interface Group {
  groupId: number
  offer: GroupOffer
  /** Who has paid, the opener first. */
  members: Member[]
  /** All that were placed for it, paid or not. */
  orders: Order[]
  /**
   * Provisional until the first member is added, who sets it anew.
   */
  endTime: number
  successTime?: number
}

export const groupStatuses = { FAIL: -1, GOING_ON: 0, SUCCESS: 1, WAIT_PAY: 2 } as const

const TIME_TO_FILL = DAY
/** Shorter than for other orders: the group waits for it. The shop counts it down too. */
const TIME_TO_PAY = 5 * MINUTE

export const findOffer = (campaignId?: Id) =>
  Object.values(groupOffers).find((offer) => offer.campaignId === Number(campaignId))

export const freePlaces = ({ offer, members }: Group) => offer.people - members.length

/**
 * The order of the checks matters: a full group stays successful after its end, and a group past
 * its end fails whether or not anyone has paid.
 */
export function statusOf({ members, endTime, successTime }: Group) {
  if (successTime) return groupStatuses.SUCCESS
  if (clock.now() >= endTime) return groupStatuses.FAIL
  return members.length > 0 ? groupStatuses.GOING_ON : groupStatuses.WAIT_PAY
}

export const isOpen = (group: Group) => statusOf(group) === groupStatuses.GOING_ON

const names = [
  '王思远',
  '李雨桐',
  '张子涵',
  '爱做饭的刘阿姨和她的橘猫',
  '杨嘉怡',
  '黄一诺',
  '赵晨曦',
  '吴浩然',
  '徐若兰'
]

export function stranger(index: number): Member {
  // The index wraps around the nine names: 8101 leaves 1, which gives 李雨桐.
  const name = names[index % names.length] ?? ''
  return { name, headImg: `/services/pictures/portrait-${name}.svg` }
}

function memberOf(order: Order): Member {
  const { nickName = '', headImg = '' } = people.find(({ userId }) => userId === order.userId) ?? {}
  return { name: nickName, headImg, order }
}

function sampleGroup(groupId: number, offer: GroupOffer, strangers: number, hoursLeft: number): Group {
  // Starting at the group's id gives neighbouring groups different first names.
  const members = Array.from({ length: strangers }, (_, index) => stranger(groupId + index))
  return { groupId, offer, members, orders: [], endTime: clock.fromStart(hoursLeft * HOUR) }
}

function ownGroup({ groupId, offer, age, others }: GroupOrderSample): Group {
  const orders = ordersOf(shoppers.member).filter(({ instanceId }) => instanceId === groupId)
  // Age is the time since the group opened: one opened 6 hours before the start has 18 left.
  const group = { ...sampleGroup(groupId, offer, others, (TIME_TO_FILL - age) / HOUR), orders }
  const [order] = orders
  // A paid order makes the customer the opener, so it goes in front. This has to happen before
  // freePlaces is asked below, or the group would seem one short.
  if (order && order.payments.length > 0) group.members.unshift(memberOf(order))
  else if (order?.status === status.ORDER_WAIT_PAY) order.deadline = order.createdTime + TIME_TO_PAY
  // A full group succeeded three hours after it opened: at an age of 10 hours, 7 hours before the
  // start.
  return { ...group, successTime: freePlaces(group) === 0 ? clock.fromStart(3 * HOUR - age) : undefined }
}

function samples(): Group[] {
  const { humidifier, humidifierForThree, humidifierForFive, fan, dehumidifier, wallPanel } = groupOffers
  return [
    ...[0.8, 3.2, 7.5, 11, 16.4, 20, 22.5].map((hours, index) => sampleGroup(8101 + index, humidifier, 1, hours)),
    sampleGroup(8111, humidifierForThree, 2, 5.6),
    sampleGroup(8112, humidifierForFive, 3, 14.2),
    sampleGroup(8121, fan, 2, 6.3),
    sampleGroup(8122, fan, 1, 9.1),
    sampleGroup(8131, dehumidifier, 1, 18.7),
    sampleGroup(8141, wallPanel, 5, 12.9),
    ...groupOrderSamples.map(ownGroup)
  ]
}

const groups = sample(samples)
/**
 * New groups are numbered from 8501, above the ids written out in samples.
 */
const lastId = sample(() => 8500)

export function addMember(group: Group, member: Member, at = clock.now()) {
  // The day to fill the group starts with the first payment, not with the order that opened it.
  if (group.members.length === 0) group.endTime = at + TIME_TO_FILL
  group.members.push(member)
  // The time passed in is used rather than the present, as settling may happen later than the
  // payment that filled the group.
  if (freePlaces(group) === 0) group.successTime = at
  const quota = findCampaign(group.offer.campaignId)?.quota
  if (quota) quota.sold++
}

/** An order that names no group of its campaign opens one. */
function takeIn(order: Order, offer: GroupOffer) {
  if (order.status === status.ORDER_WAIT_PAY) order.deadline = order.createdTime + TIME_TO_PAY
  // The offer has to match too; an order naming a group of another offer opens its own.
  const named = groups.current.find((group) => group.groupId === order.instanceId && group.offer === offer)
  if (named) named.orders.push(order)
  else {
    // Lets an unpaid group end as well. If the opener pays, addMember moves this on.
    const endTime = order.createdTime + TIME_TO_FILL
    groups.current.push({ groupId: ++lastId.current, offer, members: [], orders: [order], endTime })
  }
}

/**
 * Compares the order objects themselves, not their ids.
 */
export const isSeated = ({ members }: Group, order: Order) => members.some((member) => member.order === order)

function refund(order: Order, reason: string) {
  // Unpaid, shipped, finished and closed orders are left alone, so settle can call this on each
  // pass.
  if (order.status === status.ORDER_WAIT_DELIVERY || order.status === status.ORDER_PREPARING) closeOrder(order, reason)
}

/**
 * Infinity puts an unpaid order after any paid one and keeps it from counting as in time.
 */
const paidAt = ({ payments }: Order) => payments[0]?.time ?? Infinity

/** Places go to those who have paid first. Who comes too late, or whose group fails, gets the money back. */
function settle(group: Group) {
  const { offer, orders } = group
  // Leaving out seated orders keeps a repeated pass from adding a member, and counting the quota,
  // twice.
  const paid = orders.filter((order) => order.payments.length > 0 && !isSeated(group, order))
  // With two places free and three paid orders, the two earliest payments are seated and the third
  // is refunded. Comparing the payment time with the end still seats someone who paid in time but
  // is settled afterwards.
  for (const order of paid.sort((a, b) => paidAt(a) - paidAt(b)))
    if (freePlaces(group) > 0 && paidAt(order) < group.endTime) addMember(group, memberOf(order), paidAt(order))
    else refund(order, '拼团已结束')

  const [first] = orders
  // If the opening order closed before anyone was seated, the group ends at that moment. This must
  // precede the status check below, which then finds it failed.
  if (group.members.length === 0 && first?.status === status.ORDER_CLOSE) group.endTime = first.updatedTime
  // A YIFEN group counts as drawn once the offer's second hour, measured from the start of the
  // world, is reached. Its orders are then refunded even if the group was full.
  const isDrawn = offer.groupType === groupTypes.YIFEN && clock.now() >= clock.fromStart(offer.hours[1] * HOUR)
  if (statusOf(group) === groupStatuses.FAIL || isDrawn) for (const order of orders) refund(order, '拼团结束，已退款')
}

/** As they stand now: groups follow from the orders, their payments and the time. */
export function allGroups() {
  // Collected before new orders are taken in, so that an order joins one group and isn't taken in
  // again on the next pass.
  const known = new Set(groups.current.flatMap(({ orders }) => orders))
  for (const order of allOrders().sort((a, b) => a.createdTime - b.createdTime)) {
    // The campaign of the first line decides; an order without a matching offer is passed over.
    const offer = findOffer(order.lines[0]?.campaign?.campaignId)
    if (offer && !known.has(order)) takeIn(order, offer)
  }
  for (const group of groups.current) settle(group)
  return groups.current
}

// A refund shows in every list of orders, whether or not anyone has looked at the group.
whenTimePasses(allGroups)

/** Goods leave the warehouse once their group is full; a place in a lottery is never shipped. */
export const isHeldByGroup = (order: Order) =>
  allGroups().some(
    ({ orders, offer, successTime }) => orders.includes(order) && (!successTime || offer.groupType === groupTypes.YIFEN)
  )

export function groupOf(groupId: Id, refusalCode?: number) {
  const group = allGroups().find((one) => one.groupId === Number(groupId))
  if (!group) throw new Refusal('该团不存在', refusalCode)
  return group
}

/** The newest first. */
export const groupOrdersOf = ({ userId }: Who) =>
  allGroups()
    .flatMap((group) => group.orders.map((order) => ({ group, order })))
    .filter(({ order }) => order.userId === userId)
    .sort((a, b) => b.order.createdTime - a.order.createdTime)

/** Lets the time of a group run out now. */
export function expireGroup(group: Group) {
  // An end equal to the present already counts as over. Settling at once seats earlier payments
  // first and then refunds if the group is still not full.
  group.endTime = clock.now()
  settle(group)
}
