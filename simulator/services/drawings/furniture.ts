/*
 * Builds SVG strings for the furnishings of a room, using the same shape as the appliances so that
 * both can be drawn in one way. Some pieces take their colours from the finish, while others
 * ignore it and pass fixed wood, ceramic or wicker colours to the paint helpers. Legs and contents
 * are drawn first, so that bodies and rims cover their ends.
 */
import { type Appliance, circle, ellipse, type Finish, line, type Paint, path, rect, row } from './paint'

/** What stands around the appliances in a room, in centimetres like them. */

const leaf = (turn: number, length: number, color: string) =>
  `<g transform="rotate(${turn} 28 92)">${path(`M28 92C${28 - length * 0.24} ${92 - length * 0.5} 25 ${92 - length} 28 ${92 - length}s${length * 0.2} ${length * 0.5} 0 ${length}Z`, color)}${line(`M28 92V${96 - length}`, '#fff', 0.5, 'opacity=".35"')}</g>`

const plant: Appliance = {
  width: 56,
  height: 122,
  // Leaves share the root at 28, 92 and are turned about it, so the angle sets the lean and the
  // second number the length: 90 puts the tip at y 2 before turning, with the vein stopping 4
  // short of it. The outer leaves go first and the steep ones overlap them. The pot is last and
  // begins at y 90, which hides the root.
  draw: (paint) =>
    leaf(-52, 58, '#4F8F6B') +
    leaf(50, 56, '#3D7A5A') +
    leaf(-30, 78, '#3D7A5A') +
    leaf(31, 76, '#5FA27C') +
    leaf(-11, 88, '#5FA27C') +
    leaf(13, 90, '#4F8F6B') +
    path('M14 90h28l-4 32H18Z', paint.column({ light: '#FFFFFF', base: '#EDE6DC', shade: '#C9BDAC', seam: '' }))
}

const rug: Appliance = {
  width: 190,
  height: 16,
  // The finish is the second argument, so the unused first one has to stay in the list. The outer
  // ellipse fills the box exactly, with radii 95 and 8 at centre 95, 8.
  draw: (_paint, finish) =>
    ellipse(95, 8, 95, 8, finish.base, 'opacity=".75"') +
    ellipse(95, 8, 86, 6.6, 'none', `stroke="${finish.light}" stroke-width="1"`)
}

const sofa: Appliance = {
  width: 170,
  height: 78,
  // The two cushions are 67 wide and meet at x 85, right below the seam of the backrest. The arms
  // follow them and cover their outer ends. The pillow turns about 42, 32, which is its own
  // centre: 28 + 14 and 20 + 12; moving it means changing the rotation point too, or it will swing
  // away.
  draw: (paint, finish) =>
    line('M16 70v7M154 70v7', '#8A6A4B', 3) +
    rect(10, 4, 150, 50, paint.front(finish), 10) +
    line('M85 8v34', finish.shade, 1) +
    rect(18, 40, 67, 20, finish.light, 6, `stroke="${finish.shade}" stroke-width=".6"`) +
    rect(85, 40, 67, 20, finish.light, 6, `stroke="${finish.shade}" stroke-width=".6"`) +
    rect(0, 28, 22, 42, finish.base, 9) +
    rect(148, 28, 22, 42, finish.shade, 9) +
    rect(14, 58, 142, 13, finish.base, 4) +
    rect(28, 20, 28, 24, '#FFFFFF', 5, 'transform="rotate(-8 42 32)" opacity=".9"')
}

const bench: Appliance = {
  width: 200,
  height: 45,
  // The legs begin at y 38, 2 above the lower edge of the seat that is drawn over them, so no gap
  // opens at the joint.
  draw: (paint) =>
    line('M14 38v6M186 38v6', '#6B5038', 3) +
    rect(0, 0, 200, 40, paint.front({ light: '#F4E7D5', base: '#DEC6A6', shade: '#B99B76', seam: '' }), 2) +
    line('M66 3v34M134 3v34', '#A98A64', 0.7) +
    rect(0, 0, 200, 3, '#FBF4EA', 1)
}

const counter: Appliance = {
  width: 240,
  height: 90,
  // The fronts are 60 wide: lines at 60, 120 and 180 divide the 240. Handles start at 18 because
  // (60 - 24) / 2 = 18 centres a 24 wide bar in its front, and the same step of 60 repeats this.
  // The worktop reaches from -2 to 242, so it deliberately passes the declared width by 2 on
  // either side.
  draw: (paint, finish) =>
    rect(3, 80, 234, 10, '#3B434A') +
    rect(0, 4, 240, 78, paint.front(finish), 1) +
    row(3, 60, 60, (x) => line(`M${x} 6v74`, finish.shade, 0.8)) +
    row(4, 18, 60, (x) => rect(x, 11, 24, 1.6, paint.metal, 0.8)) +
    rect(-2, 0, 244, 5, '#FFFFFF', 1) +
    rect(-2, 4, 244, 1.2, '#000', 0, 'opacity=".12"')
}

const wallCabinet: Appliance = {
  width: 120,
  height: 62,
  above: 150,
  // The handles lie 3 from the middle line at x 60: the left one ends at 57 and the right one
  // starts at 63.
  draw: (paint, finish) =>
    rect(0, 0, 120, 62, paint.front(finish), 1) +
    line('M60 1v60', finish.shade, 0.8) +
    rect(52, 54, 5, 1.4, paint.metal, 0.7) +
    rect(63, 54, 5, 1.4, paint.metal, 0.7)
}

const bed: Appliance = {
  width: 190,
  height: 92,
  // Blanket and turned-back part use the same curve from 58, 82 up to 70, 48, so their left edges
  // coincide; change it in both paths. The mattress is beneath them, and the rail is last to cover
  // their lower edge.
  draw: (paint, finish) =>
    rect(0, 0, 16, 90, paint.front(finish), 6) +
    rect(10, 52, 178, 32, '#FFFFFF', 8) +
    path('M70 48h106a12 12 0 0 1 12 12v22H58c4-10 4-24 12-34Z', finish.light) +
    path('M70 48h18c-8 10-8 24-12 34H58c4-10 4-24 12-34Z', finish.base) +
    rect(18, 38, 44, 18, '#FFFFFF', 8, `stroke="${finish.shade}" stroke-width=".5"`) +
    rect(8, 80, 180, 8, '#C7A882', 2)
}

const nightstand: Appliance = {
  width: 46,
  height: 44,
  draw: (paint) =>
    line('M8 36l-3 8M38 36l3 8', '#8A6A4B', 2.4) +
    rect(2, 2, 42, 36, paint.front({ light: '#FBF1E3', base: '#E3CDB0', shade: '#BFA17C', seam: '' }), 2) +
    line('M4 20H42', '#A98A64', 0.7) +
    rect(0, 0, 46, 3, '#FBF4EA', 1)
}

const basket: Appliance = {
  width: 44,
  height: 50,
  // The laundry path continues down to y 18, while the basket begins at 14 and is drawn over it,
  // so the cloth seems to come out from inside. The weave lines shorten from 36 to 34 to 32 as the
  // basket narrows.
  draw: (paint) =>
    path('M6 12c6-10 14 2 20-6s12 4 14 6v6H4Z', '#9CCAD8') +
    path(
      'M2 14h40l-4 34a3 3 0 0 1-3 2H9a3 3 0 0 1-3-2Z',
      paint.column({ light: '#F3E4CF', base: '#D9BE9A', shade: '#B08F67', seam: '' })
    ) +
    line('M4 24h36M5 32h34M6 40h32', '#A5845C', 0.8)
}

/** A framed picture in the colours of its finish. */
const painting: Appliance = {
  width: 46,
  height: 60,
  above: 125,
  // The hills stay 6 away from the frame at both sides and at the bottom: they span x 6 to 40 of
  // 46 and end at y 54 of 60, which leaves a white mount.
  draw: (_paint: Paint, finish: Finish) =>
    rect(0, 0, 46, 60, '#FFFFFF', 0.5, 'stroke="#C9B79E" stroke-width="1.6"') +
    circle(28, 22, 9, finish.base) +
    path('M6 44c8-14 16 2 22-8s8 2 12 6v12H6Z', finish.shade)
}

/**
 * The satisfies check demands a complete Appliance for each entry but keeps the exact key names in
 * the type, which a plain Record annotation would widen to string.
 */
export const furniture = {
  plant,
  rug,
  sofa,
  bench,
  counter,
  wallCabinet,
  bed,
  nightstand,
  basket,
  painting
} satisfies Record<string, Appliance>
