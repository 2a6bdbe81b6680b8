import { Colors } from '../../foundation/theme/Colors'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { LoadFailure } from '../../kit/status/LoadFailure'
import { StatusBar, StyleSheet, View } from '../../toolkit'

interface FailedDetailProps {
  title: string
  desc?: string
  canRefresh?: boolean
  onRetry: () => void
}

/** In place of a detail page, whose own title lies white over its coloured head. */
export const FailedDetail = ({ title, ...failure }: FailedDetailProps) => (
  <View style={styles.page}>
    <StatusBar barStyle="dark-content" />
    <NavigationBar title={title} noLine style={styles.bar} />
    <LoadFailure {...failure} />
  </View>
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  bar: { backgroundColor: Colors.white }
})
