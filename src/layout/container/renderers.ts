import type { Renderers } from './renderer'

/** The renderers of all subsystems. `app/renderers.ts` hands them down at start. */
export const renderers: Renderers = {}
