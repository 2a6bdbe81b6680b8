import type { ReactNode } from 'react'
import { StyleSheet, View } from '../../toolkit'

/** A form that keeps what has been filled in while something else stands in its place. */
export const KeptForm = ({ instead, children }: { instead?: ReactNode; children: ReactNode }) => (
  <>
    {instead}
    <View style={instead ? styles.hidden : styles.form}>{children}</View>
  </>
)

const styles = StyleSheet.create({ form: { flex: 1 }, hidden: { display: 'none' } })
