/*
 * Draws an invoice as a PDF of one page, from the title through the facts and order lines to the
 * total. Positions are measured from the top, and each block starts where the row count of the one
 * before it ends.
 */
import { TimeFormatUtil } from '../../../src/foundation/util/TimeFormatUtil'
import { type Invoice, numbersOf } from '../shop/invoices'
import { pdfOf, write } from './pdf'

const ROW = 26
/**
 * PDF counts height from the bottom of the page, so a top of 86 becomes 595 - 86 = 509.
 */
const rule = (top: number) => `40 ${595 - top} m 380 ${595 - top} l S`

export function invoicePdf(invoice: Invoice) {
  const { order, request, time } = invoice
  const { invoiceNo, invoiceCode } = numbersOf(invoice)
  const facts = [
    `发票代码：${invoiceCode}`,
    `发票号码：${invoiceNo}`,
    `开票日期：${TimeFormatUtil.formatTime(time, 'YYYY-MM-DD')}`,
    `购买方：${request.header}`,
    ...(request.taxCode ? [`纳税人识别号：${request.taxCode}`] : []),
    '销售方：澜朵商城'
  ]
  // With a tax code there are six facts, so the lines start at 130 + 6 * 26 = 286; two order lines
  // then put the total at 286 + 3 * 26 = 364.
  const linesTop = 130 + facts.length * ROW
  const totalTop = linesTop + (order.lines.length + 1) * ROW
  const drawing = [
    '0.62 0.3 0.16 rg 0.62 0.3 0.16 RG',
    write('电子普通发票', 26, 70, 132),
    ...[86, 90, linesTop - 6, totalTop - 6].map(rule),
    write('模拟发票，不作为报销凭证', 11, 565),
    '0.2 g',
    ...facts.map((fact, row) => write(fact, 14, 126 + row * ROW)),
    ...order.lines.flatMap(({ sku, quantity, paid }, row) => [
      write(`${sku.name.slice(0, 18)} x${quantity}`, 13, linesTop + 22 + row * ROW),
      write(`￥${paid.toFixed(2)}`, 13, linesTop + 22 + row * ROW, 316)
    ]),
    write(`价税合计：￥${order.paymentPrice.toFixed(2)}`, 17, totalTop + 28)
  ]
  return pdfOf([drawing.join('\n')])
}
