/*
 * Furnishes rooms from lists of things measured in centimetres and paints them in the tone it is
 * given. scene turns centimetres into the picture's units with a single scale, puts the floor line
 * at 86% of the height, and lets place draw each thing with its shadow. It returns shapes only;
 * their gradients stay in the Paint, whose defs the caller has to put into the same picture.
 */
import { type ApplianceName, appliances } from './appliances'
import { furniture } from './furniture'
import { type Appliance, type FinishName, finishOf, type Paint, path, rect } from './paint'
import { place } from './photo'
import type { Tone } from './tones'

/**
 * Appliances come last and win over furniture of the same name.
 */
const objects: Record<string, Appliance> = { ...furniture, ...appliances }

/** Something in a room: what, its middle in centimetres from the room's, in which finish, and how high above the floor. */
type Thing = [name: ApplianceName | keyof typeof furniture, x: number, finish?: FinishName, above?: number]

export interface Scene {
  /** Height of the part that a wide picture shows, in centimetres. */
  reach: number
  /** What comes first stands behind. */
  things: Thing[]
}

/**
 * The order of things is the order of painting: in the kitchen the counter comes before the hob,
 * oven and dishwasher that are set into it. A height below 0 moves a thing down the picture,
 * nearer to the viewer, without making it larger.
 */
export const scenes = {
  newHome: {
    reach: 232,
    things: [
      ['bench', 66, 'pearl'],
      ['fridge', -68, 'pearl'],
      ['tv', 60, 'pearl', 46],
      ['plant', 150, undefined, -8],
      ['robot', 4, 'pearl', -18]
    ]
  },
  laundryDay: {
    reach: 156,
    things: [
      ['wallCabinet', 4, 'pearl', 108],
      ['washer', -36, 'pearl'],
      ['dryer', 28, 'pearl'],
      ['plant', 116],
      ['basket', 78, 'pearl', -8]
    ]
  },
  summer: {
    reach: 212,
    things: [
      ['aircon', 22, 'pearl', 138],
      ['painting', 98, 'sky', 112],
      ['sofa', 26, 'sky'],
      ['plant', 136],
      ['purifier', -86, 'pearl', -6]
    ]
  },
  kitchen: {
    reach: 232,
    things: [
      ['hood', 36, 'graphite', 142],
      ['wallCabinet', 144, 'cream', 148],
      ['counter', 64, 'cream'],
      ['hob', 36, 'graphite', 84],
      ['oven', 66, 'graphite', 20],
      ['dishwasher', 4, 'graphite', 1],
      ['cooker', 110, 'jade', 88],
      ['kettle', -34, 'pearl', 88],
      ['frenchFridge', -102, 'graphite']
    ]
  },
  cleaning: {
    reach: 150,
    things: [
      ['plant', -6],
      ['sofa', 74, 'mint'],
      ['rug', 20, 'mint', -14],
      ['floorWasher', -46, 'pearl', -4],
      ['vacuum', 4, 'pearl', -9]
    ]
  },
  bedroom: {
    reach: 222,
    things: [
      ['painting', 50, 'rose', 118],
      ['standAircon', -92, 'pearl'],
      ['bed', 56, 'rose'],
      ['nightstand', -44],
      ['humidifier', -44, 'pearl', 42],
      ['plant', 172]
    ]
  },
  water: {
    reach: 178,
    things: [
      ['wallCabinet', -64, 'mint', 146],
      ['wallCabinet', 98, 'mint', 146],
      ['counter', 30, 'mint'],
      ['waterPurifier', -14, 'pearl', 88],
      ['waterDispenser', 70, 'pearl', 88]
    ]
  }
} satisfies Record<string, Scene>

export type SceneName = keyof typeof scenes

interface View {
  width: number
  height: number
  /** Where the middle of the room stands, from 0 to 1. */
  middle: number
  /** Width of the visible part in centimetres, where the scene's own height doesn't decide. */
  across?: number
}

/** Morning light through a window that is out of sight. */
const sunlight = (width: number, height: number) =>
  [0, 0.13]
    .map((shift) => {
      // The two bands begin at 42% and 55% of the width and lean left by half the height. They end
      // at 82% of the height, just above the floor.
      const x = width * (0.42 + shift)
      const w = width * 0.1
      return path(`M${x} 0h${w}l${-height * 0.5} ${height * 0.82}h${-w}Z`, '#fff', 'opacity=".2"')
    })
    .join('')

export function scene(paint: Paint, { reach, things }: Scene, { wall, soft }: Tone, view: View) {
  const { width, height, middle, across } = view
  // At 464 high, a reach of 232 gives 2 units per centimetre; 620 wide with 310 across gives the
  // same.
  const scale = across ? width / across : height / reach
  const floor = height * 0.86
  const air = paint.fade(
    [
      [soft, 0],
      [wall, 1]
    ],
    0.4,
    1
  )
  const ground = paint.fade(
    [
      ['#F3E6D6', 0],
      ['#DCC3A5', 1]
    ],
    0,
    1
  )
  const standing = things.map(([name, x, finish, above = 0]) => {
    const thing = objects[name]
    // With a scale of 2 in a picture of 750 by 464, a thing at x -68 stands at 375 - 136 = 239,
    // and one 46 above the floor has its lower edge at 399 - 92 = 307.
    const at = { x: width * middle + x * scale, y: floor - above * scale, scale }
    // Above 100 cm a thing casts its shadow on the wall, otherwise on the floor.
    return thing ? place(paint, thing, finishOf(finish), at, above > 100) : ''
  })
  // Painted from back to front: the white strip, 5 cm high, runs along the foot of the wall behind
  // the things.
  return (
    rect(0, 0, width, height, air) +
    sunlight(width, height) +
    rect(0, floor - 5 * scale, width, 5 * scale, '#fff', 0, 'opacity=".8"') +
    rect(0, floor, width, height - floor, ground) +
    standing.join('')
  )
}
