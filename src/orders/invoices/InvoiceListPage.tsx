/*
 * Shows two tabs, orders that can still get an invoice and orders that have one or asked for it,
 * and lets the shopper apply from the first. Each tab has its own InvoiceStore. The first list
 * loads after the addresses; the second loads when its tab is shown while it is empty or marked
 * stale by needRefresh. Choosing an order puts its id in the state, which mounts the editor. The
 * editor sends through editInvoiceForm, which marks the second list as stale.
 */
import { observer } from 'mobx-react'
import type { ReactElement } from 'react'
import { InvoiceEditorDialog } from '../../checkout/invoice/InvoiceEditorDialog'
import { type InvoiceChoice, receiverTypes } from '../../checkout/invoice/invoiceForm'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { Colors } from '../../foundation/theme/Colors'
import type { Id } from '../../foundation/util/ids'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { UnderlineTabView } from '../../kit/controls/UnderlineTabView'
import { PagedListView } from '../../kit/lists/PagedListView'
import { ListSkeleton } from '../../kit/status/ListSkeleton'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import noOrders from '../../sources/states/no-orders.svg'
import { StyleSheet, View } from '../../toolkit'
import type { ListRow } from '../../toolkit/List'
import { addressStore } from '../address/addressStore'
import type { OrderRecord } from '../orderRecords'
import { createdTimeOf, InvoiceOrderCard } from './InvoiceOrderCard'
import { InvoiceStore, invoiceLists } from './InvoiceStore'
import type { InvoiceOrderRecord } from './invoiceRecords'

type Row = ListRow<InvoiceOrderRecord>

const MY_INVOICES = 1

/**
 * Hands over the time as finished text, since the detail page prints creatTime as it comes and
 * doesn't load the order itself.
 */
function openDetail(order: OrderRecord, applyId: Id) {
  reportClick(categoryConf.INVOICE_DETAIL, { OrderID: order.orderId, RequisitionNumber: applyId })
  NavigationHelper.open('InvoiceDetailPage', { applyId, creatTime: createdTimeOf(order), orderCode: order.orderCode })
}

/** One card for each application of the order. */
function renderInvoices({ item: { order, invoiceItemIdList, invoiceTypeDesc: note } }: Row) {
  // Null and an empty list both end here: the order still gets a card, but without a button,
  // because there is no application to open.
  if (!invoiceItemIdList?.length) return <InvoiceOrderCard {...{ order, note }} />
  return (
    <>
      {invoiceItemIdList.map((applyId) => (
        <InvoiceOrderCard
          key={applyId}
          {...{ order, note }}
          button={{ desc: '发票详情', onPress: () => openDetail(order, applyId) }}
        />
      ))}
    </>
  )
}

/**
 * A row stands for an order, however many cards renderInvoices draws in it, so the order's code
 * identifies it.
 */
const keyOf = ({ order }: InvoiceOrderRecord) => order.orderCode

interface InvoiceTabProps {
  tabLabel: string
  list: InvoiceStore
  renderItem: (row: Row) => ReactElement
}

/**
 * tabLabel is taken out so that it doesn't travel on to PagedListView with the other props.
 */
const InvoiceTab = ({ tabLabel: _label, ...list }: InvoiceTabProps) => (
  <PagedListView
    {...list}
    keyExtractor={keyOf}
    pull
    placeholder={<ListSkeleton />}
    empty={{ img: noOrders, desc: '没有相关订单' }}
    endText="没有更多订单了"
    statusProps={{ style: styles.white }}
  />
)

interface State {
  /** The order whose invoice is being filled in. */
  itemOrderId?: Id
}

/** The orders that can get an invoice, and the invoices that were asked for. */
@observer
class InvoiceListPage extends BasePage<{ index?: number }, State> {
  override state: State = {}

  private readonly invoiceStore = new InvoiceStore(invoiceLists.WITHOUT_INVOICE)
  private readonly myVoiceStore = new InvoiceStore(invoiceLists.INVOICED)
  /**
   * The param may come as text: '1' and 1 both open the invoices, while a missing one becomes NaN
   * and opens the first tab.
   */
  private readonly firstTab = Number(this.props.index) === MY_INVOICES ? MY_INVOICES : 0
  private tab = this.firstTab
  /**
   * Starts true so that the first visit to the invoices loads them; showTab clears it and a sent
   * application sets it again.
   */
  private needRefresh = true

  override onLoad() {
    super.onLoad()
    this.afterInteractions(async () => {
      this.showTab(this.tab)
      // The editor starts from the default address, so no order is offered before that is known.
      await addressStore.fetchList()
      this.invoiceStore.fetchList()
    })
  }

  /**
   * Remembers the tab and loads the invoices if they are needed. With needRefresh false and three
   * rows loaded, a visit asks for nothing; with no rows it asks again, so coming back retries a
   * first load that failed.
   */
  private readonly showTab = (tab: number) => {
    this.tab = tab
    if (tab !== MY_INVOICES || (!this.needRefresh && this.myVoiceStore.dataList.length > 0)) return
    this.needRefresh = false
    this.myVoiceStore.fetchList()
  }

  private applyInvoice({ orderId }: OrderRecord) {
    reportClick(categoryConf.INVOICE_APPLY, { OrderID: orderId })
    this.setState({ itemOrderId: orderId })
  }

  /** Answers whether the application was taken. */
  private readonly editInvoiceForm = oneAtATime(async ({ form, enableInvoice, orderId }: InvoiceChoice) => {
    const isTaken = await this.invoiceStore.savePreviewInvoiceForm(enableInvoice ? form : {}, orderId)
    // Set whatever the answer was, since an application may have been taken although its reply was
    // lost.
    this.needRefresh = true
    // The shopper may have turned to the invoices while the application was on its way.
    this.showTab(this.tab)
    return isTaken
  })

  private readonly renderOrder = ({ item: { order } }: Row) => (
    <InvoiceOrderCard
      order={order}
      note={order.displayStatusDesc}
      button={{ desc: '申请开票', onPress: () => this.applyInvoice(order) }}
    />
  )

  /**
   * The order's id is compared with undefined, not tested for truth, so an id of 0 would open the
   * editor too. Closing unmounts the editor, so the next order starts with a fresh one.
   */
  override renderPageContent() {
    const { itemOrderId } = this.state
    return (
      <View style={styles.page}>
        <NavigationBar title="发票管理" loading={this.myVoiceStore.isLoading} noLine style={styles.white} />
        <UnderlineTabView initialPage={this.firstTab} onTabPress={this.showTab} styles={styles.white}>
          <InvoiceTab tabLabel="未开票订单" list={this.invoiceStore} renderItem={this.renderOrder} />
          <InvoiceTab tabLabel="我的发票" list={this.myVoiceStore} renderItem={renderInvoices} />
        </UnderlineTabView>
        {itemOrderId !== undefined && (
          <InvoiceEditorDialog
            orderId={itemOrderId}
            currentAddress={addressStore.defaultAddress}
            invoiceAddressType={receiverTypes.GOODS_RECEIVER}
            closeSwitch
            source="invoice"
            editInvoiceForm={this.editInvoiceForm}
            isSending={this.editInvoiceForm.isRunning}
            hideOperation={() => this.setState({ itemOrderId: undefined })}
          />
        )}
      </View>
    )
  }
}

export default defineScene(InvoiceListPage)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  white: { backgroundColor: Colors.white }
})
