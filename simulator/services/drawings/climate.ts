/*
 * Builds SVG strings for appliances that treat the air. Each drawing is a flat chain of shapes in
 * local coordinates starting at the top left, where a later shape covers an earlier one. Repeated
 * slits and wires go through row, which feeds evenly stepped numbers to a callback; the fan uses
 * those numbers as angles instead of positions.
 */
import { type Appliance, badge, circle, digits, ellipse, line, path, rect, row } from './paint'

const purifier: Appliance = {
  width: 32,
  height: 68,
  // The top is an ellipse over the upper edge of the body, with the dark outlet inside it. Its
  // seven slits run from x 8.5 to 23.5, within the outlet's span of 6 to 26, so a wider step would
  // push them onto the casing.
  draw: (paint, finish) =>
    rect(2, 62, 28, 5, '#30373E', 2.5) +
    rect(0, 3, 32, 62, paint.column(finish), 6, `stroke="${finish.seam}" stroke-width=".25"`) +
    ellipse(16, 4.4, 14, 3, finish.light, `stroke="${finish.seam}" stroke-width=".3"`) +
    ellipse(16, 4.4, 10, 1.9, '#2A3138') +
    row(7, 8.5, 2.5, (x) => line(`M${x} 3.2v2.4`, '#65717B', 0.5)) +
    circle(16, 19, 6.5, '#20262B') +
    circle(16, 19, 5.8, 'none', 'stroke="#62DDA6" stroke-width=".7"') +
    digits(16, 21, 5.6, '12') +
    row(9, 5, 2.75, (x) => line(`M${x} 34v25`, finish.seam, 0.8, 'opacity=".6"')) +
    badge(16, 30.5, 2.6, finish.seam)
}

const humidifier: Appliance = {
  width: 22,
  height: 40,
  above: 60,
  // Tank and water both end at y 28, where the base begins. The water is translucent and follows
  // the tank, so the tank's tint shows through it; the base then covers the shared lower edge.
  draw: (paint, finish) =>
    line('M9 9c-4-3 2-5-1-8M13 9c3-3-2-5 1-8', '#BFE3EC', 1.8, 'opacity=".8"') +
    path(
      'M2 16a6 6 0 0 1 6-6h6a6 6 0 0 1 6 6v12H2Z',
      paint.fade([
        ['#E6F5F8', 0, 0.95],
        ['#A9D3DE', 1, 0.95]
      ])
    ) +
    path('M2.5 20c5-1.5 11 1.5 17 0v8h-17Z', '#7FC4D3', 'opacity=".7"') +
    line('M5 15v9', '#fff', 1, 'opacity=".8"') +
    rect(1, 28, 20, 11, paint.column(finish), 3, `stroke="${finish.seam}" stroke-width=".2"`) +
    digits(11, 35.4, 4.8, '55%', finish.seam)
}

const fan: Appliance = {
  width: 38,
  height: 96,
  draw(paint, finish) {
    // The blade is drawn once pointing up from the hub at 19, 19 and turned about that same point.
    // Moving the fan head means changing the centre here, in the wires and in the circles
    // together.
    const blade = (turn: number) =>
      `<g transform="rotate(${turn} 19 19)">${path('M19 19C16 12 16 6 21 3.5c5 2.5 5 10-2 15.5Z', finish.shade, 'opacity=".75"')}</g>`
    // Seven blades at 360 / 7 ≈ 51.43 degrees give the rounded angles 51, 103, 154 and so on. The
    // twelve wires step by 30 degrees from 0 to 330 and reach from 3.5 to 17.5 off the centre, so
    // the hub of radius 3.6 hides their inner ends and the ring of radius 18 closes the outer
    // ones.
    return (
      ellipse(19, 92, 15, 3.4, '#000', 'opacity=".15"') +
      rect(17.6, 36, 2.8, 54, paint.column(finish)) +
      ellipse(19, 90.5, 13, 3.4, paint.front(finish), `stroke="${finish.seam}" stroke-width=".2"`) +
      rect(14, 34, 10, 9, paint.column(finish), 2.5) +
      circle(19, 19, 18, finish.light, `stroke="${finish.seam}" stroke-width=".9" fill-opacity=".55"`) +
      [0, 51, 103, 154, 206, 257, 309].map(blade).join('') +
      row(12, 0, 30, (turn) => line(`M19 15.5V1.5`, finish.seam, 0.35, `transform="rotate(${turn} 19 19)"`)) +
      circle(19, 19, 12, 'none', `stroke="${finish.seam}" stroke-width=".35"`) +
      circle(19, 19, 3.6, paint.metal)
    )
  }
}

const dehumidifier: Appliance = {
  width: 36,
  height: 58,
  // The water outline starts at x 6.5 and ends at 29.5, half a unit inside the tank window of 6 to
  // 30, and both reach down to y 50. Resizing the window means editing the path by hand as well.
  draw: (paint, finish) =>
    rect(3, 55, 5, 3, '#30373E', 1.5) +
    rect(28, 55, 5, 3, '#30373E', 1.5) +
    paint.panel(finish, 0, 0, 36, 56, 4) +
    row(11, 5, 2.6, (x) => line(`M${x} 5v13`, finish.seam, 1, 'opacity=".6"')) +
    digits(18, 28, 6, '45%', finish.seam) +
    rect(6, 34, 24, 16, '#DDF1F5', 2, `stroke="${finish.seam}" stroke-width=".3"`) +
    path('M6.5 42c8-2 15 2 23 0v6a2 2 0 0 1-2 2h-19a2 2 0 0 1-2-2Z', '#7FC4D3', 'opacity=".8"')
}

export const climate = { purifier, humidifier, fan, dehumidifier }
