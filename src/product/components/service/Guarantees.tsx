/*
 * Draws the worry-free badge and a wrapping line of guarantees, each reduced to its icon and
 * title. Neither holds state or reacts to presses, so whoever places them supplies the behaviour.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { BaseImage } from '../../../kit/images/BaseImage'
import { pictures } from '../../../settings'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from '../../../toolkit'
import type { GuaranteeEntry } from '../../viewModels'

export const WorryFreeBadge = () => (
  <BaseImage source={pictures.worryFreeBadge} accessibilityLabel="无忧购" style={styles.badge} />
)

/** Guarantees by their titles, side by side as far as they fit. */
export function Guarantees({ entries, style }: { entries: GuaranteeEntry[]; style?: StyleProp<ViewStyle> }) {
  // The caller's style comes last and so overrides the defaults, for instance to spread the
  // entries over the width. Titles are the keys and have to be unique in the list.
  return (
    <View style={[styles.entries, style]}>
      {entries.map(({ icon, title }) => (
        <View key={title} style={styles.entry}>
          <BaseImage source={icon} size={getPt(24)} />
          <Text style={styles.title}>{title}</Text>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  badge: { width: getPt(68), height: getPt(26) },
  entries: { flexDirection: 'row', flexWrap: 'wrap', columnGap: getPt(16), rowGap: getPt(10) },
  entry: { flexDirection: 'row', alignItems: 'center', gap: getPt(6) },
  title: { fontSize: getPt(20), color: Colors.text.contentGrayLight }
})
