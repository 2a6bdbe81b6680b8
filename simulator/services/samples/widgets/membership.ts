import { drawing } from '../drawing'
import { group, item, toAction, toLayout, widget } from '../layoutRecords'

const rights = (grade: number, ...titles: string[]) =>
  item(
    { type: String(grade), content: toAction(113000) },
    titles.map((title, place) => item({ title, img: drawing('gift', 80, 80, '', place) }))
  )

export const memberCard = widget(
  'PLUS_USER_CARD',
  '会员卡片',
  {
    module_name: '会员卡片',
    content: toAction(113000),
    couponInfo: {
      imgs: [drawing('coupon', 150, 180, '100元', 1), drawing('coupon', 150, 180, '50元', 4)],
      content: toAction(108002)
    },
    coinInfo: { img: drawing('gift', 320, 90, '签到领澜币', 4), content: toLayout(9002) },
    activityInfo: { img: drawing('speaker', 320, 90, '会员抽奖', 3), content: toLayout(9002) }
  },
  [
    rights(1, '新人礼包', '生日礼'),
    rights(2, '品牌会员价', '延长保修', '生日礼'),
    rights(3, 'PLUS专享价', '双倍澜币', '免费清洗', '专属客服', '延长保修')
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
