/*
 * Gives cards one shared look; `overflow: 'hidden'` clips their children to the rounded corners.
 */
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet } from '../../toolkit'

export const { card } = StyleSheet.create({
  card: {
    marginBottom: getPt(20),
    marginHorizontal: getPt(24),
    borderRadius: getPt(16),
    backgroundColor: Colors.white,
    overflow: 'hidden'
  }
})
