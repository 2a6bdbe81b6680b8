import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, View } from '../../toolkit'
import { PurchaseListThumbnails } from '../core/GoodsThumbnails'
import { OrderGoodsItem } from '../core/OrderGoodsItem'
import type { RefundGoodsEntry } from './refundGoods'
import { skuImgStore } from './skuImgStore'

/** Fills in what a service has left out from what the shop knows of the SKU. */
export function completed(entry: RefundGoodsEntry): RefundGoodsEntry {
  const known = skuImgStore.skuImageObj[entry.key]
  return {
    ...entry,
    name: entry.name || known?.name,
    mainImg: entry.mainImg || known?.img,
    specification: entry.specification || known?.attrs || ''
  }
}

/** The goods at the head of an after-sales form: one as a row, several as thumbnails. */
export const RefundGoodsBlock = observer(function RefundGoodsBlock({ goods }: { goods: RefundGoodsEntry[] }) {
  const entries = goods.map(completed)
  const [first] = entries
  if (!first) return null
  return (
    <View style={styles.block}>
      {entries.length > 1 ? (
        <PurchaseListThumbnails purchaseList={entries} />
      ) : (
        <OrderGoodsItem imgSize={160} img={first.mainImg} name={first.name} attrs={first.specification} />
      )}
    </View>
  )
})

const styles = StyleSheet.create({ block: { marginTop: getPt(16), padding: getPt(32), backgroundColor: Colors.white } })
