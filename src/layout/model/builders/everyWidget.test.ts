/*
 * Checks the views of one large sample layout, with one row for each widget type that is listed in
 * `expected`. The handler builds the complete page and the row then picks out the view of its
 * type, so the builders run beside their neighbours as they do on a real page. Where
 * `builders.test.ts` tries edge cases with tiny drafts, this one shows that ordinary attributes
 * reach the fields which renderers read. `./rarer` has to be imported first, or the types it adds
 * would stay empty.
 */
import { expect, test } from 'vitest'
import { goods } from '../../../../simulator/services/samples/goods'
import everyWidget from '../../../../simulator/services/samples/layouts/everyWidget'
import './rarer'
import { WidgetHandler } from '../WidgetHandler'
import { widgetTypeConfig } from '../widgetTypes'

/** What the renderers of the sample layout's widgets get, in the words of the shopper's page. */
const expected: Partial<Record<keyof typeof widgetTypeConfig, object>> = {
  BANNER: {
    canItemPress: true,
    canMorePress: false,
    itemList: [{ name: '全屋焕新季' }, {}, { imgBg: ['#B4C8F1', '#EAF0FC'] }]
  },
  LAYOUT_BANNER: { style_type: 2, itemList: [{ name: '领券中心' }, { name: '会员日' }] },
  BRAND_ENDORSEMENT: {
    wrapBackgroundColorList: ['#ffffff'],
    itemList: [{ key: 0, name: '让家更懂生活' }, { key: 1 }, { key: 2 }]
  },
  PICTURE: { isCompact: false, itemList: [{ content: { type: 'project' } }, { content: { type: 'product' } }] },
  TWO_ROW_IMAGES: {
    bannerItemList: [{}, {}],
    productList: [
      {
        parTitle: '每日秒杀',
        productItemList: [{ productParTitle: '¥429', productSubTitle: '¥499', isLine: true }, {}]
      },
      { parTitle: '新人专区', productItemList: [{}] }
    ]
  },
  ACTIVITY: {
    itemList: [
      {
        name: '限时直降',
        canItemPress: true,
        itemList: [{ priceTag: '到手', priceText: '¥1199' }, { color: '#EE3333' }]
      },
      { itemList: [{ color: '#EE3333' }, {}] },
      { itemList: [{ color: '#2C2C2C' }, {}] },
      {}
    ]
  },
  TOP_RANK: { canMorePress: true, itemList: [{ price: 2299, originPrice: 2599 }, {}, { originPrice: undefined }, {}] },
  TAB_PRODUCT: {
    itemList: [{ title: '大家电' }, {}, {}],
    productData: [
      { numberOfRow: 3 },
      { productBgColors: ['#FDF5DC', '#FDF5DC'] },
      { productBgColors: ['#FFFFFF', '#FFFFFF'] }
    ]
  },
  CATEGORY: { titleName: '逛逛分类', rightShow: true, canMorePress: true },
  IMAGE_LINKAGE: {
    parInfo: { bgImgHeight: 360 },
    parItemList: [{ title: '厨房', type: 'switch', imgWidth: 200 }, { title: '阳台' }],
    subItemList: [{ itemList: [{ title: '净厨油烟机' }, {}] }, { itemList: [{ title: '轻澜洗衣机', type: 'action' }] }]
  },
  GROUP_PURCHASE: {
    displayStyle: '2',
    widgetTitle: '拼团更划算',
    itemList: [{ price: 259, priceDesc: '拼团价', stamp: '2人团' }, {}, {}, {}]
  },
  SEC_KILL: {
    itemList: ['6201', '6202', '6203'],
    contentObj: { 6202: { name: goods.projector.name, moduleName: '整点秒杀' } }
  },
  SECKILL_PRODUCT: {
    campaignIds: ['6204', '6205', '6206'],
    contrastType: '2',
    moreDesc: '更多秒杀',
    canMorePress: true
  },
  COUPON: { couponIdList: [7101, 7102], itemList: [{ hasReceived: false }, {}] },
  COUPON_PACK: { couponPackType: 1, couponPackId: 7201, itemList: [{ couponId: 7121 }, { couponId: 7122 }, {}, {}] },
  COUPON_UNLIMITED: { couponType: 1, itemList: [{ price: 499 }, { price: 299 }] },
  COUPON_TIMING: { couponPackId: 7202 },
  COUNT_DOWN: { canItemPress: false, canMorePress: true, textColor: '#FFFFFF', boxDefaultHeight: 100, isCompact: true },
  VIDEO: { playType: 1, videoTime: 75, videoWidth: 710, isCompact: false },
  DEVICE: { resColor: ['#243C75'] },
  PLUS_USER_CARD: {
    visibleLoginType: 1,
    rightList: [{ type: '1', children: [{ title: '新人礼包' }, {}] }, { type: '2' }, { type: '3' }],
    couponInfoImgArr: [{ key: 'couponInfo0' }, { key: 'couponInfo1' }]
  },
  MYLANCOIN: { customText: '1澜币抵1元', ruleStyle: 1, bgColor: ['#F5A23C', '#F7B960'], customTextColor: '#ffffff' },
  LAN_COIN_EXCHANGE: {
    ids: ['7301', '7302', '7303', '7304'],
    itemList: [{ title: '20元无门槛券', lanCoin: '18', applyUser: '1' }, {}, {}, {}]
  },
  EQUITY_EXCHANGE: {
    ids: ['7401', '7402', '7403', '7404', '7405', '7406'],
    canMorePress: true,
    itemList: expect.arrayContaining([expect.objectContaining({ key: '7401', name: '视频会员月卡' })])
  },
  LOTTERY_DRAW: { desc: 'lotteryDraw', lotteryId: '8201', bgImgHeight: 1336 },
  EGG_MACHINE: { desc: 'lotteryDraw', lotteryId: '8202', bgImgHeight: 1440 },
  TASK: { taskSetId: '8101', isFold: true, foldRow: 3 },
  LANCOIN_LOTTERY: { clusterId: '8301', module_name: '澜币寻宝' },
  CONTENT: { wrapperStyle: 1, canItemPress: true },
  GUESSLIKE: { wrapBackgroundColorList: ['#f0f0f0'] }
}

// A row names only some fields, but its arrays fix the number of entries: `[{ title: '大家电' }, {},
// {}]` asks for three tabs and looks into the first. Some values come from the builders and not
// from the layout, such as the height of 100 of a countdown or the width of 710 of a video that
// does not cover the page. Changing such a constant means changing its row too.
test.each(Object.entries(expected))('the renderer of %s gets what the layout configures', (type, fields) => {
  // The page is built anew for each row. That repeats work, but state which a handler gathers,
  // such as entries and colours, cannot pass from one row to another, and a failing row points to
  // its own type.
  const views = new WidgetHandler().setWidgetList(everyWidget)
  // `find` returns the first view of the type, so a second widget of the same type in the sample
  // is not looked at. If there is no such view the result is undefined, which fails the match
  // instead of passing silently. `Object.entries` widens the keys to plain strings; the cast
  // restores the names so that they can index `widgetTypeConfig`.
  expect(views.find((view) => view.type === widgetTypeConfig[type as keyof typeof expected])).toMatchObject(fields)
})
