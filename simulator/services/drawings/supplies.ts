import { type Appliance, circle, digits, line, path, rect, row } from './paint'

/** Filters of a water purifier. */
const filter: Appliance = {
  width: 62,
  height: 78,
  draw: (paint) => {
    const paper = { light: '#FFFFFF', base: '#E4EEF1', shade: '#AFC3CA', seam: '#8FA6AF' }
    const cartridge = (x: number, y: number, height: number, cap: string) =>
      rect(x, y, 24, height, paint.column(paper), 4) +
      rect(x, y, 24, 8, cap, 3) +
      rect(x + 8, y - 5, 8, 6, '#B9C6CC', 2) +
      rect(x, y + height * 0.45, 24, height * 0.24, cap, 0, 'opacity=".9"')
    return cartridge(34, 8, 66, '#4E7FD0') + cartridge(4, 16, 62, '#2BA6B2')
  }
}

const detergent: Appliance = {
  width: 48,
  height: 74,
  draw: (paint) =>
    rect(14, 0, 20, 12, '#3F68C4', 3) +
    path(
      'M10 12h28c6 4 8 8 8 14v42a6 6 0 0 1-6 6H8a6 6 0 0 1-6-6V26c0-6 2-10 8-14Z',
      paint.column({ light: '#DDF3FF', base: '#9DD2F2', shade: '#5B9CC9', seam: '' })
    ) +
    rect(7, 34, 34, 26, '#fff', 4) +
    digits(24, 51, 11, '洁净', '#3F68C4')
}

/** Brushes and cloths of a cleaning robot. */
const brushes: Appliance = {
  width: 70,
  height: 60,
  draw(paint) {
    const roller = paint.fade(
      [
        ['#6FD3DB', 0],
        ['#2BA6B2', 0.6],
        ['#176A74', 1]
      ],
      0,
      1
    )
    const bristle = (turn: number) => line('M52 40V24', '#3F68C4', 1.6, `transform="rotate(${turn} 52 40)"`)
    return (
      rect(4, 6, 58, 14, roller, 7) +
      row(9, 10, 5.6, (x) => line(`M${x} 7l5 12`, '#D6F6F9', 1.4)) +
      circle(
        18,
        42,
        15,
        paint.glow([
          ['#FFFFFF', 0],
          ['#DCE6EA', 0.7],
          ['#B9C8CE', 1]
        ])
      ) +
      circle(18, 42, 4, '#B9C8CE') +
      [0, 120, 240].map(bristle).join('') +
      circle(52, 40, 4, '#FFFFFF')
    )
  }
}

export const supplies = { filter, detergent, brushes }
