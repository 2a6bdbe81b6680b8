import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet } from '../../toolkit'

/** What the lines of the programme's forms share, so that they stand in one column. */
export const formStyles = StyleSheet.create({
  section: { marginTop: getPt(10), paddingHorizontal: getPt(32), backgroundColor: Colors.white },
  line: { flexDirection: 'row', alignItems: 'center', gap: getPt(16), height: getPt(104) },
  hairline: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: Colors.divider.dividerGray },
  label: { width: getPt(144), fontSize: FontSizes.f28, color: Colors.text.titleGray },
  words: { fontSize: FontSizes.f28, color: Colors.text.titleGray },
  error: { color: Colors.priceRed }
})
