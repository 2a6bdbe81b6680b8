/*
 * Draws the invitation bar and keeps two pieces of local state: whether it is still open, and how
 * wide its container is. The outer view takes the caller's style and reports its width after
 * layout, which the inner bar then takes as its own. Closing hides the bar from within and then
 * tells the caller, whereas pressing the button only calls the caller and leaves the bar in place.
 */
import { useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import { type StyleProp, StyleSheet, Text, TouchableOpacity, View, type ViewStyle } from '../../toolkit'
import { gentleChange } from '../../toolkit/animated'

interface BootstrapButtonProps {
  icon?: string
  text: string
  btnText: string
  /** Whoever closes the bar has closed it until its page opens anew. */
  canClose?: boolean
  onPress?: () => void
  onClose?: () => void
  containerStyle?: StyleProp<ViewStyle>
}

/** A dark bar over the foot of a page: what it invites to, and the button for that. */
export function BootstrapButton(props: BootstrapButtonProps) {
  const { icon, text, btnText, canClose, onPress, onClose, containerStyle } = props
  const [isVisible, setVisible] = useState(true)
  // Undefined until the first layout, so the bar has no explicit width in its first render. Later
  // changes of the container arrive through the same handler.
  const [room, setRoom] = useState<number>()
  // Has to stay below the state hooks: React needs the same hooks in the same order on every
  // render.
  if (!isVisible) return null
  const close = () => {
    setVisible(false)
    onClose?.()
  }
  return (
    <View style={containerStyle} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}>
      <View style={[styles.bar, { width: room }]}>
        {canClose && (
          <TouchableOpacity style={styles.close} hitSlop={getPt(20)} accessibilityLabel="关闭" onPress={close}>
            <BaseImage source={{ uri: pictures.close }} size={getPt(40)} />
          </TouchableOpacity>
        )}
        <Text numberOfLines={1} style={[styles.text, !canClose && styles.start]}>
          {text}
        </Text>
        {icon && <BaseImage source={{ uri: icon }} size={getPt(40)} style={styles.icon} />}
        <TouchableOpacity style={styles.button} onPress={onPress}>
          <Text style={styles.buttonText}>{btnText}</Text>
        </TouchableOpacity>
      </View>
    </View>
  )
}

/**
 * Without a close button the text starts at 40 units, in place of the 20 + 40 + 12 that the button
 * and its margins take. The text may shrink to its single line, and the automatic left margin
 * keeps the button at the right end.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: getPt(80),
    paddingRight: getPt(10),
    borderRadius: getPt(44),
    backgroundColor: 'rgba(44, 44, 44, 0.9)',
    ...gentleChange('width')
  },
  close: { marginLeft: getPt(20), marginRight: getPt(12) },
  start: { marginLeft: getPt(40) },
  text: { flexShrink: 1, color: Colors.white, fontSize: FontSizes.f28 },
  icon: { marginLeft: getPt(10) },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: getPt(144),
    height: getPt(60),
    marginLeft: 'auto',
    borderRadius: getPt(31),
    backgroundColor: Colors.brand
  },
  buttonText: { color: Colors.white, fontSize: FontSizes.f26 }
})
