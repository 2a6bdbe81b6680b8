/*
 * Shows a stored evaluation and offers the stars for a new one. Both take their stars from
 * getStarInfo, so a score looks alike when given and when read, and neither keeps state: the
 * picker receives its score from the caller and hands each change back through setScore.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { CommentIcon } from '../../product/components/comments/CommentIcon'
import { StarRow } from '../../product/components/comments/StarRow'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { evaluateType, type OrderEvaluateRecord } from './records'
import { getStarInfo } from './stars'

/** An evaluation as it was stored: its stars, or for an appended one its time, then text and pictures. */
export function CommentContentBox({ comment }: { comment: OrderEvaluateRecord }) {
  // Every type but APPENDED is drawn with stars. The entries of details are picture addresses, and
  // their keys include the index because the same address may occur twice.
  const { type, score, createdTime, content, details } = comment
  return (
    <View style={styles.box}>
      {type === evaluateType.APPENDED ? (
        <View style={styles.head}>
          <Text style={styles.label}>追评</Text>
          <Text style={styles.time}>{createdTime}</Text>
        </View>
      ) : (
        <View style={styles.head}>
          <Text style={styles.label}>评分</Text>
          <StarRow stars={getStarInfo(score)} size={32} />
        </View>
      )}
      {content ? <Text style={styles.content}>{content}</Text> : null}
      {details?.length ? (
        <View style={styles.pictures}>
          {details.map((address, index) => (
            <BaseImage key={`${address}-${index}`} source={address} size={getPt(156)} style={styles.picture} />
          ))}
        </View>
      ) : null}
    </View>
  )
}

/** A press lights a star and those before it; on a lit one it puts out that star and those behind it. */
export function ScorePicker({ score, setScore }: { score: number; setScore: (score: number) => void }) {
  // Keys count from 0, so key + 1 is the score up to and including a star. With a score of 3,
  // pressing the fifth star (key 4, unlit) gives 5, and pressing the second (key 1, lit) gives 1.
  // Pressing the first while it is lit gives 0, which takes the score back altogether.
  return (
    <View style={[styles.box, styles.head]}>
      <Text style={styles.label}>评分</Text>
      {getStarInfo(score).map(({ key, selected }) => (
        <TouchableOpacity
          key={key}
          role="checkbox"
          aria-checked={selected}
          accessibilityLabel={`${key + 1}星`}
          hitSlop={getPt(10)}
          onPress={() => setScore(selected ? key : key + 1)}
        >
          <CommentIcon isLight={selected} />
        </TouchableOpacity>
      ))}
    </View>
  )
}

/**
 * The automatic left margin of time pushes it to the far end of the head, away from its label.
 */
const styles = StyleSheet.create({
  box: {
    gap: getPt(20),
    paddingVertical: getPt(32),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.divider.dividerGray
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: getPt(24) },
  label: { fontSize: FontSizes.f28, fontWeight: '500', color: Colors.text.titleGray },
  time: { marginLeft: 'auto', fontSize: FontSizes.f24, color: Colors.text.tipsGray },
  content: { fontSize: FontSizes.f28, lineHeight: getPt(42), color: Colors.text.titleGray },
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: getPt(10) },
  picture: { borderRadius: getPt(6) }
})
