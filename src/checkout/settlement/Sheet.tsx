import type { ReactNode } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import { GradientButton } from '../../kit/controls/GradientButton'
import { BottomPanel } from '../../kit/modal/BottomPanel'
import { PanelHead } from '../../kit/modal/PanelHead'
import { StyleSheet, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'

interface SheetProps {
  title: string
  onClose: () => void
  /** Points. Without it, 65 % of the screen. */
  height?: number
  /** Without it there is no button "确定". */
  onConfirm?: () => void
  /** A second line on the button. */
  confirmNote?: string
  children: ReactNode
}

/** The frame of the settlement's choosers and agreements. */
export function Sheet({ title, onClose, height = screen.height * 0.65, onConfirm, confirmNote, children }: SheetProps) {
  return (
    <BottomPanel style={[styles.sheet, { height }]}>
      <PanelHead title={title} onClose={onClose} />
      <View style={styles.body}>{children}</View>
      {onConfirm && (
        <GradientButton desc="确定" subDes={confirmNote} containerStyle={styles.button} onPress={onConfirm} />
      )}
    </BottomPanel>
  )
}

const styles = StyleSheet.create({
  sheet: { width: screen.width, maxHeight: '92%' },
  body: { flex: 1 },
  button: { marginHorizontal: getPt(32), marginVertical: getPt(16) }
})
