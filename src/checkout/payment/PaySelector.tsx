import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { PageLifeComponent } from '../../shell/page/PageLifeComponent'
import { StyleSheet, Text, View } from '../../toolkit'
import { finishHostPayment, isGroupPayment } from './afterPayment'
import { reasonOf } from './hostPayment'
import { PayMethodList } from './PayMethodList'
import { PaymentStore } from './PaymentStore'
import type { PayAnswer, PayHandOff } from './payRecords'

interface PaySelectorProps {
  /** The page stays once an ordinary order is paid. */
  noGoToPaymentResultPage?: boolean
  /** Runs at once, also for a payment of which the host tells only after the attempt has ended. */
  onPaid?: () => void
}

/**
 * The section of a page in which the shopper chooses how to pay. Its page calls `onPay` once there is an order. The
 * refrigerator, which shows a code instead, has no such section.
 */
@observer
export class PaySelector extends PageLifeComponent<PaySelectorProps> {
  private readonly store = new PaymentStore()
  private answer?: Promise<PayAnswer>

  override componentDidMount() {
    super.componentDidMount()
    this.store.getPayType()
  }

  override componentWillUnmount() {
    super.componentWillUnmount()
    this.store.release()
  }

  override pageOnLaterShow() {
    if (this.store.methods.length === 0) this.store.getPayType()
  }

  /** Leads on by itself when the order is paid. A call during a payment gets that payment's answer. */
  readonly onPay = (handOff: PayHandOff) => {
    this.answer ??= this.pay(handOff).finally(() => {
      this.answer = undefined
    })
    return this.answer
  }

  private async pay({ orderCode, instanceId, orderType, paymentPrice }: PayHandOff): Promise<PayAnswer> {
    const isGroup = isGroupPayment({ orderType })
    const outcome = await this.store.pay({ orderCode, instanceId, orderType }, (payment) => {
      this.props.onPaid?.()
      const stays = this.props.noGoToPaymentResultPage
      finishHostPayment({ orderCode, isGroup, instanceId, paymentPrice, ...payment }, { stays })
    })
    if (outcome?.kind === 'paid') return { paid: true }
    return { paid: false, reason: outcome && reasonOf(outcome, isGroup), mayFollow: outcome?.mayFollow }
  }

  override render() {
    const { methods, selected, onSelect } = this.store
    return (
      <View style={styles.section}>
        <Text style={styles.title}>付款方式</Text>
        <PayMethodList {...{ methods, selected, onSelect }} />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  section: { paddingHorizontal: getPt(24), paddingBottom: getPt(12) },
  title: {
    marginTop: getPt(28),
    marginBottom: getPt(12),
    fontSize: getPt(28),
    fontWeight: 'bold',
    color: Colors.text.titleGray
  }
})
