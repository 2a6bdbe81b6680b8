import type { Art } from '../../drawings/picture'
import { drawing } from '../drawing'
import { group, item, toAction, toLayout, widget } from '../layoutRecords'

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
    coinInfo: { img: drawing('coins', 320, 110, '签到领澜币|连签7天翻倍', 4), content: toLayout(9002) },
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

export const coinBalance = widget('MYLANCOIN', '我的澜币', {
  customText: '1澜币抵1元',
  ruleImg: drawing('coupon', 120, 48, '规则', 4),
  ruleStyle: '1',
  bk_gradient_color: ['#FFE5B9', '#FFF7E5'],
  coinTextColor: '#8F6B12',
  content: toLayout(9002)
})

const exchange = (couponDefId: string, name: string, lanCoin: string, applyUser: string) =>
  item({ couponDefId, name, lanCoin, applyUser, img: drawing('coupon', 310, 200, name, 4) })

export const coinCoupons = widget('LAN_COIN_EXCHANGE', '澜币换券', {}, [
  group(exchange('7301', '20元无门槛券', '18', '1'), exchange('7302', '满500减60', '30', '3'))
])

export const partnerRights = widget(
  'EQUITY_EXCHANGE',
  '异业权益',
  { img: drawing('gift', 710, 310, '生活权益|澜币加钱购', 5), content: toLayout(9002) },
  [
    group(
      item({ id: '7401', name: '视频会员月卡', img: drawing('tv', 350, 350, '', 2) }),
      item({ id: '7402', name: '家政保洁2小时', img: drawing('vacuum', 350, 350, '', 5) })
    )
  ]
)

export const tasks = widget('TASK', '做任务赚澜币', { taskSetId: '8101', isFold: 'true', foldRow: '3' })

export const turntable = widget('LOTTERY_DRAW', '幸运大转盘', {
  lotteryId: '8201',
  img: drawing('home', 750, 1336, '', 1),
  module_name: '幸运大转盘'
})

export const eggMachine = widget('EGG_MACHINE', '扭蛋机', { lotteryId: '8202', module_name: '扭蛋机' })

export const treasureHunt = widget('LANCOIN_LOTTERY', '澜币寻宝', {
  campaignId: '8301',
  module_name: '澜币寻宝',
  bgImg: drawing('gift', 750, 900, '', 4),
  countDownNumberColor: '#ffffff',
  countDownBorderColor: '#B4552A'
})
