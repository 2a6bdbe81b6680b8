import {
  Children,
  isValidElement,
  type ReactElement,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
  useState
} from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from '../../toolkit'
import { runAfterInteractions } from '../../toolkit/interactions'
import { Pager, type PagerRef } from '../../toolkit/Pager'
import { UnderlineTabBar, type UnderlineTabBarProps } from './UnderlineTabBar'

interface UnderlineTabViewProps<Page extends { tabLabel?: string } = { tabLabel?: string }>
  extends Pick<UnderlineTabBarProps, 'activeColor' | 'inactiveColor' | 'tabLabelStyle' | 'tabBarUnderlineStyle'> {
  /** Nothing is drawn until it is known. */
  initialPage?: number | null
  /** Turns to this page whenever it changes. */
  page?: number
  /** Pages change by the labels only. */
  locked?: boolean
  /** Called whenever another page becomes the current one, by a press, a swipe or a call. */
  onTabPress?: (index: number) => void
  /** Draws the tab of a page, whose properties it gets, in place of its label. */
  renderTab?: (page: Page, index: number, isActive: boolean) => ReactNode
  tabBarPosition?: 'top' | 'bottom'
  /** Style of the tab bar. */
  styles?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
  /** One page for each tab, labelled by its property `tabLabel`. */
  children?: ReactNode
  ref?: Ref<UnderlineTabViewRef>
}

export interface UnderlineTabViewRef {
  goToPage(index: number): void
}

/** Pages to swipe through under a bar with their labels. All pages stay mounted. */
export function UnderlineTabView<Page extends { tabLabel?: string }>(props: UnderlineTabViewProps<Page>) {
  const { initialPage } = props
  return initialPage == null ? null : <OpenTabView {...props} initialPage={initialPage} />
}

function OpenTabView<Page extends { tabLabel?: string }>(props: UnderlineTabViewProps<Page> & { initialPage: number }) {
  const { initialPage, page, locked, onTabPress, renderTab, tabBarPosition, style, children, ref } = props
  const { activeColor, inactiveColor, tabLabelStyle, tabBarUnderlineStyle } = props
  const pages = useMemo(() => Children.toArray(children).filter(isValidElement<Page>), [children])
  const pager = useRef<PagerRef>(null)
  const [current, setCurrent] = useState(Math.min(Math.max(initialPage, 0), Math.max(pages.length - 1, 0)))
  const mountedPages = useMountedPages(pages, current)

  const goToPage = (index: number) => pager.current?.scrollTo(index, Math.abs(index - current) === 1)
  useImperativeHandle(ref, () => ({ goToPage }))
  useEffect(() => {
    if (page !== undefined) goToPage(page)
  }, [page])

  const select = (index: number) => {
    setCurrent(index)
    onTabPress?.(index)
  }
  const drawTab = (index: number, isActive: boolean) =>
    renderTab?.((pages[index] as ReactElement<Page>).props, index, isActive)
  return (
    <View style={[styles.box, tabBarPosition === 'bottom' && styles.barAtBottom, style]}>
      <UnderlineTabBar
        {...{ current, activeColor, inactiveColor, tabLabelStyle, tabBarUnderlineStyle }}
        labels={pages.map(({ props: { tabLabel = '' } }) => tabLabel)}
        renderTab={renderTab && drawTab}
        style={props.styles}
        onPress={goToPage}
      />
      <Pager ref={pager} initialPage={current} scrollEnabled={!locked} style={styles.pages} onPageSelected={select}>
        {mountedPages}
      </Pager>
    </View>
  )
}

/** The page that shows comes first; the others follow while nothing moves. */
function useMountedPages(pages: ReactElement[], current: number) {
  const [first] = useState(current)
  const [isFirstShown, setFirstShown] = useState(false)
  useEffect(() => runAfterInteractions(() => setFirstShown(true)).cancel, [])
  const needsAll = isFirstShown || current !== first
  return useMemo(
    () => pages.map((page, index) => (needsAll || index === first ? page : <View key={page.key} />)),
    [pages, needsAll, first]
  )
}

const styles = StyleSheet.create({
  box: { flex: 1 },
  barAtBottom: { flexDirection: 'column-reverse' },
  pages: { flex: 1 }
})
