import type { LotteryDrawInfo, LotteryDrawResult, LotteryPrize } from './lotteryRecords'

/** What follows an "@" is a claim code, which no screen shows. */
export const getPrizeShowName = (name: unknown) => (typeof name === 'string' ? (name.split('@')[0] ?? '') : '')

export const withShowName = <Prize extends LotteryPrize>(prize: Prize) => ({
  ...prize,
  prizeName: getPrizeShowName(prize.prizeName)
})

export function drawInfoOf(result: LotteryDrawResult): LotteryDrawInfo {
  const { prizeId, prizeName, prizeImg, prizeType, redeemCode, prizeToastDesc } = result
  return { prizeId, prizeName, prizeImg, prizeType, redeemCode, prizeDesc: prizeToastDesc ?? '' }
}

/** For a draw that ends on the campaign's blank, and for one that names no prize at all. */
export const blankTexts = { named: '好运离你越来越近了', unnamed: '差一点呢，好运擦肩而过了' }
