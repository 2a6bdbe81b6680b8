/*
 * Turns what a layout says of itself into the look of its title bar. Setters and followScroll
 * write the state; the getters derive colours and pictures from the bar's type, the operation info
 * and the scroll flag, so a change reaches all that observe them.
 */
import { actionBound, observable, observableRef } from 'mobx'
import { actionBarTypeEnum } from '../../foundation/enums/WidgetEnums'
import { getPt } from '../../foundation/theme/Theme'
import type { ShareInfo } from '../../layout/model/viewModels'
import { PagePartsStore } from '../../storefront/tabs/PagePartsStore'

/** How far the page scrolls until its title bar has its second look. */
export const LOOK_CHANGES_AT = getPt(196)

const BLACK = '#000000'

/** What the layout says of a special page, and how the title bar looks for it. */
export class SpecialPageStore extends PagePartsStore {
  @observable accessor title = ''
  @observable accessor canShare = false
  /** The first load only: later ones have the refresh header. */
  @observable accessor isLoading = true
  @observable accessor isScrolledOn = false
  @observableRef accessor shareInfo: ShareInfo = {}

  get barType() {
    return this.operationInfo.actionBarType ?? actionBarTypeEnum.NORMAL
  }

  get isPlain() {
    return this.barType === actionBarTypeEnum.NORMAL
  }

  /**
   * Past the threshold the target colour wins, then the initial one, then black. An empty text
   * counts as missing.
   */
  get titleColor() {
    const { initialIconColor, targetIconColor } = this.operationInfo
    if (this.isPlain) return BLACK
    return (this.isScrolledOn && targetIconColor) || initialIconColor || BLACK
  }

  get titleBGImg() {
    const { initialBackgroundImg, targetBackgroundImg } = this.operationInfo
    if (this.isPlain) return undefined
    return this.isScrolledOn ? targetBackgroundImg : initialBackgroundImg
  }

  /**
   * Compares the text itself: only '#000000' gives dark content, so '#000' counts as a light
   * title.
   */
  get statusBarStyle() {
    return this.titleColor === BLACK ? 'dark-content' : 'light-content'
  }

  get animationTheme() {
    return this.isPlain || this.operationInfo.initialBackgroundColor?.toLowerCase() === '#ffffff' ? 'dark' : 'light'
  }

  @actionBound setTitle(title: string) {
    this.title = title
  }

  @actionBound setShareObj(info: ShareInfo) {
    this.shareInfo = info
    // All four must be filled: a missing `posterImage` alone is enough to hide the share button.
    if (info.showShareBtn) this.canShare = [info.title, info.desc, info.cardImage, info.posterImage].every(Boolean)
  }

  @actionBound setLoading(isLoading: boolean) {
    if (!isLoading) this.isLoading = false
  }

  @actionBound followScroll(offset: number) {
    // Strictly greater: exactly at LOOK_CHANGES_AT the first look still holds.
    this.isScrolledOn = offset > LOOK_CHANGES_AT
  }
}
