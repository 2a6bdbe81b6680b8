/*
 * Draws the signs for offers and services as SVG text. Each entry has a size and a draw function
 * that receives its paint from the caller. The offers build their own layered pictures, while the
 * services hand a pair of colours and a white line drawing to one helper, which sets them on a
 * shared badge. The pieces are joined as text and SVG paints them in that order, so a later piece
 * covers an earlier one and the order of the terms matters.
 */
import { type Appliance, circle, digits, ellipse, line, type Paint, path, rect } from './paint'

/** What no photograph shows: offers and services. All are about a metre wide, in their own colours. */

const ribbonRed = (paint: Paint) =>
  paint.fade(
    [
      ['#FF8A70', 0],
      ['#E5463C', 1]
    ],
    1,
    1
  )

/**
 * Shared by the ribbon of the gift, the seal on the coupon, the coins and the flash, so a change
 * of colour here shows in all four.
 */
const gold = (paint: Paint) =>
  paint.fade(
    [
      ['#FFE9A8', 0],
      ['#FFC44F', 0.5],
      ['#E8932A', 1]
    ],
    0.4,
    1
  )

const gift: Appliance = {
  width: 92,
  height: 92,
  // The lid is wider than the box, 2 to 90 against 8 to 84, and the faint black strip at y 46 is
  // its shadow, starting just where the lid ends. Both halves of the bow start at x 46, the middle
  // of the 92 wide sign, and mirror each other, so a change to one half needs its counterpart in
  // the other.
  draw: (paint) =>
    rect(8, 38, 76, 52, ribbonRed(paint), 7) +
    rect(
      2,
      26,
      88,
      20,
      paint.fade(
        [
          ['#FF9C84', 0],
          ['#EE5548', 1]
        ],
        1,
        0.4
      ),
      6
    ) +
    rect(8, 46, 76, 4, '#000', 0, 'opacity=".12"') +
    rect(39, 26, 14, 64, gold(paint)) +
    path('M46 27C36-4 6 4 14 18c4 8 22 9 32 9Z', gold(paint)) +
    path('M46 27C56-4 86 4 78 18c-4 8-22 9-32 9Z', gold(paint)) +
    path('M41 24c-7-11-19-12-19-7 0 4 10 7 19 7ZM51 24c7-11 19-12 19-7 0 4-10 7-19 7Z', '#C9701C', 'opacity=".45"') +
    rect(39, 20, 14, 12, '#FFD774', 4)
}

const coupon: Appliance = {
  width: 100,
  height: 66,
  // The paler ticket behind is turned by 8 degrees around 50 33, the middle of the 100 by 66 sign.
  // Both tickets have half-round notches of radius 9 from y 24 to 42, centred on that same height.
  // The dashed line at x 68 divides off the stub that holds the gold seal.
  draw: (paint) =>
    `<g transform="rotate(-8 50 33)">${path('M6 8h88v16a9 9 0 0 0 0 18v16H6V42a9 9 0 0 0 0-18Z', '#FFC9B6')}</g>` +
    path('M2 6h96v18a9 9 0 0 0 0 18v18H2V42a9 9 0 0 0 0-18Z', ribbonRed(paint)) +
    line('M68 10v46', '#fff', 1.4, 'stroke-dasharray="3 4" opacity=".8"') +
    digits(36, 46, 34, '¥', '#FFFFFF') +
    circle(83, 33, 8, gold(paint)) +
    path('M10 8h24L18 58H10Z', '#fff', 'opacity=".12"')
}

/**
 * All but the shadow's offset and the ring's stroke grows with the radius. For a radius of 24 the
 * inner ring has 18.24, and the wave runs from 10.08 left of the centre to 10.08 right of it. The
 * wave's path relies on minus signs to part some numbers, as in "6.72-14.4", so the radius has to
 * be positive: otherwise two numbers would run together.
 */
const coin = (paint: Paint, x: number, y: number, radius: number) =>
  ellipse(x + 2, y + 3, radius, radius, '#B9701A') +
  circle(x, y, radius, gold(paint)) +
  circle(x, y, radius * 0.76, 'none', 'stroke="#E8932A" stroke-width="1.6" opacity=".8"') +
  line(
    `M${x - radius * 0.42} ${y + radius * 0.14}c${radius * 0.28}${-radius * 0.6} ${radius * 0.42}${-radius * 0.2} ${radius * 0.42}${-radius * 0.14}s${radius * 0.2} ${radius * 0.46} ${radius * 0.42}${-radius * 0.14}`,
    '#B9701A',
    radius * 0.14
  )

const coins: Appliance = {
  width: 100,
  height: 84,
  // The top coin comes last because it overlaps the other two. Both lower shadows end at y 83 (56
  // + 3 + 24 and 60 + 3 + 20), just inside the height of 84.
  draw: (paint) => coin(paint, 30, 56, 24) + coin(paint, 72, 60, 20) + coin(paint, 52, 28, 26)
}

const flash: Appliance = {
  width: 78,
  height: 96,
  // The pale second path repeats the left edge of the bolt, from 50 4 to 8 54 and round the same
  // corner. Move that edge in both paths, or the shine will stick out.
  draw: (paint) =>
    path('M50 4 8 54a3 3 0 0 0 2 5h22l-8 33c-1 4 3 6 6 3l42-51a3 3 0 0 0-2-5H47l9-32c1-4-3-6-6-3Z', gold(paint)) +
    path('M50 4 8 54a3 3 0 0 0 2 5h6L52 12Z', '#fff', 'opacity=".35"')
}

const home: Appliance = {
  width: 100,
  height: 92,
  // The wall starts at y 40, so the signal arcs at the end stand in the open gable between the two
  // slopes of the roof.
  draw: (paint) =>
    rect(
      14,
      40,
      72,
      50,
      paint.fade(
        [
          ['#FFFFFF', 0],
          ['#DCEBEE', 1]
        ],
        1,
        0.3
      ),
      5
    ) +
    path(
      'M4 46 46 8a6 6 0 0 1 8 0l42 38a4 4 0 0 1-6 5L50 17 10 51a4 4 0 0 1-6-5Z',
      paint.fade([
        ['#57C6D0', 0],
        ['#2B929C', 1]
      ])
    ) +
    rect(42, 58, 17, 32, '#2B929C', 2) +
    circle(55, 75, 1.4, '#fff') +
    rect(22, 56, 13, 13, '#FFD98A', 2) +
    rect(66, 56, 13, 13, '#FFD98A', 2) +
    line('M50 34v6M43 33a10 10 0 0 1 14 0M38 28a17 17 0 0 1 24 0', '#2B929C', 2.4)
}

/** A round badge for the signs of the services. */
const token = (paint: Paint, colors: [string, string], shape: string): string =>
  rect(
    6,
    6,
    80,
    80,
    paint.fade(
      [
        [colors[0], 0],
        [colors[1], 1]
      ],
      1,
      1
    ),
    26
  ) +
  ellipse(34, 24, 24, 12, '#fff', 'opacity=".18"') +
  shape

/**
 * The shape is drawn in the coordinates of the whole 92 by 92 sign, not of the badge, which leaves
 * a margin of 6 on each side. Its middle is therefore 46 46.
 */
const service = (colors: [string, string], draw: (paint: Paint) => string): Appliance => ({
  width: 92,
  height: 92,
  draw: (paint) => token(paint, colors, draw(paint))
})

const stroke = (d: string, width = 5) => line(d, '#fff', width)

const install = service(['#5BCBD4', '#2596A1'], () =>
  stroke('M27 66l24-24M57 24a13 13 0 0 0-9 17l10 10a13 13 0 0 0 16-14l-9 7-8-8Z', 6)
)
const repair = service(['#7FA6F2', '#3F68C4'], () => stroke('M28 32h36v30H28ZM38 32v-7h16v7M46 40v14M39 47h14'))
const clean = service(['#6FD3A4', '#2E9C69'], () =>
  stroke('M46 24c10 13 15 20 15 27a15 15 0 0 1-30 0c0-7 5-14 15-27ZM39 52a8 8 0 0 0 7 8')
)
const renew = service(['#FFB26B', '#EE7B2F'], () =>
  stroke('M27 42a20 20 0 0 1 34-10l5 5M66 26v11H55M65 51a20 20 0 0 1-34 10l-5-5M26 67V56h11')
)
const warranty = service(['#9C8BEF', '#6450C4'], () =>
  stroke('M46 22l20 7v15c0 13-8 21-20 26-12-5-20-13-20-26V29ZM37 45l7 7 12-13')
)
const manual = service(['#F58FA8', '#D84F72'], () =>
  stroke('M46 32c-6-5-12-6-20-6v36c8 0 14 1 20 6 6-5 12-6 20-6V26c-8 0-14 1-20 6ZM46 32v36', 4.6)
)
const stores = service(['#FFCB57', '#EB9A17'], () =>
  stroke('M27 42v24h38V42M24 40l5-14h34l5 14c0 6-9 7-11 1-2 6-10 6-11 0-2 6-10 6-11 0-2 6-11 5-11-1Z', 4.6)
)
const advice = service(['#65C5F0', '#2788BE'], () =>
  stroke(
    'M27 48v-4a19 19 0 0 1 38 0v4M27 46h6v14h-3a4 4 0 0 1-3-4ZM65 46h-6v14h3a4 4 0 0 0 3-4ZM62 61c0 5-4 7-11 7',
    4.6
  )
)

/**
 * Two strokes of different width: the outline of the phone, then a finer ¥ that would clog at the
 * width of the outline.
 */
const phone = service(
  ['#5FD1DB', '#1FA3B4'],
  () =>
    stroke('M36 22h20a5 5 0 0 1 5 5v38a5 5 0 0 1-5 5H36a5 5 0 0 1-5-5V27a5 5 0 0 1 5-5ZM43 63h6', 4.6) +
    stroke('M41 33l5 7 5-7M46 40v12M41 42h10M41 47h10', 2.6)
)

const streaming = service(['#FF9478', '#E5463C'], () =>
  stroke('M29 29h34a6 6 0 0 1 6 6v22a6 6 0 0 1-6 6H29a6 6 0 0 1-6-6V35a6 6 0 0 1 6-6ZM42 39v14l11-7Z', 4.6)
)
const music = service(['#9C8BEF', '#6450C4'], () =>
  stroke('M39 61V30l24-5v31M39 39l24-5M39 61a6 6 0 1 1-12 0 6 6 0 0 1 12 0ZM63 56a6 6 0 1 1-12 0 6 6 0 0 1 12 0Z', 4.6)
)

/**
 * With satisfies each entry is checked as an appliance, yet the type keeps the exact names, so a
 * misspelt sign is a type error where it is looked up.
 */
export const signs = {
  phone,
  streaming,
  music,
  gift,
  coupon,
  coins,
  flash,
  home,
  install,
  repair,
  clean,
  renew,
  warranty,
  manual,
  stores,
  advice
} satisfies Record<string, Appliance>
