import { action, observable } from 'mobx'
import { getPt } from '../../foundation/theme/Theme'
import { widgetTypeConfig as types } from '../../layout/model/widgetTypes'

export const TopBarTabType = { FAMILY: 1, USER: 2, OTHER: 3 } as const

/** By then the name on the member's card has gone under the bar. */
const USER_AFTER = getPt(90)

/** What the left side of the bar tells: that which has just gone under it. */
export class TopBarTitle {
  @observable accessor tabType: (typeof TopBarTabType)[keyof typeof TopBarTabType] = TopBarTabType.FAMILY
  private direction?: 'bottom' | 'top'
  private offset = 0
  /** Where the member's card became the first widget, while the page was scrolled down. */
  private cardFrom?: number

  @action followScroll(y: number) {
    if (y > this.offset) this.direction = 'bottom'
    else if (y < this.offset) {
      this.direction = 'top'
      this.cardFrom &&= 0
    }
    if (this.direction === 'bottom' && y - (this.cardFrom ?? Infinity) >= USER_AFTER) this.tabType = TopBarTabType.USER
    this.offset = y
  }

  @action followFirstWidget(type: number, index: number, isLogin: boolean) {
    this.cardFrom = undefined
    if (type === types.DEVICE || (type === types.NAVIGATION && index === 1)) this.tabType = TopBarTabType.FAMILY
    else if (type !== types.PLUS_USER_CARD || !isLogin) this.tabType = TopBarTabType.OTHER
    else if (this.direction === 'bottom') this.cardFrom = this.offset
    else if (this.direction === 'top') this.tabType = TopBarTabType.USER
  }
}
