/*
 * Draws one argument as a card in the colour of its side: author, text, thumbnails, place and like
 * button. The card keeps no like state of its own; it shows what it is given and reports a press
 * upwards through onLikePress. Its one piece of state is the list of picture addresses that failed
 * to load. The parent builds a new itemData and a new onLikePress on each render, so memo's usual
 * comparison by reference would redraw the card each time, which is why sameByJson is passed
 * instead.
 */
import { memo, useState } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import type { Id } from '../../../foundation/util/ids'
import { sameByJson } from '../../../foundation/util/values'
import { BaseImage } from '../../../kit/images/BaseImage'
import { pictures } from '../../../settings'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import type { CommentLikeState } from '../records'
import { colorsOf } from '../sideColors'
import { likeCountText, type TopicArgument } from './argumentViews'
import { TopicImageUtil } from './TopicImageUtil'

interface TopicArgumentItemProps {
  articleId?: Id
  itemData: TopicArgument
  showImageViewerDialog: (images: string[], index: number) => void
  /** Ends when the like has been counted, or refused. */
  onLikePress: (id: Id, before: CommentLikeState) => Promise<void>
}

/**
 * Width asked of the picture server, in pixels; the size on the screen is set apart from it, in
 * the styles.
 */
const THUMBNAIL_PIXELS = 130

/** One argument, with its pictures and its like button. */
export const TopicArgumentItem = memo(function TopicArgumentItem(props: TopicArgumentItemProps) {
  // Renamed here so that the reports below can take it in shorthand under the field name they use.
  const { articleId: topic_id, itemData, showImageViewerDialog, onLikePress } = props
  const { id, side, userImg, userName, createdTime, opinion, ipAddress, isGood, goodNum } = itemData
  // Kept by address and not by position, so one failure replaces the same picture wherever the
  // card repeats it.
  const [broken, setBroken] = useState<string[]>([])
  // Keeps length and order, so an index into this list also fits itemData.images. For addresses
  // [a, b] with b broken it gives [a, replacement].
  const images = itemData.images.map((address) => (broken.includes(address) ? pictures.topicMissingPicture : address))

  // The viewer gets the list with the replacements already in it, and the full addresses, not the
  // thumbnail ones.
  const preview = (index: number) => {
    reportClick(categoryConf.CLICK_TOPIC_ACT_PREVIEW_IMAGE, { topic_id, loc_id: 1 })
    showImageViewerDialog(images, index)
  }
  // isGood and goodNum are those of the render in which the press fell, so they still hold the
  // state before the press after the wait. That is why a true isGood reports 2, a like taken back,
  // and a false one reports 1, a like given. The report waits for onLikePress, and is not sent if
  // that rejects. An argument without an id can't be liked.
  const like = async () => {
    if (!id) return
    await onLikePress(id, { isGood, goodNum })
    reportClick(categoryConf.CLICK_TOPIC_ACT_ARGUMENT_LIKE, { topic_id, result_id: isGood ? 2 : 1, argument_id: id })
  }

  // Pictures are keyed by index because addresses may repeat, for instance when two broken ones
  // both show the replacement. The count is compared with 0 and not used as the condition itself,
  // since React would print a bare 0.
  return (
    <View testID="argument" style={[styles.card, { backgroundColor: colorsOf(side).light }]}>
      <View style={styles.line}>
        <BaseImage source={userImg} size={AVATAR} needDefault resizeMode="cover" style={styles.avatar} />
        <View style={styles.author}>
          <Text numberOfLines={1} style={styles.name}>
            {userName}
          </Text>
          <Text numberOfLines={1} style={styles.time}>
            {createdTime}
          </Text>
        </View>
      </View>
      {opinion ? <Text style={styles.opinion}>{opinion}</Text> : null}
      {images.length > 0 && (
        <View style={styles.pictures}>
          {images.map((address, index) => (
            <TouchableOpacity
              key={index}
              accessibilityLabel={`查看第${index + 1}张图片`}
              onPress={() => preview(index)}
            >
              <Image
                source={TopicImageUtil.tinyImg(address, THUMBNAIL_PIXELS)}
                lazy
                style={styles.thumbnail}
                onError={() => setBroken((known) => [...known, address])}
              />
            </TouchableOpacity>
          ))}
        </View>
      )}
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.place}>
          {ipAddress}
        </Text>
        <TouchableOpacity
          accessibilityLabel={isGood ? '取消点赞' : '点赞'}
          hitSlop={getPt(16)}
          style={styles.like}
          onPress={like}
        >
          <Image source={isGood ? pictures.topicLikeOn : pictures.topicLikeOff} style={styles.thumb} />
          {goodNum > 0 && <Text style={[styles.count, isGood && styles.lit]}>{likeCountText(goodNum)}</Text>}
        </TouchableOpacity>
      </View>
    </View>
  )
}, sameByJson)

/**
 * Declared below the component that reads it, which works because the component's body runs only
 * at render, after the module has been evaluated. Half of it as the radius makes the avatar round.
 */
const AVATAR = getPt(68)

/**
 * In a column of 334 the padding leaves 334 - 2 × 24 = 286 for the pictures. Two thumbnails and
 * their gap take 2 × 134 + 14 = 282, so two fit on a line and a third wraps.
 */
const styles = StyleSheet.create({
  card: { gap: getPt(16), marginBottom: getPt(18), padding: getPt(24), borderRadius: getPt(16) },
  line: { flexDirection: 'row', alignItems: 'center', gap: getPt(12) },
  avatar: { borderRadius: AVATAR / 2 },
  author: { flex: 1, gap: getPt(2) },
  name: { fontSize: FontSizes.f26, fontWeight: '500', color: Colors.text.titleGray },
  time: { fontSize: FontSizes.f20, color: Colors.text.tipsGray },
  opinion: { fontSize: FontSizes.f26, lineHeight: getPt(40), color: Colors.text.titleGray },
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: getPt(14) },
  thumbnail: { width: getPt(134), height: getPt(134), borderRadius: getPt(8) },
  place: { flex: 1, fontSize: FontSizes.f22, color: Colors.text.tipsGray },
  like: { flexDirection: 'row', alignItems: 'center', gap: getPt(6) },
  thumb: { width: getPt(36), height: getPt(36) },
  count: { fontSize: FontSizes.f24, color: Colors.text.tipsGray },
  lit: { color: Colors.color_F28100 }
})
