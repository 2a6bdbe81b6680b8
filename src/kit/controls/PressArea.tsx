import { TouchableOpacity, type TouchableProps, View } from '../../toolkit'

/**
 * What leads nowhere is drawn alike, but screen readers and fingers find no control there: a disabled one would take the
 * press from the row around it, and disable the buttons inside.
 */
export function PressArea({ onPress, style, children, ...rest }: TouchableProps) {
  if (!onPress) return <View style={style}>{children}</View>
  return (
    <TouchableOpacity activeOpacity={0.8} {...rest} style={style} onPress={onPress}>
      {children}
    </TouchableOpacity>
  )
}
