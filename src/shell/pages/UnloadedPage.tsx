import { NavigationBar } from '../../kit/bars/NavigationBar'
import { InvalidLayout } from '../../kit/status/InvalidLayout'
import { StyleSheet, View } from '../../toolkit'
import { statusBar } from '../../toolkit/StatusBar'
import { BasePage } from '../page/BasePage'

/** Stands where the network broke while a screen's code was loading, until the next attempt has ended. */
export class UnloadedPage extends BasePage<{ onRetry: () => void }> {
  override onLoad() {
    super.onLoad()
    // The tab before may have left white signs.
    statusBar.setStyle('dark-content')
  }

  override renderPageContent() {
    return (
      <View style={styles.page}>
        <NavigationBar needLeftButton={this.isPureRN} />
        <InvalidLayout status="noNetwork" contentConf={this.retry} />
      </View>
    )
  }

  private readonly retry = { noNetwork: () => ({ onBtnPress: this.props.onRetry }) }
}

const styles = StyleSheet.create({ page: { flex: 1 } })
