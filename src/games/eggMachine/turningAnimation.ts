import { paint, place, still } from '../../toolkit/vectorData'

const WIDTH = 500
const HEIGHT = 268
const FRAMES = 30
const RADIUS = 40
const SWING = 80

/** Where the capsules lie in the picture of the machine at rest. The animation begins and ends like it. */
const heap: [x: number, y: number, tilt: number, colour: string][] = [
  [166, 156, 24, '#9C8BEF'],
  [250, 156, -32, '#FFBE4E'],
  [334, 156, 48, '#FF6B6B'],
  [44, 226, -20, '#FFBE4E'],
  [126, 226, 36, '#FF6B6B'],
  [208, 226, -8, '#28BECA'],
  [292, 226, 64, '#9C8BEF'],
  [374, 226, -44, '#28BECA'],
  [456, 226, 16, '#FFBE4E']
]

const EVEN = { o: { x: [0], y: [0] }, i: { x: [1], y: [1] } }

/** A value for each frame. `time` runs from 0 to 1. */
const filmed = (valueAt: (time: number) => number[]) => ({
  a: 1,
  k: Array.from({ length: FRAMES }, (_, frame) => ({ t: frame, s: valueAt(frame / (FRAMES - 1)), ...EVEN }))
})

const filled = (shape: object, colour: string, opacity = 100) => ({
  ty: 'gr',
  it: [shape, { ty: 'fl', c: paint(colour), o: still(opacity) }, { ty: 'tr', ...place() }]
})

const oval = (x: number, y: number, size: number[]) => ({ ty: 'el', p: still([x, y]), s: still(size) })
const box = (x: number, y: number, size: number[], radius = 0) => ({ ...oval(x, y, size), ty: 'rc', r: still(radius) })

/** How far the handles of a curve reach that draws a quarter of a circle. */
const BEND = RADIUS * 0.5523

/** Each capsule needs its own: the player changes a path once for every place where it stands. */
function lid() {
  // biome-ignore format: the corners, and the handles that lead into and out of them
  const path = {
    v: [[-RADIUS, 0], [0, -RADIUS], [RADIUS, 0]],
    i: [[0, 0], [-BEND, 0], [0, -BEND]],
    o: [[0, -BEND], [BEND, 0], [0, 0]]
  }
  return { ty: 'sh', ks: still({ c: true, ...path }) }
}

const layer = (shapes: object[], motion = {}) => ({
  ty: 4,
  ip: 0,
  op: FRAMES,
  st: 0,
  ks: { ...place(), ...motion },
  shapes
})

/** Each is thrown up two or three times, ever lower, changes places with a neighbour and back, and rolls round once. */
function capsule([x, y, tilt, colour]: (typeof heap)[number], index: number) {
  const hops = 2 + (index % 2)
  const side = index % 2 ? 1 : -1
  const lift = (y - RADIUS) * (1.08 - (index % 3) * 0.12)
  const p = filmed((time) => [
    x + side * SWING * Math.sin(Math.PI * time) ** 2,
    y - lift * Math.abs(Math.sin(Math.PI * hops * time ** 1.2)) * (1 - 0.6 * time ** 2)
  ])
  const r = filmed((time) => [tilt + side * 360 * Math.sin((Math.PI * time) / 2)])
  const shapes = [
    filled(oval(-14, -23, [20, 11]), '#FFFFFF', 60),
    filled(box(0, 0, [2 * RADIUS + 2, 7], 3), '#FFE9C7'),
    filled(lid(), colour),
    filled(oval(0, 0, [2 * RADIUS, 2 * RADIUS]), '#FFFFFF')
  ]
  return layer(shapes, { p, r })
}

const ground = layer([filled(box(WIDTH / 2, HEIGHT / 2, [WIDTH, HEIGHT]), '#BDEDEF')])

/** The capsules tumble behind the glass. What comes first in a list lies in front. */
export const turningAnimation = {
  v: '5.8.1',
  nm: '扭蛋中',
  fr: 24,
  ip: 0,
  op: FRAMES,
  w: WIDTH,
  h: HEIGHT,
  assets: [],
  layers: [...heap.map(capsule), ground].map((one, index) => ({ ...one, ind: index + 1 }))
}
