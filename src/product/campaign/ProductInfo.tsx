/*
 * Stacks a name, an optional description and an optional advertisement in a white block whose
 * rounded lower corners end the head of the page.
 */
import type { ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, Text, View } from '../../toolkit'

interface ProductInfoProps {
  name?: string
  desc?: string
  /** An advertisement under the description, which is darker then. */
  ad?: ReactNode
}

/** The product's name and description, which close the head of the page. */
export function ProductInfo({ name, desc, ad }: ProductInfoProps) {
  // An empty description is left out like a missing one. The `gap` of the block lies only between
  // children that exist, so whatever is absent leaves no hole.
  return (
    <View style={styles.block}>
      <Text style={styles.name}>{name}</Text>
      {desc ? <Text style={[styles.desc, ad ? styles.dark : null]}>{desc}</Text> : null}
      {ad}
    </View>
  )
}

/**
 * `dark` has to follow `desc` in the style array, because the later colour wins.
 */
const styles = StyleSheet.create({
  block: {
    gap: getPt(10),
    paddingHorizontal: getPt(32),
    paddingVertical: getPt(28),
    borderBottomLeftRadius: getPt(24),
    borderBottomRightRadius: getPt(24),
    backgroundColor: Colors.white
  },
  name: { fontSize: FontSizes.f32, lineHeight: getPt(46), fontWeight: 'bold', color: Colors.text.titleGray },
  desc: { fontSize: FontSizes.f24, lineHeight: getPt(36), color: Colors.text.tipsGray },
  dark: { color: Colors.text.titleGray }
})
