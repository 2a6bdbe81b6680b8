/*
 * Draws one block of labelled values as a white card, in the order of the block's keys. Empty
 * values leave no line, and a value given as an object gets a copy button for its num.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { CopyButton } from '../../kit/controls/CopyButton'
import { copyText } from '../../kit/controls/copyText'
import { StyleSheet, Text, View } from '../../toolkit'
import type { InvoiceInfoBlock } from './invoiceBlocks'

interface InvoiceInfoCardProps {
  item: InvoiceInfoBlock
  /** The next card joins this one. */
  closeBottom?: boolean
}

export function InvoiceInfoCard({ item: { title, value }, closeBottom }: InvoiceInfoCardProps) {
  return (
    <View style={[styles.card, closeBottom && styles.joined]}>
      {title && <Text style={styles.title}>{title}</Text>}
      {Object.entries(value).map(([label, entry]) =>
        entry ? (
          <View key={label} style={styles.line}>
            <Text style={[styles.text, styles.label]}>{`${label}：`}</Text>
            <Text style={[styles.text, styles.value]}>{typeof entry === 'object' ? entry.num : entry}</Text>
            {typeof entry === 'object' && <CopyButton onPress={() => copyText(entry.num)} />}
          </View>
        ) : null
      )}
    </View>
  )
}

/**
 * A joined card pulls the next one up by 16, the radius of its corners, so white shows behind them
 * and the two look like one. The overlap takes 16 of the 32 below the last line, which leaves 32 -
 * 16 + 32 = 48 between the texts of the two cards.
 */
const styles = StyleSheet.create({
  card: {
    gap: getPt(16),
    marginHorizontal: getPt(24),
    marginBottom: getPt(20),
    padding: getPt(32),
    borderRadius: getPt(16),
    backgroundColor: Colors.white
  },
  joined: { marginBottom: getPt(-16), borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  title: { marginBottom: getPt(4), fontSize: FontSizes.f30, fontWeight: '500', color: Colors.text.titleGray },
  line: { flexDirection: 'row', alignItems: 'flex-start' },
  text: { fontSize: FontSizes.f26, lineHeight: getPt(36) },
  label: { width: getPt(196), color: Colors.text.tipsGray },
  value: { flex: 1, color: Colors.text.titleGray }
})
