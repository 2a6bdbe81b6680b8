import { observer } from 'mobx-react'
import { useCallback, useRef } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { PressArea } from '../../kit/controls/PressArea'
import { BaseImage } from '../../kit/images/BaseImage'
import { ImageFlatList } from '../../kit/images/ImageFlatList'
import type { RendererProps } from '../../layout/container/renderer'
import type { ProductEntry, ProductVariant } from '../../layout/model/viewModels'
import { identityStore } from '../../shell/identity/identityStore'
import { EXPOSURE_KEY, exposureContainer, exposureItem } from '../../shell/statistics/exposure'
import { StyleSheet } from '../../toolkit'
import { ProductCard } from './ProductCard'

type ProductWidgetProps = Partial<RendererProps<'PRODUCT'>>

const ProductList = exposureContainer(ImageFlatList<ProductEntry>)
const SeenCard = exposureItem(ProductCard)

/** Looks of the cards by how many share a row; picture sizes in design units. */
const looks: Record<number, { type: string; side: number } | undefined> = {
  1: { type: 'horizontal', side: 220 },
  2: { type: 'primary', side: 350 },
  3: { type: 'simple', side: 230 },
  4: { type: 'simple', side: 170 }
}

interface ProductProps {
  entry: ProductEntry
  index: number
  /** How many products the widget has. */
  count: number
  numberOfRow: number
  btnDesc?: string
  onPress?: (index: number, product: ProductVariant) => void
}

/** The product as it is for this shopper: newcomers have prices of their own. */
const Product = observer(function Product(props: ProductProps) {
  const { entry, index, count, numberOfRow, btnDesc, onPress } = props
  const { isNewbie, isPlusMember } = identityStore
  const variant = isNewbie ? entry.unconsumedProduct : entry.consumedProduct
  const { type, side } = looks[numberOfRow] ?? { type: 'horizontal', side: 220 }
  const reportDatumFunc = () => ({
    reportItem: entry.exposureBuryingObj.sku_id === variant.skuId ? entry.exposureBuryingObj : undefined,
    widget_img_type: numberOfRow
  })
  return (
    <SeenCard
      statisticsConfig={{ type: EXPOSURE_KEY.PRODUCT, itemLength: count, reportDatumFunc }}
      type={type}
      imgSize={getPt(side)}
      imageStyle={numberOfRow === 1 && styles.roundPicture}
      style={[styles.card, type === 'horizontal' ? styles.wideCard : index % numberOfRow > 0 && styles.laterCard]}
      source={variant.image}
      bgImg={variant.bgImg}
      title={variant.name}
      desc={variant.desc}
      tags={isPlusMember ? variant.plusTagList : variant.tagList}
      price={variant.price}
      hasHandPriceLabel={variant.hasHandPriceLabel}
      pricePlus={variant.plusVIPPrice}
      plusText={variant.plusVIPDeduction ? readable`澜币可抵${variant.plusVIPDeduction}元` : ''}
      plusPlaceHolder={variant.plusPlaceHolder}
      sales={variant.salesVolume}
      stock={variant.stock}
      numberOfRow={numberOfRow}
      confirmText={btnDesc}
      onPress={onPress && (() => onPress(index, variant))}
    />
  )
})

const keyOf = ({ unconsumedProduct }: ProductEntry) => String(unconsumedProduct.key)

/** A picture and a grid of products, one to four in a row. */
export function ProductWidget(props: ProductWidgetProps) {
  const { itemList = [], headerImage, numberOfRow = 1, btnDesc, listKey, onItemPress, onHeaderItemPress } = props
  const count = itemList.length
  // The page hands over a new handler with every drawing, and drawing all cards again takes long.
  const latest = useRef(onItemPress)
  latest.current = onItemPress
  const press = useCallback((index: number, product: ProductVariant) => latest.current?.(index, product), [])
  const onPress = onItemPress && press
  const renderItem = useCallback(
    ({ item, index }: { item: ProductEntry; index: number }) => (
      <Product {...{ entry: item, index, count, numberOfRow, btnDesc, onPress }} />
    ),
    [count, numberOfRow, btnDesc, onPress]
  )
  if (!count) return null
  return (
    <>
      {headerImage ? (
        <PressArea style={styles.header} onPress={onHeaderItemPress}>
          <BaseImage source={headerImage} style={styles.headerPicture} />
        </PressArea>
      ) : null}
      <ProductList
        listKey={`${listKey}_innerList`}
        followPage
        windowSize={11}
        data={itemList}
        numColumns={looks[numberOfRow] ? numberOfRow : 1}
        keyExtractor={keyOf}
        renderItem={renderItem}
      />
    </>
  )
}

const styles = StyleSheet.create({
  header: { marginTop: getPt(20) },
  headerPicture: { width: getPt(710), borderRadius: getPt(12) },
  roundPicture: { borderRadius: getPt(8) },
  // The cards of a row are as high as its highest.
  card: { flexGrow: 1, marginTop: getPt(10) },
  wideCard: { width: getPt(710) },
  // A full row reaches both edges, and the last one keeps its columns.
  laterCard: { marginLeft: getPt(10) }
})
