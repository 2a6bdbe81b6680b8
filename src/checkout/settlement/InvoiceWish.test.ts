/*
 * Checks which invoice fields reach the order when an address change follows the shopper's invoice
 * choice. Each case confirms a form, sends the new address and compares the resulting order
 * fields.
 */
import { expect, test } from 'vitest'
import type { InvoiceForm } from '../invoice/invoiceForm'
import { InvoiceWish } from './InvoiceWish'

const personal = { isElectType: true, isPersonalElectType: true, invoiceType: 1, invoiceTitle: '林', taxPayerId: '' }
/**
 * Without isElectType the personal flag has no effect, so taxPayerType is expected to be 1.
 */
const paper = { isPersonalElectType: true, invoiceType: 2, companyName: '木棉', invoiceAddress: '旧址' }
const newAddress = { name: '陈', phone: '138', fullDivisionName: '广东省 广州市', address: '木棉路 21号' }
/**
 * The spaces within the region and the address are expected to be gone once joined.
 */
const moved = { invoiceReceiver: '陈', invoiceReceiverPhone: '138', invoiceAddress: '广东省广州市木棉路21号' }

test.each<[string, InvoiceForm, boolean, number, object]>([
  ['a person’s', personal, true, 0, { taxPayerType: 0, invoiceTitle: '林', taxPayerId: null, invoiceAddress: null }],
  ['a company’s', { ...personal, isPersonalElectType: false }, true, 0, { invoiceType: 1, taxPayerType: 1 }],
  ['one on paper', paper, true, 0, { taxPayerType: 1, companyName: '木棉', ...moved }],
  [
    'none after all',
    paper,
    false,
    0,
    { invoiceType: null, taxPayerType: null, companyName: null, invoiceAddress: null }
  ]
])(
  'the order after a change of address, with the invoice: %s',
  (_name, form, enableInvoice, invoiceAddressType, sent) => {
    const wish = new InvoiceWish()
    wish.editInvoiceForm({ form, enableInvoice, invoiceAddressType })
    wish.sendTo(newAddress)
    // Compares only the fields that a case lists; the others may hold anything.
    expect(wish.orderFields).toMatchObject(sent)
  }
)
