/*
 * Draws the bar at the foot of a scheme: an optional line about the discount ladder, the total
 * with a link to the chosen products, and the buttons to save and to buy. It holds no state;
 * prices, counts and callbacks all come in as props, and `Total` gets the same props to choose
 * between a waiting notice, a missing price and an amount.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { Price } from '../../kit/cards/Price'
import { GradientButton } from '../../kit/controls/GradientButton'
import { LoadingIcon } from '../../kit/status/LoadingIcon'
import arrow from '../../sources/icons/arrow-down.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { NO_PRICE, type PriceTexts } from '../store/SchemeEstimate'

interface SchemeBottomBarProps extends PriceTexts {
  /**
   * Shown in the label of the buy button and also its switch: at 0 the button is disabled, while
   * saving stays possible.
   */
  totalValid: number
  isCalculating: boolean
  checkSelected: () => void
  saveScheme: () => void
  goToPay: () => void
}

/**
 * Serves as the line height of the one-line ladder text and so sets the height of that strip. It
 * is exported, so code that reckons with the strip can use the same value.
 */
export const LADDER_HEIGHT = getPt(62)

/**
 * While a calculation runs, the notice takes the place of both prices, so no outdated amount is
 * shown next to it.
 */
function Total({ totalPrice, discountPrice, isCalculating }: SchemeBottomBarProps) {
  if (isCalculating)
    return (
      <View style={styles.calculating}>
        <LoadingIcon iconType="red" />
        <Text style={styles.red}>优惠计算中…</Text>
      </View>
    )
  // `NO_PRICE` is a text, not an amount, so it is printed as it is and doesn't go through `Price`.
  // An empty `discountPrice` leaves the total alone on the line.
  return (
    <Text numberOfLines={1} style={styles.total}>
      合计：
      {totalPrice === NO_PRICE ? (
        <Text style={styles.red}>{NO_PRICE}</Text>
      ) : (
        <Price value={totalPrice} size={34} signSize={24} />
      )}
      {discountPrice ? <Text style={styles.discount}>{`   ${discountPrice}`}</Text> : null}
    </Text>
  )
}

export function SchemeBottomBar(props: SchemeBottomBarProps) {
  // An empty `ladderDes` removes its strip, which makes the bar lower by `LADDER_HEIGHT`.
  const { totalValid, ladderDes, checkSelected, saveScheme, goToPay } = props
  return (
    <View style={styles.bar}>
      {ladderDes ? (
        <Text numberOfLines={1} style={styles.ladder}>
          {ladderDes}
        </Text>
      ) : null}
      <View style={styles.row}>
        <Total {...props} />
        <TouchableOpacity hitSlop={getPt(16)} style={styles.selected} onPress={checkSelected}>
          <Text style={styles.selectedText}>查看已选</Text>
          <Image source={arrow} style={styles.arrow} />
        </TouchableOpacity>
      </View>
      <View style={styles.row}>
        <GradientButton desc="保存方案" onPress={saveScheme} />
        <GradientButton
          desc={readable`立即购买(${totalValid}件商品)`}
          colorArr={[Colors.color_FF7070, Colors.priceRed]}
          enable={totalValid > 0}
          containerStyle={styles.buy}
          onPress={goToPay}
        />
      </View>
    </View>
  )
}

/**
 * The bottom inset is added to the padding, so the buttons stay clear of the screen's edge while
 * the white background reaches it. `whiteSpace: 'pre'` keeps the three spaces before the discount,
 * which would otherwise collapse into one; spreading it as a plain object gets it past the check
 * of the style types.
 */
const styles = StyleSheet.create({
  bar: { paddingBottom: getPt(16) + screen.bottomInset, backgroundColor: Colors.white },
  ladder: {
    paddingHorizontal: getPt(32),
    fontSize: FontSizes.f24,
    lineHeight: LADDER_HEIGHT,
    color: Colors.color_CE8333,
    backgroundColor: Colors.color_FFF7E5
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: getPt(20), height: getPt(88), paddingHorizontal: getPt(32) },
  calculating: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: getPt(12) },
  red: { fontSize: FontSizes.f26, color: Colors.priceRed },
  total: { flex: 1, fontSize: FontSizes.f26, color: Colors.text.titleGray },
  discount: { fontSize: FontSizes.f22, color: Colors.text.contentGrayLight, ...({ whiteSpace: 'pre' } as object) },
  selected: { flexDirection: 'row', alignItems: 'center' },
  selectedText: { fontSize: FontSizes.f24, color: Colors.brand },
  arrow: { width: getPt(32), height: getPt(32), tintColor: Colors.brand },
  buy: { flex: 1 }
})
