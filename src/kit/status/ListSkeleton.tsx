import { getPt } from '../../foundation/theme/Theme'
import cards from '../../sources/states/cards-skeleton.svg'
import products from '../../sources/states/products-skeleton.svg'
import { Image, StyleSheet, View } from '../../toolkit'

const outlines = { cards, products }

interface ListSkeletonProps {
  /** Orders and the like in one column, or products in two. */
  kind?: keyof typeof outlines
}

/** The outline of a list, until its first rows are there. */
export const ListSkeleton = ({ kind = 'cards' }: ListSkeletonProps) => (
  <View testID="list-skeleton" style={styles.area}>
    <Image source={outlines[kind]} style={styles[kind]} />
  </View>
)

const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden' },
  cards: { width: getPt(750), height: getPt(1520) },
  products: { width: getPt(750), height: getPt(1726) }
})
