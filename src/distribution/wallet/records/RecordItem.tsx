/*
 * Draws one row for both the withdrawal and the income list: icon, title and description on the
 * left, amount and state on the right. It knows nothing of status codes; `recordLines` has already
 * turned them into text and the two flags that pick the colours.
 */
import { memo } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { Image, StyleSheet, Text, View } from '../../../toolkit'
import type { RecordLine } from './recordLines'

/**
 * The lists build a new `RecordLine` whenever they render a row, but its fields arrive spread into
 * separate strings and booleans. `memo` therefore finds them equal and skips an unchanged row,
 * which a single object prop would prevent.
 */
export const RecordItem = memo(function RecordItem(props: RecordLine & { icon: string }) {
  const { icon, title, desc, amount, state, isVoid, isUnderWay } = props
  return (
    <View style={styles.band}>
      <View style={styles.line}>
        <Image source={icon} style={styles.icon} />
        <View style={styles.words}>
          <Text numberOfLines={1} style={styles.main}>
            {title}
          </Text>
          <Text numberOfLines={2} style={styles.aside}>
            {desc}
          </Text>
        </View>
        <View style={styles.figures}>
          <Text style={[styles.main, styles.amount, isVoid && styles.muted]}>{amount}</Text>
          <Text style={[styles.aside, isUnderWay && styles.underWay]}>{state}</Text>
        </View>
      </View>
    </View>
  )
})

/**
 * `muted` and `underWay` set only a colour and come last in their style arrays, where the later
 * entry wins over `main` and `aside`. `words` takes the width that the icon and the figures leave.
 */
const styles = StyleSheet.create({
  band: { paddingHorizontal: getPt(32), backgroundColor: Colors.white },
  line: {
    flexDirection: 'row',
    gap: getPt(20),
    paddingVertical: getPt(30),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.divider.dividerGray
  },
  icon: { width: getPt(52), height: getPt(52) },
  words: { flex: 1, gap: getPt(8) },
  figures: { alignItems: 'flex-end', gap: getPt(8), minWidth: getPt(144) },
  main: { fontSize: FontSizes.f30, lineHeight: getPt(44), color: Colors.text.titleGray },
  amount: { fontWeight: 'bold' },
  aside: { fontSize: FontSizes.f24, lineHeight: getPt(34), color: Colors.text.tipsGray },
  muted: { color: Colors.text.tipsGrayLight },
  underWay: { color: Colors.brand }
})
