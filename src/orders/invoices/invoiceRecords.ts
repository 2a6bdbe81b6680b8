/*
 * Holds the shapes and numbers of the invoice service and turns the editor's form into an
 * application request. invoiceModels and invoiceKinds serve both ways: applyRequestOf writes them
 * into the request, and the cards compare a reply with them.
 */
import type { InvoiceForm } from '../../checkout/invoice/invoiceForm'
import { invoiceTypes } from '../../checkout/invoice/invoiceTypes'
import type { Id } from '../../foundation/util/ids'
import type { OrderRecord } from '../orderRecords'

export const invoiceModels = { PAPER: 1, ELECTRONIC: 2 } as const
/** The invoice service counts the kinds in another way than the editor and the order service. */
export const invoiceKinds = { PERSONAL: 1, COMPANY: 2, VAT_SPECIAL: 3 } as const
/**
 * ISSUING is 0, so a status has to be compared or looked up, not tested for truth.
 */
export const invoiceStates = { ISSUING: 0, ISSUED: 1, FAILED: -1 } as const

export interface InvoiceOrderRecord {
  order: OrderRecord
  /** The ids of the order's applications. */
  invoiceItemIdList?: Id[] | null
  invoiceTypeDesc?: string
}

type Words = string | null

export interface InvoiceApplyDetail {
  code?: Words
  /** One of invoiceStates. */
  status?: number
  /** One of invoiceModels. */
  invoiceModel?: number
  /** One of invoiceKinds. */
  invoiceType?: number
  header?: Words
  email?: Words
  taxCoder?: Words
  regAddress?: Words
  phone?: Words
  bank?: Words
  /** The account's number. */
  bankAmount?: Words
  invoiceNo?: Words
  invoiceCode?: Words
  receiver?: Words
  mobile?: Words
  address?: Words
  expressComplany?: Words
  expressNo?: Words
  /**
   * Passed on to InvoicePaperPage under this same spelling.
   */
  invioceUrl?: Words
}

export type InvoiceApplyRequest = ReturnType<typeof applyRequestOf>

/**
 * The VAT kind is decided first because isPersonalElectType may still be true in such a form:
 * invoiceType VAT_SPECIAL with that flag set gives 3, not 1.
 */
function kindOf({ invoiceType, isPersonalElectType }: InvoiceForm): number {
  if (invoiceType === invoiceTypes.VAT_SPECIAL) return invoiceKinds.VAT_SPECIAL
  return isPersonalElectType ? invoiceKinds.PERSONAL : invoiceKinds.COMPANY
}

/**
 * Empty fields go out as null. A VAT invoice takes its header from another field: with
 * invoiceTitle '抬头' and companyName '公司', kind 3 sends 公司, and kinds 1 and 2 send 抬头.
 */
export function applyRequestOf(form: InvoiceForm, orderId?: Id) {
  const invoiceType = kindOf(form)
  return {
    model: form.isElectType ? invoiceModels.ELECTRONIC : invoiceModels.PAPER,
    invoiceType,
    header: (invoiceType === invoiceKinds.VAT_SPECIAL ? form.companyName : form.invoiceTitle) || null,
    taxCode: form.taxPayerId || null,
    phone: form.companyTel || null,
    address: form.companyAddr || null,
    bank: form.bankName || null,
    bankAmount: form.bankAccount || null,
    email: form.invoiceEmail || null,
    recieveName: form.invoiceReceiver || null,
    recieveAddress: form.invoiceAddress || null,
    recieveDivision: null,
    recievePhone: form.invoiceReceiverPhone || null,
    pushPhone: null,
    reverseReason: null,
    orderIds: [orderId]
  }
}
