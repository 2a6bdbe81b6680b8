/*
 * Records what buyers write about the lines of their orders and shows it on product pages. There
 * are two stores: reviews by customer, which decide what may still be written, and evaluation
 * lists by product, which pages read. Writing goes to the review first, and publishing then copies
 * it into the product's list, so any change to a review has to be published again to be seen.
 */
import { orderType, userTagType } from '../../../src/foundation/enums/CommentEnums'
import { evaluateState, orderStatusTypes } from '../../../src/foundation/enums/OrderEnums'
import { TimeFormatUtil } from '../../../src/foundation/util/TimeFormatUtil'
import type { CommentSubmitData } from '../../../src/orders/evaluations/CommentSubmitHandler'
import { evaluateType, type OrderEvaluateRecord, type ProdEvaluate } from '../../../src/orders/evaluations/records'
import { people } from '../../people'
import { Refusal } from '../route'
import { sampleEvaluations } from '../samples/evaluations'
import { type Good, goods } from '../samples/goods'
import { viewOf } from '../samples/productPictures'
import { clock, DAY, sample } from '../world'
import { isMember, perCustomer, shoppers, type Who } from './customers'
import { type Id, skusOfProduct } from './goods'
import { type Order, ordersOf } from './orders'

const shown = sample(() => new Map<number, ProdEvaluate[]>())

/** The product's own list, the newest first: who changes it changes what the services answer. */
export function evaluationsOf(spuId: Id) {
  // The product's first SKU supplies the samples; an unknown product gets an empty list.
  const [first] = skusOfProduct(spuId)
  const list = shown.current.get(Number(spuId)) ?? (first ? sampleEvaluations(first) : [])
  // Storing the list hands later callers the same array, which publish relies on when it changes
  // the list in place.
  shown.current.set(Number(spuId), list)
  return list
}

/** What a buyer has written about one line of an order: the first evaluation, then the appended one. */
export interface Review {
  order: Order
  sku: Good
  records: OrderEvaluateRecord[]
}

type Words = Pick<OrderEvaluateRecord, 'content' | 'score' | 'details' | 'replys'>

function write({ order, sku, records }: Review, time: number, words: Words) {
  // Has to be read before the push. It also decides which record carries the picture, name and
  // specification of the SKU.
  const isFirst = records.length === 0
  // The id ends in the record's place, 0 for the first and 1 for the appended one, so publish can
  // find an entry again by it.
  records.push({
    ...words,
    ...(isFirst && { skuImg: sku.img, skuName: sku.name, prodSpecification: Object.values(sku.specs).join(' ') }),
    id: `${order.orderId}-${sku.skuId}-${records.length}`,
    type: isFirst ? evaluateType.FIRST : evaluateType.APPENDED,
    createdTimeStamp: time,
    createdTime: TimeFormatUtil.formatTime(time, 'YYYY-MM-DD hh:mm:ss')
  })
}

/**
 * The customer needs a sample order whose first line is this SKU, as the cast hides a missing one
 * and the next line would throw.
 */
function sampleReview(who: Who, sku: Good, ...texts: Words[]) {
  const order = ordersOf(who).find(({ lines }) => lines[0]?.sku.skuId === sku.skuId) as Order
  const review: Review = { order, sku, records: [] }
  // The first text is dated 4 days after the order, the second 24.
  for (const [index, words] of texts.entries()) write(review, order.createdTime + (4 + index * 20) * DAY, words)
  return review
}

const memberReviews = (who: Who) => [
  sampleReview(
    who,
    goods.speaker,
    {
      score: 4,
      content: '音质比想象中好，在厨房喊一声也能听见。要是电源线再长一点就完美了。',
      details: [viewOf(goods.speaker, 'room', { tone: 1 }), viewOf(goods.speaker, 'closeUp', { tone: 2 })],
      replys: [{ id: 1, content: '感谢您的建议，我们已经转告给产品同事。' }]
    },
    { content: '用了三个星期，孩子每天都用它听故事。', replys: [{ id: 2, content: '很高兴小朋友喜欢！' }] }
  ),
  sampleReview(who, goods.microwave, {
    score: 5,
    content: '加热很均匀，面板一看就会用。',
    details: [viewOf(goods.microwave, 'room', { tone: 3 })]
  })
]

/**
 * The samples aren't published here; one reaches its product's page when it is replied to or added
 * to.
 */
export const reviewsOf = perCustomer((who) => (who.userId === shoppers.member.userId ? memberReviews(who) : []))

/**
 * An order serves as the customer here because it carries a userId.
 */
export const reviewOf = (order: Order, skuId: Id) =>
  reviewsOf(order).find((one) => one.order.orderId === order.orderId && one.sku.skuId === Number(skuId))

/** One of evaluateState, whose numbers count the evaluations. Without a SKU, that of the line that has had fewest. */
export function evaluateStatusOf(order: Order, sku?: Good) {
  const lines = order.lines.filter((line) => !sku || line.sku.skuId === sku.skuId)
  if (order.status !== orderStatusTypes.ORDER_DONE || lines.length === 0) return evaluateState.NONOPERATIONAL
  // The minimum lets the least reviewed line speak for the order: lines with 1 and 0 records give
  // 0. A line without a review counts as 0.
  return Math.min(...lines.map((line) => reviewOf(order, line.sku.skuId)?.records.length ?? 0))
}

/** Puts it on the product's page, or brings it up to date there. */
function publish({ order, sku, records: [first, ...appendEvaluates] }: Review) {
  // Nothing written means nothing to show. Appended records are nested in the entry of the first,
  // so a review takes one place in the list.
  if (!first) return
  const list = evaluationsOf(sku.spuId)
  const writer = people.find(({ userId }) => userId === order.userId)
  const place = list.findIndex(({ id }) => id === first.id)
  // An unknown review has place -1 and is inserted at the front with nothing removed. A known one,
  // say at place 3, is replaced there and keeps its position.
  list.splice(Math.max(place, 0), place < 0 ? 0 : 1, {
    ...first,
    appendEvaluates,
    userName: writer?.nickName,
    userIcon: writer?.headImg,
    tagType: isMember(order) ? userTagType.ZODA : userTagType.COMMON,
    order: orderType.COMMON
  })
}

export function evaluate(order: Order, { skuId, content, score, isAdditional, picList }: CommentSubmitData) {
  const sku = order.lines.find((line) => line.sku.skuId === Number(skuId))?.sku
  // isAdditional must equal the number of evaluations already written for the line, which refuses
  // a repeated first evaluation.
  if (!sku || evaluateStatusOf(order, sku) !== isAdditional) throw new Refusal('该商品当前不可评价')
  // A score is required for the first evaluation alone. The negated comparison also refuses an
  // undefined score, which score < 1 would let through.
  if (!content || (isAdditional === evaluateType.FIRST && !(score >= 1))) throw new Refusal('请填写评分和评价内容')
  const review = reviewOf(order, skuId) ?? { order, sku, records: [] }
  // An empty record list means the review was just made and isn't stored yet. Since both checks
  // come earlier, a refusal stores nothing.
  if (review.records.length === 0) reviewsOf(order).push(review)
  write(review, clock.now(), { content, score, details: picList })
  publish(review)
}

/**
 * Looks at the latest record alone, so an appended evaluation awaits a reply even if the first has
 * one.
 */
export const awaitsReply = ({ records }: Review) => !records.at(-1)?.replys

export function replyTo(review: Review) {
  const last = review.records.at(-1)
  if (last) last.replys = [{ id: last.id, content: '感谢您的评价！使用中有任何问题，随时联系我们。' }]
  // The product's list holds a copy of the first record, so the reply wouldn't appear there
  // without this.
  publish(review)
}
