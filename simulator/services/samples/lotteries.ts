/*
 * Describes the lotteries of the simulated shop and the prizes they draw from. A catalogue of
 * eight prizes comes first, then partial records for the running, coming and past states, and
 * finally the lotteries that spread those records and choose prizes. The page ids tie them to the
 * layouts in games.ts, and coupon prizes point to kinds in couponKinds.ts.
 */
import { prizeTypeConfig, userIdentityConfig } from '../../../src/games/lottery/LotteryEnums'
import type { WinningPrizeInfo } from '../../../src/games/lottery/lotteryRecords'
import { circle, line } from '../drawings/paint'
import type { Art } from '../drawings/picture'
import { pictureAddress } from '../route'
import { couponKinds } from './couponKinds'
import { drawing } from './drawing'

export interface SamplePrize extends WinningPrizeInfo {
  prizeId: number
  prizeName: string
  prizeToastDesc?: string
  /**
   * The amount as a number, next to the text in the name: '8澜币' goes with 8 and '66澜币' with 66.
   * Change both together.
   */
  coins?: number
  /** The kind of coupon. */
  cmpnId?: number
}

/**
 * One lottery, whichever machine draws it: turntables and egg machines share this shape.
 */
export interface SampleLottery {
  defId: number
  name: string
  /** The page that shows it. */
  layoutId: number
  /** Begin and end, in days from the world's start. */
  days: [number, number]
  prizes: SamplePrize[]
  targetUser: number
  /** The task that sells chances. */
  taskId?: number
  plusPoints?: number
  /**
   * Independent of the dates: lottery 8207 is marked exhausted although its days are still
   * running.
   */
  isExhausted?: boolean
}

export const TURNTABLE = 8201
export const EGG_MACHINE = 8202
export const GAMES_PAGE = 9290

const { NOTHING, COUPON, PRIZE_OPPORTUNITY, SYSTEM_POINTS, REDEEN_CODE } = prizeTypeConfig

/**
 * Extra fields are spread last and so win over the defaults. The tone comes from the id: prize 7
 * gets 7 % 6 = 1, the same as prize 1.
 */
const prize = (prizeId: number, prizeType: number, prizeName: string, art: Art, more: Partial<SamplePrize> = {}) => ({
  prizeId,
  prizeType,
  prizeName,
  prizeImg: drawing(art, 160, 160, '', prizeId % 6),
  ...more
})

const smile = pictureAddress(
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96">${circle(48, 48, 38, '#FFD166')}${line('M35 38v5M61 38v5M33 56q15 17 30 0', '#8C4919', 5)}</svg>`
)

const byPost = ['1. 请在15天内将兑奖码和收货地址发给在线客服。', '2. 奖品将在核实后7个工作日内寄出，不可折现。']
const inWallet = ['优惠券已放入账户，可在“我的 - 优惠券”中查看，14天内有效。']

/**
 * The order matters, because some lotteries take their prizes from the front of this record. The
 * blank is written out by hand since its picture is the smile above and not a drawing. With
 * satisfies the records are checked while their keys stay known for the unpacking below.
 */
export const prizes = {
  coupon: prize(1, COUPON, '80元优惠券', 'coupon', {
    cmpnId: couponKinds.over1000.cmpnId,
    prizeToastDesc: '已放入你的优惠券',
    provideInfo: inWallet
  }),
  kettle: prize(2, REDEEN_CODE, '恒温电水壶', 'kettle', {
    prizeToastDesc: '凭兑奖码联系客服领取',
    provideInfo: byPost
  }),
  fewCoins: prize(3, SYSTEM_POINTS, '8澜币', 'coins', { coins: 8 }),
  blank: { prizeId: 4, prizeType: NOTHING, prizeName: '谢谢参与', prizeImg: smile },
  speaker: prize(5, REDEEN_CODE, '智能音箱@SPK2024', 'speaker', { provideInfo: byPost }),
  again: prize(6, PRIZE_OPPORTUNITY, '再抽一次', 'renew'),
  smallCoupon: prize(7, COUPON, '5.5元券', 'coupon', { cmpnId: couponKinds.small.cmpnId, provideInfo: inWallet }),
  manyCoins: prize(8, SYSTEM_POINTS, '66澜币', 'coins', { coins: 66, prizeToastDesc: '下单时1澜币抵1元' })
} satisfies Record<string, SamplePrize>

const { coupon, kettle, fewCoins, blank, speaker, again, manyCoins } = prizes
/**
 * Keeps the order above, so slice(0, 3) gives coupon, kettle and fewCoins, without a blank;
 * slice(0, 4) adds the blank.
 */
const all = Object.values(prizes)
const { ALL, NO_CONSUMPTION, PLUS_CONSUMPTION } = userIdentityConfig

/**
 * Here satisfies also makes days a pair; otherwise it would be inferred as a plain array of
 * numbers, which the list below would refuse. The period runs from 10 days before the world's
 * start to 400 after it.
 */
const running = { days: [-10, 400], targetUser: ALL } satisfies Partial<SampleLottery>
/**
 * Later fields replace those of running, so the days become 3 to 30 while the target user stays.
 */
const coming = { ...running, layoutId: 9291, days: [3, 30] } satisfies Partial<SampleLottery>
const over = { ...running, layoutId: 9292, days: [-30, -2] } satisfies Partial<SampleLottery>
const forCoins = { ...running, layoutId: GAMES_PAGE, plusPoints: 20 }

/**
 * The spread records come first in each entry, so its own fields win: 8207 keeps the running days
 * but narrows targetUser from ALL to PLUS_CONSUMPTION.
 */
export const lotteries: SampleLottery[] = [
  { ...forCoins, defId: TURNTABLE, name: '幸运大转盘', taskId: 8121, prizes: all },
  {
    ...forCoins,
    defId: EGG_MACHINE,
    name: '欢乐扭蛋机',
    taskId: 8122,
    prizes: [kettle, coupon, manyCoins, again, speaker, blank, fewCoins]
  },
  { ...coming, defId: 8203, name: '周年庆大转盘', prizes: all.slice(0, 6) },
  { ...coming, defId: 8204, name: '周年庆扭蛋机', prizes: all.slice(0, 4) },
  { ...over, defId: 8205, name: '开学季大转盘', prizes: all.slice(0, 3) },
  { ...over, defId: 8206, name: '开学季扭蛋机', prizes: all.slice(0, 3) },
  {
    ...running,
    defId: 8207,
    name: '会员日大转盘',
    layoutId: 9293,
    targetUser: PLUS_CONSUMPTION,
    prizes: [kettle, manyCoins],
    isExhausted: true
  },
  {
    ...running,
    defId: 8208,
    name: '新人扭蛋机',
    layoutId: 9293,
    targetUser: NO_CONSUMPTION,
    prizes: [coupon, fewCoins]
  }
]
