import type { ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { figureText } from '../../foundation/util/unreadable'
import { type StyleProp, StyleSheet, Text, type TextStyle } from '../../toolkit'

export interface PriceProps {
  /** Yuan, written as it is given. 0 is a price; without one nothing is drawn. */
  value?: number | string | null
  /** Size of the figure. All sizes are design units. */
  size?: number
  /** As large as the figure, unless given. */
  signSize?: number
  /** Size of the point and what follows it; as large as the figure, unless given. */
  decimalSize?: number
  /** Some screens have the wide sign. */
  sign?: '¥' | '￥'
  /** A text before the sign. */
  label?: ReactNode
  /** A price that no longer holds: grey and struck through. */
  isStruck?: boolean
  /** Colour and weight of the whole, which is red and bold otherwise. */
  style?: StyleProp<TextStyle>
  figureStyle?: StyleProp<TextStyle>
}

function Figure({ value, size, decimalSize, figureStyle }: PriceProps & { size: number }) {
  const text = figureText(value)
  const point = text.indexOf('.')
  const style = [{ fontSize: getPt(size) }, figureStyle]
  if (!decimalSize || point < 0) return <Text style={style}>{text}</Text>
  return (
    <Text style={style}>
      {text.slice(0, point)}
      <Text style={{ fontSize: getPt(decimalSize) }}>{text.slice(point)}</Text>
    </Text>
  )
}

/** An amount of money behind its sign, in one line. */
export function Price(props: PriceProps) {
  const { value, size = 28, signSize = size, sign = '¥', label, isStruck, style } = props
  if (value == null || value === '') return null
  return (
    <Text numberOfLines={1} style={[isStruck ? styles.struck : styles.due, { fontSize: getPt(signSize) }, style]}>
      {label}
      {sign}
      <Figure {...props} size={size} />
    </Text>
  )
}

const styles = StyleSheet.create({
  due: { fontWeight: 'bold', color: Colors.priceRed },
  struck: { color: Colors.text.tipsGray, textDecorationLine: 'line-through' }
})
