/*
 * Runs the treasure hunts, in which customers join the draw for a product for coins or for free.
 * Hunts get their times from the samples and the clock, and statusOf derives their phase from
 * these. Entries are kept for each customer under the product's id, and their luck is settled on
 * joining, not at the draw.
 */
import { LancoinLotteryStatus as Status } from '../../../src/foundation/enums/WidgetEnums'
import type { Id } from '../../../src/foundation/util/ids'
import { Refusal } from '../route'
import { DRAW_DELAY, HUNT_LENGTH, type Loot, sampleHunts } from '../samples/treasureHunts'
import { clock, sample } from '../world'
import { bookCoins } from './coins'
import { perCustomer, shoppers, type Who } from './customers'

export const MOST_HELP_CODES = 4

export const hunts = sample(() =>
  sampleHunts.map(({ begin, ...hunt }) => {
    // A hunt without a beginning is a draft. Its times are only fillers, which is why statusOf
    // looks at isDraft first.
    const beginTime = clock.fromStart(begin ?? 0)
    const endTime = beginTime + HUNT_LENGTH
    return { ...hunt, isDraft: begin === undefined, beginTime, endTime, drawTime: endTime + DRAW_DELAY }
  })
)

export type Hunt = (typeof hunts.current)[number]

export function huntOf(clusterId?: Id) {
  const hunt = hunts.current.find((one) => one.clusterId === Number(clusterId))
  if (!hunt) throw new Refusal('夺宝活动不存在')
  return hunt
}

/**
 * Searches the samples, whose loots the hunts share by reference. joinHunt relies on that when it
 * compares a loot with the hunt's first.
 */
export function lootOf(campaignId?: Id) {
  const loot = sampleHunts.flatMap(({ loots }) => loots).find(({ id }) => id === Number(campaignId))
  if (!loot) throw new Refusal('夺宝活动不存在')
  return loot
}

export function statusOf({ isDraft, beginTime, endTime, drawTime }: Hunt) {
  const now = clock.now()
  if (isDraft) return Status.DRAFT
  if (now < beginTime) return Status.NOT_STARTED
  if (now < endTime) return Status.DOING
  return now < drawTime ? Status.TO_BE_AWARDED : Status.AWARDED
}

/** A customer's part in the draw for one product. */
export interface Entry {
  code: string
  helpCodes: number
  /** What the draw brings. */
  luck: 'lost' | 'won' | 'redeemed' | 'expired'
}

/**
 * The same customer and draw give the same code, with eight digits from 10000000 to 99999988. User
 * 7 in draw 83012 gets 10581084.
 */
const codeFor = ({ userId }: Who, campaignId: number) =>
  String(10_000_000 + ((Number(userId) * campaignId) % 89_999_989))

const samples: Record<string, [campaignId: number, helpCodes: number, luck: Entry['luck']][]> = {
  [shoppers.member.userId]: [
    [83012, 2, 'lost'],
    [83030, 4, 'lost'],
    [83040, 1, 'won'],
    [83100, 0, 'redeemed'],
    [83110, 3, 'lost'],
    [83140, 0, 'expired']
  ],
  [shoppers.regular.userId]: [[83110, 0, 'lost']]
}

/** By the id of the product's draw. */
export const entriesOf = perCustomer((who) => {
  const held = samples[who.userId] ?? []
  return new Map(
    held.map(([id, helpCodes, luck]): [number, Entry] => [id, { code: codeFor(who, id), helpCodes, luck }])
  )
})

/**
 * In such a hunt an entry for one product blocks all its others.
 */
export const hasUsedOnlyJoin = (who: Who, { onlyOne, loots }: Hunt) =>
  onlyOne && loots.some(({ id }) => entriesOf(who).has(id))

/** Whoever joins for a hunt's first product will win it. */
export function joinHunt(who: Who, loot: Loot, isFree: boolean) {
  const hunt = huntOf(loot.clusterId)
  const entries = entriesOf(who)
  if (statusOf(hunt) !== Status.DOING) throw new Refusal('活动未开始或已结束')
  if (entries.has(loot.id) || hasUsedOnlyJoin(who, hunt)) throw new Refusal('你已参与过本期夺宝')
  // Entries of all hunts count here, so only a customer's very first join can be free.
  if (isFree && entries.size > 0) throw new Refusal('免费机会已用完')
  // Coins are booked after every refusal and before the entry is stored, so a refused join costs
  // nothing and a booking that throws leaves no entry.
  if (!isFree) bookCoins(who, { name: '参与夺宝', points: -loot.coins })
  const entry: Entry = { code: codeFor(who, loot.id), helpCodes: 0, luck: loot === hunt.loots[0] ? 'won' : 'lost' }
  entries.set(loot.id, entry)
  return entry
}

/** The hunts of whose start the customer wants to hear. */
export const remindersOf = perCustomer(() => new Set<number>())
