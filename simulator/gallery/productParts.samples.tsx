/*
 * Shows three parts of a product page with fixed figures: the price section, the comment box and
 * the share poster. The components take no props, so each can serve directly as a gallery entry.
 */
import { ProductCommentBox } from '../../src/product/components/comments/ProductCommentBox'
import { SharePosterCard } from '../../src/product/components/SharePosterCard'
import { StraightDownPriceSection } from '../../src/product/sections/prices/StraightDownPriceSection'
import { StyleSheet, View } from '../../src/toolkit'
import type { Samples } from './Gallery'

const FRIDGE = 200101

const figures = {
  total: 10000,
  highNum: 30,
  midNum: 3,
  lowNum: 2,
  appendNum: 6,
  photoNum: 9,
  favourRate: 86,
  score: 4.4
}

const Evaluations = () => (
  <View style={styles.page}>
    <ProductCommentBox spuId={FRIDGE} evaluateds={figures} />
  </View>
)

const VenuePoster = () => (
  <View style={styles.dimmed}>
    <SharePosterCard reversal dataImg="/services/pictures/drawing-kitchen.svg" />
  </View>
)

/**
 * The terms add up to the price shown: 12999.9 - 1200.5 - 600 = 11199.4, which is `afterPrice`
 * below, and the first term equals `oriPrice`. Change these numbers together.
 */
const terms = [
  { desc: '厂商建议零售价', price: 12999.9 },
  { desc: '周年庆焕新立减优惠', price: 1200.5 },
  { desc: '优惠券', price: 600 }
]

const LongPrices = () => (
  <StraightDownPriceSection oriPrice={12999.9} salesNum={123456} afterPrice={11199.4} formulaList={terms} />
)

export default {
  StraightDownPriceSection: LongPrices,
  ProductCommentBox: Evaluations,
  SharePosterCard: VenuePoster
} satisfies Samples

/**
 * The grey ground and the padding let the edges of the poster card stand out.
 */
const styles = StyleSheet.create({
  page: { height: 700, backgroundColor: '#fff' },
  dimmed: { alignItems: 'center', padding: 24, backgroundColor: '#666' }
})
