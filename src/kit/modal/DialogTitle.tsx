import type { ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { Theme } from '../../foundation/theme/Theme'
import { type StyleProp, StyleSheet, Text, type TextStyle } from '../../toolkit'

export interface DialogTitleProps {
  title?: string
  /** Takes the place of the space above the title. */
  titleStyle?: StyleProp<TextStyle>
  children?: ReactNode
}

export function DialogTitle({ title = '', titleStyle, children }: DialogTitleProps) {
  return (
    <>
      <Text style={[styles.title, titleStyle ?? styles.apart]}>{title}</Text>
      {children}
    </>
  )
}

const styles = StyleSheet.create({
  title: {
    paddingHorizontal: Theme.getUIPt(60),
    fontSize: Theme.getUIPt(34),
    fontWeight: '600',
    textAlign: 'center',
    color: Colors.text.titleGray
  },
  apart: { marginTop: Theme.getUIPt(44) }
})
