import { getPt } from '../../foundation/theme/Theme'
import type { AnimatedValue } from '../../toolkit'

const FADED_IN = getPt(375)

/** How far a page is scrolled when its title shows. */
export const IMMERSIVE_TITLE_FROM = Math.round(FADED_IN / 2)

/** The look of a bar that lies clear over a head picture, and turns white as that scrolls away. */
export function immersiveFades(offset: AnimatedValue, whiteAt = FADED_IN) {
  const way = { inputRange: [0, whiteAt], extrapolate: 'clamp' as const }
  return {
    backgroundColor: offset.interpolate({ ...way, outputRange: ['rgba(255, 255, 255, 0)', 'rgba(255, 255, 255, 1)'] }),
    theme: offset.interpolate({ ...way, outputRange: ['rgba(255, 255, 255, 1)', 'rgba(0, 0, 0, 1)'] }),
    bgOpacity: offset.interpolate({ ...way, outputRange: [0.4, 0] })
  }
}
