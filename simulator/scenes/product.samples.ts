/*
 * Samples of one product page in the states a product and a customer can put it in. The `page`
 * helper turns a good, a user and an expected text into a sample, and `samples` collects them for
 * the glob import in samples.ts.
 */
import { type Good, goods } from '../services/samples/goods'
import { specialGoods } from '../services/samples/specialGoods'
import type { SceneSample } from './samples'

const [member, regular, newcomer, visitor] = ['10001', '10002', '10003', null]

/**
 * Takes only the `skuId` out of the good. Samples built here run on the Android host alone.
 */
function page(name: string, { skuId }: Good, user: string | null, shows: string): SceneSample {
  return { scene: 'DetailsPage', name, params: { skuId }, user, shows, hosts: ['android'] }
}

/**
 * `deposit` sets `hosts` after the spread, so that its list replaces the helper's.
 */
export const samples: SceneSample[] = [
  { scene: 'DetailsPage', params: { skuId: goods.fridge.skuId }, shows: '加入购物车' },
  page('reduced', goods.washer, regular, '活动期¥2299起'),
  page('visitor', goods.fridge, visitor, '新人礼'),
  page('newcomer', goods.cooker, newcomer, '仅首单可享'),
  page('video', goods.frenchFridge, regular, '加入购物车'),
  page('supplies', specialGoods.descaler, regular, '多买优惠'),
  page('virtual', specialGoods.cleaning, regular, '立即购买'),
  page('soldOut', goods.freezer, regular, '已售罄'),
  page('offShelf', specialGoods.offShelf, regular, '该商品已下架'),
  { ...page('deposit', specialGoods.preSaleDeposit, regular, '立即预定'), hosts: ['ios', 'fridge'] },
  page('betweenPayments', specialGoods.preSaleWaiting, member, '加入购物车'),
  page('balance', specialGoods.preSaleBalance, member, '立即支付')
]
