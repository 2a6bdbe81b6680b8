/*
 * Draws one product as a pressable row: the picture on the left, and beside it the name, the tags
 * and a strip with the price. It keeps no state and leaves the press to its caller.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { Price } from '../../../kit/cards/Price'
import { BaseImage } from '../../../kit/images/BaseImage'
import { pictures } from '../../../settings'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import type { GuessLikeItem } from '../../../widgets/guessLike/GuessLikeHandler'
import { ProductTag } from '../../../widgets/products/ProductTag'

/**
 * A price that is missing, empty or 0 leaves out the amount, while the label under it stays. The
 * tags are keyed by position, so equal tags don't clash.
 */
export function ProductLine({ product, onPress }: { product: GuessLikeItem; onPress: () => void }) {
  const { mainImg, name, tagList, price } = product
  return (
    <TouchableOpacity style={styles.line} onPress={onPress}>
      <BaseImage needDefault source={mainImg} resizeMode="cover" style={styles.picture} />
      <View style={styles.facts}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        <View style={styles.tags}>
          {tagList.map((tag, index) => (
            <ProductTag key={index} title={tag} />
          ))}
        </View>
        <View style={styles.strip}>
          <Image source={pictures.videoPriceGround} resizeMode="stretch" style={styles.ground} />
          <View style={styles.amount}>
            {price ? <Price value={price} size={32} signSize={22} style={styles.price} /> : null}
            <Text style={styles.estimated}>预估价</Text>
          </View>
          <Text style={styles.look}>查看</Text>
          <Image source={pictures.videoPriceArrow} style={styles.arrow} />
        </View>
      </View>
    </TouchableOpacity>
  )
}

/**
 * The auto margin pushes the strip to the lower edge of the facts, level with the picture. In
 * getPt units, a name of two lines takes 80, the strip 84 and the two gaps 16, which leaves 40 of
 * the picture's 220 for tags; more tags make the row taller. The ground is absolute and comes
 * first in the strip, so the words lie over it.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: getPt(24), paddingHorizontal: getPt(33), paddingBottom: getPt(32) },
  picture: { width: getPt(220), height: getPt(220), borderRadius: getPt(16), backgroundColor: Colors.background },
  facts: { flex: 1, gap: getPt(8) },
  name: { fontSize: FontSizes.f28, lineHeight: getPt(40), fontWeight: '500', color: Colors.text.titleGray },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: getPt(8) },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    height: getPt(84),
    marginTop: 'auto',
    paddingHorizontal: getPt(20)
  },
  ground: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  amount: { flex: 1 },
  price: { lineHeight: getPt(38) },
  estimated: { fontSize: FontSizes.f20, lineHeight: getPt(26), color: Colors.priceRed },
  look: { fontSize: FontSizes.f28, fontWeight: '500', color: Colors.white },
  arrow: { position: 'relative', width: getPt(28), height: getPt(28) }
})
