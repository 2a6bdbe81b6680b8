import type { ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { GradientButton } from '../../kit/controls/GradientButton'
import { BottomPanel } from '../../kit/modal/BottomPanel'
import { CloseButton } from '../../kit/modal/CloseButton'
import { StyleSheet, Text, View } from '../../toolkit'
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
      <View style={styles.head}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <CloseButton style={styles.close} onPress={onClose} />
      </View>
      <View style={styles.body}>{children}</View>
      {onConfirm && (
        <GradientButton desc="确定" subDes={confirmNote} containerStyle={styles.button} onPress={onConfirm} />
      )}
    </BottomPanel>
  )
}

const HEAD_HEIGHT = getPt(132)

const styles = StyleSheet.create({
  sheet: { width: screen.width, maxHeight: '92%' },
  head: { alignItems: 'center', justifyContent: 'center', height: HEAD_HEIGHT, paddingHorizontal: getPt(100) },
  title: { fontSize: FontSizes.f34, fontWeight: 'bold', color: Colors.text.titleGray },
  close: { top: (HEAD_HEIGHT - getPt(48)) / 2 },
  body: { flex: 1 },
  button: { marginHorizontal: getPt(32), marginVertical: getPt(16) }
})
