import { type ReactNode, useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, Text, View } from '../../toolkit'

interface SectionCardProps {
  title?: string
  children?: ReactNode
}

/** A white block of a product page, with the gap above it. Where all its rows draw nothing, the gap goes too. */
export function SectionCard({ title, children }: SectionCardProps) {
  const [isEmpty, setIsEmpty] = useState(false)
  return (
    <View
      style={[styles.card, !isEmpty && styles.gap]}
      onLayout={({ nativeEvent: { layout } }) => setIsEmpty(layout.width > 0 && layout.height === 0)}
    >
      {title ? <Text style={styles.title}>{title}</Text> : null}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { borderRadius: getPt(24), overflow: 'hidden', backgroundColor: Colors.white },
  gap: { marginTop: getPt(16) },
  title: {
    paddingHorizontal: getPt(32),
    fontSize: getPt(30),
    lineHeight: getPt(100),
    fontWeight: 'bold',
    color: Colors.text.titleGray
  }
})
