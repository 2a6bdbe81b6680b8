/*
 * Draws the top row of the member card: the avatar, the grade with the coins, and a link. The look
 * of the grade decides the border, the badge and which of two links is offered. The row holds no
 * state and leaves the press to its caller.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { PressArea } from '../../kit/controls/PressArea'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import arrow from '../../sources/icons/arrow-right.svg'
import { Image, StyleSheet, Text, View } from '../../toolkit'
import { coinsText } from './cardMeasures'
import type { GradeLook } from './gradeLooks'

interface CardHeaderProps {
  /**
   * Its offersPlus switches the icon, the text and the arrow of the link together.
   */
  look: GradeLook
  /**
   * A missing or empty one is replaced by a standard picture.
   */
  avatar?: string
  /**
   * With null the line of the grade stays empty, and the coins are still shown.
   */
  gradeName: string | null
  coins?: number
  /**
   * Serves both links, so the caller has to choose a target that agrees with look.offersPlus.
   */
  onLinkPress: () => void
}

/** Who the shopper is, and the way to the year card or to the members' centre. */
export function CardHeader({ look, avatar, gradeName, coins, onLinkPress }: CardHeaderProps) {
  // The middle part takes the width that the avatar and the link leave. A long grade name is cut
  // to one line there and doesn't push the link out.
  return (
    <View style={styles.header}>
      <View>
        <BaseImage
          source={avatar || pictures.memberCardAvatar}
          resizeMode="cover"
          style={[styles.avatar, { borderColor: look.avatarBorder }]}
        />
        {look.badge && <Image source={look.badge} style={styles.badge} />}
      </View>
      <View style={styles.who}>
        <Text numberOfLines={1} style={styles.grade}>
          {gradeName}
        </Text>
        <View style={styles.line}>
          <Image source={pictures.memberCardCoin} accessibilityLabel="澜币" style={styles.icon} />
          <Text style={styles.coins}>{coinsText(coins)}</Text>
        </View>
      </View>
      <PressArea style={[styles.line, styles.link]} onPress={onLinkPress}>
        {look.offersPlus && <Image source={pictures.memberCardPlusIcon} style={styles.icon} />}
        <Text style={styles.linkText}>{look.offersPlus ? '开通PLUS年卡' : '会员中心'}</Text>
        <Image source={look.offersPlus ? arrow : pictures.memberCardArrow} style={styles.arrow} />
      </PressArea>
    </View>
  )
}

/**
 * Shared by the text of the link and the tint of its arrow, so both arrow pictures come out in the
 * same colour.
 */
const GOLD = '#FFD8C1'

/**
 * The radius of the avatar is half its side, 48 of 96, which makes it a circle. In the same way 28
 * of 56 gives the link round ends. The badge stands out 4 beyond the right edge of the avatar.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', columnGap: getPt(20), height: getPt(150) },
  avatar: { width: getPt(96), height: getPt(96), borderWidth: getPt(4), borderRadius: getPt(48) },
  badge: { position: 'absolute', right: getPt(-4), bottom: 0, width: getPt(36), height: getPt(36) },
  who: { flex: 1, rowGap: getPt(4) },
  grade: { fontSize: FontSizes.f32, fontWeight: 'bold', color: Colors.text.titleGray },
  line: { flexDirection: 'row', alignItems: 'center', columnGap: getPt(6) },
  icon: { width: getPt(28), height: getPt(28) },
  coins: { fontSize: FontSizes.f24, color: Colors.text.contentGray },
  link: {
    height: getPt(56),
    paddingLeft: getPt(22),
    paddingRight: getPt(12),
    borderRadius: getPt(28),
    backgroundColor: Colors.color_3A3B3D
  },
  linkText: { fontSize: FontSizes.f24, color: GOLD },
  arrow: { width: getPt(24), height: getPt(24), tintColor: GOLD }
})
