/*
 * Draws the card of one order and passes presses on. `orderCardOf` works out the texts, lines and
 * buttons from the order and the server time, so the component itself only lays them out and
 * decides where a press leads. A press on the card opens the detail page, while the delete icon
 * and the operation buttons call back to the owner of the list with the type of operation and the
 * order. The lines of goods lead either to the price protection popup or to the detail page.
 */
import { memo } from 'react'
import type { PriceProtectServiceInfo } from '../../coupons/priceProtect/PriceProtectPopup'
import { orderStatusTypes } from '../../foundation/enums/OrderEnums'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { serverNow } from '../../foundation/util/serverNow'
import { sameByJson } from '../../foundation/util/values'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { OrderGoodsItem } from '../core/OrderGoodsItem'
import { OrderOperationButton } from '../core/OrderOperationButton'
import type { OperationType } from '../core/orderOperations'
import type { OrderRecord, OrderSkuRecord } from '../orderRecords'
import { orderCardOf } from './orderCard'

/**
 * Both callbacks receive the whole order, so the owner needs no lookup of its own; the popup also
 * gets the one line of goods that was pressed.
 */
export interface OrderListRowProps {
  order: OrderRecord
  onOrderOperationPress: (type: OperationType, order: OrderRecord) => void
  showPriceProtectPopup: (info: PriceProtectServiceInfo, order: OrderRecord, line: OrderSkuRecord) => void
}

/**
 * The click is reported by `orderId`, but the detail page is opened by `orderCode`; the two are
 * not interchangeable. The report goes first, before the navigation starts.
 */
function openDetail({ orderId, orderCode }: OrderRecord) {
  reportClick(categoryConf.ORDER_TO_DETAIL, { order_id: orderId })
  NavigationHelper.open('CommonOrderDetailPage', { orderCode })
}

/**
 * The row is drawn again when the JSON of its props differs. JSON leaves functions out, so new
 * callbacks alone do not redraw it: whatever is passed as a callback must stay valid for as long
 * as the order is unchanged, for instance by reading refs or props when it is called.
 */
export const OrderListRow = memo(function OrderListRow({
  order,
  onOrderOperationPress,
  showPriceProtectPopup
}: OrderListRowProps) {
  // The time is read while drawing, not on a timer. A card on screen thus keeps the protection
  // texts of its last drawing, even if a period runs out meanwhile, until its order changes or the
  // row is mounted anew.
  const { conf, lines, time, total, amount, freight, note, isLocked } = orderCardOf(order, serverNow())
  // The configuration may come without buttons; the empty default lets the length test and the
  // mapping below work without further checks.
  const { statusDesc, statusStyle, statusIcon, deleteIcon, operButtons = [] } = conf
  // Decides what a press on the protection title does. An unpaid order with a protected line opens
  // the popup that explains the offer; in any other status the same press opens the detail page,
  // just like the rest of the card.
  const isUnpaid = order.displayStatus === orderStatusTypes.ORDER_WAIT_PAY
  // An order without goods takes no room in the list at all, not even an empty card with its
  // margin.
  if (lines.length === 0) return null
  return (
    <TouchableOpacity
      testID={`order-${order.orderCode}`}
      activeOpacity={0.8}
      style={styles.card}
      onPress={() => openDetail(order)}
    >
      <View style={styles.head}>
        <Text style={styles.time}>{time}</Text>
        <Text style={[styles.status, statusStyle]}>{statusDesc}</Text>
        {deleteIcon && (
          <TouchableOpacity
            accessibilityLabel="删除订单"
            hitSlop={getPt(20)}
            onPress={() => onOrderOperationPress('DELETE', order)}
          >
            <Image source={deleteIcon} style={styles.delete} />
          </TouchableOpacity>
        )}
      </View>
      <View style={[styles.lines, statusIcon ? styles.belowStamp : undefined]}>
        {lines.map(({ line, goods, protection }, place) => (
          <OrderGoodsItem
            // A row keeps its first callbacks, and this one depends on the status.
            key={`${place} ${order.displayStatus}`}
            {...goods}
            imgSize={160}
            priceProtectTitle={protection?.title}
            priceProtectStyle={styles.protection}
            onPriceProtectPress={() =>
              isUnpaid && protection ? showPriceProtectPopup(protection.info, order, line) : openDetail(order)
            }
          />
        ))}
      </View>
      <Text style={styles.total}>
        {total}
        <Text style={styles.amount}>{amount}</Text>
        {freight}
      </Text>
      {(note || operButtons.length > 0) && (
        <View style={styles.buttons}>
          <Text style={styles.note}>{note}</Text>
          {operButtons.map(({ type, desc, highlight }) => (
            <OrderOperationButton
              key={type}
              {...{ desc, highlight }}
              isDisable={isLocked}
              onPress={() => onOrderOperationPress(type, order)}
            />
          ))}
        </View>
      )}
      {statusIcon && (
        <View style={styles.stampPlace}>
          <Image source={statusIcon} accessibilityLabel="交易完成" style={styles.stamp} />
        </View>
      )}
    </TouchableOpacity>
  )
}, sameByJson)

/**
 * The stamp lies over the card in an absolute position and ignores touches, so presses on it reach
 * what is beneath. The lines get extra padding at the top when there is a stamp.
 */
const styles = StyleSheet.create({
  card: {
    marginTop: getPt(20),
    marginHorizontal: getPt(24),
    paddingHorizontal: getPt(24),
    borderRadius: getPt(16),
    backgroundColor: Colors.white
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: getPt(20), height: getPt(88) },
  time: { flex: 1, fontSize: FontSizes.f24, color: Colors.text.tipsGray },
  status: { fontSize: FontSizes.f26, color: Colors.text.titleGray },
  delete: { width: getPt(32), height: getPt(32) },
  lines: {
    gap: getPt(24),
    paddingBottom: getPt(24),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.divider.dividerGray
  },
  belowStamp: { paddingTop: getPt(16) },
  protection: { paddingLeft: getPt(42) },
  total: { paddingVertical: getPt(20), fontSize: FontSizes.f24, textAlign: 'right', color: Colors.text.contentGray },
  amount: { fontSize: FontSizes.f32, fontWeight: 'bold', color: Colors.text.titleGray },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: getPt(12), paddingBottom: getPt(24) },
  note: { flex: 1, fontSize: FontSizes.f22, color: Colors.priceRed },
  stampPlace: { position: 'absolute', top: 0, right: getPt(80), pointerEvents: 'none' },
  stamp: { width: getPt(108), height: getPt(108) }
})
