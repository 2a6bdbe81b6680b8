/*
 * Draws the entries as rows of a grid whose column count comes from the layout as text. The count
 * selects a frame and an entry style from a map, the list is cut into rows of that length, and
 * each row's height and margins depend on its place. A press passes on the column within the row,
 * not the index in the whole list.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt, Theme } from '../../foundation/theme/Theme'
import { ArrayUtil } from '../../foundation/util/ArrayUtil'
import { PressArea } from '../../kit/controls/PressArea'
import { BaseImage } from '../../kit/images/BaseImage'
import type { RendererProps } from '../../layout/container/renderer'
import { StyleSheet, Text, View } from '../../toolkit'

/** The grid of round entries below the banners, four or five in a row. */
export function NavigationWidget(props: Partial<RendererProps<'NAVIGATION'>>) {
  const { itemList = [], color, headerImage, listsTyle, onItemPress } = props
  if (!itemList.length) return null
  // An empty or missing value means five. "3" and "0" are kept as numbers but have no entry in the
  // map, so the grid gets no rows. This also keeps a column count of 0 away from the grouping.
  const columns = Number(listsTyle || 5)
  const grid = grids.get(columns)
  const rows = grid ? ArrayUtil.group(itemList, columns) : []
  // A single row is 184 units high, while the rows of a taller grid are 138 each and differ in
  // their margins.
  const placeOf = (row: number) => (rows.length === 1 ? styles.onlyRow : row === 0 ? styles.firstRow : styles.laterRow)
  return (
    <View style={[styles.grid, grid?.frame]}>
      {headerImage ? <BaseImage source={headerImage} style={styles.ground} /> : null}
      {rows.map((entries, row) => (
        <View key={entries[0]?.key} style={styles.row}>
          {entries.map((item, column) => (
            <PressArea
              key={item.key}
              style={[styles.entry, placeOf(row), grid?.entry]}
              onPress={onItemPress && (() => onItemPress(column, item))}
            >
              <BaseImage resizeMode="cover" source={item.img} size={getPt(92)} />
              {item.name ? (
                <Text numberOfLines={1} style={[styles.name, { color: color || Colors.text.contentGray }]}>
                  {item.name}
                </Text>
              ) : null}
            </PressArea>
          ))}
          {/* The last row keeps the columns of the rows above it. */}
          {row > 0 &&
            Array.from({ length: columns - entries.length }, (_, place) => <View key={place} style={grid?.entry} />)}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  grid: { paddingTop: getPt(20), paddingHorizontal: getPt(24) },
  fourColumns: { paddingTop: 0, paddingHorizontal: getPt(32) },
  ground: { position: 'absolute', top: 0, left: 0, width: Theme.devices.width },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  entry: { alignItems: 'center' },
  share: { flex: 1 },
  fixed: { width: getPt(144) },
  onlyRow: { height: getPt(184), paddingTop: getPt(32) },
  firstRow: { height: getPt(138), marginTop: getPt(32) },
  laterRow: { height: getPt(138), marginTop: getPt(20), marginBottom: getPt(14) },
  name: { marginTop: getPt(12), maxWidth: '100%', fontSize: FontSizes.f24, lineHeight: getPt(34) }
})

/**
 * This has to stay below the styles, which it reads while the module loads. The component above
 * reads it at render, when both exist. Another column count needs an entry here.
 */
const grids = new Map([
  [4, { frame: styles.fourColumns, entry: styles.fixed }],
  [5, { frame: undefined, entry: styles.share }]
])
