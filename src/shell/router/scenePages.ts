import type { SceneKey, SceneLoader } from './sceneTable'

/** The page of every scene. `app/scenePages.ts` hands them down at start. */
export const scenePages = {} as Record<SceneKey, SceneLoader>
