import type { ResultPage } from '../../../../foundation/net/results'
import { type Id, sameId } from '../../../../foundation/util/ids'
import { twoDecimals } from '../../../../foundation/util/money'
import { readable } from '../../../../foundation/util/unreadable'
import { groupTypes } from '../../GroupPurchaseEnums'
import type { GroupPurchaseOrderItem } from '../../groupRecords'
import { timeLine } from '../../groupTexts'

/** `status` is the filter that a tab sends. */
const tabLists = [
  { label: '全部', status: '' },
  { label: '待支付', status: 1 },
  { label: '拼团中', status: 2 },
  { label: '拼成功', status: 3 },
  { label: '已失效', status: 4 }
] as const

export type OrderFilter = (typeof tabLists)[number]['status']

const statusConf = {
  UNDEFINED: 'UNDEFINED',
  UNPAY: 'UNPAY',
  GOING_ON: 'GOING_ON',
  SUCCESS: 'SUCCESS',
  FAILED: 'FAILED'
} as const

const { UNDEFINED, UNPAY, GOING_ON, SUCCESS, FAILED } = statusConf

const statusType: Record<number, { type: keyof typeof statusConf; desc: string } | undefined> = {
  [-100]: { type: UNDEFINED, desc: '无法识别' },
  [-10]: { type: UNDEFINED, desc: '无法识别' },
  1: { type: UNPAY, desc: '未支付' },
  2: { type: GOING_ON, desc: '拼团中' },
  3: { type: SUCCESS, desc: '拼团成功' },
  4: { type: FAILED, desc: '拼团失败' }
}

/** `hasBorder` marks the filled button; the others are outlined. */
const buttonBarOperations = {
  PAY: { type: 'PAY', desc: '去支付', hasBorder: true },
  LOGISTICS: { type: 'LOGISTICS', desc: '查看物流', hasBorder: false },
  INVITEFRIEND: { type: 'INVITEFRIEND', desc: '邀请好友拼团', hasBorder: false }
} as const

export type OrderOperation = keyof typeof buttonBarOperations

export interface GroupPurchaseOrderRow {
  key: string
  createdTime: string
  status: string
  deliveryFee: string
  costName: string
  price: string
  mainImg?: string
  skuName?: string
  buttonList: (typeof buttonBarOperations)[OrderOperation][]
}

/** What a press on a card needs of its order. */
export type OrderEntry = Pick<GroupPurchaseOrderItem, 'groupId' | 'orderCode' | 'createdTime' | 'userGroupStatus'>

function buttonsOf(status?: string, grouponType?: string) {
  if (status === UNPAY) return [buttonBarOperations.PAY]
  if (status === GOING_ON) return [buttonBarOperations.INVITEFRIEND]
  return status === SUCCESS && grouponType !== groupTypes.YIFEN ? [buttonBarOperations.LOGISTICS] : []
}

/** Turns the shopper's group orders into cards. One serves all tabs of a page. */
export class GroupPurchaseListsHandler {
  static readonly statusConf = statusConf
  static readonly indexControl = [UNDEFINED, UNPAY, GOING_ON, SUCCESS, FAILED]
  static readonly statusType = statusType
  static readonly buttonBarOperations = buttonBarOperations

  private readonly logicObj = new Map<string, OrderEntry>()

  getTabConf() {
    return tabLists
  }

  getPurchaseLists(result?: ResultPage<GroupPurchaseOrderItem> | null) {
    return (result?.list ?? []).map((item) => this.rowOf(item))
  }

  getLogicObj(key: string) {
    return this.logicObj.get(key)
  }

  /**
   * Whether the card doesn't hold any more, after what the screen of its order or of its group has found: whether the
   * order is to be paid, or how many places are left in the group, which is false when that has ended.
   */
  isOutdated(key: string, id: Id, found: unknown) {
    const { orderCode, groupId, userGroupStatus } = this.logicObj.get(key) ?? {}
    const type = statusType[userGroupStatus ?? Number.NaN]?.type
    if (sameId(orderCode, id)) return (type === UNPAY) !== found
    return sameId(groupId, id) && type === GOING_ON && found === false
  }

  private rowOf(item: GroupPurchaseOrderItem): GroupPurchaseOrderRow {
    const { groupId, orderCode, createdTime, userGroupStatus, deliveryFee, price } = item
    // A shopper may have several orders in one group, such as two that were never paid.
    const key = `${groupId}_${userGroupStatus}_${orderCode}`
    const status = statusType[userGroupStatus ?? Number.NaN]
    this.logicObj.set(key, { groupId, orderCode, createdTime, userGroupStatus })
    return {
      key,
      createdTime: timeLine('', createdTime),
      status: status?.desc ?? '',
      deliveryFee: deliveryFee ? readable`（运费${deliveryFee}元）` : '（免运费）',
      costName: status?.type === UNPAY ? '应付金额' : '实付金额',
      price: price == null ? '' : twoDecimals(price),
      mainImg: item.mainImg,
      skuName: item.skuName,
      buttonList: buttonsOf(status?.type, item.grouponType)
    }
  }
}
