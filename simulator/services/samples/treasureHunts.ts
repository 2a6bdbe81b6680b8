import { DAY, HOUR } from '../world'
import { type Good, goods } from './goods'

export const HUNTS_PAGE = 9360

export const huntIds = { running: 8301, coming: 8302, closed: 8303, drawn: 8304, draft: 8305, onlyOne: 8306 }

/** One product of a hunt. Its id is the hunt's with its place appended. */
export interface Loot {
  id: number
  clusterId: number
  good: Good
  /** What a winner pays. */
  price: number
  coins: number
  /** How many other shoppers join. */
  crowd: number
}

export interface SampleHunt {
  clusterId: number
  /** From the start of the world. A draft has none. */
  begin?: number
  /** A shopper may join for one product only. */
  onlyOne: boolean
  loots: Loot[]
}

export const HUNT_LENGTH = 3 * DAY
/** From the end to the draw. */
export const DRAW_DELAY = 12 * HOUR

type Offer = [good: Good, price: number, coins: number, crowd: number]

function hunt(clusterId: number, begin: number | undefined, offers: Offer[], onlyOne = false): SampleHunt {
  const loots = offers.map(([good, price, coins, crowd], place) => {
    return { id: clusterId * 10 + place, clusterId, good, price, coins, crowd }
  })
  return { clusterId, begin, onlyOne, loots }
}

const earlier = [goods.kettle, goods.microwave, goods.humidifier, goods.speaker, goods.cooker, goods.blender]

export const sampleHunts: SampleHunt[] = [
  hunt(huntIds.coming, 2 * DAY, [[goods.dishwasher, 99, 100, 0]]),
  hunt(huntIds.running, -18 * HOUR, [
    [goods.airFryer, 1, 20, 8652],
    [goods.vacuum, 9.9, 200, 123456],
    [goods.speaker, 0.01, 10, 2087]
  ]),
  hunt(
    huntIds.onlyOne,
    -DAY,
    [
      [goods.coffeeMachine, 9.9, 50, 4310],
      [goods.humidifier, 1, 10, 976]
    ],
    true
  ),
  hunt(huntIds.closed, -HUNT_LENGTH - HOUR, [
    [goods.floorWasher, 19.9, 80, 15230],
    [goods.kettle, 1, 10, 3305]
  ]),
  hunt(huntIds.drawn, -6 * DAY, [
    [goods.blender, 1, 30, 6120],
    [goods.cooker, 1, 20, 0]
  ]),
  hunt(huntIds.draft, undefined, [[goods.oven, 49, 100, 0]]),
  ...earlier.map((good, index) => hunt(8310 + index, -(13 + 7 * index) * DAY, [[good, 1, 20, 2400 + 311 * index]]))
]
