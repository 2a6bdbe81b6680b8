/*
 * Draws an icon in a half-transparent circle that can be pressed. Sizes are converted from design
 * units before the radius is halved from them, so the shape stays round.
 */
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { Image, type ImageSource, type StyleProp, type ViewStyle } from '../../toolkit'
import { CenterTouchable } from '../controls/CenterTouchable'

interface RoundButtonProps {
  icon: ImageSource
  /**
   * Read out by screen readers, as the icon has no text.
   */
  label: string
  /** Both in design units. */
  size: number
  iconSize: number
  onPress: () => void
  /**
   * Applied last, mostly to place the button.
   */
  style?: StyleProp<ViewStyle>
}

/** A button that lies on a video. */
export function RoundButton({ icon, label, size, iconSize, onPress, style }: RoundButtonProps) {
  const [side, iconSide] = [getPt(size), getPt(iconSize)]
  const look = { width: side, height: side, borderRadius: side / 2, backgroundColor: Colors.color_2C2C2C_30 }
  return (
    <CenterTouchable aria-label={label} style={[look, style]} onPress={onPress}>
      <Image source={icon} fadeDuration={0} style={{ width: iconSide, height: iconSide }} />
    </CenterTouchable>
  )
}
