import { handle, moving, paint, place, still } from '../../toolkit/vectorData'

/**
 * The refresh header's vector animations, in the player's own format. The bar of the pull becomes a ring, an arc runs
 * round it while the data load, and at last the ring closes round a tick.
 */
const FRAMES = 30
const RING = 60
const ARC = 25

const turning = { a: 1, k: [0, 1].map((end) => ({ t: end * FRAMES, s: [end * 360], o: handle(0), i: handle(1) })) }

const layer = (shapes: object[], rotation?: object) => ({
  ty: 4,
  ip: 0,
  op: FRAMES,
  st: 0,
  ks: { ...place(rotation), p: still([50, 50]) },
  shapes: [{ ty: 'gr', it: [...shapes, { ty: 'tr', ...place() }] }]
})

const animation = (...layers: object[]): object => ({
  v: '5.8.1',
  fr: FRAMES,
  ip: 0,
  op: FRAMES,
  w: 100,
  h: 100,
  assets: [],
  layers: layers.map((one, place) => ({ ...one, ind: place + 1 }))
})

const ring = (size: object = still([RING, RING])) => ({ ty: 'el', p: still([0, 0]), s: size })
const bar = (size: object) => ({ ty: 'rc', p: still([0, 0]), s: size, r: still(10) })
const upTo = (end: object) => ({ ty: 'tm', s: still(0), e: end, o: still(0), m: 1 })

const corners = [
  [-13, 1],
  [-4, 10],
  [14, -9]
]
const straight = corners.map(() => [0, 0])
const tick = { ty: 'sh', ks: still({ c: false, v: corners, i: straight, o: straight }) }

/** `colour` is written "#rrggbb". */
export function refreshAnimations(colour: string) {
  const c = paint(colour)
  const fill = { ty: 'fl', c, o: still(100) }
  const stroke = (opacity: object = still(100)) => ({ ty: 'st', c, o: opacity, w: still(5.5), lc: 2, lj: 2 })
  const track = layer([ring(), stroke(still(18))])
  return {
    before: animation(
      layer([bar(moving([0, [20, 64]], [10, [20, 20]], [16, [0, 0]])), fill]),
      layer([ring(), upTo(moving([16, 0], [29, ARC])), stroke()]),
      layer([ring(moving([8, [14, 14]], [18, [RING, RING]])), stroke(moving([8, 0], [18, 18]))])
    ),
    during: animation(layer([ring(), upTo(still(ARC)), stroke()], turning), track),
    after: animation(
      layer([tick, upTo(moving([9, 0], [18, 100])), stroke()]),
      layer([ring(), upTo(moving([0, ARC], [11, 100])), stroke()]),
      track
    )
  }
}
