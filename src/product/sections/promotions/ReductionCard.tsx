/*
 * Draws a special price in the shape of a coupon: the amount off, the rule with its period, and a
 * stub saying that it applies on ordering. The period is chosen by the server's time, as dates
 * while the end is far off and as a countdown in the last hour.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { serverNow } from '../../../foundation/util/serverNow'
import { TimeFormatUtil } from '../../../foundation/util/TimeFormatUtil'
import { HOUR } from '../../../foundation/util/time'
import { readable } from '../../../foundation/util/unreadable'
import { Price } from '../../../kit/cards/Price'
import { CountDownText } from '../../../kit/countdown/CountDownText'
import { StyleSheet, Text, View } from '../../../toolkit'

export interface ReductionCardProps {
  /** The regular price, and what the special price takes off it. */
  price?: number
  reductPrice?: number
  /** When the special price holds. */
  startTime?: number
  endTime?: number
}

const dateOf = (time: number) => TimeFormatUtil.formatTime(time, 'YYYY.MM.DD')

/**
 * The comparison is strict, so at exactly one hour before the end the dates still show. The choice
 * is made anew at each drawing.
 */
function Validity({ startTime, endTime }: ReductionCardProps) {
  // Without an end there is neither a countdown nor a range to show.
  if (!endTime) return null
  if (serverNow() > endTime - HOUR) return <CountDownText endTime={endTime} style={styles.validity} />
  // The range needs a start as well, whereas the countdown above does without one.
  return startTime ? <Text style={styles.validity}>{`${dateOf(startTime)} - ${dateOf(endTime)}`}</Text> : null
}

/** A special price, drawn like a coupon that needs no receiving. */
export function ReductionCard(props: ReductionCardProps) {
  // The defaults stand in for undefined only; a null would pass through.
  const { price = 0, reductPrice = 0 } = props
  // The regular price is cut to whole yuan in the rule but the reduction is not: 100.9 and 12.5
  // read 每满100减12.5.
  return (
    <View style={styles.card}>
      <Price sign="￥" value={reductPrice} size={52} signSize={26} decimalSize={28} />
      <View style={styles.rule}>
        <Text style={styles.ruleText}>{readable`每满${Math.floor(price)}减${reductPrice}`}</Text>
        <Validity {...props} />
      </View>
      <View style={styles.stub}>
        <Text style={styles.stubText}>下单立减</Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(24),
    height: getPt(148),
    paddingLeft: getPt(28),
    borderRadius: getPt(16),
    backgroundColor: Colors.color_FEF5F3
  },
  rule: { flex: 1, gap: getPt(8) },
  ruleText: { fontSize: getPt(28), fontWeight: '500', color: Colors.text.titleGray },
  validity: { fontSize: getPt(20), color: Colors.text.tipsGray },
  stub: {
    alignItems: 'center',
    justifyContent: 'center',
    width: getPt(164),
    height: getPt(108),
    borderLeftWidth: getPt(2),
    borderLeftColor: '#F9C9C4',
    borderStyle: 'dashed'
  },
  stubText: { fontSize: getPt(26), fontWeight: '500', color: Colors.priceRed }
})
