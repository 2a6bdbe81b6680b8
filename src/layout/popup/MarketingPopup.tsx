/*
 * Shows one picture over the whole screen, either a campaign's or one the page supplies.
 * activatePopup sorts the request: campaigns go through PopupStore and handleShowResult, which may
 * refuse them, while the page's own picture is shown directly. Both paths store the picture in the
 * state and open the modal once that is done. The three ways to close meet in onClose, so
 * statistics and callbacks keep one order. The list in appConf, shared beyond this instance, keeps
 * a campaign from showing twice in a run.
 */
import { appConf } from '../../foundation/bridge/appConf'
import { EventNames } from '../../foundation/bridge/EventNames'
import { getPt } from '../../foundation/theme/Theme'
import { sameByJson } from '../../foundation/util/values'
import { BaseImage } from '../../kit/images/BaseImage'
import { BaseModal, type BaseModalProps, type BaseModalState } from '../../kit/modal/BaseModal'
import { pictures } from '../../settings'
import { PageLifeEnums, type PageLifeEvent, PageTimeStampContext } from '../../shell/page/PageLifeComponent'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportEvent } from '../../shell/statistics/statisticsReporter'
import { StyleSheet, TouchableOpacity, TouchableWithoutFeedback, View } from '../../toolkit'
import { deviceEvents, type Subscription } from '../../toolkit/events'
import { openAction } from '../openAction'
import { type PopupConfig, type PopupShowResult, PopupStore } from './PopupStore'

/** A picture that the page has chosen itself. `jumpPage` is the JSON text of an ActionInfo. */
interface OwnPopup {
  popupImageUrl?: string
  jumpPage?: string
}

export type PopupRequest =
  | { businessType: 'common'; extraParam: OwnPopup }
  | { businessType: 'special'; extraParam?: PopupConfig | number | string }
  | PopupConfig
  /** The popup's id. */
  | number
  /** Whatever it says: the campaign that currently applies. */
  | string

/** What closed the popup: a press on its picture, its button, or a press beside it. */
const popupCloseType = { IMAGE: 1, BUTTON: 2, OUTSIDE: 3 } as const

export interface MarketingPopupProps {
  layoutId?: number
  /** Shown while the popup has no picture of a campaign. */
  imgUrl?: string
  /**
   * When off, the show, click and close statistics are all left out; the callbacks still run.
   */
  needReport?: boolean
  showCategory?: string
  clickCategory?: string
  closeCategory?: string
  successCallback?: (result?: PopupShowResult) => void
  failCallback?: (result?: PopupShowResult) => void
  closePopupCallback?: (closed: { closeType: number }) => void
  clickPopupCallback?: () => void
}

interface MarketingPopupState {
  popupImageUrl?: string
}

/** The picture of a campaign over the whole screen. Its page asks for it through a reference: `activatePopup`. */
export class MarketingPopup extends BaseModal<MarketingPopupProps, MarketingPopupState> {
  /**
   * The context holds the stamp of the surrounding page, which tells its life events from those of
   * other pages.
   */
  static override contextType = PageTimeStampContext
  static override defaultProps: BaseModalProps & MarketingPopupProps = {
    ...BaseModal.defaultProps,
    needReport: true,
    showCategory: categoryConf.WIDGET_CONTAINER_POPUP_SHOW,
    clickCategory: categoryConf.WIDGET_CONTAINER_POPUP_CLICK,
    closeCategory: categoryConf.WIDGET_CONTAINER_POPUP_CLOSE
  }

  declare context: number | undefined
  private readonly popupStore = new PopupStore()
  /**
   * Undefined for a picture of the page's own, whose statistics therefore name no campaign.
   */
  private campaignId?: number
  private jumpPage?: string
  /** Nobody would see the popup. */
  private isPageAway = false
  private pageLife?: Subscription

  override componentDidMount() {
    // Unmounting sets the flag, so an instance that React mounts again, as strict mode does, has
    // to clear it.
    this.isPageAway = false
    this.pageLife = deviceEvents.addListener<PageLifeEvent>(EventNames.PAGE_LIFE, ({ time, type }) => {
      if (time !== this.context) return
      if (type === PageLifeEnums.ON_SHOW) this.isPageAway = false
      if (type === PageLifeEnums.ON_HIDE) this.isPageAway = true
    })
  }

  override componentWillUnmount() {
    // An answer may still be on its way. With the flag set it ends in failCallback and leaves the
    // state and the list untouched.
    this.isPageAway = true
    this.pageLife?.remove()
  }

  /**
   * Saves renders when a parent passes equal values in new objects. The handlers read this.props
   * at the time of the press, so a skipped render does not leave them with old callbacks.
   */
  override shouldComponentUpdate(props: BaseModalProps & MarketingPopupProps, state: BaseModalState) {
    return !sameByJson([props, state], [this.props, this.state])
  }

  activatePopup(request?: PopupRequest) {
    if (request === undefined || request === null) return
    // The type is tested first because the in operator throws on numbers and texts. A record
    // without businessType is taken for a campaign, and an unknown businessType does nothing.
    if (typeof request !== 'object' || !('businessType' in request)) this.showSpecialPopup(request)
    else if (request.businessType === 'special') this.showSpecialPopup(request.extraParam)
    else if (request.businessType === 'common') this.showCommonPopup(request.extraParam)
  }

  setJumpPage(jumpPage?: string) {
    // An empty value keeps the present link. The next popup to show replaces whatever was set
    // here.
    if (jumpPage) this.jumpPage = jumpPage
  }

  private async showSpecialPopup(campaign?: PopupConfig | number | string) {
    const { popupStore } = this
    const isConfig = typeof campaign === 'object' && campaign !== null
    const popupId = typeof campaign === 'number' ? campaign : undefined
    // A record is judged as it is by canShowPopup. Otherwise the service is asked: 12 asks for
    // popup 12, while '12' or nothing asks with undefined.
    this.handleShowResult(await (isConfig ? popupStore.canShowPopup(campaign) : popupStore.fetchPopupData(popupId)))
  }

  private handleShowResult(result?: PopupShowResult) {
    // Tested after the wait, since the page may have left or another answer may have shown the
    // campaign meanwhile. failCallback gets the result as it came, even undefined.
    if (!result?.show || this.isPageAway || appConf.popupList.includes(result.campaignId)) {
      this.props.failCallback?.(result)
      return
    }
    const { campaignId, popupImageUrl, jumpPage } = result
    // Noted before the state is set, so a second answer for the same campaign is refused even
    // while this one is still being drawn.
    appConf.popupList.push(campaignId)
    this.campaignId = campaignId
    this.jumpPage = jumpPage
    // The callback runs once the picture is in the state, so the modal does not open on the former
    // one.
    this.setState({ popupImageUrl }, () => {
      this.show()
      this.popupStore.setPopupCachedData(campaignId)
      this.props.successCallback?.(result)
      this.report(this.props.showCategory, 'show')
    })
  }

  private showCommonPopup({ popupImageUrl, jumpPage }: OwnPopup) {
    // Clears what an earlier campaign left, or the closing of this picture would be reported under
    // that campaign's id. This path neither consults the list nor counts the showing.
    this.campaignId = undefined
    this.jumpPage = jumpPage
    this.setState({ popupImageUrl }, () => {
      this.show()
      this.props.successCallback?.()
    })
  }

  private report(category = '', action = 'click') {
    if (!this.props.needReport) return
    const value = { dialog_id: this.campaignId, featurepage_id: this.props.layoutId }
    reportEvent(category, action, value)
  }

  private onClose(closeType: number) {
    this.hide()
    this.report(this.props.closeCategory)
    this.props.closePopupCallback?.({ closeType })
  }

  private readonly onButtonPress = () => this.onClose(popupCloseType.BUTTON)

  private readonly onOuterPress = () => {
    if (this.props.canBackgroundDismiss) this.onClose(popupCloseType.OUTSIDE)
  }

  /**
   * Closes before it jumps, so one press yields both a close and a click statistic.
   * clickPopupCallback runs whether or not the link could be opened.
   */
  private readonly onPopupPress = () => {
    this.onClose(popupCloseType.IMAGE)
    this.report(this.props.clickCategory)
    openAction(this.jumpPage)
    this.props.clickPopupCallback?.()
  }

  override renderModalContent() {
    // An empty picture address falls back to imgUrl as well, not only a missing one.
    const picture = this.state.popupImageUrl || this.props.imgUrl
    if (!picture) return null
    return (
      <TouchableWithoutFeedback style={styles.surroundings} tabIndex={-1} onPress={this.onOuterPress}>
        <View style={styles.box}>
          <TouchableOpacity style={styles.picture} accessibilityLabel="查看活动" onPress={this.onPopupPress}>
            <BaseImage source={{ uri: picture }} resizeMode="contain" style={styles.picture} />
          </TouchableOpacity>
          <TouchableOpacity style={styles.close} accessibilityLabel="关闭" onPress={this.onButtonPress}>
            <BaseImage source={{ uri: pictures.close }} style={styles.icon} />
          </TouchableOpacity>
        </View>
      </TouchableWithoutFeedback>
    )
  }
}

/**
 * The close button's bottom edge is 924 above the foot of a box 892 high, so it floats 32 above
 * the picture.
 */
const styles = StyleSheet.create({
  surroundings: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: { width: getPt(622), height: getPt(892) },
  picture: { width: '100%', height: '100%', borderRadius: getPt(24), overflow: 'hidden' },
  close: { position: 'absolute', right: 0, bottom: getPt(924) },
  icon: { width: getPt(54), height: getPt(54) }
})
