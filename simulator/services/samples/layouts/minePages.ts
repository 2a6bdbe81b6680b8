/*
 * Builds three pages that the mine tab leads to: sets for the whole house, the exchange of coins,
 * and birthday gifts. Each opens with a head picture and ends with a shelf of products; in between
 * stand entrances made here or widgets shared with other pages. The birthday page takes its id
 * from the shop's birthday code, so the two stay in step.
 */
import type { Art } from '../../drawings/picture'
import { BIRTHDAY_GIFT_LAYOUT } from '../../shop/birthdays'
import { drawing } from '../drawing'
import { type Good, goods } from '../goods'
import { group, item, layout, product, toAction, widget } from '../layoutRecords'
import { purchaseSets } from '../purchaseSets'
import { coupons } from '../widgets/campaigns'
import { coinBalance, coinCoupons, partnerRights } from '../widgets/membership'
import { linkedPictures } from '../widgets/pictures'

const head = (art: Art, words: string, tone: number) =>
  widget('PICTURE', '头图', {}, [item({ img: drawing(art, 710, 320, words, tone) })])

/**
 * Unlike the head, an entrance requires a link, and its type is whatever toAction returns.
 */
const entrance = (art: Art, words: string, tone: number, content: ReturnType<typeof toAction>) =>
  widget('PICTURE', '入口', {}, [item({ img: drawing(art, 710, 240, words, tone), content })])

/**
 * The set's own setsId has to travel under the name sId in the action's parameters. Passing the
 * set itself keeps the ids in purchaseSets.ts.
 */
const toSet = ({ setsId }: { setsId: number }) => toAction(124002, { sId: setsId })

/**
 * The arrow hands over the good alone; with product passed straight to map, the index would arrive
 * as a second argument.
 */
const shelf = (name: string, ...shown: Good[]) =>
  widget('PRODUCT', name, { picsnum: '2' }, [group(...shown.map((good) => product(good)))])

/** The special pages that the mine tab leads to. */
export default [
  layout({
    layoutId: 12078,
    shareInfo: { title: '全屋套购' },
    widgets: [
      head('newHome', '全屋套购|成套买 更省心', 0),
      entrance('summer', '三居室方案|按房间配齐 至高立减3000元|去定制', 2, toSet(purchaseSets.wholeHouse)),
      entrance('laundryDay', '家电焕新|按品类挑选 至高立减1500元|去搭配', 1, toSet(purchaseSets.renewal)),
      entrance('home', '我的方案|保存过的搭配都在这里|去查看', 4, toAction(124001)),
      linkedPictures,
      shelf('成套推荐', goods.fridge, goods.washer, goods.aircon, goods.hood)
    ]
  }),
  layout({
    layoutId: 10869,
    shareInfo: { title: '澜币兑换' },
    widgets: [
      head('coins', '澜币兑换|好券好物随心换', 4),
      coinBalance,
      coinCoupons,
      partnerRights,
      shelf('澜币抵现', goods.cooker, goods.speaker)
    ]
  }),
  layout({
    layoutId: BIRTHDAY_GIFT_LAYOUT,
    shareInfo: { title: '生日礼包' },
    widgets: [
      head('gift', '生日快乐|这个月 好礼都给你', 1),
      coupons,
      shelf('生日好物', goods.coffeeMachine, goods.airFryer)
    ]
  })
]
