import type { Renderers } from './renderer'

/** The renderers of all subsystems, one line for each. */
export const renderers: Renderers = {}
