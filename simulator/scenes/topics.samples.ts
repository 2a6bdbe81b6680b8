/*
 * Samples of a topic battle before, during and after its run, and of its comments and rewards. The
 * ids come from the sample topics, so that they follow those when they change.
 */
import { topics } from '../services/samples/topics'
import type { SceneSample } from './samples'

const running = { articleId: topics.running.id }
const ended = { articleId: topics.ended.id }

/**
 * Article 5299 is written out, as its sample is there for the empty view.
 */
export const samples: SceneSample[] = [
  { scene: 'TopicBattlePage', params: running, shows: '距结束剩' },
  { scene: 'TopicBattlePage', name: 'ended', params: ended, shows: '立即抽奖' },
  { scene: 'TopicBattlePage', name: 'coming', params: { articleId: topics.coming.id }, shows: '距开始剩' },
  { scene: 'TopicBattlePage', name: 'gone', params: { articleId: 5299 }, isEmpty: true },
  { scene: 'TopicBattleCommentPage', params: { ...running, side: 1 }, shows: '发表论点' },
  { scene: 'TopicBattleRewardsListPage', user: '10002', params: { ...ended, campaignId: 8302 }, shows: '陈家明' }
]
