/*
 * Draws a greeting bubble with a button under it, fixed over the page's lower right corner; a
 * press on the button is passed to the caller.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { figureText, readable } from '../../../foundation/util/unreadable'
import { pictures } from '../../../settings'
import pointer from '../../../sources/membership/pointer.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'

/**
 * Counted in characters, without the dots.
 */
const NAME_LENGTH = 6

function shortName(nickName?: string) {
  // Spreading splits by code point, so an emoji made of two UTF-16 units isn't cut in half.
  // "Margaret" has eight characters and becomes "Margar...", while a name of exactly six stays
  // whole.
  const characters = [...figureText(nickName ?? '')]
  return characters.slice(0, NAME_LENGTH).join('') + (characters.length > NAME_LENGTH ? '...' : '')
}

/** Floats at the right edge and leads to the member's own contact in customer service. */
export function ServiceEntry({ nickName, onPress }: { nickName?: string; onPress: () => void }) {
  // box-none lets touches on the empty part of this box reach the page below, and the bubble takes
  // none itself; only the button reacts.
  return (
    <View pointerEvents="box-none" style={styles.entry}>
      <View style={styles.bubble}>
        <Text style={styles.tip}>{readable`hi，${shortName(nickName)}，戳我领会员专属福利吧~`}</Text>
        <Image source={pointer} style={styles.pointer} />
      </View>
      <TouchableOpacity accessibilityLabel="添加专属客服" onPress={onPress}>
        <Image source={pictures.plusService} style={styles.icon} />
      </TouchableOpacity>
    </View>
  )
}

/**
 * The pointer is flipped by scaleY and moved up by 1, so that it overlaps the bubble and no gap
 * shows between them.
 */
const styles = StyleSheet.create({
  entry: { position: 'absolute', right: getPt(20), bottom: getPt(198), alignItems: 'flex-end' },
  bubble: { alignItems: 'flex-end', pointerEvents: 'none' },
  tip: {
    paddingHorizontal: getPt(20),
    borderRadius: getPt(26),
    fontSize: FontSizes.f22,
    lineHeight: getPt(52),
    color: Colors.color_FFD8C1,
    backgroundColor: Colors.color_3A3B3D
  },
  pointer: {
    width: getPt(24),
    height: getPt(12),
    marginTop: -1,
    marginRight: getPt(36),
    marginBottom: getPt(4),
    tintColor: Colors.color_3A3B3D,
    transform: [{ scaleY: -1 }]
  },
  icon: { width: getPt(96), height: getPt(96) }
})
