import { moving, paint, place, still } from '../../toolkit/vectorData'

const RED = '#FA4457'
const TEAL = '#28BECA'
const GREEN = '#72D876'

interface Layer {
  shapes: object[]
  /** Scale, rotation or opacity of the whole. */
  change?: { s?: object; r?: object; o?: object }
}

/** On a square canvas, every layer around its middle. The first lies on top. */
const animation = (nm: string, side: number, [ip, op]: [number, number], layers: Layer[]): object => ({
  v: '5.8.1',
  nm,
  fr: 25,
  ip,
  op,
  w: side,
  h: side,
  assets: [],
  layers: layers.map(({ shapes, change }, index) => ({
    ty: 4,
    ind: index + 1,
    ip,
    op,
    st: 0,
    ks: { ...place(), p: still([side / 2, side / 2]), ...change },
    shapes: [{ ty: 'gr', it: [...shapes, { ty: 'tr', ...place() }] }]
  }))
})

type Steps = [frame: number, value: number][]

const growing = (...steps: Steps) => moving(...steps.map(([frame, size]): [number, number[]] => [frame, [size, size]]))
const fill = (colour: string) => ({ ty: 'fl', c: paint(colour), o: still(100) })
const stroke = (colour: string, width: object) => ({ ty: 'st', c: paint(colour), o: still(100), w: width })
const circle = (size: object, middle: object = still([0, 0])) => ({ ty: 'el', p: middle, s: size })

/** From its tip round to the left: each corner, and where the line bends before and after it. */
const heartCorners = [
  { v: [0, 187], i: [126, -84], o: [-126, -84] },
  { v: [-210, -65], i: [0, 95], o: [0, -63] },
  { v: [-99, -180], i: [-63, 0], o: [42, 0] },
  { v: [0, -121], i: [-21, -36], o: [21, -36] },
  { v: [99, -180], i: [-42, 0], o: [63, 0] },
  { v: [210, -65], i: [0, -63], o: [0, 95] }
]
const ofCorners = (part: 'v' | 'i' | 'o') => heartCorners.map((corner) => [...corner[part]])
/** A new one for each layer: the player rewrites a shape once for every place that holds it. */
const heart = () => ({ ty: 'sh', ks: still({ c: true, v: ofCorners('v'), i: ofCorners('i'), o: ofCorners('o') }) })

/** Springs up under the finger, swells and fades. */
export const tapHeartAnimation = animation(
  '爱心',
  600,
  [0, 50],
  [
    {
      shapes: [heart(), fill(RED)],
      change: {
        s: growing([0, 30], [4, 115], [7, 92], [10, 100], [22, 100], [34, 135]),
        r: moving([0, -24], [10, -10]),
        o: moving([22, 100], [34, 0])
      }
    }
  ]
)

const spark = (index: number): Layer => ({
  shapes: [circle(growing([17, 0], [18, 44], [26, 0]), moving([18, [0, -210]], [26, [0, -290]])), fill(TEAL)],
  change: { r: still(index * 52) }
})

/** The white heart gives way to the red one, amid a ring and sparks. */
export const likeAnimation = animation(
  '爱心b',
  600,
  [0, 50],
  [
    { shapes: [heart(), fill('#FFFFFF')], change: { s: growing([5, 69], [8, 0]) } },
    { shapes: [heart(), fill(RED)], change: { s: growing([8, 0], [14, 82], [18, 69]) } },
    {
      shapes: [circle(growing([14, 0], [21, 480])), stroke(TEAL, moving([13, 0], [14, 90], [21, 10]))],
      change: { o: moving([21, 100], [25, 0]) }
    },
    ...Array.from({ length: 7 }, (_, index) => spark(index))
  ]
)

const ripple = (from: number, to: number): Layer => ({
  shapes: [circle(growing([from, 87], [to, 148])), stroke(GREEN, still(5))],
  change: { o: moving([from, 100], [to, 0]) }
})

/** Two rings that widen from behind an icon of 96 units. */
export const shareAnimation = animation('内容板块分享按钮动画', 160, [21, 84], [ripple(21, 67), ripple(38, 84)])

/** Milliseconds for which a heart's animation is shown. */
export const HEART_STAYS = 1500
