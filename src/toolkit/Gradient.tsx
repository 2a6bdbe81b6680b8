import { StyleSheet, View, type ViewProps } from 'react-native'

interface Point {
  x: number
  y: number
}

interface GradientProps extends ViewProps {
  colors: string[]
  /** Where each colour stands, 0 to 1; absent: evenly spread. */
  locations?: number[]
  /** From 0, 0 at the top left to 1, 1 at the bottom right. Default: from top to bottom. */
  start?: Point
  end?: Point
}

export function Gradient({
  colors,
  locations,
  start = { x: 0.5, y: 0 },
  end = { x: 0.5, y: 1 },
  style,
  ...rest
}: GradientProps) {
  const angle = (Math.atan2(end.y - start.y, end.x - start.x) * 180) / Math.PI + 90
  const stops = colors.map((color, index) => {
    const place = locations?.[index]
    return place === undefined ? color : `${color} ${place * 100}%`
  })
  // One colour is a plain ground; a gradient needs two.
  const paint = stops.length > 1 ? stops : [...stops, ...stops]
  const ground = colors.length > 0 && { backgroundImage: `linear-gradient(${angle}deg, ${paint.join(', ')})` }
  return <View {...rest} style={[StyleSheet.flatten(style), ground as object]} />
}
