/*
 * Builds the sample widgets around membership, coins and lotteries when the module loads. Fixed
 * texts are written here, while the coupon and partner lists are derived from `couponKinds` and
 * `partnerRights`, so a record added there turns up here without a change. `item` makes the
 * entries, `group` bundles a derived list into one child, and `widget` wraps the result.
 */
import type { Art } from '../../drawings/picture'
import { pictureAddress } from '../../route'
import { couponKinds } from '../couponKinds'
import { drawing } from '../drawing'
import { group, item, toAction, toLayout, widget } from '../layoutRecords'
import { partnerRights as rightOffers } from '../partnerRights'
import { huntIds } from '../treasureHunts'
import { huntWidget } from './treasureHunt'

/**
 * One membership grade as an item whose children are its rights. The grade becomes a string in
 * `type`, and a tuple without a third part leaves `desc` undefined.
 */
const rights = (grade: number, ...list: [art: Art, title: string, desc?: string][]) =>
  item(
    { type: String(grade), content: toAction(113000) },
    list.map(([art, title, desc]) => item({ title, desc, img: drawing(art, 80, 80) }))
  )

export const memberCard = widget(
  'PLUS_USER_CARD',
  '会员卡片',
  {
    module_name: '会员卡片',
    content: toAction(113000),
    couponInfo: {
      imgs: [drawing('coupon', 143, 153, '满千减百', 1), drawing('coupon', 143, 153, '小电五折', 4)],
      content: toAction(108002)
    },
    coinInfo: { img: drawing('coins', 320, 110, '签到领澜币|连签3天翻倍', 4), content: toAction(113002) },
    activityInfo: { img: drawing('gift', 320, 110, '会员抽奖|每天1次机会', 3), content: toLayout(9002) }
  },
  [
    rights(1, ['gift', '新人礼包', '首单立减'], ['coins', '生日礼', '生日当月送澜币']),
    rights(
      2,
      ['flash', '品牌会员价', '精选好物'],
      ['warranty', '延长保修', '多保半年'],
      ['gift', '生日礼', '当月送澜币']
    ),
    rights(
      3,
      ['flash', 'PLUS专享价', '低至9折'],
      ['coins', '双倍澜币', '购物即返'],
      ['clean', '免费清洗', '每年2次'],
      ['advice', '专属客服', '优先接入'],
      ['warranty', '延长保修', '多保1年'],
      ['coupon', '每月神券', '月月可领'],
      ['install', '优先安装', '次日上门'],
      ['gift', '开卡礼包', '价值688元']
    )
  ]
)

/**
 * A translucent black plate of 112 by 42 with white text, kept inline as SVG. The text is centred
 * on x=60, a little right of the middle at 56.
 */
const rulesButton = pictureAddress(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 112 42"><path d="M0 0h112v42H0z" opacity=".16"/><text x="60" y="30" font-size="24" font-family="PingFang SC,Noto Sans CJK SC,Microsoft YaHei,sans-serif" text-anchor="middle" fill="#fff">规则</text></svg>'
)

export const coinBalance = widget('MYLANCOIN', '我的澜币', {
  customText: '1澜币抵1元',
  ruleImg: rulesButton,
  ruleStyle: '1',
  bk_gradient_color: ['#F5A23C', '#F7B960'],
  content: toAction(113003)
})

/**
 * A kind whose `coins` is missing or 0 can't be exchanged and drops out. Because `place` counts
 * after the filter, the last argument of `drawing` runs 1, 2, 3 without gaps.
 */
const exchanges = Object.values(couponKinds)
  .filter(({ coins }) => coins)
  .map(({ cmpnId, name, coins, audience }, place) =>
    item({
      couponDefId: String(cmpnId),
      name,
      lanCoin: String(coins),
      applyUser: audience,
      img: drawing('coupon', 750, 750, name, place + 1)
    })
  )

export const coinCoupons = widget('LAN_COIN_EXCHANGE', '澜币换券', {}, [group(...exchanges)])

/**
 * The id is the campaign id, the same one under which shop/campaigns.ts registers the right with
 * its coins and cash price, so the two stay in step.
 */
const offeredRights = Object.values(rightOffers).map(({ campaignId, good: { name, img } }) =>
  item({ id: String(campaignId), name, img })
)

export const partnerRights = widget(
  'EQUITY_EXCHANGE',
  '异业权益',
  { img: drawing('gift', 710, 310, '生活权益|澜币加钱购', 5), content: toLayout(9002) },
  [group(...offeredRights)]
)

export const tasks = widget('TASK', '做任务赚澜币', { taskSetId: '8101', isFold: 'true', foldRow: '3' })

export const WHEEL_GROUND = '/content/wheel-ground.svg?width=750&height=1336'

export const turntable = widget('LOTTERY_DRAW', '幸运大转盘', {
  lotteryId: '8201',
  img: WHEEL_GROUND,
  module_name: '幸运大转盘'
})

export const eggMachine = widget('EGG_MACHINE', '扭蛋机', { lotteryId: '8202', module_name: '扭蛋机' })

export const treasureHunt = huntWidget(huntIds.running)
