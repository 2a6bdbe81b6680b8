import { type InvoiceApplyDetail, invoiceKinds, invoiceModels } from './invoiceRecords'

/** The labelled lines of one card. A line without a value is not shown; one with `operate` can be copied. */
export interface InvoiceInfoBlock {
  title?: string
  value: Record<string, string | { num: string; operate: true } | null | undefined>
}

export interface InvoicedOrder {
  orderCode?: string
  /** When the order was made, ready to be shown. */
  creatTime?: string
}

export const UNKNOWN = '--'

const withDashes = (lines: Record<string, string | null | undefined>) =>
  Object.fromEntries(Object.entries(lines).map(([label, text]) => [label, text || UNKNOWN]))

function linesOf(detail: InvoiceApplyDetail) {
  const { invoiceModel, header, email, taxCoder, regAddress, phone, bank, bankAmount } = detail
  const head = (kind: string) => ({
    发票种类: invoiceModel === invoiceModels.PAPER ? '纸质发票' : '电子发票',
    开票类型: kind,
    发票抬头: header
  })
  switch (detail.invoiceType) {
    case invoiceKinds.PERSONAL:
      return withDashes({ ...head('个人'), 电子邮箱: email })
    case invoiceKinds.COMPANY:
      return withDashes({ ...head('公司'), 电子邮箱: email, 纳税人识别号: taxCoder })
    case invoiceKinds.VAT_SPECIAL:
      return withDashes({
        ...head('增值税专用发票'),
        纳税人识别号: taxCoder,
        注册地址: regAddress,
        注册电话: phone,
        开户行: bank,
        银行账号: bankAmount
      })
    default:
      return { 发票种类: UNKNOWN, 开票类型: UNKNOWN }
  }
}

const postInfoOf = ({
  receiver,
  mobile,
  address,
  expressComplany,
  expressNo
}: InvoiceApplyDetail): InvoiceInfoBlock => ({
  title: '邮寄信息',
  value: {
    姓名: receiver,
    联系电话: mobile,
    收件地址: address,
    快递公司: expressComplany,
    快递单号: expressNo && { num: expressNo, operate: true }
  }
})

/** The cards of an application's detail. Only an invoice that isn't electronic is mailed. */
export const blocksOf = (detail: InvoiceApplyDetail, { orderCode, creatTime }: InvoicedOrder) => ({
  invoiceNumAndTime: { value: { 订单编号: orderCode || UNKNOWN, 下单时间: creatTime } },
  invoiceInfo: { title: '开票信息', value: withDashes({ 发票号码: detail.invoiceNo, 发票代码: detail.invoiceCode }) },
  infoDetail: { title: '发票信息', value: linesOf(detail) },
  postInfo: detail.invoiceModel === invoiceModels.ELECTRONIC ? undefined : postInfoOf(detail)
})
