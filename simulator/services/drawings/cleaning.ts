/*
 * Builds SVG markup for floor-cleaning appliances as plain strings. A draw function joins shape
 * strings with plus, and SVG paints in document order, so the order of the terms is the depth
 * order: shadows and rear parts come first, labels and highlights late. Gradients are obtained
 * from the paint argument and handed on as fills, while body colours come from the finish. The
 * disc helper is shared by two appliances, so a change to it shows in both.
 */
import { type Appliance, badge, circle, digits, ellipse, type Finish, line, type Paint, path, rect, row } from './paint'

/** Seen from above and in front, as it comes out of its station. */
function disc(paint: Paint, finish: Finish, x: number, y: number) {
  // The wall path drops 6 below y and closes with an arc, then the top ellipse covers its straight
  // upper edge. The small turret uses the same trick: base, wall from y - 3.4 to y - 1.2, then
  // cap. Moving the top ellipse earlier would expose the flat edges.
  return (
    ellipse(x, y + 8, 18.5, 6, '#000', 'opacity=".22"') +
    path(`M${x - 17.5} ${y}v6a17.5 7 0 0 0 35 0v-6Z`, paint.column(finish)) +
    path(`M${x - 15} ${y + 6.5}a17 6.5 0 0 0 30 0v2.2a17 6.5 0 0 1-30 0Z`, '#2A3036', 'opacity=".8"') +
    ellipse(
      x,
      y,
      17.5,
      7,
      paint.fade(
        [
          [finish.light, 0],
          [finish.base, 0.7],
          [finish.shade, 1]
        ],
        1,
        0.4
      )
    ) +
    ellipse(x, y, 15.4, 5.9, 'none', `stroke="${finish.seam}" stroke-width=".3"`) +
    ellipse(x, y - 1.2, 5, 2, '#22282E') +
    path(`M${x - 5} ${y - 3.4}v2.2a5 2 0 0 0 10 0v-2.2Z`, '#30383F') +
    ellipse(x, y - 3.4, 5, 2, '#525D67') +
    ellipse(x, y + 3.6, 1.2, 0.5, '#54D2DE')
  )
}

const vacuum: Appliance = {
  width: 46,
  height: 50,
  // The dark bay runs from x 8 to 38 and the disc, 35 wide around x 23, from 5.5 to 40.5. It is
  // drawn last so that it stands out in front of the bay.
  draw: (paint, finish) =>
    rect(4, 0, 38, 46, paint.front(finish), 5, `stroke="${finish.seam}" stroke-width=".3"`) +
    paint.shine(4, 0, 38, 46, 5, 0.35) +
    line('M4 19H42', finish.seam, 0.4) +
    ellipse(23, 9.5, 6, 6, '#fff', 'opacity=".25"') +
    badge(23, 11.2, 4.4, finish.seam) +
    path('M8 46V29a5 5 0 0 1 5-5h20a5 5 0 0 1 5 5v17Z', '#20262B') +
    rect(14, 26, 18, 1, '#54D2DE', 0.5, 'opacity=".8"') +
    disc(paint, finish, 23, 38)
}

const robot: Appliance = {
  width: 38,
  height: 18,
  draw: (paint, finish) => disc(paint, finish, 19, 8)
}

const stickVacuum: Appliance = {
  width: 32,
  height: 112,
  draw(paint, finish) {
    const cup = paint.fade([
      ['#DCE9EE', 0, 0.9],
      ['#9FB7C1', 0.6, 0.85],
      ['#6F8792', 1, 0.9]
    ])
    // The tube comes before the cup and the head so that both hide its ends. Six lamps start at x
    // 5 with a step of 4.4, so the last sits at 5 + 5 × 4.4 = 27, inside the head that ends at 31.
    return (
      ellipse(16, 108, 15, 3, '#000', 'opacity=".2"') +
      rect(14.6, 38, 3, 62, paint.column({ light: '#FFF', base: '#C6CDD3', shade: '#87919A', seam: '' }), 1.2) +
      path('M1 104a4 4 0 0 1 4-4h22a4 4 0 0 1 4 4v4H1Z', paint.front(finish)) +
      rect(1, 105.5, 30, 4.5, '#2A3036', 1.5) +
      row(6, 5, 4.4, (x) => circle(x, 107.8, 0.7, '#D6F6F9')) +
      rect(11.5, 20, 9, 21, cup, 3.5) +
      line('M13.5 24v12', '#fff', 0.8, 'opacity=".8"') +
      rect(10, 6, 12, 16, paint.column(finish), 4) +
      circle(16, 12.5, 3.8, '#20262B') +
      digits(16, 14, 3.6, '98') +
      path('M21 7c8 0 8.5 17 0 19', 'none', `stroke="${finish.seam}" stroke-width="2.6" stroke-linecap="round"`) +
      rect(12, 1.5, 8, 5, '#30383F', 2)
    )
  }
}

const floorWasher: Appliance = {
  width: 32,
  height: 110,
  draw(paint, finish) {
    const water = paint.fade(
      [
        ['#CDEFF5', 0, 0.9],
        ['#7FC4D3', 1, 0.9]
      ],
      0,
      1
    )
    // The pole is laid down first and the body, starting at y 48, covers its lower end at 51. The
    // tank has to follow the body, because it lies wholly within the body's outline.
    return (
      ellipse(16, 106, 15.5, 3, '#000', 'opacity=".2"') +
      rect(14.5, 5, 3, 46, paint.metal, 1.2) +
      path('M16 1.5c5 0 6 5 2.5 7h-5C10 6.5 11 1.5 16 1.5Z', '#30383F') +
      path('M8 48a8 8 0 0 1 16 0v42H8Z', paint.column(finish), `stroke="${finish.seam}" stroke-width=".2"`) +
      circle(16, 50, 4.6, '#20262B') +
      digits(16, 51.8, 4.2, '强') +
      rect(10, 60, 12, 24, water, 2.5, 'stroke="#fff" stroke-width=".4"') +
      line('M12 64v12', '#fff', 0.9, 'opacity=".8"') +
      path('M2 98a8 8 0 0 1 8-8h12a8 8 0 0 1 8 8v8H2Z', paint.front(finish)) +
      rect(1, 100, 30, 7, '#2A3036', 3) +
      rect(3, 101.5, 26, 4, '#7C8893', 2) +
      badge(16, 97, 2.8, finish.seam)
    )
  }
}

export const cleaning = { vacuum, robot, stickVacuum, floorWasher }
