/*
 * Sets NavigationBar to its dark theme with white icons and no line, so that a screen passes just
 * a title, a loading flag and, if it needs one, a text button.
 */
import { Colors } from '../foundation/theme/Colors'
import { FontSizes } from '../foundation/theme/FontSizes'
import { getPt } from '../foundation/theme/Theme'
import { NavigationBar } from '../kit/bars/NavigationBar'
import { StyleSheet, Text, TouchableOpacity } from '../toolkit'

interface DarkTitleBarProps {
  title: string
  loading?: boolean
  /** At the right. */
  button?: { text: string; onPress: () => void }
}

/** The title bar of the membership's screens. */
export function DarkTitleBar({ title, loading, button }: DarkTitleBarProps) {
  // Stays undefined without a button. The hitSlop widens the touch area around the small text.
  const rightButton = button && (
    <TouchableOpacity hitSlop={getPt(24)} onPress={button.onPress}>
      <Text style={styles.button}>{button.text}</Text>
    </TouchableOpacity>
  )
  return <NavigationBar {...{ title, loading, rightButton }} theme="dark" iconType="white" noLine />
}

const styles = StyleSheet.create({ button: { marginRight: getPt(8), fontSize: FontSizes.f28, color: Colors.white } })
