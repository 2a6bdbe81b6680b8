/*
 * Draws a dark strip with a text, a pointer on its upper or lower edge and, if it can be closed, a
 * cross. The pointer is positioned absolutely and hangs into the vertical margin, which is as high
 * as the pointer itself. The bubble keeps no state: whether it is shown is up to its owner.
 */
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { pictures } from '../../settings'
import cross from '../../sources/icons/close.svg'
import { Image, type StyleProp, StyleSheet, Text, TouchableOpacity, View, type ViewStyle } from '../../toolkit'

interface HintBubbleProps {
  text: string
  /** The edge on which the pointer stands, and how far its tip is from one end. */
  pointer: { side: 'top' | 'bottom' } & ({ fromLeft: number } | { fromRight: number })
  /** Without it there is no cross. */
  onClose?: () => void
  /**
   * Comes after the bubble's own style and so wins over it. A smaller vertical margin would let
   * the pointer reach over its neighbours.
   */
  style?: StyleProp<ViewStyle>
}

/**
 * Size, offset and margin are all taken from here, so they change together.
 */
const POINTER = { width: getPt(28), height: getPt(14) }

/** A few words that point at what they explain. */
export function HintBubble({ text, pointer, onClose, style }: HintBubbleProps) {
  // The distance is meant for the tip, in the middle of the picture. With a width of 28 and
  // fromLeft at 50, the picture starts at 36.
  const half = POINTER.width / 2
  const place = 'fromLeft' in pointer ? { left: pointer.fromLeft - half } : { right: pointer.fromRight - half }
  return (
    <View style={[styles.bubble, style]}>
      <Image source={pictures.countdownPointer} style={[styles.pointer, styles[pointer.side], place]} />
      <Text style={styles.text}>{text}</Text>
      {onClose && (
        <TouchableOpacity accessibilityLabel="关闭提示" hitSlop={getPt(20)} onPress={onClose}>
          <Image source={cross} style={styles.cross} />
        </TouchableOpacity>
      )}
    </View>
  )
}

/**
 * An offset of 1 less the height leaves the pointer overlapping the bubble by one unit, so no gap
 * opens between them. The picture is used as it is at the bottom and turned half round at the top.
 */
const styles = StyleSheet.create({
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(12),
    height: getPt(64),
    marginVertical: POINTER.height,
    paddingHorizontal: getPt(22),
    borderRadius: getPt(12),
    backgroundColor: Colors.color_3A3B3D
  },
  pointer: { position: 'absolute', ...POINTER },
  top: { top: 1 - POINTER.height, transform: [{ rotate: '180deg' }] },
  bottom: { bottom: 1 - POINTER.height },
  text: { fontSize: getPt(24), color: Colors.white },
  cross: { width: getPt(28), height: getPt(28), tintColor: Colors.white }
})
