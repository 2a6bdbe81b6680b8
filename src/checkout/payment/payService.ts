/*
 * Creates a pay order and asks how its payment went. The `busiCode` of the created order is what
 * the second call needs. A pay order that fails is told to the shopper here by a toast, while a
 * result is handed on as an outcome whose words are left to the caller.
 */
import { BehaviorList } from '../../foundation/enums/LogReportEnums'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { noteChange } from '../../foundation/stores/changes'
import type { RequestOptions } from '../../foundation/types'
import { Toast } from '../../shell/overlay/Toast'
import { adAttributionReporter } from '../../shell/statistics/adAttributionReporter'
import { failureText } from '../failureText'
import type { PayOrderRequest } from './payRecords'

export const RESULT_UNREACHABLE = '网络异常，获取支付结果失败，请重试或联系客服'

/** Answers nothing where there is no pay order; the shopper has read why. One that is refused may have been paid before. */
export async function createPayOrder(request: PayOrderRequest) {
  const { kind, result, desc, error } = await outcomeOf(httpClient.put(ApiCatalog.CREAT_PAYORDER, null, request))
  if (result) adAttributionReporter.handleLogReport(BehaviorList.REPORT_SUC_ORDER)
  else if (kind === 'noReply') Toast.show(`网络异常，${failureText(error) || '请重试或联系客服。'}`)
  else Toast.show((kind === 'refusal' && desc) || '支付失败，请联系客服')
  // Unlike a lost reply, a refusal is an answer about the order itself, so what the shop holds
  // about orders may be outdated.
  if (kind === 'refusal') noteChange('orders')
  return result ?? undefined
}

export const askPayResult = (busiCode?: string, options?: RequestOptions) =>
  outcomeOf(httpClient.post(ApiCatalog.GET_PAYRESULT, null, { payCode: '', busiCode, busiType: 0 }, options))
