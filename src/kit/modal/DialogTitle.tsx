/*
 * Draws a dialog's centred heading and then any children, without a box around them, so both are
 * laid out directly by the parent.
 */
import type { ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { type StyleProp, StyleSheet, Text, type TextStyle } from '../../toolkit'

interface DialogTitleProps {
  title?: string
  /** Takes the place of the space above the title. */
  titleStyle?: StyleProp<TextStyle>
  children?: ReactNode
}

export function DialogTitle({ title = '', titleStyle, children }: DialogTitleProps) {
  // Even an empty `titleStyle` drops the top margin, since only null and undefined fall back on
  // `apart`.
  return (
    <>
      <Text style={[styles.title, titleStyle ?? styles.apart]}>{title}</Text>
      {children}
    </>
  )
}

const styles = StyleSheet.create({
  title: {
    paddingHorizontal: getPt(60),
    fontSize: getPt(34),
    fontWeight: '600',
    textAlign: 'center',
    color: Colors.text.titleGray
  },
  apart: { marginTop: getPt(44) }
})
