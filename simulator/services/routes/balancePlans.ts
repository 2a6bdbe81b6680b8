/*
 * Tells the signed-in customer whether a balance plan can still be activated, and activates it.
 * Both handlers find the plan among the customer's own plans and judge it with stateOf, so the
 * state the first reports is the one the second acts on. Activation sets a flag on the stored plan
 * and puts an income entry at the top of the customer's balance list. A second call then finds the
 * flag and is refused.
 */
import { DES, ECB, Pkcs7, Utf8 } from 'crypto-es'
import { planIdState } from '../../../src/coupons/unlimited/PlanQualificationLogic'
import { planActivationKey } from '../../../src/settings'
import { api } from '../catalog'
import { Refusal, type Route, type ServiceRequest, serve, signedIn, succeed } from '../route'
import { balanceEntriesOf, movements, type Plan, plansOf } from '../shop/unlimitedBalance'
import { clock, MINUTE } from '../world'

const SIGN_LASTS = 5 * MINUTE

const planOf = (request: ServiceRequest, id: unknown) =>
  plansOf(signedIn(request)).find(({ planId }) => planId === Number(id))

function stateOf(plan?: Plan) {
  if (!plan) return planIdState.DISQUALIFICATION
  // Asked before the time, so a plan activated in time still counts as activated after its
  // endTime.
  if (plan.isActivated) return planIdState.ACTIVATED
  return clock.now() < plan.endTime ? planIdState.UNUSED : planIdState.HAVEEXPIRED
}

function qualification(request: ServiceRequest) {
  const plan = planOf(request, request.query.planId)
  const { userId } = signedIn(request)
  return succeed({ code: stateOf(plan), balanceAmount: plan?.amount ?? 0, planId: plan?.planId, userId })
}

function decrypt(sign: string) {
  try {
    return DES.decrypt(sign, Utf8.parse(planActivationKey), { mode: ECB, padding: Pkcs7 }).toString(Utf8)
  } catch {
    // The empty text can't begin with the fields and commas isSigned looks for, so an unreadable
    // sign ends as a refusal.
    return ''
  }
}

function isSigned({ query, body }: ServiceRequest) {
  const start = `${query.token},${body.planId},${body.sourceChannel},`
  const text = decrypt(body.sign)
  // What follows the prefix has to be a time on the clock's scale. Text that is no number gives
  // NaN, and a comparison with NaN is false. The distance is absolute, so a time four minutes
  // ahead passes like one four minutes old.
  return text.startsWith(start) && Math.abs(clock.now() - Number(text.slice(start.length))) < SIGN_LASTS
}

function activate(request: ServiceRequest) {
  const plan = planOf(request, request.body.planId)
  if (!isSigned(request)) throw new Refusal('签名校验失败')
  if (!plan || stateOf(plan) !== planIdState.UNUSED) throw new Refusal('该计划已激活或已失效')
  plan.isActivated = true
  const { name, amount: points, planId, endTime: expiredDate } = plan
  balanceEntriesOf(signedIn(request)).unshift({
    type: movements.income,
    name,
    points,
    orderId: `${planId}`,
    expiredDate
  })
  return succeed(true)
}

export const routes: Route[] = [
  serve(api.UNLIMITED_QUALIFICATION, qualification),
  serve(api.INFINITE_ACTIVATE, activate)
]
