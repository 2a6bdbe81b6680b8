import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { openMemberCenter } from '../sections/openMemberCenter'
import type { DetailsStore } from '../stores/DetailsStore'
import { type OperationType, operationType } from '../tables'

/** Points at which the page leaves a trace for its developers. */
const devMarks = {
  show: { id: 1, desc: '路由商详show' },
  hide: { id: 2, desc: '路由商详hide' },
  loaded: { id: 3, desc: '获取商品信息' },
  onLoad: { id: 4, desc: '商详onLoad' },
  invalidPress: { id: 5, desc: '商详无效UI点击' },
  buyMessage: { id: 6, desc: '商详_submitOperationFun' }
}

export const reportDevMark = (point: keyof typeof devMarks) => reportClick(categoryConf.CLICK_DEV_MARK, devMarks[point])

/** Reports a press with the product on show. */
export function reportPress({ presentSku, spuId }: DetailsStore, key: string, more?: object) {
  reportClick(key, { sku_id: presentSku ?? null, spu_id: spuId ?? '', ...more })
}

const places = { bar: 1, sheet: 2 }

export function reportOperation(store: DetailsStore, type: OperationType, place: keyof typeof places) {
  const key = type === operationType.ADD_TO_CART ? categoryConf.DETAIL_ADD_CART : categoryConf.DETAIL_BUY
  reportPress(store, key, { click_tab: places[place] })
}

/** Several places lead to the members' centre, each under a key of its own. */
export function openMemberCenterBy(store: DetailsStore, key: string) {
  reportPress(store, key)
  openMemberCenter()
}
