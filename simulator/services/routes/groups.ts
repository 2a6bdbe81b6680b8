/*
 * Runs the group purchase pages: the offers, the groups still open, one group's state, the
 * shopper's own group orders, the checks before opening or joining, the queue and the lottery. An
 * offer and its campaign are separate records joined by campaignId, and a group points to its
 * offer. What a page shows follows from the group, its members, the order and the simulated clock
 * at the time of asking. The two checks change nothing; in this module only the queue is written
 * to.
 */
import { audiences, groupTypes } from '../../../src/promotions/group/GroupPurchaseEnums'
import type { GroupPurchaseCampaign } from '../../../src/promotions/group/groupRecords'
import { serviceAddresses } from '../../../src/settings'
import { api } from '../catalog'
import { pageOf, Refusal, type Route, type ServiceRequest, serve, signedIn, succeed, succeedWithPage } from '../route'
import { type GroupOffer, groupOffers, groupRules } from '../samples/groupOffers'
import { headPicturesOf } from '../samples/productPictures'
import { findCampaign, isRunning } from '../shop/campaigns'
import { customerOf, isMember, perCustomer } from '../shop/customers'
import { type Id, skuOf } from '../shop/goods'
import {
  allGroups,
  findOffer,
  freePlaces,
  type Group,
  groupOf,
  groupOrdersOf,
  groupStatuses,
  isOpen,
  isSeated,
  statusOf,
  stranger
} from '../shop/groups'
import { sumOf } from '../shop/money'
import { orderRecordOf } from '../shop/orderRecords'
import type { Order } from '../shop/orders'
import { priceLines } from '../shop/pricing'
import { webPage } from '../web/page'
import { clock } from '../world'

/**
 * Both records must exist. Callers rely on this and use the result without further tests.
 */
function offerOf(campaignId: Id) {
  const offer = findOffer(campaignId)
  const campaign = findCampaign(campaignId)
  if (!offer || !campaign) throw new Refusal('拼团活动不存在')
  return { offer, campaign }
}

/**
 * The times come from the campaign and the rest from the offer. currentPrice is the price within
 * the group, originalPrice that of the good bought alone.
 */
function definitionOf({ campaignId, good, price, people, groupType }: GroupOffer): GroupPurchaseCampaign {
  const { beginTime, endTime } = offerOf(campaignId).campaign
  return {
    ...{ campaignId, beginTime, endTime, name: good.name, mainImg: headPicturesOf(good) },
    ...{ currentPrice: price, originalPrice: good.price, groupPersonCount: people },
    ...{ grouponType: groupType, rule: groupRules[groupType] }
  }
}

const shareOf = ({ good, price, people }: GroupOffer) => ({
  shareTitle: `${people}人团只要${price}元：${good.name}`,
  shareDesc: good.desc,
  shareImg: good.img
})

/**
 * One good may be offered in several group sizes, each with its own campaign. The page is asked
 * for one campaign but lists and counts all sizes of its good.
 */
function product({ user }: ServiceRequest, campaignId = '') {
  const { offer } = offerOf(campaignId)
  const { skuId } = offer.good
  // Goods are compared by identity, so offers count as sizes of one good only if they share the
  // same object.
  const sizes = Object.values(groupOffers).filter(({ good }) => good === offer.good)
  const open = allGroups().filter((group) => sizes.includes(group.offer) && isOpen(group))
  // Prices a single piece under this campaign just to learn the delivery fee. user may be
  // undefined here, as the page does not ask for a sign-in.
  const { deliveryFee } = priceLines(user, [{ skuId, quantity: 1, campaignId }])
  return succeed(undefined, {
    currentTime: clock.now(),
    spellingPersonCount: sumOf(open, ({ members }) => members.length),
    allParticipatePersonCount: sumOf(sizes, (size) => findCampaign(size.campaignId)?.quota?.sold ?? 0),
    grouponDefinitionList: sizes.map(definitionOf),
    prodInfo: { skuId, deliveryFeeStr: deliveryFee.toFixed(1) },
    shareInfo: shareOf(offer),
    targetUserGroup: audiences.ANYONE,
    chiefTargetUserGroup: offer.openers
  })
}

/** Those that end first come first. */
function openGroups(request: ServiceRequest, campaignId = '') {
  const { offer } = offerOf(campaignId)
  // Sorting comes before paging, so the first page holds the groups most pressed for time.
  // restTime is a span from now, which spares the reader a comparison of clocks.
  const records = allGroups()
    .filter((group) => group.offer === offer && isOpen(group))
    .map((group) => ({
      groupId: group.groupId,
      creatorHeadImg: group.members[0]?.headImg,
      creatorName: group.members[0]?.name,
      lackNum: freePlaces(group),
      restTime: group.endTime - clock.now()
    }))
    .sort((a, b) => a.restTime - b.restTime)
  return succeed(pageOf(records, request).list)
}

function winners(request: ServiceRequest) {
  const { offer, campaign } = offerOf(request.query.campaignId ?? '')
  // Until the campaign ends there are no winners and the list is empty. From the end time on there
  // are four, one for each prize.
  const prizes = clock.now() < campaign.endTime ? [] : [offer.good.name, '满999减100元优惠券', '50澜币', '20澜币']
  const list = prizes.map((prizeName, index) => {
    const { name, headImg } = stranger(index)
    // Only the first character of the name is shown, followed by two stars.
    return { userId: 7301 + index, userName: `${name[0]}**`, userHeadImg: headImg, prizeName }
  })
  return succeedWithPage(list, request)
}

/**
 * Shared by the pages that show one group. The first member is marked as its creator, so the order
 * of members carries meaning.
 */
const stateOf = (group: Group) => ({
  currentTime: clock.now(),
  groupInfo: {
    campaignId: group.offer.campaignId,
    groupStatus: statusOf(group),
    remainingNumber: freePlaces(group),
    endTime: group.endTime,
    successTime: group.successTime
  },
  memberInfoList: group.members.map(({ headImg }, index) => ({ creatorHeadImg: headImg, creatorFlag: index === 0 }))
})

function groupDetail({ user }: ServiceRequest, groupId = '') {
  const group = groupOf(groupId)
  const { offer } = group
  // Recommends other goods whose campaigns are running now; other sizes of the same good are left
  // out.
  const others = Object.values(groupOffers).filter(
    (other) => other.good !== offer.good && isRunning(offerOf(other.campaignId).campaign)
  )
  // Keeps the first offer of each good: an offer stays only if a search for its good finds that
  // very offer.
  const onePerGood = others.filter((other) => others.find(({ good }) => good === other.good) === other)
  return succeed(undefined, {
    ...stateOf(group),
    creatorFlag: user !== undefined && group.members[0]?.order?.userId === user.userId,
    lotteryId: offer.groupType === groupTypes.YIFEN ? offer.campaignId : null,
    prodInfo: { name: offer.good.name },
    shareInfoBean: shareOf(offer),
    grouponDefinition: definitionOf(offer),
    recommendList: onePerGood.map(definitionOf)
  })
}

/**
 * The numbers are those that userGroupStatus carries, both in the answer and in the query of
 * myOrders. None is 0, which there stands for no filter.
 */
const places = { UNPAID: 1, GOING_ON: 2, SUCCESS: 3, FAILED: 4 }

/**
 * The seat is looked at first, because an order without one says nothing about the group's
 * outcome. It is unpaid, or failed once it has a closedReason. A seated order follows its group:
 * going on while open, then success or failure.
 */
function placeOf(group: Group, order: Order) {
  if (!isSeated(group, order)) return order.closedReason ? places.FAILED : places.UNPAID
  if (isOpen(group)) return places.GOING_ON
  return statusOf(group) === groupStatuses.SUCCESS ? places.SUCCESS : places.FAILED
}

function myOrders(request: ServiceRequest) {
  // A missing or unreadable status gives NaN and, like 0, selects all orders.
  const wanted = Number(request.query.userGroupStatus)
  const items = groupOrdersOf(signedIn(request)).map(({ group, order }) => ({
    groupId: group.groupId,
    orderCode: order.orderCode,
    createdTime: order.createdTime,
    userGroupStatus: placeOf(group, order),
    mainImg: group.offer.good.img,
    skuName: group.offer.good.name,
    price: order.paymentPrice,
    deliveryFee: order.deliveryFee,
    grouponType: group.offer.groupType
  }))
  return succeedWithPage(wanted ? items.filter(({ userGroupStatus }) => userGroupStatus === wanted) : items, request)
}

function myOrder(request: ServiceRequest, groupId = '', orderCode = '') {
  // Looks only among the shopper's own orders, and both keys must fit. The groupId from the
  // address is text and has to become a number before it can equal the group's.
  const found = groupOrdersOf(signedIn(request)).find(
    ({ group, order }) => group.groupId === Number(groupId) && order.orderCode === orderCode
  )
  if (!found) throw new Refusal('订单不存在')
  const { group, order } = found
  const more = { sentTime: order.shippedTime, grouponDefinition: definitionOf(group.offer) }
  return succeed(undefined, { ...stateOf(group), ...more, orderInfo: orderRecordOf(order) })
}

/**
 * The last checks shared by opening and joining. The campaign is tested before the stock, so a
 * finished campaign with nothing left reports 1202, not 1201. queueFlag is 1 for a crowded offer,
 * else 0.
 */
function admit({ campaignId, good, isCrowded }: GroupOffer) {
  if (!isRunning(offerOf(campaignId).campaign)) throw new Refusal('活动未开始或已结束', 1202)
  if (skuOf(good.skuId).stock < 1) throw new Refusal('库存不足', 1201)
  return succeed(undefined, { queueFlag: Number(Boolean(isCrowded)) })
}

function checkOpening(request: ServiceRequest, campaignId = '') {
  const who = signedIn(request)
  const { offer } = offerOf(campaignId)
  // Whether openers are limited depends on the offer; joining a group has no such test.
  if (offer.openers === audiences.NEWCOMERS && customerOf(who).hasBought) throw new Refusal('仅限新用户开团', 1202)
  if (offer.openers === audiences.MEMBERS && !isMember(who)) throw new Refusal('仅限会员开团', 1202)
  return admit(offer)
}

function checkJoining(request: ServiceRequest, groupId = '') {
  // Only seated orders count as taking part, so one that placeOf calls unpaid does not keep the
  // shopper from joining.
  const own = groupOrdersOf(signedIn(request)).filter(({ group, order }) => isSeated(group, order))
  const wanted = groupOf(groupId, 1202)
  const isSuper = ({ offer }: Group) => offer.groupType === groupTypes.SUPER
  // The order of the tests decides which message is shown. Success comes before the test for an
  // open group, so a full group answers 1205 and suggests other groups, instead of 1203.
  if (wanted.successTime) throw new Refusal('本团名额已满，可参加其它拼团', 1205)
  if (!isOpen(wanted)) throw new Refusal('该团已结束', 1203)
  if (own.some(({ group }) => group === wanted)) throw new Refusal('您已在该团中，快去邀请好友吧', 1203)
  // A shopper seated in a super group that has succeeded cannot join a second one; a super group
  // still going on does not bar them.
  if (isSuper(wanted) && own.some(({ group }) => isSuper(group) && group.successTime))
    throw new Refusal('已参加过超级拼团', 1209)
  return admit(wanted.offer)
}

/** Before a shopper has lined up, the queue is at its longest. */
export const queueOf = perCustomer(() => ({ ahead: 60 }))
const SERVED_PER_POLL = 3

function lineUp(request: ServiceRequest) {
  // Lining up again puts the shopper back to 8, however far they had come.
  queueOf(signedIn(request)).ahead = 8
  return succeed('1')
}

function moveUp(request: ServiceRequest) {
  const queue = queueOf(signedIn(request))
  // Each poll moves the queue, so the number of polls and not the time passed decides the wait.
  // From 8 it goes to 5, 2 and 0, and never below 0. The count is sent as text.
  queue.ahead = Math.max(0, queue.ahead - SERVED_PER_POLL)
  return succeed(String(queue.ahead))
}

/**
 * Answers with a web page instead of a record; its rules are always those of the YIFEN type,
 * whatever the campaign's own type.
 */
function lotteryPage({ query }: ServiceRequest) {
  const { good } = offerOf(query.campaignId ?? '').offer
  const rules = groupRules[groupTypes.YIFEN].map((rule) => `<p>${rule}</p>`).join('')
  return webPage('福袋抽奖', `<img src="${good.img}" alt=""><main><h1>大奖：${good.name}</h1>${rules}</main>`)
}

export const routes: Route[] = [
  serve(api.GROUP_PURCHASE_PRODUCT_DETAIL, product),
  serve(api.CURRENT_GROUP_PURCHASE_LIST, openGroups),
  serve(api.LOTTERY_WINNER_LIST, winners),
  serve(api.SPECIFIC_GROUP_PURCHASE_INFO, (_request, groupId = '') => succeed(undefined, stateOf(groupOf(groupId)))),
  serve(api.GROUP_PURCHASE_DETAIL, groupDetail),
  serve(api.MY_GROUP_PURCHASE_LIST, myOrders),
  serve(api.GROUP_PURCHASE_ORDER_DETAIL_BY_USER, myOrder),
  serve(api.VALID_CREATE_GROUP, checkOpening),
  serve(api.VALID_JOIN_GROUP, checkJoining),
  serve(api.GROUP_PURCHASE_CHECK_QUEUE, lineUp),
  serve(api.QUEUE, moveUp),
  serve(`${serviceAddresses.PROD.SHARE_DOMAIN}act/campaign/dist/lotteryIndex`, lotteryPage)
]
