/*
 * Builds SVG strings for home electronics, from the television to the door lock. The two screens
 * share one landscape, which is computed from a width and a height and set into a nested svg
 * element that places it within the frame. Housings and stands come first, then glass or picture,
 * then text and lights. Text over a picture is placed in the outer coordinates, not in those of
 * the nested element.
 */
import { type Appliance, badge, circle, digits, ellipse, line, type Paint, path, rect, row } from './paint'

/** What runs on the screens of the shop: morning in the mountains. */
function landscape(paint: Paint, width: number, height: number) {
  const sky = paint.fade(
    [
      ['#2C4E8F', 0],
      ['#F08A6C', 0.55],
      ['#FFD58E', 1]
    ],
    0,
    1
  )
  const far = paint.fade(
    [
      ['#7A5B93', 0],
      ['#B9718C', 1]
    ],
    0,
    1
  )
  const near = paint.fade(
    [
      ['#2B4A6F', 0],
      ['#16283F', 1]
    ],
    0,
    1
  )
  // Short names keep the path templates below readable; from here on positions are fractions of
  // these two. The second peak, at 0.52 and 0.3, lands at about 74.2, 24 on a screen of 142.6 by
  // 80 and at about 14.6, 4.8 on one of 28 by 16.
  const [w, h] = [width, height]
  // Painted from back to front: the sun precedes the far range, whose slope cuts into its lower
  // left edge. Both ranges run down to h and back to 0 before closing, so they are filled to the
  // bottom and leave no sky beneath them.
  return (
    rect(0, 0, w, h, sky) +
    circle(w * 0.68, h * 0.42, h * 0.1, '#FFF1CF') +
    path(
      `M0 ${h * 0.72}L${w * 0.18} ${h * 0.38}L${w * 0.34} ${h * 0.6}L${w * 0.52} ${h * 0.3}L${w * 0.74} ${h * 0.62}L${w * 0.88} ${h * 0.46}L${w} ${h * 0.6}V${h}H0Z`,
      far
    ) +
    path(
      `M0 ${h * 0.82}C${w * 0.2} ${h * 0.56} ${w * 0.34} ${h * 0.86} ${w * 0.52} ${h * 0.74}S${w * 0.84} ${h * 0.6} ${w} ${h * 0.78}V${h}H0Z`,
      near
    ) +
    path(`M0 ${h * 0.9}H${w}V${h}H0Z`, '#FFB98A', 'opacity=".35"')
  )
}

const tv: Appliance = {
  width: 145,
  height: 92,
  above: 45,
  // The picture is inset by 1.2, and 142.6 + 2 × 1.2 = 145 fills the width. The viewBox repeats
  // the element's size, so one unit inside equals one outside; if the two had different
  // proportions, the picture would be scaled and leave empty bands. The 2.3 left below the picture
  // holds the badge.
  draw: (paint) =>
    line('M30 82l-7 8M115 82l7 8', '#4A535C', 2) +
    rect(0, 0, 145, 83.5, '#15191D', 1.5) +
    `<svg x="1.2" y="1.2" width="142.6" height="80" viewBox="0 0 142.6 80">${landscape(paint, 142.6, 80)}</svg>` +
    paint.shine(1.2, 1.2, 142.6, 80, 0, 0.18) +
    badge(72.5, 83, 1.6, '#AEB8C1')
}

const soundbar: Appliance = {
  width: 100,
  height: 34,
  above: 45,
  // The tall box stands behind: it is drawn first, and the long bar covers it from y 22 to 33. The
  // bar's 34 slats run from 6 to 6 + 33 × 2.5 = 88.5, and the text follows so that it lies over
  // them.
  draw: (paint, finish) =>
    rect(74, 0, 22, 34, paint.column(finish), 3) +
    row(7, 77, 2.7, (x) => line(`M${x} 4v26`, finish.shade, 0.9)) +
    rect(0, 22, 96, 11, paint.front(finish), 4) +
    row(34, 6, 2.5, (x) => line(`M${x} 25v5`, finish.shade, 0.8)) +
    digits(48, 29.4, 5, '杜比全景声', '#8FF3FA')
}

const projector: Appliance = {
  width: 30,
  height: 26,
  above: 45,
  // The lens glow is centred at 0.4, 0.4, up and left of the middle, on the same side as the white
  // spot at 9, 9.5. Moving one without the other would make the light seem to come from two
  // directions.
  draw: (paint, finish) =>
    rect(3, 24, 6, 2, '#30373E', 0.8) +
    rect(21, 24, 6, 2, '#30373E', 0.8) +
    rect(0, 0, 30, 24.5, paint.front(finish), 5, `stroke="${finish.seam}" stroke-width=".25"`) +
    paint.shine(0, 0, 30, 24.5, 5, 0.35) +
    circle(11, 11.5, 7.6, '#20262B') +
    circle(
      11,
      11.5,
      6,
      paint.glow(
        [
          ['#9CC8FF', 0],
          ['#34507E', 0.5],
          ['#0D1422', 1]
        ],
        0.4,
        0.4,
        0.7
      )
    ) +
    circle(9, 9.5, 1.4, '#fff', 'opacity=".8"') +
    row(4, 21, 2, (x) => line(`M${x} 6v12`, finish.seam, 0.7, 'opacity=".7"')) +
    badge(24, 22.4, 1.8, finish.seam)
}

const lock: Appliance = {
  width: 22,
  height: 44,
  above: 90,
  draw: (paint, finish) =>
    rect(1, 0, 12, 43, paint.front(finish), 3, `stroke="${finish.seam}" stroke-width=".2"`) +
    paint.glass(2, 1.5, 10, 24, 2) +
    circle(7, 5, 1.7, '#3C5F8A') +
    circle(7, 5, 0.8, '#0B0E11') +
    [12, 15.5, 19]
      .map((y, line) => [4.2, 7, 9.8].map((x, column) => digits(x, y, 2.4, String(line * 3 + column + 1))).join(''))
      .join('') +
    rect(5, 29, 17, 4.2, paint.metal, 2) +
    circle(7, 31.1, 3.2, paint.metal) +
    ellipse(7, 31.1, 1.6, 1.6, '#54D2DE', 'opacity=".8"') +
    badge(7, 40, 1.8, finish.light)
}

const speaker: Appliance = {
  width: 22,
  height: 24,
  above: 60,
  draw(paint, finish) {
    // Ten dashed threads from x 3 to 19.2 stay inside the body of 1 to 21, and the gaps in the
    // dashes make them look woven.
    const threads = row(10, 3, 1.8, (x) =>
      line(`M${x} 5v17`, finish.seam, 0.3, 'opacity=".6" stroke-dasharray=".3 .9"')
    )
    // The threads begin at y 5 and the dark top ellipse reaches down to 7.2 at its middle, so it
    // has to follow them to hide their upper ends there.
    return (
      rect(1, 2, 20, 21.5, paint.column(finish), 7) +
      threads +
      ellipse(11, 4.6, 9.4, 2.6, '#2A3138') +
      ellipse(11, 4.4, 8, 2, 'none', 'stroke="#54D2DE" stroke-width=".7"') +
      circle(11, 4.3, 0.5, '#54D2DE')
    )
  }
}

const smartScreen: Appliance = {
  width: 30,
  height: 21,
  above: 60,
  // The stand rises to y 15 and the frame, drawn after it, ends at 18 and hides the joint. A
  // border of 1 remains on all sides: 30 - 28 and 18 - 16 are split evenly by the offset of 1. The
  // texts must follow the picture to stay visible.
  draw: (paint, finish) =>
    path('M6 15h18l3 6H3Z', paint.column(finish)) +
    rect(0, 0, 30, 18, '#171B20', 2) +
    `<svg x="1" y="1" width="28" height="16" viewBox="0 0 28 16">${landscape(paint, 28, 16)}</svg>` +
    digits(8, 8.5, 5.6, '7:30', '#fff') +
    digits(6.4, 12, 2.2, '晴 18°', '#fff')
}

const camera: Appliance = {
  width: 12,
  height: 17,
  above: 90,
  // The neck starts at y 11 and the head reaches down to 12.5, so drawing the head later makes the
  // two join without an edge. The glow's centre lies up and left, which makes a flat circle look
  // like a ball.
  draw: (paint, finish) =>
    ellipse(6, 15.6, 4.4, 1.3, finish.shade) +
    rect(4.6, 11, 2.8, 4.6, finish.shade, 0.6) +
    circle(
      6,
      6.5,
      6,
      paint.glow(
        [
          [finish.light, 0],
          [finish.base, 0.6],
          [finish.shade, 1]
        ],
        0.35,
        0.3,
        0.8
      )
    ) +
    ellipse(6, 6.5, 4.3, 4, '#1B2025') +
    circle(6, 6, 2.2, '#34507E') +
    circle(5.4, 5.4, 0.7, '#fff', 'opacity=".8"') +
    circle(6, 9.3, 0.35, '#62DDA6')
}

const wallPanel: Appliance = {
  width: 18,
  height: 18,
  above: 120,
  // The buttons are centred at 4.6, 9 and 13.4, and the marks on them are written out in one path:
  // from 4 to 5.2 around 4.6, upright at 9, and from 12.8 to 14 around 13.4. A new start or step
  // for the row needs the same change in that path.
  draw: (paint, finish) =>
    paint.panel(finish, 0, 0, 18, 18, 2) +
    paint.glass(1.5, 1.5, 15, 15, 1.4) +
    digits(9, 7.5, 5, '24°', '#fff') +
    row(3, 4.6, 4.4, (x) => circle(x, 12, 1.5, '#3FA3AC')) +
    line('M4 12h1.2M9 11.4v1.2M12.8 12h1.2', '#fff', 0.4)
}

export const living = { tv, soundbar, projector, lock, speaker, smartScreen, camera, wallPanel }
