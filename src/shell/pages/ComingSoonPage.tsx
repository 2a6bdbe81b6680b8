import { NavigationBar } from '../../kit/bars/NavigationBar'
import { StyleSheet, Text, View } from '../../toolkit'

/** Stands where a screen has no page yet. */
export function ComingSoonPage() {
  return (
    <View style={styles.page}>
      <NavigationBar />
      <Text style={styles.text}>敬请期待</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#F6F7F8' },
  text: { marginTop: 200, textAlign: 'center', color: '#999999' }
})
