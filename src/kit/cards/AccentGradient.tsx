import { ThemeColors } from '../../foundation/theme/ThemeColors'
import type { ViewProps } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'

const colors = [ThemeColors.color_26BAC8, ThemeColors.color_00A4B4]

/** The shop's colour as a ground that deepens from left to right. */
export const AccentGradient = (props: ViewProps) => (
  <Gradient {...props} colors={colors} start={{ x: 0, y: 0.5 }} end={{ x: 1, y: 0.5 }} />
)
