/*
 * Openings of the screens that follow a purchase: comments, invoices and price protection. Orders
 * are named by their place in the sample data, from which the two helpers derive matching ids and
 * codes, while product facts are taken from the shared goods so that both sides agree.
 */
import { goods } from '../services/samples/goods'
import type { SceneSample } from './samples'

/**
 * The id and the code grow by the same place: order(13) is orderId 1000113 with orderCode
 * LD8801000113.
 */
const order = (place: number) => ({ orderId: 1_000_100 + place, orderCode: `LD${8_801_000_100 + place}` })
/**
 * Takes its order code from the same place, so invoice(13) is applyId 51000113 for order
 * LD8801000113.
 */
const invoice = (place: number) => ({
  applyId: 51_000_100 + place,
  orderCode: order(place).orderCode,
  creatTime: '2026-11-16 10:24:00'
})

const { aircon, speaker, fridge } = goods

/**
 * The counts in evaluateds have to fit each other: 29 + 3 + 3 is the total of 35, and 29 of 35
 * gives the favourRate of 83.
 */
export const samples: SceneSample[] = [
  { scene: 'CommentProductListPage', user: '10001', params: order(13), shows: '查看评价' },
  { scene: 'CommentFormPage', user: '10001', params: order(6), shows: aircon.name },
  { scene: 'CommentFormPage', name: 'append', user: '10001', params: order(18), shows: '加热很均匀，面板一看就会用。' },
  { scene: 'CommentDetailPage', user: '10001', params: { ...order(13), skuId: speaker.skuId }, shows: '追评' },
  {
    scene: 'CommentListsPage',
    params: {
      spuId: fridge.spuId,
      evaluateds: {
        total: 35,
        highNum: 29,
        midNum: 3,
        lowNum: 3,
        appendNum: 7,
        photoNum: 8,
        favourRate: 83,
        score: 4.4
      }
    }
  },
  { scene: 'InvoiceListPage', user: '10001', shows: '申请开票' },
  { scene: 'InvoiceListPage', name: 'mine', user: '10001', params: { index: 1 }, shows: '发票详情' },
  { scene: 'InvoiceListPage', name: 'none', user: '10003', shows: '没有相关订单', isEmpty: true },
  { scene: 'InvoiceDetailPage', user: '10001', params: invoice(13), shows: '查看发票' },
  { scene: 'InvoiceDetailPage', name: 'paper', user: '10001', params: invoice(15), shows: '邮寄信息' },
  { scene: 'InvoicePaperPage', params: { invioceUrl: '/services/documents/invoices/51000113.pdf' }, shows: '查看发票' },
  { scene: 'PriceProtectListPage', user: '10001', shows: '审核中' },
  { scene: 'PriceProtectListPage', name: 'none', user: '10003', shows: '暂无申请记录', isEmpty: true },
  {
    scene: 'PriceProtectListFromPage',
    user: '10001',
    params: {
      orderCode: order(6).orderCode,
      skuId: aircon.skuId,
      skuName: aircon.name,
      imgUrl: aircon.img,
      paymentPrice: aircon.price,
      quantity: 1
    },
    shows: '预计补偿总额'
  }
]
