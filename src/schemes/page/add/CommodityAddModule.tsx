/*
 * Shows products as rows with check boxes, or an empty sheet when there are none. Ticks and
 * quantities aren't kept here: a row reports them through `onUpdateSku`, and they show once the
 * owner passes a new `addProductList`.
 */
import { ImageFlatList } from '../../../kit/images/ImageFlatList'
import type { SchemeSku } from '../../store/SchemeSkuUtil'
import type { SkuChange } from '../../store/schemeConfig'
import { SchemeSkuRow } from '../rows/SchemeSkuRow'
import { EmptySheet } from '../sheets/EmptySheet'

interface CommodityAddModuleProps {
  addProductList: SchemeSku[]
  onSkuItemPress: (skuId: number) => void
  onUpdateSku: (change: SkuChange) => void
}

/**
 * The id outlives the SKU object, so a row whose SKU is replaced after a tick keeps its place.
 */
const keyOf = ({ skuId }: SchemeSku) => String(skuId)

/** Products to tick. */
export function CommodityAddModule({ addProductList, onSkuItemPress, onUpdateSku }: CommodityAddModuleProps) {
  if (addProductList.length === 0) return <EmptySheet desc="该品类暂无更多商品" />
  return (
    <ImageFlatList
      listKey="CommodityAddModule"
      data={addProductList}
      keyExtractor={keyOf}
      bounces={false}
      windowSize={10}
      renderItem={({ item }) => (
        <SchemeSkuRow sku={item} showCheckRadio onItemPress={onSkuItemPress} onUpdateSku={onUpdateSku} />
      )}
    />
  )
}
