import type { ScenePages } from './sceneTable'

/** The pages of all subsystems. `app/scenePages.ts` hands them down at start. */
export const scenePages: ScenePages = {}
