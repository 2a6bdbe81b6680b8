import { getPt } from '../../foundation/theme/Theme'
import { figureText } from '../../foundation/util/unreadable'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from '../../toolkit'

/** 100 is "99+". */
export const cappedCount = (count: number, most = 99) => (count > most ? `${most}+` : figureText(count))

interface CountBadgeProps {
  count: number
  /** The largest number that is written out. */
  most?: number
  style?: StyleProp<ViewStyle>
}

/** How many wait for the shopper, over the top right corner of an icon. None: nothing. */
export function CountBadge({ count, most, style }: CountBadgeProps) {
  if (count <= 0) return null
  return (
    <View style={[styles.badge, style]}>
      <Text style={styles.count}>{cappedCount(count, most)}</Text>
    </View>
  )
}

const HEIGHT = getPt(30)

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: getPt(-4),
    left: '56%',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: HEIGHT,
    height: HEIGHT,
    paddingHorizontal: getPt(7),
    borderRadius: HEIGHT / 2,
    backgroundColor: '#FA4457',
    pointerEvents: 'none'
  },
  count: { fontSize: getPt(20), lineHeight: HEIGHT, fontWeight: '500', color: '#fff' }
})
