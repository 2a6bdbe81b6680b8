import { type ReactNode, useContext } from 'react'
import { Text as PlatformText, type StyleProp, StyleSheet, type TextProps, type TextStyle } from 'react-native'
import TextAncestorContext from 'react-native-web/dist/exports/Text/TextAncestorContext.js'
import { device } from './device'
import { toPoints } from './screen'

export const FALLBACK_FONTS = "'PingFang SC', 'Noto Sans CJK SC', 'Noto Sans SC', 'Microsoft YaHei', sans-serif"

/** A font of the shop with what stands in for it where it isn't installed. */
export const fontStack = (family: string) => `${family}, ${FALLBACK_FONTS}`

/** The browser's own ways with letters, which the platform's types don't know. */
const letters = (style: object) => style as TextStyle

/** What every text starts from, the typed ones too. One within another starts from the letters around it. */
export const { baseText } = StyleSheet.create({
  baseText: {
    // Some hosts enlarge the letters of their whole page.
    ...letters({ WebkitTextSizeAdjust: '100%' }),
    padding: 0,
    margin: 0,
    fontSize: toPoints(28),
    fontFamily: fontStack(device.os === 'android' ? 'PingFangRegular' : 'PingFangSC-Regular')
  }
})

/** How much a web view enlarges letters: Android's by the phone's text size, which no style can stop. */
function measureEnlargement() {
  const probe = document.createElement('p')
  probe.style.cssText = 'font-size: 100px; -webkit-text-size-adjust: 100%'
  document.body.append(probe)
  const size = Number.parseFloat(getComputedStyle(probe).fontSize)
  probe.remove()
  return size / 100 || 1
}

const enlargement = measureEnlargement()

/** The style of a text that comes out as large as it is written. All that holds one is drawn for that size. */
export function unscaled(...styles: StyleProp<TextStyle>[]): StyleProp<TextStyle> {
  if (enlargement === 1) return styles
  const { fontSize, lineHeight, ...rest } = StyleSheet.flatten(styles)
  return {
    ...rest,
    fontSize: fontSize && fontSize / enlargement,
    lineHeight: lineHeight && lineHeight / enlargement
  }
}

const { narrowSigns, title } = StyleSheet.create({
  /** Without the room around "￥", which then looks like "¥". */
  narrowSigns: letters({ fontFeatureSettings: "'palt'" }),
  // No single character is left over for the second line. WebKit may begin a third line instead, which is cut off.
  title: device.os === 'android' ? letters({ textWrap: 'pretty' }) : {}
})

/** A record that a reply holds in a text's place would throw, and take the whole screen with it. */
function legible(child: ReactNode): ReactNode {
  if (Array.isArray(child)) return child.map(legible)
  const isFigure = typeof child === 'number'
  if (isFigure ? Number.isFinite(child) : !child || typeof child !== 'object' || '$$typeof' in child) return child
  console.error('Unreadable text:', child)
  return isFigure ? '--' : null
}

const hasWideSign = (child: ReactNode): boolean =>
  Array.isArray(child) ? child.some(hasWideSign) : typeof child === 'string' && child.includes('￥')

/** Every text of the shop. It does not follow the system's font scale, and a drag over it moves things, not a selection. */
export function Text({ style, children, ...rest }: TextProps) {
  const isWithinText = useContext(TextAncestorContext)
  return (
    <PlatformText
      selectable={false}
      {...rest}
      style={unscaled(
        !isWithinText && baseText,
        hasWideSign(children) && narrowSigns,
        rest.numberOfLines === 2 && title,
        style
      )}
    >
      {legible(children)}
    </PlatformText>
  )
}
