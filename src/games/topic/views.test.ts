/*
 * Checks the pure functions behind the topic pages: battle views, arguments, likes and thumbnail
 * addresses. Most cases are tables whose rows sit on both sides of a limit, and the statuses and
 * sides are written as bare numbers, so a changed enum value shows up here as a failure. The test
 * host is imported before the modules under test, for its side effects.
 */
import '../../../simulator/testHost'
import { expect, test, vi } from 'vitest'
import { pictures } from '../../settings'
import { afterLikePress, argumentOf, likeCountText } from './arguments/argumentViews'
import { TopicImageUtil } from './arguments/TopicImageUtil'
import { campaignViewOf, playerViewOf, prosPercentageOf, sideEmojiOf } from './battle/battleViews'
import type { TopicBattleComment } from './records'

// Vitest hoists this call above the imports, so TopicImageUtil already sees these prefixes when it
// loads.
vi.mock('../../foundation/enums/ImageUploadUtilEnums', () => ({
  IMAGE_PREFIX: { CND_URL: 'https://copies.example/', ORIGINAL_URL: 'https://bucket.example/' }
}))

// A crowd of 50 is hidden and 51 is shown; the coming battle hides even 900.
test.each([
  ['a draft', 0, 51, { showCountDown: false, endTime: undefined, showJoinNum: true }],
  ['a coming battle', 1, 900, { showCountDown: true, endTime: 100, showJoinNum: false }],
  ['a running battle', 2, 50, { showCountDown: true, endTime: 200, showJoinNum: false }],
  ['an ended battle', 3, 51, { showCountDown: false, endTime: undefined, showJoinNum: true }]
])('the countdown and the crowd of %s', (_name, status, joinNum, expected) =>
  expect(campaignViewOf({ status, joinNum, beginTime: 100, endTime: 200 })).toMatchObject(expected)
)

test.each([
  [0, 0, 50],
  [1, 3, 33],
  [1, 8, 13],
  [5, 4, 100]
])('%i of %i are %i percent', (prosNum, joinNum, expected) => expect(prosPercentageOf(prosNum, joinNum)).toBe(expected))

// At 50 either side is happy, at 49 it is sad; an ended battle swaps in the winner's face.
test.each([
  [2, 1, 50, pictures.topicFaceHappyRed],
  [2, 2, 50, pictures.topicFaceHappyBlue],
  [2, 1, 49, pictures.topicFaceSad],
  [3, 2, 51, pictures.topicFaceWinnerBlue],
  [1, 1, 90, undefined]
])('in status %i side %i at %i percent wears %s', (status, side, percentage, face) =>
  expect(sideEmojiOf(status, side, percentage)?.src).toBe(face)
)

const lottery = { actionID: 102008, layoutId: 7 }
const winners = { actionID: 120006, articleId: 1, campaignId: 9 }
/**
 * Encoded twice, as the link inside the record is itself a JSON string.
 */
const jumpConfig = JSON.stringify({ link: JSON.stringify(lottery) })
const LIST = '中奖名单公示中，去看看'

// The last three columns are gathered in told: text, button and jump. The row with chance 7 stands
// for an unknown code, and the lost row with chance 1 shows the lottery jump surviving a defeat.
test.each([
  [1, 1, 0, '站队胜利！恭喜你获取抽奖资格', '立即抽奖', lottery],
  [1, 1, 1, '抱歉，你来晚啦', LIST, lottery],
  [1, 0, 0, '站队胜利！你与抽奖只差一个【论点】', LIST, winners],
  [1, -1, 0, '站队胜利！你已抽奖成功', LIST, winners],
  [1, 7, 0, undefined, LIST, winners],
  [0, 0, 0, '抱歉！站队失败，你未获得抽奖资格', LIST, winners],
  [0, 1, 0, '抱歉！站队失败，你未获得抽奖资格', LIST, lottery],
  [-1, 0, 0, undefined, LIST, winners]
])('result %i with chance %i in lottery state %i says %s', (standInResult, campaignChance, campaignStatus, ...told) => {
  const view = playerViewOf({ standInResult, campaignChance, campaignStatus, campaignId: 9, jumpConfig }, 1)
  expect([view.descText, view.buttonText, view.campaignJumpConfig]).toEqual(told)
})

// The outer record parses, but its link is a lone brace and doesn't.
test('a chance whose link is nonsense leads nowhere', () =>
  expect(playerViewOf({ campaignChance: 1, jumpConfig: '{"link":"{"}' }, 1).campaignJumpConfig).toBeUndefined())

test('likes stay between none and 999+', () => {
  expect([0, 999, 1000].map(likeCountText)).toEqual(['', '999', '999+'])
  // Missing fields count as not liked and zero; taking back a like at zero stays at zero.
  expect(afterLikePress({})).toEqual({ isGood: true, goodNum: 1 })
  expect(afterLikePress({ isGood: true, goodNum: 0 })).toEqual({ isGood: false, goodNum: 0 })
})

test('an argument shows its local time, and nothing for fields that are nonsense', () => {
  // The date is built from local parts, so the expected text holds in any time zone. Month 2 is
  // March, as months count from zero.
  expect(argumentOf({ createdTime: new Date(2024, 2, 5, 19, 7).getTime() }).createdTime).toBe('2024-03-05 19:07')
  const broken = { opinion: {}, images: 'a', goodNum: 'x', createdTime: 'x' } as unknown as TopicBattleComment
  expect(argumentOf(broken)).toMatchObject({ opinion: '', images: [], goodNum: 0, createdTime: '' })
})

const thumbnail = (width: number) => `imageMogr2/thumbnail/${width}x>/interlace/1/ignore-error/1`

// A width of 130.9 is cut to 130 and 0 becomes 350. An address that already has a query is
// extended with an ampersand, a foreign host is left alone, and null gives an empty text.
test.each([
  ['https://copies.example/a.png', 130.9, `https://copies.example/a.png?${thumbnail(130)}`],
  ['https://bucket.example/a.png?width=9', 0, `https://bucket.example/a.png?width=9&${thumbnail(350)}`],
  ['https://elsewhere.example/a.png', 130, 'https://elsewhere.example/a.png'],
  [null, 130, '']
])('the thumbnail of %s at %d', (url, width, expected) => expect(TopicImageUtil.tinyImg(url, width)).toBe(expected))
