/*
 * Draws a strip with a text that fits the order's status, and puts the children over its lower
 * edge. The strip and the card are siblings: a negative margin pulls the card up, and because it
 * is drawn later it lies on top.
 */
import type { ReactNode } from 'react'
import { orderStatusTypes } from '../../foundation/enums/OrderEnums'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { pictures } from '../../settings'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'

interface MemberEquityBannerProps {
  /** The order's status. */
  status: number
  toPlusMemberDetailPage: () => void
  children: ReactNode
}

/**
 * Holds just the statuses with a text of their own. Any other status falls back to the text that
 * says the rights have been granted.
 */
const texts: Record<number, string | undefined> = {
  [orderStatusTypes.ORDER_CLOSE]: '开通PLUS会员，全年可省￥1944',
  [orderStatusTypes.ORDER_WAIT_PAY]: '会员权益待发放'
}

/** Stands behind the top of the card with the member's rights. */
export function MemberEquityBanner({ status, toPlusMemberDetailPage, children }: MemberEquityBannerProps) {
  return (
    <>
      <View style={styles.banner}>
        <Image source={pictures.memberRightsGround} resizeMode="stretch" style={styles.ground} />
        <Image source={pictures.memberRightsIcon} style={styles.icon} />
        <Text style={styles.text}>{texts[status] ?? '会员权益已发放'}</Text>
        <TouchableOpacity accessibilityLabel="查看会员权益" style={styles.press} onPress={toPlusMemberDetailPage} />
      </View>
      {children}
    </>
  )
}

/**
 * Used twice and must stay the same in both places: as negative margin it pulls the card over the
 * strip, as padding it keeps icon and text centred in what remains visible. Of 92 design units, 30
 * are covered and 62 stay in view.
 */
const COVERED = getPt(30)

/**
 * The press area is an empty box laid over the right end of the strip, so it shows nothing itself
 * and needs its accessibility label.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(12),
    height: getPt(92),
    marginHorizontal: getPt(24),
    marginBottom: -COVERED,
    paddingLeft: getPt(24),
    paddingBottom: COVERED,
    borderTopLeftRadius: getPt(12),
    borderTopRightRadius: getPt(12),
    overflow: 'hidden'
  },
  ground: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  icon: { width: getPt(28), height: getPt(28), tintColor: Colors.color_FFD693 },
  text: { fontSize: FontSizes.f26, color: Colors.color_FFD693 },
  press: { position: 'absolute', top: 0, right: 0, width: getPt(120), height: getPt(92) }
})
