/*
 * Draws the right-hand column of a coupon card: a tick in lists where coupons are chosen,
 * otherwise a button, with a stock note below either. The colours follow the coupon's look, its
 * gold state and whether it is disabled.
 */
import type { CouponLook } from '../../foundation/enums/CouponEnums'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { BaseImage } from '../../kit/images/BaseImage'
import ticked from '../../sources/icons/selected.svg'
import unticked from '../../sources/icons/unselected.svg'
import { StyleSheet, Text, View } from '../../toolkit'
import type { CouponViewItem } from '../records/couponRecords'

/**
 * Only RECEIVE and TICK are tested for below. Any other type, or none, gives the button with the
 * coupon's own `btnDesc`.
 */
export const couponControls = { USE: 1, RECEIVE: 2, TICK: 3 } as const

/**
 * Exported because the column is placed absolutely and takes no room in the row; `CouponName` uses
 * it to keep its text clear.
 */
export const CONTROL_WIDTH = getPt(152)

export interface CouponControlProps {
  coupon: CouponViewItem
  look: CouponLook
  isGold: boolean
  /** One of `couponControls`. */
  type?: number
  /** Without it, or with `showBtn` false, there is no tick. */
  selected?: boolean
  showBtn?: boolean
  onPress: () => void
}

const FEW_LEFT = 100

/**
 * Sold out wins over any number. A stock of 99 gives 仅剩99张, while 100, 0 and a missing stock give
 * no note.
 */
function stockNote({ robClear, stock }: CouponViewItem) {
  if (robClear) return '抢光啦'
  return stock && stock < FEW_LEFT ? readable`仅剩${stock}张` : undefined
}

function Button({ coupon, look, isGold, type, onPress }: CouponControlProps) {
  const usual = isGold ? Colors.text.titleGray : look.couponTxtStyle.color
  // Being disabled changes only the colour, and it overrides gold. The press still goes to
  // `onPress`.
  const color = coupon.disabled ? (look.couponDisableStyle?.color ?? Colors.color_C8C8C8) : usual
  return (
    <CenterTouchable
      role="button"
      hitSlop={getPt(50)}
      style={[styles.button, { borderColor: color }]}
      onPress={onPress}
    >
      <Text style={[styles.caption, { color }]}>{type === couponControls.RECEIVE ? '领取' : coupon.btnDesc}</Text>
    </CenterTouchable>
  )
}

function Tick({ selected, showBtn = true }: CouponControlProps) {
  // The loose comparison catches null as well as undefined, whereas false is a real value and
  // draws the empty tick. The tick is a mere picture and does not use `onPress`.
  if (selected == null || !showBtn) return null
  return (
    <BaseImage
      source={selected ? ticked : unticked}
      size={getPt(40)}
      accessibilityLabel={selected ? '已选择' : '未选择'}
    />
  )
}

/** The right of a card: its button or its tick, and how many are left. */
export function CouponControl(props: CouponControlProps) {
  const note = stockNote(props.coupon)
  return (
    <View style={styles.control}>
      {props.type === couponControls.TICK ? <Tick {...props} /> : <Button {...props} />}
      {note ? <Text style={styles.note}>{note}</Text> : null}
    </View>
  )
}

const styles = StyleSheet.create({
  control: { position: 'absolute', top: getPt(70), right: 0, alignItems: 'center', width: CONTROL_WIDTH },
  button: { width: getPt(108), height: getPt(48), borderWidth: 1, borderRadius: getPt(24) },
  caption: { fontSize: FontSizes.f24 },
  note: { marginTop: getPt(4), fontSize: FontSizes.f18, lineHeight: getPt(26), color: Colors.text.tipsGray }
})
