import { Text as PlatformText, StyleSheet, type TextProps } from 'react-native'
import { device } from './device'
import { toPoints } from './screen'

export const FALLBACK_FONTS = "'PingFang SC', 'Noto Sans CJK SC', 'Noto Sans SC', 'Microsoft YaHei', sans-serif"

/** A font of the shop with what stands in for it where it isn't installed. */
export const fontStack = (family: string) => `${family}, ${FALLBACK_FONTS}`

const styles = StyleSheet.create({
  base: {
    padding: 0,
    margin: 0,
    fontSize: toPoints(28),
    fontFamily: fontStack(device.os === 'android' ? 'PingFangRegular' : 'PingFangSC-Regular')
  }
})

/** Every text of the shop. It does not follow the system's font scale, and a drag over it moves things, not a selection. */
export function Text({ style, ...rest }: TextProps) {
  return <PlatformText selectable={false} {...rest} style={[styles.base, style]} />
}
