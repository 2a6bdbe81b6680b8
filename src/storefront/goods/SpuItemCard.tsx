import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { AccentGradient } from '../../kit/cards/AccentGradient'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { ProductDescription, type ProductWords } from '../../widgets/products/ProductDescription'
import { ProductPicture } from '../../widgets/products/ProductPicture'
import { ProductTag } from '../../widgets/products/ProductTag'
import { SpuPrices, type SpuPricesProps } from './SpuPrices'

interface SpuItemCardProps extends SpuPricesProps, ProductWords {
  img?: string
  name?: string
  tags?: (string | number)[]
  /** Leaves room for the tags that a neighbour has. */
  tagPlaceHolder?: boolean
  /** 1: the stores sell the same model. */
  sameType?: number | string
  onPress?: () => void
}

const IN_STORES = '门店同款'

function Name({ name, sameType }: SpuItemCardProps) {
  const isInStores = Number(sameType) === 1
  return (
    <View style={styles.nameBlock}>
      <Text numberOfLines={2} style={styles.name}>
        {/* The name begins behind the label, and its second line below it. */}
        {isInStores && <Text aria-hidden style={styles.labelRoom}>{`${IN_STORES}\u2003`}</Text>}
        {name}
      </Text>
      {isInStores && (
        <AccentGradient style={styles.label}>
          <Text style={styles.labelText}>{IN_STORES}</Text>
        </AccentGradient>
      )}
    </View>
  )
}

function Tags({ tags = [], tagPlaceHolder }: SpuItemCardProps) {
  if (tags.length === 0 && !tagPlaceHolder) return null
  return (
    <View style={styles.tags}>
      {tags.map((tag, index) => (
        <ProductTag key={index} title={tag} />
      ))}
    </View>
  )
}

/** A product in the grids of the search and the categories. */
export function SpuItemCard(props: SpuItemCardProps) {
  const { img, stock, desc = '', points, onPress } = props
  return (
    <TouchableOpacity testID="spu" activeOpacity={0.8} style={styles.card} onPress={onPress}>
      <ProductPicture key={img} size={WIDTH} source={img} isSoldOut={stock === 0} soldOutSize={200} />
      <View style={styles.words}>
        <Name {...props} />
        <ProductDescription desc={desc} points={points} style={styles.desc} />
        <View style={styles.offer}>
          <Tags {...props} />
          <SpuPrices {...props} />
        </View>
      </View>
    </TouchableOpacity>
  )
}

const WIDTH = getPt(350)
const HALF_GAP = getPt(5)

/** For the content of a list of two columns. The cards bring the gaps between them. */
export const spuGrid = { padding: getPt(20) - HALF_GAP }

const styles = StyleSheet.create({
  card: { width: WIDTH, margin: HALF_GAP, borderRadius: getPt(12), overflow: 'hidden', backgroundColor: Colors.white },
  words: { padding: getPt(16), paddingBottom: getPt(20) },
  nameBlock: { minHeight: getPt(76) },
  name: { fontSize: FontSizes.f28, lineHeight: getPt(38), color: Colors.text.titleGray },
  labelRoom: { fontSize: FontSizes.f18, lineHeight: getPt(18), color: Colors.color_transparent },
  label: { position: 'absolute', top: getPt(6), left: 0, paddingHorizontal: getPt(6), borderRadius: getPt(4) },
  labelText: { fontSize: FontSizes.f18, lineHeight: getPt(26), color: Colors.white },
  desc: { marginTop: getPt(4), fontSize: FontSizes.f22, color: Colors.text.tipsGrayLight },
  offer: { marginTop: getPt(16) },
  // A tag that doesn't fit wraps into a second line, which is out of sight.
  tags: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-start',
    gap: getPt(6),
    rowGap: getPt(12),
    height: getPt(38),
    overflow: 'hidden'
  }
})
