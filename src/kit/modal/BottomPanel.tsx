import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, View, type ViewProps } from '../../toolkit'
import { screen } from '../../toolkit/screen'

export const PANEL_RADIUS = getPt(24)

/** What rises from the bottom of the screen. Its foot stays free for the device's own gestures. */
export function BottomPanel({ style, ...rest }: ViewProps) {
  return <View {...rest} style={[styles.panel, style]} />
}

const styles = StyleSheet.create({
  panel: {
    paddingBottom: screen.bottomInset,
    borderTopLeftRadius: PANEL_RADIUS,
    borderTopRightRadius: PANEL_RADIUS,
    overflow: 'hidden',
    backgroundColor: Colors.white
  }
})
