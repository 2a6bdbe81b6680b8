/*
 * Draws the member card: a line that leads to the member centre and shows the coin balance, with
 * up to two tiles below it. The component holds no state. Its owner supplies the data, decides
 * whether the birthday tip shows, and receives every press, with a tile's record turned into an
 * ActionInfo on the way.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import type { ActionInfo } from '../../../foundation/types'
import { BaseImage } from '../../../kit/images/BaseImage'
import { pictures } from '../../../settings'
import type { PlusMemberInfo } from '../../../shell/identity/identityStore'
import arrow from '../../../sources/icons/arrow-right.svg'
import ground from '../../../sources/mine/member-card.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import type { MemberCardEntry } from '../mineRecords'

interface MineMemberCardProps {
  /**
   * Null means that no member details are known, which shows "--" as the balance. Details without
   * points show 0 instead.
   */
  plusMemberInfo: PlusMemberInfo | null
  goToPlusCenter: () => void
  memberCardList: MemberCardEntry[]
  onMemberCardList: (action: ActionInfo) => void
  /**
   * The owner has to turn this off after tapNewTip, since the card doesn't hide the tip itself.
   */
  birthdayNewTip: boolean
  tapNewTip: () => void
}

/**
 * A tile without an actionId still shows, but a press on it does nothing. Otherwise the record's
 * actionId is passed on under the name actionID, together with layoutId, which may be undefined. A
 * missing colour falls back to the dark one.
 */
function Tile({ tile, onPress }: { tile: MemberCardEntry; onPress: (action: ActionInfo) => void }) {
  const { mainTitle, subtitle, imgUrl, bgColor, actionId, layoutId } = tile
  return (
    <TouchableOpacity
      style={[styles.tile, { backgroundColor: bgColor || '#3C3C40' }]}
      onPress={() => actionId && onPress({ actionID: actionId, layoutId })}
    >
      <BaseImage source={imgUrl} style={styles.tilePicture} />
      <Text numberOfLines={1} style={styles.tileTitle}>
        {mainTitle}
      </Text>
      <Text numberOfLines={1} style={styles.tileWords}>
        {subtitle}
      </Text>
    </TouchableOpacity>
  )
}

/** The way to the member centre, the coin balance, and two tiles that the shop's editors fill. */
export function MineMemberCard(props: MineMemberCardProps) {
  const { plusMemberInfo, goToPlusCenter, memberCardList, onMemberCardList, birthdayNewTip, tapNewTip } = props
  // Takes the first two records and ignores further ones. A shorter list leaves out the missing
  // tile without an error.
  const [first, second] = memberCardList
  // The ground image comes first and is positioned absolutely, so the line and tiles are drawn
  // over it. The tip is a touchable inside the line's touchable and has its own handler, so
  // pressing it is told apart from going to the member centre.
  return (
    <View style={styles.card}>
      <Image source={ground} resizeMode="stretch" style={styles.fill} />
      <TouchableOpacity style={styles.line} onPress={goToPlusCenter}>
        <Text style={styles.title}>会员中心</Text>
        <Text numberOfLines={1} style={styles.coins}>
          当前澜币:{plusMemberInfo ? (plusMemberInfo.points ?? 0) : '--'}
        </Text>
        <View style={styles.end}>
          {birthdayNewTip && (
            <TouchableOpacity style={styles.tip} onPress={tapNewTip}>
              <Text style={styles.tipWords}>生日礼包派送中</Text>
              <BaseImage source={pictures.birthdayGift} size={getPt(38)} />
            </TouchableOpacity>
          )}
          <Image source={arrow} style={styles.arrow} />
        </View>
      </TouchableOpacity>
      <View style={styles.tiles}>
        {first && <Tile tile={first} onPress={onMemberCardList} />}
        {second && <Tile tile={second} onPress={onMemberCardList} />}
      </View>
    </View>
  )
}

/**
 * Shared by texts and the arrow's tint, and used as the ground behind the coin balance. It must be
 * declared before the styles, which read it at once.
 */
const gold = Colors.color_FFD8C1

/**
 * The line of 88 and the tiles of 120 take 208 of the card's 232, which leaves 24 below them. In a
 * tile, the paddings of 20 and 104 leave 192 of the 316 for text; longer text is cut to one line,
 * so it can't run across the picture at the right.
 */
const styles = StyleSheet.create({
  fill: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
  card: { height: getPt(232), marginHorizontal: getPt(20), marginBottom: getPt(16), paddingHorizontal: getPt(28) },
  line: { flexDirection: 'row', alignItems: 'center', gap: getPt(16), height: getPt(88) },
  title: { flexShrink: 0, fontSize: FontSizes.f30, fontWeight: '600', color: gold },
  coins: {
    paddingHorizontal: getPt(14),
    borderRadius: getPt(18),
    fontSize: FontSizes.f22,
    lineHeight: getPt(36),
    color: Colors.color_563918,
    backgroundColor: gold
  },
  end: { flexDirection: 'row', alignItems: 'center', marginLeft: 'auto' },
  tip: { flexDirection: 'row', alignItems: 'center', gap: getPt(6), height: getPt(88) },
  tipWords: { fontSize: FontSizes.f22, color: gold },
  arrow: { width: getPt(28), height: getPt(28), tintColor: gold },
  tiles: { flexDirection: 'row', justifyContent: 'space-between' },
  tile: {
    justifyContent: 'center',
    width: getPt(316),
    height: getPt(120),
    paddingLeft: getPt(20),
    paddingRight: getPt(104),
    borderRadius: getPt(12),
    overflow: 'hidden'
  },
  tilePicture: { position: 'absolute', right: 0, width: getPt(120), height: getPt(120) },
  tileTitle: { fontSize: FontSizes.f28, fontWeight: '500', color: gold },
  tileWords: { marginTop: getPt(6), fontSize: FontSizes.f20, color: Colors.color_FFD8C1CC }
})
