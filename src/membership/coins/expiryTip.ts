import { formatTimeStamp } from '../../foundation/util/time'

/** Coins are cleared on 1 January and 1 July. In the month before, the shopper is told which ones will go. */
export function expiryTip(serverTime?: number) {
  if (!serverTime) return undefined
  const { year, month } = formatTimeStamp(serverTime)
  if (month === 6) return `${year}年7月1日将失效${year}年1月1日前到账而未使用的澜币`
  if (month === 12) return `${year + 1}年1月1日将失效${year}年7月1日前到账而未使用的澜币`
  return undefined
}
