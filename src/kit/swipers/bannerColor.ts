import type { AnimatedColor, AnimatedNumber } from '../../toolkit'

/**
 * The colour behind the banners while they move: each banner's own where it rests, and a mixture on the way. After the
 * last banner comes the first.
 */
export function bannerColor(colors: string[], position?: AnimatedNumber): string | AnimatedColor | undefined {
  const [first] = colors
  if (first === undefined || !position || colors.length === 1) return first
  const outputRange = [...colors, first]
  try {
    return position.interpolate({
      inputRange: outputRange.map((_color, place) => place),
      outputRange,
      extrapolate: 'clamp'
    })
  } catch {
    // The colours are typed by hand in the layout editor.
    return first
  }
}
