/*
 * Draws one order as a card in the list: time and phase at the top, the goods in the middle, the
 * buyer and the expected earnings at the foot. The whole card is one touch area and hands back the
 * full record, not just the order, because the detail page is drawn from it. The component is
 * memoised with its own comparison, so a card isn't drawn again while that finds its props the
 * same.
 */
import { memo } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { TimeFormatter } from '../../foundation/util/TimeFormatter'
import { readable } from '../../foundation/util/unreadable'
import { sameByJson } from '../../foundation/util/values'
import { Price } from '../../kit/cards/Price'
import { RowBox } from '../../kit/controls/RowBox'
import { OrderGoodsItem } from '../../orders/core/OrderGoodsItem'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { asSent, timeAsSent } from '../asSent'
import type { PromotionOrder } from './PromotionOrderListStore'
import { goodsLinesOf } from './promotionOrderLines'

interface PromotionOrderItemProps {
  order: PromotionOrder
  onItemPress: (record: PromotionOrder) => void
}

/**
 * sameByJson takes the place of React's comparison by identity. The list passes a module-level
 * function as onItemPress, so between two renders only the record can really differ.
 */
export const PromotionOrderItem = memo(function PromotionOrderItem(props: PromotionOrderItemProps) {
  const { order: record, onItemPress } = props
  // Two levels are read below: buyer and profit from the record, time, phase and goods from the
  // order, which may be null. Phase and buyer are blank when missing, while the profit, given no
  // fallback of its own, reads as '--'.
  const order = record.order ?? {}
  return (
    <TouchableOpacity style={styles.card} onPress={() => onItemPress(record)}>
      <RowBox
        height={getPt(88)}
        renderLeft={<Text style={styles.grey}>{timeAsSent(order.createdTime, TimeFormatter.stringifyMinute)}</Text>}
        renderRight={
          <Text numberOfLines={1} style={styles.phase}>
            {asSent(order.dealPhaseDesc, '')}
          </Text>
        }
        rightStyle={styles.end}
      />
      <View style={styles.goods}>
        {goodsLinesOf(order).map(({ key, ...line }) => (
          <OrderGoodsItem key={key} {...line} imgSize={160} />
        ))}
      </View>
      <View style={styles.foot}>
        <Text numberOfLines={1} style={[styles.words, styles.buyer]}>
          {readable`购买人：${asSent(record.buyerName, '')}`}
        </Text>
        <Text style={styles.words}>预估收益：</Text>
        <Price value={asSent(record.profit)} size={30} />
      </View>
    </TouchableOpacity>
  )
}, sameByJson)

/**
 * The phase may shrink and has one line, so a long one is cut instead of pushing the time away. In
 * the foot the buyer takes the free width and is cut likewise, which keeps the earnings at the
 * right edge.
 */
const styles = StyleSheet.create({
  card: {
    marginTop: getPt(10),
    marginBottom: getPt(10),
    marginHorizontal: getPt(20),
    paddingHorizontal: getPt(24),
    borderRadius: getPt(16),
    backgroundColor: Colors.white
  },
  grey: { fontSize: FontSizes.f26, color: Colors.text.tipsGray },
  end: { flexShrink: 1, marginLeft: getPt(24) },
  phase: { fontSize: FontSizes.f26, color: Colors.brand },
  goods: {
    gap: getPt(24),
    paddingBottom: getPt(24),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.divider.dividerGray
  },
  foot: { flexDirection: 'row', alignItems: 'center', height: getPt(92) },
  words: { fontSize: FontSizes.f26, color: Colors.text.contentGray },
  buyer: { flex: 1, marginRight: getPt(24) }
})
