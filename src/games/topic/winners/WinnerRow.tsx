/*
 * Draws one winner as a row of fixed height: avatar, name, then prize and time at the right. It
 * holds no state and gets texts the store has already formatted. The user's own row differs by a
 * golden gradient, a frame around the avatar and a tag after the name.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { BaseImage } from '../../../kit/images/BaseImage'
import { BrandFonts } from '../../../kit/images/BrandFonts'
import { pictures } from '../../../settings'
import { Image, StyleSheet, Text, View } from '../../../toolkit'
import { Gradient } from '../../../toolkit/Gradient'
import type { Winner } from './WinnersStore'

/**
 * The gradient runs from left to right, as its start and end differ only in x.
 */
const gold = [Colors.color_FFF7E5, Colors.color_FFFCF4]
const white = [Colors.white]

export function WinnerRow({ winner }: { winner: Winner }) {
  // The texts may be empty, since the store reads missing fields through textOf.
  const { userHeadImg, userName, isOwn, prizeName, winTime } = winner
  // The prize is chosen with a ternary because `prizeName && …` would leave the empty string
  // itself as a child of the View. The name box takes the free width and the name shrinks within
  // it, so a long name is cut before it pushes out the tag.
  return (
    <Gradient
      testID="winner"
      colors={isOwn ? gold : white}
      start={{ x: 0, y: 0.5 }}
      end={{ x: 1, y: 0.5 }}
      style={styles.row}
    >
      <View>
        <BaseImage source={userHeadImg} size={AVATAR} needDefault resizeMode="cover" style={styles.avatar} />
        {isOwn && <Image source={pictures.topicOwnFrame} style={styles.frame} />}
      </View>
      <View style={styles.who}>
        <Text numberOfLines={1} style={styles.name}>
          {userName}
        </Text>
        {isOwn && <Image source={pictures.topicOwnTag} accessibilityLabel="我" style={styles.tag} />}
      </View>
      <View style={styles.win}>
        {prizeName ? (
          <Text numberOfLines={1} style={[styles.prize, BrandFonts.TovraBold]}>{readable`+${prizeName}`}</Text>
        ) : null}
        <Text style={styles.time}>{winTime}</Text>
      </View>
    </Gradient>
  )
}

/**
 * Must stand before the styles, which read it while the module loads. The component above reads it
 * only when it renders, which is later.
 */
const AVATAR = getPt(80)

/**
 * The frame is centred on the avatar: 80 plus 14 on either side makes its 108.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(20),
    height: getPt(136),
    paddingHorizontal: getPt(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.divider.dividerGray
  },
  avatar: { borderRadius: AVATAR / 2 },
  frame: { position: 'absolute', top: getPt(-14), left: getPt(-14), width: getPt(108), height: getPt(108) },
  who: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: getPt(10) },
  name: { flexShrink: 1, fontSize: FontSizes.f28, color: Colors.text.titleGray },
  tag: { width: getPt(44), height: getPt(32) },
  win: { alignItems: 'flex-end', gap: getPt(4), maxWidth: getPt(360) },
  prize: { fontSize: FontSizes.f32, color: Colors.priceRed },
  time: { fontSize: FontSizes.f22, color: Colors.text.tipsGray }
})
