import type { ReactNode } from 'react'
import { Text as PlatformText, StyleSheet, type TextProps } from 'react-native'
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

/** A record that a reply holds in a text's place would throw, and take the whole screen with it. */
function withoutRecords(child: ReactNode): ReactNode {
  if (Array.isArray(child)) return child.map(withoutRecords)
  if (!child || typeof child !== 'object' || '$$typeof' in child) return child
  console.error('Unreadable text:', child)
  return null
}

/** Every text of the shop. It does not follow the system's font scale, and a drag over it moves things, not a selection. */
export function Text({ style, children, ...rest }: TextProps) {
  return (
    <PlatformText selectable={false} {...rest} style={[baseText, style]}>
      {withoutRecords(children)}
    </PlatformText>
  )
}
