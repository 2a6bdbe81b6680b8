import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import { Theme } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { InvalidLayout, statusType } from '../../kit/status/InvalidLayout'
import pageSkeleton from '../../sources/states/page-skeleton.svg'
import tabSkeleton from '../../sources/states/tab-skeleton.svg'
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from '../../toolkit'
import type { WidgetStore } from '../store/WidgetStore'

interface PageStatusProps {
  store: WidgetStore
  isTab: boolean
  /** The layout is there, but can't be drawn. */
  isBroken?: boolean
  onRetry: () => void
  style?: StyleProp<ViewStyle>
}

/** In place of a page that has no widgets: not yet, or none at all. */
export const PageStatus = observer(function PageStatus({ store, isTab, isBroken, onRetry, style }: PageStatusProps) {
  const awaitsFreshLayout = isBroken && store.isStorageDatum && !store.listError
  if (store.widgetLoading !== false || awaitsFreshLayout)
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
    />
  )
})

const { width } = Theme.devices

const styles = StyleSheet.create({
  skeleton: { width, height: (width * 1624) / 750 },
  status: { backgroundColor: Colors.white }
})
