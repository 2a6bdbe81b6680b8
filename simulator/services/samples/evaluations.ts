/*
 * Makes the evaluations that a product starts with out of a few fixed opinions. Nothing is random:
 * the product's `spuId` and the place in the list decide the number, wording, buyers, tags and
 * dates, so a product gets the same list each time. `sampleEvaluations` picks and cuts the
 * opinions, then `evaluation` turns each into a full record. Dates count back from the start of
 * the world's clock.
 */
import { orderType, userTagType } from '../../../src/foundation/enums/CommentEnums'
import { TimeFormatUtil } from '../../../src/foundation/util/TimeFormatUtil'
import type { ProdEvaluate } from '../../../src/orders/evaluations/records'
import { isVirtual } from '../shop/goods'
import { clock, DAY } from '../world'
import { type Good, goods } from './goods'
import { viewOf } from './productPictures'
import { specialGoods } from './specialGoods'

interface Opinion {
  score: number
  /** "*" stands for the product's first selling point. */
  content: string
  photos?: number
  reply?: string
  /** What the buyer added some days later. */
  later?: string
}

/** What the shop has chosen to stand first. */
const choices: Opinion[] = [
  {
    score: 5,
    content: '比了好几家最后选了澜朵，*确实不是噱头，家里人都说这钱花得值。',
    photos: 3,
    reply: '感谢您的认可！使用中有任何问题，随时联系您的专属客服。'
  },
  {
    score: 5,
    content: '邻居推荐来的，最看重*。用了半个月，比预想的还省心，后悔没有早点买。',
    photos: 4,
    reply: '谢谢您和邻居的信任，愿澜朵陪您把日子过得更轻松。'
  },
  {
    score: 5,
    content: '做了很久功课才下单，*是真的实用。这个价位很难找到第二家，推荐。',
    photos: 3,
    reply: '您的用心我们收到了，澜朵会继续把每个细节做好。'
  }
]

/**
 * One round of these is repeated to fill longer lists, so their order is the order on the page.
 */
const opinions: Opinion[] = [
  { score: 5, content: '下单第二天就用上了，客服回复很及时，整体很满意。' },
  {
    score: 5,
    content: '冲着*买的，没有失望。',
    photos: 2,
    later: '用了一段时间再来说说，依然很好，已经推荐给同事了。'
  },
  { score: 4, content: '总体不错，赶上活动价格很划算。说明要是再详细一点就更好了。' },
  { score: 5, content: '家里第三件澜朵了，品质一直在线。' },
  { score: 3, content: '中规中矩，等的时间比预计的久了一点。', reply: '抱歉让您久等了，我们会继续改进。' },
  { score: 5, content: '买给爸妈的，他们很喜欢。', photos: 1 },
  { score: 5, content: '和描述的一样，好评。' },
  { score: 4, content: '性价比可以，会员价又省了一些。' },
  { score: 5, content: '售后很负责，还专门打电话回访。', later: '追加一句：客服真的很有耐心。' },
  { score: 5, content: '*，这一点最打动我。' },
  { score: 2, content: '和想象的有些差距，联系客服后给了处理方案。', reply: '非常抱歉，专属客服会继续为您跟进。' }
]

const buyers = ['林间小鹿', '周末下厨', '陈先生', '阿禾的家', '苏打水', '何小满', '顾南风']

const tags = [
  { tagType: userTagType.ZODA },
  { tagType: userTagType.COMMON, tagName: '资深体验官' },
  { tagType: userTagType.COMMON }
]

const daysAgo = (days: number) => TimeFormatUtil.formatTime(clock.fromStart(-days * DAY), 'YYYY-MM-DD hh:mm:ss')

/**
 * Virtual goods get no photos. The second photo is a close-up and the others show a room, each
 * with the next tone. `Array.from` cuts a fractional length down, so half of one photo is none.
 */
const photosOf = (good: Good, count: number, first: number) =>
  Array.from({ length: isVirtual(good) ? 0 : count }, (_photo, index) =>
    viewOf(good, index === 1 ? 'closeUp' : 'room', { tone: first + index })
  )

function evaluation(good: Good, { score, content, photos = 0, reply, later }: Opinion, index: number): ProdEvaluate {
  // Leaves room for 1000 ids per product. Follow-ups take the same id plus 500, so a list must
  // stay below 500 entries.
  const id = good.spuId * 1000 + index
  const userName = buyers[(good.spuId + index) % buyers.length]
  // Grows by three days per place, which keeps the list newest first. It is at least 9, so a
  // follow-up, written 8 days later, still lies at least a day before the start.
  const age = 9 + (good.spuId % 5) + index * 3
  const followUp = {
    id: id + 500,
    createdTime: daysAgo(age - 8),
    content: later,
    details: photosOf(good, photos / 2, 5)
  }
  return {
    id,
    userName,
    userIcon: `/services/pictures/portrait-${userName}.svg`,
    ...tags[index % tags.length],
    order: index === 0 ? orderType.STICK_AND_CHOICENESS : orderType.COMMON,
    createdTime: daysAgo(age),
    prodSpecification: Object.values(good.specs).join(' '),
    score,
    content: content.replace('*', good.desc.split(' ')[0] ?? ''),
    details: photosOf(good, photos, index + 1),
    replys: reply ? [{ id, content: reply }] : [],
    appendEvaluates: later ? [followUp] : []
  }
}

const { preSaleComing, preSaleDeposit, preSaleWaiting, preSaleBalance, lastPieces } = specialGoods

/** Nobody has received what is still to come; the fridge has enough for several pages. */
const counts = new Map<number, number>([
  ...[preSaleComing, preSaleDeposit, preSaleWaiting, preSaleBalance].map(({ spuId }) => [spuId, 0] as const),
  [lastPieces.spuId, 1],
  [goods.fridge.spuId, 35]
])

/** What buyers have said of a product when a world starts, the newest first. */
export function sampleEvaluations(good: Good) {
  // `??` keeps the zeros of `counts`, which `||` would replace. Others get 9 to 23: 200102 leaves
  // 2, which makes 11.
  const count = counts.get(good.spuId) ?? 9 + (good.spuId % 15)
  // So that neighbouring products don't begin with the same words.
  const choice = good.spuId % choices.length
  // Four rounds of 11 opinions less at most three leave 41, enough for the fridge's 35 together
  // with the one choice.
  const rest = [...opinions, ...opinions, ...opinions, ...opinions].slice(good.spuId % 4)
  return [...choices.slice(choice, choice + 1), ...rest]
    .slice(0, count)
    .map((opinion, index) => evaluation(good, opinion, index))
}
