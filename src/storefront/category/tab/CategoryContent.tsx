/*
 * Lays out the two sides of the category tab and chooses for each between its skeleton and its
 * content. It holds no state: the page hands in what the store has, and presses go back up through
 * the callbacks. The remaining props, the reference among them, pass through to the right pane by
 * the spread.
 */
import { Colors } from '../../../foundation/theme/Colors'
import type { Id } from '../../../foundation/util/ids'
import { LoadFailure } from '../../../kit/status/LoadFailure'
import { StyleSheet, View } from '../../../toolkit'
import { CategoryLeftList, CategoryLeftSkeleton } from './CategoryLeftList'
import {
  CategoryRightPane,
  type CategoryRightPaneProps,
  CategoryRightSkeleton,
  FAILURE_TEXT
} from './CategoryRightPane'
import type { CategoryLv1Entry } from './categoryRecords'

/** The reference leads to the right pane, while that is drawn. */
interface CategoryContentProps extends CategoryRightPaneProps {
  selectedKey: Id
  categoryLv1Arr: CategoryLv1Entry[]
  categoryError: boolean
  showLeftSkeleton: boolean
  showRightSkeleton: boolean
  onLeftItemPress: (entry: CategoryLv1Entry) => void
  onCategoryRefresh: () => void
}

/** The first-level categories, and beside them what the chosen one holds. Each side loads by itself. */
export function CategoryContent(props: CategoryContentProps) {
  const { selectedKey, categoryLv1Arr, categoryError, showLeftSkeleton, showRightSkeleton } = props
  // Covers both sides, as without first-level categories there is nothing to choose on the left
  // and so nothing to load on the right. A failure of the groups alone is drawn by the right pane,
  // and the left list stays usable.
  if (categoryError) return <LoadFailure desc={FAILURE_TEXT} onRetry={props.onCategoryRefresh} style={styles.white} />
  return (
    <View style={[styles.sides, styles.white]}>
      {showLeftSkeleton ? (
        <CategoryLeftSkeleton />
      ) : (
        <CategoryLeftList {...{ selectedKey, categoryLv1Arr }} onItemPress={props.onLeftItemPress} />
      )}
      <View style={styles.right}>
        {showRightSkeleton ? <CategoryRightSkeleton /> : <CategoryRightPane {...props} />}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  white: { backgroundColor: Colors.white },
  sides: { flex: 1, flexDirection: 'row', overflow: 'hidden' },
  right: { flex: 1 }
})
