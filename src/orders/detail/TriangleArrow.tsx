/*
 * Draws a triangle from borders alone: a box of no size whose four borders meet in the middle, one
 * coloured and the other three transparent.
 */
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { type StyleProp, View, type ViewStyle } from '../../toolkit'

/**
 * The coloured border lies opposite the tip: an arrow pointing up shows its bottom border.
 */
const bases = { left: 'borderRightColor', up: 'borderBottomColor', right: 'borderLeftColor', down: 'borderTopColor' }

interface TriangleArrowProps {
  direction?: keyof typeof bases
  /** From base to tip, in design units. */
  size?: number
  color?: string
  style?: StyleProp<ViewStyle>
}

export function TriangleArrow({ direction = 'up', size = 8, color = Colors.black, style }: TriangleArrowProps) {
  const shape = { width: 0, height: 0, borderWidth: getPt(size), borderColor: 'transparent', [bases[direction]]: color }
  return <View style={[shape, style]} />
}
