import { userTag } from '../../../src/promotions/seckill/tables'
import { type Good, goods } from './goods'

/** A group purchase or a seckill of one product. */
export interface Offer {
  campaignId: number
  good: Good
  price: number
  /** Its begin and its end, counted from the start of the world. */
  hours: [number, number]
  count: number
  sold: number
}

const offer = (campaignId: number, good: Good, price: number, more: Partial<Offer> = {}): Offer => ({
  campaignId,
  good,
  price,
  hours: [-2, 10],
  count: 200,
  sold: 86,
  ...more
})

export const seckillOffers = {
  miniWasher: offer(6201, goods.miniWasher, 799),
  projector: offer(6202, goods.projector, 1399, { hours: [2, 14], sold: 0 }),
  soundbar: offer(6203, goods.soundbar, 899, { count: 50, sold: 50 }),
  stickVacuum: offer(6204, goods.stickVacuum, 599, { count: 100, sold: 41 }),
  robot: offer(6205, goods.robot, 769),
  jadeCooker: offer(6206, goods.jadeCooker, 139, { count: 300 }),
  champagneLock: offer(6207, goods.champagneLock, 629, { count: 80, sold: 12 }),
  wineCabinet: offer(6209, goods.wineCabinet, 1699, { count: 60, sold: 47 }),
  coffeeMachine: offer(6210, goods.coffeeMachine, 1399.9, { sold: 58 }),
  topLoader: offer(6208, goods.topLoader, 699),
  floorWasher: offer(6211, goods.floorWasher, 1299, { hours: [6, 14], sold: 0 }),
  gasHeater: offer(6212, goods.gasHeater, 999, { hours: [-8, -3], sold: 131 })
}

interface SeckillTerms {
  /** One of userTag. */
  audience?: number
  /** It is held once a day, and has been so many times. */
  earlierRounds?: number
  /** The gate before its settlement lets nobody through. */
  isCrowded?: boolean
}

/** By campaign, for those that aren't plain. */
export const seckillTerms: Record<number, SeckillTerms | undefined> = {
  [seckillOffers.wineCabinet.campaignId]: { audience: userTag.MEMBER },
  [seckillOffers.coffeeMachine.campaignId]: { audience: userTag.NEW_USER },
  [seckillOffers.floorWasher.campaignId]: { earlierRounds: 2 },
  [seckillOffers.jadeCooker.campaignId]: { isCrowded: true }
}
