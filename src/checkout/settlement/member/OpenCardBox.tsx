/*
 * Draws the settlement form's offer of a paid member card: a line about the saving, the yearly
 * price, a tick and a link to the service agreement. It keeps no state of its own: the status
 * passed in decides both the tick and which saving is read, and a press on the tick merely calls
 * back. The band therefore looks different only after its parent renders it again with another
 * status.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { Price } from '../../../kit/cards/Price'
import { pictures } from '../../../settings'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { MemberMark, PAGE_INSET, SECTION_GAP, SECTION_INSET, SECTION_RADIUS, Tick } from '../rows/parts'
import { memberOpenCardStatusConfig } from '../store/CheckoutMemberHandler'

/** Yuan. */
interface OpenCardBoxProps {
  /**
   * Compared with SHOW_SELECTED alone: any other value draws the band as not chosen, so leaving
   * the band out altogether is up to the parent.
   */
  showMemberOpenCardStatus: number
  memberCardPrice?: number | null
  /** What the card would save on this order. */
  reduceAmount?: number | null
  /** What it saves once it is chosen. */
  memberDiscount?: number | null
  onChangeSelect: () => void
  onServicePress: () => void
}

const memberTick = { on: pictures.memberTicked, off: pictures.memberUnticked }
/**
 * Widens the touch area around the small underlined link without changing the layout.
 */
const linkReach = { left: getPt(10), right: getPt(10), top: getPt(20), bottom: getPt(20) }

/** The band on which the ZODA card is added to the order. */
export function OpenCardBox(props: OpenCardBoxProps) {
  const isChosen = props.showMemberOpenCardStatus === memberOpenCardStatusConfig.SHOW_SELECTED
  // The figure follows the choice, and null or undefined counts as 0, which swaps the saving for
  // the general sentence about benefits. With reduceAmount 12 and memberDiscount null, the
  // unticked band offers 12, while the ticked one shows the general sentence until a discount is
  // passed in.
  const saving = (isChosen ? props.memberDiscount : props.reduceAmount) ?? 0
  return (
    <View style={styles.band}>
      <Image source={pictures.openCardGround} style={styles.ground} />
      <View style={styles.top}>
        <MemberMark />
        {saving > 0 ? (
          <Text style={styles.saving}>
            {isChosen ? '会员本单已减' : '会员本单可减'}
            <Price sign="￥" value={saving} size={32} signSize={20} />, 再享8大权益
          </Text>
        ) : (
          <Text style={styles.saving}>开卡立享会员8大权益</Text>
        )}
        <Text style={styles.price}>{readable`¥${props.memberCardPrice}/年`}</Text>
        <Tick label="开通会员" isOn={isChosen} looks={memberTick} hitSlop={getPt(40)} onPress={props.onChangeSelect} />
      </View>
      <View style={styles.terms}>
        <Text style={styles.small}>开通后不支持会员费退款，开卡即同意</Text>
        <TouchableOpacity hitSlop={linkReach} onPress={props.onServicePress}>
          <Text style={[styles.small, styles.link]}>会员服务协议</Text>
        </TouchableOpacity>
      </View>
    </View>
  )
}

/**
 * `ground` fills the band and is its first child, so the later children are painted over it;
 * `overflow: 'hidden'` on `band` cuts the picture to the rounded corners.
 */
const styles = StyleSheet.create({
  band: {
    gap: getPt(14),
    marginHorizontal: PAGE_INSET,
    marginBottom: SECTION_GAP,
    padding: SECTION_INSET,
    borderRadius: SECTION_RADIUS,
    overflow: 'hidden'
  },
  ground: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  top: { flexDirection: 'row', alignItems: 'center', gap: getPt(10), minHeight: getPt(46) },
  saving: { flex: 1, fontSize: FontSizes.f24, fontWeight: 'bold', color: Colors.color_563918 },
  price: { fontSize: FontSizes.f26, fontWeight: 'bold', color: Colors.color_563918 },
  terms: { flexDirection: 'row' },
  small: { fontSize: FontSizes.f22, color: Colors.color_A15849 },
  link: { color: Colors.priceRed, textDecorationLine: 'underline' }
})
