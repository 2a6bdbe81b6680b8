import { afterEach, expect, test, vi } from 'vitest'
import { AbstractImageUpload, ImageUploadInstanceGetter } from '../../foundation/inject/points'
import { LogisticsSubmitHandler } from './LogisticsSubmitHandler'
import { RefundListHandler } from './RefundListHandler'
import { RefundListStore } from './RefundListStore'
import { RefundSubmitHandler } from './RefundSubmitHandler'
import type { RefundRecord } from './refundRecords'
import { refundItemStatus } from './refundStates'

afterEach(() => void vi.useRealTimers())

const picture = (filePath: string) => ({ filePath, type: 'image/png' })

/** An image service that numbers files by their paths, and answers nothing at all for "odd". */
function connectImages() {
  vi.spyOn(ImageUploadInstanceGetter, 'getInstance').mockReturnValue(AbstractImageUpload)
  vi.spyOn(AbstractImageUpload, 'upload').mockImplementation(async ({ imgList, succCallBack }) => {
    // The first picture of a call decides: if its path is "odd", the success callback isn't called
    // although the upload's promise resolves. Otherwise a picture "a" gets the id "id-a".
    if (imgList[0]?.filePath !== 'odd') succCallBack?.(imgList.map(({ filePath }) => ({ id: `id-${filePath}` })))
  })
}

// Each row holds a refund, its headline, the number of tips and the flags that are on. The service
// types can outweigh the phase: phase 6 with goods status 2 asks for the goods to be sent back,
// but with the types 9 and 3 it reads as waiting for the merchant. Likewise phase 22 reads as
// waiting when serviceType is 9.
test.each([
  [
    { userApplyServiceType: 9, serviceType: 3, dealPhase: 6, refundGoodsStatus: 2 },
    '请等待商家处理',
    2,
    'canCancelRefund canResetRefund'
  ],
  [{ userApplyServiceType: 0, serviceType: 9, dealPhase: 22 }, '请等待商家处理', 2, 'canCancelRefund canResetRefund'],
  [{ dealPhase: 1 }, '请等待商家处理', 3, 'canCancelRefund canResetRefund'],
  [{ dealPhase: 6, refundGoodsStatus: 2 }, '请退货并写物流信息', 3, 'refundOrderNeedReturnGoods'],
  [{ dealPhase: 6, refundGoodsStatus: 9 }, '请等待商家收货并退款', 2, 'sendBackItems'],
  [{ dealPhase: 6, refundGoodsStatus: 7 }, '请等待商家处理', 3, 'canResetRefund'],
  [{ dealPhase: -2 }, '商家已拒绝', 2, 'canCancelRefund canResetRefund'],
  [{ dealPhase: 5 }, '退款成功', 1, 'succeedImage'],
  [{ dealPhase: 22 }, '退款单转换货单', 2, 'closeRefund'],
  [{ dealPhase: -1 }, '退款关闭', undefined, 'closeRefund']
])('%j reads %s', (refund, headline, tips, flags) => {
  const state = refundItemStatus(refund)
  // Only values that are exactly true count, so texts and lists drop out. The names come in the
  // order of the object's keys, which the expected strings rely on.
  const on = Object.entries(state).flatMap(([flag, value]) => (value === true ? flag : []))
  expect([state.refundOrderStatusDesc, state.itemTips?.length, on.join(' ')]).toEqual([headline, tips, flags])
})

// The same role can read differently by type: 20 gives one sentence for type 9 and another for
// type 3. An unknown role such as 30 falls back to "无法识别".
test.each([
  [-1, 3, '因您超时未处理，本次申请关闭'],
  [20, 9, '你已撤销了本次退款申请'],
  [20, 3, '因您撤销了退款申请，退款已关闭'],
  [30, 9, '无法识别']
])('closed by %i, type %i says %s', (cancelOptorRoleTypeModel, serviceType, words) =>
  expect(refundItemStatus({ dealPhase: -1, cancelOptorRoleTypeModel, serviceType }).itemStatusDesc[0]).toBe(words)
)

/**
 * The delivery price of 1 makes it visible in a sum whether delivery is counted. Without a
 * serviceOrderId the item is still open.
 */
const item = (id: number, paymentPrice: number, serviceOrderId?: number) => ({
  vmOrderSkuItemId: id,
  paymentPrice,
  deliveryPrice: 1,
  serviceOrderId
})
/**
 * Only item 11 is open, so the amount is 1989 + 1 = 1990 fen, or 19.9 yuan. SKU 2 drops out
 * because its single item belongs to refund 77.
 */
const refundable = {
  skuList: [
    { skuId: 1, name: '水壶', quantity: 2, skuItemList: [item(11, 1989), item(12, 500, 77)] },
    { skuId: 2, name: '滤芯', quantity: 1, skuItemList: [item(21, 900, 77)] }
  ]
}

test('a new application leaves out what another refund holds, and demands status, reason and proof in turn', async () => {
  connectImages()
  const handler = new RefundSubmitHandler()
  const view = handler.getUIObj(refundable, 9, 22)
  expect(view).toMatchObject({ amount: 19.9, totalCount: 2, itemList: [{ skuId: 1 }] })
  expect(() => handler.getSubmitObj()).toThrow('请选择货物状态')
  handler.setItemStatusByKey(-1)
  handler.setReasonByKey(5)
  // Choosing the same status again keeps the reason. The switch to 2 below clears it, and reason 5
  // is then no longer on the list.
  handler.setItemStatusByKey(-1)
  expect(view.reason.value).toBe('空包裹')
  handler.setItemStatusByKey(2)
  expect(() => handler.getSubmitObj()).toThrow('请选择退款原因')
  expect(() => handler.setReasonByKey(5)).toThrow('reason.list存在无效的selectedIndex')
  handler.setReasonByKey(10)
  expect(() => handler.getSubmitObj()).toThrow('请上传凭证')
  handler.addResource(['odd', 'a', 'b', 'c'].map(picture))
  // The rejection is a plain string and not an Error, hence toBe instead of toThrow.
  await expect(handler.getSubmitObj()).rejects.toBe('图片上传失败')
  // The indexes apply one after the other: removing 0 takes "odd" and leaves a, b, c, and removing
  // 1 then takes "b". That is why id-a and id-c remain.
  handler.deleteResource([0, 1])
  handler.setDesc('有 划痕😀')
  expect(await handler.getSubmitObj()).toEqual({
    refundReason: 10,
    refundDescription: '有划痕',
    userApplyServiceType: 9,
    userApplyGoodsStatus: 2,
    vmOrderSkuItemIdList: [11],
    refundReasonImgTempFileIdList: ['id-a', 'id-c']
  })
})

const refund = (change: Partial<RefundRecord>): RefundRecord => ({
  code: 'R1',
  orderCode: 'O1',
  dealPhase: 1,
  createdTime: 1,
  purchaseList: [{ id: 5, skuId: 1, quantity: 2, specification: ['白色', '1升'] }],
  ...change
})

test('a changed application for goods that have not left has its status fixed', async () => {
  const handler = new RefundSubmitHandler()
  // Order status 20 hides the status choice and fixes it at -1, which the submitted data shows
  // although nobody set it. The 990 fen read as 9.9 yuan.
  const view = handler.getUIObjForRewrite(refund({ refundShouldAmount: 990 }), 9, 20)
  expect(view).toMatchObject({ amount: 9.9, itemStatus: { show: false }, itemList: [{ specification: '白色 1升' }] })
  expect(() => handler.setItemStatusByKey(2)).toThrow('当前的货物状态应为不可选择')
  handler.setReasonByIndex(0)
  expect(view.reason.value).toBe('拍错/多拍/不想要')
  expect(await handler.getSubmitObj()).toMatchObject({ userApplyGoodsStatus: -1, delImgAttrIdList: [] })
})

test('a return shipment is checked field by field, and typing that was held back still arrives', async () => {
  connectImages()
  vi.useFakeTimers()
  const handler = new LogisticsSubmitHandler()
  const heard = vi.fn()
  const faultAfter = (change: () => void) => {
    change()
    // Moves the clock past the delay that holds typing back, so that the check sees the latest
    // input. The caught message is returned as a value to be compared.
    vi.advanceTimersByTime(301)
    return handler.getSubmitData().catch((fault) => fault)
  }
  handler.getSkuList([{ skuId: 7, quantity: 1 }])
  handler.getExpressList([{ id: 3, deliveryCompany: '四海快递' }])
  expect(await faultAfter(() => handler.setExpressSn('A 1'))).toBe('请填写正确的物流单号')
  // Two inputs follow each other without any time between them. The later one, "A1", has to win,
  // as the submitted data confirms at the end.
  expect(await faultAfter(() => ['A', 'A1'].map((typed) => handler.setExpressSn(typed)))).toBe('请选择物流公司')
  expect(await faultAfter(() => handler.setSelectedExpressCompanyByIndex(0))).toBe('请输入联系电话')
  expect(await faultAfter(() => handler.setPhone('12345'))).toBe('请输入正确的联系电话')
  handler.setPhone('020-1234567', heard)
  handler.setSelectedExpressCompanyByIndex(0, heard)
  // Two setters were given the callback, yet at this moment, with the clock standing still, it
  // must have been called exactly once.
  expect(heard.mock.calls).toMatchObject([[{ buttonStatus: 1 }]])
  expect(await faultAfter(() => handler.addSavePicList([...'abcdefg'].map(picture)))).toBe('最多上传6张凭证')
  // Seven pictures are one too many; without the first, the six from b to g remain and are sent.
  handler.delSavePicList(0)
  expect(await handler.getSubmitData()).toEqual({
    refundGoodImageIdList: [7],
    refundGoodRemark: '联系人020-1234567, 说明：',
    skuItemExpressInfoList: [
      { id: 7, refundExpressCompanyId: 3, refundExpressCompanyName: '四海快递', refundExpressSn: 'A1' }
    ],
    refundGoodImagIdList: [...'bcdefg'].map((name) => `id-${name}`)
  })
})

test('the list names what it knows, greys what has ended, and starts anew with page 1', () => {
  const handler = new RefundListHandler()
  handler.concatList({ nowPage: 1, list: [refund({ userApplyServiceType: 3, refundAfterSaleStatus: 7 })] })
  // The call answers with the entries of the new page alone, while getList holds both pages.
  expect(handler.concatList({ nowPage: 2, list: [refund({ refundAfterSaleStatus: 40 })] })).toHaveLength(1)
  expect(handler.getList()).toMatchObject([
    { refundTypeDesc: '退货退款', refundStatusDesc: '拒绝退款', refundStatusColor: '#666666', totalCount: 2 },
    { refundTypeDesc: '无法识别', refundStatusDesc: '无法识别', refundStatusColor: '#28BECA' }
  ])
  handler.concatList({ nowPage: 1, list: [] })
  expect(handler.getList()).toEqual([])
})

test('the goods of a package are chosen together and add up', () => {
  const store = new RefundListStore()
  const skuInfoList = [
    { skuId: 1, paymentPrice: 100, quantity: 2 },
    { skuId: 2, paymentPrice: 50, quantity: 1 }
  ]
  store.refundPackageInfo = { expressStatus: 0, skuInfoList }
  store._handleWholePack(true)
  // The price is per piece: 2 × 100 + 1 × 50 = 250. Unchoosing the package has to bring the total
  // back to 0 and bar the next step.
  expect([store.totalRefundPrice, store.canGoNex]).toEqual([250, true])
  store._handleWholePack(false)
  expect([store.totalRefundPrice, store.canGoNex]).toEqual([0, false])
})
