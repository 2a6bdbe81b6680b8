import { actionBound, observable, observableRef } from 'mobx'
import {
  type InvoiceAddress,
  type InvoiceChoice,
  type InvoiceForm,
  invoiceTypes,
  receiverOf,
  receiverTypes
} from '../invoice/invoiceForm'

const textFields = [
  'invoiceEmail',
  'taxPayerId',
  'invoiceTitle',
  'companyName',
  'companyAddr',
  'companyTel',
  'bankName',
  'bankAccount',
  'invoiceReceiver',
  'invoiceReceiverPhone',
  'invoiceAddress'
] as const

export interface InvoiceOrderFields extends Partial<Record<(typeof textFields)[number], string | null>> {
  /** One of invoiceTypes. */
  invoiceType?: number | null
  /** 0 is a person, 1 a company. */
  taxPayerType?: number | null
}

/** The invoice that goes with the order. */
export class InvoiceWish {
  /** Null until the editor has been confirmed; empty once invoicing is switched off. */
  @observableRef accessor invoiceForm: InvoiceForm | null = null
  @observable accessor invoiceAddressType: number = receiverTypes.GOODS_RECEIVER
  @observable accessor otherAddressId: InvoiceChoice['otherAddressId']

  get isWanted() {
    return Boolean(this.invoiceForm?.invoiceType)
  }

  get orderFields(): InvoiceOrderFields {
    const form = this.invoiceForm
    if (!form) return {}
    const taxPayerType = form.isElectType && form.isPersonalElectType ? 0 : 1
    return {
      invoiceType: form.invoiceType ?? null,
      taxPayerType: this.isWanted ? taxPayerType : null,
      ...Object.fromEntries(textFields.map((key) => [key, form[key] || null]))
    }
  }

  @actionBound editInvoiceForm({ form, enableInvoice, invoiceAddressType, otherAddressId }: InvoiceChoice) {
    this.invoiceForm = enableInvoice ? { ...form } : {}
    this.invoiceAddressType = invoiceAddressType
    this.otherAddressId = otherAddressId
    return true
  }

  /** Where a paper invoice goes that doesn't travel with the goods. */
  get ownAddressId() {
    return this.invoiceAddressType === receiverTypes.OTHER ? this.otherAddressId : undefined
  }

  /** Only a paper invoice has a receiver. */
  @actionBound sendTo(address: InvoiceAddress | null) {
    if (address && this.invoiceForm?.invoiceType === invoiceTypes.VAT_SPECIAL)
      this.invoiceForm = { ...this.invoiceForm, ...receiverOf(address) }
  }
}
