/*
 * Draws a column of spaces, each with its name and its number of SKUs, and marks the chosen one.
 * The choice belongs to the owner: a press only reports an id, and the mark moves when
 * `selectSpaceId` comes back changed.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { staysAtTop } from '../../../toolkit/ScrollView'
import type { SchemeSpace } from '../../store/schemeLists'

interface SchemeSpaceListProps {
  spaceCategoryData: SchemeSpace[]
  /**
   * While it is undefined, or an id that isn't in the list, no space is marked.
   */
  selectSpaceId?: number
  /** What the page has room for. More spaces scroll by themselves. */
  maxHeight?: number
  /**
   * Also called for the space that is already chosen; the owner has to cope with a repeat.
   */
  onSpaceIdSelectChange: (spaceId: number) => void
}

/** The rooms of the house. The column moves up with the page until it stands under the title bar. */
export function SchemeSpaceList(props: SchemeSpaceListProps) {
  const { spaceCategoryData, selectSpaceId, maxHeight, onSpaceIdSelectChange } = props
  return (
    <View style={styles.column}>
      <ScrollView role="tablist" style={[styles.spaces, staysAtTop, { maxHeight }]}>
        {spaceCategoryData.map(({ spaceId, spaceName, totalSkuNum }) => {
          const isChosen = spaceId === selectSpaceId
          // A space without a name and with 5 SKUs reads "(5)". Without the fallback the template
          // would print the word undefined or null before the count.
          return (
            <TouchableOpacity
              key={spaceId}
              role="tab"
              aria-selected={isChosen}
              style={[styles.space, isChosen && styles.chosen]}
              onPress={() => onSpaceIdSelectChange(spaceId)}
            >
              {isChosen && <View style={styles.mark} />}
              <Text numberOfLines={2} style={[styles.name, isChosen && styles.chosenName]}>
                {`${spaceName ?? ''}(${totalSkuNum})`}
              </Text>
            </TouchableOpacity>
          )
        })}
      </ScrollView>
    </View>
  )
}

/**
 * `flexGrow: 0` keeps the list from filling the column, whose white goes on below the last space.
 * The mark has no `top`: as an absolute child it is placed by the `justifyContent` of its row,
 * halfway down the 90 units.
 */
const styles = StyleSheet.create({
  column: { width: getPt(168), backgroundColor: Colors.white },
  spaces: { flexGrow: 0 },
  space: { justifyContent: 'center', height: getPt(90), paddingHorizontal: getPt(12) },
  chosen: { backgroundColor: Colors.background },
  mark: {
    position: 'absolute',
    left: 0,
    width: getPt(6),
    height: getPt(28),
    borderRadius: getPt(3),
    backgroundColor: Colors.brand
  },
  name: { fontSize: FontSizes.f26, textAlign: 'center', color: Colors.text.contentGrayLight },
  chosenName: { fontWeight: 'bold', color: Colors.brand }
})
