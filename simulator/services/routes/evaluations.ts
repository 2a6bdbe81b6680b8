/*
 * Serves the evaluations of a product, as statistics and as a filtered page, and lets a signed-in
 * shopper read or submit the evaluation of an order. The counts and the page share the same
 * filters, so a count agrees with the length of the list behind it.
 */
import { rating } from '../../../src/orders/evaluations/CommentListHandler'
import type { ProdEvaluate } from '../../../src/orders/evaluations/records'
import { api } from '../catalog'
import { type Route, type ServiceRequest, serve, signedIn, succeed, succeedWithPage } from '../route'
import { evaluate, evaluationsOf, reviewOf } from '../shop/evaluations'
import { orderOf } from '../shop/orders'

/**
 * The groups overlap: one evaluation can be high, appended and with photo at once, so the counts
 * need not add up to the total.
 */
const filters: Record<number, ((evaluation: ProdEvaluate) => boolean) | undefined> = {
  [rating.HIGH]: ({ score = 0 }) => score >= 4,
  [rating.MIDDLE]: ({ score }) => score === 3,
  // A missing score is taken as 0 and so counts as low, but never as middle.
  [rating.LOW]: ({ score = 0 }) => score < 3,
  [rating.APPENDED]: ({ appendEvaluates }) => Boolean(appendEvaluates?.length),
  [rating.WITH_PHOTO]: ({ details }) => Boolean(details?.length)
}

/**
 * Without a filter for the status, Boolean lets every evaluation through, as objects are truthy. A
 * missing rating arrives here as NaN and so selects them all.
 */
const rated = (all: ProdEvaluate[], status: number) => all.filter(filters[status] ?? Boolean)

function statistics({ query }: ServiceRequest) {
  const all = evaluationsOf(query.spuId ?? '')
  const count = (status: number) => rated(all, status).length
  // The check for an empty list avoids dividing by zero, so a product without evaluations gets 0.
  const perEvaluation = (sum: number) => (all.length > 0 ? Math.round(sum / all.length) : 0)
  // Scores are summed tenfold and divided after rounding, to keep one decimal. Scores 5, 4 and 4
  // give 130 / 3, rounded to 43, so 4.3; with 5, 4 and 2 the favour rate is 200 / 3, rounded to
  // 67.
  return succeed({
    total: all.length,
    highNum: count(rating.HIGH),
    midNum: count(rating.MIDDLE),
    lowNum: count(rating.LOW),
    appendNum: count(rating.APPENDED),
    photoNum: count(rating.WITH_PHOTO),
    favourRate: perEvaluation(count(rating.HIGH) * 100),
    score: perEvaluation(all.reduce((sum, { score = 0 }) => sum + score * 10, 0)) / 10,
    prodEvaluates: all.slice(0, 2)
  })
}

function page(request: ServiceRequest) {
  const { spuId = '', rating: status } = request.query
  return succeedWithPage(rated(evaluationsOf(spuId), Number(status)), request)
}

function written(request: ServiceRequest) {
  const { orderId = '', skuId = '' } = request.query
  // An order line without a review gives an empty list.
  return succeed(reviewOf(orderOf(signedIn(request), orderId), skuId)?.records ?? [])
}

function submit(request: ServiceRequest) {
  evaluate(orderOf(signedIn(request), request.body.orderId), request.body)
  return succeed(true)
}

export const routes: Route[] = [
  serve(api.PROD_EVALUATE_STATISTICS, statistics),
  serve(api.PROD_EVALUATE_LIST2C, page),
  serve(api.QUERY_ORDEREVALUATE_INFO, written),
  serve(api.SUBMIT_COMMENT, submit)
]
