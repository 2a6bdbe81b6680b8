import { observer } from 'mobx-react'
import type { ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt } from '../../foundation/theme/Theme'
import { Image, ScrollView, StyleSheet, Text, TouchableOpacity } from '../../toolkit'
import { deviceWidgetStore } from '../../widgets/device/deviceWidgetStore'

interface BarMenuProps {
  side: 'left' | 'right'
  children: ReactNode
}

/** A white box that hangs from one end of the bar. */
export const BarMenu = observer(function BarMenu({ side, children }: BarMenuProps) {
  const place = [styles[side], deviceWidgetStore.hasDevice && styles.belowTallBar]
  return (
    <ScrollView bounces={false} style={[styles.menu, place]} contentContainerStyle={styles.rows}>
      {children}
    </ScrollView>
  )
})

export function BarMenuRow({ icon, label, onPress }: { icon: string; label: string; onPress: () => void }) {
  return (
    <TouchableOpacity style={styles.row} onPress={onPress}>
      <Text style={styles.label}>{label}</Text>
      <Image source={icon} style={styles.icon} />
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  menu: {
    position: 'absolute',
    top: NavBarStyles.General.TotalNavHeight - getPt(10),
    width: getPt(332),
    maxHeight: getPt(542),
    borderRadius: getPt(16),
    backgroundColor: Colors.white
  },
  belowTallBar: { marginTop: getPt(21) },
  left: { left: getPt(32) },
  right: { right: getPt(20) },
  rows: { paddingVertical: getPt(15) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: getPt(88),
    paddingHorizontal: getPt(32)
  },
  label: { fontSize: FontSizes.f28, color: Colors.text.titleGray },
  icon: { width: getPt(40), height: getPt(40), tintColor: Colors.text.titleGray }
})
