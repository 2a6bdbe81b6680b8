/*
 * Draws the parts of the year card's order form: the goods, the banner with the price and
 * agreement, the gifts and the amounts with coupons. `CardGoods` and `CardSummary` take the whole
 * `CardOrder` and read it while drawing, so as observers they redraw when a preview changes it.
 * `CardBanner` and `GiftPack` get plain values and depend on their parent to redraw. The way back
 * into the state is the coupon choice, which goes to `onCouponManualSelected`.
 */
import { observer } from 'mobx-react'
import { CampaignTypeEnums } from '../../foundation/enums/CampaignTypeEnums'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { Price } from '../../kit/cards/Price'
import type { PlusPrivilegeItem } from '../../membership/plus/NewPlusMemberHandler'
import { PlusGiftList } from '../../membership/plus/PlusGiftList'
import { joinSpecs } from '../../orders/core/joinSpecs'
import { OrderGoodsItem } from '../../orders/core/OrderGoodsItem'
import { pictures } from '../../settings'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { CouponSection } from '../settlement/coupons/CouponSection'
import { showMemberAgreementDialog } from '../settlement/member/MemberServiceAgreementDialog'
import { PriceRows, TotalRow } from '../settlement/rows/PriceRows'
import { MySectionBox, SECTION_INSET } from '../settlement/rows/parts'
import type { CardOrder } from './CardOrder'

/**
 * Stands in when the page wasn't given a list of privileges, or was given an empty one.
 */
const USUAL_PRIVILEGES = 8

/**
 * Returns one box for each sku, and nothing while the list is empty. A single matching campaign
 * tag is enough for the new-user mark.
 */
export const CardGoods = observer(({ cardOrder }: { cardOrder: CardOrder }) => {
  // Read here and not in the parent, so that this observer is the one to follow the changes.
  const { orderSkuList, userIdentity } = cardOrder.store.order
  return orderSkuList.map((sku) => (
    <MySectionBox key={sku.skuId}>
      <OrderGoodsItem
        img={{ uri: sku.imgUrl }}
        name={sku.name}
        count={readable`x${sku.quantity}`}
        price={readable`¥${sku.originalPrice}`}
        attrs={joinSpecs(sku.specifications)}
        newUser={sku.skuCampaignTagList?.some(({ campaignType }) => campaignType === CampaignTypeEnums.NEW_USER)}
        showPlusUpgradeMessage={sku.vipUpgradeProd && userIdentity !== 1}
        style={styles.inset}
      />
    </MySectionBox>
  ))
})

/**
 * The number of privileges falls back with `||`, so 0 counts as unknown too: 6 reads as 6, while 0
 * or undefined reads as 8. The background picture comes first, which puts the text on top of it.
 */
export const CardBanner = ({ privilegeCount, price }: { privilegeCount?: number; price: number }) => (
  <MySectionBox>
    <Image source={pictures.openCardGround} style={styles.ground} />
    <View style={[styles.inset, styles.banner]}>
      <View style={styles.line}>
        <Image source={pictures.levelPlus} style={styles.icon} />
        <Text style={styles.title}>{readable`开卡立享会员${privilegeCount || USUAL_PRIVILEGES}大权益`}</Text>
        <Price value={price} sign="￥" size={34} signSize={24} />
      </View>
      <View style={styles.line}>
        <Text style={styles.note}>开通后不支持会员费退款，开卡即同意</Text>
        <TouchableOpacity hitSlop={getPt(16)} onPress={showMemberAgreementDialog}>
          <Text style={[styles.note, styles.link]}>会员服务协议</Text>
        </TouchableOpacity>
      </View>
    </View>
  </MySectionBox>
)

/** `value`: what the gifts are worth, in yuan. */
export function GiftPack({ gifts, value }: { gifts?: PlusPrivilegeItem[]; value?: number }) {
  // Without gifts the whole box goes, even if a worth is given. With gifts but a worth of 0 or
  // undefined the heading stays and the words about the worth go, so ¥0 is never shown.
  if (!gifts?.length) return null
  return (
    <MySectionBox>
      <View style={[styles.inset, styles.pack]}>
        <Text style={styles.heading}>
          开卡大礼包
          {value ? (
            <Text style={styles.worth}>
              {'  开卡即回本，立得'}
              <Text style={[styles.worth, styles.figure]}>{readable`¥${value}`}</Text>
              大礼包
            </Text>
          ) : null}
        </Text>
        <PlusGiftList list={gifts} pressEnable={false} />
      </View>
    </MySectionBox>
  )
}

/**
 * A chosen coupon travels from `CouponSection` into the `CardOrder`, which starts a new preview,
 * and the new amounts come back through the store. With a card of 199 and a coupon of 30 the total
 * becomes 169.
 */
export const CardSummary = observer(({ cardOrder }: { cardOrder: CardOrder }) => {
  // The coupons on offer come from the store, but the selected ones from
  // `cardOrder.selectCouponList`, which changes at once and doesn't wait for the preview.
  const { order, coupons } = cardOrder.store
  return (
    <MySectionBox padding={SECTION_INSET} paddingT={getPt(12)} paddingB={getPt(12)}>
      <PriceRows lines={order.orderPreviewInfo} />
      <CouponSection
        availableCoupons={coupons.orderAvailableCoupons}
        carriageCoupons={coupons.carriageCoupons}
        goodsCoupons={coupons.goodsCoupons}
        currentCouponType={coupons.currentCouponType}
        currentCoupon={cardOrder.selectCouponList}
        actualCouponDiscount={order.actualCouponDiscount}
        onCouponSelected={cardOrder.onCouponManualSelected}
      />
      <TotalRow amount={order.baseInfoPaymentPrice} />
    </MySectionBox>
  )
})

/**
 * `ground` is positioned absolutely and so takes no room: the padded text decides the height of
 * the banner, and the picture fills it. `title` has `flex: 1`, which pushes the price to the right
 * edge.
 */
const styles = StyleSheet.create({
  inset: { padding: SECTION_INSET },
  ground: { position: 'absolute', width: '100%', height: '100%' },
  banner: { gap: getPt(12) },
  line: { flexDirection: 'row', alignItems: 'center', gap: getPt(8) },
  icon: { width: getPt(40), height: getPt(40) },
  title: { flex: 1, fontSize: FontSizes.f30, fontWeight: 'bold', color: Colors.color_732D10 },
  note: { fontSize: FontSizes.f22, color: Colors.color_A15849 },
  link: { textDecorationLine: 'underline', color: Colors.priceRed },
  pack: { gap: getPt(20), backgroundColor: Colors.color_3A3B3D },
  heading: { fontSize: FontSizes.f28, fontWeight: 'bold', color: Colors.color_FFD8C1 },
  worth: { fontSize: FontSizes.f24, fontWeight: 'normal', color: Colors.color_FFD8C1 },
  figure: { fontWeight: 'bold', color: Colors.color_FF7070 }
})
