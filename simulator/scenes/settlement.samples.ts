/*
 * Samples of the order preview, which is opened either with goods to buy or with the code of an
 * existing order. What is bought and who buys it decide the text to be seen.
 */
import { type Good, goods } from '../services/samples/goods'
import { specialGoods } from '../services/samples/specialGoods'
import type { SceneSample } from './samples'

/**
 * `const` keeps the literal type that SceneSample tells its members by.
 */
const scene = 'GroupPurchaseOrderPreview'

/**
 * Makes one purchase line for each good, one piece each and without a campaign.
 */
const buying = (...bought: Good[]) => ({
  purchaseList: bought.map(({ skuId }) => ({ skuId, quantity: 1, campaignId: null, instanceId: -1 })),
  isStaticInstanceId: true
})

export const samples: SceneSample[] = [
  { scene, params: buying(goods.washer, specialGoods.descaler), shows: '赠品券兑换' },
  { scene, name: 'offer', user: '10002', params: buying(goods.mintFridge), shows: '开通会员专享' },
  { scene, name: 'noAddress', user: '10003', params: buying(goods.humidifier), shows: '添加收货地址' },
  { scene, name: 'deposit', params: buying(specialGoods.preSaleDeposit), shows: '应付定金' },
  { scene, name: 'balance', params: { orderCode: 'LD8801000105' }, shows: '应付尾款' },
  { scene, name: 'virtual', params: buying(specialGoods.warranty), shows: '应付：¥79' }
]
