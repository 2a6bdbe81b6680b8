import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { StyleSheet } from '../../../toolkit'

/** What the price fields and the options of the filter panel have in common. */
export const filterLooks = StyleSheet.create({
  section: { marginBottom: getPt(48) },
  title: { fontSize: FontSizes.f28, fontWeight: 'bold', color: Colors.text.titleGray },
  box: {
    height: getPt(62),
    borderWidth: 1,
    borderColor: Colors.background,
    borderRadius: getPt(8),
    backgroundColor: Colors.background
  },
  chosenBox: { borderColor: Colors.brand, backgroundColor: Colors.color_F0FAFB },
  text: { fontSize: FontSizes.f24, textAlign: 'center', color: Colors.text.contentGray },
  chosenText: { color: Colors.brand }
})
