import { type StyleProp, Text, type TextStyle } from '../../toolkit'

export interface ProductWords {
  desc?: string | null
  /** Selling points, for a product without a description. */
  points?: unknown[]
}

/** One line, whatever breaks an editor has typed; nothing without words. */
export function ProductDescription({ desc, points = [], style }: ProductWords & { style: StyleProp<TextStyle> }) {
  const text = typeof desc === 'string' ? desc : points.filter((point) => typeof point === 'string').join(' ')
  const line = text.replace(/[\r\n]/g, '')
  if (!line) return null
  return (
    <Text numberOfLines={1} style={style}>
      {line}
    </Text>
  )
}
