/*
 * Lays out the brand's promises as one row of small icons with a text beside each, and draws
 * nothing for an empty or absent list.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import type { RendererProps } from '../../layout/container/renderer'
import { StyleSheet, Text, View } from '../../toolkit'

/** What the brand stands for, in a few words each. */
export function BrandEndorsementWidget({ itemList = [] }: Partial<RendererProps<'BRAND_ENDORSEMENT'>>) {
  // The entries carry no id that is read here, so their index is the key. That holds as long as
  // they keep no state and aren't reordered.
  if (!itemList.length) return null
  return (
    <View style={styles.row}>
      {itemList.map(({ img, name }, index) => (
        <View key={index} style={styles.entry}>
          <BaseImage source={img} size={getPt(32)} />
          <Text style={styles.name}>{name}</Text>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: getPt(32),
    paddingVertical: getPt(16)
  },
  entry: { flexDirection: 'row', alignItems: 'center', columnGap: getPt(6) },
  name: { fontSize: FontSizes.f24, lineHeight: getPt(34), color: Colors.text.contentGrayLight }
})
