/*
 * Turns an order, which is a name, a size and perhaps words, into the text of one SVG picture. A
 * fresh Paint goes through content to the layout that fits: a campaign ground, a furnished room, a
 * stage, an icon or a studio photo. The layouts add gradients to that Paint while they return
 * their shapes, so its defs are complete only once the shapes exist. Words come last and lie on
 * top; the room and the stage leave space for them by the same ratio of 1.3 that places the
 * lettering.
 */
import { type ApplianceName, appliances } from './appliances'
import { campaignGrounds } from './campaignGrounds'
import { type Appliance, circle, FONT, finishOf, Paint, rect } from './paint'
import { photo, place } from './photo'
import { type SceneName, scene, scenes } from './scenes'
import { signs } from './signs'
import { type Tone, toneOf } from './tones'

export type Art = ApplianceName | SceneName | keyof typeof signs | keyof typeof campaignGrounds

export interface Order {
  /**
   * A name that no list holds is drawn as the home sign.
   */
  art: string
  width: number
  height: number
  /** Title, a line below it, and a button, divided by "|". */
  words?: string
  tone?: number
  finish?: string
}

/**
 * Signs are spread last, so a sign wins over an appliance of the same name.
 */
const things: Record<string, Appliance> = { ...appliances, ...signs }
const rooms: Record<string, (typeof scenes)[SceneName]> = scenes

/**
 * Ampersands go first, or those that the second replacement brings in would be escaped again.
 */
const escaped = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;')

const text = (x: number, y: number, size: number, fill: string, words: string, more = '') =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" ${more}>${escaped(words)}</text>`

/** Words stand on the left of a wide picture, and at the head of any other. */
function lettering({ width, height, words = '' }: Order, { ink, strong }: Tone) {
  const [title = '', below = '', button = ''] = words.split('|')
  const isWide = width > height * 1.3
  const room = width * (isWide ? 0.46 : 0.84)
  // Reckons one character as wide as the type is high. At 750 by 300 the height allows 57, but
  // eight characters in a room of 345 bring the title down to 43. Titles under four characters
  // count as four.
  const size = Math.min(height * (width > height * 3 ? 0.27 : isWide ? 0.19 : 0.1), room / Math.max(title.length, 4))
  // Without a second line this divides by zero, which gives Infinity, so the title's share
  // decides.
  const small = Math.min(size * 0.56, (room * 0.96) / below.length)
  const belowHeight = below ? small * 1.5 : 0
  const lines = size + belowHeight + (button ? small * 2.6 : 0)
  const x = isWide ? width * 0.055 : width / 2
  const top = isWide ? (height - lines) / 2 : height * 0.075
  const pill = { width: (button.length + 2.2) * small * 0.92, height: small * 1.75 }
  // The gap of 0.85 and the pill's 1.75 make up the 2.6 that lines has set aside for a button;
  // change them together.
  const pillY = top + size + belowHeight + small * 0.85
  const pillX = isWide ? x : x - pill.width / 2
  return `<g font-family="${FONT}" text-anchor="${isWide ? 'start' : 'middle'}">${text(x, top + size * 0.88, size, ink, title, 'font-weight="700"')}${
    below ? text(x, top + size * 0.88 + small * 1.6, small, ink, below, 'opacity=".78"') : ''
  }${
    button
      ? rect(pillX, pillY, pill.width, pill.height, strong, pill.height / 2) +
        text(pillX + pill.width / 2, pillY + small * 1.22, small * 0.92, '#fff', button, 'text-anchor="middle"')
      : ''
  }</g>`
}

/** Lets the words be read, whatever stands behind them. */
function veil(paint: Paint, { width, height }: Order, { soft }: Tone) {
  const isWide = width > height * 1.3
  // In a wide picture the veil is gone at 62% of the width, before the middle of the room at 72%.
  const fade = paint.fade(
    [
      [soft, 0, 0.96],
      [soft, isWide ? 0.34 : 0.24, 0.86],
      [soft, isWide ? 0.62 : 0.46, 0]
    ],
    isWide ? 1 : 0,
    isWide ? 0 : 1
  )
  return rect(0, 0, width, height, fade)
}

function room(paint: Paint, order: Order, tone: Tone) {
  const { art, width, height, words } = order
  const isWide = width > height * 1.3
  // A picture that isn't wide shows 310 cm across, whatever its height; a wide one leaves the
  // scale to the scene's reach.
  const view = { width, height, middle: words && isWide ? 0.72 : 0.5, across: isWide ? undefined : 310 }
  return scene(paint, rooms[art] ?? scenes.newHome, tone, view) + (words ? veil(paint, order, tone) : '')
}

/** One thing in front of a disc of light, beside or below the words. */
function stage(paint: Paint, { art, width, height, words, finish }: Order, tone: Tone) {
  const thing = things[art] ?? signs.home
  const isWide = Boolean(words) && width > height * 1.3
  const ground = paint.fade(
    [
      [tone.soft, 0],
      [tone.wall, 1]
    ],
    1,
    1
  )
  const room = { width: width * (isWide ? 0.36 : 0.72), height: height * (words && !isWide ? 0.5 : 0.74) }
  const scale = Math.min(room.width / thing.width, room.height / thing.height)
  const x = isWide ? width * 0.78 : width / 2
  // This is the lower edge of the thing. Below words it stays at 90% of the height, and as the
  // thing takes at most half the height, it begins no higher than 40%.
  const y = words && !isWide ? height * 0.9 : height / 2 + (thing.height * scale) / 2
  const radius = Math.min(height * (isWide ? 0.62 : 0.4), width * 0.46)
  return (
    rect(0, 0, width, height, ground) +
    circle(x, y - (thing.height * scale) / 2, radius, '#fff', 'opacity=".45"') +
    circle(x, y - (thing.height * scale) / 2, radius * 0.72, '#fff', 'opacity=".4"') +
    place(paint, thing, finishOf(finish), { x, y, scale })
  )
}

/** Up to this side a picture without words is the icon of an entry. */
const ICON = 160

/** On a round ground. The signs of the services have a ground of their own. A tall one has its name below. */
function icon(paint: Paint, { art, width, height, finish }: Order, { soft, wall }: Tone) {
  const thing = things[art] ?? signs.home
  // A picture of 100 by 140 keeps its sign within the upper 98 and leaves the lowest 42 free.
  const room = height > width ? height * 0.7 : height
  const side = Math.min(width, room)
  const scale = (side * (art in signs ? 0.8 : 0.66)) / Math.max(thing.width, thing.height)
  const ground = paint.fade(
    [
      [soft, 0],
      [wall, 1]
    ],
    0.6,
    1
  )
  const at = { x: width / 2, y: room / 2 + (thing.height * scale) / 2, scale }
  return (art in signs ? '' : circle(width / 2, room / 2, side / 2, ground)) + place(paint, thing, finishOf(finish), at)
}

function content(paint: Paint, order: Order) {
  const { art, width, height, words, finish } = order
  // Campaign grounds set their words themselves, so these are escaped here and lettering is not
  // reached. Escaping brings in no "|", so the parts stay as they were.
  if (art in campaignGrounds)
    return campaignGrounds[art as keyof typeof campaignGrounds](paint, width, height, escaped(words ?? '').split('|'))
  const tone = toneOf(order.tone ?? 0)
  const appliance = (appliances as Record<string, Appliance>)[art]
  const isBare = !words && !rooms[art]
  const isIcon = isBare && Math.min(width, height) <= ICON
  // The shorter side decides: 160 by 400 is still an icon. Above that, a bare appliance becomes a
  // photo, while a bare sign goes to the stage.
  const shapes =
    isBare && appliance && !isIcon
      ? photo(paint, appliance, finishOf(finish), width, height)
      : (isIcon ? icon : rooms[art] ? room : stage)(paint, order, tone)
  return shapes + (words ? lettering(order, tone) : '')
}

export function draw(order: Order) {
  const { width, height } = order
  // One Paint for each picture: a shared one would carry the gradients of earlier pictures into
  // the defs of later ones.
  const paint = new Paint()
  const shapes = content(paint, order)
  // Whoever stretches a picture stretches this one too, as it would a photograph.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" preserveAspectRatio="none">${paint.defs}${shapes}</svg>`
}
