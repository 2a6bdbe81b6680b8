/*
 * Shows a dialog with a payment code and follows the order until it is paid, expires or the
 * shopper leaves. `show` records where the attempt began and has the store fetch a code, after
 * which the store asks for the result by itself. Its two events come back here, where the dialog
 * hides and control passes to `finishCodePayment` or to a notice about the orders. Hiding stops
 * the store, which still asks one last time about the codes it has given out.
 */
import { createRef } from 'react'
import { noteChange } from '../../foundation/stores/changes'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { Price } from '../../kit/cards/Price'
import { BaseImage } from '../../kit/images/BaseImage'
import { BaseModal, type BaseModalProps } from '../../kit/modal/BaseModal'
import { CloseButton } from '../../kit/modal/CloseButton'
import { MyMessageDialog } from '../../kit/modal/MyMessageDialog'
import { LoadingIcon } from '../../kit/status/LoadingIcon'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { QrCode } from '../../toolkit/QrCode'
import { finishCodePayment, isGroupPayment, openOrders, payingPlace } from './afterPayment'
import { payIconOf } from './payIcon'
import type { PayHandOff } from './payRecords'
import { type QrPayInfo, QrPayStore, qrMethods } from './QrPayStore'

interface QrPayDialogProps extends Pick<PayHandOff, 'instanceId'> {
  /** The shopper gave up. The back key closes the dialog without it. */
  onCancel?: () => void
  /** Runs at once. The dialog leads on by itself. */
  onPaid?: () => void
}

/** The refrigerator has no payment app: it shows a code that the shopper scans with a phone. */
export class QrPayDialog extends BaseModal<QrPayDialogProps, { info?: QrPayInfo }> {
  /**
   * A static field here hides the base's, so its defaults are spread in first.
   */
  static override defaultProps: BaseModalProps = {
    ...BaseModal.defaultProps,
    canBackgroundDismiss: false,
    contentPosition: 'center'
  }

  private readonly store: QrPayStore = new QrPayStore({
    // The store has forgotten its codes before it calls this, so the stop within `hide` finds none
    // to ask about.
    onPaid: ({ order, ...payment }) => {
      const { orderCode, orderType, paymentPrice } = order
      const { instanceId, onPaid } = this.props
      const paid = { ...payment, orderCode, instanceId, paymentPrice, isGroup: isGroupPayment({ orderType }) }
      this.hide()
      onPaid?.()
      finishCodePayment(paid)
    },
    onExpired: async ({ orderType }) => {
      this.hide()
      noteChange('orders')
      // It may have been paid elsewhere.
      const question = { title: '支付时间已结束', yes: '查看订单', no: null }
      // Only the type is passed, so an order without one counts as ordinary and leads to the
      // general list.
      if (await this.notice.current?.ask('请在订单中查看结果', question)) openOrders(isGroupPayment({ orderType }))
    }
  })
  private readonly notice = createRef<MyMessageDialog>()
  private place = payingPlace()

  override componentWillUnmount() {
    this.store.stop()
  }

  override show(info?: QrPayInfo) {
    if (!info) return
    // Each opening counts as a new attempt, because a payment is news only if its attempt is later
    // than the last one settled for the order. If the order was settled when the count stood at 5,
    // attempts 4 and 5 are ignored, while this one gets at least 6.
    this.place = payingPlace()
    this.setState({ info })
    super.show()
    this.store.getQRcode(info, this.place)
  }

  override hide(isBackgroundPress = false) {
    // Stops the questions however the dialog is hidden. A second stop, as on unmount, finds no
    // codes left and does nothing more.
    this.store.stop()
    super.hide(isBackgroundPress)
  }

  private readonly onCancel = () => {
    this.hide()
    this.props.onCancel?.()
  }

  private readonly onSure = () => {
    const { info } = this.state
    // Uses the same place, since both codes belong to one attempt. The earlier code is still
    // watched, so paying with either counts.
    if (info) this.store.switchMethod(info, this.place)
  }

  private renderCode() {
    const { qrCodeVal, isLoading, payType } = this.store
    // A failed request ends here too: the square stays empty without the loading icon, and
    // switching the method asks for a new code.
    if (!qrCodeVal) return <View style={[styles.square, styles.empty]}>{isLoading && <LoadingIcon />}</View>
    return (
      <View style={styles.square}>
        <QrCode value={qrCodeVal} size={CODE_SIDE} accessibilityLabel="付款二维码" />
        <View style={styles.codeIcon}>
          <BaseImage source={payIconOf(payType)} size={getPt(52)} />
        </View>
      </View>
    )
  }

  override render() {
    // The notice sits beside the modal, not in it, so it can still ask its question after the
    // dialog has been hidden.
    return (
      <>
        {super.render()}
        <MyMessageDialog ref={this.notice} canBackgroundDismiss={false} />
      </>
    )
  }

  override renderModalContent() {
    // With WeChat current, the title and tip say 微信 and the filled button offers 支付宝; a switch
    // swaps them.
    const { name, other } = qrMethods[this.store.payType]
    return (
      <View style={styles.card}>
        <Text style={styles.title}>{name}支付</Text>
        <Price value={this.state.info?.paymentPrice} size={64} signSize={40} style={styles.price} />
        <Text style={styles.tip}>请使用{name}扫描二维码完成支付</Text>
        {this.renderCode()}
        <View style={styles.buttons}>
          <TouchableOpacity activeOpacity={0.6} style={styles.button} onPress={this.onCancel}>
            <Text style={styles.label}>放弃支付</Text>
          </TouchableOpacity>
          <TouchableOpacity activeOpacity={0.8} style={[styles.button, styles.filled]} onPress={this.onSure}>
            <BaseImage source={payIconOf(other)} size={getPt(40)} style={styles.buttonIcon} />
            <Text style={[styles.label, styles.filledLabel]}>{qrMethods[other].name}支付</Text>
          </TouchableOpacity>
        </View>
        <CloseButton style={styles.close} onPress={this.onCancel} />
      </View>
    )
  }
}

/**
 * Shared by the code and its empty square, so the card keeps its layout when the code arrives.
 */
const CODE_SIDE = getPt(300)

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    alignItems: 'center',
    width: getPt(700),
    height: getPt(823),
    padding: getPt(40),
    borderRadius: getPt(24),
    backgroundColor: Colors.white
  },
  title: { fontSize: getPt(36), fontWeight: 'bold', lineHeight: getPt(52), color: Colors.text.titleGray },
  close: { top: getPt(28), right: getPt(28), width: getPt(76), height: getPt(76) },
  price: { marginTop: getPt(32), lineHeight: getPt(80) },
  tip: { marginTop: getPt(12), fontSize: getPt(28), color: Colors.text.contentGrayLight },
  square: { alignItems: 'center', justifyContent: 'center', width: CODE_SIDE, height: CODE_SIDE, marginTop: getPt(40) },
  empty: { borderRadius: getPt(12), backgroundColor: Colors.background },
  codeIcon: { position: 'absolute', padding: getPt(6), borderRadius: getPt(16), backgroundColor: Colors.white },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', gap: getPt(28), marginTop: 'auto' },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: getPt(88),
    borderWidth: 1,
    borderRadius: getPt(44),
    borderColor: Colors.brand
  },
  filled: { backgroundColor: Colors.brand },
  buttonIcon: { marginRight: getPt(12) },
  label: { fontSize: getPt(30), color: Colors.brand },
  filledLabel: { color: Colors.white }
})
