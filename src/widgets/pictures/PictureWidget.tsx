/*
 * Shows the first four pictures of a list side by side and drops the rest. Each press tells the
 * index, the item and how many pictures are shown.
 */
import { getPt, Theme } from '../../foundation/theme/Theme'
import { PressArea } from '../../kit/controls/PressArea'
import { BaseImage } from '../../kit/images/BaseImage'
import type { RendererProps } from '../../layout/container/renderer'
import { StyleSheet, View } from '../../toolkit'

/** By how many pictures share the row, in design units. */
const widths = [710, 348, 226, 166]

/** One row of up to four pictures. */
export function PictureWidget({ itemList = [], isCompact, onItemPress }: Partial<RendererProps<'PICTURE'>>) {
  const pictures = itemList.slice(0, widths.length)
  const count = pictures.length
  if (!count) return null
  // Compact rows split the device width without gaps or round corners. Otherwise the widths leave
  // gaps within 710 units: two pictures take 2 × 348 = 696, which leaves 14 between them.
  const width = isCompact ? Theme.devices.width / count : getPt(widths[count - 1] ?? 0)
  return (
    <View style={[styles.row, isCompact && styles.compact]}>
      {pictures.map((item, index) => (
        <PressArea key={item.key} onPress={onItemPress && (() => onItemPress(index, item, count))}>
          <BaseImage resizeMode="stretch" source={item.img} style={[{ width }, !isCompact && styles.round]} />
        </PressArea>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  compact: { justifyContent: 'center' },
  round: { borderRadius: getPt(12) }
})
