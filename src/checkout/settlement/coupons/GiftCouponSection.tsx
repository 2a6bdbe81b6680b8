/*
 * Shows the gift coupon row of an order and, below it, the goods that the coupon in force brings.
 * A press on the row opens the chooser, and the confirmed choice goes back to the order through
 * giftCouponSelect. Whether the other coupons allow a gift governs both parts: if they don't, the
 * row warns of the conflict and the gifts are hidden, but the row can still be pressed so that the
 * shopper can look at the coupons.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { joinSpecs } from '../../../orders/core/joinSpecs'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import warning from '../../../sources/icons/warning.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { GiftLine } from '../rows/GiftLine'
import { Arrow, SECTION_INSET, texts } from '../rows/parts'
import type { CouponChoice } from '../store/lines'
import type { GiftGoods } from '../store/records'
import { GiftCouponChooser, type GiftCouponChooserProps } from './GiftCouponChooser'

/**
 * Longer names are cut by the code itself: one of 11 characters shows its first 10 and "...", one
 * of exactly 10 stays whole. A missing name leaves just the gift tag, as the check comes before
 * the length is read.
 */
const NAME_LENGTH = 10

function Gift({ imgUrl, name, specifications, originalPrice, quantity }: GiftGoods) {
  return (
    <GiftLine picture={imgUrl} sign="￥" price={originalPrice} count={readable`X${quantity}`}>
      <View style={styles.row}>
        <Text style={styles.tag}>赠品</Text>
        <Text numberOfLines={1} style={styles.name}>
          {name && name.length > NAME_LENGTH ? `${name.slice(0, NAME_LENGTH)}...` : name}
        </Text>
      </View>
      {specifications && (
        <Text numberOfLines={1} style={texts.note}>
          {joinSpecs(specifications)}
        </Text>
      )}
    </GiftLine>
  )
}

/**
 * The chooser's own callback is left out because the section builds it from giftCouponSelect; the
 * remaining chooser props are handed on unchanged.
 */
interface GiftCouponSectionProps extends Omit<GiftCouponChooserProps, 'onCouponSelected'> {
  /** What the gift coupon in force brings. */
  selctGiftCouponList: GiftGoods[]
  giftCouponSelect: (choices: CouponChoice[]) => void
}

export function GiftCouponSection({ selctGiftCouponList, giftCouponSelect, ...chooser }: GiftCouponSectionProps) {
  const isAllowed = chooser.nowSelectCouponType
  const openGiftListModel = () => {
    reportClick(categoryConf.SETTLE_OPEN_GIFTLIST_CARD)
    // The chooser yields a single choice while the order takes a list, so it is wrapped. A dropped
    // coupon therefore arrives as a list with one entry that has no id, not as an empty list.
    const onCouponSelected = (choice: CouponChoice) => giftCouponSelect([choice])
    showModal(<GiftCouponChooser {...chooser} onCouponSelected={onCouponSelected} />, { position: 'bottom' })
  }
  return (
    <View style={styles.section}>
      <TouchableOpacity style={[styles.row, styles.head]} onPress={openGiftListModel}>
        <Text style={[texts.bold, styles.title]}>赠品券兑换</Text>
        {!isAllowed && <Image source={warning} style={styles.warning} />}
        <Text style={isAllowed ? texts.note : texts.warning}>
          {isAllowed ? '重新选择赠品劵' : '跟当前使用的优惠券互斥'}
        </Text>
        <Arrow />
      </TouchableOpacity>
      {isAllowed && selctGiftCouponList.map((gift) => <Gift key={gift.skuId} {...gift} />)}
    </View>
  )
}

const styles = StyleSheet.create({
  section: { paddingHorizontal: SECTION_INSET },
  row: { flexDirection: 'row', alignItems: 'center', gap: getPt(10) },
  head: { height: getPt(100) },
  title: { flex: 1 },
  warning: { width: getPt(28), height: getPt(28), tintColor: Colors.priceRed },
  tag: {
    flexShrink: 0,
    paddingHorizontal: getPt(6),
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: getPt(4),
    borderColor: Colors.priceRed,
    fontSize: FontSizes.f20,
    color: Colors.priceRed
  },
  name: { flexShrink: 1, fontSize: FontSizes.f26, color: Colors.text.titleGray }
})
