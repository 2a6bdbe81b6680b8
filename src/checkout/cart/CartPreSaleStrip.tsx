/*
 * Lists the pre-sale goods of the cart in a box of their own, each with its picture, name and a
 * button. A press is handed to the owner together with its line; nothing here selects, counts or
 * orders the goods. The data is only read, so the strip follows whatever list it is given.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { GradientButton } from '../../kit/controls/GradientButton'
import { BaseImage } from '../../kit/images/BaseImage'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import type { CartCommodity } from './model/viewModel'

interface CartPreSaleStripProps {
  /**
   * May be missing or empty; both hide the strip.
   */
  preSaleList?: CartCommodity[]
  /**
   * Gets the whole line, not just its sku id.
   */
  activityTap: (line: CartCommodity) => void
}

/**
 * The button and the entry around it share one handler, so a press on either leads to the same
 * place. Without a picture the frame is left out together with its pre-sale mark, and the text
 * takes the full width.
 */
function Entry({ line: { name, pic }, onPress }: { line: CartCommodity; onPress: () => void }) {
  return (
    <TouchableOpacity style={styles.entry} onPress={onPress}>
      {pic ? (
        <View style={styles.frame}>
          <BaseImage needDefault source={pic} size={getPt(176)} />
          <Text style={styles.mark}>预售</Text>
        </View>
      ) : null}
      <View style={styles.side}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        <View style={styles.foot}>
          <Text style={styles.note}>预售商品需从详情页下单</Text>
          <GradientButton
            desc="去看看"
            containerStyle={styles.button}
            textStyle={styles.buttonText}
            onPress={onPress}
          />
        </View>
      </View>
    </TouchableOpacity>
  )
}

/** Pre-sale goods lie in the cart, but can't be ordered from it. */
export function CartPreSaleStrip({ preSaleList, activityTap }: CartPreSaleStripProps) {
  // Without this an empty cart section would still show its title.
  if (!preSaleList?.length) return null
  return (
    <View style={styles.box}>
      <Text style={styles.title}>活动商品</Text>
      {preSaleList.map((line) => (
        <Entry key={`${line.skuId}_activity`} line={line} onPress={() => activityTap(line)} />
      ))}
    </View>
  )
}

/**
 * The height of an entry fits its picture: 240 less a padding of 32 above and below leaves 176,
 * the size of the image. Change these three together. The mark is a band across the foot of the
 * picture, cut to its round corners by `frame`.
 */
const styles = StyleSheet.create({
  box: {
    marginHorizontal: getPt(20),
    marginBottom: getPt(20),
    paddingHorizontal: getPt(24),
    borderRadius: getPt(10),
    backgroundColor: Colors.white
  },
  title: { marginTop: getPt(26), fontSize: FontSizes.f30, fontWeight: 'bold', color: Colors.text.titleGray },
  entry: { flexDirection: 'row', gap: getPt(24), height: getPt(240), paddingVertical: getPt(32) },
  frame: { borderRadius: getPt(8), overflow: 'hidden' },
  mark: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    fontSize: FontSizes.f24,
    lineHeight: getPt(32),
    textAlign: 'center',
    color: Colors.white,
    backgroundColor: 'rgba(238, 51, 51, 0.75)'
  },
  side: { flex: 1, justifyContent: 'space-between' },
  name: { marginTop: getPt(4), fontSize: FontSizes.f26, color: Colors.text.titleGray },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  note: { fontSize: FontSizes.f24, color: Colors.text.tipsGray },
  button: { minWidth: getPt(146), height: getPt(62) },
  buttonText: { fontSize: FontSizes.f26 }
})
