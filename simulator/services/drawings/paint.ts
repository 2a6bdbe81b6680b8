/** The colours of one surface: in the light, as it is, in the shade, and its seams. */
export interface Finish {
  light: string
  base: string
  shade: string
  seam: string
}

const finish = (light: string, base: string, shade: string, seam: string): Finish => ({ light, base, shade, seam })

export const finishes = {
  pearl: finish('#FFFFFF', '#F1F4F6', '#CDD5DC', '#AEB8C1'),
  silver: finish('#F0F2F4', '#CCD2D8', '#98A1AB', '#77818B'),
  graphite: finish('#6A727C', '#444B54', '#272C32', '#15181C'),
  mint: finish('#E3F3ED', '#C1E0D5', '#90BDAD', '#739F90'),
  cream: finish('#FDF8EE', '#F3E8D4', '#D6C3A2', '#B6A07E'),
  sky: finish('#E3EEF9', '#BCD4EB', '#8AADD0', '#6D90B4'),
  rose: finish('#FBEAE6', '#F0CFC8', '#D0A297', '#B28376'),
  champagne: finish('#F5EADB', '#DCC9AF', '#B09675', '#8F7555'),
  jade: finish('#6E9A8D', '#456F64', '#2B4A42', '#1C322C'),
  cyan: finish('#C4EDF0', '#84D4DA', '#44A7B0', '#2F858D')
} satisfies Record<string, Finish>

export type FinishName = keyof typeof finishes

/** White, unless there is a finish of this name. */
export const finishOf = (name = ''): Finish => (finishes as Record<string, Finish>)[name] ?? finishes.pearl

/** Of all words in pictures: on its own, `sans-serif` gives digits a foreign look. */
export const FONT = 'PingFang SC, Noto Sans CJK SC, Noto Sans SC, Microsoft YaHei, sans-serif'

export const rect = (x: number, y: number, width: number, height: number, fill: string, radius = 0, more = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}" ${more}/>`

export const ellipse = (x: number, y: number, rx: number, ry: number, fill: string, more = '') =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" ${more}/>`

export const circle = (x: number, y: number, radius: number, fill: string, more = '') =>
  ellipse(x, y, radius, radius, fill, more)

export const path = (d: string, fill: string, more = '') => `<path d="${d}" fill="${fill}" ${more}/>`

export const line = (d: string, color: string, width: number, more = '') =>
  path(d, 'none', `stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}`)

/** Copies of a shape in one row, from the first place on. */
export const row = (count: number, from: number, step: number, draw: (place: number) => string) =>
  Array.from({ length: count }, (_none, index) => draw(from + index * step)).join('')

/** A colour, where it stands from 0 to 1, and its opacity. */
type Stop = [color: string, place: number, opacity?: number]

const stopsOf = (stops: Stop[]) =>
  stops
    .map(([color, place, opacity = 1]) => `<stop offset="${place}" stop-color="${color}" stop-opacity="${opacity}"/>`)
    .join('')

/** Mixes what a picture is painted with: gradients, and the materials that appliances are made of. */
export class Paint {
  private readonly mixed = new Map<string, string>()

  /** Goes into the picture once. */
  get defs() {
    return `<defs>${[...this.mixed].map(([mixture, id]) => mixture.replace('>', ` id="${id}">`)).join('')}</defs>`
  }

  private mix(mixture: string) {
    const id = this.mixed.get(mixture) ?? `m${this.mixed.size}`
    this.mixed.set(mixture, id)
    return `url(#${id})`
  }

  /** From left to right, or to the corner that is named. */
  fade(stops: Stop[], x = 1, y = 0) {
    return this.mix(`<linearGradient x2="${x}" y2="${y}">${stopsOf(stops)}</linearGradient>`)
  }

  /** From a point outwards. */
  glow(stops: Stop[], x = 0.5, y = 0.5, radius = 0.5) {
    return this.mix(`<radialGradient cx="${x}" cy="${y}" r="${radius}">${stopsOf(stops)}</radialGradient>`)
  }

  /** A flat front, lit from the left. */
  front({ light, base, shade }: Finish) {
    return this.fade([
      [light, 0],
      [base, 0.45],
      [base, 0.8],
      [shade, 1]
    ])
  }

  /** Something round that stands upright. */
  column({ light, base, shade }: Finish) {
    return this.fade([
      [shade, 0],
      [base, 0.16],
      [light, 0.34],
      [base, 0.62],
      [shade, 1]
    ])
  }

  /** A bar of polished metal that lies across. */
  get metal() {
    return this.fade(
      [
        ['#FFFFFF', 0],
        ['#D4DAE0', 0.35],
        ['#8E98A2', 0.75],
        ['#C9D0D6', 1]
      ],
      0,
      1
    )
  }

  /** The window's light on something smooth. */
  shine(x: number, y: number, width: number, height: number, radius = 0, strength = 0.3) {
    const light = this.fade(
      [
        ['#FFF', 0, strength],
        ['#FFF', 0.34, strength * 0.25],
        ['#FFF', 0.345, 0],
        ['#FFF', 1, 0]
      ],
      1,
      0.7
    )
    return rect(x, y, width, height, light, radius)
  }

  /** A door, a cover, a housing: lit front, bright upper edge, thin seam around. */
  panel(look: Finish, x: number, y: number, width: number, height: number, radius = 1) {
    const edge = `stroke="${look.seam}" stroke-width=".35" stroke-opacity=".7"`
    return (
      rect(x, y, width, height, this.front(look), radius, edge) +
      this.shine(x, y, width, height, radius, look === finishes.graphite || look === finishes.jade ? 0.16 : 0.4) +
      line(`M${x + radius} ${y + 0.4}H${x + width - radius}`, '#fff', 0.4, 'opacity=".7"')
    )
  }

  /** Dark glass: screens, oven doors, hobs. */
  glass(x: number, y: number, width: number, height: number, radius = 1) {
    const dark = this.fade(
      [
        ['#39414A', 0],
        ['#171B20', 0.5],
        ['#0C0F12', 1]
      ],
      0.6,
      1
    )
    return rect(x, y, width, height, dark, radius) + this.shine(x, y, width, height, radius, 0.2)
  }
}

/** Glowing digits on glass. */
export const digits = (x: number, y: number, size: number, text: string, color = '#8FF3FA') =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${color}" text-anchor="middle" font-family="${FONT}" font-weight="300">${text}</text>`

/** The maker's name on an appliance. */
export const badge = (x: number, y: number, size: number, color: string) =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${color}" text-anchor="middle" font-family="${FONT}" letter-spacing="${size * 0.12}">澜朵</text>`

/** An appliance in its own size, in centimetres. */
export interface Appliance {
  width: number
  height: number
  /** Its lower edge is this far above the floor when it stands in a room. */
  above?: number
  draw(paint: Paint, finish: Finish): string
}
