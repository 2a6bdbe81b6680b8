/*
 * Draws a prepared order row as a card, and its buttons as a separate bar. Neither part holds
 * state or formats values: the texts arrive finished in the row, and presses go back through
 * callbacks. As the bar isn't inside the card, pressing a button doesn't also press the card.
 */
import { Colors } from '../../../../foundation/theme/Colors'
import { FontSizes } from '../../../../foundation/theme/FontSizes'
import { getPt } from '../../../../foundation/theme/Theme'
import { Price } from '../../../../kit/cards/Price'
import { BaseImage } from '../../../../kit/images/BaseImage'
import { StyleSheet, Text, TouchableOpacity, View } from '../../../../toolkit'
import { RedButton } from '../../parts/buttons'
import { INSET, looks } from '../../parts/looks'
import type { GroupPurchaseOrderRow, OrderOperation } from './GroupPurchaseListsHandler'

export function GroupPurchaseOrderCard({ row, onPress }: { row: GroupPurchaseOrderRow; onPress: () => void }) {
  return (
    <TouchableOpacity style={[looks.block, styles.card]} onPress={onPress}>
      <View style={[looks.line, styles.head]}>
        <Text style={looks.note}>{row.createdTime}</Text>
        <Text style={styles.status}>{row.status}</Text>
      </View>
      <View style={styles.goods}>
        <BaseImage source={row.mainImg} needDefault size={getPt(181)} style={styles.picture} />
        <View style={styles.lines}>
          <Text numberOfLines={2} style={styles.name}>
            {row.skuName}
          </Text>
          <View style={styles.cost}>
            <Text style={styles.costName}>{row.costName}</Text>
            <Price value={row.price} size={32} signSize={24} />
            <Text style={styles.fee}>{row.deliveryFee}</Text>
          </View>
        </View>
      </View>
    </TouchableOpacity>
  )
}

/**
 * The callback gets the kind of operation, so the owner decides what it does for which order.
 */
interface ButtonBarProps extends Pick<GroupPurchaseOrderRow, 'buttonList'> {
  onPress: (operation: OrderOperation) => void
}

export function GroupPurchaseOrderButtonBar({ buttonList, onPress }: ButtonBarProps) {
  // Failed orders, for one, have no buttons; returning null spares them an empty bar with a
  // border.
  if (buttonList.length === 0) return null
  return (
    <View style={[looks.line, looks.white, styles.bar]}>
      {buttonList.map(({ type, desc, hasBorder }) => (
        <RedButton key={type} title={desc} isOutlined={!hasBorder} onPress={() => onPress(type)} />
      ))}
    </View>
  )
}

/**
 * The sizes depend on each other: of the card's 292 the head takes 80, which leaves at most 212
 * for a picture of 181. Two lines of the name need 80 of that. Change the card's height together
 * with them.
 */
const styles = StyleSheet.create({
  card: { height: getPt(292) },
  head: { height: getPt(80) },
  status: { fontSize: FontSizes.f26, color: Colors.brand },
  goods: { flexDirection: 'row', gap: getPt(24), paddingHorizontal: INSET },
  picture: { borderRadius: getPt(12) },
  lines: { flex: 1, justifyContent: 'space-between' },
  name: { fontSize: FontSizes.f28, lineHeight: getPt(40), color: Colors.text.titleGray },
  cost: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline' },
  costName: { marginRight: getPt(8), fontSize: FontSizes.f24, color: Colors.text.contentGrayLight },
  fee: { fontSize: FontSizes.f24, color: Colors.priceRed },
  bar: {
    justifyContent: 'flex-end',
    height: getPt(104),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.divider.dividerGray
  }
})
