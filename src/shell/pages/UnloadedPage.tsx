import { statusBar } from '../../toolkit/StatusBar'
import { BasePage } from '../page/BasePage'
import { defineScene } from '../page/defineScene'
import { FailedScreen } from './FailedScreen'

/** Stands where the network broke while a screen's code was loading, until the next attempt has ended. */
class Page extends BasePage<{ onRetry: () => void }> {
  override onLoad() {
    super.onLoad()
    // The tab before may have left white signs.
    statusBar.setStyle('dark-content')
  }

  /** The screen itself has not been seen. */
  autoShowStatistics() {}
  autoHideStatistics() {}

  override renderPageContent() {
    return <FailedScreen status="noNetwork" canGoBack={this.isPureRN} onRetry={this.props.onRetry} />
  }
}

export class UnloadedPage extends defineScene(Page) {}
