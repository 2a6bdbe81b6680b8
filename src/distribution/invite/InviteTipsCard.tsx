/*
 * Lays out a heading and a column of numbered tips from a constant table, without props or state.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import giftBag from '../../sources/distribution/gift-bag.svg'
import redPacket from '../../sources/distribution/red-packet.svg'
import { Image, StyleSheet, Text, View } from '../../toolkit'

/**
 * The order of the entries is their order on the screen. Each title also serves as the React key,
 * so two tips must not share one. The amounts are fixed wording and don't follow the gift pack
 * that the store fetches.
 */
const inviteTips = [
  {
    title: '邀请新用户',
    picture: redPacket,
    text: '邀请好友成功，你可终身获得粉丝自购（特例品除外）最高30%消费返佣，同时好友获得180元新人大礼包。'
  },
  {
    title: '邀请老用户',
    picture: giftBag,
    text: '邀请买过澜朵产品的老用户，好友注册查看会员还可获得最高价值50元的免费包邮好礼。'
  }
]

/**
 * Numbers come from the position, which counts from 0: the first tip shows 0 + 1 = 1, the second
 * 2. An entry put in between renumbers the rest by itself.
 */
export function InviteTipsCard() {
  return (
    <View style={styles.tips}>
      <Text style={styles.heading}>邀请好友越多，预估收益越多</Text>
      {inviteTips.map(({ title, picture, text }, place) => (
        <View key={title} style={styles.tip}>
          <Image source={picture} style={styles.picture} />
          <View style={styles.words}>
            <View style={styles.titleLine}>
              <Text style={styles.number}>{place + 1}</Text>
              <Text numberOfLines={1} style={styles.title}>
                {title}
              </Text>
            </View>
            <Text style={styles.text}>{text}</Text>
          </View>
        </View>
      ))}
    </View>
  )
}

/**
 * The number's badge is a circle because width and lineHeight are both 32 and the radius is 16;
 * change one and the others must follow. The words take the width that the picture leaves, so long
 * texts wrap beside it.
 */
const styles = StyleSheet.create({
  tips: { alignSelf: 'stretch', gap: getPt(36) },
  heading: { fontSize: FontSizes.f34, fontWeight: 'bold', textAlign: 'center', color: Colors.text.titleGray },
  tip: { flexDirection: 'row', alignItems: 'center', gap: getPt(24) },
  picture: { width: getPt(140), height: getPt(128) },
  words: { flex: 1, gap: getPt(10) },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: getPt(12) },
  number: {
    width: getPt(32),
    borderRadius: getPt(16),
    fontSize: FontSizes.f22,
    lineHeight: getPt(32),
    fontWeight: 'bold',
    textAlign: 'center',
    color: Colors.white,
    backgroundColor: Colors.brand
  },
  title: { fontSize: FontSizes.f30, fontWeight: 'bold', color: Colors.brand },
  text: { fontSize: FontSizes.f24, lineHeight: getPt(36), color: Colors.text.contentGrayLight }
})
