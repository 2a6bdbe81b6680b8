import { Children } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { View, type ViewProps } from '../../toolkit'

export interface SpacingBoxProps extends ViewProps {
  margin?: number
  marginL?: number
  marginT?: number
  marginR?: number
  marginB?: number
  padding?: number
  paddingL?: number
  paddingT?: number
  paddingR?: number
  paddingB?: number
  borderRadius?: number
  bgColor?: string
}

/** A box with room around and inside it, in points. Without content there is no room either. */
export function SpacingBox({
  margin = 0,
  marginL = margin,
  marginT = margin,
  marginR = margin,
  marginB = margin,
  padding = 0,
  paddingL = padding,
  paddingT = padding,
  paddingR = padding,
  paddingB = padding,
  borderRadius,
  bgColor = Colors.white,
  style,
  children,
  ...rest
}: SpacingBoxProps) {
  if (Children.toArray(children).length === 0) return null
  const spacing = {
    marginLeft: marginL,
    marginTop: marginT,
    marginRight: marginR,
    marginBottom: marginB,
    paddingLeft: paddingL,
    paddingTop: paddingT,
    paddingRight: paddingR,
    paddingBottom: paddingB
  }
  return (
    <View {...rest} style={[{ backgroundColor: bgColor, borderRadius }, spacing, style]}>
      {children}
    </View>
  )
}
