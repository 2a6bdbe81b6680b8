import { Component, createRef } from 'react'
import { appConf } from '../../foundation/bridge/appConf'
import { Colors } from '../../foundation/theme/Colors'
import { getPt, Theme } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { InvalidLayout, statusType } from '../../kit/status/InvalidLayout'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { StyleSheet, View } from '../../toolkit'
import { CommonWebView } from './CommonWebView'
import { type ContentPageRequest, contentEnv } from './contentAddress'
import type { WebMessage } from './WebViewBridgeEnums'

interface Identity {
  isNewbie: boolean
  /** Left out where it isn't known. */
  isPlusMember?: boolean
  /** Empty for a visitor. */
  token: string
}

/** What the shop tells an article or a manual. */
type ContentWebNotice = Identity | { isPageShow: 1 } | { isPageHide: 1 } | { isLogin: 1; from: unknown }

/** What they tell the shop: a `type`, and the fields of that type. */
export type ContentWebMessage = WebMessage

interface ContentWebViewProps {
  /** Asked once, when it is known who reads. */
  getAddress: (reader: ContentPageRequest) => string | undefined
  /** Every message but the wish to sign in. */
  onMessage: (message: ContentWebMessage) => unknown
  skeleton: string
  /** The skeleton stays although the page has loaded. */
  isWaiting?: boolean
}

interface ContentWebViewState {
  /** Null where no address could be built. */
  webViewUrl?: string | null
  showSkeleton: boolean
}

async function readIdentity(): Promise<Identity> {
  const answer = await loginStore.checkLogin()
  await identityStore.getPlusMemberType()
  await identityStore.getNewbieType()
  const { isNewbie, isPlusMember } = identityStore
  return { isNewbie, isPlusMember, token: (answer?.isLogin && answer.userInfo.token) || '' }
}

/** A page of the content service, which knows its reader and can ask for a login. */
export class ContentWebView extends Component<ContentWebViewProps, ContentWebViewState> {
  override state: ContentWebViewState = { showSkeleton: true }
  private readonly webView = createRef<CommonWebView>()

  override async componentDidMount() {
    const reader = { env: contentEnv(), sourceChannel: appConf.sourceChannel, ...(await readIdentity()) }
    this.setState({ webViewUrl: this.props.getAddress(reader) ?? null })
  }

  notify(notice: ContentWebNotice) {
    this.webView.current?.sendToBridge(notice)
  }

  async refreshH5UserIdentity() {
    this.notify(await readIdentity())
  }

  private async signIn(from: unknown) {
    const answer = await loginStore.checkLogin({ autoPull: true })
    if (answer?.isLogin) this.notify({ isLogin: 1, from })
  }

  private readonly onMessage = (message: ContentWebMessage) =>
    message.type === 'goToLogin' ? this.signIn(message.from) : this.props.onMessage(message)

  override render() {
    const { skeleton, isWaiting } = this.props
    const { webViewUrl, showSkeleton } = this.state
    if (webViewUrl === null) return <InvalidLayout status={statusType.EMPTY} />
    return (
      <View style={styles.view}>
        <CommonWebView
          ref={this.webView}
          sourceUrl={webViewUrl}
          onMessage={this.onMessage}
          onLoadEnd={() => this.setState({ showSkeleton: false })}
        />
        {(showSkeleton || isWaiting) && (
          <View testID="skeleton" style={styles.cover}>
            <BaseImage source={skeleton} style={styles.skeleton} />
          </View>
        )}
      </View>
    )
  }
}

const styles = StyleSheet.create({
  view: { flex: 1 },
  cover: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: Colors.white },
  skeleton: { width: Theme.devices.width, height: getPt(1500) }
})
