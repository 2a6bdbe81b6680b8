import { Children, type ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, Text, View } from '../../toolkit'
import { ErrorBoundary } from '../../toolkit/ErrorBoundary'

interface SectionCardProps {
  title?: string
  children?: ReactNode
}

/** A white block of a product page, with the gap above it. Without rows there is neither, nor where they can't be drawn. */
export function SectionCard({ title, children }: SectionCardProps) {
  if (Children.toArray(children).length === 0) return null
  return (
    <ErrorBoundary resetKey={children}>
      <View style={styles.card}>
        {title ? <Text style={styles.title}>{title}</Text> : null}
        {children}
      </View>
    </ErrorBoundary>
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
