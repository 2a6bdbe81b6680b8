/*
 * Draws the button of the machine from the look the store has chosen. A pair of pictures stands
 * for a button that moves by itself, with the first blinking above the second, and a single
 * picture for one that stays still. The pressed state matters only for a pair, where it swaps both
 * pictures for a third.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { StyleSheet, Text, TouchableOpacity, View, type ViewProps } from '../../toolkit'
import { endlessBlink } from '../../toolkit/motion'
import { type ButtonImage, type ButtonLook, eggLotteryBtnImgConfig } from './eggLooks'

interface EggPressButtonProps {
  look: ButtonLook | null
  restDes: string
  /** Pressed all the way down, in place of the two pictures that take turns. */
  pressed: boolean
  onPress: () => void
}

const { IN_PROGRESS_PRESSED } = eggLotteryBtnImgConfig

/**
 * One picture with its text on top. The text is placed relative to the face, so it sinks together
 * with a picture that sits lower.
 */
function Face({ image, text, style, ...rest }: { image: ButtonImage; text?: string } & ViewProps) {
  // A picture 130 high starts 10 lower and ends at 140, inside the button's 142. Other heights
  // start at the top edge.
  const size = { width: getPt(image.width), height: getPt(image.height) }
  return (
    <View {...rest} style={[styles.face, { top: getPt(image.height === 130 ? 10 : 0) }, style]}>
      <BaseImage source={image.src} style={size} />
      <Text style={[styles.text, { color: image.color ?? Colors.white }]}>{text}</Text>
    </View>
  )
}

/** The machine's button. While a campaign runs it seems to be pressed once a second. */
export function EggPressButton({ look, restDes, pressed, onPress }: EggPressButtonProps) {
  // There is no look until a campaign has been loaded, and then no button either.
  if (!look) return null
  return (
    <TouchableOpacity role="button" accessibilityLabel="扭蛋" throttleDisabled style={styles.button} onPress={onPress}>
      {Array.isArray(look) ? (
        <>
          {/* Always drawn, so that its picture is there at the first press. */}
          <Face aria-hidden image={IN_PROGRESS_PRESSED} text={restDes} style={!pressed && styles.hidden} />
          {!pressed && <Face aria-hidden image={look[1]} text={restDes} />}
          {!pressed && <Face image={look[0]} text={restDes} style={styles.blinking} />}
        </>
      ) : (
        <Face image={look} text={restDes} />
      )}
    </TouchableOpacity>
  )
}

/**
 * The faces are absolute so that they lie on one another and not in a column. The upper one blinks
 * at 500, which lets the lower one through by turns.
 */
const styles = StyleSheet.create({
  button: { width: getPt(380), height: getPt(142), marginTop: getPt(62), borderRadius: getPt(71) },
  face: { position: 'absolute', alignItems: 'center' },
  hidden: { opacity: 0 },
  blinking: endlessBlink(500),
  text: { position: 'absolute', top: getPt(60), fontSize: FontSizes.f24, lineHeight: getPt(34) }
})
