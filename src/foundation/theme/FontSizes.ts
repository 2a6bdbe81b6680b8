/*
 * Converts a fixed list of design sizes to layout points, once, when the module loads.
 */
import { toPoints } from '../../toolkit/screen'

/**
 * The type is built from these literals, so a size missing here doesn't compile.
 */
const sizes = [
  14, 16, 18, 20, 22, 24, 25, 26, 28, 30, 32, 34, 36, 38, 40, 42, 44, 48, 50, 52, 56, 58, 64, 68, 88, 92, 108, 116
] as const

/** `f28` is 28 design units. */
export const FontSizes = Object.fromEntries(sizes.map((size) => [`f${size}`, toPoints(size)])) as Readonly<
  Record<`f${(typeof sizes)[number]}`, number>
>
