/*
 * Draws the membership banner: a pitch line that can be pressed, and below it a strip of benefits
 * when there are any. pitchOf turns the amounts into a text before, an optional amount and a text
 * after, which Banner joins into one line. The two press areas lead to different places: the pitch
 * line calls the handler of the owner, while a benefit goes to the member centre by way of the
 * login check. The export is memoised, so sameByJson decides whether new props cause a redraw.
 */
import { memo } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { sameByJson } from '../../foundation/util/values'
import { Price } from '../../kit/cards/Price'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { ScrollView, type StyleProp, StyleSheet, Text, TouchableOpacity, View, type ViewStyle } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'
import { Arrow } from '../components/InfoRow'
import { type ProductIds, reportedIds } from '../components/productIds'
import type { PlusBenefit } from '../records'
import { openMemberCenter } from './openMemberCenter'

/**
 * The amounts and the list may all be missing; the banner then shows a plain pitch without a price
 * or a strip.
 */
interface PlusUpgradeSectionProps extends ProductIds {
  /** What the card would save on this SKU, and what it costs. */
  plusReduceAmount?: number
  plusCardPrice?: number
  benefitsImgs?: PlusBenefit[]
  /** Speaks of a year's saving, not of this SKU's. */
  showCommonText?: boolean
  onUpgradeLabelPress?: () => void
  style?: StyleProp<ViewStyle>
}

/**
 * Shown in place of the computed saving when showCommonText is set; it does not depend on the SKU.
 */
const YEARLY_SAVING = 1944

/**
 * The cases are tried in order, and the common text wins over any amounts. A saving of 50 against
 * a card of 199 gives the plain ending; a saving of 199 or more gives the one that says a single
 * order pays the card back. A missing card price counts as 0, so any positive saving then gets the
 * second ending.
 */
function pitchOf({ showCommonText, plusReduceAmount = 0, plusCardPrice = 0 }: PlusUpgradeSectionProps) {
  if (showCommonText) return { before: '开通PLUS会员，全年约省', amount: YEARLY_SAVING }
  // Written as a negated comparison so that NaN ends up here along with 0 and negative savings. No
  // amount is returned, and Banner then draws no price.
  if (!(plusReduceAmount > 0)) return { before: '首次开卡立享以下权益' }
  const after = plusReduceAmount >= plusCardPrice ? '，一单回本再享权益' : '，再享以下权益'
  return { before: '首次开卡预计立减', amount: plusReduceAmount, after }
}

/**
 * The small subscript picture lies outside the gradient, as a sibling, so that it can stick out
 * above the tile.
 */
function Benefit({ icon, resourceMainName, subscriptUrl }: PlusBenefit) {
  // The report carries no product ids, unlike that of the strip. The member centre opens only if
  // the login check succeeds.
  const open = () => {
    reportClick(categoryConf.DETAIL_PRODUCT_UPGRAPLUSICON)
    openMemberCenter()
  }
  return (
    <TouchableOpacity onPress={open}>
      <Gradient colors={['#FFFBF8', '#FFEEE2']} style={styles.benefit}>
        <BaseImage source={icon} size={getPt(32)} />
        <Text style={styles.benefitName}>{resourceMainName}</Text>
      </Gradient>
      {subscriptUrl ? <BaseImage source={subscriptUrl} style={styles.subscript} /> : null}
    </TouchableOpacity>
  )
}

/**
 * Takes the whole props object because pitchOf and reportedIds each pick their own fields from it.
 * The strip reports through onSettled, while each benefit reports its own press.
 */
function Banner(props: PlusUpgradeSectionProps) {
  const { benefitsImgs, onUpgradeLabelPress, style } = props
  const { before, amount, after } = pitchOf(props)
  return (
    <View style={[styles.banner, style]}>
      <BaseImage source={pictures.plusBannerGround} resizeMode="stretch" style={styles.ground} />
      <TouchableOpacity style={styles.topLine} onPress={() => onUpgradeLabelPress?.()}>
        <BaseImage source={pictures.plusBannerIcon} size={getPt(40)} />
        <Text numberOfLines={1} style={styles.pitch}>
          {before}
          {amount ? <Price sign="￥" value={amount} size={32} signSize={20} /> : null}
          {after}
        </Text>
        <View style={styles.button}>
          <BaseImage source={pictures.plusButton} resizeMode="stretch" style={styles.ground} />
          <Text style={styles.buttonText}>低至5折起</Text>
          <Arrow size={20} color={Colors.color_FFD8C1} />
        </View>
      </TouchableOpacity>
      {benefitsImgs?.length ? (
        <ScrollView
          horizontal
          style={styles.strip}
          contentContainerStyle={styles.benefits}
          onSettled={() => reportClick(categoryConf.DETAIL_PRODUCT_UPGRAPLUS_EQUITY, reportedIds(props))}
        >
          {benefitsImgs.map((benefit, index) => (
            <Benefit key={index} {...benefit} />
          ))}
        </ScrollView>
      ) : null}
    </View>
  )
}

/** What a membership would bring a shopper who has none. */
export const PlusUpgradeSection = memo(Banner, sameByJson)

/**
 * The ground picture fills its parent at zIndex -1, behind the texts; banner and button set zIndex
 * 0 so that the picture stays in front of their own background colour. The height is fixed: the
 * top line takes 60 and the strip 10 + 48 + 4 = 62 of the 148 units, and the remaining 26 are
 * split above and below. The strip's top padding of 10 is also the room into which the subscript
 * rises.
 */
const styles = StyleSheet.create({
  banner: {
    zIndex: 0,
    justifyContent: 'center',
    height: getPt(148),
    marginTop: getPt(16),
    borderRadius: getPt(24),
    overflow: 'hidden',
    backgroundColor: Colors.color_F8E3D7
  },
  ground: { ...StyleSheet.absoluteFill, zIndex: -1, width: '100%', height: '100%' },
  topLine: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(10),
    height: getPt(60),
    paddingHorizontal: getPt(32)
  },
  pitch: { flex: 1, fontSize: getPt(22), fontWeight: '500', color: Colors.color_563918 },
  button: {
    zIndex: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: getPt(144),
    height: getPt(44),
    paddingLeft: getPt(6),
    borderRadius: getPt(22),
    backgroundColor: Colors.color_3A3B3D
  },
  buttonText: { fontSize: getPt(20), color: Colors.color_FFD8C1 },
  strip: { flexGrow: 0 },
  benefits: { gap: getPt(12), paddingHorizontal: getPt(32), paddingTop: getPt(10), paddingBottom: getPt(4) },
  benefit: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(6),
    height: getPt(48),
    paddingHorizontal: getPt(14),
    borderRadius: getPt(10)
  },
  benefitName: { fontSize: getPt(20), color: Colors.color_8C4919 },
  subscript: { position: 'absolute', top: -getPt(10), right: 0, height: getPt(20) }
})
