/*
 * Provides the bar at the foot of an order form, with the amount due and the pay button, and a
 * separate notice about price protection. Neither does any pricing: the parent decides the amount
 * and whether paying is possible.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { Price } from '../../../kit/cards/Price'
import { GradientButton } from '../../../kit/controls/GradientButton'
import { StyleSheet, Text, View } from '../../../toolkit'
import { screen } from '../../../toolkit/screen'
import { texts } from './parts'

interface PayBarProps {
  /** What is being paid, where it isn't the whole price. */
  part?: string
  /** Undefined until the order has been priced. */
  amount?: number
  /**
   * Not derived from `amount`, so the parent must keep it false itself while the order can't be
   * paid.
   */
  enable: boolean
  onPress: () => void
}

/** The foot of an order form. */
export function PayBar({ part = '', amount, enable, onPress }: PayBarProps) {
  // `part` is set into the label: "定金" gives "应付定金：", and without it the label is "应付：".
  return (
    <View style={styles.bar}>
      <View>
        <Price label={<Text style={texts.plain}>{`应付${part}：`}</Text>} value={amount} size={40} signSize={28} />
      </View>
      <GradientButton desc="去支付" enable={enable} onPress={onPress} />
    </View>
  )
}

export const PriceProtectNotice = () => (
  <Text style={styles.notice}>恭喜！本单指定商品可享《价格保护》尊贵服务，放心下单！</Text>
)

/**
 * The bottom inset is added to the normal padding, so the button clears the screen's lower edge.
 * It is read once, when the module loads.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: getPt(32),
    paddingTop: getPt(14),
    paddingBottom: getPt(14) + screen.bottomInset,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.lineBorder,
    backgroundColor: Colors.white
  },
  notice: {
    paddingHorizontal: getPt(32),
    paddingVertical: getPt(14),
    fontSize: FontSizes.f24,
    color: Colors.color_CE8333,
    backgroundColor: Colors.color_FFF7E5
  }
})
