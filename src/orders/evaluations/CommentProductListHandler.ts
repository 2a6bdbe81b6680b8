import { evaluateState, evaluateStateObj } from '../../foundation/enums/OrderEnums'

/** What evaluating needs of a line of an order. */
export interface EvaluableItem {
  skuId: number | string
  imgUrl?: string
  name?: string
  specifications?: string[] | null
  /** One of evaluateState. */
  evaluateStatus?: number
}

interface CommentGoodsItem extends EvaluableItem {
  /** Empty where there is no button. */
  btnDesc: string
}

/** The parameters of the screen that a row opens. Only the form gets the last two. */
interface CommentTarget {
  orderId: number | string
  skuId?: number | string
  orderCode?: string
  skuInfoData?: EvaluableItem
}

/** The items of an order as rows that lead to their evaluations. */
export class CommentProductListHandler {
  logicObj: { orderId: number | string; orderCode: string; skuInfoData: EvaluableItem[] } = {
    orderId: '',
    orderCode: '',
    skuInfoData: []
  }

  initData({ orderId, orderCode, skuInfoData }: CommentProductListHandler['logicObj']) {
    this.logicObj = { orderId, orderCode, skuInfoData }
  }

  initListData(items: EvaluableItem[]): CommentGoodsItem[] {
    return items.map(({ skuId, imgUrl, name, specifications, evaluateStatus }) => {
      const btnDesc = evaluateStateObj[evaluateStatus ?? evaluateState.NONOPERATIONAL] ?? ''
      return { skuId, imgUrl, name, specifications, evaluateStatus, btnDesc }
    })
  }

  getCommentData(index: number, evaluateStatus?: number): CommentTarget {
    const { orderId, orderCode, skuInfoData } = this.logicObj
    const item = skuInfoData[index]
    const target = { orderId, skuId: item?.skuId }
    const opensForm =
      evaluateStatus === evaluateState.IMMEDIATEEVALUATION || evaluateStatus === evaluateState.ADDITIONALEVALUATTION
    return opensForm ? { ...target, orderCode, skuInfoData: item } : target
  }
}
