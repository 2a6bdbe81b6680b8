import type { ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { PressArea } from '../../kit/controls/PressArea'
import { BaseImage } from '../../kit/images/BaseImage'
import arrow from '../../sources/icons/arrow-right.svg'
import { StyleSheet, Text, View } from '../../toolkit'

/** The height of a row's first line, on which its label and its arrow stand. */
export const LINE_HEIGHT = getPt(40)

export const Arrow = ({ color, size = 28 }: { color?: string; size?: number }) => (
  <BaseImage source={arrow} size={getPt(size)} style={{ tintColor: color }} />
)

interface InfoRowProps {
  label: ReactNode
  /** With it the whole row can be pressed. */
  onPress?: () => void
  hasArrow?: boolean
  children?: ReactNode
}

/** A row of a product page: a label in a fixed column, and lines beside it. */
export function InfoRow({ label, onPress, hasArrow = Boolean(onPress), children }: InfoRowProps) {
  return (
    <PressArea style={styles.row} onPress={onPress}>
      <View style={styles.label}>
        {typeof label === 'string' ? <Text style={styles.labelText}>{label}</Text> : label}
      </View>
      <View style={styles.lines}>{children}</View>
      {hasArrow && (
        <View style={styles.arrow}>
          <Arrow />
        </View>
      )}
    </PressArea>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: getPt(32), paddingVertical: getPt(26) },
  label: { justifyContent: 'center', width: getPt(108), height: LINE_HEIGHT },
  labelText: { fontSize: getPt(26), color: Colors.text.tipsGray },
  lines: { flex: 1, gap: getPt(14) },
  arrow: { justifyContent: 'center', height: LINE_HEIGHT, marginLeft: getPt(12) }
})
