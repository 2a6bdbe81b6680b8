/*
 * Draws up to two copies of bars over the top of the page, one for tags or product tabs and one
 * for the anchor bar. StickyBars decides which bar is stuck; both copies observe that and pass
 * presses back to it. They are mounted as soon as the page has a matching widget, before anything
 * is stuck, so that their refs can be driven from layout effects. The tag copy is hidden by style,
 * the anchor copy by a call on its ref.
 */
import { observer } from 'mobx-react'
import { useLayoutEffect } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from '../../toolkit'
import { ErrorBoundary } from '../../toolkit/ErrorBoundary'
import type { WidgetViewModel } from '../model/viewModels'
import { observedRenderer } from './observedRenderer'
import type { PageActions } from './PageActions'
import { renderers } from './renderers'
import type { StickyBars } from './StickyBars'
import { commonProps } from './WidgetRow'
import { WidgetWrapper } from './WidgetWrapper'

interface StickyCopiesProps {
  page: PageActions
  bars: StickyBars
  tabIndex?: number
  /** Style of the tag bar's copy. */
  fixAffixSty?: StyleProp<ViewStyle>
}

type TagsView = Extract<WidgetViewModel, { desc: 'tagBar' | 'tabProduct' }>
const hasTags = (view: WidgetViewModel): view is TagsView => view.desc === 'tagBar' || view.desc === 'tabProduct'

const TagBarCopy = observer(function TagBarCopy({ page, bars, tabIndex, fixAffixSty }: StickyCopiesProps) {
  const { stuckTags } = bars
  const { widgetList } = page.store
  // One mounted copy serves several widgets in turn, so it gets the tags and the chosen index of
  // the newly stuck one here. A layout effect runs before the browser paints, so the previous
  // widget's tags don't flash up.
  useLayoutEffect(() => {
    if (stuckTags) bars.tagBarCopy.current?.resetData(stuckTags, bars.chosenIn(stuckTags))
  }, [bars, stuckTags])

  // With nothing stuck, the last widget with tags stands in, which keeps the hidden copy mounted.
  const view = stuckTags ?? widgetList.findLast(hasTags)
  const TagBar = observedRenderer(renderers.TAG_BAR)
  if (!view || !TagBar) return null
  return (
    <WidgetWrapper
      visibleType={view.visibleType}
      wrapBackgroundColorList={view.wrapBackgroundColorList}
      wrapStyle={[styles.copy, !stuckTags && styles.hidden]}
    >
      <TagBar
        {...commonProps(view, widgetList.indexOf(view), page)}
        ref={bars.tagBarCopy}
        tagBarAbsolute
        defaultCurrent={tabIndex}
        style={fixAffixSty}
        onPressAgain={bars.openAgain}
        onItemPress={bars.pressTagBarCopy}
      />
    </WidgetWrapper>
  )
})

/**
 * `defaultShow` covers the first draw; later changes go through `showAnchorBar`, which tells the
 * bar in the list at the same time.
 */
const AnchorBarCopy = observer(function AnchorBarCopy({ page, bars }: StickyCopiesProps) {
  const { isAnchorBarStuck } = bars
  useLayoutEffect(() => bars.showAnchorBar(isAnchorBarStuck), [bars, isAnchorBarStuck])

  const { widgetList } = page.store
  const view = widgetList.findLast((row) => row.desc === 'anchorBar')
  const AnchorBar = observedRenderer(renderers.ANCHOR_BAR)
  if (!view || !AnchorBar) return null
  return (
    <WidgetWrapper visibleType={view.visibleType} wrapStyle={styles.copy}>
      <AnchorBar
        {...commonProps(view, widgetList.indexOf(view), page)}
        ref={bars.anchorBarCopy}
        defaultShow={isAnchorBarStuck}
        onTabChange={bars.openSection}
      />
    </WidgetWrapper>
  )
})

/** Over the top of the page: the bars that are scrolled away. */
export const StickyCopies = observer(function StickyCopies(props: StickyCopiesProps) {
  // Each copy has its own boundary, so a failure in one leaves the other standing.
  const { stuckTags } = props.bars
  const { widgetList } = props.page.store
  return (
    <>
      <ErrorBoundary resetKey={stuckTags ?? widgetList}>
        <TagBarCopy {...props} />
      </ErrorBoundary>
      <ErrorBoundary resetKey={widgetList}>
        <AnchorBarCopy {...props} />
      </ErrorBoundary>
    </>
  )
})

const styles = StyleSheet.create({
  copy: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 100, paddingTop: 0, paddingHorizontal: 0 },
  hidden: { display: 'none' }
})
