/*
 * Builds the goods that a partner sells for coins plus cash, and joins each to its campaign, the
 * two parts of its price and a text on its use. The goods are made while the module loads, all
 * through `card`, which fills in what they share and lets an entry replace it. A right's own price
 * stands beside the good, whose `price` keeps the full worth.
 */
import { productTypeConfig, virtualTypeConfig } from '../../../src/foundation/enums/ProductEnums'
import type { Art } from '../drawings/picture'
import { drawing } from './drawing'
import { type Good, good, providers } from './goods'
// SKUs are numbered as they are made, and these come after all others.
import './specialGoods'

/** What a partner gives for coins plus cash. Its good's price is what it is worth. */
export interface PartnerRight {
  campaignId: number
  good: Good
  /**
   * Paid together with `cash`, not instead of it: the video card worth 25 takes 15 coins and 9.9
   * in cash.
   */
  coins: number
  cash: number
  usage: string
}

/**
 * `worth` becomes both the good's price and the face value in its specs, so the two can't drift
 * apart. `more` is spread last and wins: the sold-out top-up turns the stock of 200 into 0. The
 * spread is shallow, so `specs` given there would drop the face value.
 */
function card(subType: number, name: string, worth: number, [art, tone]: [Art, number], more: Partial<Good> = {}) {
  const facts = { type: productTypeConfig.VIRTUAL_PRODUCT, subType, provider: providers.partner, stock: 200 }
  const looks = { img: drawing(art, 750, 750, '', tone), specs: { 面值: `${worth}元` } }
  return good(['smartScreen', 'pearl'], name, '澜币加钱购', worth, { ...facts, ...looks, ...more })
}

const { CALLS_CARD, VIDEO_MEMBER_CARD, LIFE_CARD, POINT_CARD } = virtualTypeConfig

/**
 * `satisfies` checks the entries but keeps their keys, so a misspelt name fails to compile.
 */
export const partnerRights = {
  video: {
    campaignId: 7401,
    good: card(VIDEO_MEMBER_CARD, '视频会员月卡', 25, ['streaming', 1]),
    coins: 15,
    cash: 9.9,
    usage: '会员时长直接充入所填账号，手机、平板和电视通用。'
  },
  housekeeping: {
    campaignId: 7402,
    good: card(LIFE_CARD, '家政保洁2小时', 139, ['clean', 5]),
    coins: 125,
    cash: 12,
    usage: '到账后请提前1天预约上门时间，90天内有效。'
  },
  topUp: {
    campaignId: 7403,
    good: card(CALLS_CARD, '30元手机话费', 30, ['phone', 0]),
    coins: 20,
    cash: 8,
    usage: '三网通用，一般10分钟内到账，月初月末可能稍有延迟。'
  },
  coffee: {
    campaignId: 7404,
    good: card(POINT_CARD, '咖啡礼品卡50元', 50, ['coffeeMachine', 4]),
    coins: 30,
    cash: 18,
    usage: '支付后在订单详情中查看卡号和密码，到店出示即可使用。'
  },
  soldOut: {
    campaignId: 7405,
    good: card(CALLS_CARD, '100元手机话费', 100, ['phone', 2], { stock: 0 }),
    coins: 70,
    cash: 25,
    usage: '三网通用，一般10分钟内到账。'
  },
  offShelf: {
    campaignId: 7406,
    good: card(VIDEO_MEMBER_CARD, '音乐会员季卡', 45, ['music', 3], { isOffShelf: true }),
    coins: 30,
    cash: 12,
    usage: '会员时长直接充入所填账号。'
  }
} satisfies Record<string, PartnerRight>
