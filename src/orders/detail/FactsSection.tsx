/*
 * Draws the cards that follow the goods on the order page, each from values that the store derives
 * from the order. As an observer it draws again when a load or a quiet look changes the order.
 * Price rows go through priceLine, while invoice and order facts go through InfoBlock; both take
 * the same kind of row. Cards whose data is missing are left out, but the service, price and order
 * information cards stand in any case.
 */
import { observer } from 'mobx-react'
import { DelayDeliveryPicker } from '../../checkout/delivery/DelayDeliveryPicker'
import { VirtualCardInfo } from '../../checkout/virtual/VirtualCardInfo'
import { orderStatusTypes } from '../../foundation/enums/OrderEnums'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { CopyButton } from '../../kit/controls/CopyButton'
import { copyText } from '../../kit/controls/copyText'
import { Toast } from '../../shell/overlay/Toast'
import headset from '../../sources/icons/customer-service.svg'
import { Image, StyleSheet, Text, View } from '../../toolkit'
import { card } from '../core/cardStyle'
import type { OrderInfoRow } from './infoRows'
import type { OrderDetailStore } from './OrderDetailStore'

/**
 * The section gets the whole store and not single values, so that it reads them while it renders
 * and is redrawn when they change.
 */
interface FactsSectionProps {
  store: OrderDetailStore
  onlineService: () => void
}

/** The cards under the goods: service, delivery day, prices, recharge, invoice and payment. */
export const FactsSection = observer(function FactsSection({ store, onlineService }: FactsSectionProps) {
  // An order that isn't known yet counts as virtual, so the delivery day picker needs both a
  // delivery time and an order known to be of another kind. The picker allows a change only while
  // the order waits for delivery.
  const { order, isVirtualOrder, orderPrice, orderInvoice, orderPayment, showBalanceAmountCouponTip } = store
  // Without an order all of these are undefined: the recharge card and the buyer's message drop
  // out, and onNoReply asks for nothing because it needs an order code.
  const { orderCode, displayStatus, remark, thirdOrderInfo: recharge } = order.baseInfo ?? {}
  return (
    <>
      <CenterTouchable role="button" style={[card, styles.service]} onPress={onlineService}>
        <Image source={headset} style={styles.headset} />
        <Text style={styles.dark}>在线客服</Text>
      </CenterTouchable>
      {order.delayDeliverTime && !isVirtualOrder ? (
        <DelayDeliveryPicker
          type={2}
          orderCode={orderCode}
          delayDeliverCurrentTime={order.delayDeliverTime}
          delayDeliveryBeginTime={order.delayBeginTime}
          delayDeliveryEndTime={order.delayEndTime}
          delayDeliverTimes={order.delayDeliverTimes ?? 0}
          canTimeChange={displayStatus === orderStatusTypes.ORDER_WAIT_DELIVERY}
          onDeliverySelected={() => Toast.show('修改成功')}
          onNoReply={() => orderCode && store.lookAgain(orderCode)}
          style={card}
        />
      ) : null}
      <View style={[card, styles.rows]}>
        {orderPrice.map(priceLine)}
        {showBalanceAmountCouponTip && <Text style={styles.tip}>(若有额外优惠，优惠将在付尾款时使用)</Text>}
      </View>
      {recharge?.rechargeType ? (
        <View style={card}>
          <VirtualCardInfo
            isOrderDetail
            orderCode={orderCode}
            productType={recharge.rechargeType}
            rechargeAccount={recharge.rechargeAccount}
            thirdOrderStatus={recharge.thirdOrderStatus}
            thirdCardAccount={recharge.cardAccount}
          />
        </View>
      ) : null}
      <View style={card}>
        {orderInvoice.length > 0 && <InfoBlock title="发票信息" rows={orderInvoice} />}
        <InfoBlock
          title="订单信息"
          rows={remark ? [{ key: '买家留言', value: remark }, ...orderPayment] : orderPayment}
        />
      </View>
    </>
  )
})

/**
 * Here fontWeight is a switch and not a style: any value that isn't empty makes the label bold and
 * the amount large and red. The label is also the React key, so labels must differ within the
 * list.
 */
const priceLine = ({ key, value, fontWeight }: OrderInfoRow) => (
  <View key={key} style={[styles.line, styles.apart]}>
    <Text style={fontWeight ? styles.bold : styles.label}>{key}</Text>
    <Text style={fontWeight ? [styles.bold, styles.due] : styles.dark}>{value}</Text>
  </View>
)

/**
 * Draws a title and one row per fact, with a copy button where canCopy is set; it copies the bare
 * value without its label. The caller puts the buyer's message in front of the payment rows, and
 * an empty message gets no row. Keys must differ here too, that message's included.
 */
function InfoBlock({ title, rows }: { title: string; rows: OrderInfoRow[] }) {
  return (
    <View style={styles.rows}>
      <Text style={styles.bold}>{title}</Text>
      {rows.map(({ key, value, canCopy }) => (
        <View key={key} style={styles.line}>
          <Text style={styles.fact}>{`${key}：${value}`}</Text>
          {canCopy && <CopyButton onPress={() => copyText(value)} />}
        </View>
      ))}
    </View>
  )
}

/**
 * In the amount's style list, due comes after bold and so wins with its size and colour, while the
 * bold weight remains. The flexShrink of fact lets a long value wrap and leaves room for the copy
 * button beside it.
 */
const styles = StyleSheet.create({
  service: { flexDirection: 'row', gap: getPt(12), height: getPt(88) },
  headset: { width: getPt(36), height: getPt(36), tintColor: Colors.brand },
  rows: { gap: getPt(18), paddingVertical: getPt(28), paddingHorizontal: getPt(24) },
  line: { flexDirection: 'row', alignItems: 'center', gap: getPt(16) },
  apart: { justifyContent: 'space-between' },
  label: { fontSize: FontSizes.f26, color: Colors.text.contentGrayLight },
  dark: { fontSize: FontSizes.f26, color: Colors.text.titleGray },
  bold: { fontSize: FontSizes.f28, fontWeight: 'bold', color: Colors.text.titleGray },
  due: { fontSize: FontSizes.f32, color: Colors.priceRed },
  tip: { fontSize: FontSizes.f22, textAlign: 'right', color: Colors.text.tipsGray },
  fact: { flexShrink: 1, fontSize: FontSizes.f24, color: Colors.text.contentGrayLight }
})
