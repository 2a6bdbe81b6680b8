import { type Route, type ServiceRequest, serve } from '../route'

/** Appliances in a square of 100: light bodies with dark details. */
const drawings: Record<string, string> = {
  fridge:
    '<rect x="27" y="8" width="46" height="84" rx="5"/><path class="l" d="M50 8v84M46 40v16M54 40v16"/><rect class="a" x="32" y="22" width="12" height="9" rx="2"/>',
  washer:
    '<rect x="20" y="12" width="60" height="76" rx="6"/><path class="l" d="M20 28h60"/><circle class="d" cx="50" cy="58" r="21"/><circle class="a" cx="50" cy="58" r="14"/><circle class="d" cx="30" cy="20" r="3"/>',
  aircon:
    '<rect x="8" y="30" width="84" height="28" rx="8"/><path class="l" d="M16 50h68"/><path class="w" d="M28 66c0 7-5 7-5 14M50 66c0 7-5 7-5 14M72 66c0 7-5 7-5 14"/><circle class="a" cx="82" cy="38" r="2.5"/>',
  tv: '<rect class="d" x="7" y="20" width="86" height="52" rx="3"/><path class="a" d="M11 24h78v44H11z"/><path class="l" d="M36 82h28M50 72v10"/><circle cx="66" cy="38" r="6"/><path d="M11 68l22-24 16 16 9-8 16 16Z" opacity=".7"/>',
  vacuum:
    '<circle cx="50" cy="52" r="38"/><circle class="l" cx="50" cy="52" r="30"/><circle class="d" cx="50" cy="42" r="10"/><circle class="a" cx="50" cy="42" r="5"/><path class="w" d="M40 72h20"/>',
  purifier:
    '<rect x="30" y="10" width="40" height="80" rx="12"/><circle class="a" cx="50" cy="30" r="11"/><path class="l" d="M38 52h24M38 60h24M38 68h24M38 76h24"/>',
  cooker:
    '<path d="M16 40h68v34a12 12 0 0 1-12 12H28a12 12 0 0 1-12-12Z"/><path class="d" d="M20 40a30 18 0 0 1 60 0Z"/><rect class="a" x="38" y="54" width="24" height="14" rx="3"/><path class="l" d="M42 20h16"/>',
  oven: '<rect x="10" y="18" width="80" height="64" rx="6"/><rect class="d" x="17" y="36" width="66" height="38" rx="4"/><path class="w" d="M24 46h52"/><circle class="a" cx="24" cy="27" r="4"/><circle class="a" cx="38" cy="27" r="4"/><path class="l" d="M56 27h26"/>',
  hood: '<path d="M38 10h24v34H38z"/><path d="M14 60l22-18h28l22 18v10H14Z"/><path class="l" d="M14 60h72"/><circle class="a" cx="50" cy="65" r="2.5"/><path class="w" d="M36 90c0-5 4-5 4-11M60 90c0-5 4-5 4-11"/>',
  heater:
    '<rect x="8" y="28" width="84" height="42" rx="21"/><path class="l" d="M30 28v42"/><rect class="a" x="58" y="42" width="20" height="12" rx="3"/><path class="w" d="M40 70v14M56 70v14"/>',
  dishwasher:
    '<rect x="18" y="12" width="64" height="76" rx="5"/><path class="l" d="M18 26h64M34 34h32"/><path class="a" d="M32 70a18 18 0 0 1 36 0Z"/><path class="w" d="M36 52l4-8M50 50v-9M64 52l-4-8"/>',
  lock: '<rect x="32" y="6" width="36" height="88" rx="10"/><rect class="d" x="38" y="14" width="24" height="32" rx="4"/><circle class="a" cx="50" cy="24" r="5"/><path class="l" d="M50 64h30"/><circle class="d" cx="50" cy="64" r="7"/>',
  speaker:
    '<rect x="28" y="14" width="44" height="72" rx="14"/><circle class="d" cx="50" cy="58" r="15"/><circle class="a" cx="50" cy="58" r="6"/><path class="w" d="M42 28h16"/>',
  gift: '<rect x="18" y="42" width="64" height="44" rx="5"/><rect x="12" y="28" width="76" height="18" rx="4"/><path class="a" d="M44 28h12v58H44z"/><path class="w" d="M50 28c-5-16-24-16-22-6 1 6 14 6 22 6Zm0 0c5-16 24-16 22-6-1 6-14 6-22 6Z"/>',
  coupon:
    '<path d="M8 28h84v14a8 8 0 0 0 0 16v14H8V58a8 8 0 0 0 0-16Z"/><path class="l" d="M64 32v36" stroke-dasharray="4 4"/><path class="w" d="M26 40l9 10 9-10M35 50v14M27 53h16"/>',
  home: '<path d="M10 50 50 14l40 36Z"/><path d="M20 50h60v38H20z"/><rect class="d" x="43" y="62" width="14" height="26" rx="2"/><rect class="a" x="27" y="58" width="11" height="11" rx="2"/><rect class="a" x="62" y="58" width="11" height="11" rx="2"/>'
}

const tones = [
  ['#E3F6F7', '#A9DDE2', '#1F8F99'],
  ['#FDEEE6', '#F6C3A6', '#B4552A'],
  ['#EAF0FC', '#B4C8F1', '#3F5FA8'],
  ['#F3ECFA', '#CFB9EA', '#6E4BA0'],
  ['#FDF5DC', '#F2D88A', '#8F6B12'],
  ['#E8F5E6', '#B2D9AC', '#3D7F35']
]

const styles = (ground: string, ink: string) =>
  `<style>.a{fill:${ground}}.d{fill:#48565B}.l{fill:none;stroke:#C3CDD1;stroke-width:2}.w{fill:none;stroke:${ink};stroke-width:3;stroke-linecap:round}</style>`

const escaped = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;')

interface Frame {
  width: number
  height: number
  isWide: boolean
  /** Side of the drawing. */
  side: number
}

/** A title and a line below it, divided by "|". */
function words(text: string, { width, height, isWide, side }: Frame) {
  const [title = '', line = ''] = text.split('|').map(escaped)
  const room = isWide ? width - side * 1.4 : width * 0.86
  const font = Math.min(height * (isWide ? 0.2 : 0.11), room / Math.max(title.length, 1))
  const [x, y, anchor] = isWide ? [width * 0.06, height / 2, 'start'] : [width / 2, height * 0.82, 'middle']
  return `<g text-anchor="${anchor}"><text x="${x}" y="${y}" font-size="${font}" font-weight="600">${title}</text><text x="${x}" y="${y + font * 1.05}" font-size="${font * 0.54}">${line}</text></g>`
}

/** A wide picture has its words beside the drawing, any other below it. */
function draw(name: string, { width: w, height: h, text = '', tone = '0' }: Record<string, string>) {
  const [width, height] = [Number(w) || 400, Number(h) || 400]
  const [light, ground = '', ink = ''] = tones[Number(tone) % tones.length] ?? []
  const isWide = width > height * 1.3
  const side = Math.min(width, height) * (text && !isWide ? 0.56 : 0.72)
  const x = text && isWide ? width - side * 1.25 : (width - side) / 2
  // A high picture has words below its drawing, its own or the widget's.
  const y = (height - side) * ((text && !isWide) || height > width ? 0.3 : 0.5)
  const art = `<svg x="${x}" y="${y}" width="${side}" height="${side}" viewBox="0 0 100 100" fill="#fff"><ellipse cx="50" cy="93" rx="40" ry="4" fill="${ink}" opacity=".15"/>${drawings[name] ?? drawings.home}</svg>`
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" preserveAspectRatio="none">${styles(ground, ink)}<linearGradient id="g" x2="1" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${ground}"/></linearGradient><path fill="url(#g)" d="M0 0h${width}v${height}H0z"/>${art}<g fill="${ink}" font-family="sans-serif">${words(text, { width, height, isWide, side })}</g></svg>`
}

const answer = ({ query }: ServiceRequest, name = '') => ({
  status: 200,
  headers: { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=3600' },
  text: draw(name, query)
})

export const routes: Route[] = [serve((name) => `/services/pictures/drawing-${name}.svg`, answer)]
