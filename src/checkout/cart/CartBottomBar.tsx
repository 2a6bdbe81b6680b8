/*
 * Draws the bar below the cart, which has two modes. Normally it shows the sums and the button to
 * settle; in edit mode the sums give way and the button deletes. It keeps no state and calculates
 * nothing: sums and selection come in as props, and presses go out through the callbacks.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { Price } from '../../kit/cards/Price'
import { CheckBox } from '../../kit/controls/CheckBox'
import { GradientButton } from '../../kit/controls/GradientButton'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import type { PreviewPriceReply } from './cartReply'

interface CartBottomBarProps {
  total: PreviewPriceReply
  isEditMode: boolean
  /**
   * Without it the whole "select all" part is left out, the box as well as its label.
   */
  canSelect: boolean
  isAllSelected: boolean
  /**
   * Takes the state to go to, not the present one: with everything selected, a press on the label
   * passes false.
   */
  onSelectAll: (isOn: boolean) => void
  onSettle: () => void
  onDelete: () => void
}

/**
 * The bar's own style uses this value too, so whoever imports it gets the height that is drawn.
 */
export const BOTTOM_BAR_HEIGHT = getPt(120)

/**
 * The three sums are shown as they arrive. With a price of 100, a discount of 20 and a payment of
 * 80, the large figure is 80 and the small ones are 100 and 20. Without a discount, or with one of
 * 0, the whole small line goes, the price before discount included. A missing payment is shown as
 * 0.
 */
function Total({ price, discount, paymentPrice }: PreviewPriceReply) {
  return (
    <View style={styles.total}>
      <Price label={<Text style={styles.label}>合计：</Text>} value={paymentPrice ?? 0} size={34} signSize={24} />
      {discount ? (
        <View style={styles.details}>
          {price ? <Text style={styles.detail}>{readable`总额：¥${price}`}</Text> : null}
          <Text style={styles.detail}>{readable`  优惠减：¥${discount}`}</Text>
        </View>
      ) : null}
    </View>
  )
}

/**
 * The middle box stays in edit mode, though empty, because its `flex: 1` keeps the button at the
 * right edge. The two keys differ so that React mounts a new button on a change of mode instead of
 * reusing the one under the finger.
 */
export function CartBottomBar({ total, isEditMode, canSelect, isAllSelected, ...props }: CartBottomBarProps) {
  return (
    <View style={styles.bar}>
      {canSelect && (
        <TouchableOpacity style={styles.all} onPress={() => props.onSelectAll(!isAllSelected)}>
          <CheckBox accessibilityLabel="全选" checked={isAllSelected} onSelect={props.onSelectAll} />
          <Text style={styles.allText}>全选</Text>
        </TouchableOpacity>
      )}
      <View style={styles.middle}>{!isEditMode && <Total {...total} />}</View>
      {isEditMode ? (
        <GradientButton key="delete" desc="删除" colorArr={[Colors.red, Colors.red]} onPress={props.onDelete} />
      ) : (
        <GradientButton key="settle" desc="去结算" onPress={props.onSettle} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: BOTTOM_BAR_HEIGHT,
    paddingRight: getPt(20),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.divider.dividerGray,
    backgroundColor: Colors.white
  },
  all: { flexDirection: 'row', alignItems: 'center', gap: getPt(12), height: '100%', paddingLeft: getPt(44) },
  allText: { fontSize: FontSizes.f26, color: Colors.text.contentGray },
  middle: { flex: 1, marginLeft: getPt(8), marginRight: getPt(16) },
  total: { alignItems: 'flex-end' },
  label: { fontSize: FontSizes.f26, fontWeight: 'normal', color: Colors.text.titleGray },
  // Long amounts go below each other.
  details: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end' },
  detail: { fontSize: FontSizes.f20, color: Colors.text.tipsGray }
})
