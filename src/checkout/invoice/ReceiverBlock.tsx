/*
 * Shows who receives a paper invoice and lets the shopper change it. Everything shown comes from
 * the editor's store, and every change goes back through sendTo or sendWithGoods, after which the
 * observer draws the new receiver. Without an order the shopper chooses between the goods'
 * receiver and another address; with one, only the button for another address is offered.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { chooseAddress } from '../../orders/address/chooseAddress'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { GroupTitle, TitledRadioGroup } from './controls/TitledRadioGroup'
import type { InvoiceEditorStore, InvoiceStart } from './InvoiceEditorStore'
import { receiverTypes } from './invoiceForm'

interface ReceiverBlockProps extends Pick<InvoiceStart, 'currentAddress' | 'orderId'> {
  store: InvoiceEditorStore
}

const TITLE = '收票人信息'

/**
 * The store's invoiceAddressType is passed on as selectedIndex, so the order here has to match the
 * numbers in receiverTypes.
 */
const choices = [
  { value: receiverTypes.GOODS_RECEIVER, desc: '商品收件人一致' },
  { value: receiverTypes.OTHER, desc: '其他地址' }
]

/**
 * The second entries are keys of the receiver; as const keeps them literal, so the lookup below is
 * type-checked.
 */
const lines = [
  ['收票人姓名', 'invoiceReceiver'],
  ['收票人电话', 'invoiceReceiverPhone'],
  ['收票人地址', 'invoiceAddress']
] as const

/** Who gets the paper invoice. */
export const ReceiverBlock = observer(function ReceiverBlock({ store, currentAddress, orderId }: ReceiverBlockProps) {
  const { collectorInfo, invoiceAddressType, sendTo } = store
  // The id is read at the press, not while drawing: otherAddressId isn't observable, so a change
  // of it alone draws nothing.
  const pickAddress = () => chooseAddress(sendTo, store.otherAddressId)
  // Choosing the other address changes nothing in the store yet; the selection moves once sendTo
  // gets an address. Going back to the goods' receiver takes effect at once and drops the picked
  // address. Without a current address the receiver's lines then disappear.
  const choose = (_index: number, type: number) =>
    type === receiverTypes.OTHER ? pickAddress() : store.sendWithGoods(currentAddress)

  return (
    <View>
      {orderId ? (
        <GroupTitle text={TITLE} />
      ) : (
        <TitledRadioGroup title={TITLE} list={choices} selectedIndex={invoiceAddressType} onSelect={choose} />
      )}
      {collectorInfo &&
        lines.map(([label, key]) => (
          <View key={key} style={styles.line}>
            <Text style={[styles.text, styles.label]}>{label}</Text>
            <Text style={[styles.text, styles.value]}>{collectorInfo[key]}</Text>
          </View>
        ))}
      {orderId || invoiceAddressType === receiverTypes.OTHER ? (
        <TouchableOpacity activeOpacity={0.6} style={styles.button} onPress={pickAddress}>
          <Text style={styles.buttonText}>更改收票人</Text>
        </TouchableOpacity>
      ) : null}
    </View>
  )
})

const styles = StyleSheet.create({
  line: { flexDirection: 'row', marginTop: getPt(20) },
  text: { fontSize: getPt(28), lineHeight: getPt(40) },
  label: { width: getPt(210), color: Colors.text.contentGrayLight },
  value: { flex: 1, color: Colors.text.titleGray },
  button: {
    alignSelf: 'flex-end',
    justifyContent: 'center',
    height: getPt(60),
    marginTop: getPt(24),
    paddingHorizontal: getPt(28),
    borderWidth: 1,
    borderRadius: getPt(30),
    borderColor: Colors.brand
  },
  buttonText: { fontSize: getPt(26), color: Colors.brand }
})
