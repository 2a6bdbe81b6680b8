/*
 * Desk steps of the shop's office: replies to reviews, decisions on invoices, and decisions on
 * price differences. Each kind filters the customer's records down to those still undecided, so a
 * button goes once its record has been dealt with.
 */
import { invoiceStates } from '../../../src/orders/invoices/invoiceRecords'
import type { DeskStep } from '../deskSteps'
import type { Who } from '../shop/customers'
import { awaitsReply, replyTo, reviewsOf } from '../shop/evaluations'
import { decideInvoice, invoicesOf, stateOfInvoice } from '../shop/invoices'
import { applicationsOf, isUnderReview, payDifference, refuseDifference } from '../shop/priceProtection'

const replies = (who: Who) =>
  reviewsOf(who)
    .filter(awaitsReply)
    .map((review) => ({
      actor: '客服',
      subject: `评价 ${review.order.orderId} ${review.sku.name}`,
      action: '回复',
      run: () => replyTo(review)
    }))

/**
 * Only invoices in the state ISSUING are open to a decision, and each gives two steps with one
 * subject.
 */
const invoices = (who: Who) =>
  invoicesOf(who)
    .filter((invoice) => stateOfInvoice(invoice) === invoiceStates.ISSUING)
    .flatMap((invoice) => {
      // The code and the header together tell this invoice from the customer's others.
      const about = { actor: '财务', subject: `FP${invoice.applyId} ${invoice.request.header}` }
      return [
        { ...about, action: '开票', run: () => decideInvoice(invoice, invoiceStates.ISSUED) },
        { ...about, action: '驳回', run: () => decideInvoice(invoice, invoiceStates.FAILED) }
      ]
    })

/**
 * Works like `invoices`: two opposite decisions for each application under review, named by its
 * first product.
 */
const differences = (who: Who) =>
  applicationsOf(who)
    .filter(isUnderReview)
    .flatMap((application) => {
      const about = { actor: '客服', subject: `${application.code} ${application.productList[0]?.name}` }
      return [
        { ...about, action: '退差价', run: () => payDifference(application) },
        { ...about, action: '驳回', run: () => refuseDifference(application) }
      ]
    })

export const steps = (who: Who): DeskStep[] => [...replies(who), ...invoices(who), ...differences(who)]
