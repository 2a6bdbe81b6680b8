import { type Appliance, ellipse, type Finish, type Paint, rect } from './paint'

interface Place {
  /** Centre of the lower edge. */
  x: number
  y: number
  /** Centimetres to the picture's units. */
  scale: number
}

/** Light falls from the upper left: a wide soft shadow, and a narrow dark one where the appliance touches the floor. */
function shadow(paint: Paint, width: number, { x, y }: Place) {
  const soft = paint.glow([
    ['#1E2A36', 0, 0.3],
    ['#1E2A36', 0.55, 0.12],
    ['#1E2A36', 1, 0]
  ])
  const reach = width / 2
  return (
    ellipse(x + reach * 0.08, y, reach * 1.35, reach * 0.16 + 3, soft) +
    ellipse(x, y, reach * 1.02, reach * 0.045 + 1, soft)
  )
}

/** What hangs on a wall throws its shadow there. */
function wallShadow(paint: Paint, width: number, height: number, { x, y }: Place) {
  const soft = paint.glow([
    ['#1E2A36', 0.5, 0.16],
    ['#1E2A36', 1, 0]
  ])
  return ellipse(x + width * 0.03, y - height * 0.42, width * 0.62, height * 0.72, soft)
}

export function place(paint: Paint, appliance: Appliance, finish: Finish, at: Place, isOnWall = false) {
  const width = appliance.width * at.scale
  const height = appliance.height * at.scale
  return (
    (isOnWall ? wallShadow(paint, width, height, at) : shadow(paint, width, at)) +
    `<g transform="translate(${at.x - width / 2} ${at.y - height}) scale(${at.scale})">${appliance.draw(paint, finish)}</g>`
  )
}

/** A product alone in the light of a studio. */
export function photo(paint: Paint, appliance: Appliance, finish: Finish, width: number, height: number) {
  const wall = paint.glow(
    [
      ['#FFFFFF', 0],
      ['#F8FAFB', 0.6],
      ['#EDF1F4', 1]
    ],
    0.45,
    0.38,
    0.75
  )
  const scale = Math.min((width * 0.78) / appliance.width, (height * 0.78) / appliance.height)
  const isOnWall = (appliance.above ?? 0) > 120
  const y = isOnWall
    ? (height + appliance.height * scale) / 2
    : Math.min(height * 0.9, (height + appliance.height * scale) / 2 + height * 0.03)
  return rect(0, 0, width, height, wall) + place(paint, appliance, finish, { x: width / 2, y, scale }, isOnWall)
}
