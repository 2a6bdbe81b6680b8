/*
 * Lays out a popup as a column of fixed width: a cross, a card with a picture behind the caller's
 * children, and a gradient button over the card's lower part. It keeps no state and doesn't close
 * itself; both presses go to the caller.
 */
import type { ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { RingedClose } from '../../kit/modal/RingedClose'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'

interface HuntPopupProps {
  ground: string
  button: string
  onPress: () => void
  onClose: () => void
  /** A tap on the card goes through to the darkened ground behind it. */
  isTapThrough?: boolean
  children: ReactNode
}

/** The festive card of the hunt's popups, with a cross above it and one button. */
export function HuntPopup({ ground, button, onPress, onClose, isTapThrough, children }: HuntPopupProps) {
  // With 'box-none' the free space beside the cross lets touches through, while the children still
  // take theirs. The button is a sibling of the card and not its child, so it stays pressable when
  // isTapThrough switches off touches for the card and its content.
  return (
    <View pointerEvents="box-none" style={styles.popup}>
      <RingedClose size={54} style={styles.close} onPress={onClose} />
      <View pointerEvents={isTapThrough ? 'none' : 'auto'} style={styles.card}>
        <Image source={ground} resizeMode="stretch" style={styles.ground} />
        {children}
      </View>
      <TouchableOpacity style={styles.buttonPlace} onPress={onPress}>
        <Gradient colors={[Colors.color_FFEABA, Colors.color_FFBE4E]} style={styles.button}>
          <Text style={styles.buttonText}>{button}</Text>
        </Gradient>
      </TouchableOpacity>
    </View>
  )
}

/**
 * The card's zIndex of 0 gives the ground's -1 a stacking order of its own. The ground thus lies
 * behind the children but not behind the card.
 */
const styles = StyleSheet.create({
  popup: { alignSelf: 'center', width: getPt(580) },
  close: { alignSelf: 'flex-end', marginBottom: getPt(24) },
  card: { zIndex: 0, alignItems: 'center', height: getPt(680) },
  ground: { ...StyleSheet.absoluteFill, zIndex: -1, width: '100%', height: '100%' },
  buttonPlace: { position: 'absolute', bottom: getPt(48), alignSelf: 'center' },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: getPt(440),
    height: getPt(88),
    borderRadius: getPt(44)
  },
  buttonText: { fontSize: FontSizes.f32, fontWeight: 'bold', color: Colors.color_8C4919 }
})
