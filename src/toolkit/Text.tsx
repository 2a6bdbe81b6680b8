import type { ReactNode } from 'react'
import { Text as PlatformText, StyleSheet, type TextProps, type TextStyle } from 'react-native'
import { device } from './device'
import { toPoints } from './screen'

export const FALLBACK_FONTS = "'PingFang SC', 'Noto Sans CJK SC', 'Noto Sans SC', 'Microsoft YaHei', sans-serif"

/** A font of the shop with what stands in for it where it isn't installed. */
export const fontStack = (family: string) => `${family}, ${FALLBACK_FONTS}`

/** What every text starts from, the typed ones too. */
export const { baseText } = StyleSheet.create({
  baseText: {
    padding: 0,
    margin: 0,
    fontSize: toPoints(28),
    fontFamily: fontStack(device.os === 'android' ? 'PingFangRegular' : 'PingFangSC-Regular')
  }
})

/** The browser's own ways with letters, which the platform's types don't know. */
const letters = (style: object) => style as TextStyle
export const { narrowSigns, title } = StyleSheet.create({
  /** Without the room around "￥", which then looks like "¥". */
  narrowSigns: letters({ fontFeatureSettings: "'palt'" }),
  // No single character is left over for the second line.
  title: letters({ textWrap: 'pretty' })
})

/** A record that a reply holds in a text's place would throw, and take the whole screen with it. */
function legible(child: ReactNode): ReactNode {
  if (Array.isArray(child)) return child.map(legible)
  const isFigure = typeof child === 'number'
  if (isFigure ? Number.isFinite(child) : !child || typeof child !== 'object' || '$$typeof' in child) return child
  console.error('Unreadable text:', child)
  return isFigure ? '--' : null
}

/** Every text of the shop. It does not follow the system's font scale, and a drag over it moves things, not a selection. */
export function Text({ style, children, ...rest }: TextProps) {
  return (
    <PlatformText selectable={false} {...rest} style={[baseText, rest.numberOfLines === 2 && title, style]}>
      {legible(children)}
    </PlatformText>
  )
}
