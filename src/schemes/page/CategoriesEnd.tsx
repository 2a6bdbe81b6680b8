/*
 * Closes the list of categories with a footer that says there is no more, or, when there are none,
 * fills the place with an empty state whose button adds the first.
 */
import { getPt } from '../../foundation/theme/Theme'
import { InvalidLayout, statusType } from '../../kit/status/InvalidLayout'
import { NoMoreFooter } from '../../kit/status/NoMoreFooter'
import { StyleSheet, View } from '../../toolkit'

/** Under the last category, or in the place of the first. */
export function CategoriesEnd({ isEmpty, onAdd }: { isEmpty: boolean; onAdd: () => void }) {
  if (!isEmpty) return <NoMoreFooter textVal="没有更多内容" />
  // The wrapper keeps arguments of the press away from onAdd.
  const contentConf = { empty: () => ({ desc: '暂无商品', btnDesc: '去添加', onBtnPress: () => onAdd() }) }
  return (
    <View style={styles.empty}>
      <InvalidLayout status={statusType.EMPTY} contentConf={contentConf} contentContainerStyle={styles.content} />
    </View>
  )
}

const styles = StyleSheet.create({ empty: { height: getPt(640) }, content: { paddingTop: getPt(40) } })
