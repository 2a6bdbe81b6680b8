/*
 * Draws one category of a scheme as a card: a picture if there is one, a heading with a button for
 * adding products, and a row for each SKU. It holds no state. Presses and changes go out through
 * `actions`, joined by the category or its id where the rows know only their SKU. `bySpace`
 * narrows the card and is handed on to the rows.
 */
import { memo } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { FoldArrow } from '../../../kit/controls/FoldArrow'
import { BaseImage } from '../../../kit/images/BaseImage'
import { StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import type { SkuChange } from '../../store/schemeConfig'
import type { SchemeCategory } from '../../store/schemeLists'
import { SchemeSkuRow } from './SchemeSkuRow'

/**
 * One set of handlers can serve many blocks, since each call says which category or SKU it is
 * about. Keep the object the same between renders, or the memo of the block is of no use.
 */
export interface CategoryActions {
  addCommodity(categoryId: number): void
  onUpdateSku(change: SkuChange & { categoryId: number }): void
  onDeletePress(categoryId: number, skuId: number): void
  onSkuItemPress(skuId: number): void
  onRecommendTap(category: SchemeCategory): void
}

interface SchemeCategoryBlockProps {
  category: SchemeCategory
  bySpace?: boolean
  actions: CategoryActions
}

/**
 * The memo compares props by identity. A changed SKU must therefore arrive inside a new `category`
 * object; one altered in place wouldn't be drawn.
 */
export const SchemeCategoryBlock = memo(function SchemeCategoryBlock(props: SchemeCategoryBlockProps) {
  const { category, bySpace, actions } = props
  const { categoryId, categoryName, categoryTitle, contentImgUrl, skuList } = category
  // The row key holds the index too, so a SKU that is listed twice gets two keys, such as 7_0 and
  // 7_1. The price is that a deletion gives the rows below it new keys and mounts them afresh.
  // `status` is left out of the reported change, as the rows have no check box here.
  return (
    <View style={[styles.block, bySpace && styles.narrow]}>
      {contentImgUrl ? (
        <TouchableOpacity accessibilityLabel={categoryTitle} onPress={() => actions.onRecommendTap(category)}>
          <BaseImage source={contentImgUrl} style={{ width: getPt(bySpace ? 548 : 710) }} />
        </TouchableOpacity>
      ) : null}
      <View style={[styles.head, bySpace && styles.narrowHead]}>
        <Text role="heading" numberOfLines={1} style={[styles.name, bySpace && styles.smallName]}>
          {categoryName}
        </Text>
        <TouchableOpacity hitSlop={getPt(20)} style={styles.add} onPress={() => actions.addCommodity(categoryId)}>
          <Text style={styles.addText}>添加商品</Text>
          <FoldArrow isOpen={false} />
        </TouchableOpacity>
      </View>
      {skuList.map((sku, index) => (
        <SchemeSkuRow
          key={`${sku.skuId}_${index}`}
          sku={sku}
          bySpace={bySpace}
          onItemPress={(skuId) => actions.onSkuItemPress(skuId)}
          onDeletePress={() => actions.onDeletePress(categoryId, sku.skuId)}
          onUpdateSku={({ skuId, type, quantity }) => actions.onUpdateSku({ categoryId, skuId, type, quantity })}
        />
      ))}
    </View>
  )
})

/**
 * The widths 710 and 548 are repeated for the picture in the component and have to change
 * together. `overflow` clips the picture and the rows to the round corners.
 */
const styles = StyleSheet.create({
  block: {
    alignSelf: 'center',
    width: getPt(710),
    marginBottom: getPt(20),
    paddingBottom: getPt(12),
    borderRadius: getPt(12),
    overflow: 'hidden',
    backgroundColor: Colors.white
  },
  narrow: { width: getPt(548) },
  head: { flexDirection: 'row', alignItems: 'center', gap: getPt(24), padding: getPt(32), paddingBottom: getPt(8) },
  narrowHead: { paddingHorizontal: getPt(20), paddingTop: getPt(24) },
  name: { flex: 1, fontSize: FontSizes.f30, fontWeight: 'bold', color: Colors.text.titleGray },
  smallName: { fontSize: FontSizes.f26, fontWeight: 'normal', color: Colors.text.contentGray },
  add: { flexDirection: 'row', alignItems: 'center' },
  addText: { fontSize: FontSizes.f24, color: Colors.text.contentGrayLight }
})
