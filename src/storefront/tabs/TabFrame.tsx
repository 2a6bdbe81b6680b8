/*
 * Wraps a tab's content in a frame whose bottom padding is read over the bridge.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { readBottomPadding } from '../../foundation/bridge/bottomPadding'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { Colors } from '../../foundation/theme/Colors'
import { StyleSheet, View } from '../../toolkit'

/** Ends where the host's tab bar begins. */
export function TabFrame({ children }: { children: ReactNode }) {
  const [paddingBottom, setPaddingBottom] = useState(0)
  // Read once, after mounting. The padding is 0 until the answer comes, and stays 0 when the app
  // runs on its own stack.
  useEffect(() => {
    if (!NativeInterface.getPureRN()) readBottomPadding().then(setPaddingBottom)
  }, [])
  return <View style={[styles.frame, { paddingBottom }]}>{children}</View>
}

const styles = StyleSheet.create({ frame: { flex: 1, backgroundColor: Colors.background } })
