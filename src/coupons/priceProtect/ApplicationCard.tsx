/*
 * Renders one price protection application as a card, from its time and state down to the amounts
 * and an optional tip. Whether the application is finished decides the layout: a seal replaces the
 * status text, and the actual amount joins the estimated one. The line with the code sits inside
 * the goods when there is a product and stands alone otherwise.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { CopyButton } from '../../kit/controls/CopyButton'
import { copyText } from '../../kit/controls/copyText'
import { pictures } from '../../settings'
import { Image, StyleSheet, Text, View } from '../../toolkit'
import type { PriceProtectApplyItem } from './applyItems'
import { ProtectedGoods } from './ProtectedGoods'

/**
 * The figure is nested in the label's text, so both share one line while the number is larger.
 * Without a value only the label shows.
 */
const Amount = ({ label, value }: { label: string; value?: number }) => (
  <Text style={styles.amount}>
    {label}
    <Text style={styles.figure}>{value}</Text>
  </Text>
)

export function ApplicationCard({ item }: { item: PriceProtectApplyItem }) {
  const { code, product, time, statusText, statusTextColor, isFinished, estimateAmount, actualAmount, tip } = item
  // Built once because it has two possible places. A long code is cut to one line and shrinks to
  // leave room for the button, which still copies the whole code.
  const codeLine = (
    <View style={styles.code}>
      <Text numberOfLines={1} style={[styles.grey, styles.shrinks]}>{readable`价保编码：${code}`}</Text>
      <CopyButton onPress={() => copyText(String(code))} />
    </View>
  )
  // With an estimate of 30 and 20 paid, a finished card shows 30 in grey and 20 as the large
  // figure; an open one shows 30 large. The seal is a picture, so it carries the status as its
  // accessibility label.
  return (
    <View style={styles.card}>
      {isFinished && (
        <Image source={pictures.protectFinishedSeal} accessibilityLabel={statusText} style={styles.seal} />
      )}
      <View style={styles.head}>
        <Text style={styles.time}>{time}</Text>
        {!isFinished && <Text style={[styles.time, { color: statusTextColor }]}>{statusText}</Text>}
      </View>
      {product ? <ProtectedGoods {...product}>{codeLine}</ProtectedGoods> : codeLine}
      {isFinished ? (
        <View style={styles.amounts}>
          <Text style={styles.grey}>{readable`预计补偿总额：¥${estimateAmount}`}</Text>
          <Amount label="实际补偿总额：¥" value={actualAmount} />
        </View>
      ) : (
        <Amount label="预计补偿总额：¥" value={estimateAmount} />
      )}
      {tip && <Text style={styles.tip}>{tip}</Text>}
    </View>
  )
}

/**
 * The seal is positioned absolutely and takes no room in the column, whose gap spaces the other
 * parts whichever of them are present.
 */
const styles = StyleSheet.create({
  card: {
    gap: getPt(24),
    marginTop: getPt(20),
    marginHorizontal: getPt(24),
    padding: getPt(24),
    borderRadius: getPt(16),
    backgroundColor: Colors.white
  },
  seal: { position: 'absolute', top: 0, right: getPt(12), width: getPt(92), height: getPt(92) },
  head: { flexDirection: 'row', justifyContent: 'space-between' },
  time: { fontSize: FontSizes.f26, color: Colors.text.contentGrayLight },
  code: { flexDirection: 'row', alignItems: 'center', gap: getPt(16) },
  grey: { fontSize: FontSizes.f24, color: Colors.text.tipsGray },
  shrinks: { flexShrink: 1 },
  amounts: { alignItems: 'flex-end', gap: getPt(8) },
  amount: { fontSize: FontSizes.f24, textAlign: 'right', color: Colors.text.titleGray },
  figure: { fontSize: FontSizes.f32, fontWeight: '500' },
  tip: {
    padding: getPt(20),
    borderRadius: getPt(8),
    fontSize: FontSizes.f24,
    lineHeight: getPt(36),
    color: Colors.text.contentGrayLight,
    backgroundColor: Colors.background
  }
})
