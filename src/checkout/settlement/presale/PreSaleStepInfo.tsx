/*
 * Draws a pre-sale's two payments beside a small vertical track of two rings joined by three dots.
 * A single flag, hasOrderCode, moves the whole picture from the deposit stage to the balance
 * stage. The amounts and times are printed as they come, and no date is compared here.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { StyleSheet, Text, View } from '../../../toolkit'
import type { PreSaleData } from '../store/previewTexts'

interface PreSaleStepInfoProps {
  preSaleData: PreSaleData
  /** The deposit has been paid. */
  hasOrderCode: boolean
}

/** The two payments of a pre-sale, and which of them is due. */
export function PreSaleStepInfo({ preSaleData, hasOrderCode }: PreSaleStepInfoProps) {
  // Before the deposit, the first ring is red and hollow and the rest of the track is grey.
  // Afterwards the first ring and the dots are filled red and the second ring becomes the red
  // hollow one. The deposit text is red at both stages; the balance text turns red only at the
  // second.
  const { depositAmount, campaignDiscount, balanceAmount, balancePayStartTime, balancePayEndTime } = preSaleData
  return (
    <View style={styles.box}>
      <View style={styles.marks}>
        <View style={[styles.step, hasOrderCode ? styles.done : styles.current]} />
        {[1, 2, 3].map((dot) => (
          <View key={dot} style={[styles.dot, hasOrderCode && styles.done]} />
        ))}
        <View style={[styles.step, hasOrderCode && styles.current]} />
      </View>
      <View>
        <Text
          style={[styles.amount, styles.due]}
        >{readable`定金：¥${depositAmount}（定金可抵¥${campaignDiscount}）`}</Text>
        <Text
          style={[styles.amount, styles.balance, hasOrderCode && styles.due]}
        >{readable`尾款：¥${balanceAmount}`}</Text>
        <Text style={styles.window}>{readable`${balancePayStartTime} - ${balancePayEndTime} 支付尾款`}</Text>
      </View>
    </View>
  )
}

/**
 * The track is measured to meet the text. In design units, the first ring's centre is at 6 + 12 =
 * 18, the middle of the first 36-high line; the second's is at 6 + 88 - 12 = 82, which matches 36
 * + 28 + 18. Change the line height, the balance margin or the track height together.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    gap: getPt(16),
    height: getPt(182),
    padding: getPt(24),
    borderRadius: getPt(8),
    backgroundColor: Colors.background
  },
  marks: { alignItems: 'center', justifyContent: 'space-between', height: getPt(88), marginTop: getPt(6) },
  step: {
    width: getPt(24),
    height: getPt(24),
    borderWidth: getPt(6),
    borderRadius: getPt(12),
    borderColor: Colors.color_C8C8C8
  },
  current: { borderColor: Colors.priceRed },
  done: { borderColor: Colors.priceRed, backgroundColor: Colors.priceRed },
  dot: { width: getPt(4), height: getPt(4), borderRadius: getPt(2), backgroundColor: Colors.color_C8C8C8 },
  amount: { fontSize: FontSizes.f26, lineHeight: getPt(36), color: Colors.text.titleGray },
  balance: { marginTop: getPt(28) },
  due: { color: Colors.priceRed },
  window: { marginTop: getPt(4), fontSize: FontSizes.f22, color: Colors.text.tipsGray }
})
