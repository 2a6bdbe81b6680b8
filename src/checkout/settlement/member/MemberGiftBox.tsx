/*
 * Presents the gifts and rights that come with a member card, and covers them with a veil and a
 * seal for as long as the card isn't chosen. The box derives the sealed state from the card status
 * alone; the two lists know nothing of it. They are memoized by content, so a change of status
 * redraws the cover without redrawing the lists.
 */
import { memo } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { sameByJson } from '../../../foundation/util/values'
import { BaseImage } from '../../../kit/images/BaseImage'
import { pictures } from '../../../settings'
import { Image, ScrollView, StyleSheet, Text, View } from '../../../toolkit'
import { Gradient } from '../../../toolkit/Gradient'
import { GiftLine } from '../rows/GiftLine'
import { SECTION_INSET, texts } from '../rows/parts'
import { memberOpenCardStatusConfig } from '../store/CheckoutMemberHandler'
import type { OfferSku, PlusRightsItem } from '../store/records'

/**
 * The custom comparison matters because the box may pass a new array on each render, for instance
 * its default []. By memo's usual identity check that would count as a change every time.
 */
const MemberGiftList = memo(
  ({ gifts }: { gifts: OfferSku[] }) =>
    gifts.map(({ skuId, skuName, mainImg, price }) => (
      <GiftLine key={skuId} picture={mainImg} corner={pictures.memberCorner} price={price} count="x1">
        <Text numberOfLines={2} style={styles.name}>
          {skuName}
        </Text>
      </GiftLine>
    )),
  sameByJson
)

const tileColors = [Colors.color_FEF5F3, Colors.color_F8E3D7]

/**
 * The tiles are keyed by position, which is enough as they hold no state of their own. The badge
 * is chosen with a ternary so that an empty subscriptUrl yields null and not an empty string among
 * the children.
 */
const MemberRightsList = memo(
  ({ rights }: { rights: PlusRightsItem[] }) => (
    <ScrollView horizontal bounces={false} showsHorizontalScrollIndicator={false} contentContainerStyle={styles.rights}>
      {rights.map(({ resourceMainName, icon, subscriptUrl }, index) => (
        <Gradient key={index} colors={tileColors} style={styles.tile}>
          <BaseImage source={{ uri: icon }} size={getPt(56)} style={styles.icon} />
          <Text numberOfLines={1} style={styles.right}>
            {resourceMainName}
          </Text>
          {subscriptUrl ? <Image source={{ uri: subscriptUrl }} resizeMode="contain" style={styles.badge} /> : null}
        </Gradient>
      ))}
    </ScrollView>
  ),
  sameByJson
)

interface MemberGiftBoxProps {
  showMemberOpenCardStatus: number
  giftList?: OfferSku[]
  rightsList?: PlusRightsItem[]
}

/** What comes with the card: sealed until the card is chosen. */
export function MemberGiftBox({ showMemberOpenCardStatus, giftList = [], rightsList = [] }: MemberGiftBoxProps) {
  // Any status other than SHOW_SELECTED seals the box, including one that doesn't offer the card
  // at all.
  const isSealed = showMemberOpenCardStatus !== memberOpenCardStatusConfig.SHOW_SELECTED
  return (
    <View style={styles.box}>
      <Text style={texts.bold}>开通会员专享</Text>
      <View>
        <MemberGiftList gifts={giftList} />
        <MemberRightsList rights={rightsList} />
        {isSealed && <View style={[styles.over, styles.veil]} />}
      </View>
      {isSealed && (
        <View style={styles.over}>
          <Image source={pictures.memberGiftSeal} accessibilityLabel="开卡后可享" style={styles.seal} />
        </View>
      )}
    </View>
  )
}

/**
 * Both covers share "over", which fills its parent and lets touches through, so the row of rights
 * can still be scrolled while sealed. The veil lies over the lists only, whereas the seal is
 * centred on the whole box with its title.
 */
const styles = StyleSheet.create({
  box: { gap: getPt(24), padding: SECTION_INSET },
  name: { fontSize: FontSizes.f26, color: Colors.text.titleGray },
  rights: { gap: getPt(12) },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: getPt(8),
    width: getPt(136),
    height: getPt(132),
    borderRadius: getPt(8)
  },
  icon: { borderRadius: getPt(28) },
  right: { fontSize: FontSizes.f22, color: Colors.color_563918 },
  badge: { position: 'absolute', top: 0, right: 0, width: getPt(56), height: getPt(28) },
  over: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  veil: { backgroundColor: Colors.color_FFFFFF_50 },
  seal: { width: getPt(150), height: getPt(150) }
})
