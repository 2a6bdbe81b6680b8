/*
 * Turns a work order's step and its parcel's status into a numbered state, and that state with the
 * goods type into the card's text, button and click key. The number doubles as an index into the
 * lists, so a new state needs the same place in `STATUS_KEY`, the texts and the step groups.
 */
import { goodsTypes } from '../../foundation/enums/OrderEnums'
import { categoryConf } from '../../shell/statistics/categoryConf'

export const STATUS_KEY = { ForService: 0, ServiceIng: 1, Done: 2, Close: 3, OutDate: 4, Error: 5 } as const

/** Stands for the step of a work order that couldn't be asked. */
export const FAILED_STEP = 'error'

// Both lists follow the numbers of `STATUS_KEY`: its words for the shopper, and the service's steps that mean it.
const serviceStatusText = ['待服务', '服务中', '已完成', '订单关闭', '服务已过期', '工单异常']
const serviceStepGroups = [
  [''],
  ['创建工单', '预约', '上门打卡', '完工', '客服审核', '上门'],
  ['回访', '已完结'],
  ['已取消'],
  ['技术审核', '渠道客服处理', '责任部门处理', '物流拉机', '配件申请', '配件发放', '配件签收', '网点寄回', '网点收货'],
  [FAILED_STEP]
]

const closedPackageStatuses = ['已取消']

/**
 * A cancelled parcel wins over any step. '回访' is found in group 2; an unknown step gives -1, which
 * `Math.max` raises to 0, the waiting state.
 */
export function workStateOf(step = '', packageStatus = '') {
  if (closedPackageStatuses.includes(packageStatus)) return STATUS_KEY.Close
  return Math.max(
    serviceStepGroups.findIndex((steps) => steps.includes(step)),
    STATUS_KEY.ForService
  )
}

export interface ServiceButtonConf {
  statusText?: string
  buttonText?: string
  clickKey?: string
}

const beginnings: Record<number, ServiceButtonConf | undefined> = {
  [goodsTypes.SERVICE]: { buttonText: '发起预约', clickKey: categoryConf.PACKAGE_LIST_BES },
  [goodsTypes.EXT_WARRANTY]: { buttonText: '延保激活', clickKey: categoryConf.PACKAGE_LIST_ACTIVATE }
}
const details = { buttonText: '查看详情', clickKey: categoryConf.PACKAGE_LIST_BES_DETAIL }

export function serviceButtonConf(goodsType: number, state: number): ServiceButtonConf {
  const beginning = beginnings[goodsType]
  // Only states 0 to 2 find a button. For 3 to 5 the lookup gives undefined, whose spread adds
  // nothing, so just the status text remains. A goods type without a beginning gets an empty
  // object.
  return beginning ? { statusText: serviceStatusText[state], ...[beginning, details, details][state] } : {}
}
