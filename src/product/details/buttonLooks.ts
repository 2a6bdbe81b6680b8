/*
 * Holds the colours of the cart and buy buttons in a plain and a member set, of which the bottom
 * bar spreads one into its buttons.
 */
import { Colors } from '../../foundation/theme/Colors'
import type { GradientButtonProps } from '../../kit/controls/GradientButton'

type Looks = Record<'add' | 'buy', Pick<GradientButtonProps, 'colorArr' | 'textStyle'>>

/**
 * No textStyle here, so the buttons keep their own text colour.
 */
export const plainButtons: Looks = {
  add: { colorArr: ['#727A7A', '#636A6A'] },
  buy: { colorArr: [Colors.color_5FD1DB, Colors.brand] }
}

export const memberButtons: Looks = {
  add: { colorArr: ['#3A3C3F', '#242527'], textStyle: { color: Colors.color_F1C8AF, fontWeight: '500' } },
  buy: {
    colorArr: [Colors.color_F1C8AF, Colors.color_FFDFCC],
    textStyle: { color: Colors.color_5C4129, fontWeight: '500' }
  }
}
