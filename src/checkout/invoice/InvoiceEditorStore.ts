import { actionBound, observable, observableRef } from 'mobx'
import { Toast } from '../../shell/overlay/Toast'
import {
  findFault,
  type InvoiceAddress,
  type InvoiceChoice,
  type InvoiceFieldKey,
  type InvoiceForm,
  type InvoiceReceiver,
  invoiceTypes,
  receiverOf,
  receiverTypes
} from './invoiceForm'

/** What the owner of an editor hands over when it opens. */
export interface InvoiceStart {
  invoiceObj?: InvoiceForm | null
  /** The address to which the goods go. A paper invoice travels with them, unless it has an address of its own. */
  currentAddress?: InvoiceAddress | null
  /** Where a paper invoice goes: one of `receiverTypes`, and the id of its address. */
  invoiceAddressType?: number
  otherAddressId?: InvoiceAddress['id']
  /** For the invoice of an order that exists already. */
  orderId?: number | string
}

const PERSONAL = { isElectType: true, isPersonalElectType: true }

function savedReceiver(form: InvoiceForm, address: InvoiceAddress): InvoiceReceiver {
  const ofGoods = receiverOf(address)
  return {
    invoiceReceiver: form.invoiceReceiver || ofGoods.invoiceReceiver,
    invoiceReceiverPhone: form.invoiceReceiverPhone || ofGoods.invoiceReceiverPhone,
    invoiceAddress: form.invoiceAddress || ofGoods.invoiceAddress
  }
}

/** The wish for an invoice while its editor is open. It works on a form of its own, which `submit` hands over. */
export class InvoiceEditorStore {
  @observableRef accessor form: InvoiceForm
  @observable accessor enableInvoice = true
  @observable accessor errorKey: InvoiceFieldKey | undefined
  /** Who gets a paper invoice. */
  @observableRef accessor collectorInfo: InvoiceReceiver | undefined
  @observable accessor invoiceAddressType: number
  otherAddressId: InvoiceAddress['id']
  /** The address that was picked for that in this editor. */
  private collectorSelectAdd?: InvoiceAddress

  constructor({ invoiceObj, currentAddress, invoiceAddressType, otherAddressId }: InvoiceStart) {
    // The form of "no invoice" is empty, which must not be read as a paper invoice.
    const form = invoiceObj && Object.keys(invoiceObj).length > 0 ? invoiceObj : PERSONAL
    this.form = form
    this.collectorInfo = currentAddress ? savedReceiver(form, currentAddress) : undefined
    this.invoiceAddressType = invoiceAddressType ?? receiverTypes.GOODS_RECEIVER
    this.otherAddressId = currentAddress ? (otherAddressId ?? currentAddress.id) : undefined
  }

  @actionBound setEnabled(isOn: boolean) {
    this.enableInvoice = isOn
  }

  @actionBound changeType(isElectType: boolean) {
    if (isElectType === Boolean(this.form.isElectType)) return
    this.form = { ...PERSONAL, isElectType }
    this.errorKey = undefined
  }

  @actionBound changeObject(isPersonalElectType: boolean) {
    if (isPersonalElectType === Boolean(this.form.isPersonalElectType)) return
    const { isElectType } = this.form
    this.form = { isElectType, isPersonalElectType, invoiceTitle: '', invoiceEmail: '', taxPayerId: '' }
  }

  @actionBound changeText(key: InvoiceFieldKey, text: string) {
    this.form = { ...this.form, [key]: text }
  }

  @actionBound sendTo(address: InvoiceAddress) {
    this.updateShowAddress(receiverTypes.OTHER, address, address)
  }

  @actionBound sendWithGoods(currentAddress?: InvoiceAddress | null) {
    this.updateShowAddress(receiverTypes.GOODS_RECEIVER, currentAddress ?? undefined)
  }

  /** Answers nothing for a form that can't be accepted; the shopper has read why. */
  @actionBound submit(): InvoiceChoice | undefined {
    const { enableInvoice, invoiceAddressType, otherAddressId } = this
    if (enableInvoice && !this.checkValid()) return undefined
    const form = this.form.isElectType
      ? { ...this.form, invoiceType: invoiceTypes.ELECTRONIC }
      : { ...this.form, ...this.collectorInfo, invoiceType: invoiceTypes.VAT_SPECIAL }
    if (!form.isElectType && !form.invoiceAddress) {
      Toast.show('请选择收票人信息')
      return undefined
    }
    return { form, enableInvoice, invoiceAddressType, otherAddressId, address: this.collectorSelectAdd }
  }

  private checkValid() {
    const fault = findFault(this.form)
    this.errorKey = fault?.key
    for (const message of fault?.messages ?? []) Toast.show(message)
    return !fault
  }

  private updateShowAddress(type: number, shown?: InvoiceAddress, picked?: InvoiceAddress) {
    this.invoiceAddressType = type
    this.collectorInfo = shown && receiverOf(shown)
    this.collectorSelectAdd = picked
    this.otherAddressId = picked?.id
  }
}
