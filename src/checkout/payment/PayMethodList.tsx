/*
 * Draws the payment methods as a group of radio rows, each with an icon, a name and a mark for the
 * chosen one. It keeps no choice of its own: a press hands the row's index to the parent, and the
 * mark moves only when the parent passes that index back.
 */
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import tick from '../../sources/icons/selected.svg'
import ring from '../../sources/icons/unselected.svg'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import type { PayMethod } from './PaymentStore'
import { payIconOf } from './payIcon'

interface PayMethodListProps {
  methods: PayMethod[]
  /**
   * An index into `methods`, like the one `onSelect` gets: 0 ticks the first row, and one past the
   * end ticks none.
   */
  selected: number
  onSelect: (index: number) => void
}

export function PayMethodList({ methods, selected, onSelect }: PayMethodListProps) {
  return (
    <View role="radiogroup">
      {methods.map(({ name, payType }, index) => (
        <TouchableOpacity
          key={index}
          role="radio"
          aria-checked={index === selected}
          throttleDisabled
          style={styles.row}
          onPress={() => onSelect(index)}
        >
          <BaseImage source={payIconOf(payType)} size={getPt(48)} />
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <BaseImage source={index === selected ? tick : ring} fadeDuration={0} size={getPt(36)} />
        </TouchableOpacity>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: getPt(100) },
  name: { flex: 1, marginHorizontal: getPt(20), fontSize: getPt(28), color: Colors.text.titleGray }
})
