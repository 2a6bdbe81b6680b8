import { actionBound, observable, observableRef } from 'mobx'
import type { FloatIconInfo, OperationInfo } from '../../layout/model/viewModels'

/** What a layout says of the page around its widgets. The page hands the operations to its container. */
export class PagePartsStore {
  @observable accessor layoutId: number | undefined
  @observable accessor tabName = ''
  @observableRef accessor operationInfo: OperationInfo = {}
  @observableRef accessor floatIconInfo: FloatIconInfo = {}

  @actionBound setFeaturePageId(layoutId?: number) {
    this.layoutId = layoutId
  }

  @actionBound setTabName(tabName: string) {
    this.tabName = tabName
  }

  @actionBound setOperationInfo(info?: OperationInfo) {
    if (info) this.operationInfo = info
  }

  @actionBound setFloatIconInfo(info?: FloatIconInfo) {
    if (info) this.floatIconInfo = info
  }
}
