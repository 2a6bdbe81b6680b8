/*
 * Lists what was bought in one card and the member's rights in a second one under a banner. Both
 * lists pass through renderLines, which gets texts, protection line and button from the functions
 * of goodsLine for the order and its line. Presses go to three places: after-sales matters to
 * AfterSalesEntry, logistics to the page's operate, and price protection to the page's own
 * handler.
 */
import { observer } from 'mobx-react'
import { getPt } from '../../foundation/theme/Theme'
import { serverNow } from '../../foundation/util/serverNow'
import { openMemberCenter } from '../../product/sections/openMemberCenter'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { StyleSheet, View } from '../../toolkit'
import { card } from '../core/cardStyle'
import { OrderGoodsItem } from '../core/OrderGoodsItem'
import type { OperationType } from '../core/orderOperations'
import type { OrderSkuRecord } from '../orderRecords'
import type { AfterSalesEntry } from './AfterSalesEntry'
import { GiftBlock } from './GiftBlock'
import { goodsTextsOf, lineButtonOf, protectionLineOf } from './goodsLine'
import { MemberEquityBanner } from './MemberEquityBanner'
import type { OrderDetailStore } from './OrderDetailStore'

interface GoodsSectionProps {
  store: OrderDetailStore
  afterSales: AfterSalesEntry
  operate: (type: OperationType) => void
  onPriceProtectPress: (line: OrderSkuRecord) => void
}

/** The goods with their gifts, and below them the member's rights. */
export const GoodsSection = observer(function GoodsSection({
  store,
  afterSales,
  operate,
  onPriceProtectPress
}: GoodsSectionProps) {
  const { orderSkuList, orderGiftSkuList, equalitySkuList, isRecharge } = store
  const order = store.order.baseInfo
  // Everything below needs the order itself, so nothing is drawn until one has come.
  if (!order) return null

  // The names are the values that lineButtonOf gives as action, and the button's press looks its
  // function up by them. A new action there needs an entry here.
  const actions = {
    apply: (line: OrderSkuRecord) => afterSales.refund(line),
    seeRefund: ({ skuId }: OrderSkuRecord) => afterSales.goCheckRefund(String(order.orderCode), skuId),
    seeService({ skuId }: OrderSkuRecord) {
      reportClick(categoryConf.ORDER_DETAIL_SERVICE_DETAIL, { order_id: order.orderId, sku_id: skuId })
      // This opens the logistics of the whole order, as the button in the bar would; the line
      // counts for the click report alone.
      operate('LOGISTICS')
    }
  }
  // The place serves as key because one SKU may stand in several lines.
  const renderLines = (lines: OrderSkuRecord[], isMemberRight: boolean) =>
    lines.map((line, place) => {
      // May be undefined; the item then gets neither a button text nor a press handler.
      const button = lineButtonOf(order, line)
      // The protection line is worked out for the server's time at this render. Lines of a
      // recharge order get no press handler, so they don't lead to a details page.
      return (
        <OrderGoodsItem
          key={place}
          {...goodsTextsOf(order, line, isMemberRight)}
          {...protectionLineOf(order, line, serverNow())}
          btnDesc={button?.text}
          onBtnPress={button && (() => actions[button.action](line))}
          onItemPress={isRecharge ? undefined : () => NavigationHelper.open('DetailsPage', { skuId: line.skuId })}
          onPriceProtectPress={() => onPriceProtectPress(line)}
        />
      )
    })
  // The first card also appears for an order that has gifts but no goods lines. An empty list of
  // rights leaves out the banner together with its card.
  return (
    <>
      {orderSkuList.length + orderGiftSkuList.length > 0 && (
        <View style={[card, styles.lines]}>
          {renderLines(orderSkuList, false)}
          <GiftBlock gifts={orderGiftSkuList} />
        </View>
      )}
      {equalitySkuList.length > 0 && (
        <MemberEquityBanner
          status={order.displayStatus}
          toPlusMemberDetailPage={() => {
            reportClick(categoryConf.ORDER_DETAIL_ABOUT_PLUS, { order_id: order.orderId })
            openMemberCenter()
          }}
        >
          <View style={[card, styles.lines]}>{renderLines(equalitySkuList, true)}</View>
        </MemberEquityBanner>
      )}
    </>
  )
})

const styles = StyleSheet.create({
  lines: { gap: getPt(28), padding: getPt(24) }
})
