/*
 * Shows a product's manual in a web view, under a title bar with a share button. Messages from the
 * web page drive the rest: they are first matched against a table of statistics, then may change
 * the product's name, open a PDF or follow a link. Links to the search and, on a refrigerator, to
 * the booking of a service are handled here, and others go to the general action mapper. The
 * product's name is kept in state, since the web page can replace it, and both the page address
 * and the share content are built from it.
 */
import { createRef } from 'react'
import { appConf } from '../../foundation/bridge/appConf'
import { isFridge } from '../../foundation/bridge/callHost'
import { SourceChannel } from '../../foundation/bridge/SourceChannel'
import { Colors } from '../../foundation/theme/Colors'
import type { ActionInfo } from '../../foundation/types'
import type { Id } from '../../foundation/util/ids'
import { readable } from '../../foundation/util/unreadable'
import { ImmersiveIconButton } from '../../kit/bars/ImmersiveIconButton'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { PosterShare } from '../../kit/poster/PosterShare'
import { FROM_SHARE } from '../../kit/poster/shareCode'
import { pictures } from '../../settings'
import { WidgetActionMapper } from '../../shell/action/WidgetActionMapper'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportEvent } from '../../shell/statistics/statisticsReporter'
import { StyleSheet, View } from '../../toolkit'
import { type ContentWebMessage, ContentWebView } from '../web/ContentWebView'
import { type ContentPageRequest, contentEnv } from '../web/contentAddress'
import { linkOf, type MessageReports, reportOfMessage } from '../web/messageReports'
import { FridgeServiceQrModal } from './FridgeServiceQrModal'
import { InstructionSharePoster } from './InstructionSharePoster'
import { InstructionUrlUtil } from './InstructionUrlUtil'
import { FROM_MANUALS_HOME, manualActions, OF_MANUALS } from './manualActions'

interface InstructionDetailPageProps {
  skuId?: Id
  skuName?: string
  from?: number
  source?: number
  sharedUserId?: Id
}

const TITLE = '电子说明书在线查阅永不丢失'

const ofManual = { type: 4 }

/**
 * Keyed by the type of the web message. Types such as toPdf and singleAction have no row, as they
 * are acted on in onWebviewMessage. Rows with ofManual carry a fixed type of 4.
 */
const reports: MessageReports = {
  toSubscribe: [categoryConf.CLICK_RODIZEDEZ_CONTENT_RESERVATION_SERVICE, 'click'],
  clickShoppingCarBtn: [categoryConf.CLICK_CONTENT_CAR_BTN, 'click', ['skuids'], ofManual],
  popProListDialog: [categoryConf.POP_RODIZEDEZ_CONTENT_PROLIST_DIALOG, 'pop', [], ofManual],
  closeProListDialog: [categoryConf.CLOSE_RODIZEDEZ_CONTENT_PROLIST_DIALOG, 'close', ['position'], ofManual],
  clickProListDialogPro: [categoryConf.CLICK_RODIZEDEZ_CONTENT_PROLIST_DIALOG_PRO, 'click', ['sku_list'], ofManual],
  goCart: [categoryConf.CLICK_RODIZEDEZ_CONTENT_PROLIST_DIALOG_CART, 'click', [], ofManual],
  clickAddCart: [categoryConf.CLICK_RODIZEDEZ_CONTENT_PROLIST_DIALOG_ADDCART, 'click', ['sku_list'], ofManual],
  toService: [categoryConf.CLICK_RODIZEDEZ_CONTENT_CUSTOMER_SERVICE, 'click'],
  clickReadPdf: [categoryConf.CLICK_RODIZEDEZ_CONTENT_OPEN_PDF_PAGE, 'click']
}

/** A product's manual is a web page, which can lead to its PDF, the search and the booking of a service. */
class InstructionDetailPage extends BasePage<InstructionDetailPageProps, { skuName: string }> {
  /**
   * A missing name starts as a single space, not as an empty string, and stays so until the web
   * page sends setSkuName. The address and the share texts use it as it stands.
   */
  override state = { skuName: String(this.props.skuName ?? ' ') }
  private readonly widgetActionMapper = new WidgetActionMapper()
  private readonly webView = createRef<ContentWebView>()
  private readonly share = createRef<PosterShare>()
  private readonly serviceModal = createRef<FridgeServiceQrModal>()

  /**
   * The defaults, 6 for source and an empty sharedUserId, apply when a prop is undefined; a null
   * would be sent on as null.
   */
  override reportPageShow() {
    const { skuId, source = 6, sharedUserId = '' } = this.props
    reportEvent(categoryConf.SHOW_CONTENT_GRAPHIC, 'show', {
      article_id: skuId,
      page_name: categoryConf.SHOW_CONTENT_GRAPHIC,
      play_type: source,
      tab_name: '',
      tags: [],
      shareuserid: sharedUserId,
      type: OF_MANUALS
    })
  }

  /**
   * The page may be shown again after the shopper's identity has changed elsewhere, so the web
   * page is told to refresh it. Without a mounted web view the call is skipped.
   */
  override onLaterShow() {
    super.onLaterShow()
    this.webView.current?.refreshH5UserIdentity()
  }

  override reportPageHide() {
    reportEvent(categoryConf.HIDE_CONTENT_GRAPHIC, 'hide', { article_id: this.props.skuId, type: OF_MANUALS })
  }

  /**
   * An arrow field, so that it keeps its `this` when the web view calls it. It reads the name at
   * the time of the call, and the page's own skuId and skuName win over fields of the same name in
   * the request.
   */
  private readonly getAddress = (reader: ContentPageRequest) =>
    InstructionUrlUtil.handleWebViewUrl({ ...reader, skuId: this.props.skuId, skuName: this.state.skuName })

  /**
   * Number() lets an id that comes as text match as well. A null action gives NaN, which equals
   * neither case, so it ends in the mapper's jump. A search link is dropped unless this page is on
   * top, because popping would otherwise hit the page above it.
   */
  private follow(action: ActionInfo | null) {
    const actionID = Number(action?.actionID)
    const jump = () => this.widgetActionMapper.jump(action)
    if (actionID === manualActions.SEARCH) {
      // The shopper goes back to the search box that they came from, if there is one.
      if (!this.isOnTop) return
      // A page opened from the manuals home goes back one step. From elsewhere the search page is
      // looked for by name, and the ordinary jump is handed along with that call.
      if (this.props.from === FROM_MANUALS_HOME) NavigationHelper.pop()
      else NavigationHelper.popTo('InstructionSearchPage', null, undefined, jump)
    } else if (actionID === manualActions.BOOK_SERVICE && isFridge) {
      // Reached on a refrigerator alone: on other devices the same action falls through to the
      // jump below. The matching close statistic is sent by the modal's onDismiss.
      this.serviceModal.current?.showModal()
      reportEvent(categoryConf.POP_RODIZEDEZ_CONTENT_SERVICE_DIALOG, 'pop', { content_id: this.props.skuId })
    } else jump()
  }

  /**
   * The statistic goes out before the message is acted on, so it isn't lost to a navigation. A
   * message can be reported, acted on, both or neither. A PDF link must be a string and arrives
   * percent-encoded: 'a%2Fb' is opened as 'a/b'.
   */
  private readonly onWebviewMessage = (message: ContentWebMessage) => {
    const report = reportOfMessage(reports, message, this.props.skuId)
    if (report) reportEvent(report.key, report.action, report.value)
    const { type, skuName, pdfLink } = message
    if (type === 'singleAction') this.follow(linkOf(message))
    else if (type === 'setSkuName') this.setState({ skuName: String(skuName ?? '') })
    else if (type === 'toPdf' && typeof pdfLink === 'string' && this.isOnTop)
      NavigationHelper.open('PdfViewerPage', { pdfLink: decodeURIComponent(pdfLink), pageTitle: TITLE })
  }

  /**
   * Scene and content are built anew on each render, so a name sent later by the web page reaches
   * the poster, the title and the link alike.
   */
  private renderShare() {
    const { skuId } = this.props
    const { skuName } = this.state
    // What the scanned code should lead back to: this manual, marked as coming from a share. The
    // sharer's fields are spread over these in getScene and win where names meet.
    const scene = {
      sourceChannel: appConf.sourceChannel,
      actionID: manualActions.MANUAL,
      source: FROM_SHARE,
      skuId,
      skuName
    }
    // The link goes through the same getAddress as the web view, but with the WeChat channel in
    // place of the one this app runs in.
    const content = {
      title: readable`${skuName}电子说明书详情`,
      desc: '电子说明书详情',
      hdImageUri: pictures.manualShare,
      link: this.getAddress({ env: contentEnv(), sourceChannel: SourceChannel.WECHAT })
    }
    return (
      <PosterShare
        ref={this.share}
        getScene={(sharer) => ({ ...scene, ...sharer })}
        getContent={() => content}
        renderPoster={(poster) => <InstructionSharePoster {...poster} desc={readable`${skuName}说明书`} />}
      />
    )
  }

  /**
   * The refs set here are how the share button, the later-show refresh and the booking link reach
   * their parts. The service modal is mounted on all devices, though it is opened on a
   * refrigerator only.
   */
  override renderPageContent() {
    return (
      <View style={styles.page}>
        <NavigationBar
          title={TITLE}
          hasWideTitle
          noLine
          onLeftPress={() => NavigationHelper.pop()}
          rightButton={<ImmersiveIconButton onPress={() => this.share.current?.open()} />}
          style={styles.bar}
        />
        <ContentWebView
          ref={this.webView}
          skeleton={pictures.manualSkeleton}
          getAddress={this.getAddress}
          onMessage={this.onWebviewMessage}
        />
        {this.renderShare()}
        <FridgeServiceQrModal
          ref={this.serviceModal}
          contentPosition="center"
          onDismiss={() => reportEvent(categoryConf.CLOSE_RODIZEDEZ_CONTENT_SERVICE_DIALOG, 'close')}
        />
      </View>
    )
  }
}

export default defineScene(InstructionDetailPage)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  bar: { backgroundColor: Colors.white }
})
