/*
 * Chooses the bar at the bottom of a product page and joins its buttons to the page's actions and
 * statistics. One set of props is built for both kinds of bar, and the view type decides which of
 * them gets it. Only the ordinary bar also receives the estimated prices. Until the buttons are
 * ready, a skeleton of the same height holds the place, so the page doesn't jump.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { StyleSheet, View } from '../../toolkit'
import { BarSkeleton } from '../components/DetailsSkeleton'
import { type OperationType, pageViewType } from '../tables'
import { BAR_HEIGHT, DetailsBottomTip, DetailsFooterBar, type FooterBarProps, PreSaleFooterBar } from './bottomBars'
import type { PartProps } from './partProps'
import { reportOperation, reportPress } from './statistics'

interface Props extends PartProps {
  openSkuSheet: (type: OperationType) => void
  onlineService: () => void
}

/** The bar that suits the SKU, and the tip above it. They wait with the text, and until it is known who is shopping. */
export const DetailsFooter = observer(function DetailsFooter({ stores, uiObj, openSkuSheet, onlineService }: Props) {
  const { detailsStore: store, estimatedBuyPriceStore: estimate } = stores
  const { buttonConfig, bottomTipUiObj } = uiObj
  if (!buttonConfig.isShow || !stores.wait.isOver) return <BarSkeleton style={styles.room} />
  // The button settings are spread first; the stock and handlers that follow replace anything of
  // the same name in them.
  const bar: FooterBarProps = {
    ...buttonConfig,
    hasStock: store.hasStock,
    onlineService() {
      reportClick(categoryConf.CLICK_RODIZEDEZ_PRODUCTDETAILS_CUSTOMER_SERVICE, {})
      onlineService()
    },
    goShoppingCart: () => reportPress(store, categoryConf.DETAIL_TO_SHOPCART),
    // The same handler serves every purchase button of the bar. The type tells the sheet what to
    // do, and 'bar' tells the statistics where the press was made.
    openSpecificationDialog(type) {
      openSkuSheet(type)
      reportOperation(store, type, 'bar')
    }
  }
  // The tip needs the server's product, not just a stored copy, as well as stock and no reason
  // against buying. The bar itself doesn't wait for this.
  const canBeBought = store.isTrueData && store.hasStock && !buttonConfig.disabledText
  return (
    <View>
      {bottomTipUiObj.isShowTip && canBeBought && <DetailsBottomTip {...bottomTipUiObj} />}
      {store.detailsViewType === pageViewType.PRE_SALE_GOODS ? (
        <PreSaleFooterBar {...bar} />
      ) : (
        <DetailsFooterBar
          {...bar}
          attractPrice={estimate.attractPrice}
          estimatedBuyPrice={estimate.estimatedBuyPrice}
        />
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  room: { height: BAR_HEIGHT, backgroundColor: Colors.white }
})
