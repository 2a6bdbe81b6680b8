/*
 * Draws the pictures of a product's page, each 750 wide and as high as its view says. drawProduct
 * looks up the view, completes the subject to a Sitting with paint, tone and appliance, and wraps
 * the shapes in an SVG. The cover and the selling points set a room, a close-up or a studio photo
 * inside their own layout. They hand on the same Sitting, so the gradients of the inner picture
 * land in the one defs at the top.
 */
import { type ApplianceName, appliances } from './appliances'
import { type Appliance, circle, type FinishName, FONT, finishOf, line, Paint, rect } from './paint'
import { photo, place } from './photo'
import { type Scene, scene } from './scenes'
import { type Tone, toneOf } from './tones'

/** What the pictures of a product's page tell of it. */
export interface Subject {
  art: ApplianceName
  finish: FinishName
  name: string
  /** Its selling points, divided by blanks. */
  desc: string
  specs: Record<string, string>
}

/**
 * What a view draws from. The Paint in it gathers gradients, so a Sitting serves one picture only.
 */
interface Sitting extends Subject {
  paint: Paint
  tone: Tone
  appliance: Appliance
  /** Which of the selling points the picture is about. */
  point: number
}

const SIDE = 750
const COUNTER_TOP = 88

const words = (x: number, y: number, size: number, fill: string, text: string, more = 'text-anchor="middle"') =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" ${more}>${text.replaceAll('&', '&amp;').replaceAll('<', '&lt;')}</text>`

/**
 * Long text shrinks to stay within 660 of the 750, at one size per character: 20 characters at 48
 * come down to 33.
 */
const heading = (y: number, size: number, fill: string, text: string) =>
  words(SIDE / 2, y, Math.min(size, 660 / text.length), fill, text, 'text-anchor="middle" font-weight="700"')

/** On the wall, on a worktop or on the floor, seen from so near that the appliance is what one looks at. */
function surroundings({ art, finish, appliance }: Sitting): Scene {
  const { width, height, above = 0 } = appliance
  // The appliance hangs at 112 instead of its own height, which still counts as on the wall in
  // scene, where the limit is 100. With a height of 30 the reach is 192, the floor lies 165 below
  // the upper edge, and the top at 142 stays in view.
  if (above > 120) {
    const below = art === 'aircon' ? 'sofa' : 'counter'
    return {
      reach: 150 + height * 1.4,
      things: [
        [below, 0, 'cream', -20],
        [art, 0, finish, 112]
      ]
    }
  }
  // Leaves the appliance at most 1 / 1.42, or 70%, of the picture's height and 1 / 1.6, or 62%, of
  // its width.
  const reach = Math.max(height * 1.42, width * 1.6)
  // The counter sinks by 88, the height at which the scenes put things on it, so its top meets the
  // floor line where the appliance stands.
  if (above >= 45) {
    return {
      reach,
      things: [
        ['counter', 0, 'cream', -COUNTER_TOP],
        [art, 0, finish]
      ]
    }
  }
  return {
    reach,
    things: [
      ['painting', -width / 2 - 40, 'cyan', 112],
      ['plant', width / 2 + 36],
      ['basket', -width / 2 - 38],
      [art, 0, finish, -reach * 0.03]
    ]
  }
}

const room = (sitting: Sitting) =>
  scene(sitting.paint, surroundings(sitting), sitting.tone, { width: SIDE, height: SIDE, middle: 0.5 })

/** The upper part, where an appliance has its controls, larger than the picture. */
function closeUp({ paint, appliance, finish, tone }: Sitting) {
  const scale = Math.min((SIDE * 1.15) / appliance.width, (SIDE * 1.3) / appliance.height)
  const height = appliance.height * scale
  // Keeps the left and upper edges at least 110 inside and lets the rest run out of the picture.
  // For 60 by 85 cm the scale is 11.47: 688 wide from 110 to 798, and 975 high from 110 to 1085.
  const at = {
    x: Math.max(110 + (appliance.width * scale) / 2, SIDE / 2),
    y: Math.max(110 + height, (SIDE + height) / 2),
    scale
  }
  const ground = paint.fade(
    [
      [tone.strong, 0],
      [tone.ink, 1]
    ],
    1,
    1
  )
  return (
    rect(0, 0, SIDE, SIDE, ground) +
    circle(200, 200, 380, '#fff', 'opacity=".08"') +
    circle(200, 200, 250, '#fff', 'opacity=".08"') +
    place(paint, appliance, finishOf(finish), at)
  )
}

const studio = ({ paint, appliance, finish }: Sitting) => photo(paint, appliance, finishOf(finish), SIDE, SIDE)

function measures({ paint, appliance, finish, tone }: Sitting) {
  const scale = 470 / Math.max(appliance.width, appliance.height)
  const [width, height] = [appliance.width * scale, appliance.height * scale]
  // Moved 30 to the left, since the height is written on the right.
  const [x, y] = [SIDE / 2 - 30, (SIDE + height) / 2 - 10]
  const [left, right, top] = [x - width / 2, x + width / 2, y - height]
  return (
    rect(0, 0, SIDE, SIDE, '#F7F9FA') +
    place(paint, appliance, finishOf(finish), { x, y, scale }) +
    line(`M${left} ${y + 36}v20m0-10H${right}m0-10v20M${right + 30} ${top}h20m-10 0V${y}m-10 0h20`, tone.strong, 2) +
    words(x, y + 88, 24, tone.ink, `${appliance.width * 10}mm`) +
    words(right + 54, y - height / 2 + 8, 24, tone.ink, `${appliance.height * 10}mm`, '')
  )
}

function cover(sitting: Sitting) {
  const { name, desc, tone } = sitting
  // The inner SVG moves the square room down to 250 and cuts off what reaches beyond it, so
  // nothing spills into the words.
  return `${rect(0, 0, SIDE, 1000, tone.soft)}<svg y="250" width="${SIDE}" height="${SIDE}">${room(sitting)}</svg>${
    words(SIDE / 2, 84, 22, tone.strong, '让家更懂生活', 'text-anchor="middle" letter-spacing="8"') +
    heading(156, 48, tone.ink, name) +
    words(SIDE / 2, 212, 28, tone.ink, desc.replaceAll(' ', ' · '), 'text-anchor="middle" opacity=".72"')
  }`
}

const promises = ['把功夫下在看不见的地方', '每一天都用得上的体贴', '好用，也好看']

function sellingPoint(sitting: Sitting) {
  const { desc, point, tone } = sitting
  // Points count from 0: even ones get the close-up, odd ones the studio, and the number shown is
  // one higher.
  const picture = (point % 2 === 0 ? closeUp : studio)(sitting)
  return `${
    rect(0, 0, SIDE, 960, '#fff') +
    words(SIDE / 2, 92, 24, tone.strong, `— 0${point + 1} —`) +
    heading(162, 50, '#22282E', desc.split(' ')[point] ?? '') +
    words(SIDE / 2, 214, 26, '#7A838C', promises[point % promises.length] ?? '')
  }<clipPath id="frame">${rect(0, 0, SIDE, SIDE, '#000', 28)}</clipPath><g transform="translate(37.5 264) scale(.9)" clip-path="url(#frame)">${picture}</g>`
}

function dataSheet({ name, specs, appliance }: Sitting) {
  // A spec labelled like the brand or the name replaces that value, while width, height and origin
  // replace a spec of the same label. Seven rows fit into the 680, as 130 + 7 * 72 = 634.
  const facts = {
    品牌: '澜朵',
    商品名称: name.replace('澜朵 ', ''),
    ...specs,
    宽度: `${appliance.width * 10}mm`,
    高度: `${appliance.height * 10}mm`,
    产地: '中国大陆'
  }
  const rows = Object.entries(facts).map(([label, value], index) => {
    const y = 130 + index * 72
    const ground = rect(40, y, 670, 72, index % 2 ? '#fff' : '#F5F7F8', 10)
    return ground + words(68, y + 45, 24, '#7A838C', label, '') + words(230, y + 45, 24, '#22282E', value, '')
  })
  return rect(0, 0, SIDE, 680, '#fff') + heading(84, 36, '#22282E', '产品参数') + rows.join('')
}

/**
 * The heights of the last three are repeated in the backgrounds they paint, so both must change
 * together.
 */
export const productViews = {
  room: { height: SIDE, draw: room },
  closeUp: { height: SIDE, draw: closeUp },
  measures: { height: SIDE, draw: measures },
  cover: { height: 1000, draw: cover },
  sellingPoint: { height: 960, draw: sellingPoint },
  dataSheet: { height: 680, draw: dataSheet }
}

export type ProductView = keyof typeof productViews

export function drawProduct(subject: Subject, view: ProductView, { tone = 0, point = 0 }) {
  const { height, draw } = productViews[view]
  const paint = new Paint()
  const shapes = draw({ ...subject, paint, point, tone: toneOf(tone), appliance: appliances[subject.art] })
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${SIDE}" height="${height}" viewBox="0 0 ${SIDE} ${height}" font-family="${FONT}">${paint.defs}${shapes}</svg>`
}
