import type { Id } from '../../foundation/util/ids'
import { totalCountOf } from './refundGoods'
import { REFUND_ONLY, RETURN } from './refundRecords'

interface RefundTypeSelectSku {
  skuId: Id
  skuName?: string
  productUrl?: string
  quantity: number
  specification?: (string | undefined)[] | null
}

export interface RefundTypeSelectItem {
  /** For statistics. */
  orderCode?: string
  /** The order that the form asks for. */
  orderDetailCode?: string
  orderStatus?: number
  orderTypeEnum?: number
  /** The code of the refund that is being changed. */
  code?: string
  serviceOrderCode?: string
  /** For one line of the order. Without it the application is for all that can be refunded. */
  skuId?: Id
  skuList?: RefundTypeSelectSku[]
}

const viewEntryOf = ({ skuId, skuName, productUrl, quantity, specification }: RefundTypeSelectSku) => ({
  id: skuId,
  name: skuName,
  mainImg: productUrl,
  count: quantity,
  specification: specification?.[0] ?? ''
})

/** The choice between a refund and a return. */
export class RefundTypeSelectHandler {
  static readonly refundTypeConfig = { ONLY_REFUND: REFUND_ONLY, RETURN_REFUND: RETURN }

  logicObj: Pick<RefundTypeSelectItem, 'orderCode' | 'serviceOrderCode' | 'orderStatus'> & {
    originalSkuList?: RefundTypeSelectSku[]
  } = {}

  readonly uiObj = {
    typeListTitle: '请选择服务类型',
    typeList: [
      { name: '我要退款（无需退货）', des: '没收到货，或与卖家协商同意不用退货只退款', value: REFUND_ONLY },
      { name: '我要退货退款', des: '已收到货，需要退还收到的货物', value: RETURN }
    ],
    refundItemList: [] as ReturnType<typeof viewEntryOf>[],
    totalCount: 0,
    orderTypeEnum: undefined as number | undefined
  }

  initData(item?: RefundTypeSelectItem | null) {
    if (!item?.skuList?.length) return null
    const { serviceOrderCode, orderCode, orderStatus, orderTypeEnum, skuList } = item
    const refundItemList = skuList.map(viewEntryOf)
    this.logicObj = { serviceOrderCode, orderCode, orderStatus, originalSkuList: skuList }
    return Object.assign(this.uiObj, { refundItemList, totalCount: totalCountOf(refundItemList), orderTypeEnum })
  }

  getSubmitParams(submitType = REFUND_ONLY) {
    const { originalSkuList: skuList, serviceOrderCode, orderCode, orderStatus } = this.logicObj
    return { skuList, serviceOrderCode, orderCode, orderStatus, submitType }
  }
}
