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

export const groupOffers = {
  humidifier: offer(6101, goods.humidifier, 259, { hours: [-96, 80], count: 20_000, sold: 12_480 }),
  fan: offer(6102, goods.fan, 299, { count: 2000, sold: 862 }),
  camera: offer(6103, goods.camera, 139, { hours: [3, 75], sold: 0 }),
  smartScreen: offer(6104, goods.smartScreen, 449, { hours: [-72, -1], sold: 173 }),
  dehumidifier: offer(6105, goods.dehumidifier, 849, { hours: [-30, 130] }),
  waterDispenser: offer(6106, goods.waterDispenser, 999, { sold: 47 })
}

export const seckillOffers = {
  miniWasher: offer(6201, goods.miniWasher, 799),
  projector: offer(6202, goods.projector, 1399, { hours: [2, 14], sold: 0 }),
  soundbar: offer(6203, goods.soundbar, 899, { count: 50, sold: 50 }),
  stickVacuum: offer(6204, goods.stickVacuum, 599, { count: 100, sold: 41 }),
  robot: offer(6205, goods.robot, 769),
  jadeCooker: offer(6206, goods.jadeCooker, 139, { count: 300 }),
  champagneLock: offer(6207, goods.champagneLock, 629, { count: 80, sold: 12 }),
  topLoader: offer(6208, goods.topLoader, 699)
}
