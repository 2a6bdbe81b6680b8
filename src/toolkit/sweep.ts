import type { ViewStyle } from 'react-native'

/**
 * For a style sheet: the view moves right by its own width and `beyond` points more, rests there, and begins again. The
 * browser runs it by itself, and nothing waits for it to finish.
 */
export function endlessSweep({ beyond, duration, rest }: { beyond: number; duration: number; rest: number }) {
  const away = { transform: `translateX(calc(100% + ${beyond}px))` }
  const arrival = `${Math.round((100 * duration) / (duration + rest))}%`
  return {
    animationKeyframes: { '0%': { transform: 'translateX(0)' }, [arrival]: away, '100%': away },
    animationDuration: `${duration + rest}ms`,
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite'
  } as ViewStyle
}
