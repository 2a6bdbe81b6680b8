/*
 * Runs `drawGate` through a table. Each row changes a few facts of `usual`, a shopper with one
 * chance in a campaign for all, and gives the part of the answer that must come out.
 */
import { expect, test } from 'vitest'
import { type DrawFacts, drawGate } from './drawGate'

const usual: DrawFacts = { targetUser: 1, isNewbie: false, isPlusMember: false, restTimes: 1, taskId: 7 }

// `toMatchObject` compares just the fields a row lists, so the last one checks the status alone.
// The outsider has no chances but a task: the audience must be decided before anything is offered
// for sale.
test.each<[string, Partial<DrawFacts>, object]>([
  ['a chance is used before coins', {}, { way: 'draw' }],
  ['without a chance the task sells one', { restTimes: 0 }, { way: 'buy', taskId: 7 }],
  ['without either nothing can be done', { restTimes: 0, taskId: null }, { way: 'noChance' }],
  ['a newcomer among newcomers', { targetUser: 2, isNewbie: true }, { way: 'draw' }],
  ['a member among newcomers', { targetUser: 2, isPlusMember: true }, { status: 1, text: '仅限新用户可参与抽奖' }],
  ['a member among members', { targetUser: 3, isPlusMember: true }, { way: 'draw' }],
  ['nothing is sold to an outsider', { targetUser: 3, restTimes: 0 }, { status: 2, text: '仅限Plus会员可参与抽奖' }],
  ['an unknown audience', { targetUser: -100 }, { status: -1, text: '活动目标人群异常' }],
  ['no audience', { targetUser: undefined }, { status: -1 }]
])('%s', (_name, facts, gate) => expect(drawGate({ ...usual, ...facts })).toMatchObject(gate))
