/*
 * Combines the bar and the error view without keeping any state: the caller picks the status and
 * decides about the button in the bar.
 */
import { Component } from 'react'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { InvalidLayout } from '../../kit/status/InvalidLayout'
import { StyleSheet, View } from '../../toolkit'

interface FailedScreenProps {
  status: 'noNetwork' | 'httpError'
  /**
   * `UnloadedPage` passes its `isPureRN`, so the bar has no left button where that is false.
   */
  canGoBack: boolean
  onRetry: () => void
}

/** The plain bar over the error view, in place of a screen. */
export class FailedScreen extends Component<FailedScreenProps> {
  override render() {
    const { status, canGoBack, onRetry } = this.props
    return (
      <View style={styles.page}>
        <NavigationBar needLeftButton={canGoBack} />
        <InvalidLayout status={status} contentConf={{ httpError: () => ({ onBtnPress: onRetry }) }} />
      </View>
    )
  }
}

const styles = StyleSheet.create({ page: { flex: 1 } })
