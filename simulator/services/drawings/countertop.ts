/*
 * Builds SVG strings for small kitchen appliances. The outlines are hand-set paths whose joints
 * depend on neighbouring shapes sharing coordinates, and a later shape often covers the raw edge
 * of an earlier one. Displays are a glass rectangle with text centred on it by a literal x, so the
 * two have to be moved together.
 */
import { type Appliance, badge, circle, digits, ellipse, line, path, rect, row } from './paint'

const cooker: Appliance = {
  width: 34,
  height: 25,
  above: 90,
  // Lid and pot meet at y 11, and the seam line is laid over the joint. The lid's highlight must
  // come after the lid path, and the metal knob after both.
  draw: (paint, finish) =>
    path(
      'M2 11h30v7a6 6 0 0 1-6 6H8a6 6 0 0 1-6-6Z',
      paint.column(finish),
      `stroke="${finish.seam}" stroke-width=".2"`
    ) +
    path('M1.5 11C2 4 8 1.5 17 1.5S32 4 32.5 11Z', paint.column(finish)) +
    path('M5 7c2-3 6-4 11-4', 'none', 'stroke="#fff" stroke-width=".9" stroke-linecap="round" opacity=".8"') +
    line('M1.6 11H32.4', finish.seam, 0.4) +
    rect(13, 0.4, 8, 2.4, paint.metal, 1.2) +
    paint.glass(10, 13, 14, 7.6, 2) +
    digits(17, 18.4, 4, '0:30') +
    badge(17, 22.9, 1.6, finish.seam)
}

const airFryer: Appliance = {
  width: 29,
  height: 33,
  above: 90,
  // The chips take their height from x % 2: starting at 8 with a step of 3.2, x is 8, 11.2, 14.4,
  // 17.6 and 20.8, which adds 0, 1.2, 0.4, 1.6 and 0.8 to y 21. That gives an uneven but
  // repeatable heap, with no random numbers to change it between draws. The shine follows the
  // chips and precedes the handle, because the handle is in front of the window.
  draw: (paint, finish) =>
    path(
      'M5 2h19a3 3 0 0 1 3 2.6l2 24.4a3.5 3.5 0 0 1-3.5 4h-22A3.5 3.5 0 0 1 0 29L2 4.6A3 3 0 0 1 5 2Z',
      paint.column(finish),
      `stroke="${finish.seam}" stroke-width=".2"`
    ) +
    ellipse(14.5, 3, 11, 1.8, finish.light) +
    paint.glass(7.5, 6, 14, 6.4, 2) +
    digits(14.5, 10.8, 4, '200°') +
    rect(3.4, 15.5, 22.2, 13.5, '#1C2126', 2.4) +
    rect(
      5,
      17,
      19,
      10.5,
      paint.glow(
        [
          ['#FFB765', 0],
          ['#A6531B', 0.6],
          ['#2A1409', 1]
        ],
        0.5,
        0.6,
        0.7
      ),
      1.6
    ) +
    row(5, 8, 3.2, (x) => rect(x - 1.2, 21 + (x % 2), 2.4, 5, '#F3C26C', 0.8)) +
    paint.shine(3.4, 15.5, 22.2, 13.5, 2.4, 0.3) +
    rect(11, 19.5, 7, 9.5, paint.metal, 2)
}

const kettle: Appliance = {
  width: 24,
  height: 26,
  above: 90,
  // Handle and spout come first so that the body overlaps where they join. The body, lid and text
  // are centred on x 11 rather than on half the width, which leaves room for the handle on the
  // right.
  draw: (paint, finish) =>
    line('M18 8c6-1 6 10 1.5 12', finish.seam, 2.2) +
    path('M3.5 6 1 8.5 4 11Z', finish.base) +
    path('M5 4h12l3 19H2Z', paint.column(finish)) +
    rect(1.5, 22.5, 19, 3, '#30373E', 1.2) +
    ellipse(11, 4, 6, 1.3, finish.light) +
    circle(11, 2.4, 1.3, finish.seam) +
    digits(11, 17, 3.6, '100°', finish.seam)
}

const blender: Appliance = {
  width: 18,
  height: 40,
  above: 90,
  // The drink ends at the jar's own lower corners, x 4 and 14 at y 25, and lies a little inside
  // its slanted walls higher up. Pieces of fruit and the light streak come after it, or the opaque
  // drink would cover them.
  draw: (paint, finish) =>
    path('M2 5h14l-2 20H4Z', '#E9F3F5', 'opacity=".85" stroke="#B7C6CC" stroke-width=".3"') +
    path(
      'M2.8 11.5c4-1.5 7 1.5 12.4 0L14 25H4Z',
      paint.fade(
        [
          ['#FF9C62', 0],
          ['#F2603E', 1]
        ],
        0,
        1
      )
    ) +
    circle(6.5, 17, 1.5, '#FFD08A') +
    circle(11, 20, 1.8, '#FFB36B') +
    path('M4 7h1.8L7 23H5.4Z', '#fff', 'opacity=".6"') +
    rect(1.5, 2, 15, 3.5, finish.seam, 1.4) +
    path('M3.5 25h11l2 12a2 2 0 0 1-2 2.4h-11a2 2 0 0 1-2-2.4Z', paint.column(finish)) +
    circle(9, 32, 2.8, paint.metal)
}

const coffeeMachine: Appliance = {
  width: 30,
  height: 36,
  above: 90,
  // Coffee runs from y 16.5 to 22.5 while the cup's rim is at 22. Because the cup is drawn after
  // the streams, it hides their ends, and the brown ellipse on the rim then joins them to the
  // filled cup.
  draw: (paint, finish) =>
    path(
      'M3 2a2 2 0 0 1 2-2h20a2 2 0 0 1 2 2v32H3Z',
      paint.front(finish),
      `stroke="${finish.seam}" stroke-width=".2"`
    ) +
    rect(6, 13, 18, 18, '#1D2227', 1.5) +
    paint.glass(6, 3.5, 18, 6.5, 1.5) +
    digits(15, 8.3, 3.6, '拿铁', '#FFFFFF') +
    rect(11, 12, 8, 4, paint.metal, 0.8) +
    line('M13.4 16.5v6M16.6 16.5v6', '#7A4A2B', 0.6) +
    path('M10 22h10l-1 7h-8Z', '#fff') +
    path('M20 23.5c3 0 3 4-.4 4', 'none', 'stroke="#fff" stroke-width=".9"') +
    ellipse(15, 22, 5, 1, '#7A4A2B') +
    rect(1, 31, 28, 5, paint.metal, 1.2)
}

export const countertop = { cooker, airFryer, kettle, blender, coffeeMachine }
