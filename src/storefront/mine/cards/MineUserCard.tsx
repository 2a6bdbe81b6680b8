/*
 * Draws the head of the page: the avatar with its frame and grade tag, the name with a second line
 * below it, and the lottery entry. MineUserCard makes one press handler and gives it to both
 * Avatar and Name, so either of them leads to openProfile, while the tag and the birthday gift
 * have handlers of their own. The pictures and the font colour come ready chosen in getUserCartUI.
 * A visitor is known by the name VISITOR_NAME, not by asking loginStore.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { BaseImage } from '../../../kit/images/BaseImage'
import { pictures } from '../../../settings'
import { loginStore } from '../../../shell/login/loginStore'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import defaultAvatar from '../../../sources/icons/default-avatar.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { VISITOR_NAME } from '../MineStore'
import { openProfile } from '../openProfile'
import type { UserCartUI } from '../userCartUI'
import { MineLotteryEntry } from './MineLotteryEntry'

interface MineUserCardProps {
  nickName?: string
  headImg?: string
  /**
   * The chosen look itself, not a function: its fields are read directly.
   */
  getUserCartUI: UserCartUI
  deviceCount: number
  clickPlusTag: () => void
  upperRightUiObj: { visible: boolean }
  upperRightEntranceTap: () => void
}

type PartProps = MineUserCardProps & { onPress: () => void }

function Avatar({ headImg, getUserCartUI: { headImgBox, avatarTag }, clickPlusTag, onPress }: PartProps) {
  // The login has to be settled first, because clickPlusTag of minePresses looks at the grade and
  // not at the login. An answer that is undefined counts as not signed in.
  const pressTag = async () => {
    if ((await loginStore.checkLogin({ autoPull: true }))?.isLogin) clickPlusTag()
  }
  // The picture is chosen with || and not ??, so an empty headImg falls back to the default avatar
  // as an absent one does. The frame comes after the avatar in the same touchable and so lies on
  // top of it. The tag is a sibling of that touchable, which keeps its press apart from onPress.
  return (
    <View>
      <TouchableOpacity accessibilityLabel="头像" onPress={onPress}>
        <BaseImage source={headImg || defaultAvatar} style={styles.avatar} />
        {headImgBox && <Image source={headImgBox} style={styles.fill} />}
      </TouchableOpacity>
      {avatarTag && (
        <TouchableOpacity accessibilityLabel="会员等级" style={styles.tagPlace} onPress={pressTag}>
          <Image source={avatarTag} style={styles.tag} />
        </TouchableOpacity>
      )}
    </View>
  )
}

function Name(props: PartProps) {
  const { nickName, deviceCount, upperRightUiObj, upperRightEntranceTap, onPress } = props
  // An absent nickName is not the visitor's name, so the second line then tells the number of
  // devices and the newcomer's label stays away.
  const isVisitor = nickName === VISITOR_NAME
  const color = props.getUserCartUI.fontColor
  return (
    <TouchableOpacity style={styles.names} onPress={onPress}>
      <View style={styles.nameLine}>
        <Text numberOfLines={1} style={[styles.name, { color }]}>
          {nickName}
        </Text>
        {isVisitor && <Text style={styles.newcomer}>新人礼</Text>}
      </View>
      <View style={styles.secondLine}>
        <Text style={[styles.words, { color }]}>
          {isVisitor ? '新用户登录即可领取大礼包' : readable`${deviceCount} 台智能设备`}
        </Text>
        {upperRightUiObj.visible && (
          <TouchableOpacity style={styles.gift} hitSlop={getPt(12)} onPress={upperRightEntranceTap}>
            <BaseImage source={pictures.birthdayGift} size={getPt(26)} />
            <Text style={[styles.giftWords, { color }]}>生日礼包</Text>
            <BaseImage source={pictures.couponPackArrow} size={getPt(18)} />
          </TouchableOpacity>
        )}
      </View>
    </TouchableOpacity>
  )
}

/** Who is signed in, or the invitation to do so. */
export function MineUserCard(props: MineUserCardProps) {
  // The statistic is for visitors only and is sent before openProfile starts. The promise of
  // openProfile is not awaited, so the press returns at once while the login check goes on.
  const onPress = () => {
    if (props.nickName === VISITOR_NAME) reportClick(categoryConf.CLICK_ME_LOGIN_NOW)
    openProfile()
  }
  return (
    <View style={styles.card}>
      <Avatar {...props} onPress={onPress} />
      <Name {...props} onPress={onPress} />
      <MineLotteryEntry />
    </View>
  )
}

/**
 * The tag is 128 wide on an avatar of 120, so a left of -4 lets it stand out by 4 on both sides.
 * With a height of 52 and a bottom of -24, its upper 28 cover the avatar and its lower 24 hang
 * below.
 */
const styles = StyleSheet.create({
  fill: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
  card: { flexDirection: 'row', alignItems: 'center', paddingLeft: getPt(36), paddingBottom: getPt(44) },
  avatar: {
    width: getPt(120),
    height: getPt(120),
    borderRadius: getPt(60),
    backgroundColor: Colors.white,
    overflow: 'hidden'
  },
  tagPlace: { position: 'absolute', left: getPt(-4), bottom: getPt(-24) },
  tag: { width: getPt(128), height: getPt(52) },
  names: { flex: 1, marginLeft: getPt(24), marginRight: getPt(8) },
  nameLine: { flexDirection: 'row', alignItems: 'flex-start' },
  name: { fontSize: FontSizes.f38, lineHeight: getPt(54), fontWeight: '600' },
  newcomer: {
    marginTop: getPt(-14),
    marginLeft: getPt(4),
    paddingHorizontal: getPt(10),
    borderRadius: getPt(16),
    borderBottomLeftRadius: 0,
    fontSize: FontSizes.f20,
    lineHeight: getPt(32),
    color: Colors.white,
    backgroundColor: '#E96055'
  },
  secondLine: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: getPt(12),
    marginTop: getPt(8)
  },
  words: { fontSize: FontSizes.f24, lineHeight: getPt(38) },
  gift: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(4),
    height: getPt(38),
    paddingHorizontal: getPt(10),
    borderRadius: getPt(19),
    backgroundColor: Colors.transparent20
  },
  giftWords: { fontSize: FontSizes.f20 }
})
