/*
 * Draws what the chosen category holds: an optional ad on top, then titled groups of picture
 * cells, all in one scroll view. A failure or an empty category replaces the whole pane. Cells
 * report their key alone, and the caller looks up the record and link behind it. The reference
 * lets the caller reset the scrolling when the category changes.
 */
import { type Ref, useImperativeHandle, useRef } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { WrapFlowBox } from '../../../kit/controls/WrapFlowBox'
import { BaseImage } from '../../../kit/images/BaseImage'
import { LoadFailure } from '../../../kit/status/LoadFailure'
import { ScrollView, type ScrollViewRef, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { CategoryCell, CellPlaceholders, placeholder } from '../CategoryCell'
import { NoGoodsYet } from '../statusViews'
import type { CategorySubGroup } from './categoryRecords'

export interface CategoryRightPaneRef {
  scrollToTop(): void
}

export interface CategoryRightPaneProps {
  categorySubLvArr: CategorySubGroup[]
  /** Empty without an ad. */
  adImg: string
  subCategoryError: boolean
  onSubCategoryRefresh: () => void
  onAdPress: () => void
  /**
   * The key joins the ids of category, group and cell, for example 1_2_3, so equal cell ids in two
   * groups stay apart.
   */
  onRightItemPress: (key: string) => void
  ref?: Ref<CategoryRightPaneRef>
}

export const FAILURE_TEXT = '加载失败，请检查网络'

export function CategoryRightPane(props: CategoryRightPaneProps) {
  const { categorySubLvArr, adImg, subCategoryError, onSubCategoryRefresh, onAdPress, onRightItemPress, ref } = props
  const scroller = useRef<ScrollViewRef>(null)
  // The scroll view is looked up at the call, not when the handle is made. While a failure or the
  // empty view is drawn there is none, and the call does nothing. The hooks stand above the early
  // returns because React needs them in every render.
  useImperativeHandle(ref, () => ({ scrollToTop: () => scroller.current?.scrollTo({ y: 0, animated: false }) }))

  // Must come before the check for emptiness: after a failed load the groups are an empty array
  // too, and would read as a category without goods.
  if (subCategoryError) return <LoadFailure desc={FAILURE_TEXT} onRetry={onSubCategoryRefresh} />
  // An ad alone doesn't fill the pane: without groups it isn't drawn either.
  if (categorySubLvArr.length === 0) return <NoGoodsYet />
  return (
    <ScrollView ref={scroller} showsVerticalScrollIndicator={false} contentContainerStyle={[styles.pane, styles.end]}>
      {adImg ? (
        <TouchableOpacity accessibilityLabel="热销推荐" onPress={onAdPress}>
          <BaseImage source={adImg} style={styles.ad} />
        </TouchableOpacity>
      ) : null}
      {categorySubLvArr.map((group) => (
        <View key={group.key}>
          <Text numberOfLines={1} style={styles.title}>
            {group.name}
          </Text>
          <WrapFlowBox style={styles.cells}>
            {group.children.map(({ key, name, picture }) => (
              <CategoryCell key={key} name={name} picture={picture} onPress={() => onRightItemPress(key)} />
            ))}
          </WrapFlowBox>
        </View>
      ))}
    </ScrollView>
  )
}

/**
 * Uses the pane's own measures for the ad, titles and cells, so little moves when the content
 * comes. The counts double as keys and must therefore differ from each other.
 */
export const CategoryRightSkeleton = () => (
  <View testID="placeholder" style={styles.pane}>
    <View style={[placeholder, styles.ad]} />
    {[3, 5].map((count) => (
      <View key={count}>
        <View style={[placeholder, styles.titleBar]} />
        <WrapFlowBox style={styles.cells}>
          <CellPlaceholders count={count} />
        </WrapFlowBox>
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  pane: { width: getPt(538), marginLeft: getPt(8), paddingTop: getPt(20), gap: getPt(40) },
  /** The last line can be scrolled clear of the service button. */
  end: { paddingBottom: getPt(160) },
  ad: { width: getPt(538), height: getPt(188), borderRadius: getPt(12) },
  title: { fontSize: FontSizes.f28, fontWeight: 'bold', color: Colors.text.titleGray },
  titleBar: { width: getPt(120), height: getPt(32) },
  cells: { marginTop: getPt(24), rowGap: getPt(32) }
})
