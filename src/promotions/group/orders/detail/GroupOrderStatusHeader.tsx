/*
 * Draws the headline of an order's page: a title and, below it, either a hint or the time left to
 * pay. The wording comes from `getOrderDealStatusDesc`; when the countdown ends, the owner is told
 * through `onTimeEnd`.
 */
import { Colors } from '../../../../foundation/theme/Colors'
import { FontSizes } from '../../../../foundation/theme/FontSizes'
import { getPt } from '../../../../foundation/theme/Theme'
import { type Duration, pad2 } from '../../../../foundation/util/time'
import { readable } from '../../../../foundation/util/unreadable'
import { CountdownTimer } from '../../../../kit/countdown/CountdownTimer'
import { StyleSheet, Text, View } from '../../../../toolkit'
import { INSET, looks } from '../../parts/looks'
import { type GroupOrderView, getOrderDealStatusDesc } from './orderView'

/**
 * Days are dropped, since the deadline lies five minutes after the order was created.
 */
const drawTimeToPay = ({ h, m, s }: Duration) => (
  <Text style={[styles.hint, looks.digits]}>{readable`剩余时间：${pad2(h)}时${pad2(m)}分${pad2(s)}秒`}</Text>
)

export function GroupOrderStatusHeader({ order, onTimeEnd }: { order: GroupOrderView; onTimeEnd: () => void }) {
  // A hint can be an empty string when its time is missing, so it is tested with a ternary that
  // leaves null and not the string in the View.
  const { title, hint, countsDown } = getOrderDealStatusDesc(order)
  return (
    <View style={styles.header}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {hint ? <Text style={styles.hint}>{hint}</Text> : null}
      {countsDown && <CountdownTimer endTime={order.endTime4Pay} onInterval={drawTimeToPay} onTimeEnd={onTimeEnd} />}
    </View>
  )
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: getPt(12), paddingTop: getPt(48), paddingHorizontal: INSET },
  title: { fontSize: FontSizes.f36, fontWeight: 'bold', color: Colors.text.titleGray },
  hint: { fontSize: FontSizes.f24, color: Colors.priceRed }
})
