/*
 * Shows a web page under a title bar and acts on the messages that it sends. After the slide-in,
 * fixAddress builds the address, with the shopper's fields if the page is the shop's own; until
 * then nothing is drawn. CommonWebView hands messages of own pages to onMessage, which picks the
 * action by its id, and those of other pages to onCurrentUri alone. A press on back either steps
 * back at once or first asks the page for its address and finishes in onCurrentUri. The navigation
 * state that the web view reports is merged into the page's state and decides whether there is a
 * step to go back.
 */
import { createRef } from 'react'
import { appConf } from '../../foundation/bridge/appConf'
import { EventNames } from '../../foundation/bridge/EventNames'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { NativeShareTarget, NativeShareType, nativeShareManager } from '../../foundation/bridge/nativeShareManager'
import { Colors } from '../../foundation/theme/Colors'
import type { UserInfo } from '../../foundation/types'
import { goBack } from '../../kit/bars/goBack'
import { askSharer } from '../../kit/poster/shareCode'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { reportEvent } from '../../shell/statistics/statisticsReporter'
import { StatusBar, StyleSheet, View } from '../../toolkit'
import { deviceEvents } from '../../toolkit/events'
import { runAfterInteractions } from '../../toolkit/interactions'
import { type WebViewNavigation, type WebViewSettings, webAddress } from '../../toolkit/WebView'
import { sceneOfMessage } from './bridgeScenes'
import { bridgeScript } from './bridgeScript'
import { CommonWebView, settingsIn } from './CommonWebView'
import { type WebMessage, WebViewBridgeEnums, type WebViewBridgeReply } from './WebViewBridgeEnums'
import { WebViewTitleBar } from './WebViewTitleBar'
import { appendFields, isOwnPage, securePage } from './webAddresses'

interface WebViewPageProps extends WebViewSettings {
  sourceUrl?: string
  /**
   * Goes through textOf before it is shown, so a value that isn't text gives an empty title.
   */
  title?: string
  /** Offers to go back inside the web page, beside a cross that leaves it. */
  needHistory?: boolean
  /** Tells the page in its address that it runs in the shop. */
  needDeviceFlag?: boolean
  /** The address gets nothing added, whatever its host. */
  isThirdPart?: boolean
}

interface WebViewPageState extends Partial<WebViewNavigation> {
  /** Fixed once the page has slid in. A new one loads the web page anew. */
  sourceUrlWithUserInfo?: string
  /**
   * Set by a message from the page; the share button is missing until then.
   */
  needShare?: boolean
  titleBarBgColor?: string
  /**
   * The value 'dark' turns the status bar's content light; anything else leaves it dark.
   */
  titleBarTheme?: string
}

const { ACTION_ID, REQUEST_ID } = WebViewBridgeEnums
const BACK_TO_SHOP_HOME = 100008

/**
 * Both '' and a value such as 5 become undefined, so a fallback after ?? also covers empty text
 * and wrong types.
 */
const textOf = (value: unknown) => (typeof value === 'string' && value) || undefined
/**
 * Goes to the web page twice: as pf in its address and as platform in the login state.
 */
const platform = () => (appConf.isAndroid ? 0 : 1)

/** Any web page under the shop's title bar. The shop's own pages can ask it for screens, a login or a share. */
class WebViewPage extends BasePage<WebViewPageProps, WebViewPageState> {
  override state: WebViewPageState = {}
  private readonly webView = createRef<CommonWebView>()
  private userInAddress?: UserInfo | null
  /** The shop has asked the web page where it is. */
  private isAsking = false

  override onLoad() {
    super.onLoad()
    // The answer tells whether the press was used up. Without history in the web view it is false,
    // and the press is left to the page's usual way back.
    this.onBackKey(() => Boolean(this.state.canGoBack) && this.onWebViewBackPress())
    this.tellLoginState()
    this.afterInteractions(() => this.fixAddress())
  }

  override onUnLoad() {
    super.onUnLoad()
    // Built before the wait, so it holds the address as it was when the page unloaded.
    const event = { page: 'WebViewPage', params: { url: this.state.sourceUrlWithUserInfo } }
    runAfterInteractions(() => deviceEvents.emit(EventNames.COMPONENT_WILL_UNMUONT, event))
  }

  private fixAddress() {
    // Remembers whose data the address is built with; askForLogin compares against it to decide
    // whether a new address is needed.
    this.userInAddress = loginStore.isLogin ? loginStore.userInfo : undefined
    this.setState({ sourceUrlWithUserInfo: this.getSourceUrlWithUserInfo(textOf(this.props.sourceUrl) ?? '') })
  }

  private getSourceUrlWithUserInfo(link: string) {
    const { isThirdPart, needDeviceFlag = true } = this.props
    const address = securePage(link)
    // Such an address is returned exactly as it came, without even the change that securePage may
    // have made.
    if (isThirdPart || !isOwnPage(address)) return link
    const user = loginStore.isLogin ? loginStore.userInfo : null
    // Signed in on Android, an own page gets token, userCode, sourceChannel, device=RN and pf=0.
    // For a visitor with needDeviceFlag off, only pf=0 is added, since spreading null or false
    // adds nothing.
    return appendFields(address, {
      ...(user && { token: user.token, userCode: user.userCode, sourceChannel: appConf.sourceChannel }),
      ...(needDeviceFlag && { device: 'RN' }),
      pf: platform()
    })
  }

  private sendToBridge(reply: WebViewBridgeReply) {
    this.webView.current?.sendToBridge(reply)
  }

  private async tellLoginState() {
    const answer = await loginStore.checkLogin()
    if (this.props.isThirdPart) return
    const { token, userCode } = answer?.userInfo ?? {}
    // The page reads 0 as signed in and -1 as not. For a visitor token and userCode are undefined,
    // and JSON leaves them out.
    const result = answer?.isLogin ? 0 : -1
    this.sendToBridge({ requestID: REQUEST_ID.REQUEST_LOGIN_STATE, result, token, userCode, platform: platform() })
  }

  /**
   * The web page learns from its new address who has signed in. One that asks for nothing else also gets a renewed token,
   * as its own may have run out.
   */
  private async askForLogin(news: 'userCode' | 'token') {
    const answer = await loginStore.checkLogin({ autoPull: true })
    // If the same person comes back with a renewed token, 'token' builds a new address and
    // 'userCode' doesn't. Someone who was a visitor when the address was built differs in both.
    if (answer?.isLogin && answer.userInfo[news] !== this.userInAddress?.[news]) this.fixAddress()
    return answer?.isLogin
  }

  private async shareFromH5({ title, desc, url, img }: WebMessage) {
    const path = appendFields(textOf(url) ?? '', { ...(await askSharer()), sourceChannel: appConf.sourceChannel })
    // The image is saved first because the card needs its local address; if that fails, a toast
    // ends the share before any card is made.
    NativeInterface.requestImageSave('url', 'local', textOf(img) ?? '', (isSaved, hdImageUri) => {
      if (!isSaved) return Toast.show('分享失败')
      const card = { title: textOf(title), desc: textOf(desc), path, hdImageUri }
      nativeShareManager.requestShareV2(NativeShareType.WX_MINI, NativeShareTarget.WX_FRIEND, card, (result) => {
        if (!result) Toast.show('分享失败')
        this.sendToBridge({ requestID: REQUEST_ID.REQUEST_SHARE_RESULT, result })
      })
    })
  }

  private async openScene(message: WebMessage) {
    const target = sceneOfMessage(message)
    // A message that matches no scene is dropped here. Asking by 'userCode' spares the web page a
    // reload when only the token has changed.
    if (!target || (target.needLogin && !(await this.askForLogin('userCode')))) return
    // The login may have taken a while, and a page that is no longer on top must not open another
    // over the present one.
    if (this.isOnTop) NavigationHelper.open(target.scene, target.params)
  }

  private readonly onMessage = (message: WebMessage) => {
    // Number lets an id sent as text match as well. A missing id becomes NaN, equals no case and
    // ends in openScene.
    switch (Number(message.actionID)) {
      case ACTION_ID.ACTION_CURRENT_URI:
        return this.onCurrentUri(message)
      case ACTION_ID.ACTION_SHARE:
        return this.shareFromH5(message)
      case ACTION_ID.ACTION_LOGIN:
        // Only the number 0 as target brings up the login; any other value is ignored.
        return message.target === 0 && this.askForLogin('token')
      case ACTION_ID.ACTION_OPEN_HOST_H5:
        return NativeInterface.goToH5Page(textOf(message.title), textOf(message.url) ?? '', Boolean(message.needShare))
      case BACK_TO_SHOP_HOME:
        return NativeInterface.backToShopHome()
      case ACTION_ID.ACTION_STATISTICS:
        return reportEvent(textOf(message.category), textOf(message.action) ?? 'click', message.value ?? null)
      case ACTION_ID.ACTION_SET_NEED_SHARE:
        return this.setState({ needShare: Boolean(message.needShare) })
      case ACTION_ID.ACTION_SET_TITLE_BAR:
        // Both fields are replaced together: one that the message leaves out becomes undefined and
        // so loses its earlier value.
        return this.setState({
          titleBarBgColor: textOf(message.titleBarBgColor),
          titleBarTheme: textOf(message.titleBarTheme)
        })
      default:
        // Ids without a case above may still name a scene, so they are looked up there.
        return this.openScene(message)
    }
  }

  /** The answer to a press on back, and the one message that is taken from any page. */
  private readonly onCurrentUri = ({ actionID, currentUri }: WebMessage) => {
    // The id is checked again because messages of foreign pages arrive here directly, without the
    // switch. Without a question pending the message has no effect.
    if (actionID !== ACTION_ID.ACTION_CURRENT_URI || !this.isAsking) return
    // Each question allows one step: a repeated answer finds false and is ignored.
    this.isAsking = false
    // The first address is compared in its parsed form, since the page reports its own address as
    // the browser writes it.
    if (this.isOnTop) this.stepBack(currentUri === webAddress(this.state.sourceUrlWithUserInfo)?.href)
  }

  /** A first page that redirected has another address, and yet nothing to go back to. */
  private stepBack(isAtStart: boolean) {
    // The imported goBack leaves this page, while the web view's method of the same name goes back
    // within it.
    if (isAtStart || !this.state.canGoBack) goBack()
    else this.webView.current?.goBack()
  }

  private readonly onWebViewBackPress = () => {
    const webView = this.webView.current
    // False tells the caller that the press wasn't used, as there is no web view to step back in
    // yet.
    if (!webView) return false
    // A page without the bridge's script would never say where it is.
    this.isAsking = appConf.isiOS && Boolean(this.state.isScripted)
    // The question must reach foreign pages too, because the shopper may have followed a link away
    // from the shop.
    if (this.isAsking) webView.sendToAnyPage({ requestID: REQUEST_ID.REQUEST_CURRENT_URI })
    else this.stepBack(false)
    // The press counts as used even while the answer is pending; otherwise the usual way back
    // would run as well.
    return true
  }

  /**
   * Only tells the page of the press; the sharing itself starts with an ACTION_SHARE message.
   */
  private readonly onWebViewSharePress = () => this.sendToBridge({ requestID: REQUEST_ID.REQUEST_SHARE_PRESSED })

  override renderPageContent() {
    const { title, needHistory = true } = this.props
    const { sourceUrlWithUserInfo, canGoBack, needShare, titleBarBgColor, titleBarTheme } = this.state
    // Only undefined means that the address isn't fixed yet; an empty one still draws the title
    // bar, so the shopper can leave.
    if (sourceUrlWithUserInfo === undefined) return null
    return (
      <View style={styles.page}>
        <StatusBar barStyle={titleBarTheme === 'dark' ? 'light-content' : 'dark-content'} />
        <WebViewTitleBar
          title={textOf(title) ?? ''}
          theme={titleBarTheme}
          backgroundColor={titleBarBgColor}
          needCloseButton={needHistory && Boolean(canGoBack || appConf.isiOS)}
          onWebViewBackPress={this.onWebViewBackPress}
          onSharePress={needShare ? this.onWebViewSharePress : undefined}
        />
        <CommonWebView
          ref={this.webView}
          {...settingsIn(this.props)}
          sourceUrl={sourceUrlWithUserInfo}
          needLoading
          injectedScript={bridgeScript}
          onMessage={this.onMessage}
          onForeignMessage={this.onCurrentUri}
          onNavigationStateChange={(navigation) => this.setState(navigation)}
          onLeave={() => this.isOnTop && goBack()}
        />
      </View>
    )
  }
}

export default defineScene(WebViewPage)

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.white } })
