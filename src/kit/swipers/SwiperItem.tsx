/*
 * Makes a page pressable, dimming it slightly by default; an activeOpacity of 0 becomes 0.9 as
 * well.
 */
import { StyleSheet, TouchableOpacity, type TouchableProps } from '../../toolkit'

/** One page of a swiper. */
export function SwiperItem({ activeOpacity, style, ...rest }: TouchableProps) {
  return <TouchableOpacity {...rest} activeOpacity={activeOpacity || 0.9} style={[styles.page, style]} />
}

const styles = StyleSheet.create({ page: { flex: 1, flexDirection: 'column' } })
