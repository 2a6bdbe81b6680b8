/*
 * Lays out an evaluation for both the card and the full list. The buyer's line comes first, then
 * the opinion, then a dated heading and a further opinion for each later addition. First words and
 * additions share the shape `EvaluateText`, so `Opinion` draws both. Parts without data are left
 * out, and the `gap` of the item spaces whatever remains.
 */
import { Fragment } from 'react'
import { orderType, userTagType } from '../../../foundation/enums/CommentEnums'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { AccentGradient } from '../../../kit/cards/AccentGradient'
import { BaseImage } from '../../../kit/images/BaseImage'
import type { EvaluateText, ProdEvaluate } from '../../../orders/evaluations/records'
import { pictures } from '../../../settings'
import defaultAvatar from '../../../sources/icons/default-avatar.svg'
import { StyleSheet, Text, View } from '../../../toolkit'
import { MerchantReplyText } from './MerchantReplyText'
import { StarRow } from './StarRow'

/**
 * Callers compare by this value: any other `source`, or none, gets the closer spacing of the card.
 */
export const LIST_ROW = 1

interface ProductCommentItemProps {
  comment?: ProdEvaluate | null
  hasBorder?: boolean
  /** `LIST_ROW` has more space around it. */
  source?: number
}

/**
 * '2024-06-01 10:00:00' gives '2024-06-01', and a missing time gives an empty string.
 */
const dateOf = ({ createdTime }: EvaluateText) => createdTime?.slice(0, 10) ?? ''

function BuyerTag({ tagType, tagName }: Pick<ProdEvaluate, 'tagType' | 'tagName'>) {
  // This kind is shown by its picture alone, so it is settled before the test for a name.
  if (tagType === userTagType.ZODA)
    return <BaseImage source={pictures.plusIdentity} resizeMode="contain" style={styles.plus} />
  // A common buyer without a `tagName` gets no tag, rather than an empty pill.
  if (tagType !== userTagType.COMMON || !tagName) return null
  return (
    <AccentGradient style={styles.tag}>
      <BaseImage source={pictures.buyerIdentity} size={getPt(20)} />
      <Text style={styles.tagText}>{tagName}</Text>
    </AccentGradient>
  )
}

/**
 * The purchase line depends on `prodSpecification`: without one the date is not shown either.
 * Without a date, `trim` takes off the leading space, so '星河银' starts at the edge.
 */
function Buyer({ comment }: { comment: ProdEvaluate }) {
  const { userIcon, userName, tagType, tagName, prodSpecification, starArr, order } = comment
  // Two values of `order` carry the stamp, since an evaluation may be both pinned and chosen.
  const isChoice = order === orderType.CHOICENESS || order === orderType.STICK_AND_CHOICENESS
  return (
    <View style={styles.buyer}>
      <BaseImage source={userIcon || defaultAvatar} resizeMode="cover" style={styles.avatar} />
      <View style={styles.about}>
        <View style={styles.nameLine}>
          <Text numberOfLines={1} style={styles.name}>
            {userName}
          </Text>
          <BuyerTag tagType={tagType} tagName={tagName} />
        </View>
        {prodSpecification ? (
          <Text numberOfLines={1} style={styles.purchase}>
            {readable`${dateOf(comment)}\u2002${prodSpecification}`.trim()}
          </Text>
        ) : null}
      </View>
      {isChoice && (
        <BaseImage source={pictures.greatComment} accessibilityLabel="精选" size={getPt(82)} style={styles.choice} />
      )}
      <StarRow stars={starArr} size={24} />
    </View>
  )
}

/** Words, photographs of this side in design units, and the shop's answer. */
function Opinion({ text, side, lines }: { text: EvaluateText; side: number; lines?: number }) {
  // Of the replies, the first alone is drawn.
  const { content, details, replys } = text
  // The photograph keys combine position and address, so the same picture given twice still has
  // two distinct keys. Without `lines` the words are not cut.
  return (
    <>
      {content ? (
        <Text numberOfLines={lines} style={styles.content}>
          {content}
        </Text>
      ) : null}
      {details?.length ? (
        <View style={styles.photos}>
          {details.map((address, index) => (
            <BaseImage
              key={`${index} ${address}`}
              source={address}
              resizeMode="cover"
              size={getPt(side)}
              style={styles.photo}
            />
          ))}
        </View>
      ) : null}
      {replys?.[0] && (
        <MerchantReplyText content={replys[0].content} textSize={26} hasBorder={false} style={styles.reply} />
      )}
    </>
  )
}

/** One evaluation, with what its writer added later. */
export function ProductCommentItem({ comment, hasBorder, source }: ProductCommentItemProps) {
  // Callers may pass an empty entry, which draws nothing.
  if (!comment) return null
  // `listRow` follows `item` so that its bottom padding of 48 replaces the 32. The first words are
  // held to two lines, while additions are shown in full.
  return (
    <View style={[styles.item, source === LIST_ROW && styles.listRow, hasBorder && styles.border]}>
      <Buyer comment={comment} />
      <Opinion text={comment} side={160} lines={2} />
      {comment.appendEvaluates?.map((followUp) => (
        <Fragment key={followUp.id}>
          <Text style={styles.followUp}>{readable`用户 ${dateOf(followUp)} 追评`}</Text>
          <Opinion text={followUp} side={156} />
        </Fragment>
      ))}
    </View>
  )
}

/**
 * The stamp is 82 high, and its margins of -8 above and below make it count as 66. That is less
 * than the avatar's 68, so the stamp doesn't stretch the buyer's line. The avatar's radius of 34
 * is half its side, which makes it a circle.
 */
const styles = StyleSheet.create({
  item: { gap: getPt(16), marginHorizontal: getPt(32), paddingBottom: getPt(32) },
  listRow: { paddingTop: getPt(48), paddingBottom: getPt(48) },
  border: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: Colors.divider.dividerGray },
  // The stamp is higher than its line.
  choice: { marginVertical: -getPt(8) },
  buyer: { flexDirection: 'row', alignItems: 'center', gap: getPt(16) },
  avatar: { width: getPt(68), height: getPt(68), borderRadius: getPt(34) },
  about: { flex: 1, gap: getPt(2) },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: getPt(10) },
  name: { flexShrink: 1, fontSize: getPt(26), fontWeight: 'bold', color: Colors.text.titleGray },
  plus: { width: getPt(114), height: getPt(28), marginLeft: -getPt(4) },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(4),
    height: getPt(28),
    paddingHorizontal: getPt(10),
    borderRadius: getPt(14)
  },
  tagText: { fontSize: getPt(18), color: Colors.white },
  purchase: { maxWidth: getPt(396), fontSize: getPt(22), color: Colors.text.tipsGray },
  content: { fontSize: getPt(26), lineHeight: getPt(40), color: Colors.text.titleGray },
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: getPt(12) },
  photo: { borderRadius: getPt(12) },
  reply: {
    paddingTop: getPt(18),
    paddingBottom: getPt(18),
    paddingHorizontal: getPt(22),
    borderRadius: getPt(12),
    backgroundColor: Colors.background
  },
  followUp: { marginTop: getPt(8), fontSize: getPt(24), color: Colors.color_F28100 }
})
