/*
 * Draws the two price fields of the filter panel. The owner holds the texts: typing goes up
 * through `onChange` as bare digits, and leaving a field goes up through `onLeave`. Only the
 * focused field is remembered here, for its look.
 */
import { useState } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { StyleSheet, Text, View } from '../../../toolkit'
import { TextInput } from '../../../toolkit/TextInput'
import type { PriceField } from './filterChoice'
import { filterLooks } from './filterLooks'

interface PriceRangeProps {
  /**
   * An empty text means no limit on that side.
   */
  prices: Record<PriceField, string>
  onChange: (field: PriceField, digits: string) => void
  onLeave: (field: PriceField) => void
}

/** More digits would be no price, and from some length on no whole number either. */
const MOST_DIGITS = 9

/** The lowest and the highest price, in whole yuan. */
export function PriceRange({ prices, onChange, onLeave }: PriceRangeProps) {
  const [focused, setFocused] = useState<PriceField>()
  // Typed or pasted text loses everything but its digits and is then cut to the maximum length, so
  // '12a3' becomes '123'. A field looks chosen while it has the focus or holds a price.
  const renderField = (field: PriceField, placeholder: string) => (
    <TextInput
      value={prices[field]}
      placeholder={placeholder}
      accessibilityLabel={placeholder}
      inputMode="numeric"
      contextMenuHidden
      style={[
        filterLooks.box,
        filterLooks.text,
        styles.field,
        (focused === field || prices[field] !== '') && [filterLooks.chosenBox, filterLooks.chosenText]
      ]}
      onChangeText={(text) => onChange(field, text.replace(/\D/g, '').slice(0, MOST_DIGITS))}
      onFocus={() => setFocused(field)}
      onBlur={() => {
        setFocused(undefined)
        // The owner orders the prices only now, because a half-typed number would be swapped too
        // early: with a lowest price of 500, the first digit of 1000 is already below it.
        onLeave(field)
      }}
    />
  )
  return (
    <View style={filterLooks.section}>
      <Text style={filterLooks.title}>价格区间</Text>
      <View style={styles.fields}>
        {renderField('minPrice', '最低价')}
        <Text style={styles.dash}>-</Text>
        {renderField('maxPrice', '最高价')}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  fields: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: getPt(24) },
  field: { width: getPt(264) },
  dash: { color: Colors.text.tipsGray }
})
