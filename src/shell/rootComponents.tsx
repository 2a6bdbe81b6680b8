import { StyleSheet, Text, View } from '../toolkit'
import { registerRoot } from '../toolkit/roots'

/** The names under which the host opens the shop. The first one holds all screens, each other one a tab page. */
export const rootNames = [
  'RodizEdez',
  'RodizEdez_Home',
  'RodizEdez_Service',
  'RodizEdez_Discovery',
  'RodizEdez_Category',
  'RodizEdez_ShoppingCart',
  'RodizEdez_Equipment',
  'RodizEdez_Mine'
] as const

function Root({ app }: { app?: string }) {
  return (
    <View style={styles.page}>
      <Text style={styles.text}>敬请期待</Text>
      <Text style={styles.name}>{app ?? 'RodizEdez'}</Text>
    </View>
  )
}

export function registerRootComponents() {
  for (const name of rootNames) {
    const app = name === 'RodizEdez' ? undefined : name
    registerRoot(name, (props: object) => <Root app={app} {...props} />)
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#F6F7F8' },
  text: { color: '#2C2C2C' },
  name: { marginTop: 8, fontSize: 12, color: '#999999' }
})
