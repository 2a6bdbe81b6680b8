import { useRef, useState } from 'react'
import { DelayDeliveryPicker } from '../../src/checkout/delivery/DelayDeliveryPicker'
import { InvoiceEditorDialog } from '../../src/checkout/invoice/InvoiceEditorDialog'
import { showPayPopup } from '../../src/checkout/payment/PayPopup'
import { PaySelector } from '../../src/checkout/payment/PaySelector'
import { QrPayDialog } from '../../src/checkout/payment/QrPayDialog'
import { VirtualCardInfo } from '../../src/checkout/virtual/VirtualCardInfo'
import { View } from '../../src/toolkit'
import type { Samples } from './Gallery'
import { Openers } from './Openers'

const unpaid = { orderCode: 'LD8801000100', paymentPrice: 1299.5 }
const currentAddress = {
  id: 1,
  name: '林晓雨',
  phone: '13800010001',
  fullDivisionName: '上海市 浦东新区',
  address: '海棠路88弄6号1202室'
}

function Paying() {
  const dialog = useRef<QrPayDialog>(null)
  const actions = {
    再次支付: () => showPayPopup({ ...unpaid, now: 0, orderExpiredTime: 1_800_000 }),
    扫码支付: () => dialog.current?.show(unpaid),
    填写发票: () => showModal(<InvoiceEditorDialog currentAddress={currentAddress} editInvoiceForm={() => {}} />)
  }
  return (
    <Openers actions={actions}>
      <QrPayDialog ref={dialog} />
    </Openers>
  )
}

function OrderLines() {
  const [day, setDay] = useState<Date | null>(null)
  const days = { delayDeliveryBeginTime: '2031-03-05', delayDeliveryEndTime: '2031-05-20' }
  return (
    <View style={{ backgroundColor: '#fff' }}>
      <DelayDeliveryPicker {...days} selectedTime={day} onDeliverySelected={setDay} />
      <VirtualCardInfo productType={5} rechargeAccount="13800010001" />
      <VirtualCardInfo
        isOrderDetail
        productType={3}
        orderCode="LD8801000101"
        thirdOrderStatus="01"
        thirdCardAccount="1"
      />
      <PaySelector />
    </View>
  )
}

export default { 'Paying and invoices': Paying, 'Lines of an order': OrderLines } satisfies Samples
