/*
 * Draws a wrapping row with one button for each entry of actions, and puts any children after them
 * in the same row.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text, TouchableOpacity, View } from '../../src/toolkit'

/** Buttons that open what is drawn only on demand. */
export function Openers({ actions, children }: { actions: Record<string, () => void>; children?: ReactNode }) {
  // The label is the property name and also the React key. Buttons follow the order in which the
  // caller wrote the entries.
  return (
    <View style={styles.row}>
      {Object.entries(actions).map(([label, run]) => (
        <TouchableOpacity key={label} style={styles.button} onPress={run}>
          <Text>{label}</Text>
        </TouchableOpacity>
      ))}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 12, backgroundColor: '#fff' },
  button: { paddingHorizontal: 12, paddingVertical: 8, borderRadius: 4, backgroundColor: '#F0F2F7' }
})
