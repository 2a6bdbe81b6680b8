/*
 * Draws the withdrawal agreement as a PDF of one page, the same at each call.
 */
import { pdfOf, write } from './pdf'

const clauses = [
  ['一、提现条件', '通过实名认证后，可将钱包余额提现至本人的银行卡。'],
  ['二、金额', '每笔不低于10元，不超过1000元，且不超过账户余额。'],
  ['三、到账', '申请提交后，预计15至20个工作日到账。'],
  ['四、提现失败', '因收款信息有误而失败的，款项退回钱包余额。'],
  ['五、个人信息', '身份与银行卡信息仅用于核验和打款，不作他用。']
]

export function withdrawalAgreementPdf() {
  // A clause takes 78 points, so the fifth has its heading at 452 and its words at 480, above the
  // foot at 565.
  const drawing = [
    '0.17 g',
    write('用户提现服务协议', 24, 76, 114),
    ...clauses.flatMap(([heading = '', words = ''], place) => [
      write(heading, 16, 140 + place * 78),
      write(words, 14, 168 + place * 78)
    ]),
    write('模拟协议，仅供演示', 11, 565)
  ]
  return pdfOf([drawing.join('\n')])
}
