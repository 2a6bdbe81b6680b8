import { StyleSheet, View, type ViewProps } from '../../toolkit'

/** Lays its items out from left to right and goes on in the next line where one is full. */
export function WrapFlowBox({ style, ...rest }: ViewProps) {
  return <View {...rest} style={[styles.box, style]} />
}

const styles = StyleSheet.create({ box: { flexDirection: 'row', flexWrap: 'wrap' } })
