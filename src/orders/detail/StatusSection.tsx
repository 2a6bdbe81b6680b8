/*
 * Draws the upper part of an order's detail page: a head that may hold a running countdown and a
 * pay button, then a card with the status row and the address, then whatever the caller passes as
 * children. statusViewOf turns the store's order and its status configuration into the few values
 * that decide what appears, so the rules on times and payments stay out of the drawing. Presses
 * leave through operate and the end of a countdown through onTimeEnd; the component keeps no
 * state.
 */
import { observer } from 'mobx-react'
import type { ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { CountdownTimer } from '../../kit/countdown/CountdownTimer'
import arrow from '../../sources/icons/arrow-right.svg'
import logistics from '../../sources/orders/logistics.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { AddressRow } from '../address/AddressRow'
import { card } from '../core/cardStyle'
import type { OperationType } from '../core/orderOperations'
import { COUNT_DOWN } from '../core/orderStatusConfig'
import { AddressCard } from './AddressCard'
import type { OrderDetailStore } from './OrderDetailStore'
import { StatusHead } from './StatusHead'
import { formatDate, statusViewOf } from './statusView'

interface StatusSectionProps {
  store: OrderDetailStore
  operate: (type: OperationType) => void
  onTimeEnd: () => void
  /** The cards below. */
  children: ReactNode
}

/** The coloured head with its countdown and pay button, and the card with status and address. */
export const StatusSection = observer(function StatusSection({
  store,
  operate,
  onTimeEnd,
  children
}: StatusSectionProps) {
  // These reads happen during the observed render, so MobX redraws the section when an observable
  // one among them changes.
  const { order, orderStatusConf: conf, isVirtualOrder, showAddress, orderAddress } = store
  const { left, headLine, payment, row } = statusViewOf(order, conf)
  // The remaining span is added to the order's own now, not to the device's clock: with now 1000
  // and left 500, the timer ends at 1500. It is called only where left is above 0, which requires
  // a now, so Number never meets undefined here.
  const counting = (template: string, draw: (text: string) => ReactNode) => (
    <CountdownTimer
      endTime={Number(order.now) + left}
      onInterval={(time) => draw(template.replace(COUNT_DOWN, formatDate(time)))}
      onTimeEnd={onTimeEnd}
    />
  )
  // Running and still titles are both drawn here, so the row keeps its look when the countdown
  // ends.
  const drawRow = (title: string) => (
    <AddressRow icon={logistics} iconSize={56} title={title} suffixTitle={row?.suffix} desc={row?.time} />
  )
  // The row exists even without a description, then titled "--"; the first test spares a virtual
  // order a card with only that. The second avoids an empty card, as when an unpaid order's time
  // runs in the head and no address is shown.
  const hasCard = (conf.statusDetailConf?.desc || !isVirtualOrder) && (row || showAddress)
  return (
    <StatusHead
      conf={conf}
      line={headLine ? counting(headLine, (text) => <Text style={styles.headLine}>{text}</Text>) : null}
    >
      {payment && (
        <CenterTouchable role="button" style={styles.pay} onPress={() => operate(payment)}>
          <Text style={styles.payText}>去支付</Text>
        </CenterTouchable>
      )}
      {hasCard ? (
        <View style={[card, styles.card]}>
          {row && (
            <TouchableOpacity disabled={!row.leadsToLogistics} style={styles.row} onPress={() => operate('LOGISTICS')}>
              {left > 0 ? counting(row.title, drawRow) : drawRow(row.title)}
              {row.leadsToLogistics && <Image source={arrow} accessibilityLabel="查看物流" style={styles.arrow} />}
            </TouchableOpacity>
          )}
          {showAddress && <AddressCard initialAddress={orderAddress} />}
        </View>
      ) : null}
      {children}
    </StatusHead>
  )
})

const styles = StyleSheet.create({
  headLine: { fontSize: FontSizes.f32, fontWeight: 'bold', fontVariant: ['tabular-nums'], color: Colors.white },
  pay: {
    alignSelf: 'center',
    width: getPt(240),
    height: getPt(68),
    marginTop: getPt(6),
    marginBottom: getPt(32),
    borderRadius: getPt(34),
    backgroundColor: Colors.white
  },
  payText: { fontSize: FontSizes.f28, fontWeight: 'bold', color: Colors.brand },
  card: { gap: getPt(44), paddingVertical: getPt(32), paddingHorizontal: getPt(24) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: getPt(12) },
  arrow: { width: getPt(28), height: getPt(28) }
})
