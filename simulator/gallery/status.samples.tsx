import { LoadingView } from '../../src/kit/status/LoadingView'
import { StyleSheet, View } from '../../src/toolkit'
import type { Samples } from './Gallery'

export default {
  LoadingView: () => (
    <View style={styles.area}>
      <LoadingView fillParent />
    </View>
  )
} satisfies Samples

const styles = StyleSheet.create({ area: { height: 140 } })
