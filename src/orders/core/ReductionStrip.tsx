import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { CountDownBoxes, type CountDownBoxesProps } from '../../kit/countdown/CountDownBoxes'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import { StyleSheet, Text, View } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'

export interface ReductionStripProps extends CountDownBoxesProps {
  /** In yuan. */
  preferentialDiscount?: number | null
  /** The server's time in the reply that brought the reduction. */
  serviceTime?: number
}

/** Judged by the server's time of the data, so the strip stays at its end until the owner has new data. */
export const hasReduction = ({ preferentialDiscount, endTime, serviceTime }: ReductionStripProps) =>
  Boolean(preferentialDiscount && endTime && serviceTime && endTime > serviceTime)

/** A reduction of a goods line that runs out. */
export function ReductionStrip({ preferentialDiscount, theme = 'red', endTime, onTimerEnd }: ReductionStripProps) {
  const yuan = Math.floor(preferentialDiscount ?? 0)
  return (
    <View style={styles.strip}>
      <Gradient colors={[Colors.color_FEE5E5, Colors.white]} start={LEFT} end={RIGHT} style={styles.pill}>
        <BaseImage source={pictures.orderPromotion} size={getPt(32)} style={styles.icon} />
        <Text style={[styles.text, styles.bold]}>满减</Text>
        <Text style={[styles.text, styles.left]}>{' | 还剩'}</Text>
        <CountDownBoxes {...{ endTime, onTimerEnd, theme }} />
      </Gradient>
      {yuan !== 0 && <Text style={styles.text}>{readable`立减 ¥${yuan}`}</Text>}
    </View>
  )
}

const LEFT = { x: 0, y: 0.5 }
const RIGHT = { x: 1, y: 0.5 }

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', flexWrap: 'wrap', flexShrink: 1, alignItems: 'center', gap: getPt(8) },
  pill: { flexDirection: 'row', alignItems: 'center', padding: getPt(4), borderRadius: getPt(20) },
  icon: { marginRight: getPt(6) },
  text: { fontSize: FontSizes.f22, color: Colors.priceRed },
  bold: { fontWeight: '500' },
  left: { marginRight: getPt(6) }
})
