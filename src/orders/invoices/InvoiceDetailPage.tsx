/*
 * Shows one invoice application: its state in the head, then cards with the order, the invoice
 * and, where it is mailed, the waybill. The application comes from the page's own
 * InvoiceDetailStore by applyId, while the order's code and time come ready-made in the page's
 * params. The store decides what is drawn: an error takes the whole page, a missing detail shows a
 * skeleton, and an issued electronic invoice adds a button that opens its document. One scroll
 * offset joins the content to the fading title bar.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import type { Id } from '../../foundation/util/ids'
import { readable } from '../../foundation/util/unreadable'
import { FadingTitleBar, followScroll } from '../../kit/bars/FadingTitleBar'
import { TopImagePageContainer } from '../../kit/bars/TopImagePageContainer'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import failed from '../../sources/invoices/failed.svg'
import issued from '../../sources/invoices/issued.svg'
import issuing from '../../sources/invoices/issuing.svg'
import ground from '../../sources/orders/head-ground.svg'
import skeleton from '../../sources/states/invoice-skeleton.svg'
import { Animated, Image, ScrollView, StyleSheet, Text, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { FailedDetail } from '../core/FailedDetail'
import { OrderOperationButton } from '../core/OrderOperationButton'
import { InvoiceDetailStore } from './InvoiceDetailStore'
import { InvoiceInfoCard } from './InvoiceInfoCard'
import { blocksOf, type InvoicedOrder, UNKNOWN } from './invoiceBlocks'
import { type InvoiceApplyDetail, invoiceStates } from './invoiceRecords'

const TITLE = '发票详情'

/**
 * The key type admits undefined because detail.status is optional. A status outside the three
 * finds no entry, and Application then draws the head with '--' and no icon.
 */
const states = new Map<number | undefined, { text: string; icon: string }>([
  [invoiceStates.ISSUING, { text: '开票中', icon: issuing }],
  [invoiceStates.ISSUED, { text: '已开票', icon: issued }],
  [invoiceStates.FAILED, { text: '开票失败', icon: failed }]
])

/**
 * Draws the loaded part of the page. blocksOf decides which cards there are and what they say; an
 * undefined postInfo leaves out the last card, and closeBottom joins the invoice's numbers to the
 * card below.
 */
function Application({ detail, order }: { detail: InvoiceApplyDetail; order: InvoicedOrder }) {
  const state = states.get(detail.status)
  const { invoiceNumAndTime, invoiceInfo, infoDetail, postInfo } = blocksOf(detail, order)
  return (
    <>
      <View style={styles.head}>
        <View style={styles.state}>
          {state && <Image source={state.icon} style={styles.icon} />}
          <Text style={styles.stateText}>{state?.text ?? UNKNOWN}</Text>
        </View>
        <Text style={styles.code}>{readable`申请单号：${detail.code || UNKNOWN}`}</Text>
      </View>
      <InvoiceInfoCard item={invoiceNumAndTime} />
      <InvoiceInfoCard item={invoiceInfo} closeBottom />
      <InvoiceInfoCard item={infoDetail} />
      {postInfo && <InvoiceInfoCard item={postInfo} />}
    </>
  )
}

/** How far an application for an invoice has come, and what it says. */
@observer
class InvoiceDetailPage extends BasePage<InvoicedOrder & { applyId?: Id }> {
  private readonly store = new InvoiceDetailStore()
  private readonly offset = new Animated.Value(0)
  /**
   * Reads this.offset while the instance is being built, so it has to stay below that field.
   */
  private readonly onScroll = followScroll(this.offset)

  override onLoad() {
    super.onLoad()
    this.afterInteractions(this.load)
  }

  /**
   * Runs for the first load and again for a retry. The error view takes the ScrollView off the
   * page, so the new one starts at the top; the offset has to go back to 0 with it, or the title
   * bar would keep the old position.
   */
  private readonly load = () => {
    this.offset.setValue(0)
    this.store.fetchData(this.props.applyId ?? '')
  }

  private readonly openDocument = () =>
    NavigationHelper.open('InvoicePaperPage', { invioceUrl: this.store.detail?.invioceUrl })

  /**
   * The space for the screen's lower edge is kept once: by the scrolled content while there is no
   * button bar, and by the bar's own padding when there is one. A change to one of the two
   * concerns the other.
   */
  override renderPageContent() {
    const { detail, isLoading, hasDocument, errorMsg } = this.store
    if (errorMsg) return <FailedDetail title={TITLE} onRetry={this.load} />
    return (
      <View style={styles.page}>
        <ScrollView
          bounces={false}
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          contentContainerStyle={!hasDocument && styles.aboveInset}
          onScroll={this.onScroll}
        >
          <View style={styles.ground}>
            <TopImagePageContainer needBgIcon={ground} />
          </View>
          {detail ? (
            <Application detail={detail} order={this.props} />
          ) : (
            <Image source={skeleton} style={styles.skeleton} />
          )}
        </ScrollView>
        {hasDocument && (
          <View style={styles.bottom}>
            <OrderOperationButton desc="查看发票" onPress={this.openDocument} />
          </View>
        )}
        <FadingTitleBar offset={this.offset} title={TITLE} keepsTitle={!detail} isTitleLate loading={isLoading} />
      </View>
    )
  }
}

export default defineScene(InvoiceDetailPage)

/**
 * Shared by the head and the skeleton's top margin, so the cards appear where their placeholder
 * stood.
 */
const HEAD_HEIGHT = getPt(330)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  aboveInset: { paddingBottom: screen.bottomInset },
  ground: { position: 'absolute', top: 0, left: 0, right: 0 },
  skeleton: { position: 'relative', width: '100%', height: getPt(780), marginTop: HEAD_HEIGHT },
  head: {
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: getPt(12),
    height: HEAD_HEIGHT,
    paddingBottom: getPt(44)
  },
  state: { flexDirection: 'row', alignItems: 'center', gap: getPt(12) },
  icon: { width: getPt(50), height: getPt(50) },
  stateText: { fontSize: getPt(40), fontWeight: 'bold', color: Colors.white },
  code: { fontSize: FontSizes.f26, color: Colors.white },
  bottom: {
    alignItems: 'flex-end',
    paddingTop: getPt(20),
    paddingHorizontal: getPt(24),
    paddingBottom: getPt(20) + screen.bottomInset,
    backgroundColor: Colors.white
  }
})
