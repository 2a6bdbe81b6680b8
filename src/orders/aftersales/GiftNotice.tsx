import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, Text } from '../../toolkit'

const NOTICE = '若原订单使用了赠品券，可能会涉及订单赠品退回或扣减差价，商品退还金额以实际为准。如有疑问，请联系客服'

/** Warns that a gift may lower the refund. */
export const GiftNotice = ({ lead = '' }: { lead?: string }) => <Text style={styles.notice}>{lead + NOTICE}</Text>

const styles = StyleSheet.create({
  notice: {
    paddingVertical: getPt(16),
    paddingHorizontal: getPt(32),
    fontSize: FontSizes.f24,
    lineHeight: getPt(36),
    color: Colors.color_CE8333,
    backgroundColor: Colors.color_FFF7E5
  }
})
