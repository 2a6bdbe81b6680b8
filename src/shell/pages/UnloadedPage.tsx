import { statusBar } from '../../toolkit/StatusBar'
import { BasePage } from '../page/BasePage'
import { FailedScreen } from './FailedScreen'

/** Stands where the network broke while a screen's code was loading, until the next attempt has ended. */
export class UnloadedPage extends BasePage<{ onRetry: () => void }> {
  override onLoad() {
    super.onLoad()
    // The tab before may have left white signs.
    statusBar.setStyle('dark-content')
  }

  override renderPageContent() {
    return <FailedScreen status="noNetwork" canGoBack={this.isPureRN} onRetry={this.props.onRetry} />
  }
}
