/** Pieces of the data that `VectorAnimation` plays. */

type Value = number | number[]

export const still = (value: unknown) => ({ a: 0, k: value })

export const handle = (x: number, y = x) => ({ x: [x], y: [y] })

/** Eases from value to value; each comes with its frame. */
export const moving = (...steps: [frame: number, value: Value][]) => ({
  a: 1,
  k: steps.map(([t, value]) => ({ t, s: [value].flat(), o: handle(0.4, 0), i: handle(0.2, 1) }))
})

/** Anchor, position, scale, rotation and opacity of what stands as it was drawn. */
export const place = (rotation: object = still(0)) => ({
  a: still([0, 0]),
  p: still([0, 0]),
  s: still([100, 100]),
  r: rotation,
  o: still(100)
})

/** `colour` is written "#rrggbb". */
export const paint = (colour: string) =>
  still([1, 3, 5].map((digit) => Number.parseInt(colour.slice(digit, digit + 2), 16) / 255))
