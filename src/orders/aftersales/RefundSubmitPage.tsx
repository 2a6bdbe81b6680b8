/*
 * Draws the refund form and turns its presses into calls on one RefundSubmitStore. Loading begins
 * in onLoad, and whatever stands in the way of the form goes to KeptForm beside the form itself.
 * The choice rows share one picker, whose answers go straight to the store's actions. On submit
 * the store gets a callback that uploads the pictures held by the uploader, and the refunds it
 * answers with decide which screen comes next.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { Price } from '../../kit/cards/Price'
import { LeaveGuard } from '../../kit/modal/LeaveGuard'
import { InvalidLayout, statusType } from '../../kit/status/InvalidLayout'
import { LoadFailure } from '../../kit/status/LoadFailure'
import { BasePage } from '../../shell/page/BasePage'
import type { ReportPage } from '../../shell/page/BaseRouteWrapper'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { ScrollView, StyleSheet, View } from '../../toolkit'
import { keyboard } from '../../toolkit/keyboard'
import { KeptForm } from '../core/KeptForm'
import { logisticsReasonArr } from '../core/reasons'
import { ChoiceLine, ChoicePicker, FormLine, formStyles, RemarkLine, SubmitBar } from './RefundFormParts'
import { RefundGoodsBlock } from './RefundGoodsBlock'
import { type MadeRefund, type RefundSubject, RefundSubmitStore } from './RefundSubmitStore'
import { CHOOSE, isUnshipped } from './refundRules'
import { showRefund } from './showRefund'
import { VoucherImageUploader } from './VoucherImageUploader'

const nothingToRefund = { empty: () => ({ desc: '该订单不符合申请退款条件' }) }

/** Applies for a refund of one line or of all that is still refundable in an order, or changes an application. */
@observer
class RefundSubmitPage extends BasePage<RefundSubject> {
  private readonly store = new RefundSubmitStore(this.props)
  private readonly picker = createRef<ChoicePicker>()
  private readonly pictures = createRef<VoucherImageUploader>()
  private readonly guard = createRef<LeaveGuard>()

  override onLoad() {
    super.onLoad()
    this.store.load()
  }

  autoShowStatistics(report: ReportPage) {
    report({ order_id: this.props.orderCode ?? 0 })
  }

  autoHideStatistics(report: ReportPage) {
    report({ order_id: this.props.orderCode ?? 0 })
  }

  private readonly askGoodsStatus = () =>
    this.picker.current?.ask({ title: '货物状态', data: logisticsReasonArr, onChosen: this.store.chooseGoodsStatus })

  /**
   * The reasons are read at the press, so the picker offers those that fit the goods status chosen
   * by then. The store's action is bound and can be handed over as it is.
   */
  private readonly askReason = () =>
    this.picker.current?.ask({ title: '退款原因', data: this.store.reasons, onChosen: this.store.chooseReason })

  private readonly submit = oneAtATime(async () => {
    if (!this.isOnTop) return
    keyboard.dismiss()
    // The upload is passed as a callback, so that nothing is sent before the store has checked the
    // choices. If no uploader is mounted it yields undefined, which the store treats like a failed
    // upload and stops.
    const made = await this.store.submit(() => this.pictures.current?.uploadImageBatch())
    // An empty array is truthy, so a success without any listed refund still leaves the form; only
    // undefined keeps the shopper here.
    if (made) this.schedule.whenShown(() => this.leaveFor(made))
  })

  private leaveFor(made: MadeRefund[]) {
    // There is nothing left to choose for what has been applied for.
    NavigationHelper.router?.drop('RefundTypeSelectPage')
    // One refund with a code, such as [{ code: 'R1' }], opens that refund. Two refunds or an empty
    // array lead to the list, and with an empty array the order code comes from the props.
    const [first] = made
    if (made.length === 1 && first?.code) return showRefund(first.code)
    NavigationHelper.open('RefundListPage', { orderCode: first?.orderCode ?? this.props.orderCode, type: 'replace' })
  }

  private renderObstacle() {
    const { errorMsg, hasNothingToRefund, load } = this.store
    // The error has to be tested first: a new application whose load failed has no item ids
    // either, so hasNothingToRefund is true as well and would hide the retry.
    if (errorMsg) return <LoadFailure onRetry={load} style={formStyles.white} />
    return (
      hasNothingToRefund && (
        <InvalidLayout status={statusType.EMPTY} contentConf={nothingToRefund} style={formStyles.white} />
      )
    )
  }

  override renderPageContent() {
    // The guard's isModified closes over these values from the latest render. It compares no
    // entries: the form counts as modified whenever neither an error nor the empty notice takes
    // its place.
    const { isLoading, errorMsg, hasNothingToRefund } = this.store
    return (
      <View style={formStyles.page}>
        <NavigationBar
          title="申请退款"
          loading={isLoading || this.submit.isRunning}
          noLine
          style={formStyles.white}
          onLeftPress={() => this.guard.current?.leave()}
        />
        <KeptForm instead={this.renderObstacle()}>{this.renderForm()}</KeptForm>
        <ChoicePicker ref={this.picker} />
        <LeaveGuard ref={this.guard} isModified={() => !errorMsg && !hasNothingToRefund} />
      </View>
    )
  }

  private renderForm() {
    const { refundItem, refunReasonObj, totalRefundPrice, isLoading, missing, describe } = this.store
    return (
      <>
        <ScrollView>
          <RefundGoodsBlock goods={refundItem} />
          <View style={formStyles.lines}>
            {this.renderGoodsStatus()}
            <ChoiceLine title="退款原因" value={refunReasonObj?.value} placeholder={CHOOSE} onPress={this.askReason} />
            <FormLine title="退款金额">
              <Price sign="￥" value={totalRefundPrice} size={30} style={styles.amount} />
            </FormLine>
            <RemarkLine title="退款说明" onChangeText={describe} />
            <VoucherImageUploader ref={this.pictures} style={formStyles.pictures} />
          </View>
        </ScrollView>
        <SubmitBar enable={!missing && !isLoading} onPress={() => this.submit()} />
      </>
    )
  }

  private renderGoodsStatus() {
    const { goodsStatusKey, logisticsReasonObj } = this.store
    // Goods that haven't left must be ruled out before the next line, which labels any truthy
    // fixed status as received.
    if (isUnshipped(this.props.orderStatus)) return null
    if (goodsStatusKey) return <ChoiceLine title="货物状态" value="已收到货" />
    const value = logisticsReasonObj?.value
    return <ChoiceLine title="货物状态" value={value} placeholder={CHOOSE} onPress={this.askGoodsStatus} />
  }
}

export default defineScene(RefundSubmitPage)

const styles = StyleSheet.create({ amount: { alignSelf: 'center' } })
