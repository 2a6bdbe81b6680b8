/*
 * Writes out how the estimated price of one piece comes about. A headline names the result, and
 * under it the terms stand side by side with minus signs between them, each with its amount above
 * a label that holds its description and condition.
 */
import { Fragment } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { Price } from '../../../kit/cards/Price'
import { StyleSheet, Text, View } from '../../../toolkit'
import type { FormulaItem } from '../../viewModels'

interface EstimateProps {
  /** What is estimated: the price of a piece, or its balance. */
  text: string
  price: number
  formulaList: FormulaItem[]
}

/**
 * Gives the label's extra lines. No addedPrice adds nothing, 0 reads 无门槛 with the amount, and 99
 * with a price of 12.5 gives 满99 and 减12.5 on two lines.
 */
function conditionOf({ price, addedPrice }: FormulaItem) {
  if (addedPrice == null) return ''
  return addedPrice === 0 ? readable`\n无门槛${price}` : readable`\n满${addedPrice}\n减${price}`
}

/** What one piece will cost, term by term. */
export function Estimate({ text, price, formulaList }: EstimateProps) {
  // The minus sign precedes each term but the first, so 100 and 12.5 read as 100 - 12.5.
  // Descriptions are the keys and must differ.
  return (
    <View style={styles.estimate}>
      <Text style={styles.headline}>
        当前购买单件预估{text}
        <Price sign="￥" value={price} size={52} signSize={28} />
      </Text>
      <View style={styles.formula}>
        {formulaList.map((term, index) => (
          <Fragment key={term.desc}>
            {index > 0 && <Text style={styles.minus}>-</Text>}
            <View style={styles.term}>
              <Price sign="￥" value={term.price} size={34} signSize={22} style={styles.termPrice} />
              <Text style={styles.label}>{term.desc + conditionOf(term)}</Text>
            </View>
          </Fragment>
        ))}
      </View>
    </View>
  )
}

/**
 * The minus sign shares the line height of 48 with the amounts, which keeps it level with them
 * rather than centred on the taller terms.
 */
const styles = StyleSheet.create({
  estimate: { gap: getPt(16), paddingBottom: getPt(24) },
  headline: { fontSize: getPt(26), textAlign: 'center', color: Colors.text.titleGray },
  formula: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    paddingVertical: getPt(24),
    borderRadius: getPt(16),
    backgroundColor: Colors.color_FEF5F3
  },
  minus: { fontSize: getPt(34), lineHeight: getPt(48), color: Colors.priceRed },
  term: { flexShrink: 1, alignItems: 'center', gap: getPt(8) },
  termPrice: { lineHeight: getPt(48) },
  label: {
    paddingHorizontal: getPt(12),
    paddingVertical: getPt(4),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: '#F7A3A3',
    borderRadius: getPt(8),
    fontSize: getPt(20),
    lineHeight: getPt(28),
    textAlign: 'center',
    color: Colors.priceRed,
    backgroundColor: Colors.white
  }
})
