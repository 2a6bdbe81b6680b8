import { FormCheckUtil } from '../../foundation/util/FormCheckUtil'
import { StringUtil } from '../../foundation/util/StringUtil'
import { invoiceTypes } from './invoiceTypes'

export { invoiceTypes }

/** Who gets a paper invoice. */
export const receiverTypes = { GOODS_RECEIVER: 0, OTHER: 1 } as const

export type InvoiceFieldKey = keyof typeof fields

export interface InvoiceReceiver {
  invoiceReceiver?: string | null
  invoiceReceiverPhone?: string | null
  invoiceAddress?: string | null
}

/** One wish for an invoice. An empty record is none. */
export interface InvoiceForm extends InvoiceReceiver, Partial<Record<InvoiceFieldKey, string | null>> {
  /** False: a VAT special invoice, on paper. */
  isElectType?: boolean
  isPersonalElectType?: boolean
  invoiceType?: number | null
}

/** What the editor reads of a delivery address. */
export interface InvoiceAddress {
  id?: number
  name?: string | null
  phone?: string | null
  fullDivisionName?: string | null
  address?: string | null
}

/** What the editor hands back. */
export interface InvoiceChoice {
  form: InvoiceForm
  enableInvoice: boolean
  /** One of `receiverTypes`. */
  invoiceAddressType: number
  orderId?: number | string
  otherAddressId?: InvoiceAddress['id']
  /** The address that was picked for the receiver in this editor. */
  address?: InvoiceAddress
}

/** A text field. Every one is required, and its hint is the message for an empty one. */
interface InvoiceField {
  title: string
  hint: string
  keyboardType?: 'email-address' | 'phone-pad' | 'numeric'
  maxLength?: number
  returnKeyType?: 'done'
}

const fields = {
  invoiceTitle: { title: '发票抬头', hint: '请输入发票抬头', maxLength: 50 },
  taxPayerId: { title: '纳税人识别码', hint: '请输入纳税人识别码' },
  invoiceEmail: {
    title: '邮箱地址',
    hint: '请输入发票接收邮箱地址',
    keyboardType: 'email-address',
    maxLength: 30,
    returnKeyType: 'done'
  },
  companyName: { title: '公司名称', hint: '请输入公司名称', maxLength: 50 },
  companyAddr: { title: '单位地址', hint: '请输入单位地址', maxLength: 60 },
  companyTel: { title: '电话号码', hint: '请输入电话号码', keyboardType: 'phone-pad' },
  bankName: { title: '开户银行', hint: '请输入开户银行', maxLength: 60 },
  bankAccount: { title: '银行账号', hint: '请输入银行账号', keyboardType: 'numeric', maxLength: 30 }
} as const satisfies Record<string, InvoiceField>

function keysOf({ isElectType, isPersonalElectType }: InvoiceForm): InvoiceFieldKey[] {
  if (!isElectType) return ['companyName', 'taxPayerId', 'companyAddr', 'companyTel', 'bankName', 'bankAccount']
  return isPersonalElectType ? ['invoiceTitle', 'invoiceEmail'] : ['invoiceTitle', 'taxPayerId', 'invoiceEmail']
}

/** The fields of this kind of invoice, from top to bottom. */
export const fieldsOf = (form: InvoiceForm) =>
  keysOf(form).map((key) => ({ ...(fields[key] as InvoiceField), key, value: form[key] ?? '' }))

const withoutBlanks = (text?: string | null) => StringUtil.filterSpace(text ?? '', true)

const formatFaults: Partial<Record<InvoiceFieldKey, (text: string) => string[] | false>> = {
  taxPayerId: (text) => !FormCheckUtil.checkTaxId(text) && ['税号长度必须为15或18位英文字母或数字'],
  bankAccount: (text) => !FormCheckUtil.checkBankAccount(text) && ['银行账号必须为1-30位'],
  companyTel: (text) =>
    !FormCheckUtil.isPhoneValidate(text) && ['请输入正确的电话号码', `${fields.companyTel.title}格式不正确`],
  invoiceEmail: (text) => text !== '' && !FormCheckUtil.isEmail(text) && ['邮箱格式不正确']
}

/** The first field that is wrong, with all that the shopper is told about it. */
export function findFault(form: InvoiceForm) {
  return fieldsOf(form)
    .map(({ key, hint, value }) => {
      const text = withoutBlanks(value)
      return { key, messages: [...(text ? [] : [hint]), ...(formatFaults[key]?.(text) || [])] }
    })
    .find(({ messages }) => messages.length > 0)
}

export const receiverOf = ({ name, phone, fullDivisionName, address }: InvoiceAddress): InvoiceReceiver => ({
  invoiceReceiver: name,
  invoiceReceiverPhone: phone,
  invoiceAddress: withoutBlanks(fullDivisionName) + withoutBlanks(address)
})
