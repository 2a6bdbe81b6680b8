/*
 * Opens `WidgetContainer` on several layout ids, either as a screen of its own inside `Page` or
 * directly in the gallery's scrolling. The renderers module is imported for its effects alone, so
 * nothing here refers to it by name.
 */
import '../../src/app/renderers'
import { WidgetContainer, type WidgetContainerProps } from '../../src/layout/container/WidgetContainer'
import { StyleSheet, View } from '../../src/toolkit'
import { ScrollerContext } from '../../src/toolkit/ScrollView'
import type { Samples } from './Gallery'

/** A screen of its own: the gallery around it doesn't scroll the page. */
const Page = (props: WidgetContainerProps) => (
  <ScrollerContext value={undefined}>
    <View style={styles.screen}>
      <WidgetContainer {...props} />
    </View>
  </ScrollerContext>
)

/**
 * The last sample goes without `Page`, so it keeps the gallery's own scroller context.
 */
export default {
  'WidgetContainer: a page that grows below its tags': () => <Page layoutId={9002} />,
  'every type of widget': () => <Page layoutId={9001} animationTheme="light" />,
  'a page that is gone': () => <Page layoutId={1} />,
  'inside a page that scrolls by itself': () => <WidgetContainer layoutId={9003} refreshEnable={false} />
} satisfies Samples

/**
 * The fixed height bounds the container, which would otherwise have no screen edge to scroll
 * within.
 */
const styles = StyleSheet.create({ screen: { height: 560, backgroundColor: '#F6F7F8' } })
