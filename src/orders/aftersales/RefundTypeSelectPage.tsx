/*
 * Lets the shopper choose between a refund and a return, then opens the submit form with that
 * choice. The handler turns the item from the props into the view's data once, while the page is
 * created. Both a press on a choice and the automatic step for unshipped goods go through apply,
 * which reports the click and then navigates.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { InvalidLayout, statusType } from '../../kit/status/InvalidLayout'
import { BasePage } from '../../shell/page/BasePage'
import type { ReportPage } from '../../shell/page/BaseRouteWrapper'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import arrow from '../../sources/icons/arrow-right.svg'
import { Image, ScrollView, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { GiftNotice } from './GiftNotice'
import { RefundGoodsBlock } from './RefundGoodsBlock'
import { RefundTypeSelectHandler, type RefundTypeSelectItem } from './RefundTypeSelectHandler'
import { REFUND_ONLY } from './refundRecords'
import { isUnshipped } from './refundRules'

/** The first step of an application. Goods that haven't left yet can only be refunded, so there it gives way at once. */
class RefundTypeSelectPage extends BasePage<{ item?: RefundTypeSelectItem }> {
  /**
   * The field order matters: view is computed from item and handler, so both must be initialised
   * before it. A missing item becomes an empty object, whose fields can be read without further
   * checks.
   */
  private readonly item = this.props.item ?? {}
  private readonly handler = new RefundTypeSelectHandler()
  /**
   * This is the handler's own uiObj after initData has filled it, or null when the item has no
   * SKUs; null leads to the empty layout.
   */
  private readonly view = this.handler.initData(this.item)

  override onLoad() {
    super.onLoad()
    // Replacing this step, instead of opening the form on top, keeps a way back from ending on the
    // blank page that is drawn here.
    if (isUnshipped(this.item.orderStatus)) this.apply(REFUND_ONLY, 'replace')
  }

  autoShowStatistics(report: ReportPage) {
    report({ order_id: this.item.orderCode })
  }

  autoHideStatistics(report: ReportPage) {
    report({ order_id: this.item.orderCode })
  }

  /**
   * Statistics get orderCode while the form gets orderDetailCode, and the two may differ. An order
   * status of 0 or undefined is passed on as null. A press on a choice gives no type, so this step
   * then isn't replaced.
   */
  private apply(serviceType: number, type?: 'replace') {
    const { orderCode, orderDetailCode, code, skuId, orderStatus, orderTypeEnum } = this.item
    const { submitType } = this.handler.getSubmitParams(serviceType)
    const key = submitType === REFUND_ONLY ? categoryConf.REFUND_REFUNDS : categoryConf.REFUND_RETURN
    reportClick(key, { order_id: orderCode })
    NavigationHelper.open('RefundSubmitPage', {
      orderCode: orderDetailCode,
      refundOrderId: code,
      skuId,
      userApplyServiceType: submitType,
      orderStatus: orderStatus || null,
      orderTypeEnum,
      type
    })
  }

  override renderPageContent() {
    // The form is already being opened by onLoad, so a blank background is drawn rather than a
    // choice that doesn't apply.
    if (isUnshipped(this.item.orderStatus)) return <View style={styles.page} />
    return (
      <View style={styles.page}>
        <NavigationBar title="申请退款" noLine style={styles.white} />
        {this.view ? this.renderChoice(this.view) : <InvalidLayout status={statusType.EMPTY} />}
      </View>
    )
  }

  /**
   * The goods block expects entries identified by key, while the handler names the same value id,
   * so it is renamed on the way. The value of each choice is the service type that apply receives.
   */
  private renderChoice({ refundItemList, typeListTitle, typeList }: RefundTypeSelectHandler['uiObj']) {
    return (
      <>
        <GiftNotice lead="提交申请后，" />
        <ScrollView>
          <RefundGoodsBlock goods={refundItemList.map(({ id, ...entry }) => ({ ...entry, key: id }))} />
          <View style={styles.choices}>
            <Text style={styles.heading}>{typeListTitle}</Text>
            {typeList.map(({ name, des, value }) => (
              <TouchableOpacity key={value} activeOpacity={0.6} style={styles.choice} onPress={() => this.apply(value)}>
                <View style={styles.words}>
                  <Text style={styles.name}>{name}</Text>
                  <Text style={styles.description}>{des}</Text>
                </View>
                <Image source={arrow} style={styles.arrow} />
              </TouchableOpacity>
            ))}
          </View>
        </ScrollView>
      </>
    )
  }
}

export default defineScene(RefundTypeSelectPage, { own: ['item'] })

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  white: { backgroundColor: Colors.white },
  choices: { marginTop: getPt(16), paddingLeft: getPt(32), backgroundColor: Colors.white },
  heading: { paddingVertical: getPt(30), fontSize: FontSizes.f30, fontWeight: '500', color: Colors.text.titleGray },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: getPt(30),
    paddingRight: getPt(32),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.divider.dividerGray
  },
  words: { flex: 1, gap: getPt(10) },
  name: { fontSize: FontSizes.f28, color: Colors.text.titleGray },
  description: { fontSize: FontSizes.f24, color: Colors.text.tipsGray },
  arrow: { width: getPt(32), height: getPt(32) }
})
