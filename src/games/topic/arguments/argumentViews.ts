/*
 * Turns comments as the server sends them into plain values that a card can draw, and works out
 * the like state and its label.
 */
import { countOf, textOf, textsOf } from '../../../foundation/util/readers'
import { timeText } from '../../../foundation/util/timeText'
import type { CommentLikeState, TopicBattleComment } from '../records'

/** An argument as a card draws it. */
export type TopicArgument = ReturnType<typeof argumentOf>

export const argumentOf = (comment: TopicBattleComment) => ({
  id: comment.id,
  side: countOf(comment.side),
  userImg: textOf(comment.userImg),
  userName: textOf(comment.userName),
  createdTime: timeText(countOf(comment.createdTime), 'YYYY-MM-DD hh:mm'),
  opinion: textOf(comment.opinion),
  images: textsOf(comment.images),
  ipAddress: textOf(comment.ipAddress),
  isGood: Boolean(comment.isGood),
  goodNum: countOf(comment.goodNum)
})

/**
 * Without a count, a new like gives 1; a like taken back at 0 stays at 0.
 */
export const afterLikePress = ({ isGood, goodNum = 0 }: CommentLikeState) => ({
  isGood: !isGood,
  goodNum: isGood ? Math.max(goodNum - 1, 0) : goodNum + 1
})

/**
 * 999 gives '999', 1000 gives '999+', 0 gives ''.
 */
export const likeCountText = (goodNum: number) => (goodNum > 999 ? '999+' : String(goodNum || ''))
