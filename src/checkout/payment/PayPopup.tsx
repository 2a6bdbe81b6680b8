/*
 * Shows a bottom sheet that takes payment for an existing order, with its price, the time left and
 * the methods to choose from. Mounting loads the methods into the sheet's own store, and the
 * button starts an attempt through that store. A reported payment goes to `finishHostPayment`,
 * which announces it under the order's code; the listener held here hears that and closes the
 * sheet. Where no attempt could start, the order's state is asked, as it may need no payment any
 * more.
 */
import { observer } from 'mobx-react'
import { Component, createRef } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { Price } from '../../kit/cards/Price'
import { GradientButton } from '../../kit/controls/GradientButton'
import { useCountDown } from '../../kit/countdown/useCountDown'
import { BottomPanel } from '../../kit/modal/BottomPanel'
import { CloseButton } from '../../kit/modal/CloseButton'
import { MyMessageDialog } from '../../kit/modal/MyMessageDialog'
import { Toast } from '../../shell/overlay/Toast'
import { ScrollView, StyleSheet, statusBar, Text } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { finishHostPayment, isGroupPayment, openSettledOrder, payingPlace, whenPaid } from './afterPayment'
import { askPayState } from './askPayState'
import { reasonOf } from './hostPayment'
import { PayMethodList } from './PayMethodList'
import { PaymentStore } from './PaymentStore'
import type { CashierReply, PayHandOff } from './payRecords'

export interface PayPopupProps extends PayHandOff, Omit<CashierReply, 'paymentPrice'> {
  /** Yuan, shown as it is given. */
  paymentPrice: number | string
  /** Runs once the popup has closed. */
  giveUpToPay?: () => void
  /** Runs at once. The popup leads on by itself. */
  onPaid?: () => void
}

function TimeLeft({ endTime }: { endTime: number }) {
  const left = useCountDown({ endTime })
  // A day count of 0 is falsy and drops out, while 1 puts "1天" before the hours.
  const days = left?.day ? `${left.day}天` : ''
  return (
    <Text style={styles.timeLeft}>
      支付剩余时间：{left ? `${days}${left.dayAfterH}:${left.m}:${left.s}` : '00:00:00'}
    </Text>
  )
}

/** The sheet in which an order that exists already is paid. It stays until that is done or the shopper gives up. */
@observer
export class PayPopup extends Component<PayPopupProps & { close: () => void }> {
  private readonly store = new PaymentStore()
  private readonly dialog = createRef<MyMessageDialog>()
  /**
   * Listens by order code, so a payment made by another attempt closes this sheet too. It must be
   * removed on unmount.
   */
  private readonly payment = whenPaid(this.props.orderCode, this.props.close)
  /**
   * Taken once, as the sheet is built, so that a settled order replaces the screen that was on top
   * then. Attempts to pay take their own place in the store.
   */
  private readonly place = payingPlace()

  override componentDidMount() {
    statusBar.setStyle('dark-content')
    this.store.getPayType()
  }

  override componentWillUnmount() {
    this.payment.remove()
    this.store.release()
  }

  private readonly onPay = async () => {
    const { orderCode, instanceId, paymentPrice, onPaid } = this.props
    const isGroup = isGroupPayment(this.props)
    // The callback may run long after the awaited outcome, even once the sheet is gone, so it uses
    // the values read above.
    const outcome = await this.store.pay({ orderCode }, (payment) => {
      onPaid?.()
      finishHostPayment({ orderCode, isGroup, instanceId, paymentPrice, ...payment })
    })
    // No outcome at all means that another attempt is still running, and nothing is said.
    if (outcome?.kind === 'notStarted') return this.leaveWhereNothingIsDue()
    // A paid order leads on through the callback. An unreadable outcome may hide a payment, so no
    // failure is shown for it.
    if (outcome && outcome.kind !== 'paid' && outcome.kind !== 'unreadable')
      Toast.show(reasonOf(outcome, isGroup) ?? '')
  }

  /** The order may have been paid or closed meanwhile. */
  private async leaveWhereNothingIsDue() {
    const { orderCode } = this.props
    const state = await askPayState(orderCode)
    // Releasing the store also makes a pending attempt answer `notStarted`, hence the check: a
    // sheet that has closed must not open the order. An unknown state or `due` leaves the sheet
    // open for another try.
    if (state && state !== 'due' && !this.store.isReleased) openSettledOrder(orderCode, this.place)
  }

  readonly cancelPayment = async () => {
    const dialog = this.dialog.current
    if (!dialog) return Toast.show('取消支付失败，请联系客服。')
    const warning = '超时订单支付失效后，订单将被取消，请尽快完成支付。'
    const staysOpen = await dialog.ask(warning, { title: '确认放弃支付吗？', yes: '继续支付', no: '放弃' })
    // Only an exact `false` gives up; any other answer keeps the sheet.
    if (staysOpen !== false) return
    this.props.close()
    this.props.giveUpToPay?.()
  }

  override render() {
    // The button is enabled again after a failed load, because `pay` asks for the methods once
    // more when there are none.
    const { methods, selected, onSelect, isLoading, pay } = this.store
    return (
      <BottomPanel style={styles.sheet}>
        <Price value={this.props.paymentPrice} size={72} signSize={40} style={styles.price} />
        <TimeLeft endTime={this.props.orderExpiredTime} />
        <ScrollView style={styles.methods}>
          <PayMethodList {...{ methods, selected, onSelect }} />
        </ScrollView>
        <GradientButton
          desc="确认支付"
          enable={!isLoading && !pay.isRunning}
          containerStyle={styles.button}
          textStyle={styles.buttonText}
          onPress={this.onPay}
        />
        <CloseButton onPress={this.cancelPayment} />
        <MyMessageDialog ref={this.dialog} />
      </BottomPanel>
    )
  }
}

export function showPayPopup(props: PayPopupProps) {
  const popup = createRef<PayPopup>()
  // The arrow around `close` delays reading it until a call, when the constant has been assigned.
  const close = showModal(<PayPopup key={props.orderCode} ref={popup} {...props} close={() => close()} />, {
    position: 'bottom',
    backgroundHide: false,
    // A request to close asks the same question as the close button instead of dropping the sheet
    // at once.
    onRequestClose: () => popup.current?.cancelPayment()
  })
}

const styles = StyleSheet.create({
  sheet: { width: screen.width, height: screen.height * 0.65 },
  price: { alignSelf: 'center', marginTop: getPt(112) },
  timeLeft: {
    alignSelf: 'center',
    marginTop: getPt(16),
    paddingHorizontal: getPt(24),
    borderRadius: getPt(24),
    fontSize: getPt(24),
    fontVariant: ['tabular-nums'],
    lineHeight: getPt(48),
    color: Colors.text.contentGrayLight,
    backgroundColor: Colors.background
  },
  methods: { flex: 1, marginTop: getPt(64), paddingHorizontal: getPt(40) },
  button: { marginHorizontal: getPt(40), marginVertical: getPt(28), borderRadius: getPt(44) },
  buttonText: { fontSize: getPt(32), fontWeight: 'bold' }
})
