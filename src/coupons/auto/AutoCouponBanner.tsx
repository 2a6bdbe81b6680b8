/*
 * Draws the banner of an automatically offered coupon purely from its props and keeps no state of
 * its own. The slogan and the card both lead to `onPress`, while the cross inside the card leads
 * to `onClose`. The card's ground picture calls `onReady` when its loading ends, which lets a
 * parent keep the banner out of sight until there is something to look at.
 */
import { couponUserIdentity } from '../../foundation/enums/CouponEnums'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { Price } from '../../kit/cards/Price'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { BaseImage } from '../../kit/images/BaseImage'
import { BrandFonts } from '../../kit/images/BrandFonts'
import { pictures } from '../../settings'
import cross from '../../sources/icons/close.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'

interface AutoCouponBannerProps {
  /**
   * Compared with the keys of `identityTags`, so it must be the string form of the identity.
   */
  userIdentity: string
  amount: number | string
  name: string
  rule: string
  /** Its picture is there, or can't be had. */
  onReady?: () => void
  onPress: () => void
  onClose: () => void
}

/**
 * Only these two identities get a corner tag. The two `ground` colours run from left to right
 * behind the text.
 */
const identityTags: Record<string, { text: string; ground: string[]; color: string }> = {
  [couponUserIdentity.NO_CONSUMPTION]: { text: '新人专享', ground: ['#FF7070', '#F84C4C'], color: Colors.white },
  [couponUserIdentity.PLUS_CONSUMPTION]: {
    text: 'PLUS专享',
    ground: ['#3A3C3F', '#242527'],
    color: Colors.color_F1C8AF
  }
}

export function AutoCouponBanner({
  userIdentity,
  amount,
  name,
  rule,
  onReady,
  onPress,
  onClose
}: AutoCouponBannerProps) {
  // For an identity outside the table this is undefined, although the Record type does not say so.
  // The `tag &&` check below depends on that and then draws the price box without a tag.
  const tag = identityTags[userIdentity]
  // The slogan is kept out of the tab order because the labelled card right after it does the same
  // on a press. `onLoadEnd` fires after a failed load as well as a good one, so a broken picture
  // cannot hold `onReady` back.
  return (
    <>
      <TouchableOpacity tabIndex={-1} style={styles.slogan} onPress={onPress}>
        <Image source={pictures.autoCouponSlogan} style={styles.fill} />
      </TouchableOpacity>
      <TouchableOpacity accessibilityLabel="领取优惠券" style={styles.card} onPress={onPress}>
        <Image source={pictures.autoCouponGround} resizeMode="stretch" style={styles.fill} onLoadEnd={onReady} />
        <CenterTouchable accessibilityLabel="关闭" style={styles.close} onPress={onClose}>
          <BaseImage source={cross} size={getPt(36)} style={styles.cross} />
        </CenterTouchable>
        <View style={styles.amount}>
          {tag && (
            <Gradient colors={tag.ground} start={{ x: 0, y: 0.5 }} end={{ x: 1, y: 0.5 }} style={styles.tag}>
              <Text style={[styles.tagText, { color: tag.color }]}>{tag.text}</Text>
            </Gradient>
          )}
          <Price value={amount} size={56} signSize={28} style={BrandFonts.TovraBold} />
        </View>
        <View style={styles.terms}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <Text numberOfLines={1} style={styles.rule}>
            {rule}
          </Text>
        </View>
      </TouchableOpacity>
    </>
  )
}

/**
 * Shared by the amount and terms boxes so that they line up in height and corners. Without `as
 * const`, 'center' would widen to string and no longer fit the style types.
 */
const box = { height: getPt(120), justifyContent: 'center', borderRadius: getPt(12) } as const

/**
 * Both pictures use `fill`, which is absolute and gives its parent no size, so the slogan and the
 * card need explicit heights. The tag repeats the radius of the box at its top left corner to
 * follow its outline.
 */
const styles = StyleSheet.create({
  fill: { position: 'absolute', width: '100%', height: '100%' },
  slogan: { width: getPt(280), height: getPt(48), marginLeft: getPt(24) },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    height: getPt(160),
    borderRadius: getPt(20),
    backgroundColor: Colors.priceRed
  },
  close: { alignSelf: 'stretch', width: getPt(68) },
  cross: { tintColor: Colors.white },
  amount: {
    ...box,
    alignItems: 'center',
    width: getPt(180),
    paddingTop: getPt(12),
    backgroundColor: Colors.color_FEF5F3
  },
  tag: {
    position: 'absolute',
    top: 0,
    left: 0,
    paddingHorizontal: getPt(10),
    borderTopLeftRadius: getPt(12),
    borderBottomRightRadius: getPt(12)
  },
  tagText: { fontSize: FontSizes.f18, lineHeight: getPt(28) },
  // The rest of the card is left to the button in its picture.
  terms: { ...box, width: getPt(290), gap: getPt(4), paddingHorizontal: getPt(20), backgroundColor: Colors.white },
  name: { fontSize: FontSizes.f30, fontWeight: 'bold', color: Colors.priceRed },
  rule: { fontSize: FontSizes.f22, color: Colors.priceRed, opacity: 0.8 }
})
