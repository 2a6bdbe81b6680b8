import { observer } from 'mobx-react'
import { useContext } from 'react'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { LoadingFooter } from '../../kit/status/LoadingFooter'
import { StyleSheet, Text, View } from '../../toolkit'
import type { WidgetStore } from '../store/WidgetStore'
import { PageContext } from './PageActions'
import { PageStatus } from './PageStatus'

export interface PageFooterProps {
  store: WidgetStore
  /** For a page whose own ground is too dark for grey. It holds where the last widget brings no ground. */
  endTextColor?: string
}

/** Below the last widget, on the ground that this ends with. */
export const PageFooter = observer(function PageFooter({ store, endTextColor }: PageFooterProps) {
  const page = useContext(PageContext)
  if (store.hasLostTag) return <PageStatus store={store} isBroken isBelowHeader onRetry={() => store.askAgain()} />
  if (store.awaitsLayout || store.widgetCanLoadMore || page?.awaited) return <LoadingFooter />
  const backgroundColor = store.widgetList.at(-1)?.wrapBackgroundColorList.at(-1)
  const color = (!backgroundColor && endTextColor) || 'rgba(0, 0, 0, 0.3)'
  return (
    <View style={[styles.footer, { backgroundColor }]}>
      <Text style={[styles.text, { color }]}>没有更多内容</Text>
    </View>
  )
})

const styles = StyleSheet.create({
  footer: { alignItems: 'center', justifyContent: 'center', height: getPt(98) },
  text: { fontSize: FontSizes.f24 }
})
