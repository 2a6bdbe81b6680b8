import type { ScenePages } from '../shell/router/sceneTable'

export const scenes = {} satisfies ScenePages
