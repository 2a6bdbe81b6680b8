/*
 * Draws the supplies that appliances use up: filters, detergent and the brushes of a cleaning
 * robot. Each picture joins SVG pieces from back to front, using small helpers for the parts that
 * repeat, such as a cartridge, a mopping cloth or an arm of the side brush. Colours come from the
 * fixed looks below or from gradients made with the caller's paint.
 */
import { type Appliance, badge, circle, digits, ellipse, line, type Paint, path, rect, row } from './paint'

/**
 * The looks share one set of keys, so any of them can be handed to paint.column or to a cartridge.
 */
const MILK = { light: '#FFFFFF', base: '#EEF3F5', shade: '#B9C9D0', seam: '#8FA6AF' }
const SEA = { light: '#8DE0E6', base: '#2FB0BC', shade: '#17747E', seam: '' }
const BLUE = { light: '#8DB4F2', base: '#4E7FD0', shade: '#2C559E', seam: '' }

/** A cartridge stands upright: a ribbed cap that is turned into the purifier, a band that tells its kind, a foot. */
function cartridge(paint: Paint, x: number, y: number, height: number, look: typeof SEA, kind: string) {
  // The lower edge of the cartridge. The body's path comes back to it: with y 8 and height 74 the
  // side runs from 16 down 63 to 79, and the corner of 3 ends at 82. The neck begins 7 above y, so
  // a y below 7 would cut it off.
  const foot = y + height
  return (
    rect(x + 8, y - 7, 10, 8, paint.column(MILK), 2) +
    line(`M${x + 9} ${y - 3.4}h8`, '#8FA6AF', 0.6) +
    path(`M${x} ${foot - 3}V${y + 8}h26v${height - 11}a3 3 0 0 1-3 3h-20a3 3 0 0 1-3-3Z`, paint.column(MILK)) +
    path(`M${x - 0.6} ${y + 9}V${y + 4}q0-4 5-4h17.2q5 0 5 4v5Z`, paint.column(look)) +
    row(8, x + 3, 2.9, (rib) => line(`M${rib} ${y + 3}v4.6`, '#fff', 0.5, 'opacity=".45"')) +
    rect(x, y + height * 0.4, 26, height * 0.26, paint.column(look)) +
    digits(x + 13, y + height * 0.4 + height * 0.16, 6.4, kind, '#fff') +
    badge(x + 13, y + height * 0.82, 4, '#8FA6AF') +
    line(`M${x + 0.6} ${foot - 5}h24.8`, '#B9C9D0', 0.6)
  )
}

/** Filters of a water purifier. */
const filter: Appliance = {
  width: 64,
  height: 82,
  // Both cartridges end at 82, the full height (8 + 74 and 17 + 65), so they stand on one ground
  // although their heights differ.
  draw: (paint) => cartridge(paint, 35, 8, 74, BLUE, 'RO') + cartridge(paint, 3, 17, 65, SEA, 'PCB')
}

/** A bottle with a hollow handle and a measuring cup for a cap. */
const detergent: Appliance = {
  width: 56,
  height: 80,
  draw(paint) {
    const liquid = paint.column({ light: '#E2F5FF', base: '#93CDF3', shade: '#4A93CE', seam: '' })
    // Appended to the outline of the bottle as a second contour. Both run clockwise, so the
    // default fill rule would paint the handle shut; "evenodd" is what leaves the hole.
    const handle = 'M40 29c3.4 2 5.4 5 5.6 9l.4 8c0 3-5 3-5 0l-1-9c-.4-2.4-2-3.6-3.4-5-2-2 .6-4.8 3.4-3Z'
    return (
      rect(15, 14, 20, 6, paint.column(BLUE), 1) +
      path(
        `M16 19h18c10 3 18 9 18 20v33a8 8 0 0 1-8 8H10a8 8 0 0 1-8-8V38c0-10 7-16 14-19Z${handle}`,
        liquid,
        'fill-rule="evenodd"'
      ) +
      line('M6.5 38c0-7 4-12 9-14.5', '#fff', 1.6, 'opacity=".7"') +
      path('M13 2.5Q13 0 16 0h18q3 0 3 2.5l1 13H12Z', paint.column(BLUE)) +
      row(8, 15, 2.9, (rib) => line(`M${rib} 3v9.5`, '#fff', 0.5, 'opacity=".35"')) +
      rect(7, 44, 33, 28, '#fff', 5) +
      path(
        'M7 62c6-5 11 1 17-2s10-3 16 0v7a5 5 0 0 1-5 5H12a5 5 0 0 1-5-5Z',
        paint.fade([
          ['#BFE6FA', 0],
          ['#5FB2E8', 1]
        ])
      ) +
      digits(23.5, 56, 8.6, '洁净', '#2C559E') +
      badge(23.5, 69.4, 4, '#fff')
    )
  }
}

/** The rolling brush, two mopping cloths and a side brush of a cleaning robot. */
const brushes: Appliance = {
  width: 86,
  height: 66,
  draw(paint) {
    const roller = paint.fade(
      [
        ['#7FDCE3', 0],
        ['#2FB0BC', 0.5],
        ['#17747E', 1]
      ],
      0,
      1
    )
    // Only x varies. The cloths are 34 wide and their centres 18 apart, so they overlap, and the
    // one drawn last lies on top.
    const cloth = (x: number) =>
      circle(
        x,
        47,
        17,
        paint.glow(
          [
            ['#F4F8FA', 0],
            ['#D3DFE5', 0.75],
            ['#A9BDC7', 1]
          ],
          0.4,
          0.35,
          0.65
        )
      ) +
      circle(x, 47, 14.2, 'none', 'stroke="#fff" stroke-width="1" stroke-dasharray="1 1.6"') +
      circle(x, 47, 9.6, 'none', 'stroke="#fff" stroke-width=".8" stroke-dasharray="1 1.6"') +
      circle(x, 47, 4.6, paint.column(MILK), 'stroke="#A9BDC7" stroke-width=".4"')
    // The arm is drawn pointing up from the hub at 71 46 and then turned around it. Bristles fan
    // out from 71 39: an x of 68.6 puts the tip at 66.44, while 71 stays upright.
    const arm = (turn: number) =>
      `<g transform="rotate(${turn} 71 46)">${line('M71 46v-8', '#39414A', 2.4)}${row(5, 68.6, 1.2, (x) =>
        line(`M71 39L${x + (x - 71) * 0.9} 28`, '#4E7FD0', 0.6)
      )}</g>`
    // The hub follows the three arms to cover the point where they meet. The arms need join(''),
    // since adding the array itself to a string would put commas between them.
    return (
      rect(2, 8, 6, 8, '#39414A', 2) +
      rect(76, 8, 8, 8, '#39414A', 2) +
      rect(6, 2, 72, 20, roller, 6) +
      row(9, 8, 7.4, (x) => line(`M${x} 3.5q7 8 3 17`, '#E6FBFC', 1.3, 'opacity=".85"')) +
      rect(8, 4, 68, 3, '#fff', 1.5, 'opacity=".35"') +
      cloth(36) +
      cloth(18) +
      [0, 120, 240].map(arm).join('') +
      ellipse(71, 46, 4, 4, '#39414A') +
      circle(71, 46, 1.6, '#AEB8C1')
    )
  }
}

export const supplies = { filter, detergent, brushes }
