import type { ActionInfo } from '../../src/foundation/types'
import type { SceneParams } from '../../src/shell/router/sceneParams'
import type { SceneKey } from '../../src/shell/router/sceneTable'
import type { HostKind } from '../host/settings'
import type { tabs } from '../host/tabs'

/** How a scene is opened. */
export interface Opening {
  scene: SceneKey
  params?: object
  /** A `userId` of people.ts, or null for a visitor. Without it, whoever is signed in: at first 10001. */
  user?: string | null
  /** Shown as this tab of a phone's host, instead of on a stack. */
  tab?: (typeof tabs)[number]['component']
  /** Opened by this action of the host, instead of by its key. */
  action?: ActionInfo
  /** For a scene that draws nothing: the one that takes its place. */
  leadsTo?: SceneKey
}

/** One way to see a scene: at the desk, with tools/look.js and on the tour. */
export interface AnySample extends Opening {
  /** Tells further samples of a scene from its first. */
  name?: string
  /** Where the tour opens it. Without it, on an Android phone and on the refrigerator. */
  hosts?: HostKind[]
  /** A text that the tour has to see. */
  shows?: string
  /** The sample is there to show the empty view. */
  isEmpty?: boolean
}

/** A sample whose parameters are those of its page. */
export type SceneSample = {
  [Key in SceneKey]: Omit<AnySample, 'scene' | 'params'> & { scene: Key; params?: SceneParams<Key> }
}[SceneKey]

// The desk and the tour read these files outside a running shop, so they take nothing but types from src/.
const files = import.meta.glob<{ samples: AnySample[] }>('./*.samples.ts', { eager: true })

/** All samples, each with an id like "DetailsPage" or "DetailsPage.soldOut". */
export const sceneSamples = Object.entries(files).flatMap(([path, { samples }]) =>
  samples.map((sample) => ({
    ...sample,
    id: sample.name ? `${sample.scene}.${sample.name}` : sample.scene,
    file: path.slice('./'.length, -'.samples.ts'.length)
  }))
)

/** The sample with this id, else the first one of the scene with this key. */
export const findSample = (id: string): AnySample | undefined =>
  sceneSamples.find((sample) => sample.id === id) ?? sceneSamples.find(({ scene }) => scene === id)
