/*
 * Draws the SKUs of a product as a wrapping row of chips and reports the skuId of the one pressed.
 * It keeps no selection: the parent passes the chosen SKU in and must pass a new one after
 * onChoose for the mark to move.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { StyleSheet, Text, View } from '../../toolkit'
import type { SkuChoice } from '../viewModels'

interface SkuChoicesProps {
  skuList: SkuChoice[]
  /**
   * Has to be the very object from skuList; a copy with the same skuId would mark no chip.
   */
  selected?: SkuChoice
  /**
   * May be left out, and then the chips are for show.
   */
  onChoose?: (skuId: number) => void
}

/** One chip for each SKU. Those that are sold out can be seen, not chosen. */
export function SkuChoices({ skuList, selected, onChoose }: SkuChoicesProps) {
  return (
    <View style={styles.chips}>
      {skuList.map((sku) => {
        // Compared by identity, not by skuId. A stock of 0 or below disables the chip, and
        // pressing the selected chip does nothing, so onChoose means a real change.
        const [isSelected, isSoldOut] = [sku === selected, sku.stock <= 0]
        return (
          <CenterTouchable
            key={sku.skuId}
            throttleDisabled
            aria-selected={isSelected}
            disabled={isSoldOut}
            style={[styles.chip, isSelected && styles.selected, isSoldOut && styles.soldOut]}
            onPress={() => isSelected || onChoose?.(sku.skuId)}
          >
            <Text style={[styles.text, isSelected && styles.selectedText, isSoldOut && styles.soldOutText]}>
              {sku.specification}
            </Text>
          </CenterTouchable>
        )
      })}
    </View>
  )
}

/**
 * A chip can be both selected and sold out. It then keeps the brand colour on a dashed border,
 * while its text turns light grey, as soldOutText comes last in the list of styles.
 */
const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: getPt(20) },
  chip: {
    minWidth: getPt(140),
    maxWidth: '100%',
    minHeight: getPt(64),
    paddingHorizontal: getPt(28),
    paddingVertical: getPt(10),
    borderWidth: 1,
    borderColor: Colors.divider.dividerGray,
    borderRadius: getPt(6)
  },
  selected: { borderColor: Colors.brand, backgroundColor: Colors.color_F0FAFB },
  soldOut: { borderStyle: 'dashed' },
  text: { fontSize: FontSizes.f26, color: Colors.text.titleGray },
  selectedText: { color: Colors.brand },
  soldOutText: { color: Colors.text.tipsGrayLight }
})
