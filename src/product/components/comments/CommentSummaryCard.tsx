/*
 * Draws the count, the favourable rate and a few evaluations as one press area that leads to
 * `onPress`. It holds no state and cuts nothing: the caller decides how many evaluations to hand
 * in.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import type { EvaluateStatistics, ProdEvaluate } from '../../../orders/evaluations/records'
import { StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { Arrow } from '../InfoRow'
import { SectionCard } from '../SectionCard'
import { ProductCommentItem } from './ProductCommentItem'

interface CommentSummaryCardProps {
  evaluateds: EvaluateStatistics
  /**
   * Empty entries are skipped without leaving a gap.
   */
  comments?: (ProdEvaluate | null | undefined)[]
  onPress: () => void
}

/** How a product is rated, on its page. */
export function CommentSummaryCard({ evaluateds, comments, onPress }: CommentSummaryCardProps) {
  // The default covers a missing rate only. No rate gives a red 100%好评 and 67 gives 67%好评, while 0
  // stays 0 and turns into a gray 暂无评价.
  const { total, favourRate = 100 } = evaluateds
  return (
    <SectionCard>
      <TouchableOpacity onPress={onPress}>
        <View style={styles.head}>
          <Text style={styles.title}>评价</Text>
          <Text style={styles.total}>({total ?? 0})</Text>
          <Text style={[styles.rate, { color: favourRate ? Colors.priceRed : Colors.text.tipsGray }]}>
            {favourRate ? readable`${favourRate}%好评` : '暂无评价'}
          </Text>
          <Arrow />
        </View>
        {comments?.map((comment) => comment && <ProductCommentItem key={comment.id} comment={comment} />)}
      </TouchableOpacity>
    </SectionCard>
  )
}

/**
 * `total` takes the free width, which pushes the rate and the arrow to the right edge.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: getPt(8), height: getPt(100), paddingHorizontal: getPt(32) },
  title: { fontSize: getPt(30), fontWeight: 'bold', color: Colors.text.titleGray },
  total: { flex: 1, fontSize: getPt(26), color: Colors.text.titleGray },
  rate: { fontSize: getPt(24) }
})
