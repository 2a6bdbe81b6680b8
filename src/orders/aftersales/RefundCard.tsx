/*
 * Draws one refund of the list as a card: type, time of application and status on top, the goods
 * in the middle, a button for the details below. The goods area and the button share one handler,
 * which opens the detail page by the refund's id. The card is memoized on its row, so a changed
 * refund has to arrive as a new row object to be drawn again.
 */
import { memo } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { ServiceGuaranteeStrip } from '../../kit/cards/ServiceGuaranteeStrip'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { card } from '../core/cardStyle'
import { PurchaseListThumbnails } from '../core/GoodsThumbnails'
import { OrderGoodsItem } from '../core/OrderGoodsItem'
import { OrderOperationButton } from '../core/OrderOperationButton'
import type { RefundListRow } from './RefundListHandler'

/**
 * Chooses the form by the number of goods: none draws nothing, one gets its full line with
 * specification and count, two or more become a strip of thumbnails.
 */
function Goods({ itemList }: Pick<RefundListRow, 'itemList'>) {
  const [first] = itemList
  if (!first) return null
  if (itemList.length > 1) return <PurchaseListThumbnails purchaseList={itemList} />
  const { mainImg, name, specification, count } = first
  return (
    <OrderGoodsItem
      imgSize={160}
      img={mainImg}
      name={name}
      attrs={readable`商品规格：${specification}`}
      count={readable`x ${count}`}
    />
  )
}

/** One refund in the list. */
export const RefundCard = memo(function RefundCard({ row }: { row: RefundListRow }) {
  // Only the refund's id is passed on; the detail page loads the rest itself.
  const open = () => NavigationHelper.open('RefundDetailPage', { refundOrderId: row.refundOrderId })
  return (
    <View style={[card, styles.inside]}>
      <View style={styles.head}>
        <Text style={styles.type}>{row.refundTypeDesc}</Text>
        <View style={styles.divider} />
        <Text numberOfLines={1} style={styles.time}>{readable`申请时间：${row.applyTime}`}</Text>
        <Text style={[styles.status, { color: row.refundStatusColor }]}>{row.refundStatusDesc}</Text>
      </View>
      <TouchableOpacity activeOpacity={0.6} style={styles.goods} onPress={open}>
        <Goods itemList={row.itemList} />
        <ServiceGuaranteeStrip list={[4, 5, 6]} />
      </TouchableOpacity>
      <View style={styles.foot}>
        <OrderOperationButton desc="查看详情" onPress={open} />
      </View>
    </View>
  )
})

/**
 * The time takes the width that type and status leave over and is cut to one line, so a long one
 * can't push the status out of the head.
 */
const styles = StyleSheet.create({
  inside: { paddingHorizontal: getPt(24) },
  head: { flexDirection: 'row', alignItems: 'center', gap: getPt(16), height: getPt(92) },
  type: { fontSize: FontSizes.f28, fontWeight: '500', color: Colors.text.titleGray },
  divider: { width: StyleSheet.hairlineWidth, height: getPt(24), backgroundColor: Colors.color_C8C8C8 },
  time: { flex: 1, fontSize: FontSizes.f24, color: Colors.text.tipsGray },
  status: { fontSize: FontSizes.f26 },
  goods: { gap: getPt(24), paddingBottom: getPt(24) },
  foot: {
    alignItems: 'flex-end',
    paddingVertical: getPt(20),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.divider.dividerGray
  }
})
