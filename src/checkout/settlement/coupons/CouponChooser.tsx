/*
 * Lets the shopper pick at most one delivery coupon and one goods coupon in a sheet. The chooser
 * keeps a draft choice for each kind and passes it down through a collapsible block to the list of
 * cards. A press on a card travels back up as the next draft, which updates the marks, the row's
 * reduction and the total. The caller sees nothing of this until the drafts are confirmed; closing
 * the sheet discards them.
 */
import { useState } from 'react'
import { CouponCardItem } from '../../../coupons/card/CouponCardItem'
import { couponControls } from '../../../coupons/card/CouponControl'
import type { CheckoutCouponItem } from '../../../coupons/records/CheckoutCouponHandler'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { MathUtil } from '../../../foundation/util/MathUtil'
import { readable } from '../../../foundation/util/unreadable'
import { pictures } from '../../../settings'
import { Toast } from '../../../shell/overlay/Toast'
import { ScrollView, StyleSheet, Text, View } from '../../../toolkit'
import { Arrow, Row, texts } from '../rows/parts'
import { Sheet } from '../Sheet'
import type { CouponChoice } from '../store/lines'
import { isCarriageCoupon } from '../store/OrderCoupons'
import { afterPress, getReduceAmount, stackNotice } from './couponChoice'
import { NoCoupons } from './NoCoupons'

interface CouponKindListProps {
  couponItem: CheckoutCouponItem[]
  choice: CouponChoice
  /** Reminds that a coupon of this kind can be added to one of the other. */
  hasTag: boolean
  /** Those that exclude promotions stand apart. */
  stackable: boolean
  onChange: (choice: CouponChoice) => void
}

function CouponKindList({ couponItem, choice, hasTag, stackable, onChange }: CouponKindListProps) {
  // Looked up by id, since the choice may be a different object from the one in the list. A choice
  // that is empty or holds only a type finds nothing, and no card is marked.
  const picked = couponItem.find(({ id }) => id === choice.id)
  const press = (coupon: CheckoutCouponItem) => {
    // The notice compares the pressed coupon with the one picked so far, and delivery coupons give
    // none. From a stackable coupon to one that isn't, it says the promotions are lost; between
    // two of the same sort there is nothing to say.
    if (stackable && !isCarriageCoupon(coupon)) Toast.show(stackNotice(picked, coupon) ?? '')
    onChange(afterPress(choice, coupon))
  }
  // When the order has no coupon that excludes promotions, nothing is set apart and all cards stay
  // in one group.
  const isApart = (coupon: CheckoutCouponItem) => stackable && !coupon.stackable
  const card = (coupon: CheckoutCouponItem) => (
    <CouponCardItem
      key={coupon.id}
      coupon={coupon}
      type={couponControls.TICK}
      showDesc={false}
      selected={coupon === picked}
      customCouponTag={hasTag && !isApart(coupon) ? pictures.couponStacksTag : undefined}
      customCouponTagStyle={styles.tag}
      onItemPress={() => press(coupon)}
    />
  )
  const apart = couponItem.filter(isApart)
  return (
    <View style={styles.cards}>
      {couponItem.filter((coupon) => !isApart(coupon)).map(card)}
      {apart.length > 0 && <Text style={texts.note}> 以下券与促销活动互斥（选用将不享受活动优惠）</Text>}
      {apart.map(card)}
    </View>
  )
}

function CouponBlock({ title, startsOpen, ...list }: CouponKindListProps & { title: string; startsOpen: boolean }) {
  // startsOpen counts only for the first render; after that the shopper's presses decide.
  const [isOpen, setIsOpen] = useState(startsOpen)
  const reduction = getReduceAmount(list.choice)
  // Has to stay below useState, because hooks must run in the same order on every render, also
  // when the list is empty.
  if (!list.couponItem.length) return null
  return (
    <>
      <Row label={title} onPress={() => setIsOpen(!isOpen)}>
        <Text style={[texts.red, !reduction && styles.gold]}>{reduction > 0 ? readable`-¥${reduction}` : '可选'}</Text>
        <View style={isOpen ? styles.up : styles.down}>
          <Arrow />
        </View>
      </Row>
      {isOpen && <CouponKindList {...list} />}
    </>
  )
}

export interface CouponChooserProps {
  /** Every usable coupon. */
  list?: CheckoutCouponItem[]
  carriageCoupons: CheckoutCouponItem[]
  goodsCoupons: CheckoutCouponItem[]
  currentCoupon?: CouponChoice[]
  /** Some goods coupon excludes promotions. */
  stackable?: boolean
  /**
   * Both places are filled even if nothing is picked: a choice may be {} or, after a coupon was
   * dropped, just its type.
   */
  onCouponSelected: (choice: [carriage: CouponChoice, goods: CouponChoice]) => void
}

/** An order takes one coupon for delivery and one for goods. Only "确定" hands the choice back. */
export function CouponChooser(props: CouponChooserProps) {
  const { list = [], carriageCoupons, goodsCoupons, currentCoupon = [], stackable = false } = props
  // The drafts start from the last current coupon of each kind, or {} if there is none. Later
  // changes of currentCoupon don't reach an open sheet.
  const [carriageItem, setCarriageItem] = useState(currentCoupon.filter(isCarriageCoupon).at(-1) ?? {})
  const [goodsItem, setGoodsItem] = useState(currentCoupon.filter((one) => !isCarriageCoupon(one)).at(-1) ?? {})
  const total = MathUtil.add(getReduceAmount(goodsItem), getReduceAmount(carriageItem))
  const hasBothKinds = carriageCoupons.length > 0 && goodsCoupons.length > 0
  // The tag invites the shopper to add a coupon of the kind still lacking one. If both kinds have
  // coupons and a goods coupon of ¥80 is picked, the goods cards lose the tag and the delivery
  // cards keep it until one of them is picked.
  const kind = (couponItem: CheckoutCouponItem[], choice: CouponChoice, onChange: (choice: CouponChoice) => void) => {
    return { couponItem, choice, onChange, stackable, hasTag: hasBothKinds && !getReduceAmount(choice) }
  }

  const onCouponSubmit = () => {
    props.onCouponSelected([carriageItem, goodsItem])
    hideModal()
  }
  return (
    <Sheet
      title={`可用优惠券(${list.length})`}
      confirmNote={list.length ? readable`(共省¥${total})` : undefined}
      onClose={() => hideModal()}
      onConfirm={onCouponSubmit}
    >
      {list.length ? (
        <ScrollView contentContainerStyle={styles.blocks}>
          <CouponBlock
            title="运费券"
            startsOpen={carriageCoupons.length === 1}
            {...kind(carriageCoupons, carriageItem, setCarriageItem)}
          />
          <CouponBlock title="商品券" startsOpen {...kind(goodsCoupons, goodsItem, setGoodsItem)} />
        </ScrollView>
      ) : (
        <NoCoupons />
      )}
    </Sheet>
  )
}

const styles = StyleSheet.create({
  blocks: { paddingHorizontal: getPt(32), paddingBottom: getPt(16) },
  cards: { gap: getPt(20), marginBottom: getPt(8) },
  tag: { width: getPt(76), height: getPt(76) },
  gold: { color: Colors.color_D49C46 },
  up: { transform: [{ rotate: '-90deg' }] },
  down: { transform: [{ rotate: '90deg' }] }
})
