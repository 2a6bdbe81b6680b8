/*
 * Builds SVG strings for kitchen appliances, several of which show their working inside. A typical
 * drawing goes from the casing to a lit interior, then the food or dishes, then the glass shine,
 * then the handle, and that order is what places things behind the door. Small local functions fix
 * a height and leave x to row, so one shape can fill several racks. Drawings that omit the finish
 * keep the same colours whatever finish is passed.
 */
import { type Appliance, badge, circle, digits, ellipse, line, type Paint, path, rect, row } from './paint'

/**
 * The shadow is 1 shorter at either end and starts at y + 2.4, exactly where the metal bar ends,
 * so the whole handle takes up 3.6 in height.
 */
const bar = (paint: Paint, x: number, y: number, width: number) =>
  rect(x + 1, y + 2.4, width - 2, 1.2, '#000', 0.6, 'opacity=".25"') + rect(x, y, width, 2.4, paint.metal, 1.2)

/**
 * Three wisps stand 6 apart, each rising 0.8 of the height; 9 gives a rise of 7.2. The minus signs
 * are written into the text in front of the numbers, so the height must be positive: a negative
 * one would produce a double minus and break the path.
 */
const steam = (x: number, y: number, height: number) =>
  [0, 6, 12]
    .map((shift) =>
      line(
        `M${x + shift} ${y}c-${height / 5} -${height / 4} ${height / 5} -${height / 2} 0 -${height * 0.8}`,
        '#fff',
        1.1,
        'opacity=".7"'
      )
    )
    .join('')

const oven: Appliance = {
  width: 60,
  height: 60,
  above: 60,
  draw(paint) {
    const warmth = paint.glow(
      [
        ['#FFC979', 0],
        ['#C96F22', 0.45],
        ['#3A1E0C', 1]
      ],
      0.5,
      0.45,
      0.62
    )
    // The roast rests on y 44, the upper line of the rack, and is drawn after it so that it hides
    // the wires behind. The shine covers window and food, while the handle at y 17 to 20.6 stays
    // clear of the window that starts at 24.
    return (
      paint.glass(0, 0, 60, 60, 1.5) +
      line('M0 13.5H60', '#5D6770', 0.4) +
      circle(9, 6.8, 3.6, paint.metal) +
      circle(51, 6.8, 3.6, paint.metal) +
      digits(30, 9.4, 7, '180°', '#FFFFFF') +
      rect(6, 24, 48, 30, warmth, 1.5, 'stroke="#000" stroke-width=".8"') +
      line('M7 44H53M7 47H53', '#E9B98A', 0.5, 'opacity=".7"') +
      path('M16 44c0-7 6-11 14-11s14 4 14 11Z', '#B9621C') +
      path('M18 42c1-5 6-7.5 11-7.5', 'none', 'stroke="#F2B065" stroke-width="1.4" stroke-linecap="round"') +
      line('M42 36l5-4M44 40l6-1', '#8E4A14', 2) +
      paint.shine(6, 24, 48, 30, 1.5, 0.3) +
      bar(paint, 5, 17, 50) +
      badge(30, 58.4, 2.6, '#8B959E')
    )
  }
}

const microwave: Appliance = {
  width: 50,
  height: 30,
  above: 90,
  // Plate, glow and steam come after the dark glass, which would hide them otherwise. The steam
  // starts at x 14, 20 and 26, about the plate's width of 13 to 26. The controls are centred near
  // x 43, midway between the end of the glass at 36 and the side at 50.
  draw: (paint, finish) =>
    rect(4, 28, 5, 2, '#3A4046', 0.6) +
    rect(41, 28, 5, 2, '#3A4046', 0.6) +
    paint.panel(finish, 0, 0, 50, 28.6, 2.5) +
    paint.glass(3, 3, 33, 22.6, 1.5) +
    ellipse(19.5, 19, 10, 2, '#FFD9A0', 'opacity=".55"') +
    path('M13 17c0 4 13 4 13 0Z', '#F3F5F7') +
    steam(14, 15, 9) +
    rect(34, 5, 1.4, 18.6, paint.metal, 0.7) +
    digits(43, 9.6, 5, '1:30', '#2F858D') +
    row(2, 41, 4.2, (x) => circle(x, 14, 1.1, finish.seam)) +
    circle(43, 20.6, 3.4, paint.metal)
}

const dishwasher: Appliance = {
  width: 60,
  height: 82,
  draw(paint, finish) {
    const inside = paint.fade(
      [
        ['#B8ECF2', 0],
        ['#4F8C9A', 0.6],
        ['#1E3A44', 1]
      ],
      0,
      1
    )
    // Takes the height first and returns the function that row calls with each x, so a rack is
    // filled by writing plate(37).
    const plate = (y: number) => (x: number) => ellipse(x, y, 1.5, 7, '#FDFEFF', 'stroke="#B9CBD2" stroke-width=".4"')
    // Plates centred at 37 with a vertical radius of 7 end at y 44, just above the rack wires at
    // 44.6; glasses end at 64.5 above the wire at 65.5. Moving a rack therefore means moving its
    // dishes too.
    return (
      rect(3, 79, 54, 3, '#2B3137', 0.5) +
      paint.panel(finish, 0, 0, 60, 79.5, 1.5) +
      paint.glass(0, 0, 60, 11, 1.5) +
      badge(9, 7.2, 3, '#A9B4BD') +
      digits(43, 8, 5.6, '洗消烘', '#FFFFFF') +
      rect(7, 20, 46, 50, '#172026', 2.5) +
      rect(8.5, 21.5, 43, 47, inside, 1.5) +
      row(7, 14, 5.4, plate(37)) +
      line('M9 44.6H51M9 46.4H51', '#E6EEF1', 0.6) +
      row(4, 15, 10, (x) =>
        path(`M${x - 3.6} 56h7.2l-1 8.5h-5.2Z`, '#F4F8F9', 'opacity=".9" stroke="#B9CBD2" stroke-width=".3"')
      ) +
      line('M9 65.5H51', '#E6EEF1', 0.6) +
      paint.shine(7, 20, 46, 50, 2.5, 0.3) +
      bar(paint, 6, 13.5, 48)
    )
  }
}

const hood: Appliance = {
  width: 90,
  height: 66,
  above: 150,
  draw(paint) {
    const lamp = paint.fade(
      [
        ['#FFF3CF', 0, 0.75],
        ['#FFF3CF', 1, 0]
      ],
      0,
      1
    )
    // The beam widens from 66 at y 54 to 86 at y 66 and is drawn first, so that the metal strip,
    // which reaches down to 55, covers its upper edge. The glass likewise hides the lower end of
    // the duct, as it starts at y 14 and the duct ends at 18.
    return (
      path('M12 54h66l10 12H2Z', lamp) +
      paint.panel({ light: '#F0F2F4', base: '#C4CBD2', shade: '#8E98A2', seam: '#77818B' }, 27, 0, 36, 18, 0.8) +
      paint.glass(0, 14, 90, 38, 1.5) +
      rect(20, 24, 50, 12, '#05070A', 1) +
      row(16, 22, 3, (x) => line(`M${x} 25.5v9`, '#6C7781', 0.7)) +
      digits(45, 45.5, 5, '自动巡航增压', '#8FF3FA') +
      badge(10, 22, 4, '#8B959E') +
      rect(0, 50.5, 90, 4.5, paint.metal, 1) +
      circle(14, 53, 1.6, '#FFF3CF') +
      circle(76, 53, 1.6, '#FFF3CF')
    )
  }
}

const flames = (x: number, y: number) =>
  row(9, x - 8, 2, (at) => {
    // Sets the foot of a flame on the front half of an ellipse with radii 9 and 3. In the middle
    // the root is 1 and low is y + 3; at the outermost flame, 8 away, 1 - 64 / 81 ≈ 0.21 gives a
    // root of 0.46 and low ≈ y + 1.4. The clamp to 0 keeps the root from becoming NaN if a wider
    // row goes past 9, since NaN would end up in the path text.
    const low = y + Math.sqrt(Math.max(0, 1 - ((at - x) / 9) ** 2)) * 3
    return path(`M${at - 0.8} ${low}c0-2.6.8-2.2.8-4.6 0 2.4.8 2 .8 4.6Z`, '#4DA9FF', 'opacity=".9"')
  })

const hob: Appliance = {
  width: 76,
  height: 30,
  above: 84,
  draw(paint) {
    // Stacks plate, ring and cap, then the flames, then the pan supports, so the flames burn in
    // front of the cap but behind the bars. The supports reach 15 to either side, which for the
    // centres 21 and 55 gives 6 to 36 and 40 to 70 without overlap.
    const burner = (x: number, y: number) =>
      ellipse(x, y, 14, 5.4, '#30373E') +
      ellipse(x, y - 0.6, 9, 3.4, paint.metal) +
      ellipse(x, y - 1, 6, 2.2, '#1A1F24') +
      flames(x, y - 2) +
      line(`M${x - 15} ${y - 1}h7M${x + 8} ${y - 1}h7M${x} ${y - 7}v3M${x} ${y + 3}v3.5`, '#0B0E11', 1.6)
    // The glass is 56 wide at the back and 76 at the front, which makes it look tilted towards the
    // viewer. The pale reflection shares its left edge and has to follow it.
    return (
      path('M10 0h56l10 22H0Z', '#22282E') +
      path('M10 0h26L22 22H0Z', '#fff', 'opacity=".08"') +
      path('M0 22h76v2.5a3 3 0 0 1-3 3H3a3 3 0 0 1-3-3Z', paint.metal) +
      burner(21, 10) +
      burner(55, 10) +
      circle(30, 19, 2.6, paint.metal) +
      circle(46, 19, 2.6, paint.metal)
    )
  }
}

const sterilizer: Appliance = {
  width: 60,
  height: 64,
  above: 20,
  draw(paint) {
    const rays = paint.fade(
      [
        ['#8C9BFF', 0, 0.9],
        ['#3A3F8F', 0.7],
        ['#181A3A', 1]
      ],
      0,
      1
    )
    // Fixes the rim height and leaves x to row. A bowl is 6 deep, so the calls with 24 and 44 end
    // at 30 and 50, each 1 above its shelf line.
    const bowl = (y: number) => (x: number) =>
      path(`M${x - 5} ${y}h10c0 4-2 6-5 6s-5-2-5-6Z`, '#F5F7FF', 'opacity=".92"')
    return (
      paint.glass(0, 0, 60, 64, 1.5) +
      digits(30, 8, 5, '婴儿奶瓶消毒', '#FFFFFF') +
      rect(5, 15, 50, 44, rays, 1.5) +
      row(4, 12, 12, bowl(24)) +
      line('M6 31H54', '#DDE2FF', 0.6) +
      row(4, 12, 12, bowl(44)) +
      line('M6 51H54', '#DDE2FF', 0.6) +
      paint.shine(5, 15, 50, 44, 1.5, 0.3) +
      bar(paint, 5, 11, 50)
    )
  }
}

export const kitchen = { oven, microwave, dishwasher, hood, hob, sterilizer }
