import { orderStatusTypes as status } from '../../../src/foundation/enums/OrderEnums'
import { groupTypes } from '../../../src/promotions/group/GroupPurchaseEnums'
import { people } from '../../people'
import { Refusal } from '../route'
import { type GroupOffer, groupOffers } from '../samples/groupOffers'
import { clock, DAY, HOUR, MINUTE, sample } from '../world'
import { addressesOf } from './addresses'
import { findCampaign } from './campaigns'
import { shoppers, type Who } from './customers'
import type { Id } from './goods'
import { closeOrder } from './orderSteps'
import { allOrders, notePayment, type Order, orderFrom, ordersOf } from './orders'
import { priceLines } from './pricing'

export interface Member {
  name: string
  headImg: string
  /** None for shoppers who can't sign in here. */
  order?: Order
}

export interface Group {
  groupId: number
  offer: GroupOffer
  /** Who has paid, the opener first. */
  members: Member[]
  /** All that were placed for it, paid or not. */
  orders: Order[]
  endTime: number
  successTime?: number
}

export const groupStatuses = { FAIL: -1, GOING_ON: 0, SUCCESS: 1, WAIT_PAY: 2 } as const

const TIME_TO_FILL = DAY

export const findOffer = (campaignId?: Id) =>
  Object.values(groupOffers).find((offer) => offer.campaignId === Number(campaignId))

export const freePlaces = ({ offer, members }: Group) => offer.people - members.length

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
  const name = names[index % names.length] ?? ''
  return { name, headImg: `/services/pictures/portrait-${name}.svg` }
}

function memberOf(order: Order): Member {
  const { nickName = '', headImg = '' } = people.find(({ userId }) => userId === order.userId) ?? {}
  return { name: nickName, headImg, order }
}

function sampleGroup(groupId: number, offer: GroupOffer, strangers: number, hoursLeft: number): Group {
  const members = Array.from({ length: strangers }, (_, index) => stranger(groupId + index))
  return { groupId, offer, members, orders: [], endTime: clock.fromStart(hoursLeft * HOUR) }
}

interface OwnSample {
  offer: GroupOffer
  age: number
  /** Those who have come after the shopper. */
  others: number
  reached: number
}

/** A group that the sample member has opened, with her order. */
function ownGroup(groupId: number, { offer, age, others, reached }: OwnSample): Group {
  const who = shoppers.member
  const at = clock.fromStart(-age)
  const line = { skuId: offer.good.skuId, quantity: 1, campaignId: offer.campaignId }
  const placed = orderFrom(who, 1_000_000 + groupId, priceLines(who, [line], { at }), at)
  const order: Order = {
    ...placed,
    status: reached,
    receiver: structuredClone(addressesOf(who)[0]),
    deadline: undefined
  }
  ordersOf(who).push(order)
  ordersOf(who).sort((a, b) => b.createdTime - a.createdTime)
  const group = { ...sampleGroup(groupId, offer, others, (TIME_TO_FILL - age) / HOUR), orders: [order] }
  if (reached === status.ORDER_WAIT_PAY) {
    order.deadline = group.endTime
    return group
  }
  notePayment(order, '微信支付', at + MINUTE)
  if (reached === status.ORDER_WAIT_CONFIRM) order.shippedTime = at + DAY
  if (reached === status.ORDER_CLOSE) order.closedReason = '拼团结束，已退款'
  group.members.unshift(memberOf(order))
  return { ...group, successTime: freePlaces(group) === 0 ? at + 3 * HOUR : undefined }
}

function samples(): Group[] {
  const { humidifier, humidifierForThree, humidifierForFive, fan, dehumidifier, smartScreen } = groupOffers
  const { wallPanel, coffeeMachine } = groupOffers
  const { ORDER_WAIT_PAY, ORDER_WAIT_DELIVERY, ORDER_WAIT_CONFIRM, ORDER_CLOSE } = status
  return [
    ...[0.8, 3.2, 7.5, 11, 16.4, 20, 22.5].map((hours, index) => sampleGroup(8101 + index, humidifier, 1, hours)),
    sampleGroup(8111, humidifierForThree, 2, 5.6),
    sampleGroup(8112, humidifierForFive, 3, 14.2),
    sampleGroup(8121, fan, 2, 6.3),
    sampleGroup(8122, fan, 1, 9.1),
    sampleGroup(8131, dehumidifier, 1, 18.7),
    sampleGroup(8141, wallPanel, 5, 12.9),
    ownGroup(8201, { offer: dehumidifier, age: 0, others: 0, reached: ORDER_WAIT_PAY }),
    ownGroup(8202, { offer: humidifierForFive, age: 2 * HOUR, others: 2, reached: ORDER_WAIT_DELIVERY }),
    ownGroup(8203, { offer: wallPanel, age: 20 * HOUR, others: 7, reached: ORDER_WAIT_DELIVERY }),
    ownGroup(8204, { offer: smartScreen, age: 2 * DAY, others: 1, reached: ORDER_CLOSE }),
    ownGroup(8205, { offer: fan, age: 3 * DAY, others: 2, reached: ORDER_WAIT_CONFIRM }),
    ownGroup(8206, { offer: coffeeMachine, age: 8 * DAY, others: 4, reached: ORDER_CLOSE })
  ]
}

const groups = sample(samples)
const lastId = sample(() => 8500)

export function addMember(group: Group, member: Member, at = clock.now()) {
  if (group.members.length === 0) group.endTime = at + TIME_TO_FILL
  group.members.push(member)
  if (freePlaces(group) === 0) group.successTime = at
  const quota = findCampaign(group.offer.campaignId)?.quota
  if (quota) quota.sold++
}

/** An order that names no group of its campaign opens one. */
function takeIn(order: Order, offer: GroupOffer) {
  const named = groups.current.find((group) => group.groupId === order.instanceId && group.offer === offer)
  if (named) named.orders.push(order)
  else {
    const endTime = order.createdTime + TIME_TO_FILL
    groups.current.push({ groupId: ++lastId.current, offer, members: [], orders: [order], endTime })
  }
}

export const isSeated = ({ members }: Group, order: Order) => members.some((member) => member.order === order)

function refund(order: Order, reason: string) {
  if (order.status === status.ORDER_WAIT_DELIVERY || order.status === status.ORDER_PREPARING) closeOrder(order, reason)
}

const paidAt = ({ payments }: Order) => payments[0]?.time ?? Infinity

/** Places go to those who have paid first. Who comes too late, or whose group fails, gets the money back. */
function settle(group: Group) {
  const { offer, orders } = group
  const paid = orders.filter((order) => order.payments.length > 0 && !isSeated(group, order))
  for (const order of paid.sort((a, b) => paidAt(a) - paidAt(b)))
    if (freePlaces(group) > 0 && paidAt(order) < group.endTime) addMember(group, memberOf(order), paidAt(order))
    else refund(order, '拼团已结束')

  const [first] = orders
  if (group.members.length === 0 && first?.status === status.ORDER_CLOSE) group.endTime = first.updatedTime
  const isDrawn = offer.groupType === groupTypes.YIFEN && clock.now() >= clock.fromStart(offer.hours[1] * HOUR)
  if (statusOf(group) === groupStatuses.FAIL || isDrawn) for (const order of orders) refund(order, '拼团结束，已退款')
}

/** As they stand now: groups follow from the orders, their payments and the time. */
export function allGroups() {
  const known = new Set(groups.current.flatMap(({ orders }) => orders))
  for (const order of allOrders().sort((a, b) => a.createdTime - b.createdTime)) {
    const offer = findOffer(order.lines[0]?.campaign?.campaignId)
    if (offer && !known.has(order)) takeIn(order, offer)
  }
  for (const group of groups.current) settle(group)
  return groups.current
}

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
  group.endTime = clock.now()
  settle(group)
}
