/*
 * Draws the newcomer price on a coloured band: a name and a tag on the first line, then the price,
 * the struck regular price and the number sold. PriceGround supplies the band with its picture and
 * colour, and onGround the text styles meant for it, so only spacing and font sizes are set here.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { Price } from '../../../kit/cards/Price'
import { pictures } from '../../../settings'
import { StyleSheet, Text, View } from '../../../toolkit'
import { Gradient } from '../../../toolkit/Gradient'
import { onGround, PriceGround } from './PriceGround'

interface NewcomerPriceSectionProps {
  newPrice?: number
  oriPrice?: number
  salesNum?: number
}

/**
 * Both defaults matter to the output. A missing regular price becomes 0 and fails the comparison,
 * so no struck price is drawn, whereas a missing sales figure is shown as 0. OrdinaryPriceSection
 * differs there and leaves a zero figure out.
 */
export function NewcomerPriceSection({ newPrice, oriPrice = 0, salesNum = 0 }: NewcomerPriceSectionProps) {
  return (
    <View style={styles.section}>
      <PriceGround
        picture={pictures.newcomerGround}
        color="#FF833D"
        height={138}
        style={[onGround.rounded, styles.band]}
      >
        <View style={styles.firstLine}>
          <Text style={[styles.name, onGround.white]}>新人价</Text>
          <Gradient colors={['#F54656', '#F63455']} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.tag}>
            <Text style={onGround.small}>仅首单可享</Text>
          </Gradient>
        </View>
        <View style={styles.prices}>
          <Price value={newPrice} size={48} signSize={24} style={[styles.price, onGround.white]} />
          {oriPrice > 0 && <Price isStruck value={oriPrice} size={26} style={onGround.white} />}
          <Text style={[styles.sold, onGround.faint]}>{readable`已售${salesNum}`}</Text>
        </View>
      </PriceGround>
    </View>
  )
}

/**
 * The automatic left margin pushes the sales figure to the right end of the line, while baseline
 * alignment sets the three font sizes on one line of writing.
 */
const styles = StyleSheet.create({
  section: { backgroundColor: Colors.white },
  band: { justifyContent: 'center', paddingTop: getPt(8) },
  firstLine: { flexDirection: 'row', alignItems: 'center', gap: getPt(12) },
  name: { fontSize: getPt(24), fontWeight: '500' },
  tag: { paddingHorizontal: getPt(12), paddingVertical: getPt(2), borderRadius: getPt(16) },
  prices: { flexDirection: 'row', alignItems: 'baseline', gap: getPt(12) },
  price: { fontWeight: '600' },
  sold: { marginLeft: 'auto', fontSize: getPt(26) }
})
