import type { ReactNode } from 'react'
import { Colors } from '../foundation/theme/Colors'
import { FontSizes } from '../foundation/theme/FontSizes'
import { getPt } from '../foundation/theme/Theme'
import { StyleSheet } from '../toolkit'
import { Gradient } from '../toolkit/Gradient'

/** For a `Gradient` from left to right. */
export const sideways = { start: { x: 0, y: 0.5 }, end: { x: 1, y: 0.5 } }

/** The state of a campaign, in the top left corner of its product. */
export function Ribbon({ colors, children }: { colors: string[]; children: ReactNode }) {
  return (
    <Gradient {...sideways} colors={colors} style={styles.ribbon}>
      {children}
    </Gradient>
  )
}

export const ribbonText = { fontSize: FontSizes.f20, color: Colors.white }

const styles = StyleSheet.create({
  ribbon: {
    position: 'absolute',
    top: 0,
    left: 0,
    flexDirection: 'row',
    alignItems: 'center',
    height: getPt(36),
    paddingHorizontal: getPt(10),
    borderTopLeftRadius: getPt(12),
    borderBottomRightRadius: getPt(12)
  }
})
