/*
 * Draws a category as a grid cell that can be pressed, and the grey outlines that stand in for
 * such cells during a load. Both use the same cell and picture styles, so the grid keeps its shape
 * when the real cells arrive.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'

interface CategoryCellProps {
  name: string
  picture?: string
  onPress: () => void
}

/** A picture over a name, a third of its line wide. */
export function CategoryCell({ name, picture, onPress }: CategoryCellProps) {
  return (
    <TouchableOpacity style={styles.cell} onPress={onPress}>
      <BaseImage source={picture} needDefault style={styles.picture} />
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
    </TouchableOpacity>
  )
}

/** Stands in for so many cells while they load. */
export const CellPlaceholders = ({ count }: { count: number }) =>
  Array.from({ length: count }, (_, index) => (
    <View key={index} style={styles.cell}>
      <View style={[styles.picture, placeholder]} />
      <View style={[styles.nameBar, placeholder]} />
    </View>
  ))

/** The grey of the outlines of whole pages. */
const SKELETON = '#E9EEF1'
/**
 * In a style array the later entry wins: after `styles.picture` this radius of 8 replaces the
 * picture's 6.
 */
export const placeholder = { borderRadius: getPt(8), backgroundColor: SKELETON }

/**
 * Three cells of 33.33% take 99.99% of a line, so the third still fits. The space between them is
 * padding inside that width; a margin would push it down.
 */
const styles = StyleSheet.create({
  cell: { alignItems: 'center', width: '33.33%', paddingHorizontal: getPt(4) },
  picture: { width: getPt(120), height: getPt(120), borderRadius: getPt(6) },
  name: { marginTop: getPt(12), fontSize: FontSizes.f24, color: Colors.text.contentGrayLight },
  nameBar: { width: getPt(96), height: getPt(24), marginTop: getPt(16) }
})
