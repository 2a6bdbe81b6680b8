/*
 * Builds SVG strings for washing machines and dryers. Round doors and knobs are computed from a
 * centre and a radius, so one function serves machines of different size, while the casings use
 * fixed coordinates. The washer and the dryer are the same front with another time and another
 * pair of laundry colours, and the tower stacks those two drawings, so an edit to the shared front
 * appears in all three.
 */
import { type Appliance, badge, circle, digits, type Finish, line, type Paint, path, rect, row } from './paint'

/** The round door, with what turns behind it. */
function porthole(paint: Paint, x: number, y: number, radius: number, load: [string, string]) {
  const ring = paint.fade(
    [
      ['#FFFFFF', 0],
      ['#C9D0D7', 0.45],
      ['#8D97A1', 1]
    ],
    1,
    1
  )
  const drum = paint.glow(
    [
      ['#5B6873', 0],
      ['#2B333A', 0.6],
      ['#12161A', 1]
    ],
    0.4,
    0.35,
    0.75
  )
  const [near, far] = load
  // The drum's radius, 15.4 for a door of 22 and 11.9 for one of 17. Laundry and reflection are
  // measured from it, so they scale along with the door.
  const inner = radius * 0.7
  // The heap's outline starts 0.92 left of the centre and 0.35 below it, in units of the drum
  // radius. Two curves go 0.9 and 0.94 to the right, and their height changes cancel out, so an
  // arc of -1.84 leads back to the start. Since √(0.92² + 0.35²) ≈ 0.98, that arc nearly follows
  // the drum's rim. Altering one width means adjusting the 1.84 as well.
  const bundle = `M${x - inner * 0.92} ${y + inner * 0.35}c${inner * 0.3} ${-inner * 0.5} ${inner * 0.6} ${-inner * 0.1} ${inner * 0.9} ${-inner * 0.25}c${inner * 0.35} ${-inner * 0.2} ${inner * 0.6} ${inner * 0.05} ${inner * 0.94} ${inner * 0.25}a${inner} ${inner} 0 0 1 ${-inner * 1.84} 0Z`
  // Discs shrink from 1 to 0.87, 0.8 and 0.7 of the radius, each leaving a ring of the one before.
  // The heap is used twice, the second time in the other colour, fainter and shifted down to the
  // right, which gives two layers of cloth from one path. The reflection comes after the laundry
  // so that it lies on the glass.
  return (
    circle(x, y + 0.8, radius, '#000', 'opacity=".16"') +
    circle(x, y, radius, ring) +
    circle(x, y, radius * 0.87, '#20262C') +
    circle(x, y, radius * 0.8, '#3A434C') +
    circle(x, y, inner, drum) +
    path(bundle, near, 'opacity=".8"') +
    path(bundle, far, `opacity=".55" transform="translate(${inner * 0.12} ${inner * 0.18})"`) +
    line(
      `M${x - inner * 0.72} ${y - inner * 0.28}A${inner * 0.78} ${inner * 0.78} 0 0 1 ${x - inner * 0.1} ${y - inner * 0.77}`,
      '#fff',
      radius * 0.06,
      'opacity=".55"'
    ) +
    rect(x + radius * 0.8, y - radius * 0.24, radius * 0.14, radius * 0.48, '#59636D', radius * 0.07)
  )
}

/**
 * The pointer starts 0.62 of the radius above the centre and runs 0.3 down, so it stays on the
 * pale face of 0.72 and always points straight up.
 */
const dial = (paint: Paint, x: number, y: number, radius: number) =>
  circle(x, y + 0.4, radius, '#000', 'opacity=".2"') +
  circle(x, y, radius, paint.metal) +
  circle(x, y, radius * 0.72, '#E7EBEE') +
  line(`M${x} ${y - radius * 0.62}v${radius * 0.3}`, '#3FA3AC', radius * 0.14)

/**
 * Assumes a box of 60 by 85: the feet end at 85 and the panel at 83. The door of radius 22 around
 * y 46.5 covers 24.5 to 68.5, between the control strip's line at 14.5 and the lower seam at 76; a
 * larger radius soon meets one of them.
 */
function frontLoader(paint: Paint, finish: Finish, time: string, load: [string, string]) {
  return (
    rect(3, 82, 6, 3, '#3A4046', 1) +
    rect(51, 82, 6, 3, '#3A4046', 1) +
    paint.panel(finish, 0, 0, 60, 83, 2) +
    line('M0 14.5H60', finish.seam, 0.4) +
    rect(3, 3.5, 15, 7.5, finish.base, 1, `stroke="${finish.seam}" stroke-width=".3"`) +
    badge(10.5, 8.4, 2.8, finish.seam) +
    dial(paint, 28, 7.2, 4.4) +
    paint.glass(36, 3, 21, 8.5, 1) +
    digits(43, 9.2, 5, time) +
    row(3, 50, 2.6, (x) => circle(x, 7.2, 0.6, '#C8D3DA')) +
    porthole(paint, 30, 46.5, 22, load) +
    line('M4 76H56', finish.seam, 0.3, 'opacity=".7"')
  )
}

const washer: Appliance = {
  width: 60,
  height: 85,
  draw: (paint, finish) => frontLoader(paint, finish, '0:45', ['#7FC9DB', '#E9F5F8'])
}

const dryer: Appliance = {
  width: 60,
  height: 85,
  draw: (paint, finish) => frontLoader(paint, finish, '1:20', ['#F2C79C', '#FBEBD6'])
}

const washTower: Appliance = {
  width: 60,
  height: 171,
  // The washer is moved down by 86, and 86 + 85 gives the height of 171. The strip from 84 to 86.4
  // must be last, as it covers the gap and the ends of the dryer's feet. Both drawings receive the
  // same paint and finish, so the halves match.
  draw: (paint, finish) =>
    `${dryer.draw(paint, finish)}<g transform="translate(0 86)">${washer.draw(paint, finish)}</g>${rect(0, 84, 60, 2.4, finish.seam, 0.6)}`
}

const miniWasher: Appliance = {
  width: 43,
  height: 60,
  // The door's centre of 21.5 is half the width, and radius 17 leaves 4.5 on either side. Its
  // laundry colours are set here and not through the shared front.
  draw: (paint, finish) =>
    rect(3, 57, 5, 3, '#3A4046', 1) +
    rect(35, 57, 5, 3, '#3A4046', 1) +
    paint.panel(finish, 0, 0, 43, 58, 9) +
    badge(10, 8.4, 2.8, finish.seam) +
    paint.glass(24, 4, 12, 6, 3) +
    digits(30, 8.6, 4, '95°') +
    porthole(paint, 21.5, 33, 17, ['#F4B9B2', '#FDF1EE'])
}

const topLoader: Appliance = {
  width: 56,
  height: 97,
  draw(paint, finish) {
    // The lid is a trapezoid, narrower at the back, so the top seems to be seen from above. Its
    // lower edge is at y 16 and the front panel starts at 15.5, so the panel hides that edge and
    // no gap shows between them.
    return (
      rect(4, 94, 6, 3, '#3A4046', 1) +
      rect(46, 94, 6, 3, '#3A4046', 1) +
      path('M7 2.5h42a2 2 0 0 1 2 1.6L55 16H1L5 4.1A2 2 0 0 1 7 2.5Z', finish.base) +
      path('M9 5h38l3 9.5H6Z', '#2A3239') +
      path('M11 6h20l-6 7.5H8.5Z', '#fff', 'opacity=".22"') +
      rect(8, 0, 40, 4.5, finish.light, 2, `stroke="${finish.seam}" stroke-width=".3"`) +
      digits(28, 3.5, 3, '0:38', '#3FA3AC') +
      paint.panel(finish, 0, 15.5, 56, 79.5, 2.5) +
      rect(18, 21, 20, 1.6, finish.seam, 0.8, 'opacity=".6"') +
      badge(28, 32, 4, finish.seam) +
      line('M3 86H53', finish.seam, 0.3, 'opacity=".7"')
    )
  }
}

export const laundry = { washer, dryer, washTower, miniWasher, topLoader }
