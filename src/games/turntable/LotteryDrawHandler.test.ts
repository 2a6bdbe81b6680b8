/*
 * Checks the handler's decisions with a fixed clock in place of the server's. The campaign runs
 * from 100 to 200, so a test picks its state by the time it passes to handlerAt.
 */
import { expect, test } from 'vitest'
import { LotteryDrawHandler } from './LotteryDrawHandler'

function handlerAt(now: number, plusPoints = 20, endTime: number | null = 200) {
  const handler = new LotteryDrawHandler(() => now)
  // Id 2 stands at indexes 1 and 5. The expected 1192.5 is 1440 - 5.5 * 45, so the last of equal
  // prizes is the one the wheel shows.
  const prizeInfoList = [1, 2, 3, 4, 5, 2, 7, 8].map((prizeId) => ({ prizeId }))
  handler.handleInitInfo({ defId: 9, beginTime: 100, endTime, plusPoints, prizeInfoList })
  return handler
}

test.each([
  ['3', 1327.5],
  [2, 1192.5],
  [99, 0],
  [undefined, 0]
])('prize %s stands at %s degrees', (prizeId, angle) => {
  expect(handlerAt(150).handleLotteryResult({ prizeId })).toBe(angle)
})

test.each([
  [99, '活动暂未开始，敬请期待~', '活动即将开始，你的抽奖机会为2次'],
  [100, undefined, '剩余抽奖机会2次'],
  [200, '抱歉，活动已结束~', '抱歉，活动已结束~']
])('at the time %s', (now, obstacle, restDes) => {
  const handler = handlerAt(now)
  expect([handler.campaignStatusCheck(), handler.setRestTimes(2).restDes]).toEqual([obstacle, restDes])
})

test('a lottery without an end goes on', () => expect(handlerAt(9e15, 20, null).campaignStatusCheck()).toBeUndefined())

test('the price of a chance shows only to a user who has none', () => {
  const handler = handlerAt(150)
  const texts = [handler.setRestTimes(null), handler.setRestTimes(1), handler.setUnLoginRestTimes()]
  expect(texts.map(({ lanCoinText }) => lanCoinText)).toEqual(['投入20澜币', '', ''])
  expect(handlerAt(150, 0).setRestTimes(0).lanCoinText).toBe('')
})
