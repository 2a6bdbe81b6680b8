import { getPt } from '../../foundation/theme/Theme'
import {
  Animated,
  type AnimatedColor,
  type AnimatedNumber,
  type ImageStyle,
  StyleSheet,
  TouchableOpacity,
  type TouchableProps
} from '../../toolkit'
import { barColor } from './NavigationBar'

export interface ImmersiveLook {
  /** "dark", "light" or the colour of the icon, which may be animated. */
  theme?: string | AnimatedColor
  /** Opacity of the disc behind the icon. Without it there is none. */
  bgOpacity?: number | AnimatedNumber
}

interface ImmersiveButtonProps extends ImmersiveLook, TouchableProps {
  icon: string
  iconStyle?: ImageStyle
}

/** A bar's button that stays legible over a picture. */
export function ImmersiveButton({ icon, iconStyle, theme, bgOpacity, ...touchable }: ImmersiveButtonProps) {
  return (
    <TouchableOpacity hitSlop={getPt(8)} {...touchable} style={styles.box}>
      {bgOpacity ? <Animated.View style={[styles.disc, { opacity: bgOpacity }]} /> : null}
      <Animated.Image
        source={icon}
        resizeMode="contain"
        style={[styles.icon, iconStyle, { tintColor: barColor(theme) }]}
      />
    </TouchableOpacity>
  )
}

const SIDE = getPt(64)

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', width: SIDE, height: SIDE },
  disc: { ...StyleSheet.absoluteFill, borderRadius: SIDE / 2, backgroundColor: '#2C2C2C' },
  icon: { width: getPt(56), height: getPt(56) }
})
