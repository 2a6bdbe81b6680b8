import { expect, test } from 'vitest'
import { LotteryBarrageHandler } from './LotteryBarrageHandler'

test('a winner’s line never shows a claim code, and a record without a prize gives none', () => {
  const list = [
    { winningRecordId: 1, userName: '王', userHeadImg: 'a.png', prizeInfo: { prizeName: '封面@CODE@2' } },
    { winningRecordId: 2, userName: '李' },
    { winningRecordId: 3, prizeInfo: { prizeName: '@CODE' } }
  ]
  expect(LotteryBarrageHandler.handleBarrageInfo({ list })).toEqual([
    { key: 1, img: 'a.png', des: '王抽到了封面' },
    { key: 3, img: '', des: '抽到了' }
  ])
})
