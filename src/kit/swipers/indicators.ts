import type { StyleProp, ViewStyle } from '../../toolkit'

/** How a swiper's owner wants its indicator. */
export interface IndicatorLook {
  /** "dot", "page" or, for any other value, a scroll bar. */
  type?: string
  /** Colour of the scroll bar; the chosen dot keeps its own. */
  activeColor?: string
  /** Colour of the scroll bar's track or of the other dots. */
  inactiveColor?: string
  indicatorContainerStyle?: StyleProp<ViewStyle>
}

export interface IndicatorProps extends Omit<IndicatorLook, 'type'> {
  /** From 0. */
  current: number
  total: number
}
