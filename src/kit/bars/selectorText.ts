import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { StyleSheet } from '../../toolkit'

/** How the texts of a sort bar look. */
export const selectorText = StyleSheet.create({
  tag: { fontSize: FontSizes.f28, color: Colors.text.A3A3A3 },
  chosen: { color: Colors.brand },
  medium: { fontWeight: '500' }
})
