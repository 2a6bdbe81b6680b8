/*
 * Lists the categories that can be added and reports the id of the row that is pressed. It keeps
 * no state and marks no choice: what follows a press is up to `selectCategoryChange`. With nothing
 * to list, an empty sheet takes the place of the rows.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import arrow from '../../../sources/icons/arrow-right.svg'
import { Image, ScrollView, StyleSheet, Text, TouchableOpacity } from '../../../toolkit'
import { screen } from '../../../toolkit/screen'
import type { AddableCategory } from '../../store/schemeLists'
import { EmptySheet } from '../sheets/EmptySheet'

interface CategorySelectListProps {
  categoryList: AddableCategory[]
  selectCategoryChange: (categoryId: number) => void
}

/**
 * The id is also the React key of a row, so `categoryList` must hold each category once.
 */
export function CategorySelectList({ categoryList, selectCategoryChange }: CategorySelectListProps) {
  if (categoryList.length === 0) return <EmptySheet desc="暂无更多品类" />
  return (
    <ScrollView bounces={false} contentContainerStyle={styles.list}>
      {categoryList.map(({ categoryId, categoryName }) => (
        <TouchableOpacity key={categoryId} style={styles.row} onPress={() => selectCategoryChange(categoryId)}>
          <Text numberOfLines={1} style={styles.name}>
            {categoryName}
          </Text>
          <Image source={arrow} style={styles.arrow} />
        </TouchableOpacity>
      ))}
    </ScrollView>
  )
}

/**
 * The bottom inset is padding of the content and not of the frame: rows scroll through that strip,
 * and the last one can still be brought above it.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: getPt(32), paddingBottom: screen.bottomInset },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: getPt(104),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.divider.dividerGray
  },
  name: { flex: 1, fontSize: FontSizes.f28, color: Colors.text.titleGray },
  arrow: { width: getPt(28), height: getPt(28) }
})
