/*
 * Holds the buttons the group screens share: a small red one, filled or outlined, a wide one for
 * the foot of the screen and a share icon. They keep no state and pass the press straight to the
 * caller.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { CenterTouchable } from '../../../kit/controls/CenterTouchable'
import share from '../../../sources/icons/share.svg'
import { Image, type StyleProp, StyleSheet, Text, type ViewStyle } from '../../../toolkit'
import { screen } from '../../../toolkit/screen'

/**
 * Exported so that other bars at the foot of the screen get the same height.
 */
export const BAR_HEIGHT = getPt(98)

interface ButtonProps {
  title: string
  onPress: () => void
}

interface RedButtonProps extends ButtonProps {
  isOutlined?: boolean
  style?: StyleProp<ViewStyle>
}

export function RedButton({ title, isOutlined, style, onPress }: RedButtonProps) {
  // The caller's style comes last and can override size and colours. The outlined form drops the
  // fill and turns the white title red, or it would vanish on a white ground.
  return (
    <CenterTouchable role="button" style={[styles.button, !isOutlined && styles.filled, style]} onPress={onPress}>
      <Text numberOfLines={1} style={[styles.title, isOutlined && styles.red]}>
        {title}
      </Text>
    </CenterTouchable>
  )
}

/** One button across the foot of the screen. */
export function WideButton({ title, hint, onPress }: ButtonProps & { hint?: string }) {
  // The bottom inset is added to the height and again as padding. With an inset of 34 the button
  // is 132 high, and its text is centred in the upper 98, clear of the system's area.
  return (
    <CenterTouchable role="button" activeOpacity={0.85} style={[styles.wide, styles.filled]} onPress={onPress}>
      <Text style={[styles.title, styles.large]}>{title}</Text>
      {hint ? <Text style={[styles.title, styles.hint]}>{hint}</Text> : null}
    </CenterTouchable>
  )
}

/** For the right side of the title bar. */
export function ShareButton({ onPress }: Pick<ButtonProps, 'onPress'>) {
  // The icon has no text, so the label names it for screen readers. The 20 units of hitSlop on
  // each side widen the target from 48 to 88.
  return (
    <CenterTouchable accessibilityLabel="分享" hitSlop={getPt(20)} onPress={onPress}>
      <Image source={share} style={styles.share} />
    </CenterTouchable>
  )
}

const styles = StyleSheet.create({
  button: {
    width: getPt(185),
    height: getPt(58),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.priceRed,
    borderRadius: getPt(5)
  },
  filled: { backgroundColor: Colors.priceRed },
  wide: { height: BAR_HEIGHT + screen.bottomInset, paddingBottom: screen.bottomInset },
  title: { fontSize: FontSizes.f26, color: Colors.white },
  red: { color: Colors.priceRed },
  large: { fontSize: FontSizes.f32, fontWeight: '500' },
  hint: { fontSize: FontSizes.f22 },
  share: { width: getPt(48), height: getPt(48) }
})
