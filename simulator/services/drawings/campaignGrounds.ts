/*
 * Draws the backgrounds of campaign widgets as SVG markup. Each ground gets a paint, its size and
 * its words, and returns shapes joined in painting order, later ones on top. The small helpers
 * supply text, gradients and light spots, and gradients are made through the paint handed in,
 * whose result serves as a fill.
 */
import { appliances } from './appliances'
import { circle, FONT, finishOf, line, type Paint, rect } from './paint'
import { signs } from './signs'

/** Pictures that the widgets of a campaign write on, or lay their coupons on. */
type Ground = (paint: Paint, width: number, height: number, words: string[]) => string

const RED = '#EE3333'
const CREAM = '#FFF1D6'
/**
 * Ends `duskAd` and begins `duskFade`, so that the two join without a seam.
 */
const DUSK = '#5479C4'

/**
 * `x` is the middle of the text and `y` its baseline. The words go in as markup, which `ticket`
 * uses for a smaller ¥.
 */
const label = (x: number, y: number, size: number, fill: string, words = '', more = '') =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" font-family="${FONT}" text-anchor="middle" ${more}>${words}</text>`
const BOLD = 'font-weight="700"'

const fade = (paint: Paint, from: string, to: string) =>
  paint.fade(
    [
      [from, 0],
      [to, 1]
    ],
    0.4,
    1
  )
const fire = (paint: Paint) => fade(paint, '#FF8360', '#EE3F3A')

/**
 * The second spot hangs on the right edge, so the pair suits any width.
 */
const lights = (width: number) =>
  circle(30, 10, 110, '#fff', 'opacity=".12"') + circle(width - 20, 60, 130, '#fff', 'opacity=".1"')

/** Words: what the stub says, the amount, the condition. */
const ticket =
  (isHeld: boolean): Ground =>
  (paint, width, height, [action = '', amount, condition]) => {
    // A ticket 400 wide gets a stub of 144 and the tear at 256. At 600 the stub would be 216, is
    // held at 180, and the tear lies at 420.
    const stub = Math.min(width * 0.36, 180)
    const tear = width - stub
    // The tear line has the ticket's own colour and is painted after the stub, to look cut out of
    // it. Without an amount the label is dropped, or a lone ¥ would remain.
    return (
      rect(0, 0, width, height, '#FFF4F0') +
      rect(tear, 0, stub, height, isHeld ? '#FFDFD6' : fire(paint)) +
      line(`M${tear} 0v${height}`, '#FFF4F0', 6, 'stroke-dasharray="0 14"') +
      label(tear + stub / 2, height / 2 + 9, stub > 150 ? 30 : 24, isHeld ? RED : '#fff', action, BOLD) +
      (amount ? label(tear / 2, height * 0.54, 58, RED, `<tspan font-size="28">¥</tspan>${amount}`, BOLD) : '') +
      label(tear / 2, height * 0.8, 22, '#A15849', condition)
    )
  }

/**
 * `duskAd` places its parts at fixed points, whatever the size. The vacuum is scaled to a width of
 * 260 and centred on the light circle at 550, 440: one of 100 by 80 would be 208 high and start at
 * 336.
 */
export const campaignGrounds = {
  glow: (paint, width, height) => rect(0, 0, width, height, fade(paint, '#FFDCCF', '#FFF1EA')) + lights(width),
  leaves: (_paint, width, height) =>
    rect(0, 0, width, height, '#3F8F55') + circle(70, height, 120, '#fff', 'opacity=".1"') + lights(width),
  /** White signs lie over its top, and `duskFade` goes on below it. */
  duskAd: (paint, width, height, [title, below, button]) =>
    rect(
      0,
      0,
      width,
      height,
      paint.fade(
        [
          ['#243C75', 0],
          [DUSK, 1]
        ],
        0,
        1
      )
    ) +
    circle(550, 440, 150, '#fff', 'opacity=".14"') +
    `<g transform="translate(420 ${440 - (appliances.vacuum.height * 130) / appliances.vacuum.width}) scale(${260 / appliances.vacuum.width})">${appliances.vacuum.draw(paint, finishOf())}</g>` +
    label(210, 390, 54, '#fff', title, BOLD) +
    label(210, 444, 30, '#DCE6FA', below) +
    rect(125, 480, 170, 60, '#fff', 30) +
    label(210, 520, 28, '#243C75', button, BOLD),
  duskFade: (paint, width, height) =>
    rect(
      0,
      0,
      width,
      height,
      paint.fade(
        [
          [DUSK, 0],
          ['#F6F7F8', 1]
        ],
        0,
        1
      )
    ),
  ticket: ticket(false),
  heldTicket: ticket(true),
  packPanel: (paint, width, height, [title, below]) =>
    rect(0, 0, width, height, fire(paint)) +
    lights(width) +
    label(width / 2, 72, 46, CREAM, title, BOLD) +
    label(width / 2, 114, 24, '#fff', below),
  // The radius of 40 is half the button's height, which makes its ends round.
  packButton: (paint, width, height, [words]) =>
    rect(width / 2 - 190, height / 2 - 44, 380, 80, fade(paint, CREAM, '#FFC96B'), 40) +
    label(width / 2, height / 2 + 8, 34, '#B8321F', words, BOLD),
  // The panel keeps 20 free at the top and sides but reaches the bottom edge. The text is centred
  // at 57% of the width to leave room for the gift on the left.
  packBanner: (paint, width, height, [title, below]) =>
    rect(20, 20, width - 40, height - 20, fire(paint), 12) +
    `<g transform="translate(70 54) scale(1.15)">${circle(46, 48, 58, '#fff', 'opacity=".85"')}${signs.gift.draw(paint, finishOf())}</g>` +
    label(width * 0.57, height * 0.54, 44, CREAM, title, BOLD) +
    label(width * 0.57, height * 0.76, 26, '#fff', below)
} satisfies Record<string, Ground>
