import { StyleSheet, Text, View } from '../toolkit'

export function AppRoot({ app = 'RodizEdez' }: { app?: string }) {
  return (
    <View style={styles.page}>
      <Text style={styles.text}>敬请期待</Text>
      <Text style={styles.name}>{app}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#F6F7F8' },
  text: { color: '#2C2C2C' },
  name: { marginTop: 8, fontSize: 12, color: '#999999' }
})
