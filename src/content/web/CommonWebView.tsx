import { Component, createRef } from 'react'
import { readJson } from '../../foundation/util/values'
import { LoadingView } from '../../kit/status/LoadingView'
import { StyleSheet, View } from '../../toolkit'
import { openInSystem } from '../../toolkit/system'
import { WebView, type WebViewProps, type WebViewRef, type WebViewSettings } from '../../toolkit/WebView'
import type { WebMessage } from './WebViewBridgeEnums'
import { isOwnOrigin, openerOf, ownOrigins } from './webAddresses'

interface CommonWebViewProps
  extends WebViewSettings,
    Pick<WebViewProps, 'injectedScript' | 'onNavigationStateChange' | 'onLeave' | 'onLoadEnd'> {
  sourceUrl?: string
  needLoading?: boolean
  /** A message from one of the shop's own pages. */
  onMessage?: (message: WebMessage) => unknown
  /** One from any other page that the shopper has come to. */
  onForeignMessage?: (message: WebMessage) => unknown
}

const defaultSettings: Required<WebViewSettings> = {
  automaticallyAdjustContentInsets: true,
  mediaPlaybackRequiresUserAction: false,
  decelerationRate: 'normal',
  mixedContentMode: 'always',
  scalesPageToFit: true,
  bounces: false
}

/** The web view's settings among some properties. A link may carry others, a script for one, that must not get there. */
export const settingsIn = (props: WebViewSettings): WebViewSettings =>
  Object.fromEntries(Object.entries(props).filter(([name]) => Object.hasOwn(defaultSettings, name)))

function shouldLoad(address: string) {
  const opener = openerOf(address)
  if (opener === 'system') openInSystem(address)
  return opener === 'webView'
}

/** A web page that talks with the shop in JSON. Whether it is one of the shop's own is judged anew at each message. */
export class CommonWebView extends Component<CommonWebViewProps, { loadedUrl?: string }> {
  override state: { loadedUrl?: string } = {}
  private readonly webView = createRef<WebViewRef>()

  goBack() {
    this.webView.current?.goBack()
  }

  /** Reaches the page only while it is one of the shop's own. */
  sendToBridge(message: object) {
    this.webView.current?.post(JSON.stringify(message), ownOrigins())
  }

  /** For what tells nothing about the shopper. */
  sendToAnyPage(message: object) {
    this.webView.current?.post(JSON.stringify(message), 'any')
  }

  private readonly receive = async (text: unknown, origin: string) => {
    const message = typeof text === 'string' ? readJson(text) : undefined
    if (typeof message !== 'object' || !message) return
    const { onMessage, onForeignMessage } = this.props
    try {
      await (isOwnOrigin(origin) ? onMessage : onForeignMessage)?.(message as WebMessage)
    } catch (error) {
      console.debug('解析数据失败', error)
    }
  }

  private readonly endLoad = () => {
    this.setState({ loadedUrl: this.props.sourceUrl })
    this.props.onLoadEnd?.()
  }

  override render() {
    const { sourceUrl = '', needLoading, injectedScript, onNavigationStateChange, onLeave } = this.props
    const isLoading = sourceUrl && openerOf(sourceUrl) === 'webView' && this.state.loadedUrl !== sourceUrl
    return (
      <View style={styles.view}>
        <WebView
          ref={this.webView}
          {...defaultSettings}
          {...settingsIn(this.props)}
          {...{ injectedScript, onNavigationStateChange, onLeave }}
          url={sourceUrl}
          onShouldStartLoad={shouldLoad}
          onMessageFromAnyPage={this.receive}
          onLoadEnd={this.endLoad}
        />
        {needLoading && isLoading ? <LoadingView fillParent /> : null}
      </View>
    )
  }
}

const styles = StyleSheet.create({ view: { flex: 1 } })
