import { Children, type ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, Text, View } from '../../toolkit'

interface SectionCardProps {
  title?: string
  children?: ReactNode
}

/** A white block of a product page, with the gap above it. Without rows there is neither. */
export function SectionCard({ title, children }: SectionCardProps) {
  if (Children.toArray(children).length === 0) return null
  return (
    <View style={styles.card}>
      {title ? <Text style={styles.title}>{title}</Text> : null}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { marginTop: getPt(16), borderRadius: getPt(24), overflow: 'hidden', backgroundColor: Colors.white },
  title: {
    paddingHorizontal: getPt(32),
    fontSize: getPt(30),
    lineHeight: getPt(100),
    fontWeight: 'bold',
    color: Colors.text.titleGray
  }
})
