import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { UrlUtil } from '../../foundation/util/UrlUtil'
import { agreementAddress } from '../../settings'
import { WebView } from '../../toolkit/WebView'
import { BasePage } from '../page/BasePage'
import { defineScene } from '../page/defineScene'
import { NavigationHelper } from '../router/NavigationHelper'

interface AgreementProps {
  protocolId?: string | number
  versionId?: string | number
}

/** An address that changes once a second, so that a corrected text is read at once. */
export function agreementUrl({ protocolId, versionId }: AgreementProps, now: number) {
  const url = NativeInterface.isTestEnv() ? agreementAddress.test : agreementAddress.production
  const query = {
    ...(protocolId && { protocolId, itemStamp: Math.floor(now / 1000) * 1000 }),
    ...(versionId && versionId !== 'null' && { versionId })
  }
  return Object.keys(query).length > 0 ? UrlUtil.stringifyUrl({ url, query }) : url
}

/** One agreement. The web page has a title bar of its own, whose back button reports here. */
export class AgreementDetailPage extends BasePage<AgreementProps, { webViewUrl: string }> {
  override state = { webViewUrl: '' }

  override onLoad() {
    super.onLoad()
    this.setState({ webViewUrl: agreementUrl(this.props, Date.now()) })
  }

  override renderPageContent() {
    const { webViewUrl } = this.state
    return webViewUrl && <WebView url={webViewUrl} onMessage={this.onWebviewMessage} />
  }

  /** The web page hears presses also while it slides out. */
  private onWebviewMessage = () => this.isOnTop && NavigationHelper.pop()
}

export default defineScene(AgreementDetailPage)
