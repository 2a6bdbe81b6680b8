/*
 * Builds SVG strings for fridges, a freezer, a wine cabinet and two air conditioners. The cold
 * cabinets lay a body in the seam colour and put door panels on it, so the joints are simply the
 * body showing through; handles, displays and badges follow on top. Door rectangles, handles and
 * labels are separate absolute coordinates in one system, so resizing a door does not move what
 * sits on it.
 */
import { type Appliance, badge, digits, type Finish, line, type Paint, path, rect, row } from './paint'

/** Doors as [x, y, width, height], with a dark gap between them. */
type Door = [x: number, y: number, width: number, height: number]

/**
 * Feet reach the full height while the body stops 2 above it, so they stick out below. Doors are
 * painted in list order and must leave gaps between them and at the rim, or the seam colour
 * disappears. The fixed length of the Door tuple lets it be spread into the panel's four position
 * arguments, ahead of the corner radius 1.4.
 */
function cabinet(paint: Paint, finish: Finish, width: number, height: number, doors: Door[]) {
  return (
    rect(2, height - 3, 5, 3, '#3A4046', 0.6) +
    rect(width - 7, height - 3, 5, 3, '#3A4046', 0.6) +
    rect(0, 0, width, height - 2, finish.seam, 2) +
    doors.map((door) => paint.panel(finish, ...door, 1.4)).join('')
  )
}

/** A handle that is sunk into the edge of a door. */
const grip = (paint: Paint, x: number, y: number, height: number, width = 2.2) =>
  rect(
    x,
    y,
    width,
    height,
    paint.fade([
      ['#1D2126', 0, 0.65],
      ['#1D2126', 1, 0.12]
    ]),
    1
  )

/**
 * Both texts are placed at x + 5.5, half of the glass width of 11, so the two numbers must change
 * together. The text argument replaces the upper reading; the lower one is fixed.
 */
const display = (paint: Paint, x: number, y: number, text = '4°') =>
  paint.glass(x, y, 11, 17, 1.6) + digits(x + 5.5, y + 8, 5.4, text) + digits(x + 5.5, y + 13.6, 3.2, '−18°', '#C8D3DA')

const fridge: Appliance = {
  width: 83,
  height: 185,
  draw(paint, finish) {
    // The left doors end at 0.6 + 40.6 = 41.2 and the right ones begin at 41.8, which leaves a 0.6
    // joint. On the right, 41.8 + 40.6 = 82.4 leaves the same 0.6 as a rim of the 83 width.
    const doors: Door[] = [
      [0.6, 0.6, 40.6, 102],
      [41.8, 0.6, 40.6, 102],
      [0.6, 103.4, 40.6, 78],
      [41.8, 103.4, 40.6, 78]
    ]
    // Each grip stays inside its own door: the left one ends at 38.8 + 2.2 = 41, short of the edge
    // at 41.2, and the right one starts at 42, past 41.8. The upper pair stops at y 102 and the
    // lower pair starts at 104, on either side of the horizontal joint.
    return (
      cabinet(paint, finish, 83, 185, doors) +
      grip(paint, 38.8, 62, 40) +
      grip(paint, 42, 62, 40) +
      grip(paint, 38.8, 104, 34) +
      grip(paint, 42, 104, 34) +
      display(paint, 15, 34) +
      badge(62, 14, 4.6, finish.seam)
    )
  }
}

const frenchFridge: Appliance = {
  width: 91,
  height: 183,
  draw(paint, finish) {
    const doors: Door[] = [
      [0.6, 0.6, 44.6, 108],
      [45.8, 0.6, 44.6, 108],
      [0.6, 109.6, 89.8, 34],
      [0.6, 144.6, 89.8, 35]
    ]
    // Takes the top y of a metal strip; 8 is (91 - 75) / 2, which centres it. The calls use 111
    // and 146, each 1.4 below the top of a drawer at 109.6 and 144.6.
    const lip = (y: number) => rect(8, y, 75, 2, paint.metal, 1)
    return (
      cabinet(paint, finish, 91, 183, doors) +
      grip(paint, 42.6, 66, 42) +
      grip(paint, 46, 66, 42) +
      lip(111) +
      lip(146) +
      paint.glass(54, 26, 28, 44, 1.6) +
      digits(68, 44, 9, '10:24', '#FFFFFF') +
      digits(68, 53, 4.4, '冷藏 4°') +
      digits(68, 60, 4.4, '冷冻 −18°', '#C8D3DA') +
      badge(22, 14, 4.6, finish.seam)
    )
  }
}

const doubleFridge: Appliance = {
  width: 91,
  height: 178,
  draw(paint, finish) {
    const doors: Door[] = [
      [0.6, 0.6, 38.6, 174],
      [39.8, 0.6, 50.6, 174]
    ]
    // The shadow begins where the 2 wide bar ends and sits 1 lower, so it shows as a thin edge on
    // the right and below without darkening the metal.
    const handle = (x: number) =>
      rect(x, 52, 2, 72, paint.metal, 1) + rect(x + 2, 53, 1, 72, '#000', 1, 'opacity=".12"')
    return (
      cabinet(paint, finish, 91, 178, doors) +
      handle(34) +
      handle(43) +
      display(paint, 13, 40, '3°') +
      badge(66, 14, 4.6, finish.seam)
    )
  }
}

const threeDoorFridge: Appliance = {
  width: 55,
  height: 172,
  draw(paint, finish) {
    const doors: Door[] = [
      [0.6, 0.6, 53.8, 80],
      [0.6, 81.6, 53.8, 30],
      [0.6, 112.6, 53.8, 56]
    ]
    // The three calls follow the joints: 78 lies just above the first door's bottom at 80.6, 108.8
    // just above the second's at 111.6, and 114 just below the third's top at 112.6.
    const lip = (y: number) => rect(4, y, 47, 1.8, '#1D2126', 0.9, 'opacity=".28"')
    return (
      cabinet(paint, finish, 55, 172, doors) +
      lip(78) +
      lip(108.8) +
      lip(114) +
      rect(20, 10, 15, 3, '#22282E', 1.5) +
      digits(27.5, 12.5, 2.4, '4° −6° −18°') +
      badge(27.5, 24, 4, finish.seam)
    )
  }
}

const freezer: Appliance = {
  width: 55,
  height: 142,
  draw(paint, finish) {
    // One door still gets a visible rim, as it is inset by 0.6 from the body. The wider grip of
    // 2.6 ends at x 53.2, inside the door's edge at 54.4.
    return (
      cabinet(paint, finish, 55, 142, [[0.6, 0.6, 53.8, 138]]) +
      grip(paint, 50.6, 44, 50, 2.6) +
      paint.glass(16, 12, 23, 9, 1.6) +
      digits(27.5, 18.6, 5.6, '−40°') +
      badge(27.5, 32, 4, finish.seam)
    )
  }
}

const wineCabinet: Appliance = {
  width: 50,
  height: 126,
  draw(paint, finish) {
    // Given the top of a compartment, it lays a board 9 below and five bottle ends above it. A
    // bottle centred at y + 6 with radius 2.8 reaches y + 8.8, just clear of the board; a larger
    // radius would sink into the wood.
    const shelf = (y: number) =>
      rect(6, y + 9, 38, 1, '#B98552') +
      row(
        5,
        10,
        7.6,
        (x) =>
          `<circle cx="${x}" cy="${y + 6}" r="2.8" fill="#3E1721"/><circle cx="${x}" cy="${y + 6}" r="1.3" fill="#8E3B47"/>`
      )
    const light = paint.fade(
      [
        ['#FFE3B0', 0, 0.9],
        ['#8A5A2C', 0.5, 0.65],
        ['#2A1A10', 1, 0.9]
      ],
      0,
      1
    )
    // The shelf function is itself the callback of row, so here the stepped number is a y: nine
    // shelves from 10 to 10 + 8 × 11.4 = 101.2. The lit interior has to come before them and the
    // glass shine after, so that the bottles appear to stand behind the door.
    return (
      cabinet(paint, finish, 50, 126, [[0.6, 0.6, 48.8, 122]]) +
      rect(4, 5, 42, 112, '#1A1310', 1.5) +
      rect(5, 6, 40, 110, light, 1) +
      row(9, 10, 11.4, shelf) +
      paint.shine(4, 5, 42, 112, 1.5, 0.3) +
      rect(46.8, 40, 1.8, 44, paint.metal, 0.9) +
      digits(25, 11, 3.6, '12°', '#FFF')
    )
  }
}

/** Light bodies on the wall, whose air is only hinted at. */
const aircon: Appliance = {
  width: 92,
  height: 42,
  above: 205,
  draw(paint, finish) {
    // Both stops share one colour and differ in opacity, 0.55 down to 0, so the stream thins out
    // without changing its hue.
    const air = paint.fade(
      [
        ['#9ADCE8', 0, 0.55],
        ['#9ADCE8', 1, 0]
      ],
      0,
      1
    )
    const body = paint.fade(
      [
        [finish.light, 0],
        [finish.base, 0.55],
        [finish.shade, 1]
      ],
      0,
      1
    )
    // The air starts at y 28 and goes first, so that the body, which ends at 29, hides its upper
    // edge and the stream seems to leave from below.
    return (
      path('M14 28h64l7 14H7Z', air) +
      rect(0, 0, 92, 29, body, 7, `stroke="${finish.seam}" stroke-width=".3"`) +
      rect(2, 1, 88, 8, '#fff', 4, 'opacity=".5"') +
      path('M4 21h84l-3 6.5a3 3 0 0 1-2.7 1.5H9.7A3 3 0 0 1 7 27.5Z', '#2A3138') +
      path('M7 22.5h78l-2.5 4H9.5Z', finish.base) +
      line('M6 20.8H86', finish.seam, 0.4) +
      digits(77, 17, 6, '26', '#54BFCB') +
      badge(12, 15.5, 3.6, finish.seam)
    )
  }
}

const standAircon: Appliance = {
  width: 40,
  height: 184,
  draw(paint, finish) {
    // Draws a slot and a slimmer strip within it. Calls at 6.5 and 28.5 mirror each other: the
    // second ends at 33.5, again 6.5 from the far side of the 40 width.
    const outlet = (x: number) =>
      rect(x, 22, 5, 92, '#2A3138', 2.5) + rect(x + 1.6, 24, 1.2, 88, finish.base, 0.6, 'opacity=".7"')
    return (
      rect(0, 177, 40, 7, '#3A4148', 3) +
      rect(3, 0, 34, 180, paint.column(finish), 9, `stroke="${finish.seam}" stroke-width=".3"`) +
      outlet(6.5) +
      outlet(28.5) +
      paint.glass(15, 24, 10, 24, 5) +
      digits(20, 38, 6.6, '26') +
      line('M8 128h24M8 132h24M8 136h24M8 140h24M8 144h24M8 148h24', finish.seam, 0.7, 'opacity=".7"') +
      badge(20, 162, 4, finish.seam)
    )
  }
}

export const cooling = {
  fridge,
  frenchFridge,
  doubleFridge,
  threeDoorFridge,
  freezer,
  wineCabinet,
  aircon,
  standAircon
}
