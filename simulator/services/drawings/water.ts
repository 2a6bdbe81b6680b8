/*
 * Draws the appliances that clean or heat water. The caller supplies the paint and a finish, whose
 * colours go to the housing and its seams, while water, taps and displays keep fixed colours.
 * Pieces are joined from back to front, so pipes come before the housing that hides their ends.
 */
import { type Appliance, badge, circle, digits, ellipse, line, path, rect } from './paint'

/**
 * x and y are the upper left corner of a glass 8 wide and 12 high. The water starts 4 below the
 * rim, so a glass at y 21 is filled from 25 and stands on 33.
 */
const glassOfWater = (x: number, y: number) =>
  path(`M${x} ${y}h8l-1 12h-6Z`, '#EAF7FA', 'opacity=".85" stroke="#9DC4CF" stroke-width=".35"') +
  path(`M${x + 0.4} ${y + 4}h7.2l-.7 7.5h-5.8Z`, '#8FD3E2', 'opacity=".75"') +
  line(`M${x + 1.6} ${y + 1.5}l.6 8`, '#fff', 0.6)

const waterPurifier: Appliance = {
  width: 54,
  height: 46,
  // The tap is one curve drawn twice, 2.6 wide in dark grey and then 1 wide in near white, which
  // makes it look round. Change both paths together.
  draw: (paint, finish) =>
    rect(0, 4, 16, 41, paint.column(finish), 2.5, `stroke="${finish.seam}" stroke-width=".25"`) +
    line('M8 10v24', '#54D2DE', 1.2) +
    badge(8, 41, 2.6, finish.seam) +
    rect(31, 43, 12, 2.5, paint.metal, 1) +
    line('M37 43V14c0-14 15-14 15 0v3', '#8E98A2', 2.6) +
    line('M36.6 43V14c0-13 14.6-13 14.6 0v3', '#E9EDF0', 1) +
    rect(35, 26, 7, 3, paint.metal, 1.5) +
    circle(34.5, 27.5, 1.6, '#54D2DE') +
    line('M52 19v8', '#A9DEE9', 1.2, 'opacity=".9"') +
    glassOfWater(46, 32.5)
}

const waterDispenser: Appliance = {
  width: 26,
  height: 40,
  above: 90,
  // Nozzle, jet and glass share the axis x 11.5: the glass starts at 7.5 and is 8 wide. It has to
  // follow the dark recess, which would otherwise cover it.
  draw: (paint, finish) =>
    rect(20, 3, 5, 33, '#CBEAF1', 1.5, 'opacity=".9"') +
    rect(1, 0, 21, 39, paint.front(finish), 3, `stroke="${finish.seam}" stroke-width=".25"`) +
    paint.glass(3.5, 3, 16, 9, 1.8) +
    digits(11.5, 9.6, 5.6, '45°') +
    rect(3.5, 14, 16, 20.5, '#262D33', 2) +
    rect(9, 14, 5, 3, paint.metal, 0.8) +
    line('M11.5 17.5v4', '#A9DEE9', 0.9) +
    glassOfWater(7.5, 21) +
    rect(2.5, 34, 18, 2.4, paint.metal, 1)
}

const heater: Appliance = {
  width: 86,
  height: 56,
  above: 175,
  draw(paint, finish) {
    // Dark at both ends and brightest at 0.22, so that the flat shape reads as a cylinder lit from
    // one side.
    const barrel = paint.fade(
      [
        [finish.shade, 0],
        [finish.light, 0.22],
        [finish.base, 0.6],
        [finish.shade, 1]
      ],
      0,
      1
    )
    // The two pipes start at y 44, under the barrel that reaches down to 46, so no gap shows where
    // they enter.
    return (
      line('M30 44v11', '#D8594C', 2.4) +
      line('M56 44v11', '#4A8FD6', 2.4) +
      rect(0, 0, 86, 46, barrel, 17, `stroke="${finish.seam}" stroke-width=".35"`) +
      line('M14 1.5v43M72 1.5v43', finish.seam, 0.4, 'opacity=".7"') +
      rect(20, 6, 46, 3, '#fff', 1.5, 'opacity=".55"') +
      paint.glass(30, 15, 26, 15, 3) +
      digits(43, 26.4, 10, '60°') +
      badge(62.5, 24, 3.6, finish.seam)
    )
  }
}

const gasHeater: Appliance = {
  width: 38,
  height: 66,
  above: 140,
  draw: (paint, finish) =>
    rect(14, 0, 10, 6, paint.metal, 1) +
    line('M10 58v8M19 58v8M28 58v8', '#AEB8C1', 2) +
    paint.panel(finish, 0, 5, 38, 54, 2.5) +
    paint.glass(9, 16, 20, 20, 10) +
    digits(19, 28.5, 8, '42°') +
    ellipse(19, 48, 3, 3.6, '#FF8A4C') +
    path('M19 44.5c2.6 2.5 2 5.5 0 6.5-2-1-2.6-4 0-6.5Z', '#FFD08A') +
    badge(19, 12, 2.8, finish.seam)
}

export const water = { waterPurifier, waterDispenser, heater, gasHeater }
