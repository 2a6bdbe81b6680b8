/*
 * Frames a panel that comes up from the bottom, with a title and a way to close it above the given
 * content, and offers a wide button to go with it. It keeps no state: closing only calls
 * `onClose`, and the caller has to stop showing the sheet.
 */
import type { ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { BottomPanel } from '../../kit/modal/BottomPanel'
import { PanelHead } from '../../kit/modal/PanelHead'
import { StyleSheet, Text, TouchableOpacity } from '../../toolkit'
import { screen } from '../../toolkit/screen'

interface SheetProps {
  title: string
  onClose: () => void
  /** As high as its content, in place of nearly the whole screen. */
  fitsContent?: boolean
  children?: ReactNode
}

/** The frame of what rises over a product page. */
export function Sheet({ title, onClose, fitsContent, children }: SheetProps) {
  // HEIGHT is the fixed height by default. With `fitsContent` it still caps the sheet, through
  // `maxHeight`.
  return (
    <BottomPanel style={[styles.sheet, !fitsContent && { height: HEIGHT }]}>
      <PanelHead title={title} onClose={onClose} />
      {children}
    </BottomPanel>
  )
}

export function SheetButton({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <TouchableOpacity activeOpacity={0.8} style={styles.button} onPress={onPress}>
      <Text style={styles.buttonText}>{text}</Text>
    </TouchableOpacity>
  )
}

/**
 * Worked out once, when the module loads, so a later change of the screen's height isn't followed.
 * It has to stand above `styles`, which reads it at once.
 */
const HEIGHT = screen.height - getPt(272)

const styles = StyleSheet.create({
  sheet: { width: screen.width, maxHeight: HEIGHT },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    height: getPt(80),
    marginHorizontal: getPt(32),
    marginVertical: getPt(16),
    borderRadius: getPt(40),
    backgroundColor: Colors.brand
  },
  buttonText: { fontSize: getPt(30), fontWeight: '500', color: Colors.white }
})
