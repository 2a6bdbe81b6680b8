/*
 * Draws the pictures of purchase sets: a banner with a room, a button, and the table of discounts,
 * whose height grows with the ladder.
 */
import type { Ladder } from '../samples/purchaseSets'
import { FONT, Paint, rect } from './paint'
import { type SceneName, scene, scenes } from './scenes'
import { toneOf } from './tones'

const svg = (width: number, height: number, shapes: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" font-family="${FONT}">${shapes}</svg>`

const text = (x: number, y: number, size: number, fill: string, words: string, more = '') =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" ${more}>${words}</text>`

/** A banner that lies under the title bar, and so leaves its upper third empty. Words: "title|line". */
export function tallBanner(room: SceneName, words: string, toneNumber: number) {
  const [paint, tone, [title = '', line = '']] = [new Paint(), toneOf(toneNumber), words.split('|')]
  // Shows 680 cm across, about 1.1 units each, with the room's middle at 540, so most of the left
  // is free for the words.
  const shapes = scene(paint, scenes[room], tone, { width: 750, height: 500, middle: 0.72, across: 680 })
  const lettering = text(40, 280, 56, tone.ink, title, 'font-weight="700"') + text(40, 332, 28, tone.ink, line)
  return svg(750, 500, paint.defs + shapes + lettering)
}

/**
 * Needs no input, so it is drawn once, when the module loads.
 */
export const ladderButton = svg(
  136,
  48,
  rect(0, 0, 136, 48, '#0F5C66', 24, 'opacity=".72"') + text(68, 32, 22, '#fff', '优惠说明', 'text-anchor="middle"')
)

const rules = [
  '件数与金额同时达到，即享对应一档优惠',
  '可与单品直降、会员价和可叠加的优惠券同享',
  '售罄、下架及参加特殊活动的商品不计入'
]

/** The steps of a set's discount, and its rules. */
export function ladderTable(ladder: Ladder) {
  const steps = ladder.map(({ count, amount, saving }, index) => {
    // Cards of 112 every 132 leave gaps of 20.
    const top = 8 + index * 132
    return (
      rect(32, top, 686, 112, '#FEF5F3', 12) +
      text(64, top + 67, 30, '#2C2C2C', `满${count}件 且满${amount}元`) +
      text(686, top + 69, 36, '#EE3333', `立减${saving}元`, 'text-anchor="end" font-weight="700"')
    )
  })
  // Three steps end at 384, so the first rule stands at 452 and the picture is 452 + 3 * 48 = 596
  // high. An empty ladder leaves the rules alone, 200 high.
  const below = 56 + ladder.length * 132
  const notes = rules.map((rule, index) => text(32, below + index * 48, 26, '#666666', `${index + 1}. ${rule}`))
  return svg(750, below + rules.length * 48, [...steps, ...notes].join(''))
}
