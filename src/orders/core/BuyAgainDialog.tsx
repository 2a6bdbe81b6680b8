/*
 * Shows the goods of an order that can be bought again, inside the frame of `AbstractDialog`. A
 * single article gets a full row with name, attributes and price, several share a strip of
 * thumbnails. The data comes in through the props, and nothing here changes it or closes the
 * dialog.
 */
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { AbstractDialog } from '../../kit/modal/AbstractDialog'
import { DialogTitle } from '../../kit/modal/DialogTitle'
import { StyleSheet } from '../../toolkit'
import { PurchaseListThumbnails } from './GoodsThumbnails'
import { OrderGoodsItem } from './OrderGoodsItem'
import type { OperationOrderSkuObj } from './orderOperations'

/** Offers what is still sold of an order. Its owner closes it. */
export class BuyAgainDialog extends AbstractDialog<{ title?: string; data: OperationOrderSkuObj[] }> {
  override renderContent() {
    const { title, data } = this.props
    // Counts entries, not pieces: one article bought three times still gets the full row. An empty
    // list leaves this undefined and goes to the thumbnails.
    const only = data.length === 1 ? data[0] : undefined
    return (
      <>
        {title ? <DialogTitle title={title} titleStyle={styles.title} /> : null}
        {only ? (
          <OrderGoodsItem
            img={only.img}
            imgSize={140}
            name={only.skuName}
            attrs={only.attrs}
            price={readable`¥${only.price}`}
            style={styles.goods}
          />
        ) : (
          <PurchaseListThumbnails purchaseList={data} style={styles.goods} />
        )}
      </>
    )
  }
}

const styles = StyleSheet.create({
  title: { marginTop: getPt(48), fontSize: getPt(30) },
  goods: { alignSelf: 'stretch', padding: getPt(40) }
})
