import { drawing } from '../drawing'
import { layout, toAction, widget } from '../layoutRecords'
import * as campaigns from '../widgets/campaigns'
import * as media from '../widgets/media'
import * as membership from '../widgets/membership'
import * as pictures from '../widgets/pictures'
import * as products from '../widgets/products'

/** Every type of widget that the service knows, once. The tag bar comes too late: the page has its sticky bars by then. */
export default layout({
  layoutId: 9001,
  tabName: '全屋焕新季',
  popupId: 4101,
  shareInfo: {
    isShare: '1',
    title: '全屋焕新季，至高补贴2000元',
    description: '智慧家电一站配齐',
    shareImg: drawing('home', 500, 400, '全屋焕新季', 0),
    placardShareImg: drawing('home', 560, 700, '全屋焕新季', 0)
  },
  fixedWidgetInfo: [
    {
      type: 99,
      properties: {
        sloganImg: drawing('gift', 200, 60, '', 1),
        content: JSON.stringify(toAction(102008, { layoutId: 9002 })),
        statusBgImg: drawing('home', 750, 180, '', 0)
      }
    },
    {
      type: 100,
      properties: {
        showCart: 'true',
        showSuspensionButton: 'true',
        imgUrl: drawing('coupon', 100, 100, '', 1),
        buttonName: '领券',
        content: JSON.stringify({ link: JSON.stringify({ actionID: 108002 }) }),
        initialBackgroundColor: '#28BECA',
        targetBackgroundColor: '#ffffff',
        initialIconColor: '#ffffff',
        targetIconColor: '#000000'
      }
    },
    {
      type: 101,
      properties: {
        newUserImg: drawing('gift', 140, 140, '新人礼', 1),
        oldUserImg: drawing('coupon', 140, 140, '回购券', 2),
        touristImg: drawing('gift', 140, 140, '登录有礼', 4),
        newUserJumpConfig: JSON.stringify(toAction(102008, { layoutId: 9002 })),
        oldUserJumpConfig: JSON.stringify(toAction(108002)),
        touristJumpConfig: JSON.stringify(toAction(102008, { layoutId: 9002 }))
      }
    }
  ],
  widgets: [
    pictures.banners,
    pictures.entries,
    pictures.brands,
    pictures.slimBanners,
    campaigns.countDown,
    products.productTabs,
    pictures.anchors(['秒杀拼团', 8, 10], ['领券', 11, 14], ['好物', 15, 20], ['会员', 21, 28], ['更多', 29, 34]),
    campaigns.seckill,
    campaigns.seckillProducts,
    campaigns.groupPurchases,
    campaigns.couponHours,
    campaigns.coupons,
    campaigns.couponPack,
    campaigns.unlimitedCoupons,
    products.productGrid,
    products.ranking,
    products.focus,
    products.reductions,
    products.activities,
    products.memberMarket,
    membership.memberCard,
    membership.coinBalance,
    membership.coinCoupons,
    membership.partnerRights,
    membership.tasks,
    membership.turntable,
    membership.eggMachine,
    membership.treasureHunt,
    pictures.picturePair,
    pictures.pictureBlock,
    pictures.linkedPictures,
    pictures.categoryCard,
    media.video,
    media.devices,
    widget('FLASH_SELL', '旧版闪购'),
    widget('NEWBIE', '旧版新人专区'),
    widget('UPGRADE_PLUS_VIP', '旧版会员升级'),
    pictures.tags,
    media.articles,
    media.recommendations
  ]
})
