import allOrder from '../../sources/mine/all-orders.svg'
import allService from '../../sources/mine/all-services.svg'
import countDown from '../../sources/mine/countdown.svg'
import coupon from '../../sources/mine/coupon.svg'
import spellGroup from '../../sources/mine/group-orders.svg'
import inService from '../../sources/mine/in-service.svg'
import preIntall from '../../sources/mine/install.svg'
import invoice from '../../sources/mine/invoice.svg'
import productDescription from '../../sources/mine/manuals.svg'
import plusService from '../../sources/mine/member-service.svg'
import messageBoard from '../../sources/mine/message-board.svg'
import myProduct from '../../sources/mine/my-products.svg'
import onlineService from '../../sources/mine/online-service.svg'
import thirdParty from '../../sources/mine/partners.svg'
import appleWidget from '../../sources/mine/phone-widget.svg'
import expandCenter from '../../sources/mine/promotion.svg'
import serviceEvaluation from '../../sources/mine/rate-service.svg'
import refund from '../../sources/mine/refund.svg'
import repair from '../../sources/mine/repair.svg'
import serviceOrder from '../../sources/mine/service-orders.svg'
import sharedDevice from '../../sources/mine/share-device.svg'
import nearDoor from '../../sources/mine/stores.svg'
import forPayment from '../../sources/mine/to-pay.svg'
import receiving from '../../sources/mine/to-receive.svg'
import toSendGoods from '../../sources/mine/to-ship.svg'
import facetime from '../../sources/mine/video-call.svg'
import waterQuality from '../../sources/mine/water.svg'
import wholeHousePurchase from '../../sources/mine/whole-house.svg'

/** The picture of every entry of the cards. */
export const _getOrderCard = {
  coupon,
  spellGroup,
  invoice,
  forPayment,
  toSendGoods,
  receiving,
  refund,
  allOrder,
  serviceOrder,
  inService,
  serviceEvaluation,
  myProduct,
  preIntall,
  repair,
  onlineService,
  plusService,
  allService,
  wholeHousePurchase,
  productDescription,
  thirdParty,
  waterQuality,
  nearDoor,
  facetime,
  countDown,
  messageBoard,
  sharedDevice,
  expandCenter,
  appleWidget
}
