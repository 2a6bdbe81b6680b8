/*
 * Fills the place of a missing page with one of two things, chosen from what the store says: a
 * skeleton while the layout is on its way, or a message with a retry button once it is settled
 * that nothing can be shown.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt, Theme } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { InvalidLayout, statusType } from '../../kit/status/InvalidLayout'
import pageSkeleton from '../../sources/states/page-skeleton.svg'
import tabSkeleton from '../../sources/states/tab-skeleton.svg'
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from '../../toolkit'
import type { WidgetStore } from '../store/WidgetStore'

interface PageStatusProps {
  store: WidgetStore
  /**
   * Only chooses the skeleton's picture.
   */
  isTab?: boolean
  /** The layout is there, but can't be drawn. */
  isBroken?: boolean
  /** A header has taken the upper part of the screen. */
  isBelowHeader?: boolean
  /**
   * Called by the button of either message, for an error and for an empty page.
   */
  onRetry: () => void
  style?: StyleProp<ViewStyle>
}

/** In place of a page that has no widgets: not yet, or none at all. */
export const PageStatus = observer(function PageStatus(props: PageStatusProps) {
  const { store, isTab, isBroken, isBelowHeader, onRetry, style } = props
  // Only an exact false ends the skeleton, so a value that isn't set yet counts as loading. A
  // broken page goes back to the skeleton while the store awaits a layout.
  if (store.widgetLoading !== false || (isBroken && store.awaitsLayout))
    return (
      <ScrollView style={style}>
        <BaseImage source={isTab ? tabSkeleton : pageSkeleton} resizeMode="cover" style={styles.skeleton} />
      </ScrollView>
    )
  const retry = () => ({ onBtnPress: onRetry })
  return (
    <InvalidLayout
      status={store.listError || isBroken ? statusType.HTTP_ERROR : statusType.EMPTY}
      contentConf={{ httpError: retry, empty: retry }}
      style={[styles.status, style]}
      contentContainerStyle={isBelowHeader && styles.nearTop}
      imageStyle={isBelowHeader && styles.smallPicture}
    />
  )
})

const { width } = Theme.devices

/**
 * The skeleton keeps the proportions 750 to 1624: on a screen 375 wide it is 812 high.
 */
const styles = StyleSheet.create({
  nearTop: { paddingVertical: getPt(24) },
  smallPicture: { width: getPt(200), height: getPt(200) },
  skeleton: { width, height: (width * 1624) / 750 },
  status: { backgroundColor: Colors.white }
})
