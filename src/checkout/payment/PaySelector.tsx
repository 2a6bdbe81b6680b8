import { observer } from 'mobx-react'
import { Component } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, Text, View } from '../../toolkit'
import { finishHostPayment, isGroupPayment } from './afterPayment'
import { reasonOf } from './hostPayment'
import { PayMethodList } from './PayMethodList'
import { PaymentStore } from './PaymentStore'
import type { PayAnswer, PayHandOff } from './payRecords'

interface PaySelectorProps {
  /** The page stays once an ordinary order is paid. */
  noGoToPaymentResultPage?: boolean
}

/** The section of a page in which the shopper chooses how to pay. Its page calls `onPay` once there is an order. */
@observer
export class PaySelector extends Component<PaySelectorProps> {
  private readonly store = new PaymentStore()
  private answer: Promise<PayAnswer> = Promise.resolve({ paid: false })

  override componentDidMount() {
    this.store.getPayType()
  }

  override componentWillUnmount() {
    this.store.release()
  }

  /** Leads on by itself when the order is paid. A call during a payment or after it gets that payment's answer. */
  readonly onPay = (handOff: PayHandOff) => {
    if (!this.store.pay.isRunning && !this.store.isPaid) this.answer = this.pay(handOff)
    return this.answer
  }

  private async pay({ orderCode, instanceId, orderType }: PayHandOff): Promise<PayAnswer> {
    const isGroup = isGroupPayment({ orderType })
    const outcome = await this.store.pay({ orderCode, instanceId, orderType })
    if (outcome?.kind !== 'paid') return { paid: false, reason: outcome && reasonOf(outcome, isGroup) }
    const stays = this.props.noGoToPaymentResultPage
    const { busiCode } = outcome
    finishHostPayment({ orderCode, busiCode, isGroup, instanceId, screenKey: this.store.screenKey }, { stays })
    return { paid: true }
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
