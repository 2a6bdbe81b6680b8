import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import cross from '../../sources/icons/close.svg'
import { Image, type StyleProp, StyleSheet, Text, TouchableOpacity, View, type ViewStyle } from '../../toolkit'

interface HintBubbleProps {
  text: string
  /** The edge on which the pointer stands, and how far its tip is from one end. */
  pointer: { side: 'top' | 'bottom' } & ({ fromLeft: number } | { fromRight: number })
  /** Without it there is no cross. */
  onClose?: () => void
  style?: StyleProp<ViewStyle>
}

/** Side of the square whose one corner is the pointer. */
const POINTER = getPt(20)

/** A few words that point at what they explain. */
export function HintBubble({ text, pointer, onClose, style }: HintBubbleProps) {
  const half = POINTER / 2
  const place = 'fromLeft' in pointer ? { left: pointer.fromLeft - half } : { right: pointer.fromRight - half }
  return (
    <View style={[styles.bubble, style]}>
      <View style={[styles.pointer, { [pointer.side]: -half }, place]} />
      <Text style={styles.text}>{text}</Text>
      {onClose && (
        <TouchableOpacity accessibilityLabel="关闭提示" hitSlop={getPt(20)} onPress={onClose}>
          <Image source={cross} style={styles.cross} />
        </TouchableOpacity>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(12),
    height: getPt(64),
    marginVertical: getPt(14),
    paddingHorizontal: getPt(22),
    borderRadius: getPt(12),
    backgroundColor: Colors.color_3A3B3D
  },
  pointer: {
    position: 'absolute',
    width: POINTER,
    height: POINTER,
    borderRadius: getPt(3),
    backgroundColor: Colors.color_3A3B3D,
    transform: [{ rotate: '45deg' }]
  },
  text: { fontSize: getPt(24), color: Colors.white },
  cross: { width: getPt(28), height: getPt(28), tintColor: Colors.white }
})
