// Movements that the browser runs by itself: nothing is drawn anew for a frame, and nothing waits for them to finish.
// All but `lasting` work only in a style sheet.
import type { ViewStyle } from 'react-native'

/** The view moves left by its own width, over and over. `lasting` says how long one pass takes. */
export const endlessPass = {
  animationKeyframes: { to: { transform: 'translateX(-100%)' } },
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite'
} as ViewStyle

export const lasting = (milliseconds: number) => ({ animationDuration: `${milliseconds}ms` }) as ViewStyle

/** The view shows for this long, is gone for as long, and so on. */
export const endlessBlink = (milliseconds: number) =>
  ({
    animationKeyframes: { '0%': { opacity: 1 }, '50%': { opacity: 0 }, '100%': { opacity: 0 } },
    animationDuration: `${2 * milliseconds}ms`,
    animationTimingFunction: 'step-end',
    animationIterationCount: 'infinite'
  }) as ViewStyle

/** The view rocks once through these angles, from upright to upright. */
export function rocking(degrees: number[], { delay, duration }: { delay: number; duration: number }) {
  const steps = degrees.map((angle, place) => [
    `${Math.round((100 * (place + 1)) / (degrees.length + 1))}%`,
    { transform: `rotate(${angle}deg)` }
  ])
  return {
    animationKeyframes: Object.fromEntries(steps),
    animationDelay: `${delay}ms`,
    animationDuration: `${duration}ms`,
    animationTimingFunction: 'ease-in-out'
  } as ViewStyle
}
