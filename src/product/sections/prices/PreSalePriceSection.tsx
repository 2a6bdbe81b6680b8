/*
 * Draws the price of a pre-sale in two parts: a coloured band with the deposit, what it counts for
 * and the full price, and below it the balance with its payment window and the rules. The
 * countdown, the window and the rules each appear only when their text is present.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { Price } from '../../../kit/cards/Price'
import { pictures } from '../../../settings'
import { StyleSheet, Text, View } from '../../../toolkit'
import type { PriceUiObj } from '../../viewModels'
import { Deadline, onGround, PriceGround } from './PriceGround'

/**
 * Accepts any subset of the price fields, so each one may be undefined here.
 */
export function PreSalePriceSection(props: Partial<PriceUiObj>) {
  // A missing promotion reads as 0, while a missing oriPrice leaves the place after the sign
  // empty; a real 0 is still printed, because ?? replaces only null and undefined.
  const { deposit, promotion = 0, oriPrice, balance, preStartTime, preEndTime, preRules } = props
  // countDownDesc decides whether the countdown is drawn at all; endTime is just passed on to it.
  const { countDownDesc, endTime } = props
  return (
    <View style={styles.section}>
      <PriceGround picture={pictures.preSaleGround} color="#823FDF" height={106} style={styles.line}>
        <View>
          <View style={styles.line}>
            <Price label={'定\u2003金 '} sign="￥" value={deposit} size={36} signSize={24} style={styles.deposit} />
            <Text style={[onGround.small, styles.saving]}>{readable`可抵￥${promotion}`}</Text>
          </View>
          <Text style={onGround.small}>{readable`预售价  ￥${oriPrice ?? ''}`}</Text>
        </View>
        {countDownDesc ? <Deadline text={readable`距付${countDownDesc}`} endTime={endTime} /> : null}
      </PriceGround>
      <View style={styles.terms}>
        <View style={styles.line}>
          <Text style={styles.word}>尾款</Text>
          <Price value={balance} size={28} />
          {preStartTime ? <Text style={styles.window}>{`（${preStartTime} - ${preEndTime}）`}</Text> : null}
        </View>
        {preRules ? <Text style={styles.rules}>{preRules}</Text> : null}
      </View>
    </View>
  )
}

/**
 * The line style serves three rows: the band itself, the deposit and the balance. On the band it
 * puts the countdown beside the price texts, and the countdown's own margin then moves it to the
 * right edge.
 */
const styles = StyleSheet.create({
  section: { backgroundColor: Colors.white },
  line: { flexDirection: 'row', alignItems: 'center', gap: getPt(10) },
  deposit: { fontWeight: '600', color: Colors.white },
  saving: {
    paddingHorizontal: getPt(10),
    paddingVertical: getPt(2),
    borderRadius: getPt(6),
    backgroundColor: Colors.priceRed
  },
  terms: { gap: getPt(8), paddingHorizontal: getPt(32), paddingTop: getPt(24) },
  word: { fontSize: getPt(26), color: Colors.text.titleGray },
  window: { fontSize: getPt(26), color: Colors.text.tipsGray },
  rules: { fontSize: getPt(22), lineHeight: getPt(32), color: Colors.priceRed }
})
