/*
 * Draws an order as a card: its time and a note, its goods, and a foot with the number of goods
 * and the sum paid. Both tabs of the invoice list use it and differ in the note and the optional
 * button they pass.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { timeText } from '../../foundation/util/timeText'
import { figureText, readable } from '../../foundation/util/unreadable'
import { StyleSheet, Text, View } from '../../toolkit'
import { joinSpecs } from '../core/joinSpecs'
import { OrderGoodsItem } from '../core/OrderGoodsItem'
import { OrderOperationButton } from '../core/OrderOperationButton'
import type { OrderRecord } from '../orderRecords'

interface InvoiceOrderCardProps {
  order: OrderRecord
  /** Stands opposite the time. */
  note?: string
  button?: { desc: string; onPress: () => void }
}

/**
 * Exported so that the list page can pass the detail page the same text as the card shows.
 */
export const createdTimeOf = ({ createdTime }: OrderRecord) => timeText(createdTime, 'YYYY-MM-DD hh:mm:ss')

/**
 * The same SKU may stand on two lines, so the index is part of a line's key. Without a button the
 * foot ends with the sum.
 */
export function InvoiceOrderCard({ order, note, button }: InvoiceOrderCardProps) {
  // An order without a list of goods still gets its head and foot, with a count of 0.
  const lines = order.orderSkuInfoList ?? []
  // Counts pieces, not lines: two lines with quantities of 2 and 1 give 共3件商品.
  const count = lines.reduce((sum, { quantity }) => sum + quantity, 0)
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text style={styles.time}>{createdTimeOf(order)}</Text>
        <Text style={styles.note}>{note}</Text>
      </View>
      {lines.map((line, index) => (
        <OrderGoodsItem
          key={`${line.skuId}-${index}`}
          img={line.imgUrl}
          imgSize={160}
          name={line.name}
          attrs={joinSpecs(line.specifications)}
          price={readable`¥${line.originalPrice}`}
          count={readable`x${line.quantity}`}
        />
      ))}
      <View style={styles.foot}>
        <Text style={styles.total}>
          {readable`共${count}件商品 实付：¥`}
          <Text style={styles.paid}>{figureText(order.paymentPrice)}</Text>
        </Text>
        {button && <OrderOperationButton {...button} />}
      </View>
    </View>
  )
}

/**
 * note may shrink, so a long one gives way to the time beside it.
 */
const styles = StyleSheet.create({
  card: {
    gap: getPt(24),
    marginTop: getPt(20),
    marginHorizontal: getPt(24),
    padding: getPt(24),
    borderRadius: getPt(16),
    backgroundColor: Colors.white
  },
  head: { flexDirection: 'row', justifyContent: 'space-between', gap: getPt(24) },
  time: { fontSize: FontSizes.f26, color: Colors.text.contentGrayLight },
  note: { flexShrink: 1, fontSize: FontSizes.f26, color: Colors.brand },
  foot: {
    alignItems: 'flex-end',
    gap: getPt(20),
    paddingTop: getPt(20),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.divider.dividerGray
  },
  total: { fontSize: FontSizes.f24, color: Colors.text.titleGray },
  paid: { fontSize: FontSizes.f30, fontWeight: '500' }
})
