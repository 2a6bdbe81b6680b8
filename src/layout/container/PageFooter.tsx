import { observer } from 'mobx-react'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { LoadingFooter } from '../../kit/status/LoadingFooter'
import { StyleSheet, Text, View } from '../../toolkit'
import type { WidgetStore } from '../store/WidgetStore'

/** Below the last widget, on the ground that this ends with. */
export const PageFooter = observer(function PageFooter({ store }: { store: WidgetStore }) {
  if (store.widgetCanLoadMore) return <LoadingFooter />
  return (
    <View style={[styles.footer, { backgroundColor: store.widgetList.at(-1)?.wrapBackgroundColorList.at(-1) }]}>
      <Text style={styles.text}>没有更多内容</Text>
    </View>
  )
})

const styles = StyleSheet.create({
  footer: { alignItems: 'center', justifyContent: 'center', height: getPt(98) },
  text: { fontSize: FontSizes.f24, color: 'rgba(0, 0, 0, 0.3)' }
})
