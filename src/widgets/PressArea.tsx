import { TouchableOpacity, type TouchableProps, View } from '../toolkit'

/** An entry without a link is drawn alike, but screen readers and fingers find no control there. */
export function PressArea({ onPress, style, children, ...rest }: TouchableProps) {
  if (!onPress) return <View style={style}>{children}</View>
  return (
    <TouchableOpacity activeOpacity={0.8} {...rest} style={style} onPress={onPress}>
      {children}
    </TouchableOpacity>
  )
}
